/**
 * Notices of the account service, such as the limits for players under age.
 *
 * @namespace kexSDK
 */
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { ScaleMode, Z } from '#ui/layers';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { showNotice } from '../purchase/minors.ts';

export interface PanelCensorAlert extends Parts<'PanelCensorAlert'> {}
export class PanelCensorAlert extends View {
  constructor(private readonly message: string) {
    super({ skin: 'PanelCensorAlert', zOrder: Z.POP, mask: true, scaleMode: ScaleMode.SCALE });
  }

  override onCreate(): void {
    this.lbTips.text = this.message;
    tap(this.btnComfirm, this.close, this);
    tap(this.bnClose, this.close, this);
  }
}

export function showAlert(message: string, onClosed?: () => unknown): void {
  const panel = new PanelCensorAlert(message);
  if (onClosed) panel.byDestroy(onClosed);
  director.scene.push(panel);
}

showNotice.fill(showAlert);
