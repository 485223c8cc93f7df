/*
 * Takes the login agent through its start, login and reports with a fake channel SDK and a network
 * that answers at once. A test first sets the SDK or stubs a page that loads one, then lets
 * `connect` run the start to its end, and only then asks for the server list or fires the
 * callbacks that the agent gave to the SDK. The agent, the SDK, the user, the ports and the config
 * are global, so everything changed here is put back after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { crashShell } from '#framework/debug/crash';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { type Kex, setKex } from '#framework/kex';
import { kuser, setUser } from '#framework/kuser';
import { getLoginAgent, type LoginAgent, resetLoginAgent } from './loginAgent.ts';
import { network } from './network.ts';
import { askIdCard, realmFacts } from './ports.ts';
import type { Reply } from './reply.ts';
import { route } from './route.ts';

/** Answers each `init` with the next code, and logs everybody in. */
function makeSdk(codes: number[] = [0]) {
  // The codes are used up one by one, and once they are gone each further `init` succeeds. The six
  // names at the end become spies that answer nothing; tests reach through them to the callbacks
  // handed over.
  return {
    ip: '10.0.0.1',
    userAge: 30,
    init: vi.fn((_app: string, _options: null, done: (code: number) => void) => done(codes.shift() ?? 0)),
    login: vi.fn((done: (...args: unknown[]) => void) => done(0, 'session', { uid: 7 }, true)),
    get_game_code: () => 'yh',
    is_available: () => false,
    is_available_IDCard: () => true,
    ...Object.fromEntries(
      ['recordStep', 'invoke_inst', 'set_be_logout_callback', 'set_switch_user_callback', 'onLogin', 'onRegister'].map(
        (name) => [name, vi.fn()],
      ),
    ),
  } as unknown as Kex & Record<string, ReturnType<typeof vi.fn>>;
}

const userBefore = kuser;
let agent: LoginAgent;

beforeEach(() => {
  // Only `performance` is faked. `setImmediate` stays real, and `pass` depends on it.
  vi.useFakeTimers({ toFake: ['performance'] });
  vi.spyOn(network, 'connect').mockImplementation((_host, _port, done) => void done?.({ code: 0 }));
  // The entry request alone gets a host and port, which a connection needs next; the rest hear
  // code 0.
  vi.spyOn(network, 'request').mockImplementation((name, _payload, done) => {
    const connector = name === route.queryEntry && { host: 'connector', port: 1 };
    done?.({ code: 0, ...connector } as never);
  });
  vi.stubGlobal('fetch', () => Promise.reject(new Error('no update is looked for')));
  config.useSdk = true;
  agent = getLoginAgent();
});

