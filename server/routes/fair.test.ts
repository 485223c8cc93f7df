/*
 * Tries the fair from several sides: signing for past days, gifts sold at the same price, and
 * haggling for goods with wine. Those three tests visit a server with the activities running and a
 * clock they can move. The last one asks no server and only weighs the numbers in the tables
 * against each other.
 */
import { expect, test } from 'vitest';
import { fairIds, fairTasksId, wineId } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { priceAfter, type StallRecord } from '#festivals/fair/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { visitAs } from '#server/testing';

const { hub, sign, gifts, tasks, haggle, recharge } = fairIds;
const runs = [hub, sign, gifts, tasks, haggle, recharge, fairTasksId(1)];

/**
 * Starts a visit of its own for each test, so the caller has to end it. Both helpers share the
 * clock in `now`.
 */
async function visit() {
  let now = Date.now();
  const visit = await visitAs('somebody', { now: () => now, runs });
  const { guest } = visit;
  return {
    ...visit,
    ask: async (actId: number, args: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code,
    // Moving the clock alone sends nothing; the sync is the request with which the server meets
    // the new day.
    nextDay: async () => {
      now += OneDay;
      await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
    },
  };
}

test('papers of past days can still be taken down, each once, and none of tomorrow', async () => {
  const { ask, nextDay, document, end } = await visit();
  const { OK, CANT_CLAIM } = code;
  await nextDay();
  // It is day 2, so 3 is still to come, 1 and 2 can be taken in either order, 1 is gone the second
  // time, and there is no day 0.
  expect([await ask(sign, 3), await ask(sign, 1), await ask(sign, 2), await ask(sign, 1), await ask(sign, 0)]).toEqual([
    ...[CANT_CLAIM, OK, OK, CANT_CLAIM, CANT_CLAIM],
  ]);
  // The group of tasks has moved on to day 2 as well, with nothing else in its record.
  expect(document.activity[tasks].record).toEqual({ day: 2 });
  await end();
});

test('the gifts of two days cost the same: the one that is named is sold, once', async () => {
  const { guest, nextDay, document, end } = await visit();
  await nextDay();
  // The order's price is the same for both gifts, so only subId tells which one is meant.
  const buy = async (subId: number) => {
    const order = { id: payFor(6), channel: 'default', chargeType: `${gifts}`, subId };
    const reply = await guest.ask(route.pay, order);
    await guest.ask(route.queryEntry);
    return reply.code;
  };
  expect([await buy(2), await buy(2)]).toEqual([code.OK, code.INVEST_HASBUY]);
  // The second gift stands at 0, while the first still has its 1: it was not sold in place of the
  // other.
  expect(document.activity[gifts].record).toMatchObject({ claim: { 1: 1, 2: 0 } });
  await end();
});

test('prices fall step by step, as far as the wine reaches, and stay down until all is sold', async () => {
  const { ask, document, end } = await visit();
  const GOOD = 2;
  const row = table.getFromGroup('bargainActivity', haggle, GOOD);
  const step = () => ask(haggle, { cmd: 'dis', id: GOOD });
  const buy = () => ask(haggle, { cmd: 'buy', id: GOOD });
  // The wine for all steps of this good together; exactly this much is granted, so the steps must
  // use it up.
  const wine = row.bargainCost[1].reduce((sum, count) => sum + count, 0);
  // He has no wine yet, and a refused step must not count as taken.
  expect(await step()).toBe(code.ITEM_SHORT);
  grant(document, [
    [wineId, wine],
    [itemIds.ITEM_DIAMOND, 10_000],
  ]);
  const steps: unknown[] = [];
  // Runs once more than there are steps, and the extra one has to be refused.
  for (let i = 0; i <= row.discount.length; i++) steps.push(await step());
  expect(steps).toEqual([...row.discount.map(() => code.OK), code.CANT_CLAIM]);
  const before = countOf(document, itemIds.ITEM_DIAMOND);
  // The good can be bought twice; the third attempt finds it sold out.
  expect([await buy(), await buy(), await buy()]).toEqual([code.OK, code.OK, 4204]);
  // Both were paid at the price after four steps, so buying does not raise it again.
  expect(before - countOf(document, itemIds.ITEM_DIAMOND)).toBe(2 * priceAfter(row, 4)[1]);
  // No wine is left, c holds the 4 steps and bc the 2 pieces bought.
  expect([countOf(document, wineId), (document.activity[haggle].record as StallRecord).bh]).toEqual([
    ...[0, { [GOOD]: { c: 4, bc: 2 } }],
  ]);
  await end();
});

test('haggling to the end costs less than it saves, and the wine of the week does not reach for all', () => {
  const goods = Object.values(table.getGroup('bargainActivity', haggle) ?? {});
  const WINE = 5; // in diamonds
  const needed = goods.map(({ bargainCost: [, counts] }) => counts.reduce((sum, count) => sum + count, 0));
  // For each good, the fall in price must be worth more than its wine at 5 diamonds apiece: 20 of
  // wine would have to save over 100.
  for (const [i, good] of goods.entries()) {
    expect(good.originPrice[1] - priceAfter(good, 4)[1]).toBeGreaterThan(WINE * needed[i]);
  }
  const days = [1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
    Object.values(table.getGroup('activityReward', fairTasksId(day)) ?? {}),
  );
  // Counts the first reward of each task over the seven days, on top of a starting 5.
  const earned = days.reduce((sum, { fixedReward = [] }) => sum + fixedReward[0][1], 5);
  const all = needed.reduce((sum, count) => sum + count, 0);
  // He has to choose: the wine covers more than half of the haggling, but not the whole.
  expect([earned < all, earned > all / 2]).toEqual([true, true]);
});
