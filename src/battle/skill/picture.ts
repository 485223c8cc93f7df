/** What effects and missiles have in common: how their pictures are found and follow a direction. */
import { Image } from '#engine/display/image';
import type { Point } from '#framework/geometry/vec2';

/** Rows of "vfx" and "projectile" name it `rtype`. */
export const PictureKind = { CLIP: 1, SKELETON: 2, IMAGE: 3, RAY: 4 } as const;

/** Their `type`: how the picture follows a direction. */
export const Turning = { FOUR_WAYS: 1, SIDEWAYS: 2, UPSIDE_DOWN: 3, TURNED: 4 } as const;

/** Two drawings show four ways: the first comes towards us to the right, the second goes away to the left. */
export function drawingFor({ x, y }: Point): { drawing: 1 | 2; mirrored: boolean } {
  return { drawing: y > 0 ? 1 : 2, mirrored: x > 0 !== y > 0 };
}

/** A picture that stands on its middle; `shown` is called when it is there. */
export function middleImage(source: string, shown?: (image: Image) => void): Image {
  const image = new Image();
  image.on('load', () => {
    const { width = 0, height = 0 } = image.texture ?? {};
    image.anchorX = width / 2;
    image.anchorY = height / 2;
    shown?.(image);
  });
  image.source = source;
  return image;
}
