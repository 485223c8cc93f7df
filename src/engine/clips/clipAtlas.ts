/** Frame clips: moving pictures that share one sheet. */
import { Rectangle, Texture } from 'pixi.js';

/** The description beside the sheet, as the content build writes it. */
export interface ClipAtlas {
  /** where each picture lies in the sheet */
  pictures: [x: number, y: number, width: number, height: number][];
  clips: Record<string, ClipEntry>;
}

export interface ClipEntry {
  /** frames a second */
  frameRate: number;
  /** a picture's index and where its upper left corner stands, seen from the clip's own place */
  frames: [picture: number, x: number, y: number][];
}

/** One clip, ready to be shown by any number of `MovieClip`s. */
export interface ClipData {
  readonly name: string;
  readonly frameRate: number;
  readonly frames: readonly Texture[];
  /** the smallest box that holds every frame */
  readonly box: Rectangle;
}

export class ClipFactory {
  private readonly made = new Map<string, ClipData>();

  constructor(
    private readonly atlas: ClipAtlas,
    private readonly sheet: Texture,
  ) {}

  /** Whether the sheet still has its picture. */
  get loaded(): boolean {
    return !this.sheet.destroyed && !this.sheet.source.destroyed;
  }

  get names(): string[] {
    return Object.keys(this.atlas.clips);
  }

  /** The clip of that name; undefined when the atlas has none. */
  clip(name: string): ClipData | undefined {
    const known = this.made.get(name);
    if (known || !Object.hasOwn(this.atlas.clips, name)) return known;
    const { frameRate, frames } = this.atlas.clips[name];
    if (!frames.length) return undefined;
    const box = this.boxOf(frames);
    const clip = { name, frameRate, frames: frames.map((frame) => this.cut(frame, box)), box };
    this.made.set(name, clip);
    return clip;
  }

  private cut([picture, x, y]: ClipEntry['frames'][0], { width, height }: Rectangle): Texture {
    const [left, top, w, h] = this.atlas.pictures[picture];
    return new Texture({
      source: this.sheet.source,
      frame: new Rectangle(left + this.sheet.frame.x, top + this.sheet.frame.y, w, h),
      orig: new Rectangle(0, 0, width, height),
      trim: new Rectangle(x, y, w, h),
    });
  }

  private boxOf(frames: ClipEntry['frames']): Rectangle {
    const boxes = frames.map(([picture, x, y]) => {
      const [, , width, height] = this.atlas.pictures[picture];
      return new Rectangle(x, y, width, height);
    });
    return boxes.reduce((all, box) => all.enlarge(box));
  }
}
