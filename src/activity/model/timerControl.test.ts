/*
 * Moves the server's time to chosen hours of the device's day and replaces the engine's timers, so
 * that no test has to wait.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { localTimeZone, OneHour, OneMinute, setServerTime } from '#framework/time/serverTime';
import { TimerControl } from './timerControl.ts';

/** The device's clock shows this hour. */
const at = (hour: number) => setServerTime(Date.UTC(2027, 0, 5) + hour * OneHour + localTimeZone * OneMinute, 0);

// The server's time is shared, so it is put back along with the mocks.
afterEach(() => {
  vi.restoreAllMocks();
  setServerTime(Date.now(), localTimeZone);
});

// At 15 both hours are over, so the first one counts for tomorrow: 24 + 10 - 15 = 19.
test.each([
  [[0], 23.5, 0.5],
  [[10, 14], 10.001, 3.999],
  [[10, 14], 15, 19],
  [[12.5], 12, 0.5],
])('of %j the next one after %d strikes in %d hours', (hours, now, delay) => {
  at(now);
  expect(new TimerControl(hours, vi.fn()).getNextmsec() / OneHour).toBeCloseTo(delay, 3);
});

test('it goes on until it is stopped, with one timer at a time', () => {
  at(9);
  const timers = vi.spyOn(clock, 'setTimeout').mockReturnValueOnce(1).mockReturnValueOnce(2).mockReturnValueOnce(3);
  const cancelled = vi.spyOn(clock, 'clearTimer');
  const struck = vi.fn();
  const hours = new TimerControl([10], struck);
  hours.start();
  hours.start();
  expect(cancelled).toHaveBeenLastCalledWith(1);
  // The second start's timer; calling it by hand sets timer 3, which `stop` then has to clear.
  const [strike, self] = timers.mock.calls[1];
  (strike as () => void).call(self);
  hours.stop();
  expect([struck.mock.calls.length, cancelled.mock.lastCall]).toEqual([1, [3]]);
});
