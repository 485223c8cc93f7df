/*
 * Checks the tower from two sides: how strong the guards of its floors are, and what the routes
 * for fights and sweeps do to a player's document. The strength tests read the tables and call
 * `fightFor` directly, without changing his climb. The others write a climb into the document, ask
 * the routes, and compare codes, rewards and the bag. In a climb `layers` is the floor to fight
 * next, and `layersMax` is one above the highest cleared.
 */
import { expect, test } from 'vitest';
import type { TowerLine } from '#battle/prelude/tower';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { getArmyPower } from '#hero/properties/power';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { fightFor } from '#server/fight/fightFor';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';

/**
 * The reward is a list of pairs of item and count; made into an object, it can be asked for the
 * souls.
 */
const soulsOf = (line: TowerLine, floor: number): number =>
  Object.fromEntries(table.getFromGroup('killGeneral', line, floor).rewardShow)[itemIds.ITEM_HERO_SOUL];

test('each floor is held by somewhat more than the one below', async () => {
  const { end } = await visitAs('midway');
  for (const line of [1, 2]) {
    const powers = Object.values(table.getGroup('killGeneral', line) ?? {}).map(({ bossArmy }) =>
      bossArmy.reduce((sum, army) => sum + getArmyPower(army), 0),
    );
    // `slice(1)` shifts the list by one, so `powers[i]` is the floor below `power`. Floors of 100
    // and 105 give 1.05.
    const steps = powers.slice(1).map((power, i) => power / powers[i]);
    // The smallest step must exceed 1, so no floor is weaker than or equal to the one below, and
    // the largest must stay under 12 percent.
    expect([powers.length, Math.min(...steps) > 1, Math.max(...steps) < 1.12]).toEqual([200, true, true]);
  }
  await end();
});

test.each<[string, TowerLine]>([
  ['midway', 1],
  ['rich', 1],
  ['rich', 2],
])(
  '%s climbs a few floors more on line %i, and no further',
  async (name, line) => {
    const { server, document, end } = await visitAs(name);
    const player = server.world.players.get(document.userId) as Player;
    const here = document.killGeneral?.[line]?.layers ?? 1;
    const wins = (floor: number) => {
      // Held at 200, the last floor, since 25 floors above his own may lie beyond it.
      const { bossArmy: armies } = table.getFromGroup('killGeneral', line, Math.min(floor, 200));
      const fights = [1, 2, 3].map((seed) => fightFor({ player, both: line > 1 }, { armies }, { seed }));
      return fights.filter((fight) => 'win' in fight && fight.win).length;
    };
    // Where he stands he must win at least once in three; 25 floors higher he must lose at least
    // once.
    expect([wins(here) > 0, wins(here + 25) < 3]).toEqual([true, true]);
    await end();
  },
  60_000,
);

test('a victory pays once and leads one floor up; whoever asks for another floor is refused', async () => {
  const { guest, document, end } = await visitAs('midway');
  document.killGeneral = { 1: { layers: 5, layersMax: 5, count: 0 } };
  const souls = countOf(document, itemIds.ITEM_HERO_SOUL);
  const fight = (layer: number) => guest.ask(route.killGeneralBattle, { id: 1, layer });
  // Floor 6 is refused while he stands at 5. The victory at 5 moves him to 6, so asking for 5
  // again is refused with the same code.
  const [wrong, won, again] = [await fight(6), await fight(5), await fight(5)];
  expect([wrong.code, won.code, again.code]).toEqual([code.KILLGENERAL_NO, 0, code.KILLGENERAL_NO]);
  const { firstRewardShow = [], rewardShow } = table.getFromGroup('killGeneral', 1, 5);
  // The first reward comes along because floor 5 had not been cleared: `layersMax` was 5 as well.
  expect(won.reward).toEqual([...firstRewardShow, ...rewardShow]);
  expect(document.killGeneral[1]).toEqual({ layers: 6, layersMax: 6, count: 0 });
  expect(countOf(document, itemIds.ITEM_HERO_SOUL) - souls).toBe(soulsOf(1, 5));
  await end();
});

test('a defeat costs nothing; the second line needs a second team', async () => {
  const { guest, document, end } = await visitAs('midway');
  document.killGeneral = { 1: { layers: 200, layersMax: 200, count: 0 } };
  const lost = await guest.ask(route.killGeneralBattle, { id: 1, layer: 200 });
  const closed = await guest.ask(route.killGeneralBattle, { id: 2, layer: 1 });
  expect([lost.code, lost.reward, closed.code]).toEqual([0, undefined, code.FAIL]);
  expect(document.killGeneral[1]?.layers).toBe(200);
  await end();
});

test('sweeps are free first, then rise in price until the last one; the next day begins anew', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  const sweep = async () => {
    const before = countOf(document, itemIds.ITEM_DIAMOND);
    const { code: result } = await guest.ask(route.killGeneralSweep, { id: 1 });
    // The price is read from the bag, as diamonds before less diamonds after, so a refused sweep
    // must show 0.
    return [result, before - countOf(document, itemIds.ITEM_DIAMOND)];
  };
  // VIP 3: one for nothing and two for diamonds
  expect([await sweep(), await sweep(), await sweep(), await sweep()]).toEqual([
    [0, 0],
    [0, 25],
    [0, 30],
    [code.TIMES_USED_UP, 0],
  ]);
  now += OneDay;
  expect(await sweep()).toEqual([0, 0]);
  // Without a climb no floor is cleared, so there is nothing to sweep, whatever is left of the
  // day's sweeps.
  document.killGeneral = {};
  expect((await guest.ask(route.killGeneralSweep, { id: 1 })).code).toBe(code.KILLGENERAL_SWEEP_NO);
  await end();
});

test('the board ranks by cleared floors, and a loser learns who has won there with least', async () => {
  const { guest, document, end } = await visitAs('rich');
  const { top } = await guest.ask(route.queryLeaderboard, { board: 'killGeneral_1' });
  const heights = (top as { val: number }[]).map(({ val }) => val);
  expect(heights).toEqual([...heights].sort((a, b) => b - a));
  // His own entry is one less than `layersMax`, which names the floor after the last cleared one.
  expect(heights).toContain((document.killGeneral?.[1]?.layersMax ?? 0) - 1);
  const { result } = await guest.ask(route.queryGlobalInfo, { type: 'kill_1', path: 100 });
  expect((result as { mainPower: number }).mainPower).toBeGreaterThan(0);
  await end();
});
