/**
 * Chooses a number by a knob on a groove. Parts of its skin: `thumb`, the knob, and `fill`, the groove's filled part.
 * Raises `change` while the player moves it.
 *
 * @namespace ui
 */
import type { SkinNode } from '../skins/format.ts';
import { TOUCH, type Touch } from '../touch.ts';
import type { Box } from './box.ts';
import { Component } from './component.ts';
import { layoutOptions } from './layoutOptions.ts';

interface Settings {
  minimum: number;
  maximum: number;
  value: number;
  /** distance of the values that can be chosen; 0 is any */
  step: number;
}

export interface Slider extends Settings {}

export class Slider extends Component {
  declare thumb?: Box;
  declare fill?: Box;

  declare private dragging?: boolean;

  constructor(skin?: string | SkinNode) {
    super(skin);
    this.touchEnabled = true;
    this.on(TOUCH.begin, this.onBegin, this);
    this.on(TOUCH.move, this.follow, this);
    for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) this.on(end, this.onEnd, this);
  }

  protected override skinned(): void {
    this.showValue();
  }

  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    this.showValue();
  }

  private showValue(): void {
    const { thumb, fill, minimum, maximum, value, width } = this;
    // The value itself isn't clamped, only the share shown. With equal ends the divisor becomes 1,
    // which avoids dividing by zero.
    const share = Math.min(1, Math.max(0, (value - minimum) / (maximum - minimum || 1)));
    const knob = thumb?.width ?? 0;
    // The knob's left edge travels only the width less the knob: width 200, knob 20 and value 25
    // of 0 to 100 give x = 45.
    const x = (width - knob) * share;
    if (thumb) thumb.x = x;
    if (fill) fill.clipRect = { x: 0, y: 0, width: x + knob / 2 - fill.x, height: fill.height };
  }

  private onBegin(touch: Touch): void {
    // Has to come before `follow`, which ignores a touch while this is off; so a mere press
    // already moves the knob.
    this.dragging = true;
    this.follow(touch);
  }

  private onEnd(): void {
    this.dragging = false;
  }

  private follow(touch: Touch): void {
    if (!this.dragging) return;
    const { minimum, maximum, step, width } = this;
    const knob = this.thumb?.width ?? 0;
    // Reverses `showValue` for the knob's middle: at 55 of 200 with a knob of 20, 45 / 180 gives
    // 0.25.
    const share = (touch.getLocalPosition(this).x - knob / 2) / (width - knob || 1);
    const chosen = minimum + Math.min(1, Math.max(0, share)) * (maximum - minimum);
    // Steps count from the minimum. From 0 to 10 by 4, the far end rounds to 12 and is cut to 10,
    // so the maximum stays reachable.
    const value = step ? Math.min(maximum, minimum + Math.round((chosen - minimum) / step) * step) : chosen;
    // Movement within one step raises no further `change`.
    if (value === this.value) return;
    this.value = value;
    this.emit('change');
  }

  static {
    const defaults = { minimum: 0, maximum: 100, value: 0, step: 1 };
    layoutOptions<Slider>(Slider, defaults, (slider) => slider.showValue());
  }
}
