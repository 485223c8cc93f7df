/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { Offer } from '#activity/offers/offers';
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrency, getPayCurrencyByRids } from '#ui/costs/prices';
import { getIcon } from '#ui/icons';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { WidgetRechargeGiftSum } from './rechargeGiftSum.ts';
import { type Claimed, isBought, tierOf } from './tiers.ts';

/** What it shows of the activity. */
interface Tiers extends Activity {
  readonly dsCday: DataSource<number>;
  readonly dsGrade: DataSource<number>;
}

const LANDING = { scaleX: 1.06, scaleY: 1.06 };
const LANDED = { scaleX: 1, scaleY: 1 };
const LANDS = 180;

export class PanelRechargeGift extends panel('PanelRechargeGift', { bottom: 0 }) {
  private day = 0;
  private grade = 0;
  private tier: Offer[] = [];
  private chosen?: Offer;

  constructor(private readonly activity: Tiers) {
    super();
  }

  private get claim(): Claimed {
    return this.activity.fetch<Claimed>('record.claim', {});
  }

  override onCreate(): void {
    const { activity } = this;
    this.lsItem.itemRenderer = WidgetRechargeGift;
    this.lsRewad.itemRenderer = WidgetItemExReward2Tips;
    itemTap(this.lsItem, ({ item }: ItemTap<Offer>) => this.select(item));
    tap(this.btnClose, () => this.close());
    tap(this.btnBuy, this.buyOne, this);
    tap(this.bnSeckill, this.buyTier, this);
    const sum = kuser.activityMan.getActivityByClientType('rechargeGiftSum');
    if (sum) this.gpAdd.addChild(new WidgetRechargeGiftSum(sum));
    // the activity has found the tier by then
    const refresh = () => this.setTimeout(this.updateState, this, 0);
    this.bindWithFunc(activity.source('record.claim', {}), refresh);
    this.bindWithFunc(activity.dsCday, refresh, false);
    this.registerActTimer(activity.endTime, this.lbEndTime, 'activityOpenRankTime', true, duration2hhmmss2);
  }

  private updateState(): void {
    const { activity, claim, chosen } = this;
    const [day, grade] = [activity.dsCday.value, activity.dsGrade.value];
    if (day !== this.day || grade !== this.grade) {
      Object.assign(this, { day, grade });
      this.showTier();
      return;
    }
    const isMine = !!chosen && isBought(chosen, claim);
    this.imgClaim.visible = isMine;
    this.btnBuy.visible = !!chosen && !isMine;
    this.bnSeckill.showing = this.tier.length > 0 && !this.tier.some((gift) => isBought(gift, claim));
  }

  private get tierPrice() {
    return getPayCdataByIds(this.tier.at(-1)?.seckillChargeId ?? []);
  }

  private showTier(): void {
    this.tier = tierOf(this.activity.id, this.day, this.grade);
    const price = this.tierPrice;
    if (price) this.lbSeckillPrice.text = str('lbDiscountPrice', getPayCurrency(price));
    this.lsItem.data = this.tier;
    this.chosen = undefined;
    this.select(this.tier[0]);
  }

  private select(gift: Offer | undefined): void {
    this.chosen = gift;
    this.lsItem.selectedIndex = gift ? this.tier.indexOf(gift) : -1;
    const { desc = '', chargeId = [], rewards = [], title, pic } = gift ?? {};
    this.lbDesc.text = desc;
    if (gift) this.btnBuy.text = getPayCurrencyByRids(chargeId);
    if (title) this.imgTitle.source = getIcon(title);
    if (pic) this.imgPic.source = getIcon(pic);
    this.imgPic.anchorX = this.imgPic.width / 2;
    this.imgPic.anchorY = this.imgPic.height;
    tween(this.imgPic).set(LANDING).to(LANDED, LANDS);
    this.lsRewad.data = rewards;
    this.updateState();
  }

  private isRefused(gifts: readonly Offer[]): boolean {
    const level = kuser.remote.fetch('vip', 0);
    const isTooLow = gifts.some(({ vip = 0 }) => level < vip);
    if (isTooLow) toast('vipLvToolow');
    return isTooLow;
  }

  private buyOne(): void {
    const { activity, chosen } = this;
    const price = getPayCdataByIds(chosen?.chargeId ?? []);
    if (!chosen || !price || this.isRefused([chosen])) return;
    const entry = `rechargeGift_${activity.id}_${chosen.id}`;
    doPay({ payId: price.id, chargeType: String(activity.id), subId: `id_${chosen.id}`, entry });
  }

  private buyTier(): void {
    const { activity, day, grade, tierPrice } = this;
    if (!tierPrice || this.isRefused(this.tier)) return;
    const entry = `rechargeGiftSec_${activity.id}_${day}_${grade}`;
    doPay({ payId: tierPrice.id, chargeType: String(activity.id), subId: `day_${day}_${grade}`, entry });
  }
}

/** @namespace global */
export class WidgetRechargeGift extends row<Offer>()('WidgetRechargeGift') {
  override dataChanged(): void {
    this.imgIcon.source = getIcon(this.data.icon);
  }
}
