/*
 * Drives a real server over WebSocket and HTTP and compares its replies, pushes and log lines with
 * what a client should get. Before each test a new server with a small set of tables is started
 * and a guest connected, so nothing carries over from one test to the next. Requests go through
 * `guest.ask`; where a state cannot be reached by requests, or must be read from the other side,
 * the test goes directly to `server.world`. A test that waits for an event has to listen before it
 * causes it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { def } from '#framework/def';
import type { PlayerDocument } from '#framework/protocol';
import { OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { Client } from '#net/wire/client';
import { countOf } from './bag.ts';
import { type GameServer, startServer } from './start.ts';
import { connect, type Guest } from './testing.ts';

let server: GameServer;
let guest: Guest;
/**
 * What the current server has logged. It is emptied in place, since the `log` callback and the
 * tests hold the same array.
 */
const lines: string[] = [];

beforeEach(async () => {
  lines.length = 0;
  // The sums expected in the tests come from these tables: version 3 and 5 of item 1 for the
  // announcement, 10 of item 2 for an unlock, 500 for a name. The third unlock has no
  // `fixedReward` on purpose of the last claim test.
  server = await startServer({
    passwords: { midway: '桃园' },
    tables: {
      const: { announceVersion: { value: 3 }, announceReward: { value: [[1, 5]] }, CHANGE_NAME_COST: { value: 500 } },
      functionOpen: {
        1: { key: 'levy', type: 1, count: 1, fixedReward: [[2, 10]] },
        2: { key: 'gem', type: 36, count: 50, fixedReward: [[2, 10]] },
        3: { key: 'silent', type: 1, count: 1 },
      },
    },
    log: (line) => lines.push(line),
  });
  guest = await connect(server);
});

afterEach(async () => {
  guest.client.disconnect();
  await server.close();
});

/**
 * The default for `from` is evaluated at each call, so it is the current guest even after a test
 * has replaced him.
 */
const login = (id: string, zone = '1', from = guest) => from.ask(route.login, { id, zone });

/**
 * Only `guest` is disconnected after a test; whoever calls this closes the second connection
 * himself.
 */
async function another(id: string): Promise<Guest> {
  const other = await connect(server);
  await login(id, '1', other);
  return other;
}

/**
 * An event that came before the call is missed, and nothing here limits the wait: if it never
 * comes, the test runs into its timeout.
 */
const next = (client: Client, event: string) =>
  new Promise<unknown>((resolve) => client.addEventListener(event, (heard) => resolve((heard as MessageEvent).data)));

test('the road into the game', async () => {
  const gate = await guest.ask(route.queryEntry);
  expect(gate).toMatchObject({ code: 0, host: '127.0.0.1', port: server.port, timeZone: -480 });
  expect(await guest.ask(route.queryServer, { id: 'newcomer' })).toMatchObject({ code: 0, accounts: [] });
  const { code, init } = await login('newcomer', '3');
  expect(code).toBe(0);
  // The zone is sent as text and comes back as the number 3 in the document, but stays text in the
  // list of accounts.
  expect(init).toMatchObject({ remote: { level: 1, zoneId: 3, embattle: { main_1: {} } }, userData: {} });
  const { accounts } = await guest.ask(route.queryServer, { id: 'newcomer' });
  expect(accounts).toEqual([{ sid: '3', uid: expect.any(String), lastLogin: expect.any(Number) }]);
  expect(await login('newcomer', '77')).toEqual({ code: 502 });
});

test('a password belongs to its account', async () => {
  const refused = { code: 11, msg: expect.any(String) };
  // A missing password and a wrong one get the same refusal, and neither is logged.
  expect(await guest.ask(route.queryServer, { id: 'midway' })).toEqual(refused);
  expect(await guest.ask(route.login, { id: 'midway', zone: 1, password: 'x' })).toEqual(refused);
  expect(await guest.ask(route.login, { id: 'midway', zone: 1, password: '桃园' })).toMatchObject({ code: 0 });
  expect(lines).toEqual([]);
});

