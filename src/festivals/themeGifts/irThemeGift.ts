/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import type { ThemeGiftRow } from '#shop/store/gifts';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { getPayCdataByIds, getPayCurrencyByRids } from '#ui/costs/prices';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { Sort } from './records.ts';

/** A drawer has room for so many things in a row. */
const IN_ROW = 4;

/**
 * A painted screen takes the wide skin whatever it holds. A drawer with four rewards keeps the
 * plain one, and with five it takes the high one.
 */
const skinOf = ({ sort, reward }: ThemeGiftRow) =>
  sort === Sort.screen ? 'IrThemeGiftWidth' : reward.length > IN_ROW ? 'IrThemeGiftHeight' : 'IrThemeGift';

/** A gift of a theme, for money or for things. Its skin follows what it holds. */
export class IrThemeGift extends row<ThemeGiftRow>()('IrThemeGift') {
  private readonly agent = new ViewAgent(this);

  protected override skinned(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnBuy, this.buy, this);
  }

  /**
   * The row names its activity in "data". A row without it asks for activity 0.
   */
  private get activity(): Activity | undefined {
    return kuser.activityMan.getActivity(this.data.data ?? 0);
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const { id, sort, bg, alone, reward, title } = data;
    this.skin = skinOf(data);
    if (sort === Sort.screen) this.imBg.source = getIcon(bg);
    if (alone) this.imBg0.source = sort === Sort.screen ? 'YanCLB-UID_png' : 'YanCLB-LBUID02_png';
    this.lsReward.data = reward;
    this.lbTitle.text = title;
    // Nothing about the sale shows until showLeft() has a count. Without an activity no count
    // comes, and all three stay hidden.
    this.imBuyed.visible = this.bnBuy.visible = this.gpCost.visible = false;
    // A row gets other gifts in its life; the old binding would go on writing the count of the
    // former one.
    agent.clearBind();
    agent.present(() => {
      const left = this.activity?.source(`record.claim.${id}`, 1);
      if (left) agent.bindWithFunc(left, (count) => this.showLeft(count));
    });
  }

  /**
   * Runs at each change of the count. With 2 left of 3 the button shows and the limit names both
   * numbers; with 0 left imBuyed takes the place of the button. The cost in things shows only for
   * a gift without rids, as the others have their price on the button.
   */
  private showLeft(left: number): void {
    const { count = 1, rids, cost } = this.data;
    const isOnSale = left > 0;
    this.lbLimit.text = str('lbBuyLimit1', left, count);
    this.imBuyed.visible = !isOnSale;
    this.bnBuy.visible = isOnSale;
    this.gpCost.visible = isOnSale && !rids;
    if (rids) this.bnBuy.text = getPayCurrencyByRids(rids);
    else {
      // Only the first thing of the cost is shown, so a gift without rids needs at least one.
      this.lbCost.text = `${cost[0][1]}`;
      this.bnBuy.text = str('lbBuy');
    }
  }

  /**
   * Whether the activity is open is asked at the tap, as it can end while the row is in sight. A
   * gift for money goes to doPay, one for things to the server once the player has enough. If no
   * pay row is found for the rids nothing happens: the last branch is for gifts without rids.
   */
  private buy(): void {
    const { activity } = this;
    const { id, data, rids, cost } = this.data;
    const pay = rids && getPayCdataByIds(rids);
    if (!activity?.open.value) showMessage(code.ACTIVITY_END);
    else if (pay) doPay({ payId: pay.id, chargeType: `${data}`, subId: id, entry: `themeGift_${data}_${id}` });
    else if (!rids && judgeMaterialEnough(cost, true) === true) activity.requestOnce(id);
  }
}
