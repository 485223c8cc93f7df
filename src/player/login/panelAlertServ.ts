/** @namespace login */
import { code } from '#framework/code';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { i18n } from '#framework/i18n';
import { kex } from '#framework/kex';
import { str_s } from '#framework/strings';
import { table } from '#framework/table';
import type { Reply } from '#net/reply';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import { logout } from '../logout.ts';
import { PanelLoginNotice } from './panelLoginNotice.ts';

/** Tells why the player could not log in. The only way on is a new login. */
export class PanelAlertServ extends panel('PanelAlertServ', { zOrder: Z.POP }) {
  constructor(reply: Reply) {
    super();
    this.lbTitle.text = i18n.LABEL_TIPS;
    // The code stands behind the reason in brackets, so a player can pass it on even when the text
    // is a general one.
    this.lbContent.text = `${reasonOf(reply)}(${reply.code})`;
    this.bnOk.text = i18n.LABEL_OK;
  }

  override onCreate(): void {
    tap(this.bnOk, this.leave, this);
    tap(this.bnClose, this.leave, this);
    tap(this.btnNotice, this.onNotice, this);
    // Feedback is a page of the channel SDK; without one the button has nothing to open and is
    // taken out.
    if (config.useSdk) tap(this.btnFeedback, () => kex.invoke_inst('open_suggest'));
    else removeSelf(this.btnFeedback);
  }

  private leave(): void {
    // The alert goes first, then the session ends. The OK and the close button both come here.
    this.close();
    logout();
  }

  private onNotice(): void {
    this.close();
    director.scene.push(new PanelLoginNotice());
  }
}

function reasonOf(reply: Reply): string {
  const message = table.get('msg', reply.code, null);
  // The table has the first word: reply.msg is read only when there is no row for the code, and
  // only if it is a string.
  const text = message ? str_s(message.TEXT) : typeof reply.msg === 'string' && reply.msg;
  // An empty text counts as none and falls through to a general one, which differs for
  // REQUEST_FORBIN.
  return text || (reply.code === code.REQUEST_FORBIN ? i18n.FORBID_SERVER : i18n.ERROR_SERVER);
}
