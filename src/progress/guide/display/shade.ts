import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Rect } from '#engine/display/rect';
import { director } from '#framework/director';
import type { Area } from './targetArea.ts';

const NOWHERE: Area = { x: 0, y: 0, width: 0, height: 0 };

/** Lies over the whole screen and takes its touches. It can be dark but for an open part; `frame` is a picture round that. */
export class Shade extends Group {
  private readonly sides = [new Rect(), new Rect(), new Rect(), new Rect()];
  private readonly frame: Image | undefined;
  private area = NOWHERE;

  constructor(alpha: number, frame?: string) {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true });
    for (const side of this.sides) side.alpha = alpha;
    this.addChild(...this.sides);
    if (frame) this.frame = this.addChild(Object.assign(new Image(), { source: frame }));
  }

  /** Whether it can be seen at all. */
  set dark(dark: boolean) {
    for (const child of this.children) child.visible = dark;
  }

  /** Without an area all is dark. */
  open(area = NOWHERE): void {
    this.area = area;
    const { x, y, width, height } = area;
    const [right, bottom] = [x + width, y + height];
    const [above, below, before, after] = this.sides;
    put(above, 0, 0, director.width, y);
    put(below, 0, bottom, director.width, director.height - bottom);
    put(before, 0, y, x, height);
    put(after, right, y, director.width - right, height);
    if (this.frame) put(this.frame, x, y, width, height);
  }

  protected override resized(): void {
    this.open(this.area);
  }
}

/** Nothing is laid out again when nothing has changed. */
function put(box: Rect | Image, x: number, y: number, width: number, height: number): void {
  box.position.set(x, y);
  box.width = Math.max(0, width);
  box.height = Math.max(0, height);
}
