/** What the server keeps of the compass, and what it points at. */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface Sector {
  /** 1 to 8, clockwise */
  id: number;
  /** its picture */
  item: string;
  /** the first one is shown */
  rewards: readonly ItemCount[];
  /** its weight */
  clientChance: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    gemRoulette: Sector;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** what a turn costs, and how many are free */
    costId?: number;
    freeTimes?: number;
  }

  interface ActivityRecord {
    /** by sector: what was won already */
    lootInfo?: Readonly<Record<string, unknown>>;
  }
}

export interface CompassRecord {
  /** free turns that are used */
  freeTimes?: number;
}

export const sectorsOf = (activity: number): Sector[] => Object.values(table.getGroup('gemRoulette', activity) ?? {});
