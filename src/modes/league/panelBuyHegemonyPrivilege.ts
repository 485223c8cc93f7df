/** @namespace hegemonyArea */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { createByName } from '#engine/registry';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { Edition } from '#framework/plat/editionNames';
import { checkKexSDKName } from '#framework/plat/editions';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrency } from '#ui/costs/prices';
import { linkToPage } from '#ui/device/pageLinks';
import { toast } from '#ui/messages/toast';
import { tap } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import type { View } from '#ui/view';
import { PRIVILEGE_CARD_ID } from './records.ts';

/** They do not say for how long the card runs. */
const WITHOUT_DAYS: readonly Edition[] = ['ruvoIOS', 'ruvo'];
/** Its store renews the card. */
const RENEWING = 'caddo';

/** The league's card: alone, or as a page among the other cards. */
export class PanelBuyHegemonyPrivilege extends campaignPage('PanelBuyHegemonyPrivilege') {
  /**
   * The running countdown, unset until the card is first seen to be valid.
   */
  private timer?: number;

  override onCreate(): void {
    super.onCreate();
    const { rewardNow, rid } = table.get('card', PRIVILEGE_CARD_ID);
    const pay = getPayCdataByIds(rid);
    // One matching edition is enough to hide the label.
    this.lbDay.visible = !WITHOUT_DAYS.some(checkKexSDKName);
    kuser.hegemonyAreaManager.readPrivilege();
    this.lbRewardNow.text = str('lbBuyRewardNow', rewardNow[0]?.[1]);
    // Without pay data the button has no price, and the tap below does nothing.
    this.bnBuy.text = pay ? getPayCurrency(pay) : '';
    tap(this.bnBuy, () => pay && doPay({ payId: pay.id, chargeType: 'hegemony', entry: 'hegemonyPrivilege' }));
    this.agent.bindWithFunc(kuser.hegemonyAreaManager.dsRich, (isRich) => this.showState(isRich));
    // A renewal can move the end while the player stays rich, so the end is followed on its own
    // and the text is written anew.
    this.agent.bindWithFunc(kuser.remote.source(`card.${PRIVILEGE_CARD_ID}.endTime`, 0), () => this.countDown(), false);
    this.showEdition();
  }

  /**
   * Swaps the buy button for the bought state and keeps the countdown running only while the card
   * is valid.
   */
  private showState(isRich: boolean): void {
    this.gpBuyed.visible = isRich;
    this.bnBuy.visible = !isRich;
    // The old interval goes first. If this ran twice with a card, two would tick, and only the
    // later one could still be stopped.
    this.agent.clearInterval(this.timer);
    if (!isRich) return;
    this.timer = this.agent.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  /**
   * Runs on each tick and on each change of the end time. With nothing left it writes the expired
   * text and stops the interval, so the last tick is the one that finds 0 or less.
   */
  private countDown(): void {
    const left = kuser.hegemonyAreaManager.cardLeft;
    this.lbTime.text = left > 0 ? str('lbOutTime', duration2ActShow(left)) : str('lbExpired');
    if (left <= 0) this.agent.clearInterval(this.timer);
  }

  /**
   * Only the renewing edition shows the manage button and hands real addresses to the two links;
   * elsewhere both get undefined.
   */
  private showEdition(): void {
    const isRenewed = checkKexSDKName(RENEWING);
    this.btnManager.visible = isRenewed;
    tap(this.btnManager, () => {
      // The time left is read at the tap, so a card that ran out while the page was open gives the
      // toast and not the renewal panel.
      if (kuser.hegemonyAreaManager.cardLeft <= 0) toast('lbNoHadCard');
      else director.scene.push(createByName<View>('kexSDK.PanelRenew', PRIVILEGE_CARD_ID));
    });
    linkToPage(this.lbProcy, isRenewed ? config.termsUrl : undefined);
    linkToPage(this.lbAgreement, isRenewed ? config.agreementUrl : undefined);
  }
}
