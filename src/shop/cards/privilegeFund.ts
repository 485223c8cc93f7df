/**
 * Gifts for each day of the fund: one for everybody, two for who holds its card.
 *
 * @namespace campaign
 */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { FundDay } from '#activity/sign/privilegeCardMgr';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { buyCard, cardRow } from './offers.ts';

/**
 * Draws the fund as a list of days, each with one free gift and two that need the card. The panel
 * finds the card by the fund's type, takes the days of the current round and hands each row its
 * day together with type and card. A row watches both the fund's record and the card, and works
 * out a State from them that decides its pictures and what its button does. The order of the
 * values matters, because rows compare them with >=. A row that needs the card calls buyCard on
 * the panel around it.
 */
enum State {
  ahead = -1,
  nothing,
  free,
  all,
}

interface Gift extends FundDay {
  type: number;
  card: number;
}

/**
 * A type that the constant doesn't list gives undefined at run time, although the signature says
 * number.
 */
const cardOf = (type: number): number => getConst<Record<string, number>>('FUND_PRIVILEGE_PAY', {})[type];

export class IrPrivilegeCardItem2 extends row<Gift>()('IrPrivilegeCardItem2') {
  private readonly agent = new ViewAgent(this);
  private stage = State.ahead;

  constructor() {
    super();
    tap(this.bnClaim, this.claim, this);
  }

  override dataChanged(): void {
    const { type, card, day, low, high } = this.data;
    this.lbDay.text = str('sevenCarnivalDay', day);
    this.wgtFree.data = low[0];
    this.wgtPay0.data = high[0];
    this.wgtPay1.data = high[1];
    // dataChanged can run again with another gift, so the bindings to the former type and card
    // have to go first.
    this.agent.clearBind();
    this.agent.present(() => {
      this.agent.bindWithFunc(kuser.remote.source<string>(`fundPrivilege.${type}`), () => this.showState(), false);
      this.agent.bindWithFunc(kuser.remote.source(`card.${card}`), () => this.showState());
    });
  }

  private showState(): void {
    const { type, id, day, card } = this.data;
    const fund = kuser.remote.fetch('fundPrivilege', {})[type] ?? {};
    const hasCard = kuser.card.hasCard(card);
    // A fund without a record counts as being on day 1. With fund.day 3, the gift of day 4 is
    // ahead and dimmed, and that of day 3 is open.
    const isAhead = (fund.day ?? 1) < day;
    // The claim record is keyed by the gift's id and holds State values; no entry means nothing is
    // taken yet.
    this.stage = isAhead ? State.ahead : (fund.cliam?.[id] ?? State.nothing);
    const state = this.stage;
    this.imLock0.visible = this.imLock1.visible = !hasCard;
    this.imBg.alpha = isAhead ? 0.6 : 1;
    this.imDayBg.source = isAhead ? 'TQK-YXTQ-BQ02_png' : 'TQK-YXTQ-BQ01_png';
    this.imNot.visible = isAhead;
    this.imClaimFree.visible = state >= State.free;
    this.imClaimPay0.visible = this.imClaimPay1.visible = this.gpClaimed.visible = state === State.all;
    // With the free gift taken and no card, the button offers the card instead of a claim, and the
    // dot stays off. With the card it claims the two paid gifts.
    const sellsCard = state === State.free && !hasCard;
    this.bnClaim.visible = state === State.nothing || state === State.free;
    this.bnClaim.skin = sellsCard ? 'BtnYellow1' : 'BtnBlue1';
    this.bnClaim.text = str(sellsCard ? 'lbClaimAgain' : 'lbClaim');
    this.imDot.visible = this.bnClaim.visible && !sellsCard;
  }

  private claim(): void {
    const { type, id, card } = this.data;
    // Repeats the condition of sellsCard, with the card looked up at the moment of the tap. The
    // other stages with a visible button send the claim.
    if (this.stage === State.free && !kuser.card.hasCard(card)) findAncestor(this, PanelPrivilegeCard2)?.buyCard();
    else requestEachOnce(route.fundPrivilegeCliam, { type, id });
  }
}

export class PanelPrivilegeCard2 extends campaignPage('PanelPrivilegeCard2') {
  private readonly card: number;

  constructor(_hubData: unknown, type: number) {
    super();
    this.card = cardOf(type);
    this.lbTime.visible = false;
    this.bnBuy.icon = getIcon(cardRow(this.card).priceIm);
    tap(this.bnBuy, this.buyCard, this);
    // A type or round without rows leaves an empty list.
    const rows = table.getGroup('fundPrivilege', type)?.[kuser.privilegeCardMgr.getRound(type)] ?? {};
    this.ls.itemRenderer = IrPrivilegeCardItem2;
    this.ls.data = Object.values(rows).map((day): Gift => ({ ...day, type, card: this.card }));
  }

  override onCreate(): void {
    super.onCreate();
    this.agent.bindWithFunc(kuser.remote.source(`card.${this.card}`), () => {
      const hasCard = kuser.card.hasCard(this.card);
      this.bnBuy.visible = !hasCard;
      this.imActived.visible = hasCard;
    });
  }

  /**
   * Public because the rows call it. Inside, the bare name buyCard is the imported function, not
   * this method, so it doesn't call itself.
   */
  buyCard(): void {
    buyCard(this.card);
  }
}
