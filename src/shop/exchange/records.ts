/** What is exchanged for diamonds, and what the server keeps of it. */
import type { ItemCount } from '#ui/rows/items';

export interface ExchangeRow {
  /** 1 gold, 2 experience for heroes */
  id: number;
  item: number;
  /** diamonds, by how often it was done today; it begins with free ones, and the last price goes on */
  cost: readonly number[];
  /** times the yield, in the same order */
  extra: readonly number[];
  /** seconds until a free one is back */
  freeCd?: number;
}

export interface ExchangeCounts {
  freeCount: number;
  exchangeCount: number;
  /** when the last free one was taken; 0 is never */
  lastTime: number;
}

interface ExchangeRecord {
  cost: number;
  /** what came in */
  profit: number;
  /** so many times as much as usual */
  crit: number;
  ts: number;
}

/** What one exchange has brought. */
export interface Exchanged extends ExchangeRecord {
  /** row of "exchange" */
  type: number;
}

declare module '#framework/tables' {
  interface Tables {
    exchange: ExchangeRow;
  }
}

declare module '#ui/common/rewardRows' {
  interface XpRow {
    /** what one exchange yields */
    coin: number;
    heroXp: number;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    exchange?: Record<string, { record?: Record<string, ExchangeRecord> }>;
  }
  interface TodayRecords {
    exchange?: Record<string, Partial<ExchangeCounts>>;
  }
  interface Requests {
    'game.handler.exchange': { ask: { id: ExchangeId; count: number }; reply: { reward?: ItemCount[] } };
  }
}

/** The entry of a list by how often something was done; the last one goes on. */
export const atCount = (list: readonly number[], count: number): number => list[Math.min(count, list.length - 1)] ?? 0;

/** So many exchanges of a day cost nothing. */
export function freeOf({ cost }: Pick<ExchangeRow, 'cost'>): number {
  const first = cost.findIndex(Boolean);
  return first < 0 ? cost.length : first;
}

/** By id: which fields of the tables "benifit" and "xp" say how often, how much, and how much more. */
export const yields = {
  1: { limit: 'coinBuy', plus: 'coinPlus', base: 'coin' },
  2: { limit: 'heroBuy', plus: 'heroPlus', base: 'heroXp' },
} as const;

export type ExchangeId = keyof typeof yields;
