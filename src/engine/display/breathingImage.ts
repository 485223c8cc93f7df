/**
 * A picture that grows and shrinks gently, as marks for news do. Those on a screen breathe together, and the layout knows
 * nothing of it.
 *
 * @namespace ui
 */
import { clock } from '../clock.ts';
import { Box, type Size } from './box.ts';
import { Image } from './image.ts';

const BREATH_MS = 900;
const GROWTH = 0.12;

export class BreathingImage extends Box {
  private readonly picture = new Image();

  constructor() {
    super();
    this.addChild(Object.assign(this.picture, { left: 0, right: 0, top: 0, bottom: 0 }));
    this.onRender = this.breathe;
  }

  get source(): Image['source'] {
    return this.picture.source;
  }
  set source(source: Image['source']) {
    this.picture.source = source;
  }

  private breathe(): void {
    if (!this.visible) return;
    const { picture, width, height } = this;
    const growth = (GROWTH * (1 - Math.cos((Math.PI * clock.now()) / BREATH_MS))) / 2;
    picture.scale.set(1 + growth);
    picture.position.set((-width * growth) / 2, (-height * growth) / 2);
  }

  protected override measure(): Size {
    const { preferredWidth: width, preferredHeight: height } = this.picture;
    return { width, height };
  }
}
