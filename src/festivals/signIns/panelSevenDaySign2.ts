/** @namespace campaign */
import { dayRewardsOf } from '#activity/dayRewards';
import type { Activity } from '#activity/model/activity';
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrency, type PayRow } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { HolidaySignManager } from './holidaySign.ts';
import { type PackageRecord, packagesOf } from './records.ts';

/** What its lanterns stand for. */
export enum SignMode {
  /**
   * The number is part of the picture names in setType: sign gives qiri_img_01_png, and shop,
   * being 2, gives qiri_img_02_png. Other values would ask for other pictures.
   */
  sign = 1,
  /** a package for each day, for money */
  shop,
}

/**
 * Serves both modes: signs fills `claimed` and `dot`, packages fills `buyed` and `passed`, and
 * setDay adds `cur`. What a mode leaves out counts as false in the row.
 */
interface Lantern {
  day: number;
  src?: string;
  reward: readonly ItemCount[];
  claimed?: boolean;
  dot?: boolean;
  buyed?: boolean;
  passed?: boolean;
  cur?: boolean;
}

/** So many hang in the first row. */
const ABOVE = 3;

/** Faces of the two buttons: the one whose mode is shown is lit. */
const faces = (mode: SignMode): [sign: string, shop: string] =>
  mode === SignMode.sign
    ? ['qiri_btn_denglu01_png', 'qiri_btn_tehui02_png']
    : ['qiri_btn_denglu02_png', 'qiri_btn_tehui01_png'];

/** Seven lanterns: one is lit each day, and each has a package. */
export class PanelSevenDaySign2 extends panel('PanelSevenDaySign2', { bottom: 0 }) {
  /**
   * Undefined until onCreate chooses a mode, so that first setType isn't taken for a repetition
   * and skipped.
   */
  private type?: SignMode;
  private lanterns: Lantern[] = [];
  private price?: PayRow;

  constructor(private readonly activity: HolidaySignManager) {
    super();
  }

  override onCreate(): void {
    const { ls1, ls2, lsReward, activity } = this;
    tap(this.bnClose, () => this.close());
    tap(this.bnSign, () => this.setType(SignMode.sign));
    tap(this.bnShop, () => this.setType(SignMode.shop));
    // One button for both modes; which of them it serves is decided at the tap.
    tap(this.bnClaim, () => (this.type === SignMode.sign ? activity.sign() : this.buy()));
    for (const list of [ls1, ls2]) {
      list.itemRenderer = IrSevenDaySignReward2;
      itemTap(list, ({ item }: ItemTap<Lantern>) => this.setDay(item.day));
    }
    lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(lsReward);
    const hasRule = pub.language === pub.Language.korea;
    this.btnRule.visible = hasRule;
    this.lbDesc.text = hasRule ? str('lbSevenDaySignDesc') : '';
    if (hasRule) tap(this.btnRule, () => director.scene.push(new PanelRule('ruleSevenDaySign')));
    // Draws the panel before the two records are bound below.
    this.setType(SignMode.sign);
    // A change of a record redraws only if its own mode is shown. It has to force setType, which
    // otherwise returns early for the mode already set. The redraw chooses today's lantern again.
    const follow = (mode: SignMode) => () => this.type === mode && this.setType(mode, true);
    this.bindWithFunc(activity.dsRecord, follow(SignMode.sign), false);
    if (this.shop) this.bindWithFunc(this.shop.source('record', {}), follow(SignMode.shop), false);
  }

  private get shop(): Activity | undefined {
    // The shop is the first of the related activities; if there is none, the panel has signs but
    // no packages.
    const [id] = this.activity.cdata.relateActs ?? [];
    return id === undefined ? undefined : kuser.activityMan.getActivity(id);
  }

  private get sales(): PackageRecord {
    return this.shop?.fetch<PackageRecord>('record', {}) ?? {};
  }

