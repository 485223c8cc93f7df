/**
 * What is given for time online.
 *
 * @namespace campaign
 */
import type { ItemCount } from '#ui/rows/items';

export interface OnlineRewardRow {
  id: number;
  actId: number;
  /** seconds */
  count: number;
  name: string;
  fixedReward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    onlineReward: OnlineRewardRow;
  }
}

export enum OnlineState {
  claimed = -1,
  waiting = 0,
  /** the next one */
  running = 1,
}

export interface OnlineItem {
  readonly cdata: OnlineRewardRow;
  state: OnlineState;
}
