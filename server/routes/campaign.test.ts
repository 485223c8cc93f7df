/*
 * Checks the campaign from its tables up to its routes. The first tests weigh the battles against
 * each other and against players of different strength, without asking the server for a fight. The
 * others go through the routes: a battle is fought, its stars are claimed, and the stars then open
 * battles and goods. Where chance would decide how many stars there are, the remembered battle is
 * changed before the claim. The last test looks at what other players get to see.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { sum } from '#framework/helpers/lists';
import { getConst } from '#framework/lookups';
import { getArmyPower } from '#hero/properties/power';
import { battlesOf, LINES, type Line, stageOf, starsIn } from '#modes/campaign/rows';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { lastBattle } from '#server/campaign';
import { fightFor } from '#server/fight/fightFor';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';

test('battles grow harder, and their stars open the next difficulty and all goods', async () => {
  const { end } = await visitAs('midway');
  for (const type of LINES) {
    const battles = battlesOf(type);
    const powers = battles.map((battle) => sum(stageOf(battle).Army.map((army) => getArmyPower(army))));
    // Each battle's power divided by the one before it: 100, 130, 156 gives 1.3 and 1.2. All steps
    // have to lie between 1 and 2, so that no battle is easier than the last or twice as hard.
    const steps = powers.slice(1).map((power, i) => power / powers[i]);
    expect([battles.length, Math.min(...steps) > 1, Math.max(...steps) < 2]).toEqual([36, true, true]);
    // the map jumps to the first battle without three stars, which has to lie where he may go
    const locks = getConst<readonly number[]>(`HISTORY_DUNGEON_DF_LOCK${type}`, []);
    // A difficulty opens when all battles of the easier ones have three stars. The first therefore
    // needs 0, and with twelve battles in it the second needs 36.
    expect(locks).toEqual([1, 2, 3].map((d) => 3 * battles.filter(({ difficulty }) => difficulty < d).length));
  }
  await end();
});

test.each<[string, Line]>([
  ['early', 1],
  ['midway', 1],
  ['rich', 1],
  ['rich', 2],
])(
  '%s wins the battle before which he stands on line %i, and not the last one of all',
  async (name, type) => {
    const { server, document, end } = await visitAs(name, {}, name === 'early' ? '3' : '1');
    const player = server.world.players.get(document.userId) as Player;
    const record = document[type === 1 ? 'historyDungeon' : 'historyDungeon2'] ?? {};
    const wins = (place: number): number => {
      const { Army: armies } = stageOf(battlesOf(type)[place]);
      const fights = [1, 2, 3].map((seed) => fightFor({ player, both: type > 1 }, { armies }, { seed }));
      return fights.filter((fight) => 'win' in fight && fight.win).length;
    };
    // With 12 battles in his record, the last of them lies at place 11, hence won - 1 below.
    const won = Object.keys(record).length;
    // Place 35 is the last of the 36 battles. The rich player may win it; the others may not win
    // even one of the three fights.
    expect([wins(won - 1) > 0, name === 'rich' || wins(35) === 0]).toEqual([true, true]);
    await end();
  },
  60_000,
);

test('a battle pays each star once, when it has been seen; the last star opens the next difficulty', async () => {
  const { server, guest, document, end } = await visitAs('midway');
  const player = server.world.players.get(document.userId) as Player;
  // Ids start at 1 and the list at 0. The stage has to be the battle's first one, or the route
  // refuses.
  const battle = (id: number) =>
    guest.ask(route.challengeHistoryDungeon, { type: 1, id, stage: battlesOf(1)[id - 1].stages[0] });
  const claim = () => guest.ask(route.historyDungeonClaimStarReward, { type: 1 });
  // Before the first fight the next difficulty is closed and there is nothing to claim.
  expect([(await battle(13)).code, (await claim()).code]).toEqual([code.FAIL, code.CANT_CLAIM]);

  const souls = countOf(document, itemIds.ITEM_HERO_SOUL);
  expect((await battle(12)).code).toBe(0);
  expect(starsIn(document.historyDungeon)).toBe(35);
  const { fight } = lastBattle(player);
  // This changes the battle that the server remembers, so the claim pays three stars and two souls
  // whatever really happened in the fight.
  if (fight) Object.assign(fight, { stars: 3, reward: [[itemIds.ITEM_HERO_SOUL, 2]] }); // as if nobody had fallen
  const [first, again] = [await claim(), await claim()];
  // Asking again brings the same answer, but the next line shows that the souls were paid once:
  // two more, not four.
  expect([first.reward, again.reward]).toEqual([fight?.reward, fight?.reward]);
  expect([starsIn(document.historyDungeon), countOf(document, itemIds.ITEM_HERO_SOUL) - souls]).toEqual([36, 2]);
  // With all 36 stars of the first difficulty, the battle that was refused at the start can be
  // fought.
  expect((await battle(13)).code).toBe(0);
  await end();
});

test('goods come with their stars, once, and are paid with diamonds', async () => {
  const { guest, document, end } = await visitAs('midway');
  // Shelves are stocked when the player is seen, so he syncs before they are read.
  await guest.ask(route.sync, { timeStamp: 0, timeZone: 0 });
  const goods = () => document.shop?.hdShop?.goods ?? [];
  const shelves = goods().map(({ group, id }) => `${group}.${id}`);
  // Only goods of the first group are there yet, and none of them twice.
  expect([shelves, new Set(shelves).size]).toEqual([['1.1', '1.2', '1.3', '1.4'], 4]);
  const buy = (group: number, id: number) => guest.ask(route.shopBuy, { sid: 'hdShop', group, id });
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  const codes = [];
  for (const [group, id] of [
    [1, 3],
    [1, 3],
    [1, 3],
    [2, 1],
  ])
    codes.push((await buy(group, id)).code);
  // The third good can be had twice and is then sold out; the second group is not on the shelf, so
  // its good fails.
  expect(codes).toEqual([0, 0, code.SOLD_OUT, code.FAIL]);
  // The price of the two purchases that went through; the refused ones cost nothing.
  expect(diamonds - countOf(document, itemIds.ITEM_DIAMOND)).toBe(240);
  await end();
});

test('the board counts stars, and a loser learns who has won there with least', async () => {
  const { guest, document, end } = await visitAs('rich');
  const { top } = await guest.ask(route.queryLeaderboard, { board: 'star' });
  const stars = (top as { val: number }[]).map(({ val }) => val);
  // Compared with a sorted copy, since sort would otherwise reorder the list under test and prove
  // nothing.
  expect(stars).toEqual([...stars].sort((a, b) => b - a));
  expect(stars).toContain(starsIn(document.historyDungeon));
  // The path is the id of a stage, from which the server finds the battle.
  const { result } = await guest.ask(route.queryGlobalInfo, { type: 'hist', path: 115 });
  expect((result as { mainPower: number }).mainPower).toBeGreaterThan(0);
  expect(result).toHaveProperty('embattle.main_1'); // his heroes can be looked at
  await end();
});
