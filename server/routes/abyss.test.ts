/*
 * Plays the abyss through a guest's requests and checks both the reply and the player's document.
 * The document is the one the server works on, so a test can write a stage or a counter into it
 * and the next request starts from there. Where days matter, the server's clock is a function that
 * reads the local `now`, and moving `now` moves the server's day.
 */
import { expect, test } from 'vitest';
import { ABYSS_COIN } from '#content/tables/shops';
import { code } from '#framework/code';
import { OneDay } from '#framework/time/serverTime';
import { NO_FIGHT_LEFT, stagesOf } from '#modes/abyss/records';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

test('a victory leads one stage down; ten fights a day are all, won or lost', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  // Stage 0 makes the next fight the one for stage 1, whose row is `stagesOf(1)[0]`. The other
  // abysses have no entry, which is why a lost fight in the third must leave `undefined`.
  document.abyssDungeon = { 1: { stage: 0 } };
  const fight = (type = 1) => guest.ask(route.abyssDungeonChallenge, { type });
  const { reward } = await fight();
  expect([reward, document.abyssDungeon[1]]).toEqual([stagesOf(1)[0].stageReward, { stage: 1 }]);
  const lost = await fight(3);
  expect([lost.code, lost.reward, document.abyssDungeon[3]]).toEqual([0, undefined, undefined]);
  // Sets the day's count to the limit at once. After the next day begins the count is 1, not 11.
  document.counter.today.abyssDungeon = { challengeTimes: 10 };
  expect((await fight()).code).toBe(NO_FIGHT_LEFT);
  now += OneDay;
  expect((await fight()).code).toBe(0);
  expect(document.counter.today.abyssDungeon).toEqual({ challengeTimes: 1 });
  await end();
});

test('who has cleared an abyss meets its last guards again each Monday, and keeps his place', async () => {
  const monday = Date.UTC(2027, 0, 4, 4);
  let now = monday - OneDay;
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  // Abysses 1 and 2 share this object. The Monday change builds a new descent instead of writing
  // into it, so abyss 1 stays at 10.
  const cleared = { stage: 10, claims: { 3: true } };
  document.abyssDungeon = { 1: cleared, 2: cleared, 3: { stage: 4 } };
  const look = async () => {
    const { mine } = await guest.ask(route.queryLeaderboard, { board: 'abyssDungeon2' });
    const [own] = mine as LadderEntry[];
    await guest.ask(route.abyssDungeonChallenge, { type: 3 }); // as anything else that asks for the day
    return [1, 2, 3].map((type) => document.abyssDungeon?.[type].stage).concat(Number(own.val));
  };
  const seen = [await look()];
  // From Sunday to Wednesday a Monday has passed: abyss 2 falls from 10 to 9 while the board still
  // says 10. The look on Thursday proves that it happens once a week, since abyss 1 would now be
  // the deepest one cleared.
  now = monday + 2 * OneDay; // he was away
  seen.push(await look());
  now += OneDay;
  seen.push(await look());
  expect(seen).toEqual([
    [10, 10, 4, 10],
    [10, 9, 4, 10],
    [10, 9, 4, 10],
  ]);
  await end();
});

test('a young realm has only the first abyss', async () => {
  const { guest, end } = await visitAs('early', {}, '3');
  const codes = [1, 2, 3].map(async (type) => (await guest.ask(route.abyssDungeonChallenge, { type })).code);
  expect(await Promise.all(codes)).toEqual([0, code.FAIL, code.FAIL]);
  await end();
});

test('a captive is bought free once, and only for his whole price', async () => {
  const { guest, document, end } = await visitAs('midway');
  const free = (stage: number) => guest.ask(route.abyssDungeonClaim, { type: 1, stage });
  const [before, { prisonerReward }] = [countOf(document, ABYSS_COIN), stagesOf(1)[5]];
  const first = await free(6);
  expect([first.reward, before - countOf(document, ABYSS_COIN)]).toEqual([prisonerReward, 300]);
  // Stage 6 is claimed already, stage 10 has a captive whom he cannot pay for, and stage 4 has
  // none to sell. None of these refusals may leave a mark in `claims`.
  expect([(await free(6)).code, (await free(10)).code, (await free(4)).code]).toEqual([
    code.ALREADY_CLAIMED,
    code.ITEM_SHORT,
    code.FAIL,
  ]);
  expect(document.abyssDungeon?.[1]).toEqual({ stage: 7, claims: { 3: true, 6: true } });
  await end();
});
