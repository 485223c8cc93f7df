/**
 * Shows a step of the tutorial: the finger flies to the target, and the player's tap goes on to it.
 *
 * @namespace guide
 */
import { Box } from '#engine/display/box';
import { Rect } from '#engine/display/rect';
import { SecondFinger } from '#engine/secondFinger';
import { TOUCH, type Touch } from '#engine/touch';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { vec2 } from '#framework/geometry/vec2';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { query } from '#framework/query';
import { tutorialFinger } from '#ui/console/offsetFinger';
import { tap } from '#ui/tap';
import { targetPath } from '../functions/positions.ts';
import type { GuideItem } from '../guideItem.ts';
import type { GuideRow } from '../rows.ts';
import { GUIDE_TYPE } from '../states.ts';
import { FingerHolder, fly, UPWARDS } from './finger.ts';
import { GuideTalk } from './guideTalk.ts';
import { GuideTips } from './guideTips.ts';
import { finishStep, Overlay } from './overlay.ts';
import { Shade } from './shade.ts';
import { Target } from './target.ts';
import { type Area, findArea, grown, middleOf } from './targetArea.ts';

/**
 * A step goes through these in rising order: setGuide starts it at WAITING, the frames lead it to
 * EXEC, a tap to FINISH and doEnd to END. A SPECAIL step jumps from WAITING to EXEC at once, and
 * doEnd can come from an earlier phase too.
 */
export const GuideDisplayState = {
  /** nothing was shown yet */
  NaN: -2,
  WAITING: -1,
  FINDING: 0,
  MOVING: 1,
  EXEC: 2,
  FINISH: 3,
  END: 4,
} as const;

const DARKNESS = 0.7;
/** A target that does not come must not lock the player in. */
const PATIENCE_MS = 10_000;
/** The window closes in on its target: from so much more than its size, in so many ms. */
const WIDE = 0.3;
const CLOSING_MS = 220;

/** Developers see where taps are taken. */
export let testMask = false;

/**
 * Importers can read testMask but not assign to it, hence the setter.
 */
export function setTestMask(on: boolean): void {
  testMask = on;
}

/**
 * Runs one step at a time as a small state machine. setGuide resets everything for a step, and
 * onUpdate then calls one method per frame, depending on the phase. The methods share place, the
 * area of the target, and point, the position of the finger; measureTarget has to refresh place
 * before placeParts uses it.
 */
export class GuideBaseDisplay extends Overlay {
  private static instance: GuideBaseDisplay | undefined;

  static getInstance(): GuideBaseDisplay {
    GuideBaseDisplay.instance ??= new GuideBaseDisplay();
    return GuideBaseDisplay.instance;
  }

  static reset(): void {
    GuideBaseDisplay.instance = undefined;
  }

  static {
    // Reads the instance at each call and does not create one, so it yields undefined before the
    // first display and after a reset.
    tutorialFinger.fill(() => GuideBaseDisplay.instance?.holder.finger);
  }

  /**
   * The order of these fields is the order of stacking. The area comes last so that nothing of the
   * tutorial lies between the player's finger and the target.
   */
  private readonly shade = this.addChild(new Shade(DARKNESS, 'guide_mask_png'));
  private readonly holder = this.addChild(new FingerHolder());
  private readonly talk = this.addChild(new GuideTalk(false));
  private readonly tips = this.addChild(new GuideTips());
  /** lies over the target, and takes the player's touches in its place */
  private readonly area = this.addChild(new Rect());

  private phase: number = GuideDisplayState.NaN;
  /** ms in this phase */
  private passed = 0;
  private item: GuideItem | undefined;
  /** the item's step for which all is set up */
  private cid: number | undefined;
  private type: number = GUIDE_TYPE.FORCE;
  private isDark = false;

  private path: readonly string[] | undefined;
  private target: Target | undefined;
  /**
   * One object that is refilled in each frame. It keeps its last values when there is nothing to
   * measure.
   */
  private readonly place: Area = { x: 0, y: 0, width: 0, height: 0 };
  /** where the finger is; it sets off from there to the next target */
  private readonly point = new vec2();
  private readonly secondFinger = new SecondFinger();

