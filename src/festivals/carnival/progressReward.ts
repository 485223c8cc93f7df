/*
 * Shows one chest on the dial and tells when it can be claimed. The dial calls show once with the
 * row of the chest and then follow with each new score record.
 */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import type { ProgressRow, ScoreRecord } from './records.ts';
import { isWaiting } from './sevenCarnivalChest.ts';

const FLASH_MS = 150;

/**
 * A chest on the dial.
 *
 * @namespace global
 */
export class IrSevenCarnival2ProgressReward extends widget('IrSevenCarnival2ProgressReward') {
  private chest?: ProgressRow;

  /**
   * Must come before follow, which takes a marker without a chest as not waiting.
   */
  show(chest: ProgressRow): void {
    this.chest = chest;
    this.lb.text = String(chest.progress);
    this.im.source = chest.icon;
  }

  /** It flashes once when it has just been reached. */
  follow(record: ScoreRecord, flashes: boolean): void {
    const waits = !!this.chest && isWaiting(this.chest, record);
    const { im, imDot } = this;
    // The dot still holds the former state here, so it must be set afterwards. The dial passes
    // false the first time, so chests that wait already do not flash on opening.
    if (flashes && waits && !imDot.visible) {
      removeTweens(im);
      tween(im).to({ alpha: 0.2 }, FLASH_MS).to({ alpha: 1 }, FLASH_MS);
    }
    imDot.visible = waits;
  }
}
