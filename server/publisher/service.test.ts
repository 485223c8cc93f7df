/*
 * Starts a server, speaks to it over HTTP as a publisher, store or side-box would, and over a game
 * connection as a client would. A login spans both: `/sdk/login/` gives a session, and the game
 * login takes that session as its token. Purchases go the same way, ordered through the game and
 * settled over HTTP. What came of them is read from the player's document in the server's own
 * world, so both ends share one process. The server and the list of guests are renewed around each
 * test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { route } from '#net/route';
import { sealOf } from '#sdk/fakeStore';
import { countOf } from '../bag.ts';
import { type GameServer, startServer } from '../start.ts';
import { connect, type Guest } from '../testing.ts';
import type { Player } from '../world.ts';

type Reply = Record<string, unknown>;

let server: GameServer;
const guests: Guest[] = [];

beforeEach(async () => {
  server = await startServer();
});

afterEach(() => {
  // `splice(0)` hands over the guests and empties the shared list in one step, so the next test
  // does not disconnect these clients again.
  for (const { client } of guests.splice(0)) client.disconnect();
  return server.close();
});

/**
 * The HTTP status is not looked at: a refusal shows in the `code` of the body.
 */
async function post(path: string, body: object): Promise<Reply> {
  const answer = await fetch(`http://${server.host}:${server.port}${path}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  return answer.json();
}

async function logIn(account: string): Promise<{ session: unknown; guest: Guest; player: Player; reply: Reply }> {
  const { session } = await post('/sdk/login/', { token: { account } });
  const guest = await connect(server);
  guests.push(guest);
  const reply = await guest.ask(route.login, { token: session, zone: '1' });
  // Read after the game login has been answered, because the tests need a player to exist by then.
  // It is the live object of the world, so later changes show in it.
  const [player] = server.world.account(account).players.values();
  return { session, guest, player, reply };
}

test('a session leads to its account; one that nobody has opened leads nowhere', async () => {
  const { player, reply } = await logIn('midway');
  expect(reply.init).toMatchObject({ remote: { userId: player.document.userId } });
  // A token without `account`, `userId` or `token` names nobody and gets 240. An unknown session
  // gets 242 from `known`, before any handler runs.
  expect(await post('/sdk/login/', { token: {} })).toMatchObject({ code: 240 });
  expect(await post('/sdk/refresh/', { session: 'x' })).toMatchObject({ code: 242 });
  const guest = await connect(server);
  guests.push(guest);
  expect(await guest.ask(route.login, { token: 'x', zone: '1' })).not.toHaveProperty('init');
});

test('goods come when the publisher says that they are paid, once, and only to who has ordered them', async () => {
  const { session, guest, player } = await logIn('midway');
  const other = await logIn('rich');
  const diamonds = () => countOf(player.document, itemIds.ITEM_DIAMOND);
  const before = diamonds();
  const { billNo: billno } = await guest.ask(route.pay, { id: 1, channel: 'local', chargeType: 'undefined' });
  // The other session is valid, so `known` lets it through. The bill's player is not among that
  // account's players, hence 246 and not 242.
  expect(await post('/sdk/pay/', { session: other.session, billno })).toMatchObject({ code: 246 });
  expect(await post('/sdk/pay/', { session, billno })).toMatchObject({ code: 0, cpOrderNo: billno });
  // `pay/` describes the bill and remembers it by its goods, but settles nothing. That is left to
  // `paid`.
  expect(diamonds()).toBe(before);
  // The elements are awaited in order, so the second request finds the bill already settled.
  expect([await post('/sdk/paid', { billno }), await post('/sdk/paid', { billno })]).toMatchObject([
    { code: 0 },
    { code: 246 },
  ]);
  const after = diamonds();
  expect(after).toBeGreaterThan(before);
});

test('a receipt of a store settles its bill once; what the store has not signed settles nothing', async () => {
  const { session, guest, player } = await logIn('midway');
  const diamonds = () => countOf(player.document, itemIds.ITEM_DIAMOND);
  const order = async () => (await guest.ask(route.pay, { id: 1, channel: 'local', chargeType: 'undefined' })).billNo;
  // The channel's two numbers are cut from the path, which leaves `pay`, the handler for receipts,
  // and not `pay/`, which describes a bill.
  const prove = (billno: unknown, proof: object) => post('/sdk/pay/101/100', { session, billno, ...proof });
  const before = diamonds();
  const billno = await order();
  // The seal is compared before the bill is looked up, so a wrong one gives 240 and leaves the
  // bill open for the steps below.
  expect(await prove(billno, { signature: sealOf('another') })).toMatchObject({ code: 240 });
  expect(await post('/sdk/pay/101/100', { billno, signature: sealOf(billno) })).toMatchObject({ code: 242 });
  expect(diamonds()).toBe(before);
  // A proof brought as `receipt` is answered with the money; one brought as `signature` gets the
  // code alone.
  expect(await prove(billno, { receipt: sealOf(billno) })).toEqual({ code: 0, money: expect.any(Number) });
  const worth = diamonds() - before;
  expect(worth).toBeGreaterThan(0);
  expect(await prove(billno, { signature: sealOf(billno) })).toEqual({ code: 246 });

  const orderId = await order();
  // One good receipt, one unsigned, and one that is no record. The last two must neither settle
  // anything nor break the loop. The list is sent twice, and the second time even the good one
  // finds its bill closed.
  const receipts = [{ orderId, signature: sealOf(orderId) }, { orderId }, null];
  for (let i = 0; i < 2; i++) await post('/sdk/channelOp/101/100/bill', { receipts });
  expect(diamonds() - before).toBeLessThanOrEqual(2 * worth); // the first one of a kind may bring more
  expect(diamonds() - before).toBeGreaterThan(worth);
});

test('an identity is thanked for once, when it is proven', async () => {
  const { session, guest } = await logIn('midway');
  expect((await guest.ask(route.claimIdReward, {})).code).not.toBe(0);
  const card = { session, name: '张三' };
  // One character short of the number below, so it is refused and no birth date is kept.
  expect(await post('/sdk/update_idcard', { ...card, id_card: '11010519491231002' })).toMatchObject({ code: 240 });
  // Characters 7 to 14 are the birth date, here 1949, 12 and 31. The age follows the server's
  // clock, so the test sets a lower bound and no exact value.
  const { age } = await post('/sdk/update_idcard', { ...card, id_card: '11010519491231002X' });
  expect(age).toBeGreaterThan(70);
  const codes = [];
  // A reply without a `code` counts as success, like 0.
  for (let i = 0; i < 2; i++) codes.push(((await guest.ask(route.claimIdReward, {})).code ?? 0) === 0);
  expect(codes).toEqual([true, false]);
});

test('notices are asked for by name, and no path leads elsewhere', async () => {
  // The language picks the notice: "local.en.notice.json" leads to the entry
  // "notice/en.notice.json". The name is looked up among imported notices, so one that does not
  // fit the pattern finds no entry and gives code 1.
  const { content } = await post('/getNotice', { fileName: 'local.en.notice.json' });
  expect(JSON.parse(String(content))).toContainEqual(expect.objectContaining({ text: 'Welcome' }));
  expect(await post('/getNotice', { fileName: '../../package.json' })).toEqual({ code: 1 });
});

test('a side-box knows what its player has paid, and whether that makes him a VIP', async () => {
  const ask = async (fields: string) =>
    (await fetch(`http://${server.host}:${server.port}/box/index.php?g=Wap&${fields}`)).json();
  expect(await ask('a=sidebarApi')).toMatchObject({ msg: { on: '1' } });
  const { session, guest, player } = await logIn('midway');
  const { userId, stat } = player.document;
  // Taken as a number now, since the purchase changes the document itself.
  const before = stat.rexp;
  const { billNo: billno } = await guest.ask(route.pay, { id: 1, channel: 'local', chargeType: 'undefined' });
  // This has to come before the next request: it files the bill under goods 1 of the account,
  // where `paid` finds it when no `billno` is given.
  await post('/sdk/pay/', { session, billno });
  // the host of a mini game knows no bill
  expect(await post('/sdk/paid', { account: 'midway', productId: 1 })).toMatchObject({ code: 0 });
  const paid = player.document.stat.rexp;
  expect(paid).toBeGreaterThan(before);
  const of = `a=sidebarApiRoleId&role_id=${userId}`;
  const sums = { status: 1001, todayPrice: `${paid - before}`, allPrice: `${paid}` };
  expect(await ask(of)).toEqual({ ...sums, is_vip: '0' });
  player.document.stat.rexp = 6000;
  expect(await ask(of)).toMatchObject({ is_vip: '1' });
  expect(await ask('a=sidebarApiRoleId&role_id=x')).toEqual({ status: 0 });
});
