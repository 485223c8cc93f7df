/** @namespace misc */
import { Image } from '#engine/display/image';
import { type ItemTap, List } from '#engine/lists/list';
import { Scroller } from '#engine/lists/scroller';
import { clamp } from '#framework/helpers/numbers';

const SIZE = 48;
/** Less than that beyond an end is no tab. */
const NEAR = 8;

/** Tabs that scroll sideways: an arrow at either end says that there are more. One that is cut off comes into sight when it is tapped. */
export class TabScroller extends Scroller {
  private readonly arrows = [1, -1].map((scaleX) =>
    Object.assign(new Image(), { source: 'icon-back_png', width: SIZE, height: SIZE, scaleX, visible: false }),
  );

  constructor() {
    super();
    Object.assign(this, { horizontal: true, vertical: false });
    this.on('change', this.showEnds, this);
  }

  /** Behind the tabs, which scroll. */
  protected override enterStage(): void {
    super.enterStage();
    if (this.arrows[0].parent) return;
    if (this.viewport instanceof List) this.viewport.on('itemTap', this.reveal, this);
    this.addChild(...this.arrows);
  }

  private reveal({ itemRenderer: { x, width } }: ItemTap): void {
    const last = x - SIZE;
    const first = x + width + SIZE - this.width;
    this.scrollH = clamp(clamp(this.scrollH, first, last), 0, this.endH);
  }

  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    const y = (height - SIZE) / 2;
    for (const [i, arrow] of this.arrows.entries()) arrow.position.set(i * width, y);
    this.showEnds();
  }

  private showEnds(): void {
    const [left, right] = this.arrows;
    const at = Math.min(this.scrollH, this.endH); // a position may wait for tabs to come
    left.visible = at > NEAR;
    right.visible = at < this.endH - NEAR;
  }
}
