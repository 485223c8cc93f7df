/** @namespace setting */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { plat } from '#framework/plat';
import { pub } from '#framework/pub';
import { OneSecond } from '#framework/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { createdConsole, getConsole } from '#ui/console/panelConsole';
import { ScaleMode, Z } from '#ui/layers';
import { showMessage } from '#ui/messages/showMessage';
import { removeSelf } from '#ui/placing';
import { change, tap } from '#ui/tap';
import { View } from '#ui/view';
import { PanelSuggest } from '../feedback/panelSuggest.ts';
import { changeAccount } from './account.ts';
import { useGiftCode } from './giftCode.ts';
import { showIdentity, showNotice } from './identity.ts';
import { offeredLanguages, useLanguages } from './languages.ts';
import { serverClock } from './serverClock.ts';
import { useSwitches } from './switches.ts';

declare module '#framework/kex' {
  interface Kex {
    /** how to reach customer service */
    gm_info(done: (code: number, text?: string) => unknown): void;
  }
}

const ROW = 80;
const CLOCK_EDITIONS = ['caddo', 'caddoIOS', 'caddoH5'];

export interface PanelSetting extends Parts<'PanelSetting'> {}

export class PanelSetting extends View {
  constructor() {
    super({ skin: 'PanelSetting', zOrder: Z.PANEL, mask: true, scaleMode: ScaleMode.AUTO });
  }

  override onCreate(): void {
    showIdentity(this);
    useSwitches(this);
    useGiftCode(this.etKeyCode, this.bnConvert);
    this.showContact();
    this.showConsoleSwitch();
    this.showNews();
    this.dropRows();
    tap(this.bnClose, this.close, this);
    tap(this.bnClaimMobile, this.claimMobile, this);
    tap(this.imAnnounce, showNotice);
    tap(this.bnSuggest, this.onSuggest, this);
    tap(this.bnLogout, changeAccount);
  }

  private showContact(): void {
    if (config.useSdk && !CLOCK_EDITIONS.some(plat.checkKexSDKName)) {
      kex.gm_info((code, text) => {
        if (!code) this.lbContact.text = text ?? '';
      });
      return;
    }
    const tick = () => {
      this.lbContact.text = serverClock();
    };
    tick();
    this.setInterval(tick, this, OneSecond);
  }

  private showConsoleSwitch(): void {
    this.gpLog.visible = config.withConsole;
    if (!config.withConsole) return;
    this.cbLog.selected = createdConsole() && getConsole().visible;
    change(this.cbLog, () => {
      getConsole().visible = this.cbLog.selected;
    });
  }

  private showNews(): void {
    this.imDot.visible = false;
    if (kuser.redot.suggest) this.bind(kuser.redot.suggest, this.imDotSuggest, 'visible', Boolean);
  }

  /** What this build or this player has no use for. The panel is lower without some of it. */
  private dropRows(): void {
    const languages = this.languages();
    const isReviewed = config.useSdk && kex.is_available('is_aduit');
    const staysLoggedIn = config.useSdk && !kex.is_available('support_active_logout');
    const rows: [row: Box, isGone: boolean, isLower: boolean][] = [
      [this.gpLan, languages <= 1 || !plat.checkSwtichLanguage(), languages <= 1],
      [this.gpActiveCode, isReviewed, true],
      [this.gpFreeBack, isReviewed, true],
      [this.gpMobile, pub.language === 'en', false],
      [this.gpAccount, staysLoggedIn, true],
    ];
    const gone = rows.filter(([, isGone]) => isGone);
    for (const [row] of gone) removeSelf(row);
    this.height -= ROW * gone.filter(([, , isLower]) => isLower).length;
  }

  /** How many there are to choose from, when the present one is among them. */
  private languages(): number {
    const offered = offeredLanguages() ?? {};
    const rows = Object.hasOwn(offered, pub.language) ? Object.values(offered) : [];
    useLanguages(this, rows);
    return rows.length;
  }

  private claimMobile(): void {
    const id = this.etMobile.text.trim();
    if (id) network.request(route.claimCoupon2, { id });
  }

  private onSuggest(): void {
    if (config.useSdk) {
      kex.invoke_inst('open_suggest');
      return;
    }
    director.scene.push(new PanelSuggest());
    this.close();
  }
}
