/*
 * Takes a new player through the level shop: a claimed farm reward lifts him to level 10, which
 * puts four goods on sale, and he then buys, watches adverts and lets the day run out. Requests go
 * through `guest`, while `document` shows what the server holds afterwards. The server reads `now`
 * through a function, so assigning it moves the clock.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from './bag.ts';
import { type Guest, type Visit, visitAs } from './testing.ts';

const SHOP = 'levelShop';

let now: number;
let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  now = Date.UTC(2027, 0, 4, 1, 30);
  visit = await visitAs('somebody new', { now: () => now });
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

/**
 * Read afresh on every call, since dealing puts a new shop record in place of the old one.
 */
const goods = () => document.shop?.[SHOP]?.goods ?? [];
const buy = async (index: number, count = 1) => (await guest.ask(route.shopBuy, { sid: SHOP, index, count })).code;
const watch = async (index: number) =>
  (await guest.ask(route.watchAdv, { type: 'shop', args: { sid: SHOP, index, count: 1 } })).code;

test('who reaches a tier finds it on sale at once, one piece of each, for a day', async () => {
  document.level = 9;
  // One point short of what the table asks at level 9, so the hour of loot claimed below brings
  // the level-up.
  document.xp = Number(table.get('xp', 9).exp) - 1;
  document.claimLootTs = now - OneHour;
  expect(goods()).toEqual([]);
  const { remote } = await guest.ask(route.claimFarmReward, { type: 1, boss: false });
  expect([document.level, Object.keys(remote as object)]).toEqual([10, expect.arrayContaining(['shop'])]);
  expect(goods().map(({ group, count, time }) => [group, count, time])).toEqual(Array(4).fill([1, 1, now + OneDay]));

  grant(document, [[itemIds.ITEM_DIAMOND, 1000]]);
  const { cost, fixReward } = table.getFromGroup(SHOP, 1, 1);
  const [[thing, count]] = fixReward;
  const held = () => [countOf(document, itemIds.ITEM_DIAMOND), countOf(document, thing)];
  const before = held();
  // The calls run in this order: two of a single piece are refused, an advert does not get this
  // good, one purchase works, and the next finds nothing left.
  expect([await buy(0, 2), await watch(0), await buy(0), await buy(0)]).toEqual([
    code.SOLD_OUT,
    code.FAIL,
    0,
    code.SOLD_OUT,
  ]);
  expect(held()).toEqual([before[0] - cost[1], before[1] + count]);
  // The good at index 3 is had by an advert instead, so the diamonds stay as they were.
  expect([await watch(3), await watch(3), held()[0]]).toEqual([0, code.SOLD_OUT, before[0] - cost[1]]);
  now += OneDay;
  // The clock now stands exactly on the goods' end time, which already refuses the sale, though
  // all four remain listed.
  expect([await buy(1), goods().length]).toEqual([4205, 4]);
});
