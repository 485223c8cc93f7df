import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser, setUser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { mergeAwards, reformReward, sortAwardByQuality } from './awards.ts';
import { getAward, getQuestAward, rewardArrToItemDataArr } from './rewards.ts';
import { logRows } from './serverLog.ts';
import { costFromCostList, costOfPurchases } from './steppedCost.ts';
import { TimedCounter } from './timedCounter.ts';

const GOLD = 1;
const HIDDEN = 10;

/** `2x7 3x4` is [[2, 7], [3, 4]] */
const pairs = (text: string) => text.split(' ').map((pair) => pair.split('x').map(Number) as [number, number]);

/** What was asked for the end of the frame. */
let later: (() => void)[] = [];
/**
 * Read while the module loads, before a setup replaces the user; the import follows `setUser`, so
 * the original must be kept here.
 */
const before = kuser;

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000_000 });
  changeRow('item', 2, { quality: 6, maxStack: 10 });
  changeRow('item', 3, { quality: 6 });
  changeRow('xp', 1, { coin_level: 100, Xp_level: 4 });
  changeRow('xp', 42, { coin_level: 1235, Xp_level: 7.3 });
  // The shape of `award` depends on `type`: type 2 holds a list of lists, and the pairs of type 5
  // are a lowest level and the id of another reward.
  replaceTable('reward', {
    1: { type: 1, award: pairs('2x5') },
    2: { type: 2, award: [pairs('3x4'), pairs('2x1 3x1'), pairs('2x7')] },
    4: { type: 4, award: pairs(`${GOLD}x1.5 2x9 ${HIDDEN}x100`) },
    5: { type: 5, award: pairs('10x1 30x2') },
    6: { type: 5 },
    7: { type: 4, award: pairs(`${GOLD}x1.1 2x3`) },
  });
  // The 42 serves as the player's level: a test that passes no level gets the `xp` row 42.
  const user = {
    remote: { fetch: () => 42 },
    setCallLater: (call: (...args: unknown[]) => void, self: unknown, ...args: unknown[]) =>
      later.push(() => call.apply(self, args)),
  };
  setUser(user as unknown as typeof kuser);
});

afterEach(() => {
  later = [];
  clock.reset();
  setUser(before);
  vi.useRealTimers();
});

// The last price goes on for further purchases: 10 + 20 + 50 + 50 = 130. From place 1, nine are
// cut to three: 20 + 50 + 50 = 120. A price of 0 is passed over, so two cost 5 + 8 = 13.
test.each([
  [[10, 20, 50], 0, 5, 4, 130],
  [[10, 20, 50], 1, 3, 9, 120],
  [[5, 0, 8], 0, 5, 2, 13],
  [[0, 0], 0, 5, 3, 0],
])('prices %j from place %i, at most %i: %i cost %i', (prices, start, most, count, total) => {
  expect(costFromCostList(2, prices, start, most)(count)).toEqual([[2, total]]);
});

// Here a 0 is a free purchase and not passed over: 0 + 20 = 20.
test.each([
  [[10, 20, 40], 2, 3, 120],
  [[0, 20, 50], 0, 2, 20],
  [[], 0, 1, 0],
])('with the prices %j, after %i purchases of the day %i more cost %i', (prices, bought, count, total) => {
  expect(costOfPurchases(2, prices, bought)(count)).toEqual([[2, total]]);
});

test('lists of awards are added up and shown in stacks', () => {
  expect(mergeAwards([pairs('3x1 10x1'), pairs('2x4 3x2')])).toEqual(Object.entries({ 2: 4, 3: 3, 10: 1 }));
  // Number and text ids fall together: 14 + 11 = 25 of item 2, in stacks of 10, 10 and 5.
  const shown = reformReward([...pairs(`3x1 2x14 ${HIDDEN}x3 220001x1`), ['2', 11]]);
  expect(shown).toEqual(pairs('2x10 2x10 2x5 3x1'));
  expect(sortAwardByQuality(pairs(`${GOLD}x1 3x9 2x4`))).toEqual(pairs(`2x4 3x9 ${GOLD}x1`));
});

