/*
 * Fights are computed as the server does it and then checked in two ways: replayed in a
 * `FakeFight`, where positions, health and results are read as a player would see them, or passed
 * tick by tick as a `RunningFight`, where the combatants themselves are measured. The replayed
 * fight is kept in `shown`, which `isMelee` asks for its units, so it has to be set before events
 * are filtered. Seeds are fixed throughout, so a failure comes again on the next run. Distances
 * are those of the ground, and ten ticks make a second.
 */
import { afterEach, expect, test } from 'vitest';
import { ActorAct } from '#battle/contracts/actor';
import { UnitAct } from '#battle/contracts/unit';
import { FakeFight } from '#battle/fakeFight';
import { decode } from '#battle/record/decode';
import { type BattleEvent, BtEvent, type EventOf } from '#battle/record/record';
import { groundDistance } from '#battle/unit/geometry';
import { heroes } from '#content/art/figures/heroes';
import { heroNamed } from '#content/tables/cast';
import { isFar } from '#content/tables/fights/ways';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { sum } from '#framework/helpers/lists';
import { table } from '#framework/table';
import { armyOf, sideOf, unitsOf } from './armies.ts';
import { type Chance, chanceOf } from './chance.ts';
import { Combatant } from './combatant.ts';
import { Fight as RunningFight } from './fight.ts';
import type { Fighter } from './fighter.ts';
import { type Fight, simulate } from './simulate.ts';

let shown: FakeFight | undefined;
// Closes the replay even when an expectation has failed halfway, so the next test begins without
// one.
afterEach(() => {
  shown?.close();
  shown = undefined;
});

const side = (army: number, number: 0 | 1) => sideOf([armyOf(army)], number);

/**
 * A refused fight comes back as an object with a `code`; throwing here lets the tests use the
 * result without asking.
 */
function fightOut(attack: Fighter[], defend: Fighter[], seed: number, timeLimit = 60): Fight {
  const fight = simulate(attack, defend, { seed, timeLimit });
  if ('code' in fight) throw new Error('nobody fights');
  return fight;
}

/** A blow for one enemy, which does not go on by itself. */
function isForOne({ effect }: EventOf<typeof BtEvent.damage>): boolean {
  // Effects with a duration are left out: they hurt again later, when the striker may be far away.
  const { target, duration } = table.get('effect', effect ?? 0);
  return target === 110 && !duration;
}

/** … from somebody who has to stand beside him. */
function isMelee(event: BattleEvent): event is EventOf<typeof BtEvent.damage> & { src: number } {
  if (event.evt !== BtEvent.damage || !event.src) return false;
  // Without a fight in `shown` no event counts as melee.
  const unit = shown?.unit(event.src);
  return !!unit && !unit.heroCdata.leadType && isForOne(event);
}

/**
 * How far beyond his reach a blow may still land, since both figures may have moved a little.
 */
const A_STEP = 30;
/**
 * In ticks, so 0.6 seconds.
 */
const A_STEP_TAKES = 6;

/** How many stand in somebody else. */
function crowded(fight: FakeFight): number {
  const units = fight.replay.armies.flatMap(({ unitBySid }) => Object.values(unitBySid));
  const standing = units.filter(
    ({ currAct, hero }) => currAct !== UnitAct.ACT_DEAD && hero.currAct !== ActorAct.ACT_FOLLOW,
  );
  const places = standing.map(({ hero }) => hero.vPos);
  // An ellipse, wider than deep: 40 apart in x and 20 in y gives about 0.67, which is inside.
  // Places are compared as objects, so a figure is not in itself, and a pair counts as two.
  const isIn = (a: Point, b: Point) => a !== b && Math.hypot((a.x - b.x) / 80, (a.y - b.y) / 45) < 1;
  return places.filter((place) => places.some((other) => isIn(place, other))).length;
}

const blades = () =>
  sideOf(
    [
      unitsOf(
        ['guanyu', 'zhangfei', 'xuchu', 'lvbu', 'sunce'].map((name) => heroNamed(name)),
        40,
      ),
    ],
    0,
  );

