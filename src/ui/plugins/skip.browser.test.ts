import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { Button } from '#engine/display/button';
import { describeLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { addTheme, clearTheme } from '#engine/skins/theme';
import { TestStage } from '#engine/testStage';
import { TOUCH } from '#engine/touch';
import { code } from '#framework/code';
import { changeRow } from '#framework/fakeTables';
import { fakePlayer } from '../fakePlayer.ts';
import * as prompts from '../messages/prompts.ts';
import '#engine/display/group';
import '#engine/text/label';
import { PluginSkip } from './pluginSkip.ts';
import { isGranted, spendSkipItem } from './skipRights.ts';
import { WidgetSkip } from './widgetSkip.ts';

class SceneBattle extends Box {
  battle? = { skip: vi.fn() };
  declare _hasBtnSkip_?: boolean;
  declare _showSkip_?: () => void;
}

let screen: TestStage;

beforeAll(async () => {
  screen = await TestStage.open();
  nameClass('battle.SceneBattle', SceneBattle);
  // WidgetSkip touches these three parts in its constructor, right after super(), so the skin must
  // be there before the first install.
  const parts = [
    { tag: 'button', id: 'bnSkip' },
    { tag: 'label', id: 'lbSkipCondition' },
    { tag: 'group', id: 'gpCost' },
  ];
  addTheme({ skins: { WidgetSkip: { tag: 'skin', props: { width: 80, height: 80 }, children: parts } } });
});
afterAll(() => {
  screen.close();
  clearTheme();
});

/** What the server answers to a spent item, and what was asked of the player. */
let answers: ((result: number) => unknown)[];
let alerts: unknown[][];

beforeEach(() => {
  answers = [];
  alerts = [];
  // Gives getOpenVip the level 5 for the keys vipOnly and both. The row has no field for leveled,
  // which is freed by the const below instead.
  changeRow('benifit', 1, { id: 1, check: ['vip', 5], vipOnly: true, both: true });
  for (const key of ['leveled', 'both']) changeRow('const', `BtnSkipLevel_${key}`, { value: 30 });
  watchLive(true);
  // Keeps the callback without calling it, so the request stays open until a test answers it.
  spendSkipItem.fill((answer) => void answers.push(answer));
  // Drops the two button callbacks; what is left compares directly with an outcome such as
  // [VIP_COULD_UNLOCK, 5].
  prompts.alert.fill((_yes, _no, ...message) => alerts.push(message));
});
afterEach(() => {
  // Goes over a copy, as destroying a child takes it out of the list. The stage must be empty
  // before describeLive is asked what still lives.
  for (const child of [...screen.stage.root.children]) child.destroy({ children: true });
  expect(describeLive()).toEqual([]);
  watchLive(false);
  for (const port of [isGranted, spendSkipItem, prompts.alert]) port.fill();
});

function install(key?: string) {
  const scene = screen.stage.root.addChild(new SceneBattle());
  const skip = new PluginSkip(key);
  skip.install(scene);
  scene._showSkip_?.();
  const widget = scene.children.find((child): child is WidgetSkip => child instanceof WidgetSkip) as WidgetSkip;
  // Emits on the button itself, past any hit test; the event carries nothing but the one method.
  const tap = () => widget.bnSkip.emit(TOUCH.tap, { stopImmediatePropagation() {} } as never);
  return { scene, skip, widget, tap };
}

const { VIP_NOET_ENOUGH, VIP_COULD_UNLOCK } = code;

test.each<[key: string | undefined, player: { level?: number; vip?: number }, items: number, outcome: unknown]>([
  [undefined, {}, 0, 'skips'],
  ['free', {}, 0, 'skips'],
  ['vipOnly', { vip: 5 }, 0, 'skips'],
  ['vipOnly', { vip: 4 }, 1, 'asks'],
  ['vipOnly', { vip: 4 }, 0, [VIP_NOET_ENOUGH]],
  ['leveled', { level: 30 }, 0, 'skips'],
  ['leveled', { level: 29 }, 0, 'skips'], // no VIP level is asked for
  ['both', { level: 29, vip: 5 }, 0, 'skips'],
  ['both', { level: 29, vip: 4 }, 1, 'asks'],
  ['both', { level: 29, vip: 4 }, 0, [VIP_COULD_UNLOCK, 5]],
])('with the key %s, a player with %o and %i items %s', (key, player, items, outcome) => {
  fakePlayer({ level: 1, vip: 0, ...player }, {}, items);
  const { scene, skip, tap } = install(key);
  tap();
  tap(); // costs nothing more
  const skips = scene.battle?.skip.mock.calls.length;
  // An unanswered request must be the only one: if the second tap sent another, the length would
  // be 2 and the outcome would fall through to an alert that never came.
  const happened = skips ? 'skips' : answers.length === 1 ? 'asks' : alerts[0];
  expect(happened).toEqual(outcome);
  expect(skip.visible).toBe(outcome !== 'skips');
});

test('a spent item skips only when the server agrees', () => {
  fakePlayer({ level: 1, vip: 0 }, {}, 1);
  const { scene, tap } = install('vipOnly');
  tap();
  answers[0](code.FAIL);
  expect(scene.battle?.skip).not.toHaveBeenCalled();
  // After a refusal the button asks anew, so there is a second callback to answer. While a request
  // is open, a further tap sends none, as the table above checks.
  tap();
  answers[1](code.OK);
  expect(scene.battle?.skip).toHaveBeenCalledOnce();
});

test('cost and condition show as long as skipping is not free', () => {
  const player = fakePlayer({ level: 29 }, {}, 0);
  const { widget } = install('leveled');
  const shown = () => [widget.lbSkipCondition.visible, widget.gpCost.visible];
  // Level 29 is below 30 and there is no item to pay with, so the condition shows and not the
  // cost.
  expect(shown()).toEqual([true, false]);
  // No call to the widget is needed: it is bound to the level's source and refreshes itself.
  player.remote.apply({ level: 30 });
  expect(shown()).toEqual([false, false]);
  fakePlayer({ level: 1 }, {}, 1);
  const other = install('leveled').widget;
  expect([other.lbSkipCondition.visible, other.gpCost.visible]).toEqual([false, true]);
  // Level 1 with one item would show the cost, as just seen; the granted privilege alone makes it
  // free.
  isGranted.fill((privilege) => privilege === 'leveled');
  expect(install('leveled').widget.gpCost.visible).toBe(false);
});

test('only a battle scene takes the button', () => {
  const scene = new Button();
  expect(new PluginSkip().install(scene)).toBe(false);
  const { scene: battle, skip } = install();
  skip.uninstall();
  expect([battle._hasBtnSkip_, battle.children.length]).toEqual([false, 0]);
});
