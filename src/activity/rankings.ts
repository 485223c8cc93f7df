/** What a ranking compares, and what its places take and bring. */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** The last place of a band, and the value that a place in it takes. */
export type Limit = readonly [last: number, value: number];

export interface RankingRow {
  id: string;
  /** the group of its prizes */
  data: string;
  /** bands from the first place on */
  limit?: readonly Limit[];
  customCfg?: RankingSettings;
}

/** Families add their texts and pictures. */
export interface RankingSettings {
  /** what it takes to be paid without a place */
  lastLimitCount?: number;
}

/** For a band of places, or for everybody who reaches the ranking's least value. */
export interface PrizeRow {
  /** its first place */
  top: number;
  /** its last one */
  bottom: number;
  participationaward?: 1;
  fixReward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    leaderboard: RankingRow;
    /** by the `data` of their ranking */
    ranking: PrizeRow;
  }
}

declare module './records.ts' {
  interface ActivitySettings {
    /** the ranking that runs with it; those of the three grades where there is one for each */
    board?: string | readonly string[];
  }
}

/** What a place takes, 0 where everybody may stand. */
export const limitAt = ({ limit = [] }: Pick<RankingRow, 'limit'>, place: number): number =>
  limit.find(([last]) => last >= place)?.[1] ?? 0;

export const prizesOf = ({ data }: Pick<RankingRow, 'data'>): PrizeRow[] =>
  Object.values(table.getGroup('ranking', data) ?? {});
