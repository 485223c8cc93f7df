/*
 * Script conditions are put to `passes` against a fake account whose document has just the places
 * they read. Further tests cover claimed rewards, target paths and gear left on heroes who no
 * longer fight. Login and guide are set up before each test and taken down after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { logIn, logOut } from '#player/fakeLogin';
import type { GuideItem } from '../guideItem.ts';
import type { Condition } from '../rows.ts';
import { passes } from './conditions.ts';
import { targetPath } from './positions.ts';
import { checkQuestGotReward } from './quests.ts';

/**
 * The entries belong to the table of cases below: quest 5 has no record on purpose, and chest slot
 * 2 is empty.
 */
const document = {
  level: 12,
  stage: { stageId: 5, isPassLast: false },
  chest: { 1: { cid: 7 }, 2: {} },
  embattle: { main_1: { 1: { 1: 'a', 3: 'b' }, 2: { 2: 'c' } } },
  rewardQuest: { 1: { st: 0 }, 2: { st: 0 } },
  questTarget: { 3: [-1], 4: [1], 6: [99] },
  mazeSecret: { type: 2 },
  hegemony: { boxDict: { 5: { box: 1, time: 0 }, 6: { box: 1, time: 9 } } },
};

beforeEach(() => {
  // A copy for each test, so that no change to the document reaches the next one.
  logIn({ remote: structuredClone(document) });
  // Gives one value at the first call, two at the second and undefined from then on.
  kuser.guide = { getTempData: vi.fn().mockReturnValueOnce([5]).mockReturnValueOnce([5, 6]) } as never;
});
afterEach(() => {
  kuser.guide = undefined;
  logOut();
});

/**
 * `data` is enough, as `checkGuideItemData` is the only check that looks at the item.
 */
const item = { data: new DataSource(3) } as unknown as GuideItem;
const holds = (...condition: Condition) => passes([condition], item);

// The third column is `not`. Level 12 is not at least 13, so that case holds only because it is
// negated. '=>' is no operator and fails, and `toString` fails although it is negated.
test.each<[...Condition, boolean]>([
  ['checkRemoteData', ['level', 12], 0, true],
  ['checkRemoteData', ['level', 12, '>'], 0, false],
  ['checkRemoteData', ['level', 12, '=>'], 0, false],
  ['checkRemoteData', ['level', 13], 1, true],
  ['checkRemoteData', ['stage', 0, '!='], 0, false], // no number
  ['checkRemoteData', ['nothing', 0, '=='], 0, true],
  ['checkStagePass', [4], 0, true],
  ['checkStagePass', [5], 0, false],
  ['checkChestPut', [7, 1], 0, true],
  ['checkChestHasPut', [1, '=='], 0, true],
  ['checkEmbattleCount', ['main_1', 3, '=='], 0, true],
  ['checkEmbattleCount', ['main_9', 0, '=='], 0, true],
  ['checkGuideItemData', [3], 0, true],
  ['checkRewardQuest', [2], 0, false],
  ['checkRewardQuest', [3], 0, true],
  ['checkQuestState', [3, 2, '=='], 0, true],
  ['checkQuestState', [4, 0, '=='], 0, true],
  ['checkQuestState', [6, 1, '=='], 0, true],
  ['checkQuestState', [5, -1, '=='], 0, true], // the one before it is still open
  ['checkHegemonyAreaBoxPut', [5], 0, true],
  ['checkHegemonyAreaBoxPut', [6], 0, false],
  ['checkNothingThatExists', [], 0, false],
  ['toString', [], 1, false],
])('%s %j, not %i: %s', (name, args, not, expected) => {
  expect(holds(name, args, not)).toBe(expected);
});

test('what is read once is gone, and a list is no number', () => {
  // First `[5]` is unwrapped and 5 >= 5 holds; then `[5, 6]` counts as NaN and fails.
  expect([holds('checkTempData', ['fail', 5]), holds('checkTempData', ['fail', 5])]).toEqual([true, false]);
  expect([holds('mazeSecretOpen'), holds('mazeSecretOpen')]).toEqual([true, false]);
});

test('rewards that the server has forgotten are told by the quests before', () => {
  // Quest 3 has -1 on record and counts as claimed, 4 has progress 1, and 5 has no record while
  // the one before it is open.
  expect([3, 4, 5].map((id) => checkQuestGotReward('questTarget', id))).toEqual([true, false, false]);
  expect(checkQuestGotReward('questTarget', 2)).toBe(true);
  // Quest 2 has no record either, so its predecessors decide. Now 1 names 2 as its own
  // predecessor, and the answer has to be false instead of an endless walk.
  changeRow('questTarget', 1, { prev: 2 });
  expect(checkQuestGotReward('questTarget', 2)).toBe(false); // a ring
  expect(() => checkQuestGotReward('questTarget', 999)).toThrow();
});

test('a path without its value has to wait', () => {
  const row = { group: 1, id: 1, type: 1 };
  // Only slashes divide a path; the dot stays inside its part.
  expect(targetPath({ ...row, widget: '~/a.B/c' })).toEqual(['~', 'a.B', 'c']);
  // `{0}` needs a value that cannot be had here, so there is no path at all instead of one with
  // the placeholder left in.
  expect(targetPath({ ...row, widget: 'list/{0}', widgetParam: ['guidePlayWay', [4]] })).toBeUndefined();
});

test.each([
  ['somebody who no longer fights', 'gone', 1, true],
  ['somebody who fights', 'fights', 1, false],
  ['nobody', '-1', 1, false],
  ['somebody, but the place is taken', 'gone', 2, false],
])('gear to take over is worn by %s', (_who, heroSid, slot, expected) => {
  vi.spyOn(director, 'getTopViewName').mockReturnValue('hero2.PanelHero');
  // Place 1 carries the mark for empty and place 2 is taken, which is why the last case fails
  // although its wearer no longer fights.
  vi.spyOn(director, 'getTopView').mockReturnValue({ heroData: { armors: { 1: '-1', 2: '9' } } } as never);
  // A single piece of gear, whose wearer and slot come from the case.
  Object.assign(kuser, {
    embattle: { embattleHeroSids: ['fights'] },
    armorManager: { armorData: { 7: { heroSid, cdata: { slot } } } },
  });
  expect(holds('checkLeftArmor', [slot])).toBe(expected);
  vi.restoreAllMocks();
});
