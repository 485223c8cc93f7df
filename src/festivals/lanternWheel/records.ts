/** Twelve lanterns round the moon: what hangs in them, and what the server keeps. */
import type { ItemCount } from '#ui/rows/items';

export interface Lantern {
  id: number;
  /** its first pair hangs there */
  rewards: readonly ItemCount[];
  /** against those of the others */
  weight: number;
}

/** Opens when so many have been lit. */
export interface LanternChest {
  id: number;
  progress: number;
  rewards: readonly ItemCount[];
}

export interface WheelRecord {
  /** so many were lit */
  cnt?: number;
  /** chests that have been opened */
  claim?: Readonly<Record<string, unknown>>;
  /** when the free turn was taken; 0 while it waits */
  t?: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** both by activity */
    lanternFestivalTurntable: Lantern;
    lanternFestivalScore: LanternChest;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** what one turn takes, and ten at once */
    cost1?: readonly ItemCount[];
    cost10?: readonly ItemCount[];
  }
}

/** Its channel, the field in which the lucky are told, and where their log is kept. */
export const LUCK = 'lanternR';

export const isWaiting = ({ id, progress }: LanternChest, { cnt = 0, claim = {} }: WheelRecord): boolean =>
  progress <= cnt && !claim[id];
