import type { AnySource } from '#framework/values/dataSource';

/** What a hero could do: words in place of those of the jump. */
export interface StrongerHeroRow {
  id: number;
  icon?: string;
  iconName: string;
  name: string;
  desc: string;
}

/** Where a thing comes from. */
export interface StrongerResourceRow {
  /** the thing */
  id: number;
  order: number;
  /** rows of "forward" */
  from: readonly number[];
}

/** Questions about one matter, and their answers in the same order. */
export interface StrongerQuestionRow {
  id: number;
  icon: string;
  iconName: string;
  name: string;
  titles: readonly string[];
  descs: readonly string[];
}

declare module '#framework/tables' {
  interface Tables {
    strongerHero: StrongerHeroRow;
    strongerResource: StrongerResourceRow;
    strongerQuestion: StrongerQuestionRow;
  }
}

declare module '#hero/rows' {
  interface CombRow {
    /** what it is good at, who leads it, how it is played */
    effectTx?: string;
    mainTx?: string;
    reasonTx?: string;
  }
}

/** A way to more power. */
export interface Jump {
  /** row of "forward" */
  fid: number;
  /** without the words on the hero */
  small?: boolean;
  /** the hero it is about */
  sid?: string;
  dotSrc?: AnySource;
}
