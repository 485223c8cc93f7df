/*
 * Drives the start-up handshake and the message wire against a fake shell, through the shared
 * `plat` object. A test opens a page with chosen parameters before it checks anything, because the
 * handshake sets the platform name, which decides whether a message reaches the shell. Listeners,
 * platform fields and hooks belong to whole modules, so they are put back after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '../config.ts';
import { crashShell } from '../debug/crash.ts';
import { log } from '../log.ts';
import { plat } from '../plat.ts';
import { setQuery } from '../query.ts';
import { toastRaw } from '../toasts.ts';
import { FakeShell } from './fakeShell.ts';

let shell: FakeShell;

/** Starts on a page with these parameters. */
function open(search: string): Promise<void> {
  // The handshake reads the platform from `location.search` but the version from `query`, so both
  // must be set before it starts.
  vi.stubGlobal('location', new URL(`http://game.test/${search}`));
  setQuery(Object.fromEntries(new URLSearchParams(search)));
  return plat.initNativeHander();
}

beforeEach(() => {
  shell = new FakeShell();
});

// The counter that numbers messages is not put back, so no test may count on a particular number.
afterEach(() => {
  shell.remove();
  plat.resetNativeListener();
  Object.assign(plat, { platName: undefined, platType: undefined, isMiniWeb: false, macAddress: '' });
  crashShell.fill();
  toastRaw.fill();
  setQuery({});
  config.debug = false;
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// The third address holds both texts; "plat=ios" is looked for first, anywhere in the query, so
// iOS wins.
test.each([
  ['', 'web', 3],
  ['?plat=android', 'android', 1],
  ['?plat=android&x=plat=ios', 'ios', 2],
])('a page opened with "%s" runs on %s', async (search, platName, platType) => {
  await open(search);
  expect(plat).toMatchObject({ platName, platType, isMiniWeb: false });
});

test('each reply finds the sender of its message', async () => {
  await open('?plat=ios');
  const answers: string[] = [];
  plat.sendToNative('sdkLogin', { type: 'a' }, ({ token }) => answers.push(`first ${token}`));
  plat.sendToNative('sdkLogin', { type: 'b' }, ({ token }) => answers.push(`second ${token}`));
  plat.setNativeListener('sdkLogin', () => answers.push('unasked'));
  shell.reply('sdkLogin', { token: 2 });
  shell.reply('sdkLogin', { token: 1 }, 0);
  // The first message was answered a line earlier and is no longer pending, so this repeated reply
  // goes to the listener.
  shell.reply('sdkLogin', { token: 1 }, 0);
  shell.tell('sdkLogin', { token: 3 });
  shell.tell('nobody hears this', {});
  expect(answers).toEqual(['second 2', 'first 1', 'unasked', 'unasked']);
});

test('on the web a message is only logged', async () => {
  await open('');
  const callback = vi.fn();
  // The platform name decides here, not whether the page has a shell: on "web" the sender returns
  // before it keeps the callback.
  plat.sendToNative('ready', {}, callback);
  expect(shell.sent).toEqual([]);
});

test('a log line becomes one message to the shell, and a message no log line', async () => {
  await open('?plat=android&token=t0k3n');
  // The handshake logs a line of its own, which would otherwise count as a message here.
  shell.sent.length = 0;
  log('hello');
  plat.sendToNative('sdkPayComplete', { receipt: 's3cret' });
  expect(shell.sent.map(([name]) => name)).toEqual(['captureBreadcrumb', 'sdkPayComplete']);
  expect(shell.heard('sdkPayComplete')).toMatchObject([{ receipt: 's3cret' }]);
});

test('no secret of the page address or of a message is logged', async () => {
  config.debug = true;
  const lines = vi.spyOn(console, 'log').mockImplementation(() => {});
  await open('?plat=ios&token=t0k3n');
  plat.sendToNative('sdkPay', { payData: { orderId: 7, signature: 's1gned' } });
  expect(JSON.stringify(shell.heard('captureBreadcrumb'))).not.toMatch(/t0k3n|s1gned|orderId/);
  expect(JSON.stringify(lines.mock.calls)).toMatch(/orderId/);
  expect(JSON.stringify(lines.mock.calls)).not.toMatch(/t0k3n|s1gned/);
});

test('a newer Android shell tells the address of the device, or refuses the client', async () => {
  // Not awaited yet: the handshake sends `sdkInfo` before it first pauses, then waits for the
  // reply below. Awaiting it here would hang.
  let opening = open('?plat=android&version=1.2');
  shell.reply('sdkInfo', { code: 0, macAddress: '02:00' });
  await opening;
  expect(plat.macAddress).toBe('02:00');
  opening = open('?plat=android&version=1.2');
  shell.reply('sdkInfo', { code: 5 });
  await expect(opening).rejects.toThrow('sdkInfo: 5');
  shell.remove();
  await expect(open('?plat=android&version=1.2')).rejects.toThrow('no native shell');
});

test('the shell can restart the client and show a text', async () => {
  const shown = vi.fn();
  toastRaw.fill(shown);
  await open('?plat=ios');
  const reload = vi.fn();
  // Only now, as `open` puts its own `location` there; the restart looks it up when the message
  // comes.
  vi.stubGlobal('location', { reload });
  shell.tell('restart', {});
  shell.tell('toastRaw', { message: 'no room' });
  expect(reload).toHaveBeenCalledOnce();
  expect(shown).toHaveBeenCalledWith('no room');
});

// Neither page names a version, so both count as "1.0" and only the platform differs.
test('the first iOS shell cannot change the language', async () => {
  await open('?plat=ios');
  expect(plat.checkSwtichLanguage()).toBe(false);
  await open('?plat=android');
  expect(plat.checkSwtichLanguage()).toBe(true);
});
