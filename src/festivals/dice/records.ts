/** What the server keeps of the walk, and what lies on the board. */
import type { ItemCount } from '#ui/rows/items';

export interface Square {
  /** from 1; the hero sets out on 0 */
  pos: number;
  fixedReward?: readonly ItemCount[];
  event?: number;
}

/** `event` of a square without a gift. */
export const SPECIAL = 4;

/** The last one of a lap. */
export const LAST = 22;

declare module '#framework/tables' {
  interface Tables {
    /** by lap */
    park: Square;
    porkPreViewAward: { lap: number; fixedReward: readonly ItemCount[] };
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** the activity whose quests bring dice */
    quest?: number;
  }
}

export interface DiceRecord {
  pos?: number;
  lap?: number;
  freeTimes?: number;
}
