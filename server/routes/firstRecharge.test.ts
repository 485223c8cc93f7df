/*
 * Follows one visitor from the day before his first purchase to the second day after it began to
 * count. Two activities are asked side by side, the first with a day in an object and the second
 * with a bare number, and both must open one gift a day.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

const { CANT_CLAIM, ALREADY_CLAIMED, FAIL } = code;

test('three days of gifts, from the first purchase on; what is asked too early, twice or wrongly gives nothing', async () => {
  let now = Date.UTC(2027, 0, 4, 18);
  const { guest, document, end } = await visitAs('early', { now: () => now });
  const claim = async (actId: number, args: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code;
  const nextDay = () => {
    now += OneDay;
    return guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  };
  // A day goes by without a purchase. It must not count: after the payment only the gift of day 1
  // is open.
  await nextDay();
  expect(await claim(1, { day: 1 })).toBe(CANT_CLAIM);

  await guest.ask(route.pay, { id: 2, channel: 'default', chargeType: 'undefined' });
  await guest.ask(route.queryEntry);
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  // Too early, then two wrong shapes, the right claim, its repetition, and a wrong shape again,
  // which fails as such although the gift is taken.
  const first = [{ day: 2 }, { day: '1' }, 1, { day: 1 }, { day: 1 }, 1];
  const codes: unknown[] = [];
  for (const args of first) codes.push(await claim(1, args));
  expect(codes).toEqual([CANT_CLAIM, FAIL, FAIL, 0, ALREADY_CLAIMED, FAIL]);
  // Six claims were sent, and the diamonds of one have arrived.
  expect(countOf(document, itemIds.ITEM_DIAMOND)).toBe(diamonds + 60);
  expect([await claim(2, 1), await claim(2, 1), await claim(2, 2)]).toEqual([0, ALREADY_CLAIMED, CANT_CLAIM]);

  await guest.ask(route.pay, { id: 3, channel: 'default', chargeType: 'undefined' });
  expect(await claim(2, 2)).toBe(CANT_CLAIM); // paid for, and tomorrow's
  await nextDay();
  expect([await claim(1, { day: 2 }), await claim(1, { day: 3 }), await claim(2, 2)]).toEqual([0, CANT_CLAIM, 0]);
  // The count is the sum of both purchases. Two days have passed since the visit began, but the
  // record is on day 2 and not 3, since it started with the first payment.
  expect(document.activity[1].record).toMatchObject({ day: 2, count: 98, claim: { 1: 1, 2: 1 } });
  await end();
});
