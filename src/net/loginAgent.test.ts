/*
 * Drives the login agent against a real game server over real sockets, while the game's clock
 * moves only when a test steps it. `frame` is the one step; `pass`, `eventually` and `until` are
 * built on it, so whatever waits for time or an answer has to go through them. Tests disturb the
 * line with `isDown` and `server.misbehave`, then compare what `heard` and `waits` have gathered
 * through the ports and events. Agent, network, config and clocks are shared by the whole module,
 * so each test sets them up and puts them back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { resetLocalUser } from '#framework/debug/localUser';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { setQuery } from '#framework/query';
import { getServerTime, localTimeZone, OneDay, OneHour, setServerTime } from '#framework/time/serverTime';
import { type GameServer, startServer } from '#server/start';
import '#server/testing';
import type { Route } from '#framework/protocol';
import { getLoginAgent, type LoginAgent, resetLoginAgent } from './loginAgent.ts';
import { network } from './network.ts';
import { alertDisconnect, askAccount, showLoad } from './ports.ts';
import type { Answer, Reply } from './reply.ts';
import { route } from './route.ts';

const gates = config.gateList;
/**
 * Taken at load, before the global is stubbed, so that the stub extends the real class.
 */
const Socket = globalThis.WebSocket;

let server: GameServer;
let agent: LoginAgent;
/** no connection can be made */
let isDown: boolean;
/**
 * Balance of showLoad(true) and showLoad(false), kept from falling below 0; at 0 the player is not
 * kept waiting.
 */
let waits: number;
/** events and alerts */
let heard: unknown[];

beforeEach(async () => {
  // Date and setTimeout stay real: the sockets and the wait in `frame` depend on them.
  vi.useFakeTimers({ toFake: ['performance'] });
  isDown = false;
  waits = 0;
  heard = [];
  server = await startServer({ passwords: { rich: '桃园' } });
  vi.stubGlobal(
    'WebSocket',
    class extends Socket {
      constructor(url: string) {
        // This touches new sockets only. One that is already open lives on, which is why `lose`
        // also has the server drop it.
        super(isDown ? 'ws://127.0.0.1:9' : url);
        this.addEventListener('error', () => {}); // one that is closed before it opened fails in Node
      }
    },
  );
  config.gateList = [[server.host, server.port]];
  config.debug = true; // no update is looked for
  for (const write of ['log', 'group', 'error', 'warn'] as const) vi.spyOn(console, write).mockImplementation(() => {});
  // Account.takeId finds this id first, so no test is asked for an account unless it empties the
  // query.
  setQuery({ user: 'midway' });
  resetLocalUser();
  showLoad.fill((on) => {
    waits = Math.max(0, waits + (on ? 1 : -1));
  });
  alertDisconnect.fill(() => heard.push('alert'));
  for (const event of [evtd.ERROR, evtd.RECONN_SUCCESS, evtd.DO_LOGOUT]) {
    addEventListener(event, (code: unknown) => heard.push(code === undefined ? event : `${event} ${code}`));
  }
  agent = getLoginAgent();
});

afterEach(async () => {
  // The client side goes before the server: a live connection dropped by the closing server would
  // start the tries to reconnect.
  resetLoginAgent();
  network.reset();
  await server.close();
  clearEventListener();
  for (const port of [showLoad, alertDisconnect, askAccount]) port.fill();
  setQuery({});
  config.gateList = gates;
  config.debug = false;
  clock.reset();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
  // Some tests move the server time, to 0 or a day ahead, and the next test would inherit it.
  setServerTime(Date.now(), localTimeZone);
});

/** One frame after so much time. Then the sockets, which know no fake time, have their turn. */
async function frame(ms: number): Promise<void> {
  vi.advanceTimersByTime(ms);
  clock.advance();
  await new Promise((resolve) => setTimeout(resolve, 1));
}

async function pass(ms: number): Promise<void> {
  for (let rest = ms; rest > 0; rest -= 50) await frame(50);
}

/** Lets time pass until it is so. */
async function eventually(holds: () => unknown): Promise<void> {
  // At most 5000 frames of 10 ms, which is 50 s of game time; then the expectation fails. `holds`
  // is called again after the loop, so it must bear repeating.
  for (let i = 0; i < 5000 && !holds(); i++) await frame(10);
  expect(holds()).toBeTruthy();
}

/**
 * Gives the first answer only. One that comes at once, inside `start`, counts too.
 */
async function until(start: (done: Answer) => void): Promise<Reply> {
  const answers: Reply[] = [];
  start((reply) => answers.push(reply));
  await eventually(() => answers.length);
  return answers[0];
}

const ask = (name: Route, payload: object = {}) => until((done) => network.request(name, payload, done));

