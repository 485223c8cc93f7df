/*
 * Runs the purchase panel, the group loader and the reward list against a fake game that is opened
 * and closed around each test. Purchase tests go through a helper that pushes a panel with stepped
 * prices, presses its buttons by emitting events, and reads back the count and price shown. The
 * loader test feeds a small catalogue to the shared resources, which are cleared afterwards like
 * the theme and the user.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { List } from '#engine/lists/list';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { kuser, setUser } from '#framework/kuser';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { showMessage } from '../messages/prompts.ts';
import { PanelBuyCount } from './panelBuyCount.ts';
import { ResLoader } from './resLoader.ts';
import { showRewards } from './showRewards.ts';
import { costFromCostList } from './steppedCost.ts';

/**
 * Taken before any test replaces the user, so that afterEach can put the same one back.
 */
const before = kuser;
let game: FakeGame;

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  // The player owns 60 of whatever item is asked for: enough for two purchases at 10 + 20 = 30,
  // too little for three at 80.
  setUser({ inventory: { countItem: () => 60 } } as unknown as typeof kuser);
});

afterEach(() => {
  game.close();
  showMessage.fill();
  clearTheme();
  resources.clear();
  setUser(before);
});

function open(maxCount: number) {
  const buyFn = vi.fn();
  const costFn = costFromCostList(2, [10, 20, 50], 0, maxCount);
  const panel = new PanelBuyCount({ content: '', maxCount, costFn, buyFn });
  director.scene.push(panel);
  game.frames();
  const press = (...buttons: ('bnAdd' | 'bnReduce' | 'bnMIn' | 'bnMax' | 'bnOk')[]) => {
    // The event is a bare stub with nothing but stopImmediatePropagation.
    for (const name of buttons) panel[name].emit('pointertap', { stopImmediatePropagation() {} } as never);
    game.frames();
  };
  /** as the player types it */
  const type = (text: string) => {
    // Setting the text alone is not relied on to tell the panel; the change event makes it read
    // the field again.
    panel.tpUsedNum.text = text;
    panel.tpUsedNum.emit('change');
  };
  const shown = () => [panel.tpUsedNum.text, panel.lbCost.text];
  return { panel, buyFn, press, type, shown };
}

test('a count stays between one and the most, typed or not', () => {
  const { press, type, shown } = open(3);
  expect(shown()).toEqual(['1', '10']);
  press('bnReduce');
  expect(shown()).toEqual(['1', '10']);
  // The third press would lead to 4 but is held at 3, which costs 10 + 20 + 50 = 80.
  press('bnAdd', 'bnAdd', 'bnAdd');
  expect(shown()).toEqual(['3', '80']);
  press('bnMIn');
  expect(shown()).toEqual(['1', '10']);
  type('2');
  expect(shown()).toEqual(['2', '30']);
  type('99');
  expect(shown()).toEqual(['3', '80']);
  type('');
  expect(shown()).toEqual(['0', '0']);
});

test('who can pay buys, and who cannot may choose less', () => {
  const { panel, buyFn, press } = open(3);
  // Three cost 80 against 60 owned, so the panel stays open and buyFn is not called. One step down
  // gives 2 for 30, which goes through and closes it.
  press('bnMax', 'bnOk');
  expect([panel.destroyed, buyFn.mock.calls]).toEqual([false, []]);
  press('bnReduce', 'bnOk');
  expect([panel.destroyed, buyFn.mock.calls]).toEqual([true, [[2]]]);
});

test.each([
  ['nothing is left', 0, '1'],
  ['nothing is chosen', 3, ''],
])('nothing is bought when %s', (_when, most, typed) => {
  const messages: number[] = [];
  showMessage.fill((id) => void messages.push(id));
  const { panel, buyFn, press, type, shown } = open(most);
  type(typed);
  expect(shown()).toEqual(['0', '0']);
  press('bnOk');
  expect([panel.destroyed, messages, buyFn.mock.calls]).toEqual([true, [30011], []]);
});

test('several groups load as one, and what fails counts as done', async () => {
  const file = { type: 'json', url: 'data:,1' } as const;
  const missing = { type: 'json', url: '/resource/nothing.json' } as const;
  resources.useCatalogue(
    {
      version: '',
      resources: { a: file, b: file, c: missing, d: file },
      groups: { one: ['a', 'b'], two: ['c'], other: ['d'] },
    },
    '',
  );
  const steps: string[] = [];
  const faults: string[] = [];
  const loader = new ResLoader(['one', 'two']);
  loader.onProgress = (loaded, total, percent) => steps.push(`${loaded} of ${total}, ${percent}%`);
  loader.onItemLoadError = (name) => faults.push(`no ${name}`);
  loader.onGroupLoadError = (group) => faults.push(`not all of ${group}`);
  const complete = new Promise<void>((done) => {
    loader.onLoadComplete = done;
  });
  loader.create();
  // A group the loader was not asked for must not count towards its completion.
  resources.emit('groupComplete', 'other');
  expect(loader.isComplete).toBe(false);
  // Waiting for the foreign group too gives its progress time to show up wrongly in the steps.
  await Promise.all([complete, resources.loadGroup('other')]);
  loader.destroy();
  // Percentages are rounded down: 2 of 3 is 66. The missing file still moves the count to 3.
  expect(steps).toEqual(['1 of 3, 33%', '2 of 3, 66%', '3 of 3, 100%']);
  expect(faults).toEqual(['no c', 'not all of two']);
});

test('a list that is filled anew still tells of a tapped thing once', () => {
  const list = new List();
  showRewards(list, []);
  const listeners = list.listenerCount('itemTap');
  // Filling the list again must not add a second tap listener, or one tap would be told twice.
  showRewards(list, []);
  expect(list.listenerCount('itemTap')).toBe(listeners);
  list.destroy();
});
