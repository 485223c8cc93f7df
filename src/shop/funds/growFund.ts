/** @namespace campaign */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { CLAIMED, type GrowthRow, type Tier } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    growFund: GrowFund;
  }
}

const SILVER = 1;

export const tierOf = (tier: number): Tier => getConst<readonly Tier[]>('GROWTH_PLAN', [])[tier - 1];

export const planOf = (tier: number) => kuser.remote.fetch('growthPlan', {})[tier] ?? undefined;

/** Reached, and not taken yet. Only those who have bought the tier have a record. */
export function isWaiting({ id, sid, count }: GrowthRow): boolean {
  const milestone = planOf(sid)?.[id];
  return !!milestone && milestone.state !== CLAIMED && kuser.remote.fetch('level', 1) >= count;
}

/** Three tiers that are bought with diamonds, and give more of them back as the player rises. */
export class GrowFund {
  readonly up: DataSource<number>;
  /** something that he has bought is not used up */
  readonly openUp = new DataSource(false);

  constructor() {
    const { remote, redot, open, inventory } = kuser;
    const diamonds = inventory.getItemClass(def.ITEM_DIAMOND).cntSrc;
    const sources = [remote.source('growthPlan'), remote.source('level', 1), remote.source('vip', 0), diamonds];
    this.up = lasting(new Compose<number, object>(sources, () => this.update()));
    redot.growFund = this.up;
    open.growFund = this.openUp;
  }

  private update(): number {
    const bought = Object.values(table.getAll('growth_plan') ?? {}).filter(({ sid, id }) => planOf(sid)?.[id]);
    this.openUp.value = bought.some(({ sid, id }) => planOf(sid)?.[id].state !== CLAIMED);
    return bought.filter(isWaiting).length + Number(this.couldBuySilver());
  }

  private couldBuySilver(): boolean {
    const tier = tierOf(SILVER);
    if (!tier || planOf(SILVER)) return false;
    const [vip, , price] = tier;
    return kuser.remote.fetch('vip', 0) >= vip && kuser.inventory.countItem(def.ITEM_DIAMOND) >= price;
  }
}
