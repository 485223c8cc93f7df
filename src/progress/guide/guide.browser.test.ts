/*
 * Runs small tutorial scripts through the guide manager and compares which steps reach a display,
 * which are saved and what is logged. A test hands its rows to `play`, which fills the tables and
 * opens a fake screen; pushing views, changing their state or receiving player data then drives
 * the manager. `shown` and `saved` empty their lists as they read, so an expectation covers just
 * what happened since the last one, and the order of expectations matters.
 */
import { afterEach, beforeEach, expect, type Mock, test, vi } from 'vitest';
import { nameClass } from '#engine/registry';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import type { GuideItem, OptionalGuideItem } from './guideItem.ts';
import type { GuideManager } from './guideManager.ts';
import type { GuideRow } from './rows.ts';
import { setViewStateData } from './switches.ts';

/** Says what it has been given; `begin` is what a display does at once. */
class Display extends View {
  static shown: string[] = [];
  static begin: (() => void) | undefined;
  constructor() {
    super({ guide: true });
  }
  override onReset(): void {}
  setGuide(item: GuideItem): void {
    Display.shown.push(`${item.gid}-${item.cid}`);
    item.doPreFunc();
    // This still runs inside the manager's evaluation, so an `update` asked for here has to wait
    // for its turn.
    Display.begin?.();
  }
  setOptionalGuide({ data }: OptionalGuideItem): void {
    Display.shown.push(data.widget);
  }
}

// `display` belongs to one round of the loop, so each name has its own instance, made on first
// use; after `reset` the next call makes a new one. The manager asks for its displays by these
// names.
for (const name of ['GuideBaseDisplay', 'GuideStory', 'GuideOptionalDisplay']) {
  let display: Display | undefined;
  const getInstance = () => {
    display ??= new Display();
    return display;
  };
  const reset = () => {
    display = undefined;
  };
  nameClass(`guide.${name}`, Object.assign(class {}, { getInstance, reset }));
}

class Town extends View {}
class Shop extends View {}
nameClass('test.Town', Town);
nameClass('test.Shop', Shop);

type Steps = Record<number, Record<number, Partial<GuideRow>>>;

let screen: FakeScreen;

/**
 * The tables are filled before the screen opens, because the manager builds its items from them
 * once, when it is created. `remote` may override level 1.
 */
async function play(steps: Steps, remote: object = {}, hints: object = {}): Promise<GuideManager> {
  const groups = Object.entries(steps).map(([group, rows]) => [
    group,
    Object.fromEntries(Object.entries(rows).map(([id, row]) => [id, { group, id, type: 1, ...row }])),
  ]);
  replaceTable('guide', Object.fromEntries(groups));
  replaceTable('optional', hints as never);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const passStage1 = new DataSource(0);
  class StageManager {
    passStage1 = passStage1;
  }
  screen = await FakeScreen.open({ level: 1, ...remote }, { 'world.StageManager': StageManager });
  return kuser.guide as unknown as GuideManager;
}

/** The steps that were shown since the last time. */
const shown = () => Display.shown.splice(0);
const saved = () => screen.asked.splice(0).map(([, payload]) => Object.values(payload).join(' '));
const done = ['checkRemoteData', ['level', 1]] as const;
const never = ['checkRemoteData', ['level', 99]] as const;

let logged: Mock;

beforeEach(() => {
  config.debug = true;
  Display.begin = undefined;
  shown();
});
afterEach(() => {
  config.debug = false;
  screen.close();
});

test('each view brings the step that belongs to it, and the player goes on where he was', async () => {
  const guide = await play({
    1: { 5: { view: 'test.Town', next: 7 }, 7: { view: 'test.Shop', state: 2, next: 99 } },
    2: { 1: { view: 'test.Town', level: 3 } },
  });
  const town = screen.push(new Town({}));
  expect([shown(), guide.state, kuser.playingGuide.value]).toEqual([['1-5'], 1, true]);

  guide.selected?.next();
  // Step 7 wants the shop, so nothing fits the town: the display goes, but group 1 stays selected.
  guide.doNext(true);
  screen.game.frames(2);
  expect([shown(), guide.view, kuser.playingGuide.value]).toEqual([[], undefined, false]);
  expect(saved()).toEqual(['guide_1 7']);

  const shop = screen.push(new Shop({}));
  expect(shown()).toEqual([]);
  setViewStateData(shop, 2);
  expect(shown()).toEqual(['1-7']);
  guide.selected?.next();
  guide.doNext(true);
  expect(guide.selected?.state).toBe(2);

  shop.doClose();
  screen.game.frames(3);
  expect([director.getTopView(), shown()]).toEqual([town, []]);
  kuser.remote.receive({ level: 3 }); // a gate opens while nothing is shown
  expect(shown()).toEqual(['2-1']);
});

