/**
 * How far a rune rises when others are fed to it. The server works it out the same way.
 *
 * @namespace runic
 */
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemRow } from '#ui/rows/items';

declare module '#framework/tables' {
  interface Tables {
    /** by quality and level: the experience to the next level; none on the last one */
    treasureUp: { cost?: number };
  }
}

declare module '#ui/rows/items' {
  interface ItemRow {
    /** what it gives to a rune that it is fed to */
    exp?: number;
  }
}

/** The simplest food. What a rune has eaten comes back in it, and its sources are shown to whoever lacks some. */
export const RUNICC_FROMID = 1010001;

interface Grown {
  cdata?: ItemRow | null;
  level?: number;
  exp?: number;
}

/** A rune without a level is on its first. */
export const levelOf = ({ level }: Grown): number => level || 1;

export const costOf = (quality: number, level: number): number =>
  table.getFromGroup('treasureUp', quality, level, null)?.cost ?? 0;

/** What is left beyond the last level is lost. */
export function growTo(quality: number, from: number, exp: number, add: number): { level: number; exp: number } {
  let [level, left] = [from, exp + add];
  for (let cost = costOf(quality, level); cost && left >= cost; cost = costOf(quality, level)) {
    left -= cost;
    level++;
  }
  return { level, exp: costOf(quality, level) ? left : 0 };
}

export const getToLevel = (quality: number, level: number, exp: number, add: number): number =>
  growTo(quality, level, exp, add).level;

/** What it still lacks. */
export function getToFullLevelExp(quality: number, from: number, exp: number): number {
  let lacking = -exp;
  for (let level = from, cost = costOf(quality, level); cost; cost = costOf(quality, ++level)) lacking += cost;
  return lacking;
}

/** What it gives: its own worth, and most of what has been fed to it. */
export function foodExp(food: Grown): number {
  const { quality = 0, exp = 0 } = food.cdata ?? {};
  let invested = food.exp ?? 0;
  for (let level = 1; level < levelOf(food); level++) invested += costOf(quality, level);
  return exp + Math.floor(exact(invested * getConst('TREASURE_RETURN_RATE', 0.9)));
}
