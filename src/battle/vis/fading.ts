/*
 * Fades a display in and out, with `show` as the wanted state, so that repeated calls do nothing.
 * Running tweens are removed first, and a reversal goes on from the alpha reached.
 */
import type { Component } from '#engine/display/component';
import { removeTweens, tween } from '#engine/tween';
import { Entity } from '#framework/entities/entity';

const FADE_MS = 1000;

/** A bar that comes and goes softly. */
export abstract class Fading extends Entity {
  abstract display: Component | undefined;
  show = false;

  fadeIn(): void {
    const { display } = this;
    if (this.show || !display) return;
    this.show = true;
    display.visible = true;
    removeTweens(display);
    tween(display).to({ alpha: 1 }, FADE_MS);
  }

  fadeOut(): void {
    const { display } = this;
    if (!this.show || !display) return;
    this.show = false;
    removeTweens(display);
    // Hidden only once the fade has ended.
    tween(display).to({ alpha: 0 }, FADE_MS).set({ visible: false });
  }
}
