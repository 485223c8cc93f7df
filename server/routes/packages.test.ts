/*
 * Buys and claims packages through a guest's requests, with the pay ids and rows taken from the
 * tables. The first test follows the count of a daily package through refusals, one purchase, one
 * free claim and two midnights. The others set a range of levels on a weekly row, and decode the
 * show fight of the hero package to check its winner and length.
 */
import { expect, test } from 'vitest';
import { decode } from '#battle/record/decode';
import type { WireRecord } from '#battle/record/wire';
import { packageIds } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

const { day, week, hero } = packageIds;
const SOLD = 3;

test('a package is sold and given away as often as its row says, and anew on the next day', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('somebody', { now: () => now });
  const row = table.getFromGroup('rechargeReward', day, SOLD);
  const [payId] = row.chargeId ?? [];
  // The order names its package as activity_row, for example the day's id, an underscore and 3.
  // The id can be replaced to pay with another row's price.
  const order = async (what: string, id = payId) => {
    const { code } = await guest.ask(route.pay, { id, channel: 'default', chargeType: what });
    await guest.ask(route.queryEntry); // what is paid is delivered before
    return code;
  };
  const claim = async (args: unknown) => (await guest.ask(route.claimActivity, { actId: day, args })).code;
  // Read anew at each call, since the record is replaced by a purchase and has no claims after
  // midnight.
  const claims = () => (document.activity[day].record as { claim?: object } | undefined)?.claim;

  const tickets = () => countOf(document, itemIds.ITEM_EQUIP_RECRUIT);
  const before = tickets();
  const cheap = table.getFromGroup('rechargeReward', day, 2).chargeId?.[0];
  // Three orders that must not be paid: a pay id of another row, a row 99 that is not there, and
  // no row at all.
  expect([await order(`${day}_${SOLD}`, cheap), await order(`${day}_99`), await order(`${day}`)]).toEqual(
    new Array(3).fill(code.SDK_PAY_FAILED),
  );
  // The first order uses up the row's count for the day, so the same order is refused at once.
  expect([await order(`${day}_${SOLD}`), await order(`${day}_${SOLD}`)]).toEqual([0, code.INVEST_HASBUY]);
  expect([tickets() - before, claims()]).toEqual([1, { [SOLD]: 1 }]);
  // Row 3 has a price and cannot be claimed; row 1 is free, but only once a day.
  expect([await claim(SOLD), await claim(1), await claim(1)]).toEqual([code.FAIL, 0, code.INVEST_HASBUY]);
  expect(claims()).toEqual({ 1: 1, [SOLD]: 1 });

  // Two midnights, so the second one has to clear what was claimed and bought after the first.
  for (let midnight = 0; midnight < 2; midnight++) {
    now += OneDay;
    await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
    // The claims are read before the claim and the order in the same list, so undefined shows the
    // state right after the sync.
    expect([claims(), await claim(1), await order(`${day}_${SOLD}`)]).toEqual([undefined, 0, 0]);
  }
  await end();
});

test('who has not come far enough buys nothing that waits for him', async () => {
  const { guest, document, end } = await visitAs('somebody');
  changeRow('rechargeReward', [week, 1], { ...table.getFromGroup('rechargeReward', week, 1), levels: [5, 9] });
  const claim = async () => (await guest.ask(route.claimActivity, { actId: week, args: 1 })).code;
  const codes = [];
  // The levels are 4, 7 and 10. At 4 he is below the range of 5 to 9, at 7 the claim succeeds, and
  // at 10 it has already been used.
  for (document.level = 4; document.level < 11; document.level += 3) codes.push(await claim());
  expect(codes).toEqual([code.LEVEL_OPEN, 0, code.INVEST_HASBUY]);
  await end();
});

test('the hero who is for sale wins his fight, and nobody waits long for it', async () => {
  const { guest, end } = await visitAs('somebody', { runs: [hero] });
  const { battle } = await guest.ask(route.showHeroPackage, { actId: hero, subId: 1 });
  const { rounds = [], win } = decode(battle as WireRecord);
  // Ten round ids make one second, so the last round's id gives the length of the fight.
  const seconds = (rounds.at(-1)?.id ?? 0) / 10;
  expect([win, seconds > 15, seconds < 25]).toEqual([true, true, true]);
  // The daily package has no fight to show, so the request is refused.
  expect((await guest.ask(route.showHeroPackage, { actId: day, subId: 2 })).code).toBe(code.FAIL);
  await end();
});
