/*
 * Cuts a sheet into named textures once, when built. They share its source, so `dispose` destroys
 * the cuts and leaves the sheet.
 */
import { Rectangle, Texture } from 'pixi.js';
import type { AtlasJson } from './format.ts';

/** The pictures of a skeleton, cut from one sheet. */
export class Atlas {
  private readonly textures = new Map<string, Texture>();

  constructor(
    { SubTexture }: AtlasJson,
    private readonly sheet: Texture,
  ) {
    const { source, frame } = sheet;
    for (const { name, x, y, width, height, frameX = 0, frameY = 0, frameWidth, frameHeight } of SubTexture) {
      // Adds the sheet's own corner, as it may be a part of a larger source.
      const cut = { frame: new Rectangle(frame.x + x, frame.y + y, width, height) };
      // A trimmed piece keeps the size of its whole picture: with `frameX` -3 it is drawn 3 pixels
      // from the left edge.
      const whole = frameWidth !== undefined && {
        orig: new Rectangle(0, 0, frameWidth, frameHeight),
        trim: new Rectangle(-frameX, -frameY, width, height),
      };
      this.textures.set(name, new Texture({ source, ...cut, ...whole }));
    }
  }

  /** Whether the sheet still has its picture. */
  get loaded(): boolean {
    return !this.sheet.destroyed && !this.sheet.source.destroyed;
  }

  texture(name: string): Texture | undefined {
    return this.textures.get(name);
  }

  dispose(): void {
    for (const texture of this.textures.values()) texture.destroy();
  }
}
