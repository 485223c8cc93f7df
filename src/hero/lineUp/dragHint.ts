/** Shows again and again how a hero is dragged from one place to another. */
import type { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import type { Point } from '#framework/geometry/vec2';

/**
 * The least height of the arrow, and the distance the finger must pass before the arrow appears.
 */
const SHORTEST = 80;

export class DragHint {
  /**
   * Exists just while the hint is running, so it also serves as the flag behind `isShown`.
   */
  private finger?: Image;

  constructor(
    private readonly area: Group,
    private readonly arrow: Image,
  ) {}

  get isShown(): boolean {
    return !!this.finger;
  }

  show({ x, y }: Point, to: Point): void {
    // A second call replaces the first hint, so there are never two fingers.
    this.clear();
    const { arrow } = this;
    const finger = Object.assign(new Image(), { source: 'XS-ShoZhi_png', anchorX: -20, anchorY: 20 });
    this.finger = finger;
    // The arrow is drawn upright, hence the added 90: a target straight to the right gives 0 + 90
    // = 90, one straight above gives -90 + 90 = 0.
    const angle = (Math.atan2(to.y - y, to.x - x) * 180) / Math.PI + 90;
    Object.assign(arrow, { x, y, angle, anchorX: arrow.width / 2 });
    this.area.addChild(arrow, finger); // above the heroes
    // `set` puts the finger back at the start in each round. The arrow has no tween of its own: it
    // takes length and alpha from the finger.
    tween(finger)
      .set({ x, y, alpha: 1 })
      .to({ x: to.x, y: to.y }, 800)
      .wait(200)
      .to({ alpha: 0 }, 200)
      .loop()
      .onChange(() => this.stretch(Math.hypot(finger.x - x, finger.y - y), finger.alpha));
  }

  /** From the start to the finger. */
  private stretch(length: number, alpha: number): void {
    // At 50 the height is held at 80 and the arrow is hidden; at 200 it is 200 high and visible.
    // The anchor moves with the height, so its foot stays at the start.
    const height = Math.max(length, SHORTEST);
    Object.assign(this.arrow, { height, anchorY: height, alpha, visible: length > SHORTEST });
  }

  clear(): void {
    if (!this.finger) return;
    removeTweens(this.finger);
    this.finger.destroy();
    this.finger = undefined;
    this.arrow.visible = false;
  }
}
