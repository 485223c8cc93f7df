/** @namespace campaign */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { addInCost, type Cost } from '#ui/costs/costLists';
import { getPayCdataByIds, getPayCurrency, type PayRow } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { PlanType } from './balancePlans.ts';

/**
 * Keyed by the plan's type.
 */
const ICONS = { 1: 'TGJJ-ICON01_png', 2: 'CZJJ-ICON01_png' };

/** What buys a plan in the player's channel. */
export const priceOf = (plan: PlanType): PayRow | undefined =>
  getPayCdataByIds(getConst<readonly number[]>(`BALANCE_PLAN_${plan}`, []));

/**
 * Does nothing when there is no price row for the plan. The plan travels as subId, next to the row
 * that is paid for, and entry names the place where the purchase began.
 */
export function buyPlan(plan: PlanType, entry: string): void {
  const row = priceOf(plan);
  if (row) doPay({ payId: row.id, subId: plan, chargeType: 'balancePlan', entry });
}

/** All that a plan pays, and what of it the player could have now. */
export class PanelBuyFundNotice extends panel('PanelBuyFundNotice', { tapOutsideClose: true }) {
  constructor(private readonly type: PlanType) {
    super();
  }

  override onCreate(): void {
    const { type, lsTotal, lsNow } = this;
    const plan = type === 1 ? kuser.stageFund : kuser.growFundNew;
    this.imIcon.source = ICONS[type];
    this.lbDesc.text = str(`lbBuyFundNotice${type}`);
    const price = priceOf(type);
    if (price) this.bnBuy.text = getPayCurrency(price);
    tap(this.bnBuy, () => buyPlan(type, 'growFundNew'));
    // Both lists start empty and are filled in place by addInCost.
    const [total, now]: Cost[][] = [[], []];
    // Only the bought halves are added up. With progress at 30 and counts of 10, 30 and 40, all
    // three go into the total and the first two into what can be had now, since an equal count is
    // enough.
    for (const { cnt, high } of plan.tds) {
      addInCost(total, high);
      if (cnt <= plan.progress.value) addInCost(now, high);
    }
    lsTotal.itemRenderer = lsNow.itemRenderer = WidgetItemExReward2;
    lsTotal.data = total;
    lsNow.data = now;
    // The false leaves out the call for the present value, so the panel reacts only to a change,
    // and it closes only if the new value says bought.
    this.bindWithFunc(plan.bought, (bought) => bought && this.close(), false);
  }
}
