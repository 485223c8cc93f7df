import { expect, test } from 'vitest';
import { ABYSS_COIN } from '#content/tables/shops';
import { code } from '#framework/code';
import { OneDay } from '#framework/time/serverTime';
import { NO_FIGHT_LEFT, stagesOf } from '#modes/abyss/records';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

test('a victory leads one stage down; ten fights a day are all, won or lost', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  document.abyssDungeon = { 1: { stage: 0 } };
  const fight = (type = 1) => guest.ask(route.abyssDungeonChallenge, { type });
  const { reward } = await fight();
  expect([reward, document.abyssDungeon[1]]).toEqual([stagesOf(1)[0].stageReward, { stage: 1 }]);
  const lost = await fight(3);
  expect([lost.code, lost.reward, document.abyssDungeon[3]]).toEqual([0, undefined, undefined]);
  document.counter.today.abyssDungeon = { challengeTimes: 10 };
  expect((await fight()).code).toBe(NO_FIGHT_LEFT);
  now += OneDay;
  expect((await fight()).code).toBe(0);
  expect(document.counter.today.abyssDungeon).toEqual({ challengeTimes: 1 });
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
  expect([(await free(6)).code, (await free(10)).code, (await free(4)).code]).toEqual([
    code.ALREADY_CLAIMED,
    code.ITEM_SHORT,
    code.FAIL,
  ]);
  expect(document.abyssDungeon?.[1]).toEqual({ stage: 7, claims: { 3: true, 6: true } });
  await end();
});
