/*
 * Checks the managers of the race and the filling of board rows without any screen. Each test logs
 * in afresh on the second day of a realm, with the first day over and the second still running.
 * The first test then changes the activity records and reads the dot and the timer again. The
 * second calls rankRewards and fillRewards directly on a board from the tables.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { ActivityState } from '#activity/records';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { logIn, logOut } from '#player/fakeLogin';
import './activities.ts';
import { OpenServerRankManage } from './openServerRankManage.ts';
import { OpenServerTimerManager } from './openServerTimerManager.ts';
import { fillRewards, rankRewards } from './rankRewards.ts';

const now = () => Math.floor(getServerTime() / OneSecond);
const DAY = OneDay / OneSecond;
/**
 * The end given here is that of the ranking, in seconds; the activity itself stays for a day
 * longer.
 */
const open = (end: number) => ({ b: now() - 10, s: end, e: end + DAY, state: ActivityState.OPEN });
/**
 * The ranking ended 5 seconds ago but the activity is still shown, so lastOpenDay moves on to the
 * day after.
 */
const over = () => ({ b: now() - DAY, s: now() - 5, e: now() + DAY, state: ActivityState.SHOW });

beforeEach(() => {
  logIn({
    remote: {
      openTime: getServerTime() - OneDay,
      activity: { 29: open(now() + 500), 2901: over(), 2921: open(now() + 500), 2902: open(now() + 500) },
      questActivity: { 292101: [3], 292201: [10] },
    },
    managers: {
      'campaign.ActivityMan': ActivityMan,
      'com.LeaderBoard': LeaderBoard,
      'campaign.OpenServerRankManage': OpenServerRankManage,
      'campaign.OpenServerTimerManager': OpenServerTimerManager,
    },
  });
});
afterEach(logOut);

test('a new day goes on with the countdown and the dot, without a new login', () => {
  // The timer holds milliseconds and is brought to seconds, to compare with the times of the
  // records.
  const seen = () => [kuser.redot.openServer?.value, Number(kuser.timer.openServerRank?.value) / OneSecond];
  const [tonight, tomorrow] = [now() + 500, now() + 500 + DAY];
  expect(seen()).toEqual([1, tonight]);
  // Day 2 ends and day 3 begins within one change of the records, so the countdown must jump to
  // the end of day 3.
  kuser.remote.apply({
    'activity.2902': over(),
    'activity.2922': open(tomorrow),
    'activity.2903': open(tomorrow),
  });
  expect(seen()).toEqual([2, tomorrow]);
  kuser.remote.apply({ activity: {} });
  expect(seen()).toEqual([0, 0]);
});

test('places show who holds them, and taking part is paid from its least value on', () => {
  const row = table.get('leaderboard', 'race3');
  const rewards = rankRewards(row);
  const least = row.customCfg?.lastLimitCount ?? 0;
  // Nobody holds place 1, so the first row has to stay empty and the entries must land by their
  // pos, not by their order in the list.
  const top = [2, 3].map((pos) => ({ uid: String(pos), pos, val: 9 }));
  const seen = () => [rewards.map(({ userInfo }) => userInfo?.uid).slice(0, 4), rewards.at(-1)?.hasLast];
  // The value comes as an object here and as a plain number below; entryValue reads both. Reaching
  // exactly the least value already counts.
  fillRewards(row, rewards, top, { uid: 'fake', pos: 30, val: { power: least } });
  expect(seen()).toEqual([[undefined, '2', '3', undefined], true]);
  // An empty answer must also clear the holders that the first one left, as the same rows are
  // filled again.
  fillRewards(row, rewards, [], { uid: 'fake', pos: 30, val: least - 1 });
  expect(seen()).toEqual([[undefined, undefined, undefined, undefined], false]);
});
