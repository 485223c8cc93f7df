/**
 * A picture by resource name, or by texture. It takes its own size unless it is given one; sliced ones stretch well.
 *
 * @namespace ui
 */
import { NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { port } from '../port.ts';
import { Box, type Size } from './box.ts';

/** Finds the texture of a source. It answers at once when the picture is loaded, else later; undefined when there is none. */
export const findTexture = port((_source: string, done: (texture: Texture | undefined) => void): void =>
  done(undefined),
);

export class Image extends Box {
  private named: string | Texture | undefined;
  private picture: Sprite | NineSliceSprite | undefined;

  get source(): string | Texture | undefined {
    return this.named;
  }
  set source(source: string | Texture | undefined) {
    if (source === this.named) return;
    this.named = source;
    if (typeof source !== 'string') {
      this.show(source);
      return;
    }
    findTexture(source, (texture) => {
      if (this.named === source && !this.destroyed) this.show(texture);
    });
  }

  /** What is shown now; undefined while it is loading. */
  get texture(): Texture | undefined {
    return this.picture?.texture;
  }

  private show(texture: Texture | undefined): void {
    const sliced = !!texture?.defaultBorders;
    if (this.picture && (!texture || sliced !== this.picture instanceof NineSliceSprite)) {
      this.picture.destroy();
      this.picture = undefined;
    }
    if (texture && this.picture) this.picture.texture = texture;
    else if (texture) this.picture = this.addPicture(sliced ? new NineSliceSprite(texture) : new Sprite(texture));
    this.fit(this.width, this.height);
    this.invalidate();
    if (texture) this.emit('load');
  }

  private addPicture(picture: Sprite | NineSliceSprite): Sprite | NineSliceSprite {
    picture.eventMode = 'none';
    super.addChildAt(picture, 0);
    return picture;
  }

  protected override measure(): Size {
    const texture = this.texture ?? Texture.EMPTY;
    return this.picture ? { width: texture.width, height: texture.height } : { width: 0, height: 0 };
  }

  protected override resized(width: number, height: number): void {
    this.fit(width, height);
  }

  private fit(width: number, height: number): void {
    this.picture?.setSize(width, height);
  }
}
