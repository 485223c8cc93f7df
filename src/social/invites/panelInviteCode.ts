/** @namespace invite */
import { code } from '#framework/code';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { containBadWord } from '#ui/texts/badWords';

/** The player says who has brought him. */
export class PanelInviteCode extends panel('PanelInviteCode', { zOrder: Z.TOP }) {
  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    // A banned word is answered on the spot: nothing is sent, and the panel stays open with its
    // text. Otherwise the callback closes the panel without looking at the answer's code.
    tap(this.bnConfirm, () => {
      const { text } = this.ti;
      if (containBadWord(text)) showMessage(code.CONTAIN_BAD_WORD);
      else requestOnce(route.bindInviteCode, { code: text }, () => this.close());
    });
  }
}
