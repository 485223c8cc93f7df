/** Rewards of days gone by, which the player has missed and can buy back. */
import type { ItemCount } from '#ui/rows/items';

export interface Missed {
  /** for how many days */
  day: number;
  /** how often in all */
  cnt: number;
  /** by item */
  reward: Record<string, number>;
  cost: Record<string, number>;
}

declare module '#framework/tables' {
  interface Tables {
    recall: { name: string };
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by row of the table "recall" */
    recall?: Record<string, Missed>;
  }
  interface Requests {
    /** Without a key all of it. */
    'game.handler.claimRecallReward': { ask: { key?: string }; reply: { reward?: ItemCount[] } };
  }
}
