/**
 * The rivals in a camp war. Each step lets one of them heal, move up, or attack what lies next to him. Only fights with a
 * player in them are fought; the others are reckoned from power and health.
 */
import { clamp } from '#framework/helpers/numbers';
import { OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { CAMP, type Place, TileType } from '#modes/war/records';
import { FULL, hasWay, isAt, leastHealth, protectedUntil, tileAt } from '#modes/war/rules';
import { pick } from '../fight/chance.ts';
import {
  beatDefender,
  beatGarrison,
  beginClash,
  bonusesFor,
  canBeAttacked,
  defendersOf,
  frontOf,
  garrisonAt,
  inspire,
  type Member,
  moveTo,
  placeOf,
  settleClashes,
  targetsFrom,
  type War,
  waysFor,
} from './war.ts';

/** From one step to the next: while somebody looks, and while nobody does. */
export const PACE = { seen: 2 * OneSecond, unseen: 10 * OneSecond };
/** A fight takes so long at least, and at most so much longer. */
const [FIGHT, LONGER] = [8 * OneSecond, 6 * OneSecond];
/** Whoever plays is left alone for so long after a fight with a rival. */
const PEACE = 3 * OneHour;
export const INSPIRATION = 30 * OneMinute;
const [ENCOURAGES, MOST_BY_RIVALS] = [0.004, 5];
const COMPANY = 0.92;
/** They fight all day: so nobody who comes for five fights is left far behind. */
const MERIT = 0.2;

/** What garrisons are worth against a rival, by type of the tile, as parts of the usual power in this war. */
const GARRISONS: Record<number, number> = { [TileType.FIELD]: 2.6, [TileType.OUTPOST]: 5, [TileType.BASE]: 30 };
/** The deeper in the enemy's land, the better they know the ground. */
const DEEPER = 0.05;
const MIDDLE = 7;

/** Rows between the middle and this tile, in the land that the enemy's camp began with. */
const depthOf = (camp: number, { row }: Place): number => Math.max(0, camp === CAMP.BLUE ? MIDDLE - row : row - MIDDLE);

/** For whom a rival may look. A player hears of it: `challenge` fights with him. */
export interface Hands {
  usualPower: number;
  challenge(war: War, rival: Member, player: Member, now: number): void;
}

/** They like company: so much of the front stays open to whoever comes. */
function moveUp(war: War, member: Member): void {
  const free = frontOf(war, member.camp).filter((place) => {
    const { length } = defendersOf(war, place);
    return length < (tileAt(place).defendNum ?? 0) && !(member.place && isAt(member.place, place));
  });
  const camps = free.filter((place) => defendersOf(war, place).length);
  const goals = camps.length && war.chance() < COMPANY ? camps : free;
  if (!goals.length) return;
  const goal = pick(goals, war.chance);
  if (hasWay(waysFor(war, member.camp), placeOf(member), goal)) moveTo(war, member, goal);
}

function targetsOf(war: War, member: Member, now: number): readonly Place[] {
  const targets = targetsFrom(war, member.camp, placeOf(member));
  return now < protectedUntil(war.begin) ? targets.filter((place) => !tileAt(place).protect) : targets;
}

const forceOf = (war: War, { camp, power, health }: Member, now: number): number => {
  const { attack, defence, health: more } = bonusesFor(war, camp, now);
  return power * (0.4 + 0.006 * health) * (1 + attack) * (1 + defence) * (1 + more);
};

/** Victory costs the more, the harder it was. */
const wound = (member: Member, odds: number): void => {
  member.health = Math.max(1, member.health * (1 - clamp(0.45 / odds, 0.1, 0.9)));
};

function fightDefender(war: War, rival: Member, defender: Member, now: number): void {
  const odds = ((0.8 + 0.4 * war.chance()) * forceOf(war, rival, now)) / forceOf(war, defender, now);
  const [winner, loser] = odds > 1 ? [rival, defender] : [defender, rival];
  wound(winner, Math.max(odds, 1 / odds));
  loser.health = 10;
  winner.merit += MERIT;
  if (winner === rival) beatDefender(war, winner, loser, now);
  else moveTo(war, loser);
}

function fightGarrison(war: War, rival: Member, place: Place, usualPower: number, now: number): void {
  const { left, damage } = garrisonAt(war, place);
  const { type } = tileAt(place);
  const toughness = usualPower * GARRISONS[type] * (1 + DEEPER * depthOf(rival.camp, place));
  const blow = ((0.8 + 0.4 * war.chance()) * 100 * forceOf(war, rival, now)) / toughness;
  const units = Object.keys(left).length ? Object.keys(left) : ['1', '2', '3', '4', '5'];
  for (const unit of units) left[unit] = clamp((left[unit] ?? 100) - blow, 0, 100);
  damage[rival.id] ??= { damage: 0, camp: rival.camp };
  damage[rival.id].damage += Math.round(rival.power * 1.5);
  wound(rival, blow / 60);
  rival.merit += MERIT;
  if (units.every((unit) => left[unit] <= 0)) beatGarrison(war, rival, place, now);
}

function attack(war: War, rival: Member, place: Place, hands: Hands, now: number): void {
  const until = now + FIGHT + war.chance() * LONGER;
  const settle = () => {
    if (!canBeAttacked(war, rival.camp, place)) return;
    const defenders = defendersOf(war, place);
    const free = defenders.filter(({ heroes, attackTime = 0 }) => !heroes || until - attackTime > PEACE);
    if (free.length) {
      const defender = pick(free, war.chance);
      if (defender.heroes) hands.challenge(war, rival, defender, until);
      else fightDefender(war, rival, defender, until);
    } else if (!defenders.length) fightGarrison(war, rival, place, hands.usualPower, until);
  };
  beginClash(war, { place, camp: rival.camp, until, settle });
}

function act(war: War, rivals: readonly Member[], hands: Hands, now: number): void {
  const rival = pick(rivals, war.chance);
  const state = war.map.campDict[rival.camp];
  const held = now < (state.inspireTime ?? 0) ? (state.inspireNum ?? 0) : 0;
  if (state.revenge && held < MOST_BY_RIVALS && war.chance() < ENCOURAGES) inspire(war, rival.camp, now, INSPIRATION);
  const targets = targetsOf(war, rival, now);
  if (rival.health < leastHealth()) rival.health = FULL;
  else if (targets.length) attack(war, rival, pick(targets, war.chance), hands, now);
  else moveUp(war, rival);
}

/** Lets them do what they have done up to then. `rests`: a truce. */
export function letFight(war: War, until: number, pace: number, rests: (time: number) => boolean, hands: Hands): void {
  const rivals = [...war.members.values()].filter(({ heroes }) => !heroes);
  while (!war.over && war.time + pace <= until) {
    war.time += pace;
    settleClashes(war, war.time);
    if (!war.over && !rests(war.time)) act(war, rivals, hands, war.time);
  }
}
