/** @namespace setting */
import { plat } from '#framework/plat';
import { attachEditInput } from '#ui/device/attachEditInput';
import { panel } from '#ui/panel';
import { removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import { leaveForSuggest } from '../feedback/openSuggest.ts';
import { leaveAccount } from '../logout.ts';
import { useGiftCode } from './giftCode.ts';
import { showIdentity, showNotice } from './identity.ts';
import { offeredLanguages, useLanguages } from './languages.ts';
import { dropRows } from './rows.ts';
import { useSwitches } from './switches.ts';

/** The settings of the Korean edition, whose accounts can be bound to those of others. */
export class PanelSettingKorea extends panel('PanelSettingKorea') {
  override onCreate(): void {
    showIdentity(this);
    useSwitches(this);
    // When the code is empty, the field gets the focus after the message has been shown.
    useGiftCode(this.etKeyCode, this.bnConvert, () => this.etKeyCode.focus());
    attachEditInput(this.etKeyCode, this.gpInput);
    // Unlike `PanelSetting`, this does not ask whether the language in use is among those offered,
    // and a short or empty list does not drop the row.
    useLanguages(this, Object.values(offeredLanguages() ?? {}));
    dropRows(this);
    // Asked apart from the `is_aduit` feature that `dropRows` looks at. Where this alone holds,
    // the code row goes but the panel's height is not reduced for it.
    if (plat.isAudit()) removeSelf(this.gpActiveCode);
    if (!plat.checkSwtichLanguage()) removeSelf(this.gpLan);
    tap(this.btnNotice, showNotice);
    tap(this.btnSugguest, () => leaveForSuggest(this));
    tap(this.btnAccount, leaveAccount);
    tap(this.btnCafe, () => plat.sendToNative('sdkCafe'));
    this.offerAccounts();
  }

  private offerAccounts(): void {
    const isIos = plat.platName === 'ios';
    // On `ios` the Google button goes and Apple stays; on any other platform it is the other way
    // round. Naver is offered on both.
    removeSelf(isIos ? this.btnBindGoogle : this.btnBindApple);
    const bind = (loginType: string) => () => plat.sendToNative('sdkBind', { loginType });
    tap(this.btnBindGoogle, bind('Google'));
    tap(this.btnBindApple, bind('AppleID'));
    tap(this.btnBindNaver, bind('Naver'));
  }
}
