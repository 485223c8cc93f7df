/** What follows a guess. */

import type { Group } from '#engine/display/group';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import { MClip } from '#ui/animation/mclip';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap, tapOnce } from '#ui/tap';

/**
 * Each delay starts when the step before it has run: the second burst comes at 150, the third at
 * 450, and the notice is fully visible at 650.
 */
const [SECOND, THIRD, FADE] = [150, 300, 200];

/**
 * Fireworks for whoever has found the number.
 *
 * @namespace global
 */
export class PanelLuckybagDoubleReward extends panel('PanelLuckybagDoubleReward', { zOrder: Z.FRONT, title: 'None' }) {
  override onCreate(): void {
    this.lbNotice.alpha = 0;
    burst(this.gpMc1, 'effect_fireworks_4');
    this.setTimeout(this.goOn, this, SECOND);
  }

  private goOn(): void {
    burst(this.gpMc2, 'effect_fireworks_3');
    this.setTimeout(this.end, this, THIRD);
  }

  /**
   * Taps are heard only from here on, so the fireworks cannot be cut short by tapping the rect.
   */
  private end(): void {
    burst(this.gpMc3, 'effect_fireworks_4');
    tween(this.lbNotice).to({ alpha: 1 }, FADE);
    tapOnce(this.rect, this.close, this);
  }

  /**
   * A tap during the fade closes the panel while the tween still runs on the notice.
   */
  override onDestroy(): void {
    removeTweens(this.lbNotice);
  }
}

function burst(place: Group, clip: string): void {
  place.addChild(Object.assign(new MClip(clip, undefined, 1), { autoRemove: true }));
}

const STAYS = 1000;

/**
 * The bag shakes, and tells what everybody knows now.
 *
 * @namespace global
 */
export class PanelCorpsLuckybagFail extends panel('PanelCorpsLuckybagFail', { zOrder: Z.FRONT }) {
  /**
   * The two numbers lie just outside what is still possible: 36 and 53 leave 37 to 52. With its
   * children deaf to touch, a tap anywhere lands on the panel itself.
   */
  constructor(
    private readonly above: number,
    private readonly below: number,
  ) {
    super();
    this.touchChildren = false;
  }

  override onCreate(): void {
    this.blNum.text = str('lbCorpsLuckybagQuizFailTx', this.above, this.below);
    this.getTweenGroupControl(this.animFail).play(0, (isDone) => {
      // An animation that was broken off sets neither tap nor timer. Only after a full run can a
      // tap close the panel, or else the timer does.
      if (!isDone) return;
      tap(this, () => this.close());
      this.setTimeout(this.close, this, STAYS);
    });
  }
}
