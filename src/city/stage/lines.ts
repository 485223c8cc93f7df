import { table } from '#framework/table';
import type { StageRow } from '#player/records/stages';

/** The two lines of the stage ladder: one is fought with one team, the other with two. */
export type StageLine = 1 | 2;

/** Where a line stands in the player's document. */
export const LINE_PATHS = { 1: 'stage', 2: 'stage2' } as const;

export interface CountyRow {
  id: number;
  name: string;
  /** the line */
  type: StageLine;
  stateId: number;
  /** of its card on the map of the state */
  offset: readonly number[];
  /** the player's level that it takes */
  openLv?: number;
  /** where its fights take place: row of "map" */
  mapId: number;
  /** units that walk into the skirmish */
  role?: readonly number[];
}

/** By line, state and county. */
export const countyOf = ({ type, state, county }: Pick<StageRow, 'type' | 'state' | 'county'>): CountyRow =>
  table.getFrom<CountyRow>('county', undefined, type, state, county);

declare module '#framework/tables' {
  interface Tables {
    /** by line */
    county: Record<number, CountyRow>;
  }
}
