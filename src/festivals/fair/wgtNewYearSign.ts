/** @namespace campaign */
import { type DayReward, dayRewardsOf } from '#activity/dayRewards';
import type { Activity } from '#activity/model/activity';
import type { ItemTap } from '#engine/lists/list';
import { row, widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrency, type PayRow } from '#ui/costs/prices';
import { showMessage } from '#ui/messages/prompts';
import { itemTap, tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { HolidaySignManager } from '../signIns/holidaySign.ts';
import { type PackageRecord, packagesOf, type SignRecord } from '../signIns/records.ts';

/**
 * A day's reward, and whether it is the one shown below the papers.
 */
interface Paper {
  td: DayReward;
  cur: boolean;
}

/** So many hang in the upper line. */
const ABOVE = 4;
const NOT_YET = 360;

/** A paper for each day, with a gift for all and one for money. */
export class WgtNewYearSign extends widget('WgtNewYearSign') {
  private readonly agent = new ViewAgent(this);
  /** the papers stay as they were when he came */
  private readonly today: number;
  /**
   * The day whose gifts are shown. It starts as today and changes only in `choose`; claiming and
   * buying read it at the moment of the tap.
   */
  private day: number;
  /**
   * Set by `showDay` for the chosen day; without it `buy` does nothing.
   */
  private price?: PayRow;

  constructor(private readonly activity: HolidaySignManager) {
    super();
    this.today = activity.today;
    this.day = this.today;
    for (const list of [this.ls0, this.ls1]) {
      list.itemRenderer = IrNewYearDay;
      itemTap(list, ({ item }: ItemTap<Paper>) => this.choose(item.td.day));
    }
    this.lsReward.itemRenderer = this.lsBuyReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnClaim, () => activity.requestOnce(this.day));
    tap(this.bnBuy, () => this.buy());
  }

  /**
   * Both bindings leave out their first call, and `showDay` runs once at the end instead of once
   * for each. The shop has a record of its own, so a purchase would go unseen if only the sign
   * record were bound.
   */
  onCreate(): void {
    this.listDays();
    this.agent.bindWithFunc(this.activity.dsRecord, () => this.showDay(), false);
    if (this.shop) this.agent.bindWithFunc(this.shop.source('record.claim', {}), () => this.showDay(), false);
    this.showDay();
  }

  /**
   * The gifts for money belong to another activity, the first related one. It may be absent, and
   * callers must allow for that.
   */
  private get shop(): Activity | undefined {
    const [id] = this.activity.cdata.relateActs ?? [];
    return id === undefined ? undefined : kuser.activityMan.getActivity(id);
  }

  /**
   * Builds the papers anew, as the mark of the chosen one is part of their data. The first four go
   * into the upper list, the rest into the lower.
   */
  private listDays(): void {
    const papers = dayRewardsOf(this.activity.id).map((td): Paper => ({ td, cur: td.day === this.day }));
    this.ls0.data = papers.slice(0, ABOVE);
    this.ls1.data = papers.slice(ABOVE);
  }

  /**
   * Measured by the day on which he came, so a paper that comes due while the page is open stays
   * closed until it is opened again. A tap on the day already shown does nothing.
   */
  private choose(day: number): void {
    if (day > this.today) showMessage(NOT_YET);
    else if (day !== this.day) {
      this.day = day;
      this.listDays();
      this.showDay();
    }
  }

  /**
   * Runs on every choice and every change of either record, and sets each part afresh for the
   * chosen day.
   */
  private showDay(): void {
    const { activity, shop, day } = this;
    const gift = packagesOf(shop?.id ?? 0).find(({ id }) => id === day);
    this.lbDay.text = str('lbDayReward', day);
    this.lsReward.data = dayRewardsOf(activity.id).find((reward) => reward.day === day)?.fixedReward ?? [];
    this.lsBuyReward.data = gift?.reward ?? [];
    const isThere = day <= activity.today;
    const isClaimed = activity.hasSign(day);
    // With claims of { 1: 0, 2: 1 } the gift of day 1 counts as bought and that of day 2 as on
    // sale; a day without an entry is treated like a 0.
    const isOnSale = !!shop?.fetch<PackageRecord['claim']>('record.claim', {})?.[day];
    this.bnClaim.visible = this.imClaimDot.visible = isThere && !isClaimed;
    this.imClaimed.visible = isThere && isClaimed;
    this.bnBuy.visible = isThere && isOnSale;
    this.imBuyed.visible = isThere && !isOnSale;
    this.price = getPayCdataByIds(gift?.rids ?? []);
    if (this.price) this.bnBuy.text = getPayCurrency(this.price);
  }

  /**
   * The chosen day goes along as `subId`, and again in `entry`, so the payment names both the shop
   * and the day.
   */
  private buy(): void {
    const { price, shop, day } = this;
    if (!price || !shop) return;
    const entry = `newYearThemeGift_${shop.id}_${day}`;
    doPay({ payId: price.id, chargeType: `${shop.id}`, subId: day, entry });
  }
}

/** @namespace global */
export class IrNewYearDay extends row<Paper>()('IrNewYearDay') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { agent, data } = this;
    const { day, data: activity, showIm } = data.td;
    const record = kuser.remote.source<string>(
      `activity.${activity}.record`,
      {},
    ) as unknown as HolidaySignManager['dsRecord'];
    // The background is settled here once, while the dot below is bound to the record. A record
    // without a day counts as day 1.
    const { day: today = 1 } = record.value;
    this.lbDay.text = str('sevenCarnivalDay', day);
    this.imCur.visible = data.cur;
    this.imBg.source = day <= today ? 'XCKH-QDao01_png' : 'XCKH-QDao02_png';
    if (showIm) this.wgtItem.setData(Number(showIm));
    agent.clearBind();
    // The dot is on while the day has come and its gift isn't claimed, so it goes out as soon as
    // the claim arrives.
    agent.present(() =>
      agent.bindWithFunc(record, ({ claim = {}, day: today = 1 }: SignRecord) => {
        this.imDot.visible = !claim[day] && day <= today;
      }),
    );
  }
}
