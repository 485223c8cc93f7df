/** @namespace misc */
import { Group } from '#engine/display/group';
import { removeTweens, tween } from '#engine/tween';

const WAY = 40;
const ARRIVES_MS = 260;

/** Comes into its place from the right, as guests and titles of events do. */
export class Arriving extends Group {
  /** behind the others, in milliseconds */
  wait = 0;
  private place?: Partial<Record<'left' | 'right', number>>;

  protected override enterStage(): void {
    const { left = 0, right } = this;
    this.place ??= right === undefined ? { left } : { right };
    const { place } = this;
    const beside = 'right' in place ? { right: Number(place.right) - WAY } : { left: Number(place.left) + WAY };
    tween<Arriving>(this)
      .set({ ...beside, alpha: 0 })
      .wait(this.wait)
      .to({ ...place, alpha: 1 }, ARRIVES_MS, 'quadOut');
  }

  protected override leaveStage(): void {
    removeTweens(this);
  }
}
