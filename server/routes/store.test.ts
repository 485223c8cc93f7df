/*
 * Buys from the shops through real requests, and checks what is sold, at what price and when the
 * goods change. Each test gets its own visit and its own start of the clock, so purchases do not
 * carry over. The helpers read the player's document on the server afresh at each call, so they
 * show the state after the latest request. Moving now alone changes nothing that a test can see; a
 * request such as sync has to follow.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type Guest, type Visit, visitAs } from '#server/testing';

const SHOP = 'newacerShop';
/** Half past nine where the realm stands. */
let now = 0;
let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  // Months count from 0, so this is 4 January, 01:30 UTC, which is 09:30 eight hours further east.
  // It is set before the visit, which already reads the clock.
  now = Date.UTC(2027, 0, 4, 1, 30);
  visit = await visitAs('midway', { now: () => now });
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

const goods = () => document.shop?.[SHOP].goods ?? [];
/**
 * The goods hold only group and id; the price is looked up in the shop's table.
 */
const costOf = (place: number) => table.getFromGroup(SHOP, goods()[place].group, goods()[place].id).cost;
const sync = () => guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
const diamonds = () => countOf(document, itemIds.ITEM_DIAMOND);

test('twelve goods lie there, one of them free, until noon brings others', async () => {
  // A price whose amount is 0 marks the free one.
  expect([goods().length, goods().filter((_, i) => !costOf(i)[1]).length]).toEqual([12, 1]);
  await guest.ask(route.shopBuy, { sid: SHOP, index: 0 });
  expect(goods()[0].count).toBe(0);
  // Two and a half hours after 09:30 is noon; this stops one millisecond short of it.
  now += 2.5 * OneHour - 1;
  const changed = async () => Object.keys((await sync()).remote ?? {});
  expect(await changed()).not.toContain(`shop.${SHOP}`);
  now += 1;
  expect(await changed()).toContain(`shop.${SHOP}`);
  // The piece bought before is back in stock, and the next change is due at midnight.
  expect([goods()[0].count, document.shop?.[SHOP].nextTime]).toEqual([1, now + 12 * OneHour]);
});

test('only whole numbers within reason are sold', async () => {
  const before = JSON.stringify(document);
  // Besides zero, negative, broken and huge counts, this tries a numeric text and null, which must
  // not be turned into numbers.
  for (const count of [0, -3, 1.5, 1e9, '2', null]) {
    const answers = await Promise.all([
      guest.ask(route.shopBuy, { sid: SHOP, index: 1, count }),
      guest.ask(route.purchaseStarCoin, { id: 1, count }),
      guest.ask(route.itemBuy, { cid: itemIds.ITEM_HORN, count }),
    ]);
    expect(answers.map(({ code }) => !code)).toEqual([false, false, false]);
  }
  // Comparing the whole document shows that the refused requests left no trace, neither in the bag
  // nor in a counter.
  expect(JSON.stringify(document)).toBe(before);
});

test('nothing is sold beyond its stock, its day, its level, or a second time', async () => {
  const { count } = goods()[2];
  // True stands for a sale, false for any refusal, whatever its code.
  const codeOf = async (asked: string, payload: object) => !(await guest.ask(asked, payload)).code;
  expect(await codeOf(route.shopBuy, { sid: SHOP, index: 2, count: count + 1 })).toBe(false);
  // The twelve goods have the indexes 0 to 11, so 12 is the first one outside.
  expect(await codeOf(route.shopBuy, { sid: SHOP, index: 12 })).toBe(false);
  expect(await codeOf(route.shopBuy, { sid: 'hideShop', index: 0 })).toBe(false);

  const today = table.get('starCoinShop', 1).days[0];
  // Moves the offer from today to a day a week later.
  changeRow('starCoinShop', 1, { days: [today + 7] });
  expect(await codeOf(route.purchaseStarCoin, { id: 1, count: 1 })).toBe(false);

  const before = diamonds();
  expect(await codeOf(route.purchaseLevel, { id: 1 })).toBe(true);
  expect(before - diamonds()).toBe(table.get('levelShop2', 1).cost[1]);
  // The first is already bought, and the other is not open to this player.
  expect([await codeOf(route.purchaseLevel, { id: 1 }), await codeOf(route.purchaseLevel, { id: 5 })]).toEqual([
    false,
    false,
  ]);
});

test('an advert pays for one piece of what is offered for it, and for nothing else', async () => {
  const watch = async (index: number) =>
    !(await guest.ask(route.watchAdv, { type: 'shop', args: { sid: SHOP, index, count: 1 } })).code;
  const entry = { group: goods()[1].group, id: 11, count: 1 };
  const [item, count] = table.getFromGroup(SHOP, entry.group, entry.id).fixReward[0];
  // Puts goods that an advert pays for into the third place, with one piece in stock.
  goods()[2] = entry;
  const held = () => [countOf(document, item), diamonds()];
  const [before, price] = held();
  // The second place is not offered for adverts; the third gives its piece once and is then sold
  // out.
  expect([await watch(1), await watch(2), await watch(2)]).toEqual([false, true, false]);
  // The reward arrived once, and no diamonds were taken.
  expect(held()).toEqual([before + count, price]);
});

test('new goods cost more each time, and come so often; the free one does not come back', async () => {
  const spent: number[] = [];
  await guest.ask(route.shopBuy, { sid: SHOP, index: 0 });
  for (let i = 0; i < 5; i++) {
    const before = diamonds();
    await guest.ask(route.refreshShop, { sid: SHOP });
    spent.push(before - diamonds());
  }
  // Four refreshes are paid for, dearer after the second; the fifth is refused and costs nothing.
  expect(spent).toEqual([20, 20, 50, 50, 0]);
  // The free piece was taken before, and stays sold out through all the refreshes.
  expect(goods()[0].count).toBe(0);
  document.counter.shop = { [SHOP]: { storeRefreshTimes: 1 } };
  expect((await guest.ask(route.refreshShop, { sid: SHOP })).code).toBe(0);
  // The counter holds what is left and runs down: from 1, one more refresh is allowed.
  expect(document.counter.shop[SHOP].storeRefreshTimes).toBe(0);
  now += 24 * 60 * OneMinute;
  await sync();
  // The first sync of a new day clears what was counted for the shop on the day before.
  expect(document.counter.today.shop).toBeUndefined();
});