test('what cannot be answered is refused, and said in the log', async () => {
  expect(await guest.ask('game.handler.nonsense')).toMatchObject({ code: 2 });
  expect(lines).toEqual(['no answer to game.handler.nonsense']);
  // Nobody has logged in yet: a wrong field is named all the same, while the well-formed request
  // below gets 106.
  expect(await guest.ask(route.sync)).toEqual({ code: 1, detail: 'wrong field: timeStamp' });
  expect(await guest.ask(route.changeIcon, { avatarId: 5 })).toEqual({ code: 106 });
  await login('newcomer');
  for (const nickName of [undefined, null, 5, ['a'], {}]) {
    expect(await guest.ask(route.changeName, { nickName })).toEqual({ code: 1, detail: 'wrong field: nickName' });
  }
});

test('no request and no bytes bring the server down', async () => {
  for (const bytes of [
    [],
    [9],
    [1, 0, 0, 0],
    [4, 0, 0, 0],
    [4, 0, 0, 2, 0, 255],
    [4, 0, 0, 3, 1, 1, 9],
    [4, 255, 255],
  ]) {
    // Each sequence gets a connection of its own, so one that the server closes does not spare it
    // the next.
    const socket = new WebSocket(`ws://127.0.0.1:${server.port}`);
    socket.onopen = () => {
      socket.send(new Uint8Array(bytes));
      socket.send('text');
      socket.close();
    };
    await new Promise((resolve) => {
      // Setting the handler after `onopen` loses nothing, because a socket fires its events only
      // after the running code has finished.
      socket.onclose = resolve;
    });
  }
  await login('newcomer');
  // A route may have several names, hence `flat`, and the set asks for each just once. An array
  // takes the place of the usual record, and awaiting each reply shows that none is left
  // unanswered.
  for (const name of new Set(Object.values(route).flat())) await guest.ask(name, []);
  expect(lines.filter((line) => !line.startsWith('no answer to'))).toEqual([]);
});

/**
 * `nested(3)` is `[[[]]]`. Parsing text spares the test a recursion of its own.
 */
const nested = (depth: number): unknown => JSON.parse('['.repeat(depth) + ']'.repeat(depth));

test("what one client sends keeps nobody else waiting, and lies in nobody's way at the next login", async () => {
  await login('newcomer');
  const long = 'ab'.repeat(3000);
  // Each payload breaks one limit, of depth, of length or of number, and the reply must name the
  // field that did it. The long key has 6000 characters.
  const tooMuch: [string, object, field: string][] = [
    [route.setUserData, { key: 'guide', value: nested(1000) }, 'value'],
    [route.setUserData, { key: 'guide', value: Array(60_000).fill(0) }, 'value'],
    [route.setUserData, { key: long, value: 1 }, 'key'],
    [route.messageCreate, { content: long, mType: '其他' }, 'content'],
    [route.friendApply, { ids: Array(2000).fill('100001') }, 'ids'],
  ];
  for (const [name, payload, field] of tooMuch)
    expect(await guest.ask(name, payload)).toEqual({ code: 1, detail: `wrong field: ${field}` });
  // Each letter is acceptable with its 1800 characters, but together they have 72,000: the first
  // is taken and the last refused, so the sum is limited too.
  const letters = Array.from({ length: 40 }, () => ({ content: 'ab'.repeat(900), mType: '其他' }));
  const replies = await Promise.all(letters.map((letter) => guest.ask(route.messageCreate, letter)));
  expect([replies[0].code, replies.at(-1)?.code]).toEqual([0, 1]);
  expect(await guest.ask(route.messageList)).toMatchObject({ code: 0 });
  // Had one of the refused settings been stored, it would come back here.
  expect(await login('newcomer')).toMatchObject({ code: 0, init: { userData: {} } });
});

