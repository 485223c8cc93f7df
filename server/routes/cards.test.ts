/*
 * Plays a fresh player who buys cards and claims their gifts by asking the server's routes, then
 * checks the reply codes and the stored document. Time stands still unless a test adds to `now`,
 * which the server reads through the function given to `visitAs`. Purchases go through `buy`,
 * which asks a second question so that the goods are delivered before a test looks at the
 * document. Where a new day has to be noticed, the test moves `now` first and then asks for a sync
 * or a claim.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { collegeActivityId, learningId } from '#content/tables/ids';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { grant } from '#server/bag';
import { type Guest, type Visit, visitAs } from '#server/testing';
import { COLLEGE_CARD } from '#shop/cards/records';

const DAY = 86_400_000;
const [LIFETIME, EXPLORE, MONTH] = [3, 7, 14];
const { OK, CANT_CLAIM, INVEST_HASBUY } = code;

let now: number;
let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  // Noon local time, so that steps of whole days land well away from midnight.
  now = new Date(2027, 4, 3, 12).getTime();
  visit = await visitAs('newcomer', { now: () => now });
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

async function buy(card: number): Promise<unknown> {
  // The first payment id is enough: `soldAs` on the server leads from it back to the card.
  const [id] = table.get('card', card).rid;
  const reply = await guest.ask(route.pay, { id, channel: 'default', chargeType: 'undefined' });
  await guest.ask(route.queryEntry); // settled by then
  return reply.code;
}
const claim = async (id: number) => (await guest.ask(route.claimCard, { id })).code;

test('a month card: its gift comes once a day until it ends, and who renews it loses no day', async () => {
  expect(await claim(MONTH)).toBe(CANT_CLAIM);
  await buy(MONTH);
  await buy(MONTH);
  const { rewardNow, rewardFirst = [] } = table.get('card', MONTH);
  // The first purchase brings the one-time gift as well, the renewal does not.
  expect(guest.pushes.map(({ rechargeReward }) => rechargeReward)).toEqual([[...rewardNow, ...rewardFirst], rewardNow]);
  // 30 days from now, then 30 more from that end.
  expect(document.card[MONTH].endTime).toBe(now + 60 * DAY);
  expect([await claim(MONTH), await claim(MONTH)]).toEqual([OK, CANT_CLAIM]);
  now += DAY;
  expect([await claim(MONTH), await claim(MONTH)]).toEqual([OK, CANT_CLAIM]);
  // Now it is exactly 60 days after the purchase, and a card runs only while its end lies after
  // `now`.
  now += 59 * DAY;
  expect(await claim(MONTH)).toBe(CANT_CLAIM);
});

test('a card for good is sold once', async () => {
  expect([await buy(LIFETIME), await buy(LIFETIME)]).toEqual([OK, INVEST_HASBUY]);
});

test('a card for a ladder is sold as soon as the player may climb it', async () => {
  document.level = 28;
  // A refused purchase must leave no record of the card behind.
  expect([await buy(17), document.card[17]]).toEqual([code.SDK_PAY_FAILED, undefined]);
  document.level = 29;
  expect([await buy(17), !!document.card[17]]).toEqual([OK, true]);
});

test('the gifts of the explore card pile up while he is away, and its quests wait for the card', async () => {
  // Quest 1 has reached its goal, quest 2 has not begun.
  document.questExplore = { 1: [table.get('questExplore', 1).count], 2: [0] };
  const quest = async (id: number) => (await guest.ask(route.claimQuestByExplore, { id })).code;
  expect(await quest(1)).toBe(CANT_CLAIM);
  await buy(EXPLORE);
  expect([await quest(1), await quest(1), await quest(2)]).toEqual([OK, CANT_CLAIM, CANT_CLAIM]);
  now += 3 * DAY;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // One gift from the purchase and three from the mornings since.
  expect(document.counter.cardRwardNum).toEqual({ [EXPLORE]: 4 });
  expect(await claim(EXPLORE)).toBe(OK);
  now += 20 * DAY;
  // The claim itself catches up on the 20 days: 3 gifts were left, the card ended on day 7, and
  // days 4 to 7 make it 7 in the pile. They are still refused, because the card no longer runs.
  expect(await claim(EXPLORE)).toBe(CANT_CLAIM);
  expect(document.counter.cardRwardNum).toEqual({ [EXPLORE]: 7 });
  await buy(EXPLORE);
  // Quest 1 was claimed under the card that ran out, so the new card starts it again at 0.
  expect(document.questExplore[1]).toEqual([0]);
});

test('an activity is over when the client says so, and no sooner', async () => {
  const degree = async () => (await guest.ask(route.claimActivity, { actId: collegeActivityId, args: 1 })).code;
  const seconds = Math.floor(now / 1000);
  // The end lies one second back in both halves of this test; only `s` differs, and it decides
  // which refusal comes.
  Object.assign(document.activity[collegeActivityId], { b: 1, s: -1, e: seconds - 1 });
  expect(await degree()).toBe(CANT_CLAIM); // he has learnt nothing yet
  Object.assign(document.activity[collegeActivityId], { s: undefined });
  expect(await degree()).toBe(code.ACTIVITY_END);
});

test('the halves of a gift: what is free at once, the other with the card, both together when both are due', async () => {
  const degrees = Object.values(table.getGroup('fundNew', 1) ?? {});
  // Just enough for the second degree, so the first two are reached and the third is not.
  grant(document, [[learningId, degrees[1].cnt]]);
  const degree = (args: number) => guest.ask(route.claimActivity, { actId: collegeActivityId, args });
  expect([(await degree(1)).reward, (await degree(1)).code]).toEqual([degrees[0].low, CANT_CLAIM]);
  await buy(COLLEGE_CARD);
  expect((await degree(1)).reward).toEqual(degrees[0].high);
  // Nothing of this degree was taken before, so one claim brings both halves, the free one first.
  expect((await degree(2)).reward).toEqual([...degrees[1].low, ...degrees[1].high]);
  expect([(await degree(2)).code, (await degree(3)).code]).toEqual([CANT_CLAIM, CANT_CLAIM]);

  const day = async (id: number) => (await guest.ask(route.fundPrivilegeCliam, { type: 1, id })).code;
  expect([await day(1), await day(1), await day(2)]).toEqual([OK, CANT_CLAIM, CANT_CLAIM]);
  now += DAY;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect(await day(2)).toBe(OK);
});
