/*
 * Tests when activities change state, how their manager waits for the next change, and which dots
 * and timers they give the player. `enter` logs a player in with a server record and returns the
 * manager; `kuser.remote.apply` then alters that record, and the tests read what followed. Rows,
 * classes and spies have to be in place before `enter`, because activities are born and timers set
 * during login. Each test starts from a fresh table and ends logged out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { nameClass } from '#engine/registry';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { logIn, logOut } from '#player/fakeLogin';
import type { ActivityRecord } from '../records.ts';
import { NoopActivity } from './activity.ts';
import { ActivityMan } from './activityMan.ts';
import { StateEnum, stateAt } from './activityTimes.ts';
import { ActivityGroup } from './groups.ts';

const { DISABLE, ACTIVE, SHOW } = StateEnum;
const NEVER = Number.POSITIVE_INFINITY;

// Now is 10_000 ms while records count in seconds, so `e: 20` makes the next change 20_000. A time
// of -1 for `s` or `e` never comes: with `s: -1` the activity runs on even though its `e` of 2 has
// passed.
test.each<[string, ActivityRecord | undefined, StateEnum, number]>([
  ['nobody has heard of it', undefined, DISABLE, NEVER],
  ['it runs', { b: 5, e: 20 }, ACTIVE, 20_000],
  ['it begins later', { b: 15, e: 20 }, DISABLE, 15_000],
  ['it is over', { b: 1, e: 2 }, DISABLE, NEVER],
  ['results are shown', { b: 1, s: 8, e: 20 }, SHOW, 20_000],
  ['its results never come', { b: 1, s: -1, e: 2 }, ACTIVE, NEVER],
  ['it never ends', { b: 1, e: -1 }, ACTIVE, NEVER],
  ['it has always been there', { b: -1, e: -1 }, ACTIVE, NEVER],
])('%s', (_, record, state, next) => {
  expect(stateAt(record, 10_000)).toEqual({ state, next });
});

/**
 * Turns an offset from the server's present, in milliseconds, into the whole seconds of a record.
 */
const seconds = (ms: number) => Math.round((getServerTime() + ms) / 1000);
/** A new one each time: the mirror keeps what it is given. */
const running = (): ActivityRecord => ({ b: seconds(-OneDay), e: seconds(OneDay) });
const enter = (activity: Record<string, ActivityRecord>) =>
  logIn({ remote: { activity }, managers: { 'campaign.ActivityMan': ActivityMan } }).activityMan;

beforeEach(() => {
  const families = { 2: 'group', 3: 'charge', 4: 'charge' };
  replaceTable(
    'activity',
    Object.fromEntries(Object.entries(families).map(([id, clientType]) => [id, { id: Number(id), clientType }])),
  );
});
afterEach(() => {
  logOut();
  vi.restoreAllMocks();
});

test('a faulty family keeps nobody out of the game, at its birth or later', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  changeRow('activity', 5, { id: 5, clientType: 'rank' });
  changeRow('activity', 6, { id: 6, clientType: 'rank' });
  let late = 0;
  class Faulty extends NoopActivity {
    /**
     * Needed for `lazyInit` to run at all, since the inherited -1 means never.
     */
    override readonly lazyIndex = 0;
    constructor(id: number) {
      super(id);
      if (id === 5) throw new Error('born broken');
    }
    override lazyInit(): void {
      late++;
      throw new Error('broken later');
    }
  }
  nameClass('campaign.RankAct', Faulty);
  const activities = enter({ 2: running(), 5: running(), 6: running() });
  // 5 threw in its constructor and does not exist. 6 failed later and is still active, and 2 is
  // untouched by either. Of the faulty two, just 6 lived to reach `lazyInit`, so `late` is 1.
  expect([5, 6, 2].map((id) => activities.getActivity(id)?.state)).toEqual([undefined, ACTIVE, ACTIVE]);
  expect(late).toBe(1);
});

test('an activity that fails to begin still ends in time', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  nameClass(
    'campaign.TotalRechargeManager',
    class extends NoopActivity {
      override onActive(): void {
        throw new Error('no beginning');
      }
    },
  );
  const timers = vi.spyOn(clock, 'setTimeout');
  const activities = enter({ 4: { b: 1, e: seconds(OneDay) } });
  // Other code may set timers too, so the calls are sorted out by their second argument, the
  // manager itself.
  const delays = timers.mock.calls.flatMap(([, self, delay]) => (self === activities ? delay : []));
  expect(delays.map((delay) => Math.round(delay / OneDay))).toEqual([1]);
});

