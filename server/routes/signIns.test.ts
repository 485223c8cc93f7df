/*
 * Plays sign-ins, day packages, meals and the advert for one more helping against a server whose
 * clock the tests move. The tests share `now` and `visit`: a visit has to be opened before
 * anything is asked, and it is ended after each test. `wait` moves the clock and then sends a
 * sync, which also tells the server the player's time zone. Results are read from the codes of the
 * replies and from the player's document.
 */
import { afterEach, expect, test } from 'vitest';
import { lanternShopId, lanternSignId, mealIds, mealsId, weekSignId } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type Visit, visitAs } from '#server/testing';

/** In China it is ten in the morning, and two in the night in London. */
const TEN = Date.UTC(2027, 0, 5, 2);
/**
 * These are minutes as `getTimezoneOffset` counts them, negative to the east: -480 is eight hours
 * ahead of UTC.
 */
const [CHINA, LONDON] = [-480, 0];

let now = TEN;
let visit: Visit;
afterEach(() => visit.end());

async function enter(id: string, day?: number): Promise<void> {
  // An earlier test has moved the clock, so it is set back before the visit begins.
  now = TEN;
  visit = await visitAs(id, { now: () => now, ...(day && { day }) });
}
const claim = async (actId: number) => (await visit.guest.ask(route.claimActivity, { actId })).code;
const wait = async (time: number, timeZone = CHINA) => {
  now += time;
  await visit.guest.ask(route.sync, { timeStamp: now, timeZone });
};
const recordOf = (id: number) => visit.document.activity[id]?.record;

test('who comes into an old realm signs for his first seven days, once on each', async () => {
  await enter('newcomer');
  expect([await claim(weekSignId), await claim(weekSignId)]).toEqual([0, code.CANT_CLAIM]);
  // Two days after the first is day 3. Day 2 was missed and cannot be made up, so the record has
  // no 2.
  await wait(2 * OneDay);
  expect([await claim(weekSignId), recordOf(weekSignId)]).toEqual([0, { day: 3, claim: { 1: 1, 3: 1 } }]);
  await wait(4 * OneDay);
  // This picks the id out of the first pair of the seventh day's reward.
  const [[hero]] = table.getFromGroup('fixedReward', weekSignId, 7).fixedReward;
  const before = countOf(visit.document, hero);
  expect([await claim(weekSignId), countOf(visit.document, hero) - before]).toEqual([0, 1]);
  // On the eighth day the activity is over for this player, and its record is gone.
  await wait(OneDay);
  expect([await claim(weekSignId), recordOf(weekSignId)]).toEqual([code.ACTIVITY_END, undefined]);
});

test('a package is sold on its own day and the next one, and the price says which it is', async () => {
  await enter('midway', 23); // second day of the lanterns
  const buy = async (day: number) => {
    const [id] = table.getFromGroup('themeGift', lanternShopId, day).rids ?? [];
    // All orders name day 2, also the one for the package of day 4, so the pay id has to tell them
    // apart.
    const order = { id, channel: 'default', chargeType: `${lanternShopId}`, subId: 2 };
    const answer = await visit.guest.ask(route.pay, order);
    await visit.guest.ask(route.queryEntry); // the bill is settled
    return answer.code;
  };
  // A 1 can still be bought. On day 2 the package of day 1 is on sale for the last time.
  expect(recordOf(lanternShopId)).toEqual({ day: 2, claim: { 1: 1, 2: 1 } });
  await wait(OneDay);
  const { ITEM_DIAMOND } = itemIds;
  const diamonds = countOf(visit.document, ITEM_DIAMOND);
  expect([await buy(2), await buy(2), await buy(4)]).toEqual([0, code.INVEST_HASBUY, code.INVEST_HASBUY]);
  expect([countOf(visit.document, ITEM_DIAMOND) - diamonds, recordOf(lanternShopId)]).toEqual([
    60,
    { day: 3, claim: { 2: 0, 3: 1 } },
  ]);
  // On day 5 the 0 of package 2 stays as a mark of the purchase, while package 3, which nobody
  // bought, is gone.
  await wait(2 * OneDay);
  expect(recordOf(lanternShopId)).toEqual({ day: 5, claim: { 2: 0, 4: 1, 5: 1 } });
  expect(recordOf(lanternSignId)).toMatchObject({ day: 5 });
});

test('meals are served at the hours of the player’s own clock, and each is eaten once a day', async () => {
  const [noon, evening] = mealIds;
  await enter('midway');
  expect(await claim(noon)).toBe(code.ACTIVITY_END);
  await wait(2 * OneHour);
  expect([await claim(noon), await claim(noon), await claim(evening)]).toEqual([
    ...[0, code.CANT_CLAIM],
    code.ACTIVITY_END,
  ]);
  await wait(OneHour, LONDON); // he has flown there, and it is five in the morning
  // It is now eleven in London. Lunch is served again, but on the same day, so the refusal is
  // `CANT_CLAIM` and not `ACTIVITY_END`.
  await wait(6 * OneHour, LONDON);
  expect([await claim(noon), await claim(evening)]).toEqual([code.CANT_CLAIM, code.ACTIVITY_END]);
  await wait(OneDay, LONDON);
  expect(await claim(noon)).toBe(0);
});

test('who comes from far away while the realm eats has his meals by his own clock, too', async () => {
  const [noon] = mealIds;
  now = TEN + 2 * OneHour;
  visit = await visitAs('midway', { now: () => now });
  // No time passes here; the sync just changes the zone, and noon in China becomes four in the
  // morning.
  await wait(0, LONDON);
  expect(await claim(noon)).toBe(code.ACTIVITY_END);
  await wait(8 * OneHour, LONDON);
  expect(await claim(noon)).toBe(0);
});

test('one more helping a day for an advert', async () => {
  await enter('midway');
  const watch = async (actId: number) =>
    (await visit.guest.ask(route.watchAdv, { type: 'foodWings', args: { actId } })).code;
  // The sign-in has no second helping to give, and the meals have one a day.
  expect([await watch(weekSignId), await watch(mealsId), await watch(mealsId)]).toEqual([
    ...[code.FAIL, 0],
    code.TIMES_USED_UP,
  ]);
  await wait(OneDay);
  expect(await watch(mealsId)).toBe(0);
});
