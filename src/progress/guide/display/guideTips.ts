/** @namespace guide */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import type { Point } from '#framework/geometry/vec2';
import { clamp } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';

/** round about the text */
const RIGHT = 20;
const BOTTOM = 10;
/** one with few words stays as far from the edge as if it were so wide */
const LEAST_WIDTH = 160;
/** the arrow points beside the finger */
const ASIDE = 40;
/** the arrow stays so far from the corners */
const CORNER = 16;

/** The finger points upwards. */
const UPWARDS = 1;

/** What the finger has to say, in a bubble. */
export class GuideTips extends widget('GuideTips') {
  constructor() {
    super();
    this.eventMode = 'none';
  }

  /** Below a finger that points upwards, else above it. */
  setShow(text: string, direction: number): void {
    const { lb_desc: label } = this;
    this.currentState = direction === UPWARDS ? 'down' : 'up';
    label.maxWidth = getConst('FIRST_TIPS_MAXWIDTH', 250);
    label.text = text;
    this.width = label.x + label.width + RIGHT;
    this.height = label.y + label.height + BOTTOM;
  }

  /** Follows the finger. */
  fixPos(finger: Point, direction: number): void {
    const { width, height, img_arrow: arrow } = this;
    const most = director.width - Math.max(width, LEAST_WIDTH);
    const isBelow = direction === UPWARDS;
    const x = clamp(finger.x - width / 2, 0, most);
    const y = isBelow
      ? finger.y + height + getConst('FIRST_TIPS_UP_OFFSET', 20)
      : finger.y - height - getConst('FIRST_TIPS_DOWN_OFFSET', 100);
    this.position.set(x, y);
    const tip = finger.x + (isBelow ? ASIDE : -ASIDE) - x;
    arrow.x = clamp(tip - arrow.width / 2, CORNER, width - arrow.width - CORNER);
  }
}
