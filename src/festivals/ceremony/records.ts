/** The tiers of a ceremony, and what the server keeps of it. */
import type { ItemCount } from '#ui/rows/items';

export interface Tier {
  id: number;
  /** its name */
  stage: string;
  /** what it takes, in words */
  desc: string;
  /** against that of the others */
  chance: number;
  quality: number;
  /** digits in their places */
  rightCnt: number;
  reward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    goodLuck: Tier;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** of a draw: one thing, or several */
    cost?: ItemCount | readonly ItemCount[];
  }
}

export interface CeremonyRecord {
  score?: number;
}
