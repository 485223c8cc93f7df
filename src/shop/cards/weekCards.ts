/**
 * Cards whose page lists the gifts of all their days.
 *
 * @namespace campaign
 */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { diffDay } from '#framework/time/serverDay';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getIcon } from '#ui/icons';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { scrollToRow } from '../milestones.ts';
import { WidgetRebate35 } from '../widgetRebate35.ts';
import { buyCard, cardPrice, cardRow } from './offers.ts';

/**
 * Lays out a card as a list with one row for the purchase and one for each day of its period.
 * WidgetRebateCard gives the list the same card id days + 1 times, and a row tells its day by its
 * index. Each row compares that with the current day of the card to show itself as claimed,
 * waiting or still to come. When the card's record changes, showState refreshes the remaining days
 * and every row, which is also how a claim made in a row becomes visible.
 */
const WEEK = 7;
const [SAND, WHITE] = [0xd8c7a6, 0xffffff];

/**
 * Row 0 holds what comes at once, each other one the gift of that day.
 *
 * @namespace global
 */
export class IrRebateCard extends row<number>()('IrRebateCard') {
  constructor() {
    super();
    this.gpReward.itemRenderer = WidgetItemExReward2Tips;
    // No callback is passed: the page's binding to the card redraws the rows.
    tap(this.bnClaim, () => kuser.recharge.doClaimCard(this.data));
  }

  override dataChanged(): void {
    const card = this.data;
    const day = this.itemIndex;
    const isHead = day === 0;
    const { days, rewardNow, rewardDay, newRewardDay } = cardRow(card);
    // A card that doesn't run gives day 0, so no day counts as reached.
    const today = kuser.card.getMonthCardDay(card) ?? 0;
    // On day 3, rows 1 to 3 are reached and only row 3 can be waiting; rows from 4 on are still to
    // come.
    const isReached = !isHead && today >= day;
    const isWaiting = isReached && today === day && kuser.card.couldClaimTodayReward(card);

    this.imFirst.source = days === WEEK ? 'ZSYK-BTLB-ZK_png' : 'ZSYK-BTLB_png';
    this.gpFirst.visible = this.imNowGet.visible = this.gpReward.visible = isHead;
    this.gpDay.visible = this.wgtItem.visible = !isHead;
    this.imBg.source = isHead ? 'ZSYK-UIt_png' : isReached ? 'TGJJ-UIt02_png' : 'TGJJ-UIt01_png';
    this.imDayBg.source = isReached ? 'HGZK-TianSUI02_png' : 'HGZK-TianSUI01_png';
    this.lbDay.text = str('lbDay2', day);
    this.lbDay.textColor = isReached ? WHITE : SAND;
    // newRewardDay starts at index 0, so day 3 reads entry 2. Without an entry the common
    // rewardDay is used, and only the first item of either is shown.
    if (isHead) this.gpReward.data = rewardNow;
    else this.wgtItem.data = (newRewardDay?.[day - 1] ?? rewardDay ?? [])[0];

    // Days to come show the button disabled, and today's is enabled while its gift waits. Row 0
    // has none, as its gifts come with the purchase.
    this.bnClaim.visible = !isHead && (isWaiting || !isReached);
    this.bnClaim.enabled = this.imDot.visible = isWaiting;
    this.imClaimed.visible = isReached && !isWaiting;
  }
}

/** @namespace global */
export class WidgetRebateCard extends WidgetRebate35 {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly card: number) {
    super();
    const { icon, banner, days } = cardRow(card);
    this.imBuyed.visible = false;
    this.imTitle.source = getIcon(icon);
    this.imBanner.source = getIcon(banner);
    this.bnBuy.text = cardPrice(card);
    this.ls.itemRenderer = IrRebateCard;
    // A card of 7 days gets 8 rows, the first for what comes at once.
    this.ls.data = Array.from({ length: days + 1 }, () => card);
    tap(this.bnHelp, () => director.scene.push(new PanelRule(`RebateCardRule${card}`)));
    tap(this.bnBuy, () => buyCard(card));
  }

  override onCreate(): void {
    super.onCreate();
    kuser.card.setCardRead(this.card);
    this.agent.bindWithFunc(kuser.remote.source(`card.${this.card}`), () => this.showState());
    this.agent.setTimeout(this.showToday, this, 100);
  }

  private showState(): void {
    const { endTime = 0 } = kuser.card.getCardInfo(this.card);
    // Taking off a second keeps an end at midnight from counting the day that begins there. The
    // lower bound of 0 covers a card without endTime.
    const days = diffDay(Math.max(0, endTime - OneSecond), getServerTime());
    this.gpDay.visible = days >= 0;
    this.lbDay.text = str('lbDayNum', days);
    // The ids in the list stay the same when the card changes, so the rows are told to redraw
    // directly.
    for (const row of this.ls.rows) row.dataChanged();
  }

  private showToday(): void {
    const idx = kuser.card.getMonthCardDay(this.card);
    // Row 0 is the purchase, so the day's number is also its index. Without a running card the
    // list stays where it is.
    if (idx !== undefined) scrollToRow(this, idx, this.ls.items.length);
  }
}

/**
 * The subclasses only fix the card's id; everything else comes from its row in the card table.
 */
export class WidgetCrownWeekCard extends WidgetRebateCard {
  constructor() {
    super(11);
  }
}
export class WidgetSilverWeekCard extends WidgetRebateCard {
  constructor() {
    super(12);
  }
}
export class WidgetDiamondMonthCard extends WidgetRebateCard {
  constructor() {
    super(13);
  }
}
