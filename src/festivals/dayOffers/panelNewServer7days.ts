/** @namespace campaign */
import { isOpenDailyRg } from '#activity/offers/dailyReminder';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { DESIGN_WIDTH } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrency } from '#ui/costs/prices';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';

const DAYS = [0, 1, 2, 3, 4, 5, 6];
const NOT_YET = 21435;
const SLIDE = 300;

/** A package for each of seven days. Those of earlier days stay on sale. */
export class PanelNewServer7days extends panel('PanelNewServer7days', { tapOutsideClose: true }) {
  /** the day that is shown, from 0 */
  private index = -1;
  /**
   * Found by place, not by id: the offer of day 1 must stand at index 0.
   */
  private readonly offers: Offer[];
  private readonly dots = { claim: new Redot(), left: new Redot(), right: new Redot() };

  constructor(private readonly actId: number) {
    super();
    this.offers = offersOf(actId);
  }

  override onCreate(): void {
    // Marks this login as served, so neither this panel nor the daily gift comes up by itself
    // after it.
    isOpenDailyRg.value = true;
    const { dots } = this;
    dots.claim.install(this.bnClaim);
    dots.left.install(this.bnLeft);
    dots.right.install(this.bnRight);
    for (const list of [this.lsReward, this.lsRewardN]) list.itemRenderer = WidgetItemExReward2;
    nameItems(this.lsReward);
    // Holds the page that leaves, so it stays hidden until the first slide.
    this.gpRewardN.visible = false;
    tap(this.bnClose, () => this.close());
    tap(this.bnLeft, () => this.onSelect(this.index - 1));
    tap(this.bnRight, () => (this.index < this.newest ? this.onSelect(this.index + 1) : showMessage(NOT_YET)));
    tap(this.bnBuy, () => this.buy());
    // The index counts from 0 and the server's days from 1.
    tap(this.bnClaim, () => requestOnce(route.claimActivity, { actId: this.actId, args: { day: this.index + 1 } }));
    const activity = kuser.remote.source<string>(`activity.${this.actId}`, {}) as DataSource<unknown>;
    // The first time, with the index still at -1, it goes to the newest day. After that a change
    // from the server redraws the day the player is looking at, without a slide.
    this.bindWithFunc(activity, () => this.onSelect(this.index < 0 ? this.newest : this.index, true));
  }

  private get record(): OfferRecord {
    return kuser.remote.fetch('activity', {})[this.actId]?.record ?? {};
  }

  /**
   * As an index: day 3 gives 2, and a missing day gives 0.
   */
  private get newest(): number {
    return (this.record.day ?? 1) - 1;
  }

  onSelect(target: number, isRedraw = false): void {
    const before = this.index;
    // Kept between the first day and the newest one. On day 3, a target of 5 becomes 2 and a
    // target of -1 becomes 0.
    const index = Math.min(Math.max(target, 0), DAYS.length - 1, this.newest);
    if (index === before && !isRedraw) return;
    this.index = index;
    for (const [day, star] of numberedParts<Image>(this, 'im', DAYS)) {
      star.source = day === index ? 'kf1bpoint01_png' : 'kf1bpoint00_png';
    }
    this.imBg.source = `kflbday${index + 1}_png`;
    // Has to come before the next line: the leaving page takes over the old rewards, which are
    // then replaced.
    this.lsRewardN.data = this.lsReward.data;
    this.lsReward.data = this.offers[index]?.rewards ?? [];
    this.showActs();
    if (!isRedraw) this.slide(index > before ? 1 : -1);
  }

  private showActs(): void {
    const { bnBuy, bnClaim, dots, index } = this;
    const { claim = {}, recharge = {} } = this.record;
    const day = index + 1;
    const isBought = day in recharge;
    // A bought day waits until it has a claim entry, whatever the value of that entry.
    const waits = isBought && !(day in claim);
    bnClaim.visible = isBought;
    bnClaim.enabled = waits;
    bnClaim.text = getCStr(waits ? 'lbClaim' : 'lbClaimed', '');
    dots.claim.show = waits;
    bnBuy.visible = !isBought;
    const price = getPayCdataByIds(this.offers[index]?.chargeId ?? []);
    bnBuy.text = price ? getPayCurrency(price) : '';
    // Bought days are keys, and so strings, hence the Number below. With 1 and 2 bought and 1
    // claimed, day 3 shows a dot on the left and none on the right.
    const unclaimed = Object.keys(recharge).filter((bought) => !(bought in claim));
    dots.left.show = unclaimed.some((other) => Number(other) < day);
    dots.right.show = unclaimed.some((other) => Number(other) > day);
    this.bnLeft.visible = index > 0;
    // Visible on days that are followed by one not yet come, too; the tap then answers with a
    // message.
    this.bnRight.visible = index < DAYS.length - 1;
  }

  /** The page that was there leaves, as the other one comes: 1 for a later day. */
  private slide(direction: 1 | -1): void {
    const { gpRewardC, gpRewardN } = this;
    gpRewardN.visible = true;
    // Going to a later day, the new page moves from one screen width to 0, while the old one moves
    // from 0 to minus one width. Going back, both signs turn round.
    for (const [page, from] of [
      [gpRewardC, direction * DESIGN_WIDTH],
      [gpRewardN, 0],
    ] as const) {
      // Quick taps can start a slide while one is running, and two tweens would pull the same page
      // about.
      removeTweens(page);
      tween(page)
        .set({ horizontalCenter: from })
        .to({ horizontalCenter: from - direction * DESIGN_WIDTH }, SLIDE);
    }
  }

  private buy(): void {
    const day = this.index + 1;
    const price = getPayCdataByIds(this.offers[this.index]?.chargeId ?? []);
    // Without a price there is nothing to pay, and the tap does nothing.
    if (!price) return;
    doPay({ payId: price.id, subId: day, entry: `newServer7days_${day}`, chargeType: `${this.actId}` });
  }

  /**
   * A slide may still be running as the panel goes, and its tweens must not go on moving groups
   * that are no longer in use.
   */
  override onDestroy(): void {
    removeTweens(this.gpRewardC);
    removeTweens(this.gpRewardN);
  }
}
