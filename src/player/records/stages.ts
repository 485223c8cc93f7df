/** The stages that players climb, as everybody tells of them. */
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/tables' {
  interface Tables {
    /** by line, as are all */
    stage: StageRow;
    state: StateRow;
    stageAward: StageAwardRow;
  }
}

export interface StageRow {
  id: number;
  /** the line */
  type: 1 | 2;
  name: string;
  state: number;
  county: number;
  /** of its marker on the county's way */
  pos: readonly number[];
  /** the player's level that it takes */
  openLv?: number;
  /** the enemy armies */
  Army: readonly number[];
  /** 1 an ordinary stage, others are held by a boss */
  bossType: number;
  bossReward: readonly ItemCount[];
  /** of an hour of idle loot, once the player stands here */
  fixedReward: readonly ItemCount[];
}

export interface StateRow {
  id: number;
  name: string;
}

/** The reward for having passed a stage. */
export interface StageAwardRow {
  id: number;
  type: number;
  Reward: readonly ItemCount[];
}
