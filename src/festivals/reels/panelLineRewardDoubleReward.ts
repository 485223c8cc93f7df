/**
 * What pulls have brought: how often the prize was multiplied, one after the other.
 *
 * @namespace global
 */
import { fireworks } from '#activity/draws/fireworks';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { linesOf } from './lines.ts';

const APPEARS = 200;
const GOES = 300;
const RISE = 30;

/** The tints of multipliers, up to each of these. */
const TINTS = [
  [10, 0xf109ff],
  [50, 0xffea00],
  [Number.POSITIVE_INFINITY, 0xff330b],
] as const;

/**
 * The first limit that is not exceeded decides: 10 has the first tint, 11 and 50 the second, 51
 * the third. The last limit is infinite, so the fallback is reached by NaN alone.
 */
const tintOf = (double: number): number => TINTS.find(([most]) => double <= most)?.[1] ?? TINTS[0][1];

/**
 * A single prize shows its multiplier at once. Several are counted up: `countUp` starts `count`,
 * which calls itself for the next cell until none is left. Both ways, and a tap that hurries the
 * count, end in `finish`, which alone lets the panel be closed.
 */
export class PanelLineRewardDoubleReward extends panel('PanelLineRewardDoubleReward', {
  ...{ zOrder: Z.FRONT, scaleMode: ScaleMode.FULL_SCREEN, bottom: 0 },
}) {
  private canClose = false;
  /**
   * True from `countUp` to `finish`; `hurry` does nothing outside that time.
   */
  private isCounting = false;
  /**
   * Where the number rests, remembered because the count moves it upwards.
   */
  private place = 0;

  /** How often each prize was multiplied. */
  private readonly times: readonly number[];

  /** `drawn`: the line of each pull. */
  constructor(
    activity: number,
    drawn: readonly number[],
    private readonly reward: readonly ItemCount[],
  ) {
    super();
    const lines = linesOf(activity);
    // A line that is not in the table counts as multiplied by 1.
    this.times = drawn.map((id) => lines.find((line) => line.id === id)?.double ?? 1);
  }

  /**
   * Judged by the rewards and not by the pulls; an empty reward counts as one too.
   */
  private get isOne(): boolean {
    return this.reward.length < 2;
  }

  override onCreate(): void {
    const { gpNum, isOne, lbNotice, lbTotal, lsReward, times } = this;
    // The same tap has two meanings: it hurries the count until the end is reached, and closes
    // after that.
    tap(this.rect, () => (this.canClose ? this.close() : this.hurry()));
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = this.reward;
    lbNotice.alpha = 0;
    lbTotal.visible = !isOne;
    if (isOne) this.showTimes(times[0]);
    else {
      lsReward.alpha = gpNum.alpha = lbTotal.alpha = 0;
      this.place = gpNum.verticalCenter ?? 0;
      // For the multipliers 2, 5 and 1 the text gets the sum 8 and the highest, 5.
      const sum = times.reduce((all, double) => all + double, 0);
      lbTotal.text = str('lbLineReward10', sum, Math.max(...times));
    }
    const last = 450;
    fireworks(this, [
      { sky: this.gpMc1, clip: 'effect_fireworks_4' },
      { sky: this.gpMc2, clip: 'effect_fireworks_3', at: 150 },
      { sky: this.gpMc3, clip: 'effect_fireworks_4', at: last },
    ]);
    // The count or the ending starts with the last firework; a tap before that has no effect.
    this.setTimeout(() => (isOne ? this.finish() : this.countUp()), null, last);
  }

  private showTimes(double = 1): void {
    this.lbNum.text = `${double}`;
    this.lbNum.textColor = this.lbNumSuf.textColor = tintOf(double);
  }

  private get cells(): WidgetItemExReward2[] {
    return this.lsReward.rows as WidgetItemExReward2[];
  }

  private countUp(): void {
    // The cells are prepared while the list is still transparent, before its alpha is set to 1.
    for (const cell of this.cells) cell.prepareHitAnim();
    this.isCounting = true;
    this.lsReward.alpha = 1;
    this.count(0);
  }

  private count(i: number): void {
    const { gpNum, place, times } = this;
    // Cells and `times` are matched by index, so the rewards have to come in the order of the
    // pulls.
    const cell = this.cells[i];
    // No cell at this index means that all have been shown, which ends the chain.
    if (!cell) {
      this.finish();
      return;
    }
    this.showTimes(times[i]);
    removeTweens(gpNum);
    tween(gpNum)
      .set({ verticalCenter: place, alpha: 0 })
      .to({ alpha: 1 }, APPEARS)
      .call(() =>
        cell.playFadeOut(0, () => {
          // The next prize waits until the number has risen by 30 and faded; `count` then sets it
          // back to `place`.
          tween(gpNum)
            .to({ verticalCenter: place - RISE, alpha: 0 }, GOES)
            .call(() => this.count(i + 1));
        }),
      );
  }

  /** Ten take nine seconds: whoever taps sees all of them at once. */
  private hurry(): void {
    if (!this.isCounting) return;
    // The call for the next prize hangs on these tweens, so removing them stops the count.
    removeTweens(this.gpNum);
    this.gpNum.alpha = 0;
    for (const { gpContent } of this.cells) {
      removeTweens(gpContent);
      // A cell may be cut off halfway through its animation or not have begun it, so its final
      // look is set by hand.
      Object.assign(gpContent, { alpha: 1, scaleX: 1, scaleY: 1 });
    }
    this.finish();
  }

  private finish(): void {
    const { isOne, lbNotice, lbTotal } = this;
    // Cleared at once, so that further taps during the fade do not hurry again.
    this.isCounting = false;
    tween(lbTotal).to({ alpha: 1 }, isOne ? 0 : APPEARS);
    tween(lbNotice)
      .wait(isOne ? 0 : APPEARS)
      .to({ alpha: 1 }, APPEARS)
      .call(() => {
        // Closing waits for the notice: 200 ms after a single prize, 400 ms after several.
        this.canClose = true;
      });
  }

  override onDestroy(): void {
    // The cells are animated apart from the panel's own parts, so both are stopped.
    for (const part of [this.gpNum, this.lbTotal, this.lbNotice]) removeTweens(part);
    for (const { gpContent } of this.cells) removeTweens(gpContent);
  }
}
