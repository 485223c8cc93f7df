/*
 * Drives a real `Network` over a fake socket and checks what leaves it, who hears of it and in
 * which order. Setup opens an authenticated connection for each test; that leaves two packets on
 * the socket, so requests begin at `socket.sent[2]`. Callbacks, error events, close and kick
 * events and a watched field of the document write into the one list `heard`, which makes the
 * order between them testable. Time moves only when a test moves it, and a frame is one call of
 * `clock.advance`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { crashShell } from '#framework/debug/crash';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser, setUser, type User } from '#framework/kuser';
import type { Route } from '#framework/protocol';
import { RemoteObject } from '#framework/remote';
import { showLoad } from '../ports.ts';
import type { Reply } from '../reply.ts';
import { route } from '../route.ts';
import { Client } from '../wire/client.ts';
import { control, FakeSocket, handshake, push, requestOf, response } from '../wire/fakeSocket.ts';
import { PackageType } from '../wire/package.ts';
import { Network } from './requestLayer.ts';

/**
 * With this session a request passes the login check and gets no time limit of its own; with the
 * other one only the routes in `NonAuthRoutes` are sent.
 */
const IN_GAME = { isAuthenticated: true, gameHasLoggedIn: true };
const OUTSIDE = { isAuthenticated: false, gameHasLoggedIn: false };

let network: Network;
let socket: FakeSocket;
/** everything that anybody hears, in order */
let heard: unknown[];
/**
 * A balance, not a count of calls: 1 while the wait widget stands, 0 when each true has had its
 * false.
 */
let waits: number;
let userBefore: User;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  vi.stubGlobal('WebSocket', FakeSocket);
  heard = [];
  waits = 0;
  showLoad.fill((on) => {
    waits += on ? 1 : -1;
  });
  userBefore = kuser;
  const remote = new RemoteObject();
  remote.init({ level: 1 });
  remote.source('level').addWatch((level) => heard.push(`level ${level}`), false);
  setUser({ remote } as User);
  addEventListener(evtd.ERROR, (...args: unknown[]) =>
    heard.push(['error', ...args.filter((arg) => arg !== undefined)]),
  );
  network = new Network();
  network.session = IN_GAME;
  network.addEventListener(Client.EVENT_CLOSE, () => heard.push('close'));
  network.addEventListener(Client.EVENT_KICK, (event) => heard.push(['kick', (event as MessageEvent).data]));
  network.connect('gate', 4001, (result) => heard.push(result.code));
  socket = FakeSocket.last;
  socket.open();
  socket.receive(handshake());
  // Connecting has already reported its own result here, and a test must begin with an empty list.
  heard.length = 0;
});

