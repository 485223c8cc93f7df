/** @namespace mysterious */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { NAME_SIZE, WidgetItemExHot, WidgetItemExReward3 } from '#items/cells/namedCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { tryWatchAdvVideo } from '#ui/device/adverts';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { type Offer, OfferKind } from './offers.ts';

const pictures = {
  [OfferKind.gift]: { icon: 'TXSJ-TZBJ_png', title: 'TXSJ-BPZL-TPWR_png' },
  [OfferKind.sale]: { icon: 'TXSJ-SRBJ_png', title: 'TXSJ-ZKSD-TPWR_png' },
};

/** The oldest offer that waits. It is taken or given up; whoever only closes it finds it again. */
export class PanelMysterious extends panel('PanelMysterious2', { excludeKey: def.EXCLUDE_PANEL }) {
  /**
   * Read once at construction, when the offer passed in is the oldest in the document. It keeps
   * naming that offer in requests even after others have become the oldest.
   */
  private readonly time = kuser.mysterious.mysteriousType().timeStamp ?? '';
  private countdown?: number;
  /** It is being taken or given up, or that is done: nothing else happens to it. */
  private isHandled = false;

  constructor(private readonly offer: Offer) {
    super();
  }

  private get row() {
    return table.get('mysterious', this.offer.id);
  }

  override onCreate(): void {
    const { type, fixReward, discount } = this.row;
    const { icon, title } = pictures[type];
    const isSale = type === OfferKind.sale;
    const isAdvert = !!this.offer.adv;
    this.imIcon.source = icon;
    this.title.source = title;
    // A gift shows the power it asks for, a sale its price and time. Of the buttons to claim, buy
    // or watch exactly one is visible, and an advert goes before the other two.
    this.gpPower.visible = !isSale;
    this.gpPrice.visible = this.lbTime.visible = this.gpTime.visible = isSale;
    this.btnAdv.visible = isAdvert;
    this.bnClaim.visible = !isSale && !isAdvert;
    this.bnBuy.visible = isSale && !isAdvert;
    this.bnFail.visible = true;
    this.bnNext.visible = false;
    this.lsReward.itemRenderer = isSale ? WidgetItemExHot : WidgetItemExReward3;
    // The cells of a sale take the discount as their third value; those of a gift take 0 there,
    // then the ground and the size of the name.
    this.lsReward.data = fixReward.map(([id, count]) =>
      isSale ? [id, count, discount] : [id, count, 0, Ground.paper, NAME_SIZE],
    );
    if (isSale) this.showSale();
    else this.showPower();

    this.bindWithFunc(kuser.remote.source('mysterious', {}), (offers) => this.look(offers), false);
    for (const part of [this.rect, this.lbClose]) tap(part, () => this.close());
    for (const button of [this.bnFail, this.bnNext]) tap(button, this.giveUp, this);
    tap(this.bnClaim, this.claim, this);
    tap(this.bnBuy, this.buy, this);
    tap(this.btnAdv, this.watch, this);
    nameItems(this.lsReward);
  }

  /** The line may be lost before an answer: then the document tells that it is gone. */
  private look(offers: object): void {
    // A successful claim may remove the offer from the document before its reply arrives. Without
    // the first check, goOn would run here and again on the reply.
    if (this.isHandled || this.time in offers) return;
    this.isHandled = true;
    this.goOn();
  }

  /**
   * Equal power is enough, and a missing value counts as 0 on either side: a gift without a power
   * can be claimed by everyone.
   */
  private get isStrongEnough(): boolean {
    return kuser.remote.fetch('mainPowerClient', 0) >= (this.offer.power ?? 0);
  }

  private showPower(): void {
    const { isStrongEnough } = this;
    const power = itoa(kuser.remote.fetch('mainPowerClient', 0));
    this.lbTips.text = str('mysteriousTips1');
    this.lbPower1.text = str('mysteriousPower1', itoa(this.offer.power ?? 0));
    this.lbPower2.text = str(isStrongEnough ? 'mysteriousPower3' : 'mysteriousPower2', power);
    this.imDot.visible = isStrongEnough;
  }

