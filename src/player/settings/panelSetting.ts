/** @namespace setting */
import type { Button } from '#engine/display/button';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { plat } from '#framework/plat';
import { CADDO_EDITIONS } from '#framework/plat/editionNames';
import { pub } from '#framework/pub';
import { OneSecond } from '#framework/time/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { createdConsole, getConsole } from '#ui/console/panelConsole';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { removeSelf } from '#ui/placing';
import { change, tap } from '#ui/tap';
import { leaveForSuggest } from '../feedback/openSuggest.ts';
import { changeAccount } from './account.ts';
import { useGiftCode } from './giftCode.ts';
import { showIdentity, showNotice } from './identity.ts';
import { offeredLanguages, useLanguages } from './languages.ts';
import { dropRows } from './rows.ts';
import { serverClock } from './serverClock.ts';
import { useSwitches } from './switches.ts';

declare module '#framework/kex' {
  interface Kex {
    /** how to reach customer service */
    gm_info(done: (code: number, text?: string) => unknown): void;
  }
}

/** Another account cannot be bound. */
const NO_CHANGE = 1501;

/**
 * `Setting` opens this panel for each language but `korea`. Helpers shared with the Korean panel
 * wire identity, switches, gift code and languages; contact, console, dots and the mobile claim
 * are handled here.
 */
export class PanelSetting extends panel('PanelSetting') {
  /**
   * `declare` gives only the type and creates no field, so nothing that the base class has put
   * there is reset to undefined. `onCreate` wires the button only where it exists.
   */
  declare bnChange?: Button;

  override onCreate(): void {
    showIdentity(this);
    useSwitches(this);
    useGiftCode(this.etKeyCode, this.bnConvert);
    this.showContact();
    this.showConsoleSwitch();
    this.showNews();
    this.dropRows();
    tap(this.bnClaimMobile, this.claimMobile, this);
    tap(this.imAnnounce, showNotice);
    tap(this.bnSuggest, () => leaveForSuggest(this));
    tap(this.bnLogout, changeAccount);
    if (this.bnChange) tap(this.bnChange, () => showMessage(NO_CHANGE));
  }

  private showContact(): void {
    // The label has two uses: contact text from the SDK, or a running server clock where the SDK
    // is off or one of the named editions matches.
    if (config.useSdk && !CADDO_EDITIONS.some(plat.checkKexSDKName)) {
      kex.gm_info((code, text) => {
        // On an error code the label keeps what it had; a reply without text empties it.
        if (!code) this.lbContact.text = text ?? '';
      });
      return;
    }
    const tick = () => {
      this.lbContact.text = serverClock();
    };
    // Drawn once at once, so that the clock need not wait for the first interval.
    tick();
    this.setInterval(tick, this, OneSecond);
  }

  private showConsoleSwitch(): void {
    this.gpLog.visible = config.withConsole;
    if (!config.withConsole) return;
    // `createdConsole()` comes first, so the console is not fetched merely to read its visibility.
    // Without one the box starts unticked, and `getConsole()` is called at the first change.
    this.cbLog.selected = createdConsole() && getConsole().visible;
    change(this.cbLog, () => {
      getConsole().visible = this.cbLog.selected;
    });
  }

  private showNews(): void {
    this.imDot.visible = false;
    // `Setting` puts this source into `redot`; the binding lets the dot follow it while messages
    // are read or arrive.
    if (kuser.redot.suggest) this.bind(kuser.redot.suggest, this.imDotSuggest, 'visible', Boolean);
  }

  /** Of a single language nobody has a choice; devices and languages for which a row makes no sense have room for it. */
  private dropRows(): void {
    const offered = offeredLanguages() ?? {};
    // The language in use is looked up among the keys of the group, not in `to`. If only `en` is
    // offered while the game runs in `zh_cn`, the list is empty, and a length of 0 drops the row
    // just as 1 does.
    const languages = Object.hasOwn(offered, pub.language) ? Object.values(offered) : [];
    useLanguages(this, languages);
    dropRows(this, [this.gpLan, languages.length <= 1]);
    // This removal and the next go past the shared `dropRows`, so the 80 that it takes off the
    // height for a row is not taken here.
    if (!plat.checkSwtichLanguage()) removeSelf(this.gpLan);
    if (pub.language === 'en') removeSelf(this.gpMobile);
  }

  private claimMobile(): void {
    // An input of nothing but spaces sends no request.
    const id = this.etMobile.text.trim();
    if (id) network.request(route.claimCoupon2, { id });
  }
}
