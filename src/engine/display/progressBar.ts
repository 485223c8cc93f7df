/**
 * Shows how far something is. Parts of its skin: `fill`, which is cut off at the value, and `labelDisplay`, which says
 * "value/maximum". The value can be tweened.
 *
 * @namespace ui
 */
import type { BitmapLabel } from '../text/bitmapLabel.ts';
import type { Label } from '../text/label.ts';
import type { Box } from './box.ts';
import { Component } from './component.ts';
import { layoutOptions } from './layoutOptions.ts';
import { showShare } from './showShare.ts';

interface Settings {
  value: number;
  maximum: number;
}

export interface ProgressBar extends Settings {}

export class ProgressBar extends Component {
  declare fill?: Box;
  declare labelDisplay?: Label | BitmapLabel;

  protected override skinned(): void {
    this.showValue();
  }

  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    this.showValue();
  }

  /** The text on the bar. */
  protected caption(): string {
    return `${Math.round(this.value)}/${this.maximum}`;
  }

  private showValue(): void {
    const { fill, labelDisplay, value, maximum } = this;
    if (fill) showShare(fill, maximum > 0 ? value / maximum : 0);
    if (labelDisplay) labelDisplay.text = this.caption();
  }

  static {
    const defaults = { value: 0, maximum: 100 };
    layoutOptions<ProgressBar>(ProgressBar, defaults, (bar) => bar.showValue());
  }
}