test('what has been done already is passed over, and a ring of such steps ends', async () => {
  const ring = Object.fromEntries([1, 2, 3].map((id) => [id, { require: [done], next: (id % 3) + 1 }]));
  // Step 1 is passed over by `require`. Step 2 fits the view but fails its condition, and `preGo`
  // sends the group on to 3. Both jumps are saved.
  await play({
    1: { 1: { require: [done], next: 2 }, 2: { view: 'test.Town', preCondition: [never], preGo: 3 }, 3: { next: 99 } },
  });
  screen.push(new Town({}));
  expect([shown(), saved()]).toEqual([['1-3'], ['guide_1 2', 'guide_1 3']]);
  expect(logged).not.toHaveBeenCalled();
  screen.close();

  // Nine advances lead from step 1 back to 1, two more to 3. That step has neither view nor
  // precondition, so it is shown in spite of the error, and group 2 is not asked.
  await play({ 1: ring, 2: { 1: { preCondition: [never], preGo: 2 }, 2: { preCondition: [never], preGo: 1 } } });
  screen.push(new Town({}));
  expect(shown()).toEqual(['1-3']); // eleven on
  expect(logged.mock.calls).toEqual([['新手引导死循环了：1_3']]);
  screen.close();

  const turning = { preCondition: [never], view: 'test.Town' };
  // Here `preGo` turns the group round: after eleven failed conditions `check` gives up with one
  // error, and no step is shown.
  await play({ 2: { 1: { ...turning, preGo: 2 }, 2: { ...turning, preGo: 1 } } });
  screen.push(new Town({}));
  expect([shown(), logged.mock.calls.length]).toEqual([[], 1]);
});

test('a break is not saved, a step without a next one begins its group anew', async () => {
  const guide = await play({
    1: {
      1: { view: 'test.Town', break: [2, 3] },
      2: { view: 'test.Shop', preCondition: [never] },
      3: { view: 'test.Shop' },
    },
  });
  screen.push(new Shop({}));
  // Steps 2 and 3 both want the shop, but the condition of 2 fails, so the break leads to 3.
  expect([shown(), saved()]).toEqual([['1-3'], []]);
  guide.selected?.next();
  // Step 3 has no `next`, so 0 is saved, and reading step 0 falls back to the first key, 1.
  expect([guide.selected?.cid, saved()]).toEqual([1, ['guide_1 0']]);
});

test('a quest that comes up while its step is read gives one more turn, not one inside', async () => {
  const guide = await play(
    { 1: { 1: { require: [done], next: 2 }, 2: { view: 'test.Town', quest: 4 } }, 2: { 1: { quest: 5 } } },
    { questTarget: { 4: [0] } },
  );
  screen.push(new Town({}));
  expect(shown()).toEqual(['1-2']);
  Display.begin = () => {
    // Cleared first, or the turn asked for below would show the step and ask again, until the
    // limit of turns.
    Display.begin = undefined;
    guide.update(); // as a display does that ends its step at once
  };
  guide.selected?.jump(99);
  guide.doNext(true);
  kuser.remote.receive({ 'questTarget.5': [0] });
  // Once for the quest that came up, once for the update asked for by the display.
  expect(shown()).toEqual(['2-1', '2-1']);
  expect(logged).not.toHaveBeenCalled();
});

test('while it is locked nothing is shown; other views may have a hint', async () => {
  const hint = { 1: { view: 'test.Shop', widget: 'bnBack' } };
  const guide = await play({ 1: { 1: { view: 'test.Town' } } }, {}, { '1-1': hint });
  dispatchEvent(def.GUIDE_SETLOCK);
  screen.push(new Town({}));
  expect(shown()).toEqual([]);
  dispatchEvent(def.GUIDE_UNLOCK);
  expect(shown()).toEqual(['1-1']);
  const display = guide.view as View;
  screen.game.frames(2);
  expect(display.parent).toBeTruthy();

  screen.push(new Shop({}));
  // Step 1 wants the town and has no break, so its hint for the shop is used. Hints have another
  // display, so the first one leaves the scene.
  expect([shown(), guide.state]).toEqual([['bnBack'], 3]);
  expect(display.parent).toBeFalsy();

  // it came and went within a frame
  guide.setTempData('seen', [1]);
  expect([guide.getTempData('seen'), guide.getTempData('seen')]).toEqual([[1], undefined]);
});
