/**
 * What players do, told once where it is done. Tasks, titles and achievements count it:
 *
 *     did(document, 'stage');                                              // where it happens
 *     countDeeds('routine', (document, deed, times) => …);                 // who counts it
 */
import type { PlayerDocument } from '#framework/protocol';

export type Deed =
  /** anything at all: after each request */
  | 'asked'
  /** he came on this day */
  | 'day'
  /** a boss was challenged, whoever won */
  | 'fight'
  | 'stage'
  /** a floor of the tower was fought for or swept */
  | 'tower'
  /** a stage on the way to a hero was won */
  | 'ladder'
  /** somebody was challenged in an arena */
  | 'arena'
  /** a guard of the maze was beaten */
  | 'maze'
  /** the world boss was struck */
  | 'revolt'
  /** a daily dungeon was fought or swept */
  | 'dungeon'
  /** somebody, or a garrison, was fought in the camp war */
  | 'war'
  | 'idleLoot'
  | 'fastLoot'
  | 'heroLevel'
  | 'heroStar'
  | 'skillLevel'
  | 'enhance'
  | 'recruit'
  | 'levy'
  | 'callUp'
  | 'visit'
  | 'buy'
  | 'refreshShop'
  | 'recharge'
  | 'sign';

type Count = (document: PlayerDocument, deed: Deed, times: number) => void;

const counters = new Map<string, Count>();

export function countDeeds(name: string, count: Count): void {
  counters.set(name, count);
}

export function did(document: PlayerDocument, deed: Deed, times = 1): void {
  for (const count of counters.values()) count(document, deed, times);
}
