/**
 * A picture by resource name, or by texture. It takes its own size unless it is given one; sliced ones stretch well.
 *
 * @namespace ui
 */
import { type DestroyOptions, NineSliceSprite, Rectangle, Sprite, Texture } from 'pixi.js';
import { port } from '../port.ts';
import { resources } from '../resources/resources.ts';
import { Box, type Size } from './box.ts';

/** Finds the texture of a source. It answers at once when the picture is loaded, else later; undefined when there is none. */
export const findTexture = port((_source: string, done: (texture: Texture | undefined) => void): void =>
  done(undefined),
);

export class Image extends Box {
  private named: string | Texture | undefined;
  private shown: Texture | undefined;
  private picture: Sprite | NineSliceSprite | undefined;
  /** the part of the texture that is seen when the image is clipped */
  private part: Texture | undefined;
  /** the resource that is shown, which may still be the one before `named` */
  private shownName: string | undefined;
  /** the resource that stays loaded while the image is on the stage */
  private held: string | undefined;

  get source(): string | Texture | undefined {
    return this.named;
  }
  set source(source: string | Texture | undefined) {
    if (source === this.named) return;
    this.named = source;
    this.find();
  }

  /** What is shown now; undefined while it is loading. */
  get texture(): Texture | undefined {
    return this.shown;
  }

  private find(): void {
    const source = this.named || undefined; // an empty name is no picture
    if (typeof source !== 'string') {
      this.show(source);
      return;
    }
    findTexture(source, (texture) => {
      if (this.named === source && !this.destroyed) this.show(texture);
    });
  }

  private show(texture: Texture | undefined): void {
    this.shownName = texture && typeof this.named === 'string' ? this.named : undefined;
    this.hold();
    this.shown = texture;
    const sliced = !!texture?.defaultBorders;
    if (this.picture && (!texture || sliced !== this.picture instanceof NineSliceSprite)) {
      this.picture.destroy();
      this.picture = undefined;
    }
    if (texture && this.picture) {
      const { left, top, right, bottom } = texture.defaultBorders ?? {};
      Object.assign(this.picture, {
        texture,
        ...(sliced && { leftWidth: left, topHeight: top, rightWidth: right, bottomHeight: bottom }),
      });
    } else if (texture) this.picture = this.addPicture(sliced ? new NineSliceSprite(texture) : new Sprite(texture));
    this.applyClip();
    this.invalidate();
    if (texture) this.emit('load');
  }

  private hold(): void {
    if (this.held) resources.letGo(this.held);
    this.held = this.onStage ? this.shownName : undefined;
    if (this.held) resources.hold(this.held);
  }

  protected override enterStage(): void {
    if (this.texture?.destroyed) {
      // it was released meanwhile, and may take a while to come again
      this.show(undefined);
      this.find();
    } else this.hold();
  }

  protected override leaveStage(): void {
    this.hold();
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

  /** Cutting the picture itself costs nothing, while a mask breaks up the drawing. A sliced one keeps its ends. */
  protected override applyClip(): void {
    if (this.shown?.trim) super.applyClip();
    this.fit(this.width, this.height);
  }

  private fit(width: number, height: number): void {
    const { picture, shown } = this;
    if (!picture || !shown || this.destroyed) return;
    const area = (!shown.trim && this.clipRect) || { x: 0, y: 0, width, height };
    const x = Math.max(0, area.x);
    const y = Math.max(0, area.y);
    const seenWidth = Math.min(width, area.x + area.width) - x;
    const seenHeight = Math.min(height, area.y + area.height) - y;
    picture.visible = seenWidth > 0 && seenHeight > 0;
    if (!picture.visible) return;
    picture.position.set(x, y);
    if (picture instanceof Sprite) {
      const share = { x: x / width, y: y / height, width: seenWidth / width, height: seenHeight / height };
      picture.texture = this.clipRect ? this.cut(shown, share) : shown;
      picture.setSize(seenWidth, seenHeight);
    } else {
      const { leftWidth, rightWidth, topHeight, bottomHeight } = picture;
      picture.setSize(
        Math.max(seenWidth, Math.min(width, leftWidth + rightWidth)),
        Math.max(seenHeight, Math.min(height, topHeight + bottomHeight)),
      );
    }
  }

  private cut({ source, frame }: Texture, share: { x: number; y: number; width: number; height: number }): Texture {
    if (this.part?.source !== source) {
      this.part?.destroy();
      this.part = new Texture({ source, frame: new Rectangle(), dynamic: true });
    }
    const { x, y, width, height } = frame;
    this.part.frame.set(x + width * share.x, y + height * share.y, width * share.width, height * share.height);
    this.part.update();
    return this.part;
  }

  override destroy(options?: DestroyOptions): void {
    super.destroy(options);
    this.part?.destroy();
    this.part = undefined;
  }
}
