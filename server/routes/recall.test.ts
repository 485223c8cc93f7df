/*
 * Checks that missed things can be bought back by claim, and that the evening job fills and caps
 * what is offered. Both tests share the clock, the visit, the guest and the player's document,
 * which are made anew before each test. Expected amounts come from the document's own entries and
 * not from fixed numbers.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { taxes } from '#city/treasury/taxes';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type Guest, type Visit, visitAs } from '#server/testing';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

let now: number;
let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

// The visit is given a function that reads `now`, so a test moves its clock just by raising the
// variable.
beforeEach(async () => {
  now = Date.UTC(2027, 0, 4, 1, 30);
  visit = await visitAs('midway', { now: () => now });
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

const claim = async (payload: object) => (await guest.ask(route.claimRecallReward, payload)).code;
const held = (item: number) => countOf(document, item);

test('one comes back for its price, then all others for theirs, and nothing twice', async () => {
  // The entries have to be taken out first, since a claimed one is gone from `document.recall`
  // afterwards.
  const { 1: first, 2: second, 3: third } = document.recall ?? {};
  const [diamonds, gold] = [held(ITEM_DIAMOND), held(ITEM_GOLD)];
  // Ids are compared with the record's own keys, so `__proto__` matches no entry and is refused
  // like a spent one.
  expect([await claim({ key: '2' }), await claim({ key: '2' }), await claim({ key: '__proto__' })]).toEqual([
    ...[code.OK, code.CANT_CLAIM, code.CANT_CLAIM],
  ]);
  expect([held(ITEM_DIAMOND), held(ITEM_GOLD)]).toEqual([
    diamonds - second.cost[ITEM_DIAMOND],
    gold + second.reward[ITEM_GOLD],
  ]);
  expect([await claim({}), await claim({})]).toEqual([code.OK, code.CANT_CLAIM]);
  const all = [first, second, third];
  expect([held(ITEM_DIAMOND), held(ITEM_GOLD)]).toEqual([
    diamonds - all.reduce((sum, { cost }) => sum + cost[ITEM_DIAMOND], 0),
    gold + all.reduce((sum, { reward }) => sum + reward[ITEM_GOLD], 0),
  ]);
  expect(document.recall).toEqual({});
});

test('what a day leaves is there the next morning, and adds up for three days', async () => {
  document.recall = {};
  // With this counter at 1 the first evening leaves no entry under 2, hence undefined, then 1, 2
  // and 3. On the fourth evening entry 1 stays at three days.
  document.counter.today.moppingFree = 1;
  const left = held(taxes.attempt);
  for (let day = 1; day <= 4; day++) {
    now += OneDay;
    await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
    const { 1: collections, 2: runs } = document.recall;
    expect([collections.day, collections.cnt]).toEqual([Math.min(day, 3), left * Math.min(day, 3)]);
    expect(runs?.cnt).toBe([undefined, 1, 2, 3][day - 1]);
  }
});
