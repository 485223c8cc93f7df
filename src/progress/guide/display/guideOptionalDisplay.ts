/**
 * Points at something that the player may do now, and never takes a touch.
 *
 * @namespace guide
 */
import { Box } from '#engine/display/box';
import { director } from '#framework/director';
import type { OptionalGuideItem } from '../guideItem.ts';
import { FingerHolder, UPWARDS } from './finger.ts';
import { Overlay } from './overlay.ts';
import { type Area, findArea, middleOf } from './targetArea.ts';

/**
 * Keeps one hint at a time. setOptionalGuide starts its clock, onUpdate looks for the target once
 * the wait is over, and from then on moves the finger along with it.
 */
export class GuideOptionalDisplay extends Overlay {
  private static instance: GuideOptionalDisplay | undefined;

  static getInstance(): GuideOptionalDisplay {
    GuideOptionalDisplay.instance ??= new GuideOptionalDisplay();
    return GuideOptionalDisplay.instance;
  }

  static reset(): void {
    // The next getInstance() makes a new display, without the hint and target of the old one.
    GuideOptionalDisplay.instance = undefined;
  }

  private readonly holder = this.addChild(new FingerHolder());
  private hint: OptionalGuideItem | undefined;
  private target: Box | undefined;
  private passed = 0;
  /**
   * Refilled by findArea in each frame, so no new object is needed.
   */
  private readonly place: Area = { x: 0, y: 0, width: 0, height: 0 };

  constructor() {
    super();
    this.eventMode = 'none';
  }

  override onCreate(): void {
    this.holder.load();
  }

  override onDestroy(): void {
    this.holder.empty();
  }

  setOptionalGuide(hint: OptionalGuideItem): void {
    this.hint = hint;
    this.target = undefined;
    this.passed = 0;
    // Hidden until find() has a target; otherwise the finger would stay at the place of the former
    // hint.
    this.holder.visible = false;
  }

  override onUpdate(): void {
    const { hint } = this;
    if (!hint) return;
    this.passed += director.tickMs;
    // The wait counts from setOptionalGuide. With a wait of 500 the search starts in the first
    // frame beyond 500 ms and is repeated until it succeeds.
    if (!this.target && this.passed > hint.wait) this.find(hint);
    if (!this.target) return;
    const { bound, pointOff } = hint.data;
    // Measured in each frame, since the target may move or be scrolled.
    findArea(this.target, this, this.place, bound, pointOff);
    this.holder.position.copyFrom(middleOf(this.place));
  }

  private find({ data }: OptionalGuideItem): void {
    const target = director.findTargetByPath(data.widget.split('/'));
    // A box that is not on the stage has no place to point at, so the hint stays hidden for now.
    if (!(target instanceof Box) || !target.onStage) return;
    this.target = target;
    this.holder.visible = true;
    this.holder.point(UPWARDS);
  }
}
