/*
 * Plays whole fights through `fightFor` and checks what comes back: the result's own numbers, and
 * the armies decoded from its battle record. All tests share one world and the players made in it.
 * Fights go through `fought`, which fixes the seed, so that each run sees the same outcome; where
 * a refusal is expected, `fightFor` is called directly and its `code` checked.
 */
import { expect, test } from 'vitest';
import { decode } from '#battle/record/decode';
import { armiesOf } from '#battle/record/record';
import { sum } from '#framework/helpers/lists';
import { getArmyPower } from '#hero/properties/power';
import { unitOf } from '#ui/rows/items';
import { type Player, World } from '../world.ts';
import { armyOf } from './armies.ts';
import { type FightResult, fightFor } from './fightFor.ts';

const world = new World();
const playerOf = (name: string) => world.playerOf(world.account(name), '1') as Player;
const [player, rich] = ['midway', 'rich'].map(playerOf);

function fought(...[attack, defend, wishes]: Parameters<typeof fightFor>): FightResult {
  // `wishes` is spread last, so a test's own seed replaces the 1.
  const fight = fightFor(attack, defend, { seed: 1, ...wishes });
  if ('code' in fight) throw new Error('nobody fights');
  return fight;
}

/**
 * Decoding gets a copy, so the same result can be read more than once.
 */
const sidesOf = ({ battle }: FightResult) => armiesOf(decode(structuredClone(battle)));
const health = (fight: FightResult, side: 0 | 1) => sum(sidesOf(fight)[side].map(({ hp }) => hp));

test('a garrison keeps its wounds from fight to fight, until nobody is left', () => {
  const garrison = { armies: [2], lift: () => ({ health: 1, attack: 0.5 }) };
  let last = fought({ armies: [1] }, garrison, { timeLimit: 12 });
  // What the garrison starts with less what it loses is what the next fight must begin with.
  let expected = health(last, 1) - last.damage;
  expect(last.win).toBe(false);
  while (!last.win) {
    last = fought({ armies: [1] }, { ...garrison, left: last.left.defend }, { timeLimit: 12 });
    expect(health(last, 1) / expected).toBeCloseTo(1, 2);
    expected -= last.damage;
  }
  // The fallen are listed with 0 rather than left out, also those who fell in an earlier fight.
  expect(Object.values(last.left.defend)).toEqual([0, 0, 0, 0, 0]);
  // Fighters without health are dropped before the fight, which leaves this side empty.
  expect(fightFor({ player }, { ...garrison, left: last.left.defend })).toHaveProperty('code');
});

test('a blessing lifts those whom it is meant for, and wins a fight that is lost without it', () => {
  const { country } = unitOf(armyOf(1)[0].hid);
  const blessed = {
    armies: [1],
    lift: (unit: { country?: number }) => (unit.country === country ? { health: 0.5 } : {}),
  };
  const [[plain], [lifted]] = [{ armies: [1] }, blessed].map((attack) => sidesOf(fought(attack, { armies: [2] })));
  // In percent of the plain hero's health: a lift of 0.5 gives 150, none gives 100.
  const growth = lifted.map(({ hpMax }, i) => Math.round((100 * hpMax) / plain[i].hpMax));
  expect(growth).toEqual(plain.map(({ hid }) => (unitOf(hid).country === country ? 150 : 100)));

  const rival = { armies: [1], lift: () => ({ attack: 0.2, health: 0.2 }) };
  // How many of five seeds are won, so that one lucky fight decides nothing.
  const winsWith = (attack: number) =>
    [1, 2, 3, 4, 5].filter((seed) => fought({ armies: [1], lift: () => ({ attack }) }, rival, { seed }).win).length;
  expect([winsWith(0), winsWith(2)]).toEqual([0, 5]);
});

test('an army that has grown with the world is as strong as it is said to be', () => {
  const powers = armyOf(1, [2, 30]).map(({ property }) => property.power);
  expect(sum(powers)).toBe(getArmyPower(1, 2, 30));
  const [, defenders] = sidesOf(fought({ player }, { armies: [1], world: [2, 30] }));
  expect(defenders.map(({ level }) => level)).toEqual([30, 30, 30, 30, 30]);
});

test('players fight side by side, and the record tells whose heroes are whose', () => {
  const fight = fought({ players: [player, rich] }, { player: playerOf('somebody'), both: true });
  const teamOf = (who: Player) => fight.battle.teamInfo?.[who.document.userId] ?? [];
  const [attackers] = sidesOf(fight);
  const places = (who: Player) => attackers.filter(({ sid }) => teamOf(who).includes(sid)).map(({ pos }) => pos);
  // The first player's team takes places 0 to 4, the second's those from 5 on.
  expect(places(player).every((pos) => pos < 5)).toBe(true);
  expect(places(player).length + places(rich).length).toBe(attackers.length);
  // A side has ten places at most, too few for three teams.
  expect(fightFor({ players: [player, rich, player] }, { player })).toHaveProperty('code');
});

test('whoever comes has half a minute with a boss, who loses what they are told, down to the last point', () => {
  for (const who of [player, rich]) {
    const life = { hp: 900_000_001, hpMax: 2_000_000_000 };
    // The order matters: each fight takes its damage off `life`, and the next one starts from
    // there.
    const lengths = [1, 2, 3, 4, 5].map((seed) => {
      const fight = fought({ player: who }, { armies: [1], life, bearable: 30 }, { seed });
      expect(health(fight, 1)).toBe(life.hp);
      expect([fight.win, fight.damage > 0]).toEqual([false, true]);
      life.hp -= fight.damage;
      // Ten ticks are a second: a last round at tick 300 gives 30.
      return (fight.battle.rounds?.at(-1)?.[0] ?? 0) / 10;
    });
    expect(Math.min(...lengths)).toBeGreaterThan(20);
    // Well below the default limit of 60 seconds, so the attackers have fallen and time has not
    // run out.
    expect(Math.max(...lengths)).toBeLessThan(40);
    const last = fought({ player: who }, { armies: [1], life: { ...life, hp: 7 }, bearable: 30 });
    // A blow counts only for the health it still finds, so the damage is 7 however hard he is hit.
    expect([last.win, last.damage]).toEqual([true, 7]);
  }
});
