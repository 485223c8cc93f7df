/** @namespace ktrain */

import { shareAlong } from '#activity/offers/shareAlong';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { ViewAgent } from '#ui/viewAgent';
import { type LadderKind, type ProgressRow, stepsOf } from './ladders.ts';
import { recordOf } from './records.ts';
import { WidgetTrainingBox, WidgetTrainingFreeBox, WidgetTrainingPayBox } from './widgetTrainingBox.ts';

/** from one box to the next */
const STEP = 140;
const BEHIND = 100;
const ABOVE = -15;
const BELOW = 20;
/** So close to its end the road has nothing more to show. */
const NEAR = 50;
const FILL = 300;

/** The road of a season: free boxes hang above it, those of the card lie below. */
export class WidgetTraingProgress extends widget('WidgetTraingProgress') {
  /**
   * Holds the binding and the timer that `setType` starts.
   */
  private readonly agent = new ViewAgent(this);
  private type: LadderKind = 1;
  private steps: ProgressRow[] = [];
  /** of the road, from its left end */
  private readonly filled = { width: 0 };

  constructor() {
    super();
    this.scView.on('scrollEnd', this.updateScroller, this);
  }

  /**
   * Lays out the whole road. It adds boxes and removes none, so it is meant to be called once for
   * each widget.
   */
  setType(season: number, type: LadderKind): void {
    const { gpProgress } = this;
    this.type = type;
    this.steps = stepsOf(season, type);
    this.gpContent.width = this.contentWidth;
    for (const [i, row] of this.steps.entries()) {
      // The first box stands at 140 and the third at 420; the start of the road stays free.
      const x = STEP * (i + 1);
      const hang = (box: WidgetTrainingBox, y: number) => gpProgress.addChild(Object.assign(box, { x, y }));
      // A step may have either box or both. The boxes set their own anchors in `setData`, so one x
      // serves the upper and the lower one.
      if (row.rewards) hang(new WidgetTrainingFreeBox(), ABOVE).setData(row, true);
      if (row.fundRewards) hang(new WidgetTrainingPayBox(), gpProgress.height + BELOW).setData(row, false);
    }
    this.agent.present(() => {
      this.agent.bindWithFunc(kuser.remote.source(`training.${type}`), () => this.updateProgress());
      // The timer of 0 lets the current run finish before the width of the view is read for
      // scrolling.
      this.agent.setTimeout(this.scrollToNext, this, 0);
    });
  }

  get boxes(): WidgetTrainingBox[] {
    return this.gpProgress.children.filter((child) => child instanceof WidgetTrainingBox);
  }

  private get contentWidth(): number {
    // Eight steps make 8 * 140 + 100 = 1220, so the last box does not end at the very edge.
    return this.steps.length * STEP + BEHIND;
  }

  /** To the first box that is not empty. */
  private scrollToNext(): void {
    const { freeCliamsDict = {}, privilegeCliamsDict = {} } = recordOf(this.type) ?? {};
    // A paid box that is not empty counts here whether or not the player holds the card.
    const next = this.steps.findIndex(
      ({ id, rewards, fundRewards }) => (rewards && !freeCliamsDict[id]) || (fundRewards && !privilegeCliamsDict[id]),
    );
    // One box before the wanted one stays in sight: for index 4 the road scrolls to 3 * 140 = 420,
    // or to its end if that comes sooner. When no box is left the index is -1, and the lower bound
    // turns the result into 0.
    this.scView.scrollH = Math.min(Math.max(0, (next - 1) * STEP), this.end);
    this.updateScroller();
  }

  private get end(): number {
    // A road shorter than its view cannot scroll, so its end is 0 and not a negative number.
    return Math.max(0, this.contentWidth - this.scView.width);
  }

  updateScroller(): void {
    // With a road of 1220 in a view of 600 the end is 620, and the hint goes once the scroll
    // reaches 570.
    this.imgTips.visible = this.scView.scrollH < this.end - NEAR;
  }

  updateProgress(): void {
    const milestones = this.steps.map(({ progress }) => progress);
    const width = this.contentWidth;
    // The share is measured against the places of the boxes, not the victories alone, because the
    // boxes stand at even distances while their victories need not. Without a record it is worked
    // out for 0 victories.
    const share = shareAlong(recordOf(this.type)?.winNum ?? 0, milestones, { width, first: STEP, step: STEP });
    // The new tween starts from the width reached so far, so victories that come quickly do not
    // make the road jump.
    removeTweens(this.filled);
    tween(this.filled)
      .to({ width: width * share }, FILL)
      .onChange(this.showFilled, this)
      .skip(0);
  }

  private showFilled(): void {
    // The picture is clipped rather than scaled, so it is not squeezed while it grows.
    this.imProgress.clipRect = { x: 0, y: 0, width: this.filled.width, height: this.gpProgress.height };
  }

  onDestroy(): void {
    // The tween runs on a plain object and not on a display object, so it has to be ended by hand;
    // otherwise it would go on calling `showFilled` after the widget is gone.
    removeTweens(this.filled);
  }
}