  constructor() {
    super();
    const [dx, dy] = getConst('FIRST_GUIDE_BEGIN_POINT', [0, 0]);
    // The constant is an offset from the middle of the screen, not a position: [0, 0] starts the
    // finger in the centre.
    this.point.set(director.width / 2 + dx, director.height / 2 + dy);
    this.area.color = 0xffffff;
    this.area.on(TOUCH.begin, this.press, this);
    // A regular end is handed on as such; the loop below lifts without it when the touch leaves
    // the area or is cancelled.
    this.area.on(TOUCH.end, () => this.secondFinger.lift(TOUCH.end));
    for (const end of [TOUCH.outside, TOUCH.cancel]) this.area.on(end, () => this.secondFinger.lift());
    tap(this.area, this.touchTap, this);
    tap(this.talk, () => {
      this.talk.visible = false;
    });
  }

  // Coming and going

  override onCreate(): void {
    this.holder.load();
    addEventListener(def.events.GuideComplete, this.doEnd, this);
  }

  override doClose(): void {
    // Without an item, onUpdate and doEnd return early, so a closed display does not touch the
    // group any more.
    this.item = undefined;
    // A target that is still held down would otherwise go on looking pressed.
    this.secondFinger.lift();
    super.doClose();
  }

  override onDestroy(): void {
    this.holder.empty();
    removeEventListener(def.events.GuideComplete, this.doEnd, this);
  }

  // A step

  setGuide(item: GuideItem): void {
    const { cdata } = item;
    if (!cdata) return;
    this.item = item;
    // The item can move on to another step by itself. onUpdate and touchTap compare with this copy
    // to notice it.
    this.cid = item.cid;
    // With optionGuide in the query a forced step is shown as an optional one, so there is no
    // shade and the game stays usable.
    this.type = cdata.type === GUIDE_TYPE.FORCE && query.optionGuide ? GUIDE_TYPE.OPTIONAL : cdata.type;
    this.target = undefined;
    this.path = undefined;
    this.enter(GuideDisplayState.WAITING);
    for (const part of [this.holder, this.area, this.talk, this.tips]) part.visible = false;
    this.isDark = this.type === GUIDE_TYPE.FORCE && !!cdata.mask;
    // The shade covers the game in a forced step even when it is not dark; mask decides about the
    // darkness alone.
    this.shade.visible = this.type === GUIDE_TYPE.FORCE;
    this.shade.dark = this.isDark;
    this.shade.open();
    item.doPreFunc();
    // A SPECAIL step has no target to wait for or fly to. Its text shows at once, and stay() then
    // looks for its completion.
    if (this.type !== GUIDE_TYPE.SPECAIL) return;
    this.speak(cdata);
    this.enter(GuideDisplayState.EXEC);
  }

  private enter(phase: number): void {
    this.phase = phase;
    // Each phase counts from zero: the wait of the step, the patience of the search and the
    // closing of the window all rest on this.
    this.passed = 0;
  }

  private speak(row: GuideRow): void {
    this.talk.visible = !!row.content;
    if (row.content) this.talk.setSpeak(row);
  }

  private doEnd(): void {
    const { item } = this;
    if (!item || this.phase === GuideDisplayState.END) return;
    // Set before finishStep, so that a GuideComplete raised on the way returns at the check above
    // and does not end the step twice.
    this.enter(GuideDisplayState.END);
    // Read before finishStep, after which the item may already stand at its next step.
    const { noAutoCheck } = item;
    const mayFollow = finishStep(item);
    if (!noAutoCheck) kuser.guide?.doNext(mayFollow);
  }

  // Frames

  override onUpdate(): void {
    const { item } = this;
    const row = item?.cdata;
    if (!item) return;
    if (!row || item.cid !== this.cid || this.phase === GuideDisplayState.END) {
      // the group has gone on without it, perhaps to the same step
      kuser.guide?.doNext(false);
      director.scene.withdraw(this);
      return;
    }
    this.passed += director.tickMs;
    if (this.phase === GuideDisplayState.WAITING) this.wait(item, row);
    else if (this.phase === GuideDisplayState.FINDING) this.find(row);
    else if (this.phase === GuideDisplayState.MOVING) this.move(item, row);
    else if (this.phase === GuideDisplayState.EXEC) this.stay(item, row);
    else if (this.phase === GuideDisplayState.FINISH && item.checkComplete()) this.doEnd();
  }

  private wait(item: GuideItem, row: GuideRow): void {
    // Time alone is not enough: while the guide is waiting for something, the step holds here
    // however long ago its wait has passed.
    if (this.passed <= item.wait || kuser.guide?.waiting.value) return;
    this.enter(GuideDisplayState.FINDING);
    this.speak(row);
  }

