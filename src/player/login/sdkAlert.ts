/**
 * Notices of the account service, such as the limits for players under age.
 *
 * @namespace kexSDK
 */
import { director } from '#framework/director';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { showNotice } from '../purchase/minors.ts';

/**
 * Shows one message and closes on its button. `showAlert` creates it, and whoever waits for the
 * player to finish reading is told through the panel's destruction.
 */
export class PanelCensorAlert extends panel('PanelCensorAlert', { zOrder: Z.POP, scaleMode: ScaleMode.SCALE }) {
  constructor(private readonly message: string) {
    super();
  }

  override onCreate(): void {
    this.lbTips.text = this.message;
    tap(this.btnComfirm, this.close, this);
  }
}

export function showAlert(message: string, onClosed?: () => unknown): void {
  const panel = new PanelCensorAlert(message);
  // Registered before the panel is pushed, so no way of closing it can come too early to be heard.
  if (onClosed) panel.byDestroy(onClosed);
  director.scene.push(panel);
}

showNotice.fill(showAlert);
