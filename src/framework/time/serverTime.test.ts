/*
 * Runs the server's clock, its calendar and the frame timer on fake time. Tests set the server's
 * clock to a wall time at UTC+8, then move the device's clocks or step frames and compare
 * instants. Clock and zone are module state, so the hooks reset them around each test, and live
 * tracking is switched on to show timer entries that were not released.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '#engine/live';
import { duration2dateDay } from './calendar.ts';
import { getNextDelay, getNextTimestamp } from './nextTimestamp.ts';
import * as day from './serverDay.ts';
import { countSleep, getServerTime, localTimeZone, OneDay, OneHour, OneSecond, setServerTime } from './serverTime.ts';
import { Timer } from './timer.ts';

/** A time on the wall clock of the server, which stands at UTC+8. */
const at = (clock: string, date = '2021-03-31') => Date.parse(`${date}T${clock}+08:00`);
const setClock = (time: number) => setServerTime(time, -480);

beforeEach(() => {
  // The device starts five days behind the date that `at` assumes, so a result read from the
  // device's clock instead of the server's would not match.
  vi.useFakeTimers({ now: at('12:00:00') - 5 * OneDay });
  // The offset is measured against the monotonic clock, so it has to be taken anew whenever fake
  // and real timers change places.
  setServerTime(Date.now(), localTimeZone);
  watchLive(true);
});

afterEach(() => {
  vi.useRealTimers();
  setServerTime(Date.now(), localTimeZone);
  watchLive(false);
});

test("whoever sets the device's clock does not change the server's", () => {
  setClock(at('12:00:00'));
  // This moves `Date.now()` alone; the advance below moves the monotonic clock too, and just that
  // second counts.
  vi.setSystemTime(at('18:00:00', '2031-01-01'));
  vi.advanceTimersByTime(OneSecond);
  expect(getServerTime()).toBe(at('12:00:01'));
});

test('an hour of sleep counts, though the monotonic clock stood still', () => {
  setClock(at('12:00:00'));
  // Going out of sight notes how far apart the two clocks are. The hour then added to one of them
  // shows as sleep on return.
  countSleep(false);
  vi.setSystemTime(Date.now() + OneHour);
  expect(countSleep(true)).toBe(true); // or somebody has set the clock: the server knows
  expect(getServerTime()).toBe(at('13:00:00'));
  // The first return cleared the noted gap, so the same hour is not added twice.
  expect(countSleep(true)).toBe(false);
  expect(getServerTime()).toBe(at('13:00:00'));
});

test('the day begins a second after midnight', () => {
  // Half a second past midnight the day's begin is still ahead, yet it is already that of the new
  // day.
  setClock(at('00:00:00.500'));
  expect(day.getServerBeginOfDay()).toBe(at('00:00:01'));
  setClock(at('23:59:59'));
  expect(day.getServerEndOfDay()).toBe(at('00:00:01', '2021-04-01'));
  expect(day.getServerDiffOfDay(5, 30)).toBe(at('05:30:01'));
});

test('dates show the wall clock of the server', () => {
  setClock(at('02:03:04.005', '2021-04-01'));
  const date = day.getServerLocalDate();
  expect([date.getMonth(), date.getDate(), date.getDay(), date.getHours(), date.getMilliseconds()]).toEqual([
    ...[3, 1, 4, 2, 5],
  ]);
  // This date holds the true instant, whereas the one above is shifted to make its local fields
  // read as the server's.
  expect(day.getServerDate().getTime()).toBe(at('02:03:04.005', '2021-04-01'));
  // Month 2 is March, so day 32 runs over into 1 April.
  expect(day.getServerTimeCustom(2021, 2, 32, 5)).toBe(at('05:00:00', '2021-04-01'));
});

test.each([
  [at('00:01:00'), at('23:59:00', '2021-03-30'), 1],
  [at('23:59:00'), at('00:01:00'), 0],
  [at('23:59:00', '2021-03-30'), at('00:01:00'), -1],
  [undefined, at('00:01:00'), Number.NaN],
])('from %d back to %d: %d server days', (a, b, days) => {
  // Days are split at the server's midnight, so the zone must be set first. An absent time becomes
  // NaN, which `toBe` matches with NaN.
  setClock(at('12:00:00'));
  expect(day.diffDay(a, b)).toBe(days);
});

test.each([
  ['06:00:00', '12:00:01'],
  ['12:00:00', '00:00:01'],
])('at %s the next of noon and midnight is %s', (now, next) => {
  setClock(at(now));
  // At 12:00 sharp noon no longer counts as ahead, so 24 is taken. Clock texts of equal width
  // compare in time order, which tells whether the result falls on the next day.
  expect(day.getServerTimeArrayOfDay([12, 24])).toBe(at(next, next < now ? '2021-04-01' : undefined));
});