  private showSale(): void {
    const [before, now] = this.row.showCost ?? [];
    this.imDot.visible = false;
    this.lbTips.text = str('mysteriousTips2');
    this.lbOld.text = `${before}`;
    this.lbNew.text = this.offer.adv ? str('lbAdvFree') : `${now}`;
    // The interval is stored before the first call of countDown, since a sale that has already
    // ended clears it in that very call.
    this.countdown = this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  private countDown(): void {
    // Never below zero, so a late tick shows no negative time. A sale without an end counts as
    // ended and is given up at once.
    const rest = Math.max(0, (this.offer.endTime ?? 0) - getServerTime());
    this.lbTime.text = str('mysteriousTime', duration2hhmmss(rest));
    if (rest > 0) return;
    // Stopped before giving up, or each further second would try it again. If the offer is being
    // taken just now, giveUp does nothing and hear decides after the reply.
    this.clearInterval(this.countdown);
    this.giveUp();
  }

  /**
   * A gift is never over. For a sale the end itself already counts, in step with countDown, which
   * acts when the rest is 0.
   */
  private get isOver(): boolean {
    return this.row.type === OfferKind.sale && (this.offer.endTime ?? 0) <= getServerTime();
  }

  // What the player does with it

  private claim(): void {
    if (this.isStrongEnough) this.take();
    else showMessage(code.MYSTERIOUS_POWER);
  }

  /**
   * The item to pay with comes from the cost, the amount from the second value of showCost. A row
   * without a cost is not bought at all.
   */
  private buy(): void {
    const { cost = [], showCost = [0, 0] } = this.row;
    if (cost[0] && checkItemCost(cost[0][0], showCost[1])) this.take();
  }

  /**
   * Claiming and buying both end here. The flag is set before the request, so further taps and the
   * end of the countdown are ignored until the reply.
   */
  private take(): void {
    if (this.isHandled) return;
    this.isHandled = true;
    requestOnce(route.claimMysterious, { time: this.time }, (reply) => this.hear(reply.code));
  }

  private watch(): void {
    if (this.isHandled) return;
    // Set before the video starts, so that a sale running out while it plays is not given up under
    // the player.
    this.isHandled = true;
    tryWatchAdvVideo(ADV_TYPE.adventure, (result) => {
      const args = { time: this.time };
      // A video that failed is treated like a refused claim, and the server is asked only after
      // one that succeeded.
      if (result.code) this.hear(result.code);
      else requestOnce(route.watchAdv, { type: 'mysterious', args }, (reply) => this.hear(reply.code));
    });
  }

  /**
   * Reached from two buttons and from the countdown. A refusal frees the offer again; a success
   * moves on as after a claim.
   */
  private giveUp(): void {
    if (this.isHandled) return;
    this.isHandled = true;
    requestOnce(route.deletMysterious, { time: this.time }, (reply) => {
      if (reply.code) this.isHandled = false;
      else this.goOn();
    });
  }

  /** Whether it was taken. A sale that has ended meanwhile is given up now. */
  private hear(failure: number): void {
    if (!failure) {
      this.goOn();
      return;
    }
    // Freed before the next line, as giveUp returns at once while the flag is set.
    this.isHandled = false;
    if (this.isOver) this.giveUp();
  }

  /** The offer is gone from the document by now. */
  private goOn(): void {
    // The player may have closed the panel while the reply was on its way; then no other offer is
    // opened for him.
    if (!this.onStage) return;
    // With offers left, the panel stays until the event's request is answered, and is then
    // replaced or closed from there. With none it closes at once.
    if (kuser.mysterious.up.value > 0) dispatchEvent(def.OPEN_MYSTERIOUS);
    else this.close();
  }
}
