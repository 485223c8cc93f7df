/**
 * The pixels of a loaded picture. They lie on the graphics card only: what the page itself would keep of them is more than
 * a cheap phone has. When the card holds too much, those that were not seen for the longest time leave it; whoever shows
 * them again has them a moment later, read from the file that was loaded.
 */
import { ExtensionType, extensions, type GlTexture, glUploadImageResource, ImageSource } from 'pixi.js';

const NAME = 'loadedPicture';

/** What may lie on the graphics card, in bytes. The city takes half of it. */
export const room = { bytes: 200_000_000 };

/** In milliseconds: what somebody looks at is not taken away, however much it is. */
const JUST_SEEN = 5000;

const onCard = new Set<PictureSource>();

export class PictureSource extends ImageSource {
  private isReading?: boolean;

  constructor(
    pixels: ImageBitmap,
    private readonly file: Blob,
    resolution: number,
  ) {
    super({ resource: pixels, resolution, alphaMode: 'premultiply-alpha-on-upload' });
    this.uploadMethodId = NAME;
    this.autoGarbageCollect = false; // by time alone, the city would be gone after each fight
  }

  get bytes(): number {
    return 4 * this.pixelWidth * this.pixelHeight;
  }

  /** The card has the pixels, or nobody wants them any more. */
  drop(): void {
    (this.resource as ImageBitmap | null)?.close();
    Object.assign(this, { resource: null });
  }

  /** Brings the pixels back. */
  async read(): Promise<void> {
    if (this.isReading) return;
    this.isReading = true;
    try {
      this.resource = await createImageBitmap(this.file);
      if (this.destroyed) this.drop();
      else this.update();
    } finally {
      this.isReading = false;
    }
  }

  override unload(): void {
    onCard.delete(this);
    super.unload();
  }

  override destroy(): void {
    this.drop();
    super.destroy();
  }
}

function makeRoom(): void {
  const byAge = [...onCard].sort((a, b) => a._gcLastUsed - b._gcLastUsed);
  const now = byAge.at(-1)?._gcLastUsed ?? 0;
  let taken = byAge.reduce((sum, { bytes }) => sum + bytes, 0);
  for (const source of byAge) {
    if (taken <= room.bytes || now - source._gcLastUsed < JUST_SEEN) return;
    taken -= source.bytes;
    source.unload();
  }
}

function reserve({ pixelWidth, pixelHeight }: PictureSource, texture: GlTexture, gl: WebGL2RenderingContext): void {
  const { target, internalFormat, format, type } = texture;
  gl.texImage2D(target, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
  Object.assign(texture, { width: pixelWidth, height: pixelHeight });
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: NAME },
  id: NAME,
  upload(source: PictureSource, texture: GlTexture, gl: WebGL2RenderingContext, version: number) {
    if (source.resource) {
      glUploadImageResource.upload(source, texture, gl, version);
      source.drop();
    } else {
      reserve(source, texture, gl);
      void source.read();
    }
    if (!onCard.has(source)) queueMicrotask(makeRoom); // not in the middle of a picture
    onCard.add(source);
  },
});
