/** @namespace SDK */
import { getLocalUserId } from '#framework/debug/localUser';
import { director } from '#framework/director';
import { getLoginAgent } from '#net/loginAgent';
import { askAccount } from '#net/ports';
import { ScaleMode, Z } from '#ui/layers';
import { toastRaw } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

/** The login of builds without a channel SDK, which are for development: an account's name, and its password if it has one. */
export class PanelLoginAccount extends panel('PanelLoginAccount', { zOrder: Z.POP, scaleMode: ScaleMode.SCALE }) {
  override onCreate(): void {
    this.edAccount.text = getLocalUserId(false) ?? '';
    tap(this.btnLogin, this.onTapOk, this);
  }

  onTapOk(): void {
    const id = this.edAccount.text;
    if (!id) {
      toastRaw('请输入玩家ID');
      return;
    }
    getLoginAgent().useAccount(id, this.edPassword.text);
    this.close();
  }
}

askAccount.fill((closed) => {
  const panel = new PanelLoginAccount();
  panel.byDestroy(closed);
  director.scene.push(panel);
});
