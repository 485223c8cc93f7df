/** Matches on the lantern bridge: the track of rewards, and what the server keeps of a player. */
import type { Activity } from '#activity/model/activity';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface LanternReward {
  id: number;
  actId: number;
  /** victories that it takes */
  winNum: number;
  /** what has to be recharged for the second gift */
  rechargeNum: number;
  freeReward: readonly ItemCount[];
  rechargeReward: readonly ItemCount[];
}

type Claims = Record<string, number | undefined>;

export interface LanternRecord {
  winNum?: number;
  loseNum?: number;
  /** how often the lights have been lit again */
  resetNum?: number;
  chargeNum?: number;
  freeClaimd?: Claims;
  chargeClaimd?: Claims;
}

declare module '#framework/tables' {
  interface Tables {
    lanternFestivalHegemony: LanternReward;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** what the next reset costs: the last price stays */
    resetCost?: readonly [item: number, prices: readonly number[]];
    /** what its shop takes */
    costId?: number;
  }
}

/** After so many defeats the bridge is closed. */
export const LIVES = 3;

export const rewardsOf = (activity: number): LanternReward[] =>
  Object.values(table.getGroup('lanternFestivalHegemony', activity) ?? {});

export function resetCostOf({ cdata }: Pick<Activity, 'cdata'>, resets: number): ItemCount {
  const [item, prices] = cdata.customCfg?.resetCost ?? [0, []];
  return [item, prices[resets] ?? prices.at(-1) ?? 0];
}
