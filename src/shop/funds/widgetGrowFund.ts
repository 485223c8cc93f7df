/** @namespace campaign */
import { Button } from '#engine/display/button';
import { skinned, widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { getVipImage } from '#ui/pictures/playerImages';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { playBought } from '../store/buying/bought.ts';
import { isWaiting, planOf, tierOf } from './growFund.ts';
import { IrGrowFund } from './irGrowFund.ts';
import { CLAIMED, type GrowthRow } from './records.ts';

const LARGE = 2;
const SILVER = 1;

/** A tier: its tab. */
export class BtnGrowFund extends skinned(Button, 'BtnGrowFund') {
  select(): void {
    this.currentState = 'selected';
  }

  unselect(): void {
    this.currentState = 'up';
  }

  set redot(isLit: boolean) {
    this.imDot.visible = isLit;
  }
}

/**
 * The filter yields a new array each time, so callers may sort it without disturbing the table. A
 * table that is not there gives an empty list.
 */
const rowsOf = (tier: number): GrowthRow[] =>
  Object.values(table.getAll('growth_plan') ?? {}).filter(({ sid }) => sid === tier);

/** What can be claimed, then what is ahead, then what was taken. */
function rank(row: GrowthRow): number {
  // An unbought tier ranks all its rows 0, which leaves them in order of id.
  if (!planOf(row.sid)) return 0;
  if (isWaiting(row)) return 1;
  return planOf(row.sid)?.[row.id]?.state === CLAIMED ? 3 : 2;
}

export class WidgetGrowFund extends widget('WidgetGrowFund') {
  private readonly agent = new ViewAgent(this);
  /**
   * The position gives the tier: the first tab is tier 1, the second 2, the third 3. The images
   * chosen in select() are numbered in the same way.
   */
  private readonly tabs = [this.bnSilver, this.bnGold, this.bnPlatinum];
  /**
   * 0 stands for no tier yet. It differs from SILVER, so the first select() in the constructor
   * gets past its check for an unchanged tier.
   */
  private tier = 0;

  constructor() {
    super();
    this.lsCom.itemRenderer = IrGrowFund;
    for (const [i, button] of this.tabs.entries()) tap(button, () => this.select(i + 1));
    tap(this.bnBuy, this.buy, this);
    this.select(SILVER);
  }

  onCreate(): void {
    const { agent, tabs } = this;
    const { remote } = kuser;
    // The VIP level affects only the image and the offer, so the list is not sorted again here.
    agent.bindWithFunc(remote.source('vip', 0), (vip) => {
      this.imVipNow.source = getVipImage(vip, LARGE);
      this.show();
    });
    agent.bindWithFunc(remote.source('growthPlan'), () => {
      // The dots are set for all three tabs, not just the open one, so a reward waiting in another
      // tier can be seen.
      for (const [i, button] of tabs.entries()) button.redot = rowsOf(i + 1).some(isWaiting);
      this.show();
      this.sort();
    });
  }

  private select(tier: number): void {
    if (tier === this.tier) return;
    this.tier = tier;
    for (const [i, button] of this.tabs.entries()) {
      if (i + 1 === tier) button.select();
      else button.unselect();
    }
    this.imGirl.source = `FL_CZJJjuse0${tier}_png`;
    this.imPrice.source = `found_title_${tier}_png`;
    this.imVipNeed.source = getVipImage(tierOf(tier)[0], LARGE);
    // Ends any scrolling still under way before the list is filled with the rows of another tier.
    this.scCom.stop();
    this.show();
    this.sort();
  }

  /**
   * Compares the player's VIP level with the first entry of the tier; the third entry is its price
   * in diamonds.
   */
  private get isAllowed(): boolean {
    return kuser.remote.fetch('vip', 0) >= tierOf(this.tier)[0];
  }

  private show(): void {
    const isBought = !!planOf(this.tier);
    this.bnBuy.visible = !isBought;
    this.imBuyed.visible = isBought;
    // The price shows only to those who may buy. For the others the button stays but reads lbGoto,
    // in keeping with buy(), which takes them to recharging.
    this.gpCost.visible = !isBought && this.isAllowed;
    this.bnBuy.text = getCStr(this.isAllowed ? 'lbCommonBuy' : 'lbGoto', '');
    this.lbCost.text = `${tierOf(this.tier)[2]}`;
  }

  private sort(): void {
    // Rank decides first and id breaks ties: with row 1 taken, row 2 ahead and row 3 waiting, the
    // ranks are 3, 2 and 1 and the order is 3, 2, 1.
    this.lsCom.data = rowsOf(this.tier).sort((a, b) => rank(a) - rank(b) || a.id - b.id);
  }

  private buy(): void {
    const { tier } = this;
    if (!this.isAllowed) dispatchEvent(def.OPEN_RECHARGE);
    else if (checkItemCost(def.ITEM_DIAMOND, tierOf(tier)[2])) {
      // Only a code of 0 plays the purchase. The widget itself changes through its binding to
      // growthPlan.
      requestOnce(route.buyGrowthPlan, { type: tier }, ({ code }) => !code && playBought());
    }
  }
}
