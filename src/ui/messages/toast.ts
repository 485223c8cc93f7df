/**
 * Short texts that fade away. A new one pushes the earlier ones up.
 *
 * @namespace kui
 */
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { warn } from '#framework/log';
import { str } from '#framework/strings';
import * as toasts from '#framework/toasts';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import type { View } from '../view.ts';

const ABOVE_CENTRE = -200;
const GAP = 8;
const STAYS = 1100;
const FADES = 500;

/** On the screen, oldest first, whatever the scene. */
let shown: WidgetToast[] = [];

/**
 * Permanent, without a mask and deaf to touches, so a toast outlasts views opened over it and
 * never blocks a tap.
 */
export class WidgetToast extends panel('WidgetToast', {
  zOrder: Z.POP,
  permanent: true,
  mask: false,
  scaleMode: 0,
}) {
  constructor(text: string) {
    super();
    this.lbText.text = text;
    this.verticalCenter = ABOVE_CENTRE;
    this.scaleX = 1.25;
    this.scaleY = 1.25;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /**
   * Gone after 1100 + 500 = 1600 ms, whether or not newer toasts have come.
   */
  override onCreate(): void {
    tween<View>(this)
      .wait(STAYS)
      .to({ alpha: 0 }, FADES)
      .call(() => this.close());
  }

  override onDestroy(): void {
    shown = shown.filter((toast) => toast !== this);
  }
}

export function toast(key: string, ...args: unknown[]): void {
  toastRaw(str(key, ...args));
}

export function toastRaw(text: string): void {
  if (!director.scene) {
    warn(`kui.toast: ${text}`);
    return;
  }
  const widget = new WidgetToast(text);
  director.scene.push(widget);
  // Places are centres, so the step is half of both heights plus the gap: two plates seen 50 high
  // give 50 + 8 = 58. All earlier toasts move by the same step, which keeps their distances. The
  // first toast has no neighbour and moves nobody.
  const up = (seenHeight(widget) + seenHeight(shown.at(-1) ?? widget)) / 2 + GAP;
  for (const earlier of shown) earlier.verticalCenter = (earlier.verticalCenter ?? 0) - up;
  shown.push(widget);
}

const seenHeight = ({ gpPlate, scaleY }: WidgetToast) => gpPlate.height * scaleY;

// Toasts still fading are only forgotten here; they close by themselves, but the next player's no
// longer push them.
when(evtd.LOGOUT, () => {
  shown = [];
});
toasts.toast.fill(toast);
toasts.toastRaw.fill(toastRaw);
