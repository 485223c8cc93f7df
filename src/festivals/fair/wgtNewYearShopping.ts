/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { row, widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { countUp } from '#ui/animation/countUp';
import { checkItemCost } from '#ui/costs/checkCost';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { type BargainRow, costOfStep, type Haggled, priceAfter, shareAfter } from './records.ts';

/** The butcher's stall: what he sells, and how much one has to talk him down with. */
export class WgtNewYearShopping extends widget('WgtNewYearShopping') {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly activity: Activity) {
    super();
    this.ls.itemRenderer = IrNewYearShopping;
    this.ls.data = Object.values(table.getGroup('bargainActivity', activity.id) ?? {});
    this.lbDesc.text = getCStr('lbBargainTx1', '');
  }

  /**
   * The amount is bound, not read once, so it follows each step that is paid for.
   */
  onCreate(): void {
    const { showItem = 0 } = this.activity.cdata.customCfg ?? {};
    this.imItem.source = getItemIcon(showItem, true);
    const { cntSrc } = kuser.inventory.getItemClass(showItem);
    this.agent.bindWithFunc(cntSrc, (count) => {
      this.lbNum.text = `×${count}`;
    });
  }
}

/**
 * Milliseconds in which the price counts down.
 */
const FALL = 300;
const SWELL = { from: 2, ms: 1000 };

/** @namespace global */
export class IrNewYearShopping extends row<BargainRow>()('IrNewYearShopping') {
  private readonly agent = new ViewAgent(this);
  /**
   * The steps last shown. Both buttons reckon their cost from it, and `goOn` compares with it to
   * tell a new step from a mere purchase.
   */
  private steps = 0;

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnBuy, () => this.ask('buy', priceAfter(this.data, this.steps)));
    tap(this.bnBargain, () => this.ask('dis', costOfStep(this.data, this.steps)));
  }

  /**
   * A missing cost means that there is no further step, and nothing is sent. The same holds when
   * the player can't pay. `data` of the row is the id of the activity.
   */
  private ask(cmd: 'buy' | 'dis', cost?: ItemCount): void {
    const { data: activity, id } = this.data;
    if (cost && checkItemCost(cost)) kuser.activityMan.getActivity(activity)?.requestOnce({ cmd, id });
  }

  override dataChanged(): void {
    const { agent, data } = this;
    this.lsReward.data = data.rewards;
    this.lbPriceOrigin.text = `${data.originPrice[1]}`;
    agent.clearBind();
    // The first state is drawn directly and the binding is told not to repeat it, so the price
    // falls only on changes that come while the row is on show.
    agent.present(() => {
      const haggled = kuser.activityMan.getActivity(data.data)?.source<Haggled>(`record.bh.${data.id}`, {});
      this.show(haggled?.value ?? {});
      if (haggled) agent.bindWithFunc(haggled, (now) => this.goOn(now), false);
    });
  }

  /** He has given way: the badge falls into its place, and the price with it. */
  private goOn(haggled: Haggled): void {
    // `steps` must be taken before `show`, which overwrites the field; the old price is reckoned
    // from it.
    const { data, steps, imDiscount } = this;
    this.show(haggled);
    // After a purchase the steps are the same, and nothing moves.
    if (this.steps <= steps) return;
    countUp(this.lbPrice, priceAfter(data, this.steps)[1], FALL, priceAfter(data, steps)[1]);
    tween(imDiscount).set({ pressed: SWELL.from }).to({ pressed: 1 }, SWELL.ms, 'backOut');
  }

  /**
   * Draws the whole row from one record. With `times` 2 and one purchase, 1/2 is left and the good
   * can still be bought; at two it is sold out, the full price is back, and badge, haggling and
   * buying disappear.
   */
  private show({ c: steps = 0, bc: bought = 0 }: Haggled): void {
    const { data, imDiscount } = this;
    const { times } = data;
    const left = times - bought;
    const isOnSale = left > 0;
    const cost = isOnSale ? costOfStep(data, steps) : undefined;
    // A badge still swinging from the last step would go on changing `pressed`, so it is stopped
    // and set to rest first.
    removeTweens(imDiscount);
    imDiscount.pressed = 1;
    this.steps = steps;
    this.lbPrice.text = `${priceAfter(data, isOnSale ? steps : 0)[1]}`;
    this.bnBuy.visible = this.lbCount.visible = isOnSale;
    this.lbCount.text = str('lbComTimes1', `${left}/${times}`);
    imDiscount.visible = this.rcStruck.visible = isOnSale && steps > 0;
    // The picture is named by tenths of the price: a share of 0.55 gives `zhe05.5_png`. `exact`
    // keeps floating-point tails out of the name.
    if (imDiscount.visible) imDiscount.source = `zhe0${exact(10 * shareAfter(data, steps))}_png`;
    this.gpBargain.visible = this.bnBargain.visible = !!cost;
    // Still on sale, but no step is left to pay for.
    this.lbMaxDiscount.visible = isOnSale && !cost;
    this.imBuyed.visible = !isOnSale;
    if (!cost) return;
    this.imBargain.source = getItemIcon(cost[0], true);
    this.lbBargain.text = `×${cost[1]}`;
  }
}
