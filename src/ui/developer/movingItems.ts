/** @namespace ktest */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { maskWithImage } from '#engine/display/imageMask';
import type { Moving } from './movement.ts';

export const FRAME = 'coms1_json.common_frame_3_png';

/**
 * Its velocity is 0 until `setOff` gives it a place and a speed.
 */
export class Img1 extends Image implements Moving {
  vx = 0;
  vy = 0;

  constructor() {
    super();
    this.source = FRAME;
  }
}

/**
 * The same picture under a class of its own, for the view that changes opacity.
 */
export class Img2 extends Img1 {}

/** The same behind a mask. */
export class Img6 extends Group implements Moving {
  vx = 0;
  vy = 0;

  constructor() {
    super();
    this.anchorX = 50;
    this.anchorY = 50;
    const image = new Image();
    image.source = FRAME;
    // The mask belongs to the image inside, while `move` shifts the group around it.
    maskWithImage(image, 'head_mask_png');
    this.addChild(image);
  }
}
