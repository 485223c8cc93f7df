/**
 * A full screen that opens over what was there: its ground comes down on it, in place of cutting it off.
 *
 *     export class PanelEnd extends panel('PanelEnd', { scaleMode: ScaleMode.FULL_SCREEN }, OpeningScreen) {
 *       override onCreate(): void {
 *         this.lowerGround(this.imBg, 500);
 */
import type { Box } from '#engine/display/box';
import { tween } from '#engine/tween';
import { View, type ViewConfig } from './view.ts';

export class OpeningScreen extends View {
  private hasOpened = false;

  constructor(config: ViewConfig) {
    super({ ...config, mask: false }); // the mask would be there at once
  }

  override get covers(): boolean {
    return this.hasOpened && super.covers;
  }

  protected lowerGround(ground: Box, ms: number): void {
    tween(ground)
      .set({ alpha: 0 })
      .to({ alpha: 1 }, ms)
      .call(() => {
        this.hasOpened = true;
        this.scene?._zChanged();
      });
  }
}