test.each([1, 2, 3, 4, 5, 6])(
  'whoever is watched strikes somebody within his reach, and ends as the server says: seed %i',
  (seed) => {
    // Odd seeds send the five named heroes, even ones the first army.
    const { battle, left } = fightOut(seed % 2 ? blades() : side(1, 0), side(2, 1), seed);
    const { rounds = [], btInfo } = decode(battle);
    const fight = new FakeFight(battle as never);
    shown = fight;
    let played = 0;
    let blows = 0;
    let entangled = 0;
    fight.watch(60, 1 / 30, () => {
      // Thirty frames make a second, so this sums seconds for each figure: a pair that is
      // entangled for 15 frames adds 1.
      entangled += crowded(fight) / 30;
      // Catches up with the rounds that the player has gone through since the last frame, often
      // none, so that blows are measured while the figures still stand where they struck.
      for (; played < (fight.replay.player?.index ?? 0); played++) {
        for (const { src, tar } of rounds[played].evts.filter(isMelee)) {
          const [striker, struck] = [fight.unit(src), fight.unit(tar)];
          // Below zero within reach; a distance of 150 with a range of 130 leaves 20, which
          // passes.
          const gap = groundDistance(striker.hero.vPos, struck.hero.vPos) - striker.range;
          expect(gap, `${src} strikes ${tar} in round ${rounds[played].id}`).toBeLessThan(A_STEP);
          blows++;
        }
      }
    });
    // Guards the check above, which would also pass if no blow were found.
    expect(blows).toBeGreaterThan(10);
    expect(entangled, 'seconds in somebody else').toBeLessThan(2);
    for (const [sid, hp] of Object.entries(left)) expect(fight.unit(Number(sid)).udata.hp).toBe(hp);

    const events = rounds.flatMap(({ evts }) => evts);
    const dealt: Record<string, number> = {};
    for (const event of events) {
      if (event.evt === BtEvent.damage && event.src) dealt[event.src] = (dealt[event.src] ?? 0) + event.val;
    }
    // The sides can be merged because their numbers do not meet: one counts from 1, the other from
    // 101.
    const totals = { ...btInfo?.att, ...btInfo?.def };
    // Who has dealt nothing is missing from `dealt` and has to have 0 in the totals.
    for (const [sid, { a = 0 }] of Object.entries(totals)) expect(a).toBe(dealt[sid] ?? 0);
  },
);

/** Five of them, each time others. */
function drawTeam(names: readonly string[], chance: Chance, number: 0 | 1): Fighter[] {
  const rest = [...names];
  // Whoever is drawn is taken out of the copy, so a team has nobody twice; it needs at least five
  // names.
  const drawn = Array.from({ length: 5 }, () => rest.splice(Math.floor(chance() * rest.length), 1)[0]);
  return sideOf(
    [
      unitsOf(
        drawn.map((name) => heroNamed(name)),
        40,
      ),
    ],
    number,
  );
}