// At level 42, 1.5 x 1235 = 1852.5 becomes 1850 and 100 x 7.3 becomes 730; item 2 drops out of
// this reward.
test.each([
  ['all of it', 1, undefined, pairs('2x5')],
  ['of alternatives the most', 2, undefined, pairs('2x7 3x4')],
  ['shares of the level, in tens', 4, undefined, pairs(`${GOLD}x1850 ${HIDDEN}x730`)],
  ['shares of another level', 4, 1, pairs(`${GOLD}x150 ${HIDDEN}x400`)],
  ['a range of levels', 5, 29, pairs('2x5')],
  ['the next range', 5, 30, pairs('2x7 3x4')],
  ['no range', 5, 9, undefined],
  ['no ranges at all', 6, 9, []],
])('a reward gives %s', (_what, id, level, award) => {
  expect(getAward(id, level)).toEqual(award);
});

test('a quest gives its fixed reward too, and no amount keeps the dust of binary fractions', () => {
  const award = getQuestAward({ fixedReward: pairs('2x1'), reward: [1, 4] });
  expect(award).toEqual(Object.entries({ [GOLD]: 1850, 2: 6, [HIDDEN]: 730 }));
  expect(getQuestAward({ fixedReward: pairs('2x1') })).toEqual([['2', 1]]);
  // Not rounded to tens here, and item 2 stays: 1.1 x 1235 is 1358.5.
  expect(rewardArrToItemDataArr([7]).map(({ cid, cnt }) => [cid, cnt])).toEqual(pairs(`${GOLD}x1358.5 2x3`));
});

test('a log stands day by day, the newest first', () => {
  // Months count from 0, so 4 is the May of the expected dates.
  const at = (day: number, hour: number) => new Date(2024, 4, day, hour).getTime();
  const rows = logRows({ [at(1, 8)]: 'a', [at(2, 9)]: 'b', [at(2, 11)]: 'c' }, 'key');
  expect(rows.map((row) => (row.type ? row.msg : row.date))).toEqual(['2024-5-2', 'c', 'b', '2024-5-1', 'a']);
});

function makeCounter(count: number, dueIn: number, most?: number) {
  // `dueIn` is in milliseconds, the interval of 600 in seconds.
  const sources = [new DataSource(count), new DataSource(getServerTime() + dueIn)] as const;
  const counter = new TimedCounter(...sources, 600, most);
  const state = () => [counter.dsCounter.value, counter.dsTimer.value - getServerTime()];
  /** with a frame at the end */
  const pass = (ms: number) => {
    vi.advanceTimersByTime(ms);
    clock.advance();
  };
  return { sources, counter, state, pass };
}

// Overdue by 6,000,001 ms means 1 + 10 points, and the next is due in 599,999 ms. A count above
// the cap is not cut down.
test.each([
  ['the next point is still to come', 2, 100_000, 5, [2, 100_000]],
  ['one has come', 2, -100_000, 5, [3, 500_000]],
  ['all have come', 2, -1_300_000, 5, [5, 0]],
  ['it was full before', 7, -100_000, 5, [7, 0]],
  ['nothing caps it', 2, -6_000_001, undefined, [13, 599_999]],
])('a counter begins where %s', (_what, count, dueIn, most, state) => {
  expect(makeCounter(count, dueIn, most).state()).toEqual(state);
});

test('a counter goes on by itself, also past a point that is due in the very millisecond of an update', () => {
  const { state, pass } = makeCounter(2, 600_000, 5);
  pass(600_000);
  // A point counts only once its time has passed, so at exactly 0 ms left the count is still 2.
  expect(state()).toEqual([2, 0]);
  pass(1);
  expect(state()).toEqual([3, 599_999]);
  pass(599_999 + 600_000); // the last update finds a whole number of intervals
  pass(1);
  expect(state()).toEqual([5, 0]);
});

test('what the server says counts once for each frame, and no more after the end', () => {
  const { sources, counter, state, pass } = makeCounter(2, 100, 5);
  sources[0].value = 1;
  sources[1].value = getServerTime() + 300;
  // Two changes queue one call, and until it runs the counter shows the old values.
  expect([later.length, state()]).toEqual([1, [2, 100]]);
  later[0]();
  expect(state()).toEqual([1, 300]);
  sources[0].value = 3;
  counter.destroy();
  sources[0].value = 4;
  // This call was queued before `destroy` and runs after it, yet must change nothing.
  for (const call of later.splice(1)) call();
  pass(1000);
  expect([later.length, counter.dsCounter.value]).toEqual([1, 1]);
});
