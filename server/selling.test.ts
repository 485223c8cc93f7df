/*
 * Buys through the pay route and follows each order to its end: bill, delivery, push and the
 * player's books. Every test has its own newcomer, whose document is read directly beside the
 * replies. Some orders are paid with money and one with vouchers, some are refused, and one is
 * delivered while the line is down. The last test turns to the gifts that VIP levels open.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf, grant } from './bag.ts';
import { sellNamed } from './selling.ts';
import { connect, type Guest, type Visit, visitAs } from './testing.ts';

const { ITEM_DIAMOND, ITEM_REPLACE_DOLLAR } = itemIds;
/**
 * The reply's code when vouchers have paid for the order; an order still to be paid with money
 * answers 0.
 */
const SETTLED = -1;

let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  visit = await visitAs('newcomer');
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

/**
 * The word 'undefined' is a string here: it says that the goods are told by the row's type and not
 * by a name. Fields in `more` replace the usual ones.
 */
const order = (id: number, more: object = {}) => ({ id, channel: 'default', chargeType: 'undefined', ...more });
const diamonds = () => countOf(document, ITEM_DIAMOND);

test('a pack: the answer names a bill, and a push brings what is promised', async () => {
  const before = diamonds();
  expect(await guest.ask(route.pay, order(2))).toEqual({ code: 0, billNo: expect.any(String) });
  await guest.ask(route.pay, order(1));
  await guest.ask(route.pay, order(2));
  await guest.ask(route.queryEntry);
  // four times as much for the very first one, twice for the first one of a kind, then a little
  const rewards = [1200, 120, 320].map((count) => [[ITEM_DIAMOND, count]]);
  expect(guest.pushes.map(({ rechargeReward }) => rechargeReward)).toEqual(rewards);
  // The first purchase alone lifts the player to level 2, and its push already carries that.
  expect(guest.pushes[0].remote).toMatchObject({ 'stat.rexp': 30, vip: 2, firstFourPay: 1 });
  expect(diamonds() - before).toBe(1640);
  // Row 2 costs 30 and row 1 costs 6, so 30 + 6 + 30 makes 66. Levels are climbed one at a time,
  // which is why gifts 1 and 2 are both opened.
  expect(document).toMatchObject({
    vip: 2,
    stat: { rexp: 66, payM: { sum: 66 } },
    firstPay: { 1: 1, 2: 1 },
    vipPackage: { superGift: { 0: 1, 1: 1, 2: 1 } },
    basicSignData: { r: 1 }, // one more gift of the day
  });
});

test('vouchers pay in place of money, and only once', async () => {
  // Row 1 takes 6 vouchers, so one of the 7 is left. That does not cover a second order, which
  // goes to money and leaves the voucher alone.
  grant(document, [[ITEM_REPLACE_DOLLAR, 7]]);
  expect(await guest.ask(route.pay, order(1))).toMatchObject({ code: SETTLED });
  expect(await guest.ask(route.pay, order(1))).toMatchObject({ code: 0 });
  expect(countOf(document, ITEM_REPLACE_DOLLAR)).toBe(1);
});

test('an order that lies changes nothing', async () => {
  const unsold = { 99: { id: 99, type: 2, pay: 1, currency: '元' } };
  // The group is replaced as a whole, so the present rows are copied in beside the new one.
  changeRow('pay', 'default', { ...table.getGroup('pay', 'default'), ...unsold } as object);
  // Only "dear_1" is for sale, and only by row 8. Any other word, or none, yields no rows and thus
  // no bill.
  sellNamed('dear', { payIds: ({ words }) => (words[0] === '1' ? [8] : []), deliver: () => [[ITEM_DIAMOND, 1]] });
  // A deep copy, since the document itself is changed in place and would otherwise be compared
  // with itself.
  const before = structuredClone(document);
  for (const wrong of [
    order(77),
    order(99), // nobody sells this type
    order(1, { chargeType: 'dear_1' }), // a cheap one for something dear
    order(8, { chargeType: 'dear_2' }),
    order(8, { chargeType: 'constructor' }),
    order(1, { channel: '__proto__', chargeType: 'dear' }),
  ]) {
    expect(await guest.ask(route.pay, wrong)).toEqual({ code: code.SDK_PAY_FAILED });
  }
  // An id of the wrong type has a code of its own, other than that of goods not found.
  expect(await guest.ask(route.pay, { ...order(1), id: '1' })).toMatchObject({ code: code.FAIL });
  expect(document).toEqual(before);
  // The same goods, ordered honestly, are sold, so the refusals above come from the orders
  // themselves.
  expect(await guest.ask(route.pay, order(8, { chargeType: 'dear_1' }))).toMatchObject({ code: 0 });
});

test('who loses the line finds what he has bought, once, and hears of it', async () => {
  const before = diamonds();
  visit.server.misbehave({ loseReply: route.pay });
  // Not awaited, as its reply is made to get lost; the poll below waits for the goods instead.
  void guest.ask(route.pay, order(1));
  await expect.poll(diamonds).toBe(before + 240);
  guest = await connect(visit.server);
  const { remote } = await guest.ask(route.reconnect, { id: 'newcomer', zone: '1' });
  expect((remote as { '/': PlayerDocument })['/'].stat.rexp).toBe(6);
  await guest.ask(route.reconnect, { id: 'newcomer', zone: '1' });
  // Two returns but a single push: telling the player clears the mark.
  expect(guest.pushes).toEqual([{ onOfflinePay: 1 }]);
  expect(diamonds()).toBe(before + 240);
});

test('the gift of a VIP level costs diamonds and is bought once; packets wait for their level', async () => {
  const gift = (id: number) => guest.ask(route.vipBuySuperGift, { id });
  expect((await gift(0)).code).toBe(4012);
  await guest.ask(route.pay, order(8));
  const before = diamonds();
  // Level 0 is bought once and then refused, and level 15 has not been reached.
  expect([(await gift(0)).code, (await gift(0)).code, (await gift(15)).code]).toEqual([0, 7001, 7001]);
  expect(before - diamonds()).toBe(table.get('vip', 0).superPrice[1]);
  const claim = async (way: string, id: number) => (await guest.ask(way, { id })).code;
  expect([await claim(route.vipClaimFreeGift, 6), await claim(route.vipClaimFreeGift, 6)]).toEqual([0, 7001]);
  expect([await claim(route.vipClaimFreeGift, 7), await claim(route.nvipClaimFreeGift, 0)]).toEqual([7001, 7001]);
});
