/** @namespace quest */
import { widget } from '#engine/skins/skinned';

/** A word of advice beside a part. */
export class GuideTipBubble extends widget('GuideTipBubble') {
  setText(text: string): void {
    this.lb_tips.text = text;
  }
}