test('one timer waits for the next change of them all', () => {
  const timers = vi.spyOn(clock, 'setTimeout');
  const cancelled = vi.spyOn(clock, 'clearTimer');
  const activities = enter({ 2: running(), 3: { b: 1, e: (getServerTime() + 200) / 1000 } });
  // Gives positions among all calls, not the calls themselves, so that the same index finds the
  // timer's handle in `results`.
  const looks = () => timers.mock.calls.flatMap(([, self], i) => (self === activities ? i : []));
  const [first] = looks();
  // The end is 200 ms away, yet the wait is a full second.
  expect(timers.mock.calls[first][2]).toBe(1000);
  // Without 3 the next change is the end of 2, so the old timer is dropped and a second one set.
  // Once 2 is gone too, nothing is left to wait for and the number stays at 2.
  kuser.remote.apply({ 'activity.3': null });
  expect(cancelled).toHaveBeenCalledWith(timers.mock.results[first].value);
  expect(looks()).toHaveLength(2);
  kuser.remote.apply({ 'activity.2': null });
  expect(looks()).toHaveLength(2);
});

test('a group counts the dots of its members while it is open', () => {
  // 999 has no row, and the group has to do without it. Members 3 and 4 have no record here, but
  // their dots count all the same.
  changeRow('activity', 2, { relateActs: [3, 4, 999] });
  const activities = enter({ 2: running() });
  const dots = [3, 4].map((id) => activities.getActivity(id)?.up as DataSource<unknown>);
  expect(activities.getActivity(2)).toBeInstanceOf(ActivityGroup);
  for (const dot of dots) dot.value = true;
  expect(kuser.redot['activity-2']?.value).toBe(2);
  // The end moves to a second ago. Both dots are still lit, so the 0 comes from the group being
  // closed.
  kuser.remote.apply({ 'activity.2.e': seconds(-1000) });
  expect(kuser.redot['activity-2']?.value).toBe(0);
});

test('an activity is news once on each of the server’s days', () => {
  const one = enter({ 3: running() }).getActivity(3);
  const asked = [one?.checkTodayNoOpen(), one?.checkTodayNoOpen()];
  // The server's clock advances with `performance.now`, so this makes it tomorrow. The first two
  // answers were taken before.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + OneDay);
  expect([...asked, one?.checkTodayNoOpen()]).toEqual([true, false, true]);
});

test('buttons count down to the end of an activity, if it has one', () => {
  // An `e` of -1 becomes -1000 ms, and a negative end gives false instead of a time to count down
  // to.
  const one = enter({ 3: { b: 1, e: -1 } }).getActivity(3);
  one?.setUserTimer();
  const seen = [kuser.timer['activity-3']?.value];
  kuser.remote.apply({ 'activity.3.e': seconds(OneDay) });
  expect([...seen, kuser.timer['activity-3']?.value]).toEqual([false, one?.endTime]);
});

test('a hub has news when one of its open entries does', () => {
  // The first entry needs activity 3, the second vanishes while activity 4 is open, and the third
  // names a dot that nobody has registered.
  replaceTable('entry', {
    hub: {
      1: { id: 1, order: 1, redot: 'first', open: 'activity-3' },
      2: { id: 2, order: 2, redot: 'second', exOpen: 'activity-4' },
      3: { id: 3, order: 3, redot: 'nobody' },
    },
  });
  const activities = enter({});
  const [first, second] = [new DataSource<unknown>(1), new DataSource<unknown>(0)];
  Object.assign(kuser.redot, { first, second });
  const dot = activities.getEntryRedot('hub');
  const seen = [dot.value];
  kuser.remote.apply({ 'activity.3': running() });
  seen.push(dot.value);
  first.value = 0;
  second.value = true;
  seen.push(dot.value);
  kuser.remote.apply({ 'activity.4': running() });
  seen.push(dot.value);
  // In turn: the first entry is closed and the second has no news; activity 3 opens the first,
  // whose dot is lit; the second takes over as the first goes out; activity 4 shuts the second
  // out.
  expect(seen).toEqual([0, 1, 1, 0]);
});
