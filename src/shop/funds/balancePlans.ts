/**
 * Plans that are bought once and pay at each milestone of the way: one follows the stages, the other the player's level.
 *
 * @namespace campaign
 */
import { above, kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { Milestone } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    stageFund: StageFundManager;
    growFundNew: GrowFundNew;
  }
}

export enum PlanState {
  /** the milestone is still ahead */
  ahead,
  /** what is free waits */
  free,
  /** what the plan pays waits */
  paid,
  claimed,
  /** it would pay, if it were bought */
  locked,
}

const WAITING: readonly PlanState[] = [PlanState.free, PlanState.paid];

/** The plan for stages, and the one for levels. */
export type PlanType = 1 | 2;
const STAGES: PlanType = 1;

export abstract class BalancePlan {
  /** milestones whose rewards wait */
  readonly up: DataSource<number>;
  /** 0 when everything was claimed */
  readonly dsOpen = new DataSource(1);
  readonly dsState: Record<number, DataSource<PlanState>> = {};
  readonly tds: Milestone[];

  protected constructor(
    readonly type: PlanType,
    key: string,
    readonly progress: DataSource<number>,
  ) {
    this.tds = Object.values(table.getGroup('balancePlan', type) ?? {}).sort((a, b) => a.id - b.id);
    for (const { id } of this.tds) this.dsState[id] = new DataSource(PlanState.ahead);
    this.up = lasting(new Compose<number, object>([this.record, progress], () => this.update()));
    kuser.open[key] = this.dsOpen;
    kuser.redot[key] = this.up;
  }

  private get record() {
    return kuser.remote.source(`balancePlan.${this.type}`, {});
  }

  get bought(): DataSource<number> {
    return kuser.remote.source(`balancePlan.${this.type}.buy`, 0);
  }

  /** Sets the states; the answer is how many wait. */
  update(): number {
    const { tds, dsState } = this;
    const reached = tds.findIndex(({ cnt }) => cnt > this.progress.value);
    for (const row of reached < 0 ? tds : tds.slice(0, reached)) dsState[row.id].value = this.stateOf(row);
    const states = tds.map(({ id }) => dsState[id].value);
    if (states.every((state) => state === PlanState.claimed)) this.dsOpen.value = 0;
    return states.filter((state) => WAITING.includes(state)).length;
  }

  /** Rows of both plans may have the column for what is free; only the first plan gives it. */
  private stateOf({ id }: Milestone): PlanState {
    const { buy, claim } = this.record.value;
    const claimed = claim?.[id];
    if (this.type === STAGES && !claimed?.low) return PlanState.free;
    if (claimed?.high) return PlanState.claimed;
    return buy ? PlanState.paid : PlanState.locked;
  }
}

/** The one that follows the stages also has something for those who have not bought it. */
export class StageFundManager extends BalancePlan {
  constructor() {
    super(1, 'stageFund', above.stageManager.passStage1);
  }
}

export class GrowFundNew extends BalancePlan {
  constructor() {
    super(2, 'growFundNew', kuser.remote.source('level', 1));
  }
}
