/*
 * Checks that a cabinet opens by the sum recharged, not by which pack was bought, and that it
 * yields one box only. The first order leaves box 1 shut, the next two open it, and the hero souls
 * counted before and after the claims show what was granted.
 */
import { expect, test } from 'vitest';
import { cabinetBoxId, packageIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

const { cabinet, day } = packageIds;

test('whoever has recharged enough takes one box, whatever he bought', async () => {
  const { guest, document, end } = await visitAs('somebody', { runs: [cabinet] });
  const claim = async (box: number) =>
    (await guest.ask(route.claimActivity, { actId: cabinet, args: cabinetBoxId(box) })).code;
  const order = (chargeType: string, id: number) => guest.ask(route.pay, { id, channel: 'default', chargeType });
  await order(`${day}_6`, payFor(98));
  expect(await claim(1)).toBe(code.CANT_CLAIM);
  for (const pack of [6, 5]) await order('undefined', pack);
  await guest.ask(route.queryEntry);
  const before = countOf(document, itemIds.ITEM_HERO_SOUL);
  // The claims run from left to right: box 9 is refused, box 1 is taken, and that closes box 2.
  expect([await claim(9), await claim(1), await claim(2)]).toEqual([code.CANT_CLAIM, 0, code.CANT_CLAIM]);
  expect(countOf(document, itemIds.ITEM_HERO_SOUL) - before).toBe(160);
  await end();
});