test('in 200 fights nobody stays in or before somebody else or strikes the air, and few walk through others', () => {
  const melee = heroes.filter((figure) => !isFar(figure)).map(({ id }) => id);
  // With a depth of 80 instead of 45 it also finds who stands right before or behind another: 60
  // apart in y alone is 1.33 by the first and 0.75 by the second.
  const isIn = (a: Point, b: Point, depth = 45) => Math.hypot((a.x - b.x) / 80, (a.y - b.y) / depth) < 1;
  let longest = 0;
  let longestBefore = 0;
  let farthest = 0;
  let crossing = 0;
  for (let seed = 0; seed < 200; seed++) {
    const chance = chanceOf(seed);
    // Both teams draw from one `chance`, so the order of the calls matters, and the same hero may
    // stand on both sides.
    const sides = [drawTeam(melee, chance, 0), drawTeam(melee, chance, 1)];
    const all = sides.flatMap((team, side) => team.map((one) => new Combatant(one, side as 0 | 1)));
    const fight = new RunningFight(all, seed, false);
    const before = new Map<Combatant, Point>();
    let together = new Map<string, number>();
    // 600 ticks are a minute; a fight that is decided ends sooner.
    for (let tick = 0; tick < 600 && fight.outcome === undefined; tick++) {
      fight.pass();
      const { living } = fight;
      const last = fight.account.rounds.at(-1);
      // A tick without events adds no round, and the last one would then be an older one whose
      // blows were measured already.
      for (const event of last?.id === fight.tick ? last.evts : []) {
        if (event.evt !== BtEvent.damage || !isForOne(event)) continue;
        // Looked up in `all`, since the blow may have felled somebody who is no longer in
        // `living`.
        const [striker, struck] = [event.src, event.tar].map((sid) => all.find((one) => one.sid === sid) as Combatant);
        farthest = Math.max(farthest, groundDistance(striker.pos, struck.pos) - striker.unit.atkRng);
      }
      // Standing means not having moved since the last tick, and not being about to leap or make
      // room.
      const standing = living.filter((one) => !one.aside && vec2.equal(one.pos, before.get(one) ?? new vec2()));
      // Comes after `standing`, which needs the old places, and takes copies: `pos` is changed in
      // place, so without them everybody would seem to stand still.
      for (const one of living) before.set(one, one.pos.copy());
      const lastTick = together;
      together = new Map();
      // Counts ticks in a row. A pair found at ticks 10, 11 and 12 reaches 3; if it is missing at
      // 13, the new map lacks it, and at 14 it begins again with 1.
      const goesOn = (what: string): number => {
        together.set(what, (lastTick.get(what) ?? 0) + 1);
        return together.get(what) as number;
      };
      for (const [i, one] of all.entries()) {
        // Takes a pair once and in the same order, which keeps its key the same from tick to tick.
        for (const other of all.slice(i + 1)) {
          const isCrossed = one.isAlive && other.isAlive && isIn(one.pos, other.pos);
          if (standing.includes(one) && standing.includes(other)) {
            if (isCrossed) longest = Math.max(longest, goesOn(`${one.sid} in ${other.sid}`));
            if (isIn(one.pos, other.pos, 80))
              longestBefore = Math.max(longestBefore, goesOn(`${one.sid} ${other.sid}`));
          } else if (isCrossed) crossing++;
        }
      }
    }
  }
  // The first three are the worst of all 200 fights, the last one is an average.
  expect(longest, 'tenths of a second').toBeLessThanOrEqual(A_STEP_TAKES);
  expect(longestBefore, 'tenths of a second before somebody').toBeLessThanOrEqual(2 * A_STEP_TAKES);
  expect(farthest, 'out of reach').toBeLessThan(A_STEP);
  expect(crossing / 200, 'tenths of a second in each fight').toBeLessThan(3);
});

test('a faction makes its own side stronger, whichever that is', () => {
  const health = (names: string[], number: 0 | 1) =>
    sum(
      sideOf(
        [
          unitsOf(
            names.map((name) => heroNamed(name)),
            40,
          ),
        ],
        number,
      ).map(({ hp }) => hp),
    );
  const wu = ['sunquan', 'zhouyu', 'sunce', 'ganning', 'huanggai'];
  const shu = ['liubei', 'guanyu', 'zhangfei', 'zhaoyun', 'machao'];
  for (const number of [0, 1] as const) {
    // Alone, a hero has no companions of his faction, so the sum is the health without their
    // bonus.
    const alone = (names: string[]) => sum(names.map((name) => health([name], number)));
    expect(health(wu, number)).toBe(alone(wu)); // they strike harder
    // Only close to 1.2, because the health of each hero is rounded to whole points.
    expect(health(shu, number) / alone(shu)).toBeCloseTo(1.2);
  }
});

