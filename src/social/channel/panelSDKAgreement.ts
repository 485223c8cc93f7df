/** @namespace kexSDK */
import { showAgreement, showPolicy } from '#player/login/panelCensorRegisterNotice';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap, tapAloud } from '#ui/tap';

/** Two documents that a player accepts before he enters. */
export class PanelSDKAgreement extends panel('PanelSDKAgreement', { scaleMode: ScaleMode.SCALE }) {
  constructor(private readonly accepted: () => unknown) {
    super();
  }

  override onCreate(): void {
    // The visibility of these marks is the only record of what is ticked; no other field has to be
    // kept in step.
    const { imgSelect0: privacy, imgSelect2: agreement, imgSelectAll: all } = this;
    for (const [box, mark] of [
      [this.gpCheck1, privacy],
      [this.gpCheck2, agreement],
    ] as const) {
      tapAloud(box, () => {
        mark.visible = !mark.visible;
        // Once one document is unticked, the mark for all would be untrue.
        if (!mark.visible) all.visible = false;
      });
    }
    tapAloud(this.gpCheckAll, () => {
      all.visible = !all.visible;
      privacy.visible = agreement.visible = all.visible;
    });
    tap(this.btnLook1, showPolicy);
    tap(this.btnLook2, showAgreement);
    tap(this.btnLogin, () => {
      // Asks for the two documents themselves, so ticking each singly is enough. `accepted` is
      // called only past this check, after the panel has been closed.
      if (!privacy.visible || !agreement.visible) return toast('lbPleaseCheck');
      this.close();
      this.accepted();
    });
  }
}
