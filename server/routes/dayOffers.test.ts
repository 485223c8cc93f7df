/*
 * Plays one guest through a day of purchases with four offers running, then through the following
 * midnight. The clock is a plain variable that the server reads through a function, so the test
 * moves time by adding to it. The stages build on each other: what is claimed or left over on the
 * first day decides what the letters and the later claims must show.
 */
import { expect, test } from 'vitest';
import type { OfferRecord } from '#activity/offers/offers';
import { boxId, dayOfferIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { lettersOf } from '#server/letters';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';

const { CANT_CLAIM, ALREADY_CLAIMED, INVEST_HASBUY, SDK_PAY_FAILED } = code;
const { granary, archery, recruits, road } = dayOfferIds;
/** In China it is two in the morning. */
const OPENED = Date.UTC(2027, 0, 4, 18);

test('one purchase moves each offer of the day; midnight begins anew, and what waited comes by letter', async () => {
  let now = OPENED;
  const { server, guest, document, end } = await visitAs('somebody', {
    now: () => now,
    runs: [granary, archery, recruits, road],
  });
  const record = (id: number): OfferRecord => document.activity[id]?.record ?? {};
  // Answers with the code of the order itself, though queryEntry is asked before it returns. A
  // subId is sent only if it isn't 0 or left out.
  const buy = async (id: number, chargeType = 'undefined', subId?: number) => {
    const { code } = await guest.ask(route.pay, { id, channel: 'default', chargeType, ...(subId && { subId }) });
    await guest.ask(route.queryEntry);
    return code;
  };
  const claim = async (actId: number, args: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code;

  expect(await buy(2)).toBe(0); // 30
  expect([granary, road, archery].map((id) => record(id).claim)).toEqual([{ 1: 1 }, { 1: 1, 2: 1 }, { 2: 1 }]);
  for (let i = 0; i < 3; i++) await buy(2);
  // Four purchases have been made by now: recharge counts all 4, while claim stops at 3.
  expect([record(archery).claim, record(archery).recharge]).toEqual([{ 2: 3 }, { 2: 4 }]); // three times count
  expect([await claim(granary, 1), await claim(granary, 1), await claim(granary, 2)]).toEqual([
    0,
    ALREADY_CLAIMED,
    CANT_CLAIM,
  ]);
  expect([await claim(archery, 2), await claim(archery, { day: 1 }), await claim(road, 2)]).toEqual([0, CANT_CLAIM, 0]);

  // a package a day: at its price, once, not before its day
  const name = `${recruits}`;
  // The three orders go out together. The first names the wrong price for its day, the second a
  // day that hasn't come, and only the third fits both.
  const orders = [buy(payFor(45), name, 1), buy(payFor(45), name, 2), buy(payFor(12), name, 1)];
  expect(await Promise.all(orders)).toEqual([SDK_PAY_FAILED, CANT_CLAIM, 0]);
  expect([await buy(payFor(12), name, 1), record(recruits)]).toMatchObject([INVEST_HASBUY, { recharge: { 1: 1 } }]);

  // From two in the morning to two of the next one, so a midnight lies between.
  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // The recruits aren't among them: their record has to outlive the day.
  const empty = { day: 2, count: 0, claim: {}, recharge: {} };
  expect([granary, road, archery].map(record)).toEqual([empty, empty, empty]);
  const letters = [...lettersOf(server.world.players.get(document.userId) as Player).values()];
  const sent = letters.map(({ attach }) => attach);
  const holding = (...thing: [id: number, count: number]) => expect.arrayContaining([thing]);
  expect(sent).toEqual(expect.arrayContaining([holding(boxId(3), 2), holding(itemIds.ITEM_HERO_SOUL, 4)]));
  // The package of day 1 was paid yesterday and can still be fetched, once; day 2 has come, but
  // nobody has bought it.
  expect([
    await claim(recruits, { day: 1 }),
    await claim(recruits, { day: 1 }),
    await claim(recruits, { day: 2 }),
  ]).toEqual([0, ALREADY_CLAIMED, CANT_CLAIM]);
  await end();
});
