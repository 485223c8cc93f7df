/**
 * The month card and the lifetime card on one page.
 *
 * @namespace campaign
 */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { row } from '#engine/skins/skinned';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import type { Edition } from '#framework/plat/editionNames';
import { checkKexSDKName } from '#framework/plat/editions';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { removeSelf, shrinkPage } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { buyCard, cardRow, claimGift, daysLeft, isClaimedToday } from './offers.ts';

/** By slot. */
const CARDS = [14, 3] as const;
/**
 * The literal types make Slot 0 or 1, which lets names such as `lsRewardFirst${slot}` be checked
 * against the skin's parts. A slot is also the index into CARDS.
 */
const SLOTS = [0, 1] as const;
type Slot = (typeof SLOTS)[number];
/**
 * Largest total that is written out in full.
 */
const MOST = 99_999;
/**
 * From 1000 days left on, the page uses the text rechargeEta3 instead of rechargeEta2.
 */
const FOR_GOOD = 999;
const KOREAN = 'korea';
const RUVO: readonly Edition[] = ['ruvo', 'ruvoIOS'];
const TESSIK: readonly Edition[] = ['tessikAnd', 'tessikIOS'];
const LONG_WORDS = { scaleX: 0.8, scaleY: 0.8, horizontalCenter: -40 };

/** @namespace global */
export class IrMothCardRewadFirst extends row<ItemCount>()('IrMothCardRewadFirst') {
  override dataChanged(): void {
    const [id, count] = this.data;
    this.imgIcon.source = getIcon(table.get('item', id).mIcon);
    this.lbCnt.text = `x${num2str(count)}`;
  }
}

export class WidgetCompCardCombine extends campaignPage('WidgetCompCardCombine') {
  constructor() {
    super();
    if (RUVO.some(checkKexSDKName)) {
      this.imc0.source = 'mooncard_info_bg1_1_png';
      this.imc1.source = 'mooncard_info_bg2_1_png';
    }
    // Both descriptions are shrunk and moved by the same values, copied onto each group.
    if (pub.isLongLauage) for (const group of [this.gpCardDesc0, this.gpCardDesc1]) Object.assign(group, LONG_WORDS);
    if (!TESSIK.some(checkKexSDKName)) removeSelf(this.gpExtra1);
    removeSelf(this.gpTips2);
    this.lbTips.text = str('lbMonthCardDesc1');
    for (const slot of SLOTS) this.setUpSlot(slot);
  }

  /**
   * Fills in what doesn't change while the page is open; showSlot does the rest. Parts are found
   * by name with the slot at the end, so both slots need the same set of them in the skin.
   */
  private setUpSlot(slot: Slot): void {
    const card = CARDS[slot];
    const { rewardNow, rewardFirst, rewardDay = [], days, priceIm } = cardRow(card);
    const daily = rewardDay[0]?.[1] ?? 0;
    const gifts = this[`lsRewardFirst${slot}`];
    gifts.itemRenderer = IrMothCardRewadFirst;
    // Slot 0 lists what comes with each purchase, slot 1 what comes with the first one only.
    gifts.data = (slot === 0 ? rewardNow : rewardFirst) ?? [];
    if (priceIm) this[`imPrice${slot}`].source = getIcon(priceIm);
    this[`lbReward${slot}`].text = `${daily}`;
    // 30 days of 300 give "9000"; 10,000 days of 100 would pass the limit and show as "99999+".
    // Exactly 99,999 is still shown in full.
    this[`lbTotalReward${slot}`].text = days * daily > MOST ? `${MOST}+` : `${days * daily}`;
    tap(this[`btnClaim${slot}`], () => claimGift(card));
    tap(this[`bnBuy${slot}`], () => {
      // buyCard returns true when it found a pay row and called doPay; it doesn't tell how the
      // payment ended.
      if (buyCard(card) && config.useSdk) kex.invoke_inst('on_mooncard_Buy', card);
    });
  }

  override onCreate(): void {
    super.onCreate();
    if (!this.isView) shrinkPage(this);
    for (const slot of SLOTS) {
      kuser.card.setCardRead(CARDS[slot]);
      // Each slot follows its own card, so a purchase or claim redraws only its half. The claim
      // button relies on this, as it passes no callback.
      this.agent.bindWithFunc(kuser.remote.source(`card.${CARDS[slot]}`), () => this.showSlot(slot));
    }
  }

  private showSlot(slot: Slot): void {
    const card = CARDS[slot];
    const { rewardFirst } = cardRow(card);
    const wasBought = !!kuser.card.getCardInfo(card).endTime;
    // Any endTime counts as bought, even one that has passed. For a new buyer, slot 0 shows the
    // part except in Korean, and slot 1 only if the card has first rewards.
    this[`gpFirst${slot}`].visible = !wasBought && (slot === 0 ? pub.language !== KOREAN : !!rewardFirst);
    const days = daysLeft(card);
    const isActive = days > 0;
    const isClaimed = isActive && isClaimedToday(card);
    // Each slot is in one of three states: claim button for a waiting gift, claimed mark for one
    // taken today, or price and buy button when the card doesn't run.
    this[`btnClaim${slot}`].visible = isActive && !isClaimed;
    this[`imClaim${slot}`].visible = isClaimed;
    this[`bnBuy${slot}`].visible = this[`imPrice${slot}`].visible = !isActive;
    this[`lbLeftDay${slot}`].text = isActive
      ? str(days > FOR_GOOD ? 'rechargeEta3' : 'rechargeEta2', days)
      : str('lbNoActive');
  }
}
