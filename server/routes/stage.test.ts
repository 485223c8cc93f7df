/*
 * Plays the stage ladder through real requests against one started server, and checks fights,
 * payments and loot. A single guest logs in under different names, and the tests then read or
 * change that player's document directly on the server. Time comes from the shared variable now,
 * which tests push forward instead of waiting. Server, clock and guest outlive each test, so those
 * that return to the same name first set the fields they depend on.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { getArmyPower } from '#hero/properties/power';
import { route } from '#net/route';
import type { Payload } from '#net/wire/client';
import { countOf } from '#server/bag';
import { chanceOf } from '#server/fight/chance';
import { fightFor } from '#server/fight/fightFor';
import { powersOf } from '#server/rating';
import { formationRecord } from '#server/records';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import type { Player } from '#server/world';

const HOUR = 3_600_000;
let now = Date.now();
let server: GameServer;
let guest: Guest;

beforeAll(async () => {
  server = await startServer({ now: () => now });
  guest = await connect(server);
});

afterAll(async () => {
  guest.client.disconnect();
  await server.close();
});

/**
 * Hands back the server's own player, not a copy, so that a change to its document counts for the
 * next request. The guest speaks for whoever entered last.
 */
async function enter(id: string): Promise<Player> {
  const { init } = await guest.ask(route.login, { id, zone: '1' });
  return server.world.players.get((init as { remote: PlayerDocument }).remote.userId) as Player;
}

const fight = () => guest.ask(route.farmBoss, { type: 1 });
/**
 * With boss set it claims the reward of a won fight, otherwise the loot that has gathered over
 * time.
 */
const collect = (boss: boolean) => guest.ask(route.claimFarmReward, { type: 1, boss });

/** Everybody whom he has and may bring fights, and learns what the bag pays. */
async function prepare({ document }: Player): Promise<void> {
  // Heroes share the inventory with other items and are told apart by having skills.
  const heroes = Object.keys(document.inventory).filter((sid) => 'skills' in document.inventory[sid]);
  // Three places are open from level 1, a fourth from 6 and a fifth from 12, so a player of level
  // 8 fields four.
  const places = [1, 1, 1, 6, 12].filter((level) => level <= document.level).length;
  const team = heroes.sort((a, b) => qualityOf(document, b) - qualityOf(document, a)).slice(0, places);
  // The same line-up is sent both ways round: hero to place, and place to hero.
  const positions = Object.fromEntries(team.map((sid, i) => [sid, i]));
  const slots = Object.fromEntries(team.map((sid, i) => [i, sid]));
  await guest.ask(route.setEmbattle, { module: 'main_1', embattle: { 0: positions }, slot: { 0: slots } });
  // Raises the whole team by one level per round, and stops after the first round in which nobody
  // could be raised. One success is enough for another round.
  for (let taught = true; taught; ) {
    const replies: Payload[] = [];
    for (const sid of team) replies.push(await guest.ask(route.upgradeHeroLevel, { sid, level: 1 }));
    taught = replies.some((reply) => reply.code === code.OK);
  }
}

const qualityOf = ({ inventory }: PlayerDocument, sid: string): number => table.get('item', inventory[sid].cid).quality;

/** Hours of idle loot that he needs on the way. */
async function reachSecondCounty(id: string): Promise<number> {
  const player = await enter(id);
  let waited = 0;
  // The limit of ten hours ends the loop for a player who is stuck; the test's own bounds are far
  // below it.
  while (!player.document.stage.isPassLast && waited < 10) {
    await prepare(player);
    await fight();
    const { code: result } = await collect(true);
    // No error code means that the boss was beaten and paid for, so the next fight follows at
    // once. Only a failed claim costs an hour of waiting.
    if (!result) continue;
    waited++;
    now += HOUR;
    await collect(false);
  }
  return waited;
}

test('newcomers get into the second county with what they have and find, most of them within the hour', async () => {
  const dice = vi.spyOn(Math, 'random').mockImplementation(chanceOf(1)); // the same fights in each run
  const waited: number[] = [];
  for (let i = 0; i < 21; i++) waited.push(await reachSecondCounty(`newcomer ${i}`));
  dice.mockRestore();
  // Of 21 sorted values, index 10 is the median and index 20 the worst. So at least eleven
  // newcomers wait one hour at most, and nobody more than five. The comparator matters, since a
  // plain sort would put 10 before 2.
  waited.sort((a, b) => a - b);
  expect(waited[10]).toBeLessThan(2);
  expect(waited[20]).toBeLessThan(6);
});

