/** @namespace campaign */
import { type Activity, NoopActivity } from '#activity/model/activity';
import { recordOf, rowsOf, waitingIn } from '#activity/offers/offerActivity';
import type { OfferRecord } from '#activity/offers/offers';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { duration2hhmmss2 } from '#framework/time/durations';
import type { AnySource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lasting } from '#player/lasting';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';

/** Two great gifts, the second of which shows when the first is claimed. */
export class AccumulativeGift2Act extends NoopActivity {
  constructor(id: number) {
    super(id);
    // The dot is worked out from claim alone, anew with each change of the record.
    this.setUp(lasting(new Translate(recordOf(this), ({ claim }) => waitingIn(claim))) as AnySource);
    this.setUserTimer();
  }

  override onOpenPanel(): void {
    director.scene.push(new TabTotalRechargeSingle1(this));
  }
}

/** What floats above the stands in each tier. */
const SHOWN = [
  [70006, 71006, 72006],
  [70007, 71007, 72007],
];
const FLOAT = { by: 20, ms: 2000, between: 500 };

/**
 * Shows one tier at a time. The tier starts at 1 and moves to 2 when the record has the first gift
 * as claimed; it decides the target, the hovered items and what the claim button asks for.
 */
export class TabTotalRechargeSingle1 extends panel('TabTotalRechargeSingle1') {
  private tier = 1;

  constructor(private readonly activity: Activity) {
    super();
  }

  private get jewels() {
    return [this.imGem1, this.imGem2, this.imGem3];
  }

  override onCreate(): void {
    const { activity } = this;
    tap(this.bnClose, () => this.close());
    tap(this.bnRecharge, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.bnClaim, () => activity.requestOnce(this.tier));
    for (const [i, jewel] of this.jewels.entries()) {
      // The tier is looked up at the tap, so the same three pictures tell of the second tier's
      // items once it shows.
      tap(jewel, () => hoverItem(jewel, SHOWN[this.tier - 1][i]));
      // The resting height is noted before any movement, so the loop comes back to it. Each
      // picture takes 2000 ms up by 20 and 2000 ms down, and the three start at 0, 500 and 1000
      // ms.
      const { y } = jewel;
      const { by, ms, between } = FLOAT;
      this.setTimeout(
        () =>
          tween(jewel)
            .to({ y: y - by }, ms)
            .to({ y }, ms)
            .loop(),
        null,
        i * between,
      );
    }
    this.bindWithFunc(recordOf(activity), (record) => this.show(record));
    this.registerActTimer(activity.endTime, this.lbTime, 'lbActEndCountdown', true, duration2hhmmss2);
  }

  /**
   * The tweens loop without end, so they are removed with the panel.
   */
  override onDestroy(): void {
    for (const jewel of this.jewels) removeTweens(jewel);
  }

  /**
   * In claim, a truthy value is a gift that waits, 0 one that is claimed, and a missing key one
   * not yet reached. So {} shows the recharge button, { 1: 1 } the claim button, { 1: 0 } the
   * recharge button again for tier 2, and { 1: 0, 2: 0 } the final mark.
   */
  private show({ count = 0, claim = {} }: OfferRecord): void {
    // Must come before the target is looked up, which depends on the tier. The check for tier 1
    // keeps the pictures from being set again with each later record.
    if (claim[1] === 0 && this.tier === 1) this.showSecond();
    const target = rowsOf(this.activity).find(({ id }) => id === this.tier)?.charge ?? 0;
    this.lbCount.text = `(${count}/${target})`;
    const waits = !!claim[1] || !!claim[2];
    const isOver = claim[1] === 0 && claim[2] === 0;
    this.bnClaim.visible = waits;
    this.imClaim.visible = isOver;
    this.bnRecharge.visible = !waits && !isOver;
  }

  private showSecond(): void {
    this.tier = 2;
    this.imBanner1.source = 'cjlb_tex3-2_png';
    this.imBanner2.source = 'cjlb_tex2-2_png';
    for (const [i, jewel] of this.jewels.entries()) jewel.source = `7JBS-0${i + 1}_png`;
  }
}
