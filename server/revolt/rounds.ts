/**
 * The world boss: when he is fought, and how hard people strike. A round lasts a day, and its last hour is for the results.
 */
import { type ActivityRecord, ActivityState } from '#activity/records';
import { teamPower } from '#content/tables/curves';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { townOf } from '../town/people.ts';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** How he stands in a round. The client hears of it when it asks for the boss. */
    revolt?: Standing;
  }
}

export interface Standing {
  round: number;
  fights: number;
  damage: number;
  /** at his first blow: who grows meanwhile is not asked for more */
  rate?: number;
  claimed: Record<string, number>;
  join: Record<string, number>;
}

// Rounds

const SEASONS = 3;
/** The rest of the day is for the results. */
export const FIGHTING = 23 * OneHour;
/** When the server starts, the fifteenth of two dozen beasts has lost half of its life. */
const BEGUN = 680 * OneMinute;

export interface Round {
  /** counted from 1970 on */
  number: number;
  begin: number;
  isFought: boolean;
}

export const beginBefore = (opened: number): number => Math.floor((opened - BEGUN) / OneMinute) * OneMinute;

/** `opened`: the hour at which the realms were opened is that of the server's start. */
export function roundAt(opened: number, now: number): Round {
  const first = beginBefore(opened) % OneDay;
  const number = Math.floor((now - first) / OneDay);
  const begin = first + number * OneDay;
  return { number, begin, isFought: now < begin + FIGHTING };
}

export const seasonOf = ({ number }: Round): number => 1 + (number % SEASONS);

/** While results are shown they are already those of the next round. */
export function recordOf({ begin, isFought }: Round): ActivityRecord {
  const b = begin + (isFought ? 0 : OneDay);
  const [from, until, end] = [b, b + FIGHTING, b + OneDay].map((time) => time / OneSecond);
  return { b: from, s: until, e: end, state: isFought ? ActivityState.OPEN : ActivityState.SHOW };
}

// Blows

/** What the strongest takes of the first life, and the weakest at least. */
const [MOST, LEAST] = [0.05, 0.025];
/** Half a minute takes so many times a team's power. */
const BLOWS = 5;
/** So long the realm needs for the first one; each further one has a twelfth of its life more. */
export const FIRST_TAKES = 30 * OneMinute;
const GROWS = 1 / 12;

export const bestIn = (zone: number): number => Math.max(...townOf(zone).map(({ level }) => level));
export const firstLife = (zone: number): number => (teamPower(bestIn(zone)) * BLOWS) / MOST;
export const lifeOf = (zone: number, id: number): number => Math.round(firstLife(zone) * (1 + GROWS * (id - 1)));

/** What somebody as strong as he is should do to them. */
export function expectedBlow(zone: number, power: number): number {
  const share = LEAST + (MOST - LEAST) * Math.min(1, power / teamPower(bestIn(zone))) ** 0.5;
  return share * firstLife(zone);
}

/** Not every fight goes well. */
const SURE = 0.8;

/** In which the rewards for damage count. */
export const rateFor = ({ revolt, zoneId, level }: PlayerDocument): number =>
  revolt?.rate ?? Math.round(SURE * expectedBlow(zoneId, teamPower(level)));
