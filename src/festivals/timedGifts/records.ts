/**
 * Gifts for money that are offered to one player for some hours. Those of the first kind come by themselves, with the
 * player's level; those of the second are asked for when something great has happened.
 */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** Names of their tables, and of what the player's document holds of them. */
export type GiftKey = 'limitTimeReward' | 'eventTimeLimitGift';

export interface GiftRecord {
  /** until when it is sold, in milliseconds */
  ts: number;
  /** it was bought */
  isComplete?: number;
  isClaim?: number;
}

export interface GiftRow {
  id: number;
  /** the highest one greets first; the lowest stands first */
  level: number;
  name: string;
  desc: string;
  /** rows of "pay" */
  rid: readonly number[];
  /** a row of "reward" */
  reward: number;
  /** how long it is offered */
  hours: number;
  /** it comes by itself with this level of the player */
  from?: number;
}

declare module '#framework/tables' {
  interface Tables {
    limitTimeReward: GiftRow;
    eventTimeLimitGift: GiftRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    limitTimeReward?: Record<string, GiftRecord>;
    eventTimeLimitGift?: Record<string, GiftRecord>;
  }
  interface Requests {
    'game.handler.createEventTimeLimit': { ask: { id: number }; reply: object };
    'game.handler.claimLimitTimeReward': { ask: { id: number }; reply: { reward?: ItemCount[] } };
  }
}

export const rowOf = (key: GiftKey, id: number): GiftRow | null => table.get(key, id, null);

/** Bought, and its reward waits, whatever the time is. */
export const isWaiting = ({ isComplete, isClaim }: GiftRecord): boolean => !!isComplete && !isClaim;

/** It can still be bought. */
export const isRunning = ({ ts, isComplete, isClaim }: GiftRecord, now: number): boolean =>
  !isComplete && !isClaim && now < ts;