test('a reply that cannot be packed is a failure, and the server goes on', async () => {
  await login('newcomer');
  const { userData } = server.world.account('newcomer').players.get('1') ?? {};
  // Written straight into the account, since `setUserData` refuses even a depth of 1000.
  Object.assign(userData ?? {}, { guide: nested(20_000) });
  expect(await login('newcomer')).toEqual({ code: 1, detail: route.login });
  // The same connection still answers after the failure.
  expect(await guest.ask(route.queryEntry)).toMatchObject({ code: 0 });
});

test('a request without end ends its connection', async () => {
  const closed = next(guest.client, Client.EVENT_CLOSE);
  // Nearly 2 MB of digits. No reply is expected, so only the closing is awaited.
  void guest.ask(route.messageCreate, { content: Array.from({ length: 99_999 }, Math.random).join(), mType: '其他' });
  await closed;
  const socket = new WebSocket(`ws://127.0.0.1:${server.port}`);
  const ended = new Promise((resolve) => {
    socket.onclose = resolve;
  });
  socket.onopen = () => {
    socket.send(new Uint8Array([4, 255, 255, 255]));
    // The second way is to begin a message and follow it with 20,000 bytes in small pieces; this
    // too must end in a close.
    for (let i = 0; i < 20; i++) socket.send(new Uint8Array(1000));
  };
  await ended;
  // The first guest has lost his connection; a new one also proves that the server still accepts
  // clients.
  guest = await connect(server);
});

test('settings and reconnecting', async () => {
  await login('newcomer');
  await guest.ask(route.setUserData, { key: '__proto__', value: { a: 1 } });
  guest.client.disconnect();
  guest = await connect(server);
  const document = expect.objectContaining({ level: 1, inventory: expect.anything() });
  // After a reconnect the whole document comes under the path `/`, not just single fields.
  expect(await guest.ask(route.reconnect, { id: 'newcomer', zone: '1' })).toEqual({
    code: 0,
    remote: { '/': document },
  });
  expect(await guest.ask(route.sync, { timeStamp: 1, timeZone: -480 })).toEqual({ code: 0 });
  const { init } = await login('newcomer');
  // `Object.entries` lists own keys only. A plain assignment to `__proto__` would have changed the
  // prototype and left this list empty.
  expect(Object.entries((init as { userData: object }).userData)).toEqual([['__proto__', { a: 1 }]]);
  // This player has never entered zone 2, so there is nothing to return to.
  expect(await guest.ask(route.reconnect, { id: 'newcomer', zone: '2' })).toEqual({ code: 1 });
});

test('the second login of a player ends the first', async () => {
  await login('rich');
  // Listening starts before the second login, which causes the kick.
  const kicked = next(guest.client, Client.EVENT_KICK);
  const other = await another('rich');
  await kicked;
  expect(await other.ask(route.changeHeadFrameId, { id: 3 })).toEqual({ code: 0, remote: { headFrameId: 3 } });
  other.client.disconnect();
});

test('a page of the web is refused, one of this machine is not', async () => {
  const opens = (origin: string) =>
    new Promise((resolve) => {
      // The `ws` package lets the test set the origin, which a browser would fill in by itself.
      const socket = new WebSocket(`ws://127.0.0.1:${server.port}`, { origin });
      socket.on('error', () => resolve(false));
      socket.on('open', () => {
        socket.close();
        resolve(true);
      });
    });
  expect([await opens('https://example.com'), await opens('http://localhost:5173')]).toEqual([false, true]);
  const post = (Origin: string) =>
    fetch(`http://127.0.0.1:${server.port}/misbehave`, { method: 'POST', headers: { Origin }, body: '{}' });
  expect([(await post('https://example.com')).status, (await post('http://127.0.0.1:4300')).status]).toEqual([
    403, 200,
  ]);
});

test('a connection that never reads is dropped', async () => {
  await login('rich');
  const closed = next(guest.client, Client.EVENT_CLOSE);
  // Random digits make each push about 1 MB, so 40 of them are far more than a connection should
  // hold back for a client.
  const noise = Array.from({ length: 50_000 }, () => Math.random());
  const [{ connection }] = server.world.account('rich').players.values();
  for (let i = 0; i < 40 && !lines.length; i++) connection?.push({ noise }); // he has no turn in between
  await closed;
  expect(lines).toContain('a connection does not read what it is sent');
});