test.each<[now: string, fields: number[], next: string, date?: string]>([
  ['00:00:00.700', [], '00:00:00'],
  ['00:00:01', [], '00:00:00', '2021-04-01'],
  ['05:00:00', [5, 30, 10], '05:30:10'],
  ['05:30:11', [5, 30, 10], '05:30:10', '2021-04-01'],
  ['05:20:00', [-1, 30], '05:30:00'],
  ['05:30:01', [-1, 30], '06:30:00'],
  ['23:31:00', [-1, 30], '00:30:00', '2021-04-01'],
])('at %s the next %j is %s', (now, fields, next, date) => {
  setClock(at(now));
  // At 00:00:00.700 the current second still matches, so the result is 700 ms past. At 23:31 with
  // any hour, 23:30 has gone and one hour is added, giving 00:30 the next day.
  expect(getNextTimestamp(...fields)).toBe(at(next, date));
  expect(getNextDelay(...fields)).toBe(Math.max(at(next, date) - at(now), OneSecond));
});

test('counts calendar days', () => {
  setClock(at('00:30:00'));
  const before = at('23:50:00', '2021-03-30');
  // Only 40 minutes separate 23:50 from 00:30, but midnight lies between them, which makes one
  // day.
  expect([duration2dateDay(before), duration2dateDay(at('00:10:00'))]).toEqual([1, 0]);
  const [newYear, eve] = [new Date(2021, 0, 1, 0, 1).getTime(), new Date(2020, 11, 31, 23).getTime()];
  expect(duration2dateDay(eve, newYear, false)).toBe(1);
});

/** A timer, what it ran, and a frame after so many milliseconds. */
function timing() {
  const timer = new Timer();
  const ran: string[] = [];
  const frame = (ms: number) => {
    vi.advanceTimersByTime(ms);
    timer.onUpdate();
    // Emptying the list makes each frame report only what ran in it.
    return ran.splice(0).join(' ');
  };
  return { timer, frame, run: (name: string) => ran.push(name) };
}

test('timeouts run once their delay is exceeded, in the order in which they were set', () => {
  const { timer, frame, run } = timing();
  timer.setTimeout(run, null, 100, 'a');
  timer.setTimeout(run, null, 0, 'b');
  timer.setTimeout(run, null, 30 * OneDay, 'month');
  // An entry is due once its remainder is below zero, not at zero: "a" has 99 left after the
  // second frame, 0 after the third and -1 after the fourth.
  expect([frame(0), frame(1), frame(99), frame(1)]).toEqual(['', 'b', '', 'a']);
  // Setting the server's clock ahead counts as elapsed time, so 31 days pass in one frame.
  setClock(Date.now() + 31 * OneDay);
  expect(frame(0)).toBe('month');
  expect(describeLive()).toEqual([]);
});

test('an interval runs once in a long frame, and starts anew from there', () => {
  const { timer, frame, run } = timing();
  const key = timer.setInterval(run, null, 1000, 'tick');
  // The long frame leaves -59,000, but the interval runs once and restarts at a full 1000, so the
  // next 1000 ms only bring it to 0.
  expect([frame(60_000), frame(1000), frame(1)]).toEqual(['tick', '', 'tick']);
  timer.clearInterval(key);
  expect(frame(2000)).toBe('');
});

test('what callbacks add waits for the next frame, what they remove does not run', () => {
  const { timer, frame, run } = timing();
  timer.setTimeout(
    () => {
      run('first');
      // `second` is already in this frame's due list; removing its entry makes the run skip it.
      timer.clearTimeout(second);
      timer.setTimeout(run, null, 0, 'late');
      timer.setInterval(run, null, 0, 'tick');
    },
    null,
    0,
  );
  const second = timer.setTimeout(run, null, 0, 'second');
  // New entries missed this frame's count, so even a delay of 0 waits for the next, where timeouts
  // run before intervals.
  expect([frame(5), frame(5)]).toEqual(['first', 'late tick']);
  timer.reset();
  expect(frame(5)).toBe('');
  expect(describeLive()).toEqual([]);
});

test('a callback that fails does not run again in each frame', () => {
  const { timer, frame, run } = timing();
  timer.setTimeout(
    () => {
      throw new Error('broken');
    },
    null,
    0,
  );
  timer.setTimeout(run, null, 0, 'next');
  expect(() => frame(5)).toThrow('broken');
  // The failing entry was removed before its call. The error cut the frame short, but "next" kept
  // its negative remainder and is due again.
  expect(frame(1)).toBe('next');
});