async function logIn(): Promise<Reply> {
  await until((done) => agent.connect(done));
  return until((done) => agent.login('1', done));
}

test('the road into the game', async () => {
  // Starting from 0, the time can pass 1e12 only if an answer on the way has set it.
  setServerTime(0, 0);
  expect(await until((done) => agent.connect(done))).toEqual({ code: 0 });
  expect(getServerTime()).toBeGreaterThan(1e12);
  const list = await until((done) => agent.queryServerList(done));
  expect(list).toMatchObject({ code: 0, accounts: [{ sid: '1' }], servers: expect.anything() });
  expect(await ask(route.sync)).toEqual({ code: 106 });
  const { init } = await until((done) => agent.login('1', done));
  expect(init).toMatchObject({ remote: { nickName: '常山子龙' } });
  expect(await ask(route.sync, { timeStamp: 1, timeZone: 0 })).toMatchObject({ code: 0 });
  expect(heard).toEqual([]);
});

/** The server can be asked again, as somebody who is in the game. */
async function expectInGame(): Promise<void> {
  await eventually(() => agent.isAuthenticated);
  expect(waits).toBe(0);
  expect(await ask(route.sync, { timeStamp: 1, timeZone: 0 })).toMatchObject({ code: 0 });
}

async function lose(): Promise<void> {
  // Set before the drop, so that not even the first try can get through.
  isDown = true;
  server.misbehave({ drop: true });
  await eventually(() => !agent.isConnected);
}

// The first try comes 3 s after the loss and the others 3 s after each failure, so the short
// outage ends around the first try and the long one outlasts several.
test.each([
  ['short', 3000],
  ['long', 15_000],
])('a %s outage: the session goes on', async (_, outage) => {
  await logIn();
  await lose();
  await pass(outage);
  expect([agent.isConnected, agent.gameHasLoggedIn, waits]).toEqual([false, true, 1]);
  isDown = false;
  await expectInGame();
  await pass(10_000);
  expect(heard).toEqual([evtd.RECONN_SUCCESS]);
});

test('the clock is the server’s again after each reconnect', async () => {
  await logIn();
  // A day off, so the check for less than an hour holds only once the clock has been set anew.
  setServerTime(Date.now() + OneDay, 0);
  await lose();
  isDown = false;
  await expectInGame();
  await eventually(() => Math.abs(getServerTime() - server.world.now()) < OneHour);
});

/** The wait widget takes itself down to make the player an offer, and stands again while what he accepts takes place. */
async function acceptOffer(): Promise<Reply> {
  showLoad(false);
  showLoad(true);
  const reply = await until((done) => {
    agent.reconnectGame(done);
    expect(waits).toBeGreaterThan(0);
  });
  showLoad(false);
  return reply;
}

test('the player reconnects by hand while the next try waits: his connection stays', async () => {
  await logIn();
  await lose();
  await pass(10_000);
  expect((await acceptOffer()).code).toBe(100);
  isDown = false;
  expect((await acceptOffer()).code).toBe(0);
  // Longer than the 3 s between tries. A try still waiting in the timer slot would run now and
  // replace the connection, and RECONN_SUCCESS would be heard twice.
  await pass(10_000);
  await expectInGame();
  expect(heard).toEqual([evtd.RECONN_SUCCESS]);
});

test('a reconnect by hand that fails leaves the rest to the tries', async () => {
  await logIn();
  await lose();
  await acceptOffer();
  expect(waits).toBe(1);
  isDown = false;
  await expectInGame();
});

test('the player gives up on a server that is silent: who waited hears, and the session goes on', async () => {
  await logIn();
  // The line stays open but answers are held back far longer than the test lasts, so only the
  // player's own reconnect can end the wait.
  server.misbehave({ delay: 1e6 });
  const answered = vi.fn();
  network.request(route.loginAck, {}, answered);
  await pass(2000);
  expect(waits).toBe(1);
  server.misbehave({ delay: 0 });
  expect((await acceptOffer()).code).toBe(0);
  // The request left on the old connection is answered with 104 when that is given up, and no late
  // reply calls it a second time.
  expect(answered).toHaveBeenCalledExactlyOnceWith({ code: 104 });
  await expectInGame();
  expect(heard).toEqual([evtd.RECONN_SUCCESS]);
});

test('ten tries, then the player hears that they failed', async () => {
  await logIn();
  await lose();
  // Tries run at about 3, 6 and so on to 30 s. The call due at about 33 s finds the counter at 10
  // and gives up, so at 32 s nothing has been heard yet.
  await pass(32_000);
  expect([heard, waits]).toEqual([[], 1]);
  await eventually(() => heard.length);
  expect([heard, waits]).toEqual([['error 21'], 0]);
  isDown = false;
  // The line is good again, yet nothing tries any more until `recover` starts a new row.
  await pass(10_000);
  expect(heard).toEqual(['error 21']);
  agent.recover();
  await expectInGame();
});

