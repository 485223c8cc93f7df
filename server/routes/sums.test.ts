/*
 * Plays purchases through the server's routes as a guest and checks what they leave in the offers'
 * records and in the player's letters. Each test starts its own visit, with the offers in `runs`
 * going and a clock that moves only through `nextDay`. Within a test the payments and claims build
 * on one another, so their order matters. In most records a claim of 1 waits to be fetched and 0
 * has been taken; parcels count how many wait.
 */
import { expect, test } from 'vitest';
import type { OfferRecord } from '#activity/offers/offers';
import { boxId, purchaseIds, sumIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { code } from '#framework/code';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { lettersOf } from '#server/letters';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';

const { ship, altar, visits, moonlight, woodenOx, jewels } = sumIds;
const { lampTree, lamps, caravan, parcels } = purchaseIds;
const runs = [ship, altar, visits, moonlight, woodenOx, jewels, lampTree, lamps, caravan, parcels];
/**
 * These are ids of purchases, not amounts: the first adds 30 to the sums, the second 98.
 */
const THIRTY = 2;
const CARD = 13;

async function visit() {
  // The server reads this variable through the closure, so raising it moves the server's time too.
  let now = Date.now();
  const visit = await visitAs('somebody', { now: () => now, runs });
  const { guest, document, server } = visit;
  return {
    ...visit,
    pay: async (id: number) => {
      expect((await guest.ask(route.pay, { id, channel: 'default', chargeType: 'undefined' })).code).toBe(code.OK);
      await guest.ask(route.queryEntry);
    },
    claim: async (actId: number, args: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code,
    record: (id: number): OfferRecord => document.activity[id].record ?? {},
    /** what lies in each */
    letters: () =>
      [...lettersOf(server.world.players.get(document.userId) as Player).values()].map(({ attach }) => attach),
    // The clock moves first; the sync is then the first request that meets the new day.
    nextDay: async () => {
      now += OneDay;
      await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
    },
  };
}

test('one purchase moves each offer in its own way', async () => {
  const { pay, record, end } = await visit();
  await pay(THIRTY);
  // All six sums count the 30, but in two of them that is not yet enough for a chest.
  expect([ship, altar, visits, moonlight, woodenOx, jewels].map((id) => [record(id).count, record(id).claim])).toEqual([
    [30, { 1: 1, 2: 1 }],
    [30, { 1: 1, 2: 1 }],
    [30, { 1: 1, 2: 1 }], // of the first day alone
    [30, {}],
    [30, { 1: 1 }],
    [30, {}],
  ]);
  // The lamp tree looks only for the card, so this purchase leaves it untouched.
  expect([record(lamps), record(caravan), record(lampTree)]).toMatchObject([
    { claimed: { 1: 1 }, claim: { 1: 1 } },
    { recharge: { 30: 1 }, claim: { 4: 1 } },
    { recharge: {}, claim: {} },
  ]);
  await pay(THIRTY);
  await pay(CARD);
  // A second payment on the same day lights no further lamp. The caravan counts by price, hence 30
  // twice and 98 once, while the lamp tree notes the purchase id 13.
  expect([record(lamps), record(caravan), record(lampTree)]).toMatchObject([
    { claimed: { 1: 1 }, claim: { 1: 1 } },
    { recharge: { 30: 2, 98: 1 }, claim: { 4: 1, 5: 1, 7: 1 } },
    { recharge: { 13: 1 }, claim: {} },
  ]);
  await end();
});

test('chests are claimed all together or not at all, and the gift of the card once', async () => {
  const { pay, claim, record, end } = await visit();
  const { OK, CANT_CLAIM, ALREADY_CLAIMED, FAIL } = code;
  expect(await claim(lampTree, CARD)).toBe(CANT_CLAIM);
  await pay(CARD); // 98, which reaches two chests
  // In turn: a chest not reached, one named twice, none, one that doesn't exist, a bare number and
  // a bare string. The number is judged as a claim for a single chest; the string fits neither
  // form, hence FAIL.
  const lies = [['1', '3'], ['1', '1'], [], ['2', '__proto__'], 3, '1'];
  const codes: unknown[] = [];
  for (const args of lies) codes.push(await claim(woodenOx, args));
  expect(codes).toEqual([CANT_CLAIM, CANT_CLAIM, CANT_CLAIM, CANT_CLAIM, CANT_CLAIM, FAIL]);
  // The refusals took nothing, not even chest 1, which was asked for beside one out of reach.
  expect(record(woodenOx).claim).toEqual({ 1: 1, 2: 1 });
  expect([await claim(woodenOx, ['1', '2']), await claim(woodenOx, ['1'])]).toEqual([OK, CANT_CLAIM]);
  expect(record(woodenOx).claim).toEqual({ 1: 0, 2: 0 });
  expect([await claim(lampTree, 12), await claim(lampTree, CARD), await claim(lampTree, CARD)]).toEqual([
    ...[CANT_CLAIM, OK, ALREADY_CLAIMED],
  ]);
  await end();
});

test('a lit lamp waits for days, and what a visit brought comes by letter at night', async () => {
  const { pay, claim, record, letters, nextDay, end } = await visit();
  await pay(THIRTY);
  await claim(visits, 1);
  // Offer 1 was fetched by hand and offer 2 left waiting, so only the latter's reward may come by
  // letter, and not before the day ends.
  const second = [[boxId(3), 1]];
  expect(letters()).not.toContainEqual(second);
  await nextDay();
  expect(letters()).toContainEqual(second);
  // The daily sum starts again from 0, so yesterday's offer 2 can't be claimed any more, while
  // lamp 1 still can.
  expect(record(visits)).toMatchObject({ day: 2, count: 0, claim: {} });
  expect([await claim(visits, 2), await claim(lamps, 2), await claim(lamps, 1)]).toEqual([
    ...[code.CANT_CLAIM, code.CANT_CLAIM, code.OK],
  ]);
  await pay(THIRTY);
  // The same 30 now opens the offers of the second day, and lamp 2 joins lamp 1, which stays taken
  // at 0.
  expect([record(visits).claim, record(lamps).claim]).toEqual([
    { 4: 1, 5: 1 },
    { 1: 0, 2: 1 },
  ]);
  await end();
});

test('a parcel is paid for, then fetched, as often as there are some; the rest comes by letter', async () => {
  const { guest, claim, record, letters, nextDay, end } = await visit();
  // A parcel's order names its activity in `chargeType` and the parcel in `subId`; the purchase id
  // must be one that the parcel accepts.
  const buy = async (subId: number, id = payFor(6)) => {
    const order = { id, channel: 'default', chargeType: `${parcels}`, subId };
    const reply = await guest.ask(route.pay, order);
    await guest.ask(route.queryEntry);
    return reply.code;
  };
  const [SMALL, TOMORROWS, SOLD_OUT] = [1, 4, 4204];
  // Refused for three reasons: the wrong day, a purchase that doesn't fit parcel 2, and nothing
  // paid for yet.
  expect([await buy(TOMORROWS), await buy(2), await claim(parcels, SMALL)]).toEqual([
    ...[code.ACTIVITY_END, code.SDK_PAY_FAILED, code.CANT_CLAIM],
  ]);
  expect([await buy(SMALL), await buy(SMALL), await buy(SMALL)]).toEqual([code.OK, code.OK, SOLD_OUT]);
  // Fetching one lowers what waits from 2 to 1, but not the 2 bought, which count against the
  // limit.
  expect([await claim(parcels, SMALL), record(parcels)]).toMatchObject([
    code.OK,
    { recharge: { 1: 2 }, claim: { 1: 1 } },
  ]);
  const before = letters().length;
  await nextDay();
  expect([await claim(parcels, SMALL), await buy(TOMORROWS), await claim(parcels, TOMORROWS)]).toEqual([
    ...[code.CANT_CLAIM, code.OK, code.OK],
  ]);
  // The second small parcel was never fetched, so it has to arrive as a letter.
  expect(letters().length - before).toBeGreaterThan(0);
  await end();
});