afterEach(() => {
  resetLoginAgent();
  clearEventListener();
  // Filled with nothing, a port is empty again, so no test meets the spies of an earlier one.
  for (const port of [askIdCard, realmFacts, crashShell]) port.fill();
  setKex(undefined);
  setUser(userBefore);
  config.useSdk = false;
  config.kexjs = '';
  clock.reset();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * Promises get a real turn first; then the fake time moves and the clock is told to notice. The
 * extra millisecond carries it past anything due exactly at `ms`.
 */
async function pass(ms: number): Promise<void> {
  await new Promise((resolve) => setImmediate(resolve)); // the look for an update ends
  vi.advanceTimersByTime(ms + 1);
  clock.advance();
}

async function connect(): Promise<Reply | undefined> {
  let result: Reply | undefined;
  agent.connect((reply) => {
    result = reply;
  });
  // Five rounds of a second leave room for the repeated starts. If the agent never calls back, the
  // result stays undefined and the comparison fails.
  for (let i = 0; i < 5; i++) await pass(1000);
  return result;
}

// The start is tried three times at most. With 401, 402, 403 the third failure ends it as code 10
// with detail 403, and the 0 behind it is never reached.
test.each([
  [[0], { code: 0 }, 1],
  [[401, 402, 0], { code: 0 }, 3],
  [[401, 402, 403, 0], { code: 10, detail: 403 }, 3],
])('the SDK answers its start with %o', async (codes, expected, attempts) => {
  const sdk = makeSdk(codes);
  setKex(sdk);
  const channel = vi.fn();
  agent.whenSdkInited(channel);
  expect(await connect()).toEqual(expected);
  expect(sdk.init).toHaveBeenCalledTimes(attempts);
  // Whoever waits for the SDK is called once after a good start, and not at all after a failed
  // one.
  expect(channel).toHaveBeenCalledTimes(expected.code ? 0 : 1);
});

/** A page whose scripts load, and leave an SDK, or do not. */
function stubPage(loads: boolean): string[] {
  const added: string[] = [];
  const append = (script: { src: string; onload(): void; onerror(): void }) => {
    added.push(script.src);
    // The SDK appears on the page even when the script reports an error, so the failing case shows
    // that the error decides and not what can be found there.
    vi.stubGlobal('kex', makeSdk());
    if (loads) script.onload();
    else script.onerror();
  };
  vi.stubGlobal('document', { createElement: () => ({}), head: { append } });
  return added;
}

// Only the https addresses add a script to the page. The http one and the empty one end with code
// 10 before anything is loaded.
test.each([
  ['https://sdk.test/kex.js', true, 0, 1],
  ['https://sdk.test/kex.js', false, 10, 1],
  ['http://sdk.test/kex.js', true, 10, 0],
  ['', true, 10, 0],
])('without a facade the script "%s" is loaded (%s)', async (kexjs, loads, code, scripts) => {
  const added = stubPage(loads);
  config.kexjs = kexjs;
  expect(await connect()).toMatchObject({ code });
  expect(added).toHaveLength(scripts);
});

test('the channel says who the player is, and takes him away', async () => {
  const sdk = makeSdk();
  setKex(sdk);
  const [logout, ageAsked] = [vi.fn(), vi.fn()];
  const leaving = vi.spyOn(agent, 'logout').mockImplementation(() => {}); // who ends the session then may be loaded, or not
  addEventListener(evtd.DO_LOGOUT, logout);
  askIdCard.fill(ageAsked);
  await connect();
  agent.queryServerList();
  const [, record] = vi.mocked(network.request).mock.lastCall ?? [];
  expect(record).toMatchObject({ cinfo: { uid: 7 }, game_code: 'yh', ip: '10.0.0.1', white: true });
  // The session that the SDK's login returned must not travel with the record of the player.
  expect(JSON.stringify(record)).not.toContain('session');
  // The fourth argument of the login makes the white list true. The age of 30 is known, so nobody
  // is asked for an identity card.
  expect([agent.isWhiteList, ageAsked.mock.calls.length]).toEqual([true, 0]);

  // Called as the SDK would call it: the player is gone, and the server list is refused with 13
  // until somebody is logged in again.
  sdk.set_be_logout_callback.mock.lastCall?.[0]();
  const refused = vi.fn();
  agent.queryServerList(refused);
  expect(refused).toHaveBeenCalledExactlyOnceWith({ code: 13 });
  // A switch of user also fires the logout event, the second by now, but it brings a player with
  // it, so the next query is answered.
  sdk.set_switch_user_callback.mock.lastCall?.[0]();
  expect(logout).toHaveBeenCalledTimes(2);
  agent.queryServerList(refused);
  expect(refused).toHaveBeenLastCalledWith({ code: 0 });

  sdk.set_be_logout_callback.mock.lastCall?.[0]();
  // The real logout is needed from here on, because the new login has to start from a session that
  // has ended.
  leaving.mockRestore();
  agent.logout(); // the game follows, and its login screen asks the channel anew
  await connect();
  refused.mockClear();
  agent.queryServerList(refused);
  expect(refused).toHaveBeenCalledExactlyOnceWith({ code: 0 });
});

test('a new role is reported, then its login; a report that fails ends nothing', async () => {
  const sdk = makeSdk();
  setKex(sdk);
  const captureException = vi.fn();
  // Other kinds of message to the shell are ignored, and only the error of a captured exception is
  // kept.
  crashShell.fill(() => (kind, payload) => kind === 'captureException' && captureException(payload.error));
  realmFacts.fill(() => ({ name: '桃园', roles: 0 }));
  const data = { zid: 'z1', userId: 'u1', zoneId: 3, nickName: '子龙', level: 1 };
  // The item count of 9 comes back as the balance, and the zone 3 as the string '3' for the
  // server.
  setUser({ remote: { data }, createTime: 5, inventory: { countItem: () => 9 }, corps: {} } as unknown as typeof kuser);
  sdk.onLogin.mockImplementation(() => {
    throw new Error('in the adapter');
  });
  agent.recordUserRegister();
  const info = { uid: 'z1', userId: 'u1', serverId: '3', serverName: '桃园', name: '子龙', createTime: 5, level: 1 };
  expect(sdk.onRegister).toHaveBeenCalledExactlyOnceWith({ ...info, balance: 9 });
  expect(sdk.invoke_inst).toHaveBeenLastCalledWith('markEvent', 'create_player');
  // The login is not reported in the same call as the new role; it follows once the time has
  // passed.
  expect(sdk.onLogin).not.toHaveBeenCalled();
  await pass(1000);
  expect(sdk.onLogin).toHaveBeenCalledOnce();
  // The error thrown by the adapter ends up in the crash report under the name of the call, and
  // the test itself goes on.
  expect(captureException.mock.lastCall?.[0]).toContain('kex.onLogin:');
});
