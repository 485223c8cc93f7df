/**
 * The mark for news. It breathes, without any work for the layout:
 *
 *     <kui:Dot id="imDot" right={-4} top={-4} visible={false} />
 *
 * @namespace kui
 */
import { clock } from '#engine/clock';
import { Box, type Size } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { keepAnchorCenter } from '../placing.ts';

const BREATH_MS = 900;
const GROWTH = 0.12;

export class Dot extends Box {
  private readonly picture = new Image();

  constructor() {
    super();
    const { picture } = this;
    Object.assign(picture, { source: 'dot_png', horizontalCenter: 0, verticalCenter: 0 });
    keepAnchorCenter(picture);
    this.addChild(picture);
    this.onRender = this.breathe;
  }

  /** All dots of a screen breathe together. */
  private breathe(): void {
    if (!this.visible) return;
    const share = (1 - Math.cos((Math.PI * clock.now()) / BREATH_MS)) / 2;
    this.picture.scale.set(1 + GROWTH * share);
  }

  protected override measure(): Size {
    const { preferredWidth: width, preferredHeight: height } = this.picture;
    return { width, height };
  }
}
