/*
 * Runs the debug helpers against filled ports: `lines` gathers the console text, `sent` the
 * messages to the crash shell. The error watcher, the handler for caught failures and the crash
 * reports meet in these two arrays, while time scales, speed keys, account id and traffic table
 * are checked through their own results. Fake timers move the time that the watcher and the engine
 * clock read. Much of the tested state lives in modules, so the hooks must restore it between
 * tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '../config.ts';
import { appendToConsole, consoleCreated } from '../log.ts';
import { platform } from '../platform.ts';
import { writeDevice } from '../storage.ts';
import { crashShell, setReportTag, setUserContext, webCrashClient } from './crash.ts';
import { getErrorString, handleError, topViewName } from './errors.ts';
import { getLocalUserId, resetLocalUser } from './localUser.ts';
import { addRecv, addSend, countNetflow, printNetflow } from './netflow.ts';
import { setGlobalTimeScale, setLocalTimeScale, watchSpeedKeys } from './timeScale.ts';
import { watchError } from './watchError.ts';

const lines: string[] = [];
const sent: unknown[] = [];

beforeEach(() => {
  lines.length = 0;
  sent.length = 0;
  vi.useFakeTimers();
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  crashShell.fill(() => (message, payload) => {
    // Breadcrumbs are left out so that the tests can compare `sent` as a whole with the reports
    // they expect.
    if (message !== 'captureBreadcrumb') sent.push([message, payload]);
  });
});

afterEach(() => {
  for (const port of [consoleCreated, appendToConsole, crashShell, webCrashClient, topViewName]) port.fill();
  config.debug = false;
  platform.isRaven = false;
  // Both factors outlive a test in their module, and each setter writes their product to the
  // clock, so both have to go back to 1.
  setGlobalTimeScale(1);
  setLocalTimeScale(1);
  clock.reset();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function uncaught(message: string): Event {
  return Object.assign(new Event('error'), { message, filename: 'game.js', lineno: 3, colno: 7 });
}

test('an uncaught error keeps others quiet for two seconds, before the first scene too', () => {
  const page = new EventTarget();
  const stop = watchError(page);
  // Each wait counts from the event before: the second comes 500 ms after the first and is
  // dropped, the third at 2500 ms, past the 2000 ms of quiet.
  for (const [wait, name] of [
    [0, 'first'],
    [500, 'second'],
    [2000, 'third'],
  ] as const) {
    vi.advanceTimersByTime(wait);
    page.dispatchEvent(uncaught(name));
  }
  stop();
  // Waits out the quiet time, so that only the removed listener can explain why the fourth is
  // missing.
  vi.advanceTimersByTime(5000);
  page.dispatchEvent(uncaught('fourth'));
  expect(lines).toEqual(['[ERROR]Error: first\ngame.js: 3: 7\n', '[ERROR]Error: third\ngame.js: 3: 7\n']);
});

test('a failing frame ends the game loop and is reported', () => {
  const stop = watchError(new EventTarget());
  const tick = vi.fn(() => {
    throw new Error('broken frame');
  });
  const later = vi.fn();
  clock.startTick(tick);
  clock.callLater(later);
  // The guard catches the throw of this frame and drops the ticks, so the second frame finds
  // neither `tick` nor `later` to call.
  clock.advance();
  clock.advance();
  stop();
  expect(tick).toHaveBeenCalledOnce();
  expect(later).not.toHaveBeenCalled();
  expect(sent).toEqual([['captureException', { error: expect.stringContaining('Error: broken frame\nStack:') }]]);
});

test('debug builds let a failing frame fail', () => {
  // Must come before `watchError`, which decides once, when called, whether to guard the frames.
  config.debug = true;
  const stop = watchError(new EventTarget());
  clock.startTick(() => {
    throw new Error('broken frame');
  });
  expect(() => clock.advance()).toThrow('broken frame');
  stop();
});

test('a handled failure is reported with the view on top, and thrown again in debug builds', () => {
  topViewName.fill(() => 'campaign.PanelHoliday2');
  handleError('no table');
  // A failure that is no object is turned into a string as it is, without the "Error:" in front;
  // only the view is added.
  expect(sent).toEqual([['captureException', { error: 'no table\ntopView:campaign.PanelHoliday2' }]]);
  config.debug = true;
  expect(() => handleError(new Error('no table'))).toThrow('no table');
  expect(getErrorString(undefined)).toBe('undefined\ntopView:campaign.PanelHoliday2');
});

test('without a native shell the reports go to the web client of builds that want it', () => {
  const client = {
    captureException: vi.fn(),
    captureBreadcrumb: vi.fn(),
    setUserContext: vi.fn(),
    setTagsContext: vi.fn(),
  };
  crashShell.fill();
  webCrashClient.fill(() => client);
  // The client is in place already, so it is the flag alone that keeps this report back.
  handleError('told to nobody');
  platform.isRaven = true;
  handleError('no table');
  setUserContext({ id: 7 });
  setReportTag('zoneId', 3);
  expect(client.captureException.mock.calls).toEqual([[new Error('no table')]]);
  expect(client.setUserContext).toHaveBeenCalledWith({ id: 7 });
  expect(client.setTagsContext).toHaveBeenCalledWith({ zoneId: 3 });
});

test('the time scales multiply, and changing one makes no jump', () => {
  const start = clock.now();
  vi.advanceTimersByTime(100);
  setLocalTimeScale(2);
  vi.advanceTimersByTime(100);
  setGlobalTimeScale(3);
  vi.advanceTimersByTime(100);
  // Each stretch of 100 ms counts with the product of its own time: 1, then 2, then 2 * 3 = 6.
  // Applying the last product to the whole past would give 1800 instead of 900.
  expect(clock.now() - start).toBeCloseTo(100 + 200 + 600);
});

test('the speed keys work in debug builds only', () => {
  const page = new EventTarget();
  const stop = watchSpeedKeys(page);
  const press = (key: string) => page.dispatchEvent(Object.assign(new Event('keydown'), { key }));
  press('PageUp');
  expect(clock.speed).toBe(1);
  // The flag is read at each key press, so the listener added before obeys the change.
  config.debug = true;
  press('PageUp');
  expect(clock.speed).toBe(10);
  press('PageDown');
  expect(clock.speed).toBe(1);
  stop();
});

test('the device keeps its account id', () => {
  resetLocalUser();
  expect(getLocalUserId(false)).toBeFalsy();
  const id = getLocalUserId();
  // The fixed 4 is the upper half of byte 6. Byte 8 is forced into 0x80 to 0xbf, hence a digit
  // from 8 to b.
  expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(getLocalUserId(false)).toBe(id);
  writeDevice('local-user-id', 'me');
  expect(getLocalUserId()).toBe('me');
  resetLocalUser();
});

test('the network table begins with the totals, then the heaviest route', () => {
  const table = vi.spyOn(console, 'table').mockImplementation(() => {});
  countNetflow(true);
  addSend('small', 10);
  addSend('large', 5);
  addRecv('large', 70);
  addRecv('large', 30);
  printNetflow();
  countNetflow(false);
  // Routes are sorted by both directions together: 105 for "large" against 10 for "small". The
  // count of a route is the larger of its two directions, so one send and two receipts make 2.
  expect(table).toHaveBeenCalledWith([
    { route: 'all', count: 115, upSize: 15, downSize: 100 },
    { route: 'large', count: 2, upSize: 5, downSize: 100 },
    { route: 'small', count: 1, upSize: 10, downSize: 0 },
  ]);
});
