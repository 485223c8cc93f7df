/** @namespace misc */
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';

/** Round a painted scene, which fills it. On a stage that is higher than the picture its sides are cut, so that a moon stays round. */
export class Backdrop extends Group {
  /** width of the picture against its height */
  shape = 1;

  protected override resized(width: number, height: number): void {
    super.resized(width, height);
    for (const scene of this.children as Box[]) scene.width = Math.max(width, height * this.shape);
  }
}
