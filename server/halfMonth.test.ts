/*
 * Takes a guest through two days of a realm's second week, with a clock that the test moves by
 * hand. Claims go through the routes, while activity states and diamonds are read straight from
 * the document. The steps build on each other: what was claimed before midnight decides what is
 * refused or open again after it.
 */
import { expect, test } from 'vitest';
import { galleryId } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from './bag.ts';
import { visitAs } from './testing.ts';

test('the second week: a day a midnight, each with signing in, a store and a gift', async () => {
  let now = Date.UTC(2027, 0, 4, 4);
  const { guest, document, end } = await visitAs('somebody', { now: () => now }, '2');
  const ask = async (actId: number, args?: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code;
  const sign = async (day: number) =>
    (await guest.ask(route.claimQuestActivity, { actId: day, qid: 100 * day + 1 })).code;
  // A day that has not come yet has no entry, hence undefined and not 0.
  const days = () => [61, 62, 63, 64, 65].map((id) => document.activity[id]?.state);
  // the realm is ten days old
  expect([days(), await sign(63), await sign(63)]).toEqual([[1, 1, 1, undefined, undefined], 0, code.CANT_CLAIM]);
  expect([await ask(galleryId), await ask(galleryId)]).toEqual([0, code.CANT_CLAIM]);
  document.inventory['900'] = { cid: itemIds.ITEM_DIAMOND, cnt: 2000 };
  const before = countOf(document, itemIds.ITEM_DIAMOND);
  expect([await ask(63, { shopId: 3 }), await ask(63, { shopId: 3 })]).toEqual([0, 4204]);
  // Two requests but one price: the refused purchase took nothing.
  expect(before - countOf(document, itemIds.ITEM_DIAMOND)).toBe(25);
  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // Day 64 has opened and the gift can be had again, but the purchase stays used up: its limit
  // does not end with the day.
  expect([days(), await sign(64), await ask(galleryId), await ask(63, { shopId: 3 })]).toEqual([
    [1, 1, 1, 1, undefined],
    0,
    0,
    4204,
  ]);
  await end();
});
