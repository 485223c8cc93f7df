/*
 * Plays two kinds of timed gifts through the server's routes, from the offer through payment to
 * the claim. Both tests write straight into the player's document to set the scene, then look at
 * the answer codes and at what the document holds afterwards. The first moves a clock of its own,
 * because an offer has an end while a paid gift outlasts it.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

test('a gift comes with its level, is bought in its last second, and claimed after it', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('somebody', { now: () => now });
  const row = table.get('limitTimeReward', 102);
  const order = async (subId: number, id = row.rid[0]) => {
    // The code handed back is that of the payment; the answer to the query after it is not looked
    // at.
    const { code } = await guest.ask(route.pay, { id, channel: 'default', chargeType: 'limitTimeReward', subId });
    await guest.ask(route.queryEntry);
    return code;
  };
  const claim = async (id: number) => (await guest.ask(route.claimLimitTimeReward, { id })).code;

  expect([document.limitTimeReward, await order(102)]).toEqual([undefined, code.ACTIVITY_END]);
  document.level = 25;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect(document.limitTimeReward).toEqual({ 102: { ts: now + row.hours * OneHour } }); // those before it are missed
  const cheap = table.get('limitTimeReward', 101).rid[0];
  now += row.hours * OneHour - 1;
  // One millisecond is left. Unpaid, the gift cannot be claimed; the pay id of row 101 does not
  // buy 102; the right one does, and a second purchase is refused.
  expect([await claim(102), await order(102, cheap), await order(102), await order(102)]).toEqual([
    ...[code.CANT_CLAIM, code.SDK_PAY_FAILED],
    ...[0, code.INVEST_HASBUY],
  ]);
  // Now the offer is over, and what was paid for can still be claimed, once.
  now += OneHour;
  const before = countOf(document, itemIds.ITEM_EQUIP_RECRUIT);
  expect([await claim(102), await claim(102)]).toEqual([0, code.CANT_CLAIM]);
  expect(countOf(document, itemIds.ITEM_EQUIP_RECRUIT) - before).toBe(2);
  await end();
});

test('a new gift never takes the place of one that is paid for', async () => {
  const { guest, document, end } = await visitAs('somebody');
  const paid = { ts: 1, isComplete: 1 };
  // Gift 11 is paid and waits to be claimed, while 7 has been claimed and may be offered afresh.
  document.eventTimeLimitGift = { 11: { ...paid }, 7: { ...paid, isClaim: 1 } };
  const codes = [(await guest.ask(route.createEventTimeLimit, { id: 1 })).code]; // he has only just come
  document.level = 12;
  for (const id of [11, 7, 999]) codes.push((await guest.ask(route.createEventTimeLimit, { id })).code);
  expect(codes).toEqual([0, 0, 0, code.FAIL]);
  expect(document.eventTimeLimitGift).toEqual({ 11: paid, 7: { ts: expect.any(Number) } });
  await end();
});
