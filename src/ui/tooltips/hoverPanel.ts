/**
 * The base of all tooltips. They go by themselves, or with the next tap anywhere:
 *
 *     setHover(this.imgSkill, new HoverSkill(skillId));
 *
 * @namespace hover
 */
import { clock } from '#engine/clock';
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { keepAnchorCenter } from '../placing.ts';
import { View } from '../view.ts';
import type { HoverPlace } from './placeHover.ts';

const FADE_MS = 400;
const STAYS_MS = 5000;

export class HoverPanel extends View {
  /** the arrow that points at the target; nothing for none */
  pointerRes: string | null = 'bubble_1_arrow_png';
  /** how far it sticks out */
  pointerDis = 12;
  autoClose = true;
  /** from now on a tap closes it */
  ready = false;
  closed = false;

  override create(): void {
    super.create();
    tween<View>(this).set({ alpha: 0 }).to({ alpha: 1 }, FADE_MS);
    if (this.autoClose) this.setTimeout(this.onTimeout, this, STAYS_MS);
    clock.callLater(() => {
      this.ready = true;
    });
  }

  onTimeout(): void {
    this.close();
  }

  override close(): void {
    if (this.closed) return;
    this.closed = true;
    this.eventMode = 'none'; // what lies below can be tapped again
    removeTweens(this);
    tween<View>(this)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.doClose());
  }

  addPointer({ below, pointer }: HoverPlace): void {
    if (!this.pointerRes) return;
    const arrow = new Image();
    keepAnchorCenter(arrow);
    Object.assign(arrow, {
      source: this.pointerRes,
      angle: below ? 180 : 0,
      horizontalCenter: pointer / this.scaleX,
      [below ? 'top' : 'bottom']: -this.pointerDis,
    });
    this.addChild(arrow);
  }
}
