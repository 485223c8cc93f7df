/** Rows of the funds, what the server keeps of them, and what is asked of it. */
import type { ItemCount } from '#ui/rows/items';

/** A step of a fund: reached at so many passed stages, or at that level of the player. */
export interface Milestone {
  id: number;
  cnt: number;
  /** free */
  low?: readonly ItemCount[];
  /** for those who have bought the fund */
  high: readonly ItemCount[];
}

/** By type: 1 counts passed stages, 2 the player's level. */
export interface RebateRow extends Milestone {
  low: readonly ItemCount[];
  /** its milestones are bought together; `rids`, `svip` and `card` belong to the whole grade */
  grade: number;
  /** rows of "pay" */
  rids?: readonly number[];
  svip?: number;
  card?: number;
  /** what the page counts up; the first row of a fund says it for all */
  storeId: number;
}

export interface GrowthRow {
  id: number;
  /** the tier: silver, gold or platinum */
  sid: number;
  /** level of the player */
  count: number;
  fixedReward: readonly ItemCount[];
}

/** What a tier asks for. */
export type Tier = readonly [vip: number, tier: number, diamonds: number];

declare module '#framework/tables' {
  interface Tables {
    fundRebate: RebateRow;
    balancePlan: Milestone;
    growth_plan: GrowthRow;
  }
}

interface Rebate {
  /** 1 for a grade that was bought, 2 when it was claimed, too */
  gradeDict: Record<string, number>;
  subDict: Record<string, number>;
}

interface BalancePlan {
  buy?: number;
  claim?: Record<string, { low?: number; high?: number }>;
}

type Given = { reward?: ItemCount[] };

declare module '#framework/protocol' {
  interface PlayerDocument {
    fundRebate?: Record<string, Rebate>;
    balancePlan?: Record<string, BalancePlan>;
    /** by tier, then by milestone */
    growthPlan?: Record<string, Record<string, { state: number }>>;
  }
  interface Requests {
    'game.handler.fundRebateClaimSub': { ask: { type: number; id: number }; reply: Given };
    'game.handler.fundRebateClaimGrade': { ask: { type: number; grade: number }; reply: Given };
    'game.handler.claimBalancePlan': { ask: { type: number; id: number }; reply: Given };
    'game.handler.buyGrowthPlan': { ask: { type: number }; reply: object };
    'game.handler.claimGrowthPlan': { ask: { type: number; qid: number }; reply: Given };
  }
}

/** State of a milestone of the growth plan whose reward was taken. */
export const CLAIMED = 3;
