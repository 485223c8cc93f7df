/** @namespace hero */
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';

/** What is left of somebody's life. */
export class HudCell extends widget('HudCell') {
  show(share: number): void {
    for (const bar of [this.imHp, this.imHpC]) showShare(bar, share);
  }
}
