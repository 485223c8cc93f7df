/** Rows of the subscription cards, and what the server keeps of them. */
import { OneDay, OneMinute } from '#framework/time/serverTime';
import type { ItemCount } from '#ui/rows/items';

/** A subscription card. */
export interface CardRow {
  id: number;
  name: string;
  /** one period; `LASTING` and more is for good */
  days: number;
  /** rows of "pay" that buy it */
  rid: readonly number[];
  /** what comes with each purchase, and with the first one on top */
  rewardNow: readonly ItemCount[];
  rewardFirst?: readonly ItemCount[];
  /** what it brings every day, or on each day of its period */
  rewardDay?: readonly ItemCount[];
  newRewardDay?: readonly (readonly ItemCount[])[];
  /** one batch of a card whose gifts pile up */
  claimReward?: readonly ItemCount[];
  /** its price as a picture */
  priceIm?: string;
  banner?: string;
  icon?: string;
}

/** What a card asks of its holder on the way, with a gift for each. */
interface ExploreRow {
  id: number;
  count: number;
  desc: string;
  fixedReward: readonly ItemCount[];
}

/** Days of a card that never runs out. */
export const LASTING = 10_000;

/** The type of the cards' rows in "pay". */
export const CARD = 2;

/** Whose gifts pile up until they are taken. */
export const EXPLORE_CARD = 7;
export const COLLEGE_CARD = 16;
export const PILING: readonly number[] = [EXPLORE_CARD, COLLEGE_CARD];

/** The feature that each privilege card belongs to: it is for sale once that is open. */
export const FEATURES: Readonly<Record<number, string>> = {
  15: 'hegemony',
  17: 'trail',
  18: 'rob2',
  19: 'rob',
  21: 'trail',
  22: 'rob2',
  23: 'rob',
};

/**
 * The player's clock is behind the server's by as long as its answer was on the way, and a card that he has just bought
 * would begin in his future. A day begins so much earlier for both.
 */
const LATE = OneMinute;

/** The moment by which days of a card are counted. */
const reckoned = (endTime: number, now: number): number => Math.max(now, Math.min(now + LATE, endTime - 1));

/** Days that a card still has, today included. */
export const daysOfCard = (endTime: number, now: number): number =>
  Math.max(0, Math.ceil((endTime - reckoned(endTime, now)) / OneDay));

/**
 * Which day of its period a card is in, from 1, and nothing for one that does not run. Who renews a card early begins his
 * next period when this one ends.
 */
export function dayOfPeriod(days: number | undefined, endTime: number | undefined, now: number): number | undefined {
  if (!days || !(days > 0) || !endTime || now > endTime) return undefined;
  const period = days * OneDay;
  const moment = reckoned(endTime, now);
  const begin = endTime - Math.ceil((endTime - moment) / period) * period;
  return Math.floor((moment - begin) / OneDay) + 1;
}

declare module '#framework/tables' {
  interface Tables {
    card: CardRow;
    questExplore: ExploreRow;
  }
}

declare module '#ui/costs/prices' {
  interface PayRow {
    /** the price before a discount */
    origin?: number;
  }
}

declare module '#framework/protocol' {
  interface Counters {
    /** by card: gifts that wait */
    cardRwardNum?: Record<string, number>;
  }
  interface PlayerDocument {
    /** progress of each quest of the explore card, negative once its gift is taken */
    questExplore?: Record<string, number[]>;
  }
  interface Requests {
    'game.handler.claimCard': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimQuestByExplore': { ask: { id: number }; reply: { reward?: ItemCount[] } };
  }
}
