/** @namespace misc */
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { Z } from '../layers.ts';
import { View } from '../view.ts';

/** A picture that rises from the middle of the screen and fades. */
export class FloatImage extends View {
  private readonly image = new Image();

  constructor(source: string) {
    super({ zOrder: Z.POP });
    this.setSize(0);
    this.image.source = source;
  }

  override onCreate(): void {
    const image = this.addChild(this.image);
    Object.assign(image, { horizontalCenter: 0, verticalCenter: 0, alpha: 0 });
    // Two tweens run side by side. The fade takes 200 + 600 + 200 = 1000 ms, as long as the rise,
    // so the picture is invisible when the view closes.
    tween(image)
      .to({ verticalCenter: -100 }, 1000)
      .call(() => this.close());
    tween(image).to({ alpha: 1 }, 200).wait(600).to({ alpha: 0 }, 200);
  }

  override onDestroy(): void {
    // Stops both, or a view destroyed early would still be closed later.
    removeTweens(this.image);
  }
}