  setType(mode: SignMode, force = false): void {
    if (mode === this.type && !force) return;
    this.type = mode;
    this.imBg.source = `qiri_img_0${mode}_png`;
    this.imDesc.source = `qiri_title-0${mode}_png`;
    [this.bnSign.icon, this.bnShop.icon] = faces(mode);
    this.lanterns = mode === SignMode.sign ? this.signs() : this.packages();
    // Comes after the lanterns are replaced, since setDay draws from them. In both modes the day
    // is that of the sign-in.
    this.setDay(this.activity.today);
  }

  private signs(): Lantern[] {
    const { activity } = this;
    return dayRewardsOf(activity.id).map(({ day, showIm, fixedReward }) => {
      const claimed = activity.hasSign(day);
      // The dot is only for today while it is unsigned, and setDay shows the claim button by it;
      // so a missed day can be looked at but not signed.
      return { day, src: showIm, reward: fixedReward, claimed, dot: !claimed && day === activity.today };
    });
  }

  private packages(): Lantern[] {
    const { day: today = 1, claim = {} } = this.sales;
    // The mark `buyed` needs a count below 1, and a day without an entry counts as 1, so it isn't
    // marked. A package can outlast its day: id 2 with end 3 is still open on day 3 and passed on
    // day 4.
    return packagesOf(this.shop?.id ?? 0).map(({ id: day, bg, reward, end = day }) => ({
      ...{ day, src: bg, reward },
      ...{ buyed: (claim[day] ?? 1) < 1, passed: today > end },
    }));
  }

  setDay(day: number): void {
    // Copies each lantern with its new `cur`, so the stored ones stay free of any choice.
    const lanterns = this.lanterns.map((lantern) => ({ ...lantern, cur: lantern.day === day }));
    this.ls1.data = lanterns.slice(0, ABOVE);
    this.ls2.data = lanterns.slice(ABOVE);
    const chosen = lanterns.find(({ cur }) => cur);
    this.lbDay.text = str('sevenCarnivalDay', day);
    // A day without a lantern shows no rewards and no dot.
    this.lsReward.data = chosen?.reward ?? [];
    this.imClaimDot.visible = !!chosen?.dot;
    if (this.type === SignMode.sign) {
      this.bnClaim.visible = !!chosen?.dot;
      this.bnClaim.text = getCStr('lbSign1', '');
    } else this.offer(day);
  }

  private offer(day: number): void {
    const { day: today = 1, claim = {} } = this.sales;
    const rids = packagesOf(this.shop?.id ?? 0).find(({ id }) => id === day)?.rids;
    this.price = getPayCdataByIds(rids ?? []);
    // Here a day without an entry counts as 0, unlike in packages: with claim { 1: 0, 3: 1 } only
    // day 3 has the button, while day 2 is neither bought nor for sale.
    this.bnClaim.visible = (claim[day] ?? 0) > 0 && !!today;
    if (this.price) this.bnClaim.text = getPayCurrency(this.price);
  }

  private buy(): void {
    const { price, shop, activity } = this;
    // The price is the one offer found for the chosen lantern; without it, or without a shop, no
    // payment begins.
    if (!price || !shop) return;
    const { today } = activity;
    doPay({ payId: price.id, chargeType: `${shop.id}`, subId: today, entry: `7rihaoli_${today}` });
  }
}

/** @namespace global */
export class IrSevenDaySignReward2 extends row<Lantern>()('IrSevenDaySignReward2') {
  override dataChanged(): void {
    const { day, src, claimed = false, buyed = false, passed = false, dot = false, cur } = this.data;
    this.imBg.source = cur ? 'qiri_icon_3_png' : 'qiri_icon_1_png';
    this.im.source = src;
    this.lbDay.text = str('sevenCarnivalDay', day);
    this.imClaimed.visible = claimed;
    this.imBuyed.visible = buyed;
    // A package that was bought and is over shows only that it was bought.
    this.imPassed.visible = passed && !buyed;
    this.imMask.visible = claimed || buyed || passed;
    this.imDot.visible = dot;
  }
}
