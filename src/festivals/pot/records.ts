/** The places round the cauldron, and what the server tells of it. */
import type { Announcement } from '#social/banners/records';
import type { ItemCount } from '#ui/rows/items';

export interface PotSlot {
  /** from 1 */
  id: number;
  /** against that of the others */
  weight: number;
  /** the grade of a share, from 1 */
  lucky?: number;
  /** what lies there otherwise */
  reward?: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity: rounds, and their slots */
    rotaryDraw: Readonly<Record<string, PotSlot>>;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** what is in the cauldron, by round */
    coins?: readonly number[];
    /** which share of it a grade takes */
    ratio?: readonly number[];
  }
}

export interface PotPost {
  /** who had a share, the last one first */
  logs: readonly Announcement[];
  /** from 1 */
  round: number;
  /** what is in it */
  num: number;
}

/** The field of replies and pushes. */
export const POT = 'rotaryDraw';
export const potChannel = (activity: number): string => `${POT}${activity}`;
