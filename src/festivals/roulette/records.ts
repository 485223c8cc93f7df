/**
 * Two drums between chests: what lies there, what a beat takes and brings.
 *
 * @namespace campaign
 */
import type { ItemCount } from '#ui/rows/items';

export enum ROULETTE_TYPE {
  NORMAL = 1,
  SENIOR = 2,
}

/** Tabs of the mall. */
export enum ROULETTE_MALL {
  SCORE,
  NORMAL,
  HIGHER,
}

/** What a free beat is, by drum. */
export const ROULETTE_FREE_ITEM: Readonly<Record<ROULETTE_TYPE, number>> = { 1: 1002, 2: 1003 };
export const ROULETTE_SCORE = 103;
export const ROULETTE_COIN = 104;

export interface RouletteCell {
  id: number;
  reward: ItemCount;
  /** against those of the others */
  weight: number;
}

/** Entries by points say which rewards have been exchanged. */
export interface RouletteRecord {
  /** when the next free beat comes, in milliseconds */
  ts?: number;
  /** free beats that were used today */
  idx?: number;
  [points: string]: unknown;
}

declare module '#framework/tables' {
  interface Tables {
    /** by drum */
    roulette: RouletteCell;
  }
}
