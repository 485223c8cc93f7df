/** @namespace global */
import { costsOf, type Offer } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { isDiamondVersion } from '#framework/plat/editions';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { getPayCdataByIds, getPayCurrency, getPayCurrencyByRids } from '#ui/costs/prices';
import { emptyBox } from '#ui/emptyBox';
import { getItemIcon } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { fillToFlags, plantFlags, WidgetZoneLimitFlag } from './flags.ts';
import { realmMilestones, vipNeedOf } from './records.ts';
import type { ZoneLimitPackage } from './zoneLimitPackage.ts';

/**
 * The activity travels with the offer because a row reads the live counts from it and sends its
 * purchase through it.
 */
export interface RealmPackage {
  activity: ZoneLimitPackage;
  cdata: Offer;
}

/** Height of the letters on the button. */
const letters = { usual: 30, long: 20, need: 25 };

/** One of the packages: some editions sell it for money, all others for things. */
export class IrZoneLimitPackage extends row<RealmPackage>()('IrZoneLimitPackage') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.btnBuy, this.buy, this);
  }

  /**
   * Purchases of the whole realm; a package without an entry counts as 0.
   */
  private get sold(): number {
    const { activity, cdata } = this.data;
    return activity.zoneData.value[cdata.id] ?? 0;
  }

  /**
   * The player's own purchases of this package, from his record.
   */
  private get bought(): number {
    const { activity, cdata } = this.data;
    return activity.dsRecord.value.claim?.[cdata.id] ?? 0;
  }

  /**
   * Either limit is enough to close the package: with times 4 and totalTimes 100, a player who
   * bought 1 is shut out once the realm has 100. A missing limit counts as 0, so such a package is
   * sold out from the start.
   */
  private get isSoldOut(): boolean {
    const { times = 0, totalTimes = 0 } = this.data.cdata;
    return this.bought >= times || this.sold >= totalTimes;
  }

  override dataChanged(): void {
    const { activity, cdata } = this.data;
    const flags = realmMilestones(activity.id, cdata.id).map((mark) => new WidgetZoneLimitFlag(activity, mark));
    // The flags are made anew for each package given to the row. Without emptying the box first,
    // those of the former package would stay beside them.
    emptyBox(this.gpProgress);
    plantFlags(this.gpProgress, this.imProgress, flags);
    this.lbTitle.text = cdata.title ?? '';
    this.lsReward.data = cdata.rewards ?? [];
    this.showPrice(cdata);
    this.agent.present(() => {
      // Drops the binds made for the former data; otherwise each call of dataChanged would add
      // another set, and a single change would run update several times.
      this.agent.clearBind();
      this.agent.bindWithFunc(activity.zoneData, () => this.update(), false);
      this.agent.bindWithFunc(activity.dsRecord, () => this.update(), false);
      // The VIP level is followed too, because the button for things names the level that is
      // missing.
      this.agent.bindWithFunc(kuser.remote.source('vip', 0), () => this.update());
    });
  }

  /**
   * The discount has two meanings: below 1 it is the part of the price that is left, and from 1
   * upwards, in editions that sell for money, it is the former price.
   */
  private showPrice(offer: Offer): void {
    const { chargeId = [], discount = 0 } = offer;
    const [first] = costsOf(offer);
    this.gpCost.visible = isDiamondVersion();
    // A discount of 0.6 reads as 40% off. A former price such as 98 would give -9700% here, so the
    // money branch below replaces the text.
    this.lbDiscount.text = `${Math.round(exact(100 * (1 - discount)))}% off`;
    if (isDiamondVersion()) {
      this.imCost.source = first && getItemIcon(first[0], true);
      this.lbCost.text = String(first?.[1] ?? '');
    } else if (discount >= 1) {
      // a part of a price is none
      const price = getPayCdataByIds(chargeId);
      // Shows the former price in the currency of the payment entry, or nothing when no entry is
      // found for the charge ids.
      this.lbDiscount.text = price ? getPayCurrency(price, discount) : '';
    }
  }

  /**
   * Runs on every change of the realm's counts, the player's record or his VIP level. It takes its
   * marks from the same milestones as the flags, so the bar and the flags agree.
   */
  private update(): void {
    const { activity, cdata } = this.data;
    const { times = 0, totalTimes = 0 } = cdata;
    const marks = realmMilestones(activity.id, cdata.id).map((mark) => mark.times);
    fillToFlags(this.imProgress, this.sold, marks);
    this.lbProgress.text = str('lbProgress', this.sold);
    // Held at the total: with 120 sold of 100 this label says 100, while the progress text above
    // still gets 120.
    this.lbLeft.text = String(Math.min(this.sold, totalTimes));
    this.lbLeftTotal.text = `/${totalTimes}`;
    this.lbBuyTimes.text = String(Math.max(0, times - this.bought));
    if (isDiamondVersion()) this.offerForThings();
    else this.offerForMoney();
  }

  /**
   * Both limits lock the button here, the player's own and the realm's, and the price gives way to
   * the sold-out text.
   */
  private offerForMoney(): void {
    this.btnBuy.enabled = !this.isSoldOut;
    this.btnBuy.text = this.isSoldOut ? str('lbTimesEmpty') : getPayCurrencyByRids(this.data.cdata.chargeId ?? []);
  }

  /** The server answers who comes too late, or whose VIP level is too low. */
  private offerForThings(): void {
    // Only the player's own limit locks the button in this case; a VIP level that is too low
    // merely changes the text.
    const { bought } = this;
    const { cdata } = this.data;
    const hasMore = bought < (cdata.times ?? 0);
    // The need is that of the next purchase. With vipNeeds of 0, 3 and 5, a player who bought 1
    // needs level 3; after 2 or more he needs 5.
    const need = vipNeedOf(cdata, bought);
    const isLong = pub.isLongLauage;
    this.btnBuy.enabled = hasMore;
    if (!hasMore) this.say(str('lbTimesEmpty'), isLong ? letters.long : letters.usual);
    else if (kuser.remote.fetch('vip', 0) >= need) this.say(str('lbCommonBuy'), letters.usual);
    else this.say(str('vipBuy', need), isLong ? letters.long : letters.need);
  }

  private say(text: string, size: number): void {
    this.btnBuy.text = text;
    // The size is set only where the button has a label with such a property; the text is set in
    // any case.
    if (this.btnBuy.labelDisplay && 'size' in this.btnBuy.labelDisplay) this.btnBuy.labelDisplay.size = size;
  }

  private buy(): void {
    const { activity, cdata } = this.data;
    if (isDiamondVersion()) {
      // Only a plain true lets the purchase go on; any other result ends it without a request.
      const isPaid = judgeMaterialEnough(costsOf(cdata), true) === true;
      if (isPaid) activity.requestOnce({ act: 'buy', id: cdata.id });
      return;
    }
    const price = getPayCdataByIds(cdata.chargeId ?? []);
    // Names both activity and package: activity 7 and package 1 give 7_1, which serves as the
    // charge type and, with a prefix, as the entry.
    const order = `${activity.id}_${cdata.id}`;
    // The limits are checked again at the tap, and nothing is paid without a known price.
    if (price && !this.isSoldOut) doPay({ payId: price.id, chargeType: order, entry: `zonePackage_${order}` });
  }
}