test('watched, skipped at any moment or seen in long frames, it leaves the same', () => {
  const begin = () => {
    // Several replays are opened in this test, and `afterEach` closes just the last.
    shown?.close();
    shown = new FakeFight(decode(fightOut(side(1, 0), side(2, 1), 3).battle));
    return shown;
  };
  const state = ({ replay }: FakeFight) => ({
    units: replay.armies.flatMap(({ unitBySid }) =>
      Object.values(unitBySid).map(({ udata: { sid, hp, sp }, currAct }) => [
        sid,
        hp,
        sp,
        currAct === UnitAct.ACT_DEAD,
      ]),
    ),
    fallen: [replay.getPartnerDeadList(), replay.getUnitDeadList()],
    damage: replay.totalDamage.value,
    result: replay.brief.result,
  });
  const watched = begin();
  watched.watch(60);
  // Read before the next `begin` closes this replay.
  const seen = state(watched);
  // Makes sure that the fight was decided; otherwise two missing results would count as equal
  // below.
  expect(seen.result).toBeOneOf([0, 1]);
  for (const seconds of [0, 0.4, 3, 7.7, 12]) {
    const skipped = begin();
    skipped.watch(seconds);
    skipped.replay.skip();
    expect(state(skipped), `skipped after ${seconds} s`).toEqual(seen);
  }
  const slow = begin();
  // Frames of 0.1 seconds are as long as a whole tick.
  slow.watch(60, 0.1);
  expect(state(slow)).toEqual(seen);
});

/** The share of fights that the attackers win. */
function winsOf(attack: Fighter[], defend: Fighter[], fights = 200): number {
  // Seeds 0 to 199 by default, so the share is the same on each run.
  const seeds = Array.from({ length: fights }, (_, seed) => seed);
  return seeds.filter((seed) => fightOut(attack, defend, seed).win).length / fights;
}

/**
 * Attack and health grow by half, defence stays. Copies are made, so the given fighters remain as
 * they were.
 */
const stronger = (fighters: Fighter[]): Fighter[] =>
  fighters.map((one) => {
    const { phyAtk, magAtk } = one.property;
    const property = { ...one.property, phyAtk: 1.5 * phyAtk, magAtk: 1.5 * magAtk };
    const hp = Math.round(1.5 * one.hp);
    return { ...one, hp, hpMax: hp, property };
  });

test('equals win about as often, and half as much again always wins', () => {
  // The same army on both sides: with 200 fights, between 76 and 124 wins pass.
  expect(Math.abs(winsOf(side(1, 0), side(1, 1)) - 0.5)).toBeLessThan(0.12);
  expect(winsOf(stronger(side(1, 0)), side(1, 1))).toBe(1);
  // Fights that run out of time count here as not won.
  expect(winsOf(side(1, 0), stronger(side(1, 1)))).toBe(0);
});

test('the same seed gives the same fight, and time ends each', () => {
  const [attack, defend] = [side(1, 0), side(2, 1)];
  // Both calls get the same arrays, so a simulation that changed its fighters would show here as
  // well.
  expect(fightOut(attack, defend, 7)).toEqual(fightOut(attack, defend, 7));
  const { battle, win } = fightOut(attack, defend, 7, 3);
  // Three seconds are 30 ticks, and an encoded round begins with its tick. Time running out is no
  // win for the attackers.
  expect([win, battle.isTimeOut, battle.rounds?.at(-1)?.[0]]).toEqual([false, true, 30]);
});

test('who has fallen before stays away', () => {
  // Only the first one comes without health.
  const attack = side(1, 0).map((one, i) => (i ? one : { ...one, hp: 0 }));
  const { battle, left } = fightOut(attack, side(2, 1), 1);
  // He is missing from the armies of the record, but is still listed among what is left, with 0.
  expect(left[attack[0].sid]).toBe(0);
  expect(battle.init.armies?.[0]).toHaveLength(attack.length - 1);
});

test('who cannot fight is refused', () => {
  const [attack, defend] = [side(1, 0), side(2, 1)];
  const crowded = attack.map((one) => ({ ...one, pos: 0 }));
  const fallen = attack.map((one) => ({ ...one, hp: 0 }));
  // Nobody at all, five on one place, only fallen ones, and an army whose numbers, from 101 on,
  // are those of its rivals.
  for (const army of [[], crowded, fallen, defend]) {
    expect(simulate(army, defend, { seed: 1, timeLimit: 60 })).toHaveProperty('code');
  }
});
