/** What the server keeps of three eggs and their hammers. */
declare module '#activity/records' {
  interface ActivitySettings {
    /** so many hammers bring the button that breaks all eggs */
    onekey?: number;
  }
}

export interface EggRecord {
  /** hammers */
  hcnt?: number;
  /** by egg, from 0: which are broken */
  egg?: readonly unknown[];
}

/** Of the golden eggs. */
export interface GoldenEggRecord {
  /** by egg, from 0: which are whole */
  egg?: readonly unknown[];
  /** hammers that today's tasks have brought */
  hammerGet?: number;
}

export const GOLD_HAMMER = 20_100;

export const EGGS = 3;

/** Named in place of an egg, it breaks them until no hammer is left. */
export const ALL_EGGS = -1;