test('names cost from the third on', async () => {
  await login('newcomer');
  const rename = (nickName: string) => guest.ask(route.changeName, { nickName });
  // The refused name does not count: the next one is recorded as the first change.
  expect(await rename('赵 云')).toEqual({ code: 1223 });
  expect(await rename('赵云')).toEqual({ code: 0, remote: { nickName: '赵云', 'counter.changeName': 1 } });
  await rename('子龙');
  // Two changes were free. The third costs 500 of item 2, as set in the tables above, and a
  // newcomer has too few.
  expect(await rename('云')).toEqual({ code: 4012, detail: [2, 500] });
  await login('rich');
  const rich = server.world.players.get('100002')?.document as PlayerDocument;
  const tickets = countOf(rich, def.ITEM_UPDATE_USERNAME);
  expect(await rename('富')).toMatchObject({ code: 0 });
  // Who owns a ticket pays with one of them instead.
  expect(countOf(rich, def.ITEM_UPDATE_USERNAME)).toBe(tickets - 1);
});

test('every reward is given once', async () => {
  await login('newcomer');
  const [{ document }] = server.world.account('newcomer').players.values();
  // The sid that the next new record will get, one above the highest. Only the coupon needs it;
  // the other two rewards join existing stacks, 10,000 + 5 and 200 + 10.
  const next = `inventory.${Math.max(...Object.keys(document.inventory).map(Number)) + 1}`;
  const claims: [string, object, object, number][] = [
    [route.claimCoupon, { id: ' TAOYUAN ' }, { reward: [[8, 3]], remote: { [next]: { cid: 8, cnt: 3 } } }, 7002],
    [route.claimAnnounce, {}, { reward: [[1, 5]], remote: { announce: 3, 'inventory.4.cnt': 10_005 } }, 7002],
    [
      route.claimUnlockReward,
      { id: [1, 1] },
      { reward: [[2, 10]], remote: { 'openKeysClaims.levy': true, 'inventory.5.cnt': 210 } },
      7002,
    ],
  ];
  for (const [name, payload, reply, again] of claims) {
    expect(await guest.ask(name, payload)).toEqual({ code: 0, ...reply });
    // The same request again brings a code and no `remote`, so nothing is added a second time.
    expect(await guest.ask(name, payload)).toEqual({ code: again });
  }
  expect(await guest.ask(route.claimCoupon, { id: 'guessed' })).toEqual({ code: 7003 });
  for (const id of [2, 3, [1, 99]]) expect(await guest.ask(route.claimUnlockReward, { id })).toEqual({ code: 7001 });
});

test('messages to customer service, before and after the login', async () => {
  const { mid } = await guest.ask(route.messageCreate, { content: '登录不了', mType: '其他' });
  expect(await guest.ask(route.messageReply, { content: '好了', mid, userId: '', userName: '' })).toEqual({ code: 0 });
  expect(await guest.ask(route.messageReply, { content: '?', mid: 'x' })).toEqual({ code: 1 });
  const { list } = await guest.ask(route.messageList);
  // Without a login the message has an empty `userId`, and the answer given above is attached to
  // it.
  expect(list).toMatchObject([{ _id: mid, content: '登录不了', isRead: 1, userId: '', list: [{ content: '好了' }] }]);
  const [{ date }] = list as { date: string }[];
  // The date carries no zone and is read as +08:00. Counted in minutes with precision 0, it may
  // differ by less than half a minute.
  expect(Date.parse(`${date}+08:00`) / OneMinute).toBeCloseTo(Date.now() / OneMinute, 0); // by the server's clock
  await login('newcomer');
  // What was written before the login is not listed for the player.
  expect(await guest.ask(route.messageList)).toEqual({ code: 0, list: [] });
  await guest.ask(route.messageCreate, { content: '你好', mType: '其他' });
  const unread = { content: '你好', isRead: 0, list: [{ userId: 'service' }] };
  expect(await guest.ask(route.messageList)).toMatchObject({ list: [unread] });
});