test('the danger sign before a fight is honest', async () => {
  const player = await enter('midway');
  const { mainPower } = powersOf(formationRecord(player));
  const [easy, , hard] = getConst<number[]>('BATTLE_SIGN_POWER_RATIO', []);
  const outcomes: Record<string, Set<boolean>> = { easy: new Set(), hopeless: new Set() };
  for (const { id, Army } of Object.values(table.getGroup('stage', 1) ?? {})) {
    // An army's strength as a share of the player's: 0.5 means half as strong.
    const ratio = getArmyPower(Army[0]) / mainPower;
    // Only stages close to the limits are tried, where the sign could most easily be wrong. Were
    // easy 0.5, armies above 0.4 and up to 0.5 would count; the rest are skipped.
    const sign =
      ratio > easy * 0.8 && ratio <= easy ? 'easy' : ratio > hard && ratio < hard * 1.3 ? 'hopeless' : undefined;
    if (!sign) continue;
    // The stage id as seed gives each stage the same fight in every run.
    const result = fightFor({ player }, { armies: Army }, { seed: id });
    if ('win' in result) outcomes[sign].add(result.win);
  }
  // The sets must match exactly: one lost easy fight fails the test, and so does a band in which
  // no stage was found.
  expect(outcomes).toEqual({ easy: new Set([true]), hopeless: new Set([false]) });
});

test('stages are won in passing up to the first one that is not easy', async () => {
  const player = await enter('midway');
  const { stage } = player.document;
  const { mainPower } = powersOf(formationRecord(player));
  const [easy] = getConst<number[]>('BATTLE_SIGN_POWER_RATIO', []);
  const strong = Object.values(table.getGroup('stage', 1) ?? {}).find(
    ({ id, Army }) => id > 40 && getArmyPower(Army[0]) > easy * mainPower,
  );
  for (const [stageId, result] of [
    [(strong?.id ?? 0) - 1, code.OK],
    [strong?.id ?? 0, code.FAIL],
  ]) {
    // Put back for each round, because a stage that is passed moves the player on.
    Object.assign(stage, { stageId, isPassLast: false });
    expect((await guest.ask(route.farmBossFast, { type: 1 })).code).toBe(result);
  }
});

test('only a story sets another army in the place of a boss', async () => {
  await enter('storyteller');
  const [aid] = table.getFromGroup('stage', 1, 1).Army;
  const meet = async () => (await guest.ask(route.farmBoss, { type: 1, aid })).code;
  // The army belongs to the very first stage, yet naming it is refused until a guide row mentions
  // it.
  expect(await meet()).toBe(code.FAIL);
  changeRow('guide', [1, 1], { preAction: ['toGuideAdvBattle', aid] });
  expect(await meet()).toBe(code.OK);
});

test('each victory and each hour is paid for once', async () => {
  const { document } = await enter('midway');
  document.stage.stageId = 41;
  const stage = table.getFromGroup('stage', 1, 41);
  const gold = () => countOf(document, itemIds.ITEM_GOLD);
  // Standing at a stage is not enough; without a won fight there is nothing to claim.
  expect((await collect(true)).code).toBe(code.CANT_CLAIM);
  const before = gold();
  expect((await fight()).code).toBe(code.OK);
  expect((await collect(true)).reward).toEqual(stage.bossReward);
  // The first claim used up the victory, so the second finds none.
  expect((await collect(true)).code).toBe(code.CANT_CLAIM);
  expect(gold()).toBe(before + Number(stage.bossReward.find(([id]) => id === itemIds.ITEM_GOLD)?.[1]));
  expect(document.stage.stageId).toBe(42);

  await collect(false);
  document.vip = 4;
  now += 100 * HOUR; // nobody can be away for so long and be paid for it
  const { farmTime } = await collect(false);
  // 100 hours went by, but only ten are paid: 36000 seconds.
  expect(farmTime).toBe(10 * 3600);
  const paid = gold();
  // The clock has not moved since the last claim, so no hours have gathered.
  expect((await collect(false)).reward).toEqual([]);
  expect(gold()).toBe(paid);
});

test('fast loot is free once a day, then it costs, then it is over', async () => {
  const { document } = await enter('midway');
  document.vip = 4;
  const run = async () => (await guest.ask(route.moppingUp)).code;
  // Clears the day's runs, whatever was used before.
  document.counter.today = {};
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  // The calls are awaited in turn, so the results stand for the free run, the bought one and the
  // refused one, in that order.
  expect([await run(), await run(), await run()]).toEqual([code.OK, code.OK, 4104]);
  expect(countOf(document, itemIds.ITEM_DIAMOND)).toBeLessThan(diamonds);
  now += 24 * HOUR;
  expect(await run()).toBe(code.OK);
});
