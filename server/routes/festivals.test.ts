/*
 * Runs the festival hubs over several days through the routes and checks what is paid, what is
 * refused, and what a new day keeps or clears. Each test calls enter with the activities it needs,
 * which resets the shared clock and visit, and then alternates claims or payments with wait. Most
 * checks read the activity's record, since it shows the day, the counts and the claims together.
 */
import { afterEach, expect, test } from 'vitest';
import type { OfferRecord } from '#activity/offers/offers';
import { dragonBoatIds, midAutumnIds, moonGiftIds } from '#content/tables/ids';
import { piecesOf, rewardsOn } from '#festivals/quests/piecing';
import { code } from '#framework/code';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type Visit, visitAs } from '#server/testing';

/** In China it is ten in the morning. */
const TEN = Date.UTC(2027, 0, 5, 2);

let now = TEN;
let visit: Visit;
afterEach(() => visit.end());

async function enter(...runs: number[]): Promise<void> {
  now = TEN;
  visit = await visitAs('somebody', { now: () => now, runs });
}
const claim = async (actId: number, args: unknown) =>
  (await visit.guest.ask(route.claimActivity, { actId, args })).code;
const wait = async (days: number) => {
  now += days * OneDay;
  await visit.guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
};
const recordOf = <T>(id: number) => visit.document.activity[id]?.record as T;

test('the picture pays for its pieces once, and begins anew, however long somebody was away', async () => {
  const { puzzle } = dragonBoatIds;
  await enter(puzzle);
  const { document } = visit;
  const [first] = rewardsOn(puzzle, 1);
  const quests = document.questActivity ?? {};
  // Marks quests as done without playing them. It writes into the document's own questActivity, so
  // that must exist after enter; otherwise the marks would land in a detached object.
  const reach = (ids: readonly number[]) => {
    for (const id of ids) quests[id] = [-1];
  };
  expect(await claim(puzzle, { id: first.id })).toBe(code.CANT_CLAIM);
  reach(first.questId);
  const [[thing, count]] = first.reward;
  const before = countOf(document, thing);
  // The first claim pays, the second finds the gift taken, and 9 is no gift of this day. All
  // refusals share one code, so the count below proves that it was paid once.
  expect([await claim(puzzle, { id: 1 }), await claim(puzzle, { id: 1 }), await claim(puzzle, { id: 9 })]).toEqual([
    0,
    code.CANT_CLAIM,
    code.CANT_CLAIM,
  ]);
  expect(countOf(document, thing) - before).toBe(count);

  // The pieces of day 4 are marked before that day begins. After the wait they do not help: the
  // record starts with no claims, and the gift is refused.
  reach(piecesOf(rewardsOn(puzzle, 4)));
  await wait(3);
  expect(recordOf(puzzle)).toEqual({ day: 4, claim: {} });
  // what was asked for yesterday would now be another gift
  expect(await claim(puzzle, { id: 1 })).toBe(code.CANT_CLAIM);
});

test('each day on which somebody came has a gift, which waits', async () => {
  const { sign } = midAutumnIds;
  await enter(sign);
  expect([await claim(sign, 2), await claim(sign, 1), await claim(sign, 1)]).toEqual([
    code.CANT_CLAIM,
    0,
    code.CANT_CLAIM,
  ]);
  // Three days pass with a single sync, then one day with another. The festival is thus on day 5
  // (1 + 3 + 1), but he came on just three days: 1, 4 and 5.
  await wait(3);
  await wait(1);
  expect(recordOf(sign)).toEqual({ day: 5, accDay: 3, claim: { 1: 1 } });
  // Gifts may be fetched in any order, up to the number of days on which he came; the fourth is
  // one too many.
  expect([await claim(sign, 3), await claim(sign, 2), await claim(sign, 4)]).toEqual([0, 0, code.CANT_CLAIM]);
});

test('a purchase counts for the day, for all of it, and for its pack, which pays three times', async () => {
  const { daily, single, total } = moonGiftIds;
  await enter(daily, single, total);
  const THIRTY = 2;
  // Four purchases of 30 make 120 for the day and in total. The pack itself pays three times, so
  // the fourth adds to the sums but leaves its claim and recharge at 3.
  for (let i = 0; i < 4; i++) {
    await visit.guest.ask(route.pay, { id: THIRTY, channel: 'default', chargeType: 'undefined' });
    await visit.guest.ask(route.queryEntry);
  }
  expect(recordOf(daily)).toMatchObject({ count: 120, claim: { 1: 1, 2: 1, 3: 1 } });
  expect(recordOf(single)).toMatchObject({ claim: { 2: 3 }, recharge: { [THIRTY]: 3 } });
  expect([await claim(single, 2), await claim(total, 3), await claim(total, 3), await claim(daily, 4)]).toEqual([
    0,
    0,
    code.ALREADY_CLAIMED,
    code.CANT_CLAIM,
  ]);
  await wait(1);
  expect(recordOf(daily)).toMatchObject({ day: 2, count: 0, claim: {} });
  expect(recordOf(single)).toMatchObject({ day: 2, claim: {}, recharge: {} });
  // The total outlives the day, unlike the two daily records. In claim, 1 is a reward that still
  // waits and 0 one that was fetched: the third was claimed above, the first two were not.
  expect(recordOf<OfferRecord>(total)).toMatchObject({ day: 2, count: 120, claim: { 1: 1, 2: 1, 3: 0 } });
});