test('two players become friends and part', async () => {
  await login('newcomer');
  const other = await another('rich');
  const { userId } = server.world.account('newcomer').players.get('1')?.document ?? {};
  // The results follow the order of the ids: 0 for the one who exists, 1137 for the unknown one.
  expect(await guest.ask(route.friendApply, { ids: ['100002', 'nobody'] })).toEqual({ code: 0, result: [0, 1137] });
  // Accepting the same player twice is no error, and yet he hears of it only once, as his pushes
  // below show.
  expect(await other.ask(route.friendYes, { ids: [userId, userId, 'nobody'] })).toEqual({
    code: 0,
    result: [0, 0, 1137],
  });
  expect(other.pushes).toEqual([{ friendApply: userId }]);
  expect(guest.pushes).toEqual([{ req: '100002' }]);
  expect(await guest.ask(route.friendFetchList)).toMatchObject({ data: { 100002: { online: true } } });
  await other.ask(route.friendRemove, { ids: [userId] });
  // One side ended the friendship, and it is gone from the other's list as well.
  expect(await guest.ask(route.friendFetchList)).toEqual({ code: 0, data: {} });
  other.client.disconnect();
});

test('guilds come in the order they were asked for', async () => {
  await login('newcomer');
  // Asked in falling order on purpose, because an object with such keys would list 1 before 9. The
  // unknown guild keeps its place as `null`.
  const { corps } = await guest.ask(route.queryCorp, { cids: ['9', '1'], info: 1 });
  expect(corps).toEqual([null, expect.objectContaining({ name: '江东子弟' })]);
});

test('a change from outside reaches the player', async () => {
  await login('rich');
  const player = server.world.players.get('100002');
  const raise = (document: PlayerDocument) => {
    document.level++;
  };
  // The edit goes through `change`, which sends the changed fields to the player along with the
  // extra ones given here.
  if (player) server.world.change(player, raise, { note: 1 });
  // The push left before this reply, so it has arrived once the reply is here.
  await guest.ask(route.queryEntry);
  expect(guest.pushes).toEqual([{ remote: { level: 100 }, note: 1 }]);
});

test.each([
  ['text', { code: 105 }],
  ['empty', { code: 105 }],
] as const)('a spoilt response: %s', async (damageNext, reply) => {
  server.misbehave({ damageNext });
  expect(await guest.ask(route.queryEntry)).toEqual(reply);
  // Only one response is damaged; the next one is whole again.
  expect(await guest.ask(route.queryEntry)).toMatchObject({ code: 0 });
});

test('a broken response ends the connection', async () => {
  server.misbehave({ damageNext: 'broken' });
  // The damaged reply may never resolve the request, so the test waits for the close instead.
  void guest.ask(route.queryEntry);
  await next(guest.client, Client.EVENT_CLOSE);
});

test('misbehaviour by HTTP', async () => {
  const post = (path: string, body: unknown) =>
    fetch(`http://127.0.0.1:${server.port}${path}`, { method: 'POST', body: JSON.stringify(body) });
  await login('newcomer');
  // A wish with a wrong field is refused before it takes effect.
  expect((await post('/misbehave', { delay: 'long' })).status).toBe(400);
  expect((await post('/misbehave', { delay: 60, refuseReconnect: true })).status).toBe(200);
  const start = performance.now();
  expect(await guest.ask(route.reconnect, { id: 'newcomer', zone: '1' })).toEqual({ code: 1 });
  // The delay is 60 ms; asking for more than 50 leaves room for an inexact timer.
  expect(performance.now() - start).toBeGreaterThan(50);
  const kicked = next(guest.client, Client.EVENT_KICK);
  await post('/misbehave', { kick: 'rec' });
  expect(await kicked).toBe('rec');
  // The kicked guest is replaced, so that the drop below has a live connection to end.
  guest = await connect(server);
  const closed = next(guest.client, Client.EVENT_CLOSE);
  await post('/misbehave', { drop: true });
  await closed;
});