afterEach(() => {
  network.disconnect();
  clearEventListener();
  showLoad.fill();
  setUser(userBefore);
  clock.reset();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/** Lets time pass in short frames. */
function pass(ms: number): void {
  for (let i = 0; i < ms; i++) {
    // Steps of one millisecond let a timer that is set in one frame run on time in a later one; a
    // single long step would be one late frame.
    vi.advanceTimersByTime(1);
    clock.advance();
  }
}

/** Sends a request that says `name` and what it gets. */
const ask = (name: string, to: Route = route.sync, payload: object = {}) =>
  network.request(to, payload, ({ code }) => heard.push([name, code]));

/**
 * `fields` is spread last, so a test can replace the code 0 by a failure.
 */
const answer = (id: number, fields: object = {}) => socket.receive(response(id, { code: 0, ...fields }));

/** The ids of the requests that were sent. */
const ids = () => socket.sent.slice(2).map((bytes) => requestOf(bytes)?.msgID ?? 0);

// The pause is counted in real time, so speed 3 changes nothing. Request 4 is asked at 150 but
// leaves at 300, after the pause that follows request 3. Request 5 would be due at 400, but no
// frame comes before 1300; the late ones then still keep 100 ms between them instead of leaving
// together.
test.each([1, 3])('requests leave in the order of the calls, 100 ms apart, in a fight at speed %i too', (speed) => {
  clock.speed = speed;
  const start = performance.now();
  const sent: unknown[] = [];
  vi.spyOn(socket, 'send').mockImplementation((bytes) => {
    // Rounded down to 10 ms, because a request may leave a frame of 1 ms after it is due.
    sent.push([requestOf(bytes)?.msg, Math.floor((performance.now() - start) / 10) * 10]);
  });
  for (const n of [1, 2, 3]) ask('', route.sync, [n]);
  pass(150);
  ask('', route.sync, [4]);
  pass(150);
  for (const n of [5, 6]) ask('', route.sync, [n]);
  vi.advanceTimersByTime(1000); // a frame that takes long
  ask('', route.sync, [7]);
  pass(300);
  expect(sent).toEqual([
    [[1], 0],
    [[2], 100],
    [[3], 200],
    [[4], 300],
    [[5], 1300],
    [[6], 1400],
    [[7], 1500],
  ]);
});

// The login check comes before the connection check, hence 106 in the first case and 100 in the
// second. Such answers go straight to the callback and skip `checkCode`, so no error event
// follows. In the first case the login request is sent and stays unanswered.
test.each([
  ['before the login', OUTSIDE, true, [['game', 106]], 1],
  [
    'without a connection',
    IN_GAME,
    false,
    [
      ['game', 100],
      ['login', 100],
    ],
    0,
  ],
])('%s a request is answered at once and raises no error', (_, session, isOpen, expected, sent) => {
  network.session = session;
  if (!isOpen) network.disconnect();
  ask('game');
  pass(100);
  ask('login', route.queryServer);
  expect(heard).toEqual(expected);
  expect(ids()).toHaveLength(sent);
});

// A pre-handler needs a truthy field, so `mail: null` skips it, while the post-handler runs for
// any field still present. Post-handlers are looked up after the callback, which is why the
// deleted reward is not heard. A push with code 9 raises no error, since only replies reach
// `checkCode`.
test('the road of a reply: document, callback, handlers by field, error', () => {
  const order = (name: string) => (value: unknown) => heard.push([name, value]);
  network.setPostHandler('reward', order('reward'));
  network.setPostHandler('mail', order('an earlier handler'));
  network.setPostHandler('mail', order('mail'));
  network.setPostHandler('chat', order('removed'));
  network.removePostHandler('chat');
  network.setPreHandler('mail', ({ mail }) => heard.push(['before', mail]));
  network.request(route.loginAck, {}, (reply: Reply) => {
    heard.push('callback');
    delete reply.reward; // shown by the one who asked
  });
  answer(Client._reqId, {
    remote: { level: 2 },
    reward: [[1, 5]],
    chat: 1,
    mail: null,
    code: 7,
    reason: 'r',
    subCode: 3,
  });
  expect(heard).toEqual(['level 2', 'callback', ['mail', null], ['error', 7, 'r', 3]]);
  heard.length = 0;
  socket.receive(push('any', { remote: { level: 3 }, mail: 'm', code: 9 }));
  expect(heard).toEqual([['before', 'm'], 'level 3', ['mail', 'm']]);
});

test('a callback settles a failure by changing its code, and one that fails keeps nothing from the others', () => {
  network.setPostHandler('reward', (reward) => heard.push(reward));
  network.request(route.loginAck, {}, (reply: Reply) => {
    reply.code = 0;
    throw new Error('in a feature');
  });
  answer(Client._reqId, { code: 5, reward: 'coins' });
  expect(heard).toEqual(['coins']);
});

// The patch is applied before `isExpected` is asked. That says false for `late`, which ends the
// road: neither its callback nor an error for code 1 is heard.
test("outside the game a late reply changes the document only; the login's own are heard", () => {
  pass(100);
  ask('late');
  pass(100);
  ask('login', route.login);
  network.session = OUTSIDE;
  const [late, login] = ids();
  answer(late, { remote: { level: 5 }, code: 1 });
  answer(login);
  expect(heard).toEqual(['level 5', ['login', 0]]);
});

// The callback still hears 2053 first. The kick event made here carries no data, hence null, and
// the `disconnect` after it raises no close event.
test('an expired session is a kick, not an error', () => {
  ask('a');
  answer(Client._reqId, { code: 2053 });
  expect(heard).toEqual([
    ['a', 2053],
    ['kick', null],
  ]);
  expect(network.connected).toBe(false);
});

/** Three requests that nobody has answered. */
function threeWaiting(): void {
  for (const name of ['a', 'b', 'c']) ask(name);
  pass(200);
}

test.each([
  ['closes', () => socket.end()],
  ['fails', () => socket.fail()],
])('a connection that %s answers who waits, with an error each', (_, happen) => {
  threeWaiting();
  happen();
  expect(heard).toEqual([
    ...['a', 'b', 'c'].flatMap((name) => [
      [name, 104],
      ['error', 104],
    ]),
    'close',
  ]);
  expect(network.connected).toBe(false);
});

// Here the callbacks are called directly; a lost connection sends the same code 104 through
// `onResponse`, which adds the errors.
test('a connection that the client ends answers who waits, without an error', () => {
  threeWaiting();
  network.disconnect();
  expect(heard).toEqual([
    ['a', 104],
    ['b', 104],
    ['c', 104],
  ]);
});

test('a kick: what came before it is heard, the rest is answered', () => {
  threeWaiting();
  network.addEventListener(Client.EVENT_KICK, () => ask('in between'));
  pass(100);
  socket.receive(response(ids()[0], { code: 0 }), control(PackageType.Kick, { reason: 'rec' }));
  expect(heard).toEqual([
    ['kick', 'rec'],
    ['a', 0],
  ]);
  pass(100);
  // After a kick `_connected` is still true but the client's own connection is gone, so the code
  // is 104 and not 100.
  ask('after');
  expect(heard.slice(2)).toEqual([
    ['b', 104],
    ['c', 104],
    ['in between', 104],
    ['after', 104],
  ]);
});

test('a new connection, or the end of all, ends the attempt before it', () => {
  const connect = (name: string) => network.connect('gate', 1, ({ code }) => heard.push([name, code]));
  connect('first');
  const first = FakeSocket.last;
  connect('second');
  // This socket opens after its attempt was replaced; its callback has already heard 100 and must
  // not hear again.
  first.open();
  network.disconnect();
  FakeSocket.last.open();
  connect('third');
  FakeSocket.last.fail();
  expect(heard).toEqual([
    ['first', 100],
    ['second', 100],
    ['third', 100],
  ]);
});

// The limit is set when a request is sent, so `game` has none. When the login's limit ends the
// connection after about 25 s, `game` is let go as well, but silently, because the session is now
// outside the game.
test('a server that says nothing: in the game the player decides, before it the connection ends', () => {
  ask('game');
  pass(30_000);
  expect(heard).toEqual([]);
  network.session = OUTSIDE;
  ask('login', route.login);
  pass(24_990);
  expect(heard).toEqual([]);
  pass(20);
  expect(heard).toEqual([['login', 104], ['error', 104], 'close']);
  expect([network.connected, waits]).toEqual([false, 0]);
});

test('who counts the seconds gives up a connection whose reply is too late', () => {
  const reconnectGame = vi.fn();
  network.session = { ...IN_GAME, reconnectGame };
  const count = (seconds: number) => {
    for (let i = 0; i < seconds; i++) network.onTimeOut();
    return reconnectGame.mock.calls.length;
  };
  expect(count(30)).toBe(0);
  ask('answered');
  answer(ids()[0]);
  expect(count(30)).toBe(0);
  pass(100);
  ask('late');
  // The mock's calls add up over the whole test: nothing after 24 ticks, one call at the 25th, and
  // no second one while the same reply stays away.
  expect([count(24), count(1), count(30)]).toEqual([0, 1, 1]);
});

test('the wait indication', () => {
  const shown = () => waits;
  ask('a');
  pass(1000);
  ask('b');
  pass(200);
  answer(ids()[0]);
  pass(1800);
  expect(shown()).toBe(0); // the reply ended the delay that they share
  answer(ids()[1]);
  ask('c');
  pass(1500);
  expect(shown()).toBe(1);
  pass(500);
  ask('d');
  pass(100);
  answer(ids()[2]);
  // Once the widget stands, the reply to `c` does not take it down, because `d` still waits; only
  // the last reply does.
  pass(1900);
  expect(shown()).toBe(1);
  answer(ids()[3]);
  expect(shown()).toBe(0);
});

test.each([
  ['closed', () => socket.end()],
  ['disconnected', () => network.disconnect()],
  ['kicked', () => socket.receive(control(PackageType.Kick))],
])('nobody waits on a connection that was %s', (_, end) => {
  ask('a');
  pass(1600);
  ask('b');
  pass(1600);
  expect(waits).toBe(1);
  // Asked just before the end, so that a widget still to come would show up in the 5000 ms that
  // follow.
  ask('c');
  end();
  pass(5000);
  expect(waits).toBe(0);
});

test('after a logout nothing of the session is left', () => {
  network.setPostHandler('reward', () => heard.push('reward'));
  threeWaiting();
  // The third request has only just left, so these two are still held back by the pause, and
  // `reset` must drop them there.
  ask('never sent');
  ask('never sent');
  network.reset();
  answer(ids()[0], { reward: 1 });
  pass(1000);
  expect(ids()).toHaveLength(3);
  expect(heard).toEqual([]);
});

test('developers may answer for the server', () => {
  config.debug = true;
  const silent = vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'group').mockImplementation(() => {});
  // A stub is looked up before the login check, and its request has no number, so its reply is
  // heard outside the game too.
  network.session = OUTSIDE;
  network.setStub({ [route.sync]: (payload) => ({ code: 3, ...payload }) });
  ask('stub', route.sync, { remote: { level: 9 } });
  pass(140);
  expect(heard).toEqual([]);
  pass(10);
  expect(heard).toEqual(['level 9', ['stub', 3], ['error', 3]]);
  silent.mockRestore();
  config.debug = false;
});

test('no secret of the player reaches a crash report', () => {
  const crumbs: string[] = [];
  crashShell.fill(
    () =>
      (_kind, { message }) =>
        crumbs.push(String(message)),
  );
  const secrets = { token: 'MARK', cinfo: { uid: 'MARK' }, mac: 'MARK', password: 'MARK' };
  ask('', route.login, { zone: 'realm 7', ...secrets });
  pass(100);
  ask('', route.claimCoupon, { id: 'MARK' });
  crashShell.fill();
  expect(requestOf(socket.sent[2])?.msg).toEqual({ zone: 'realm 7', ...secrets });
  // Shows that crumbs were written at all; without it the next check would also pass on an empty
  // list.
  expect(crumbs.join()).toContain('realm 7');
  expect(crumbs.join()).not.toContain('MARK');
});
