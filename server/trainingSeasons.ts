/** Seasons of the training ladders, and whom they deal to a player: people of his realm, who are only ids until they are seen. */
import { clamp } from '#framework/helpers/numbers';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay } from '#framework/time/serverTime';
import {
  LADDERS,
  type LadderKind,
  type LadderRecord,
  ladderKeys,
  lastSeasonOf,
  type Rival,
  TREASURE,
} from '#modes/training/ladders';
import { ladderPasts } from './accounts/trainingLadders.ts';
import { type Chance, chanceOf } from './fight/chance.ts';
import { isFeatureOpen } from './opening.ts';
import { roundAt } from './seasons.ts';
import { rivalsOf } from './town/people.ts';

const SEASON = 14 * OneDay;
/** With which everybody begins. */
const BEGIN = 1000;
const POINTS = 30;

type Season = Pick<LadderRecord, 'season' | 'endTime'> & { begin: number };

/** Of a realm that was opened then. After the last kind of spoils the first one comes again. */
export function seasonAt(openTime: number, type: LadderKind, now: number): Season {
  const { passed, begin, end } = roundAt(openTime, SEASON, now);
  return { season: (passed % lastSeasonOf(type)) + 1, begin, endTime: end };
}

export const pointsFor = (wins: number): number => BEGIN + POINTS * wins;

/** Victories a day of the most diligent. */
const DILIGENT = 4;
const BEST = 100;

/** Who is strong or diligent wins more. */
export function pointsOf(id: string, level: number, type: LadderKind, begin: number, now: number): number {
  const diligence = chanceOf(Number(id) * LADDERS.length + type)();
  const share = (diligence + clamp(level / BEST, 0, 1)) / 2;
  return pointsFor(Math.floor((DILIGENT * share * (now - begin)) / OneDay));
}

// Opponents

/** From somewhat stronger to clearly weaker: parts of the player's level. */
const RAIDED = [1.04, 0.96, 0.86];
const BOARDED = [1.04, 1, 0.96, 0.93, 0.9, 0.86];
/** One of so many who are nearest. */
const ROOM = 10;

/** Others than before. */
export function deal(
  { userId, zoneId, level, openTime }: PlayerDocument,
  type: LadderKind,
  now: number,
  chance: Chance = chanceOf(Number(userId) + type),
  before: object = {},
): Record<string, Rival> {
  const rivals = rivalsOf(zoneId);
  const { begin } = seasonAt(openTime, type, now);
  const dealt: Record<string, Rival> = {};
  for (const part of type === TREASURE ? BOARDED : RAIDED) {
    const distance = (rival: { level: number }) => Math.abs(rival.level - part * level);
    const others = rivals.filter(({ id }) => !(id in before || id in dealt));
    const near = others.sort((a, b) => distance(a) - distance(b)).slice(0, ROOM);
    const rival = near[Math.floor(chance() * near.length)];
    dealt[rival.id] = { score: pointsOf(rival.id, rival.level, type, begin, now) };
  }
  return dealt;
}

export const mayClimb = (document: PlayerDocument, type: LadderKind): boolean =>
  isFeatureOpen(ladderKeys[type], document);

/** Nobody is dealt until the ladder is open: he would be too weak by then. */
export function freshLadder(document: PlayerDocument, type: LadderKind, now: number): LadderRecord {
  const { season, endTime } = seasonAt(document.openTime, type, now);
  const enemyDict = mayClimb(document, type) ? deal(document, type, now) : {};
  return { season, endTime, winNum: 0, enemyDict, freeCliamsDict: {}, privilegeCliamsDict: {} };
}

/** As a player comes to them for the first time. */
export function firstLadders(document: PlayerDocument, now: number): NonNullable<PlayerDocument['training']> {
  const training: PlayerDocument['training'] = {};
  for (const type of LADDERS) {
    const ladder = freshLadder(document, type, now);
    const { wins = 0, claimed = 0, beaten = 0 } = ladderPasts[document.userId]?.[type] ?? {};
    for (const rival of Object.values(ladder.enemyDict).slice(0, beaten)) rival.dead = 1;
    const freeCliamsDict = Object.fromEntries(Array.from({ length: claimed }, (_, i) => [i + 1, 1]));
    training[type] = { ...ladder, winNum: wins, freeCliamsDict };
  }
  return training;
}
