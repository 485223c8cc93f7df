/** Ladders of stages, with a famous hero or a piece of equipment at the top of each. */

import type { Opponent } from '#activity/fights/enemy';
import type { StageRow } from '#activity/fights/fightActivity';

/** 1 heroes, 2 equipment: the groups of the table "heroesCome" */
export type LadderType = 1 | 2;

export interface LadderRow {
  /** who or what waits at the top; several activities may have the same */
  id: number;
  actid: number;
  type: LadderType;
  tab: string;
  tabTx: string;
  title: string;
  desc: string;
}

/** What the server keeps of a climb. */
export interface Climb {
  /** the next one */
  stage?: number;
  /** nothing more can be fought for */
  rip?: unknown;
  /** whoever stands where no army does */
  bid?: Opponent;
}

declare module '#framework/tables' {
  interface Tables {
    /** by type and activity */
    heroesCome: LadderRow;
    /** by activity */
    heroesComeStage: StageRow;
  }
}