  private find(row: GuideRow): void {
    // Worked out once per step; setGuide clears it. The search along the path is repeated in each
    // frame until a box on the stage turns up.
    this.path ??= targetPath(row);
    const target = director.findTargetByPath(this.path);
    if (target instanceof Box && target.onStage) this.begin(new Target(target), row);
    else if (this.shade.visible && this.passed > PATIENCE_MS) {
      error('The tutorial does not find its target', this.path?.join('/') ?? row.widget, `${row.group}_${row.id}`);
      // This lets the player go and also keeps the error from being logged again in the next
      // frame. The search continues, and begin() brings the shade back.
      this.shade.visible = false;
    }
  }

  private begin(target: Target, { beginPos, finger = UPWARDS }: GuideRow): void {
    this.target = target;
    this.shade.visible = this.type === GUIDE_TYPE.FORCE;
    // Without beginPos the finger sets off from where the last step left it.
    if (beginPos) this.point.set(director.width / 2 + beginPos[0], director.height / 2 + beginPos[1]);
    this.holder.point(finger);
    this.enter(GuideDisplayState.MOVING);
  }

  private move(item: GuideItem, row: GuideRow): void {
    // The flight pauses as long as the item's condition does not hold.
    if (!item.checkComplete()) return;
    this.measureTarget(row);
    // The goal is measured anew in each frame, so the finger also reaches a target that moves. fly
    // changes point itself, which placeParts then copies.
    const hasArrived = fly(this.point, middleOf(this.place));
    this.placeParts();
    if (this.isDark) this.shade.open();
    if (!hasArrived) return;
    this.enter(GuideDisplayState.EXEC);
    this.tips.visible = !!row.tips;
    if (!row.tips) return;
    this.tips.setShow(row.tips, row.finger ?? UPWARDS);
    this.tips.fixPos(this.point, row.finger ?? UPWARDS);
  }

  private stay(item: GuideItem, row: GuideRow): void {
    // Some steps are fulfilled without a tap on the target, and end here.
    if (item.checkCompletePass()) {
      this.doEnd();
      return;
    }
    if (this.type === GUIDE_TYPE.SPECAIL || !item.checkComplete()) return;
    this.measureTarget(row);
    // The finger has arrived, so it sticks to the middle without flying.
    vec2.toPointOut(middleOf(this.place), this.point);
    this.placeParts();
    if (this.tips.visible) this.tips.fixPos(this.point, row.finger ?? UPWARDS);
    if (!this.isDark) return;
    // Falls from 1 to 0 within CLOSING_MS. After 110 ms rest is 0.5, and the window is 1 + 0.3 *
    // 0.25 = 1.075 times the size of the target; from 220 ms on it has exactly its size.
    const rest = Math.max(0, 1 - this.passed / CLOSING_MS);
    this.shade.open(rest ? grown(this.place, 1 + WIDE * rest ** 2) : this.place);
  }

  private measureTarget({ bound, pointOff }: GuideRow): void {
    if (this.target) findArea(this.target.box, this, this.place, bound, pointOff);
  }

  private placeParts(): void {
    const { area, holder, place, point } = this;
    holder.position.copyFrom(point);
    area.position.copyFrom(place);
    area.width = place.width;
    area.height = place.height;
    // At alpha 0 the area is unseen but still takes touches; visible is what switches it off.
    area.alpha = testMask ? 0.5 : 0;
    holder.visible = true;
    area.visible = true;
  }

  // The player

  private press(touch: Touch): void {
    const box = this.target?.box;
    if (box?.onStage) this.secondFinger.press(touch, box);
  }

  private touchTap(touch: Touch): void {
    const { item, cid, phase } = this;
    const isShown = phase === GuideDisplayState.MOVING || phase === GuideDisplayState.EXEC;
    // A tap counts during the flight too, but not while the guide is waiting.
    if (!item || !isShown || kuser.guide?.waiting.value) return;
    this.talk.setTalkCompetle();
    const box = this.target?.box;
    // The order matters: stopTouch is not asked once handlerTouch has dealt with the tap. In
    // either case the target does not get it.
    if (box?.onStage && !item.handlerTouch() && !item.stopTouch()) {
      touch.stopPropagation(); // the whole screen hears the tap on the target already
      this.secondFinger.tap(box);
    }
    // the target may have led on to another step
    if (this.item !== item || item.cid !== cid) return;
    // The step does not end here. onUpdate calls doEnd as soon as the item's condition holds.
    this.enter(GuideDisplayState.FINISH);
    this.holder.visible = false;
    this.area.visible = false;
  }
}