test('a reconnect that the server refuses ends the session, for good', async () => {
  await logIn();
  // New connections can be made here, unlike in `lose`: the first try has to reach the server to
  // be refused.
  server.misbehave({ refuseReconnect: true, drop: true });
  await eventually(() => heard.length);
  expect(heard).toEqual(['alert', 'error 1']);
  server.misbehave({ refuseReconnect: false });
  await pass(10_000);
  expect(heard).toEqual(['alert', 'error 1']);
  expect([agent.gameHasLoggedIn, agent.isConnected, waits]).toEqual([false, false, 0]);
});

test.each([
  ['rec', 'error 25'],
  ['maintenance', 'error 20'],
])('a kick for the reason "%s"', async (reason, event) => {
  await logIn();
  server.misbehave({ kick: reason });
  await eventually(() => heard.length);
  expect(await ask(route.sync)).toEqual({ code: 106 });
  // Time for three tries, had the kick been taken for a lost line.
  await pass(10_000);
  expect([heard, waits, agent.gameHasLoggedIn]).toEqual([[event], 0, false]);
});

test('logout during an outage, then another account with its password', async () => {
  await logIn();
  await lose();
  // Less than the 3 s before the first try, so logout has to cancel one that still waits; the 5 s
  // below run past the moment it was due.
  await pass(2000);
  agent.logout();
  isDown = false;
  await pass(5000);
  expect([heard, waits, agent.isConnected]).toEqual([[], 0, false]);
  setQuery({ user: 'rich' });
  expect((await logIn()).code).toBe(11);
  expect(agent.isConnected).toBe(false);
  // The typed password goes along only while the typed id equals the one in the query, so both
  // name the same account.
  agent.useAccount('rich', '桃园');
  expect(await logIn()).toMatchObject({ code: 0, init: { remote: { nickName: '江东富甲' } } });
  await lose();
  isDown = false;
  await expectInGame();
});

test('a realm that is not there yet keeps the connection', async () => {
  await until((done) => agent.connect(done));
  // No new connect before the second login: unlike the refused password above, this refusal must
  // leave the line open.
  expect((await until((done) => agent.login('77', done))).code).toBe(502);
  expect((await until((done) => agent.login('1', done))).code).toBe(0);
});

test('whoever connects hears of it, also when another one takes over', async () => {
  isDown = true;
  const failure = { code: 100, detail: 'connect gate failed' };
  expect(await until((done) => agent.connect(done))).toEqual(failure);
  isDown = false;
  const first = vi.fn();
  agent.connect(first);
  expect(await until((done) => agent.connect(done))).toEqual({ code: 0 });
  // The second connect takes the place of the first, which is ended with 104 and not called again
  // when the line opens.
  expect(first).toHaveBeenCalledExactlyOnceWith({ code: 104 });
  const again = vi.fn();
  agent.connect(again, 1000);
  await pass(900);
  // The old connection goes at once, while the new one waits out its pause of 1000 ms.
  expect([agent.isConnected, again.mock.calls.length]).toEqual([false, 0]);
  await eventually(() => agent.isConnected);
  expect(again).toHaveBeenCalledExactlyOnceWith({ code: 0 });
});

test('whoever leaves on the way does not arrive', async () => {
  const [gate, connector] = [vi.fn(), vi.fn()];
  const disconnect = vi.spyOn(network, 'disconnect');
  agent.connect(gate);
  // The second disconnect follows the gate's answer. After it a pause of 100 ms runs, and steps of
  // 10 ms are fine enough to stop inside it.
  await eventually(() => disconnect.mock.calls.length === 2); // between the gate and the connector
  agent.logout();
  await pass(1000);
  expect(network.connected).toBe(false);
  // The gate's answer has left the address behind, so this attempt would go straight to the
  // connector.
  agent.connect(connector);
  agent.logout();
  await pass(1000);
  expect(network.connected).toBe(false);
  expect([gate.mock.calls, connector.mock.calls]).toEqual([[[{ code: 104 }]], [[{ code: 104 }]]]);
});

test('an account is asked for where none is known', async () => {
  setQuery({});
  await until((done) => agent.connect(done));
  expect(await until((done) => agent.queryServerList(done))).toEqual({ code: 100 });
  askAccount.fill((closed) => {
    // Has to come before `closed`, which looks for the id again and finds the one just stored on
    // the device.
    agent.useAccount('newcomer');
    closed();
  });
  expect(await until((done) => agent.queryServerList(done))).toMatchObject({ code: 0, accounts: [] });
});
