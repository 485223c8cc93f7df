import type { Label } from '#engine/text/label';
import { tween } from '#engine/tween';
import { num2str } from '#framework/text/shortNumber';

class Count {
  private shown = 0;

  constructor(private readonly label: Label) {}

  /** It ends with its label. */
  get destroyed(): boolean {
    return this.label.destroyed;
  }

  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    this.shown = value;
    this.label.text = num2str(Math.round(value));
  }
}

/** An amount runs up to what it is, so that the player sees how much it is; or down, from what it was. */
export function countUp(label: Label, amount: number, ms: number, from = 0): void {
  tween(new Count(label)).set({ value: from }).to({ value: amount }, ms, 'quadOut');
}
