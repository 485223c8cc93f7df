/** What the server keeps of the celestial globe, and what lies round it. */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface Cell {
  reward: ItemCount;
  /** in per cent */
  chance: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity; the row 1 fills the first cell */
    roulette2: Cell;
  }
}

export interface GlobeRecord {
  freeTimes?: number;
  score?: number;
  /** by their thresholds: the chests that are open */
  box?: Readonly<Record<string, unknown>>;
}

type Chest = readonly [threshold: number, reward: readonly ItemCount[]];

export const cellsOf = (activity: number): Cell[] => Object.values(table.getGroup('roulette2', activity) ?? {});
export const chestsOf = (activity: number): readonly Chest[] => getConst(`actScoreBox${activity}`, []);
export const costOf = (activity: number): number => getConst(`actCostId${activity}`, 0);
