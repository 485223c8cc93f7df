/**
 * Cards with one button, which buys or claims. No hub of the sample world has them.
 *
 * @namespace campaign
 */
import { row, widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getPayCurrency } from '#ui/costs/prices';
import { getPayChannel } from '#ui/device/channels';
import { shrinkPage } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { buyCard, cardRow, claimGift, daysLeft, isClaimedToday } from './offers.ts';

/** Of the things that come at once. */
const CELL = 0.94;

/**
 * One daily gift. claimed is the same for all rows, since the gifts of a day are taken together.
 */
interface Gift {
  reward: ItemCount;
  claimed: boolean;
}

export class IrMonthCardRewardDay extends row<Gift>()('IrMonthCardRewardDay') {
  override dataChanged(): void {
    const { reward, claimed } = this.data;
    this.wgtReward.data = reward;
    this.imClaimed.visible = claimed;
  }
}

/** The first month card is not sold here: who has it claims. */
export class WidgetCompCard extends widget('WidgetCompCard') {
  /**
   * Ties the page to the player's record of the card: showState runs again when that record
   * changes.
   */
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot();
  protected readonly card: number = 1;
  /** the row of "pay" whose price is told */
  protected readonly payId: number = 11;
  /**
   * Set by showState and read by act, so that a tap does what the page last showed.
   */
  private isClaiming = false;

  onCreate(): void {
    const { gpCard, lsReward1, lsRewardDay, card } = this;
    shrinkPage(gpCard);
    kuser.card.setCardRead(card);
    this.lbTips.text = str('rechargeTips');
    // The price is looked up by pay channel and payId, while buyCard finds its row through the
    // card's rid. A new card needs both to agree.
    const price = table.getFromGroup('pay', getPayChannel(), this.payId);
    this.lbPrice.text = str('lbOriginPrice', getPayCurrency(price, price.origin));
    lsReward1.itemRenderer = WidgetItemExReward2Tips;
    lsReward1.data = cardRow(card).rewardNow.map(([id, count]) => [id, count, CELL]);
    lsRewardDay.itemRenderer = IrMonthCardRewardDay;
    this.dot.install(this.bnBuy);
    tap(this.bnBuy, this.act, this);
    this.agent.bindWithFunc(kuser.remote.source(`card.${card}`), () => this.showState());
  }

  /**
   * One button serves both ends: it claims while a gift waits and buys otherwise. A successful
   * claim redraws the page.
   */
  private act(): void {
    if (this.isClaiming) claimGift(this.card, () => this.showState());
    else buyCard(this.card);
  }

  private showState(): void {
    const { card } = this;
    const days = daysLeft(card);
    // Both flags need a running card. With 5 days left and a claim made today, claimed is true and
    // isClaiming false; with 0 days left both are false.
    const claimed = days > 0 && isClaimedToday(card);
    this.isClaiming = days > 0 && !claimed;
    this.lsRewardDay.data = (cardRow(card).rewardDay ?? []).map((reward) => ({ reward, claimed }));
    // This must come before showOffer, which reads imClaim.visible in both classes to decide
    // whether the button stays.
    this.dot.show = this.imClaim.visible = this.isClaiming;
    this.showOffer(days);
  }

  protected showOffer(days: number): void {
    this.gpEta1.visible = days > 0;
    this.lbEta1.text = str('lbSurplusDayNum', days);
    // The button shows only while a gift waits, so on this page a tap on it claims.
    this.bnBuy.visible = this.imClaim.visible;
    this.gpPrice.visible = this.imPrice.visible = false;
  }
}

/**
 * Sells the card as well: without a running card the price and the button show, and a tap buys.
 * Once it runs, the button stays only for a waiting gift.
 */
export class WidgetCompCardForever extends WidgetCompCard {
  protected override readonly card = 3;
  protected override readonly payId = 13;

  constructor() {
    super();
    this.skin = 'WidgetCompCardForever';
  }

  protected override showOffer(days: number): void {
    const isActive = days > 0;
    this.gpPrice.visible = this.imPrice.visible = !isActive;
    this.gpBtn.visible = !isActive || this.imClaim.visible;
  }
}
