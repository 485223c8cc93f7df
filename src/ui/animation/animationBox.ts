import type { Container } from 'pixi.js';
import { Box } from '#engine/display/box';

/** What a figure and a clip have in common: they come when they are loaded, and have a scale beside that of their box. */
export class AnimationBox<Display extends Container> extends Box {
  /** None before it is loaded; a figure is built only when its box comes to the stage. */
  display: Display | undefined;
  private readonly sizes = { x: 1, y: 1 };

  /** Below 0 the picture is mirrored. */
  get contentScaleX(): number {
    return this.sizes.x;
  }
  set contentScaleX(scale: number) {
    this.sizes.x = scale;
    this.scaleContent();
  }

  get contentScaleY(): number {
    return this.sizes.y;
  }
  set contentScaleY(scale: number) {
    this.sizes.y = scale;
    this.scaleContent();
  }

  set contentScale(scale: number) {
    this.contentScaleX = scale;
    this.contentScaleY = scale;
  }

  /** The display is new, or its scale. */
  protected scaleContent(): void {
    this.display?.scale.copyFrom(this.sizes);
  }
}
