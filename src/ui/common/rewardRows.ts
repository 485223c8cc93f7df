/** Rows of the tables from which awards come. */
import type { ItemCount } from '../rows/items.ts';

/** What a reward id stands for. */
export type RewardRow =
  /** all of it */
  | { id: number; type: 1; award: readonly ItemCount[] }
  /** one of several lists */
  | { id: number; type: 2 | 3; award: readonly (readonly ItemCount[])[] }
  /** multiples of what the player's level is worth */
  | { id: number; type: 4; award: readonly ItemCount[] }
  /** another reward for each range of levels, lowest first */
  | { id: number; type: 5; award?: readonly (readonly [lowestLevel: number, rewardId: number])[] };

/**
 * A level of the player. Features that read more fields add them:
 *
 *     declare module '#ui/common/rewardRows' {
 *       interface XpRow { exp: number }
 *     }
 */
export interface XpRow {
  /** what one share of gold, lord's and hero's experience is worth */
  coin_level: number;
  Xp_level: number;
  heroXp_level: number;
}

declare module '#framework/tables' {
  interface Tables {
    reward: RewardRow;
    xp: XpRow;
  }
}

declare module '#ui/rows/items' {
  interface ItemRow {
    /** the largest count that one stack shows; 0 or nothing is any */
    maxStack?: number;
  }
}
