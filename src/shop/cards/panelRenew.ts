/** @namespace kexSDK */
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

/** When a subscription ends, and the way to the store that renews it. */
export class PanelRenew extends panel('PanelRenew', { scaleMode: ScaleMode.SCALE }) {
  constructor(private readonly card: number) {
    super();
  }

  override onCreate(): void {
    const end = new Date(kuser.card.getCardInfo(this.card).endTime ?? 0);
    const date = [end.getFullYear(), end.getMonth() + 1, end.getDate()].join('/');
    this.lbTimeEnd.text = this.lbRenewTime.text = date;
    tap(this.btnDismiss, () => kex.invoke_inst('openUrl', { url: 'gpStore' }));
  }
}
