/** A panel that springs open, and over which ribbons may fall. */
import type { Group } from '#engine/display/group';
import { tween } from '#engine/tween';
import { Armature } from '#ui/animation/armature';
import { View } from '#ui/view';

/** Until it stands still. */
export const SPRING = 1000;

export interface SpringingPanel {
  gpRibbons: Group;
}

export class SpringingPanel extends View {
  /** In place of the usual opening. */
  override playAnimOpen(): void {
    const { scaleX, scaleY } = this;
    Object.assign(this, { scaleX: 0, scaleY: 0 });
    tween<SpringingPanel>(this).to({ scaleX, scaleY }, SPRING, 'elasticOut');
    this.onOpenFinish();
  }

  protected dropRibbons(skeleton: string, delay: number): void {
    this.setTimeout(
      () => {
        const ribbons = this.gpRibbons.addChild(new Armature(skeleton));
        ribbons.play('ChuXian');
        ribbons.onceAnimComplete(() => ribbons.play('DaiJi', 0));
      },
      null,
      delay,
    );
  }
}
