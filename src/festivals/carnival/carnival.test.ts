/*
 * Checks the model of the carnival without a screen: which day is today, how red dots add up, how
 * quests are sorted, and when the panel comes up by itself. Each test starts from a fresh login
 * with three open days and then changes kuser.remote, from which the activities and dots follow.
 * The bare imports load the modules of the activities and must stay.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { carnivalChestId, carnivalId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { logIn, logOut } from '#player/fakeLogin';
import { getQuestActivityState } from './questActivityState.ts';
import type { SevenCarniavl } from './sevenCarnival.ts';
import type { SevenCarnivalAdd2 } from './sevenCarnivalAdd2.ts';
import './sevenCarnival.ts';
import './sevenCarnivalAdd2.ts';
import './sevenCarnivalChest.ts';
import './sevenCarnivalSign.ts';

/**
 * The first day, its gifts and its quests; the same three of the next day lie ten higher.
 */
const [day, sign, quests] = [carnivalId + 10, carnivalId + 11, carnivalId + 12];
const quest = (place: number) => 100 * quests + place;

/** So many days are open. */
function running(days: number): Record<string, object> {
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + OneDay / OneSecond };
  // For two days this gives day + 0, 1, 2 and day + 10, 11, 12.
  const ids = Array.from({ length: days }, (_, i) => [0, 1, 2].map((part) => day + 10 * i + part)).flat();
  return Object.fromEntries([carnivalId, carnivalChestId, ...ids].map((id) => [id, times]));
}

beforeEach(() => {
  const managers = { 'campaign.ActivityMan': ActivityMan };
  logIn({ remote: { activity: running(3), questActivity: {} }, managers });
});
afterEach(logOut);

const activity = <A>(id: number) => kuser.activityMan.getActivity(id) as A;
/**
 * The counts behind the dots, in the order of the ids; undefined where no dot is known.
 */
const dots = (...ids: number[]) => ids.map((id) => kuser.redot[`activity-${id}`]?.value);

test('days open one after the other, and the last one is today', () => {
  const carnival = activity<SevenCarniavl>(carnivalId);
  // Reads the list anew, so that it shows the state after each push.
  const today = () => carnival.getTabDay().findIndex(({ args }) => args.isToday);
  expect([today(), carnival.getToday(), carnival.getTabDay().length]).toEqual([2, 2, 7]);
  kuser.remote.apply({ activity: running(7) });
  expect([today(), carnival.getToday()]).toEqual([6, 6]);
  // With no activity running there is no today, and both ways of asking give -1.
  kuser.remote.apply({ activity: {} });
  expect([today(), carnival.getToday()]).toEqual([-1, -1]);
});

test('dots tell of gifts, quests and chests that wait, up to the button in the city', () => {
  // Each of the three open days has an unclaimed gift, which makes 3 on the carnival; the first
  // day counts only its own.
  expect(dots(sign, quests, carnivalChestId, day, carnivalId)).toEqual([1, 0, 0, 1, 3]);
  kuser.remote.apply({
    [`activity.${sign}.record`]: { claim: { 1: 1 } },
    [`questActivity.${quest(1)}`]: [1],
    [`activity.${carnivalChestId}.record`]: { cnt: 30 },
  });
  // The first gift is gone, but a quest and a chest wait now: 1 for day one, 1 each for the other
  // two days and 1 for the chest make 4.
  expect(dots(sign, quests, carnivalChestId, day, carnivalId)).toEqual([0, 1, 1, 1, 4]);
  kuser.remote.apply({
    [`questActivity.${quest(1)}`]: [-1],
    [`activity.${carnivalChestId}.record`]: { cnt: 30, claim: { 1: 1 } },
  });
  // What remains are the gifts of days two and three.
  expect(dots(sign, quests, carnivalChestId, day, carnivalId)).toEqual([0, 0, 0, 0, 2]);
});

test('quests that wait come first, then those to do; without an SDK there are none for adverts', () => {
  kuser.remote.apply({ questActivity: { [quest(1)]: [-1], [quest(3)]: [10], [quest(4)]: [-2] } });
  const tasks = activity<SevenCarnivalAdd2>(quests).getTaskList();
  // Quest 3 waits and leads, quest 1 is claimed and goes last, and those between keep the order of
  // their ids.
  expect(tasks.map(({ id }) => id)).toEqual([3, 2, 4, 5, 6, 1].map(quest));
  // The quests of the fourth day, while only three are open: such a quest is locked, which is
  // state 0.
  const closed = quests + 30;
  expect(getQuestActivityState(closed, 100 * closed + 1)).toBe(0);
});

test('it comes up by itself once a day', () => {
  const carnival = activity<SevenCarniavl>(carnivalId);
  const opened = vi.spyOn(carnival, 'onOpenPanel').mockReturnValue();
  expect([carnival.invokeDisplay(), carnival.invokeDisplay(), opened.mock.calls.length]).toEqual([true, false, 1]);
});
