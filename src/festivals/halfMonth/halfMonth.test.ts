/*
 * Tests the manager without any panel: a faked login supplies the records, the manager works out
 * today, the open quests and the dots, and later pushes must bring these up to date. Each test
 * logs out at the end, so no state passes to the next.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { kuser } from '#framework/kuser';
import { logIn, logOut } from '#player/fakeLogin';
import { FIRST_DAY, HALF_MONTH, type HalfMonth } from './halfMonth.ts';

/**
 * Days count from 0 here: sign(2) is 100 * 63 + 1 = 6301, the sign-in of the third day.
 */
const sign = (day: number) => 100 * (FIRST_DAY + day) + 1;

/** So many days are open. */
const running = (days: number) => ({
  [HALF_MONTH]: { b: 1, e: -1, state: 1 },
  ...Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map((i) => [FIRST_DAY + i, { b: 1, e: 9, state: Number(i < days) }])),
});

function arrive(days: number, questActivity: object = {}): HalfMonth {
  logIn({ remote: { activity: running(days), questActivity }, managers: { 'campaign.ActivityMan': ActivityMan } });
  return kuser.activityMan.getActivity(HALF_MONTH) as HalfMonth;
}
afterEach(logOut);

const isOpen = ({ questList }: HalfMonth, quest: number) => questList.value.find(({ qid }) => qid === quest)?.isOpen;

test('a day that begins while the player is there opens its sign-in, before any quest has moved', () => {
  const activity = arrive(3);
  expect([activity.dayCount, isOpen(activity, sign(2)), isOpen(activity, sign(3))]).toEqual([63, true, false]);
  // Only the activities are pushed, no quest, so the quest list has to be worked out anew by the
  // change of day itself.
  kuser.remote.apply({ activity: running(4) });
  expect([activity.dayCount, isOpen(activity, sign(3))]).toEqual([64, true]);
  expect(activity.tabItemDay.filter(({ isSelect }) => isSelect).map(({ id }) => id)).toEqual([64]);
});

test('dots count the tabs of a day on which something waits', () => {
  // the fifth quest of the first day asks whether a level is reached
  const activity = arrive(0, { [sign(0)]: [1], [sign(0) + 4]: [1], [sign(1)]: [-1] });
  // Quests 6101 and 6105 stand on two tabs of the first day and give 2; 6201 at -1 is below its
  // target and gives nothing. The dots count even though no day is open.
  expect([activity.dayCount, activity.upDaysArr.map(({ value }) => value)]).toEqual([0, [2, 0, 0, 0, 0, 0, 0]]);
  expect([activity.up.value, activity.upDayType[FIRST_DAY]?.map(({ value }) => value)]).toEqual([2, [1, 1, 0, 0]]);
  // The sign-in drops out and the second tab is left, so the total falls from 2 to 1.
  kuser.remote.apply({ [`questActivity.${sign(0)}`]: [-1] });
  expect(activity.up.value).toBe(1);
});
