/** @namespace hero */
import { widget } from '#engine/skins/skinned';

/** What is left of somebody's life. */
export class HudCell extends widget('HudCell') {
  show(share: number): void {
    for (const bar of [this.imHp, this.imHpC]) {
      bar.clipRect = { x: 0, y: 0, width: bar.width * Math.min(Math.max(share, 0), 1), height: bar.height };
    }
  }
}
