/*
 * Runs a real `Client` against a fake socket put in place of the global `WebSocket`, and compares
 * what its owner hears with exact lists. Events, the `init` callback, replies and pushes all write
 * into `heard`, so each list checks order as well as content. Time moves when `pass` advances it,
 * which brings heartbeats and time limits due without waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { countNetflow, printNetflow } from '#framework/debug/netflow';
import { Client, RES_OLD_CLIENT } from './client.ts';
import { control, data, FakeSocket, handshake, push, response } from './fakeSocket.ts';
import { PackageType } from './package.ts';

let client: Client;
/** everything that the client's owner hears, in order */
let heard: unknown[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  vi.stubGlobal('WebSocket', FakeSocket);
  client = new Client();
  heard = [];
  for (const event of [Client.EVENT_CONNECT, Client.EVENT_CLOSE, Client.EVENT_ERROR, Client.EVENT_KICK]) {
    // A kick shows as its reason; events without data show as their type.
    client.addEventListener(event, ({ type, data }: Event & { data?: unknown }) => heard.push(data ?? type));
  }
});

afterEach(() => {
  // Clears the heartbeat interval too, which would otherwise outlive the test on the shared clock.
  client.disconnect();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const connect = () => client.init({ host: 'wss://gate', port: 4001 }, (ok, user) => heard.push(ok, user));

/** An open connection with nothing heard yet. */
function established(sys?: object): FakeSocket {
  connect();
  FakeSocket.last.open();
  FakeSocket.last.receive(handshake(sys));
  // Drops the connect event, `true` and the user, so that tests list only what follows.
  heard.length = 0;
  return FakeSocket.last;
}

/** Sends a request that says `name` and what it gets; gives its id. */
function request(name: string): number {
  client.request('game.handler.sync', undefined, (payload) => heard.push(name, payload));
  // Right only while connected: a request refused for want of a connection takes no id, and this
  // would be an earlier one's.
  return Client._reqId;
}

/** And a little more: sums of fractions fall short of what they should be. */
function pass(ms: number): void {
  vi.advanceTimersByTime(ms + 1);
  clock.advance();
}

test('the road to an open connection', () => {
  connect();
  const socket = FakeSocket.last;
  expect(socket).toMatchObject({ url: 'wss://gate:4001', binaryType: 'arraybuffer' });
  socket.open();
  const greeting = '{"sys":{"type":"js-websocket","version":"0.0.1"},"user":{}}';
  // A package starts with its type, 1, and its length in three bytes: the greeting has 59.
  expect(socket.sent).toEqual([new Uint8Array([1, 0, 0, 59, ...new TextEncoder().encode(greeting)])]);
  socket.receive(handshake());
  expect(heard).toEqual([Client.EVENT_CONNECT, true, { id: 7 }]);
  expect(socket.sent.slice(1)).toEqual([new Uint8Array([2, 0, 0, 0])]);
  pass(60_000);
  expect(socket.sent).toHaveLength(2);
});

test('heartbeats until the end', () => {
  const socket = established({ heartbeat: 20 });
  // The second handshake cannot change the interval, as a running timer is kept: beats stay 20
  // seconds apart. It is acknowledged again, though, hence the emptied `sent` below.
  socket.receive(handshake({ heartbeat: 5 }), control(PackageType.Heartbeat));
  socket.sent.length = 0;
  for (let i = 0; i < 3; i++) pass(20_000);
  expect(socket.sent).toEqual(Array(3).fill(new Uint8Array([3, 0, 0, 0])));
  socket.end();
  pass(20_000);
  expect(socket.sent).toHaveLength(3);
});

test.each([
  ['refused', control(PackageType.Handshake, { code: RES_OLD_CLIENT })],
  ['answered with nonsense', control(PackageType.Handshake, '<html>')],
  ['answered with nothing', control(PackageType.Handshake, 'null')],
])('a handshake %s', (_, answer) => {
  connect();
  const socket = FakeSocket.last;
  socket.open();
  socket.receive(answer);
  socket.end();
  // A refusal while connecting only sets a flag; the end of the pass then drops the link and calls
  // back with false. No close event follows, even when the socket ends afterwards.
  expect(heard).toEqual([Client.EVENT_CONNECT, false, undefined]);
  expect(client.connected).toBe(false);
});

test('an attempt that fails', () => {
  connect();
  FakeSocket.last.fail();
  // The callback hears before the event, because the connection is dropped before anything is
  // dispatched.
  expect(heard).toEqual([false, undefined, Client.EVENT_ERROR]);
});

test.each([
  ['is never opened', () => {}],
  ['is never greeted', (socket: FakeSocket) => socket.open()],
])('a connection that %s has failed after a while', (_, begin) => {
  connect();
  begin(FakeSocket.last);
  pass(24_000);
  expect(heard).not.toContain(false);
  pass(1000);
  // The limit lies between 24 and 25 seconds. Only the last three entries count, since the opened
  // socket has also caused a connect event.
  expect(heard.slice(-3)).toEqual([false, undefined, Client.EVENT_ERROR]);
});

test('an address that the platform refuses', () => {
  vi.stubGlobal('WebSocket', () => {
    throw new SyntaxError('invalid address');
  });
  connect();
  expect(heard).toEqual([false, undefined, Client.EVENT_ERROR]);
});

test('a new attempt takes the place of the old one', () => {
  connect();
  const old = FakeSocket.last;
  connect();
  old.open();
  expect(old.sent).toEqual([]);
  FakeSocket.last.open();
  FakeSocket.last.receive(handshake());
  expect(heard).toEqual([Client.EVENT_CONNECT, true, { id: 7 }]);
});

test('responses find their requests, pushes their handlers', () => {
  const socket = established({ dict: { chat: 3 } });
  client.on('mail', (payload) => heard.push('mail', payload));
  client.on('*', (route, payload) => heard.push(route, payload));
  const [a, b] = [request('a'), request('b')];
  expect(b).toBe(a + 1);
  // Answers may come in any order. The second one to `a` finds no handler left, so its code 6 is
  // never heard.
  socket.receive(response(b, { code: 0 }), push('mail', { n: 1 }), response(a, { code: 5 }), response(a, { code: 6 }));
  expect(heard).toEqual(['b', { code: 0 }, 'mail', { n: 1 }, 'mail', { n: 1 }, 'a', { code: 5 }]);
  heard.length = 0;
  // Here the route is a number: 3 stands for `chat` in the handshake's `dict`, 4 is not in it and
  // leaves the route undefined. The body 65 is unreadable, which gives code 105.
  socket.receive(data(new Uint8Array([7, 0, 3, 65])), data(new Uint8Array([7, 0, 4, 65])));
  expect(heard).toEqual(['chat', { code: 105 }, undefined, { code: 105 }]);
});

test('a payload that cannot be read is a failed reply, an empty push is none', () => {
  const socket = established();
  client.on('*', (route) => heard.push(route));
  const ids = ['empty', 'text', 'number', 'list'].map(request);
  // The first message is a push without a body, which not even the `*` handler hears. The ids are
  // written seven bits at a time, lowest first, with 128 added when more follow: 300 becomes 172,
  // 2.
  socket.receive(
    data(new Uint8Array([6, 1, 65])),
    data(new Uint8Array([4, (ids[0] & 127) | 128, ids[0] >> 7])),
    data(new Uint8Array([4, (ids[1] & 127) | 128, ids[1] >> 7, 65, 66])),
    response(ids[2], 5),
    response(ids[3], [1]),
  );
  expect(heard).toEqual(['empty', 'text', 'number', 'list'].flatMap((name) => [name, { code: 105 }]));
});

test('a kick is heard at once, the rest of its data first delivered, then the link is closed', () => {
  const socket = established();
  const [a, b] = [request('a'), request('b')];
  request('never');
  socket.receive(response(a, { code: 0 }), response(b, { code: 1 }), control(PackageType.Kick, { reason: 'rec' }));
  // The reason comes first because a kick is dispatched while packages are read, whereas replies
  // queue until the pass ends.
  expect(heard).toEqual(['rec', 'a', { code: 0 }, 'b', { code: 1 }]);
  socket.end();
  heard.length = 0;
  request('after');
  expect(heard).toEqual(['after', { code: 100 }]);
});

test('a kick without a reason', () => {
  established().receive(control(PackageType.Kick));
  expect(heard).toEqual([Client.EVENT_KICK]);
});

test.each([
  ['a failing socket', (socket: FakeSocket) => socket.fail(), [Client.EVENT_ERROR, Client.EVENT_CLOSE]],
  ['a closing socket', (socket: FakeSocket) => socket.end(), [Client.EVENT_CLOSE]],
  [
    'a message that breaks off',
    (socket: FakeSocket) => socket.receive(data(new Uint8Array([4, 255]))),
    [Client.EVENT_ERROR, Client.EVENT_CLOSE],
  ],
  [
    'a package whose rest never comes',
    (socket: FakeSocket) => {
      // The header promises nine bytes and one comes. Another byte after 20 seconds does not
      // restart the limit, so the connection fails 5 seconds later.
      socket.receive(new Uint8Array([4, 0, 0, 9, 4]));
      pass(20_000);
      socket.receive(new Uint8Array([1]));
      pass(5_000);
    },
    [Client.EVENT_ERROR, Client.EVENT_CLOSE],
  ],
])('%s ends an open connection for everybody who waits', (_, happen, events) => {
  const socket = established();
  request('waiting');
  happen(socket);
  // `waiting` gets no reply of its own; the close event is what tells its owner.
  expect(heard).toEqual(events);
  request('later');
  expect(heard.slice(events.length)).toEqual(['later', { code: 100 }]);
});

test('packages in pieces, each in time', () => {
  const socket = established();
  const [first, second] = ['a', 'b'].map((name) => response(request(name), { code: 0 }));
  socket.receive(first.subarray(0, 6));
  pass(20_000);
  expect(heard).toEqual([]);
  // Completing the first package starts a new limit for the second: 40 seconds pass in all, but
  // neither package takes 25.
  socket.receive(first.subarray(6), second.subarray(0, 3));
  pass(20_000);
  socket.receive(second.subarray(3));
  pass(30_000);
  expect(heard).toEqual(['a', { code: 0 }, 'b', { code: 0 }]);
});

test('a handler that fails or ends the connection', () => {
  const socket = established();
  client.request('a', {}, () => {
    throw new Error('in a feature');
  });
  const failing = Client._reqId;
  // Replacing or ending the link stops the delivery, so `late` is dropped although its answer has
  // arrived. The error thrown before it stops nothing.
  client.request('b', {}, () => client.disconnect());
  const ending = Client._reqId;
  const late = request('late');
  socket.receive(response(failing, {}), response(ending, {}), response(late, {}));
  expect(client.connected).toBe(false);
  expect(heard).toEqual([]);
});

test('traffic is counted by route', () => {
  countNetflow(true);
  const table = vi.spyOn(console, 'table').mockImplementation(() => {});
  const socket = established();
  const answer = response(request('a'), { code: 0 });
  socket.receive(answer);
  printNetflow();
  // The third package sent, after greeting and acknowledgement. Sent sizes are counted without the
  // four header bytes, received ones with them.
  const sent = socket.sent[2].length - 4;
  expect(table.mock.calls[0][0]).toContainEqual({
    route: 'game.handler.sync',
    count: 1,
    upSize: sent,
    downSize: answer.length,
  });
  table.mockRestore();
  // The switch lies outside the client, so `afterEach` does not reset it.
  countNetflow(false);
});
