/** The two lines of the stage ladder: one is fought with one team, the other with two. */
export type StageLine = 1 | 2;

/** Where a line stands in the player's document. */
export const LINE_PATHS = { 1: 'stage', 2: 'stage2' } as const;

export interface StageRow {
  /** the enemy armies */
  Army: readonly number[];
}

/** The reward for having passed a stage. */
export interface StageAwardRow {
  id: number;
}

declare module '#framework/tables' {
  interface Tables {
    stage: StageRow;
    stageAward: StageAwardRow;
  }
}
