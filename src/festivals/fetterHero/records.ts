/** Heroes for whoever has recharged enough: one is chosen, for good. */
declare module '#activity/records' {
  interface ActivitySettings {
    /** the sum that it takes */
    recharge?: number;
    /** who can be chosen: items */
    hids?: readonly number[];
    /** all of them, without a choice */
    all?: boolean;
  }
}

export interface HeroRecord {
  /** what has been recharged */
  count?: number;
  /** which reward waits; whoever has none keeps to the sum */
  claim?: Record<string, number>;
  claimed?: number;
}
