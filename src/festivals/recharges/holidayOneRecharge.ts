/**
 * Whoever buys one of these packs of the recharge page gets something with it, several times a day.
 *
 * @namespace campaign
 */
import { StateEnum } from '#activity/model/activityTimes';
import { HolidayAct } from '#activity/model/groups';
import { byState, type Offer, type OfferRecord, type OfferState, offersOn } from '#activity/offers/offers';
import { getCStr } from '#framework/lookups';
import type { AnySource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds } from '#ui/costs/prices';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { festivalPage } from '../hubs/festivalPage.ts';
import { giftRow, giftsOf } from '../hubs/giftRow.ts';

/**
 * Id of the message that buy() shows instead of paying while the activity is in its SHOW state.
 */
const OVER = 4205;

export class HolidayOneRecharge extends HolidayAct {
  constructor(id: number) {
    super(id);
    // The offers are looked up under the `data` of the activity's row, or under its own id when
    // the row has none.
    const { data = id } = this.cdata;
    const waits = new Translate(this.source<OfferRecord>('record', {}), ({ day = 1, claim = {} }) =>
      Number(offersOn(data, day).some((offer) => (claim[offer.id] ?? 0) > 0)),
    );
    this.setUp(waits.forever() as AnySource);
  }

  override getTabClass2(): TabClass {
    return TabHoliday2OneRecharge;
  }
}

/**
 * May find no purchase, so callers have to check the result before they read its id.
 */
const payOf = ({ chargeId = [] }: Offer) => getPayCdataByIds(chargeId);

interface Standing {
  state: OfferState;
  /** how often its reward can still be had */
  left: number;
}

/**
 * A waiting reward wins over the other states, even when all purchases are made. With times 3, two
 * purchases and one waiting it gives 'claim' and 3 - 2 + 1 = 2 left; once that one is claimed,
 * 'going' and 1. Three purchases with none waiting give 'done' and 0.
 */
function standingOf(offer: Offer, { claim = {}, recharge = {} }: OfferRecord): Standing {
  const { id, times = 1 } = offer;
  const waiting = claim[id] ?? 0;
  // Purchases are counted by the id of the payment, while `claim` goes by the id of the offer.
  const made = recharge[payOf(offer)?.id ?? 0] ?? 0;
  return { state: waiting > 0 ? 'claim' : made < times ? 'going' : 'done', left: times - made + waiting };
}

export class TabHoliday2OneRecharge extends festivalPage('TabHoliday2OneRecharge') {
  override onCreate(): void {
    this.lbTips.text = getCStr('lbHolidayOneRechagreTips', '');
    this.lsItem.itemRenderer = WidgetHoliday2OneRecharge;
    super.onCreate();
  }

  /** Yesterday's are not sold any more. */
  override updateView(day: number): void {
    const { id } = this.activity;
    // One record serves the whole sort, so all offers are compared at the same moment. The order
    // is that of this call; follow() renews the text and state of a single row without moving it.
    const record = this.activity.fetch<OfferRecord>('record', {});
    this.lsItem.data = giftsOf(id, offersOn(id, day).sort(byState((offer) => standingOf(offer, record).state)));
  }
}

/** @namespace global */
export class WidgetHoliday2OneRecharge extends giftRow<Offer>()('WidgetHoliday2OneRecharge') {
  constructor() {
    super();
    tap(this.btnGoto, () => this.buy());
    const dot = new Redot(3, 3);
    dot.install(this.btnClaim);
    dot.show = true;
  }

  protected override get rewards() {
    return this.gift.rewards ?? [];
  }

  /**
   * Shows what can still be had, not what was bought: "2/3" means two rewards are left of three,
   * one that waits for its claim included.
   */
  protected override follow(record: OfferRecord): void {
    const { desc = '', times = 1 } = this.gift;
    const { state, left } = standingOf(this.gift, record);
    this.lbDesc.text = desc;
    this.lbProgress.text = `${left}/${times}`;
    this.currentState = state;
  }

  /**
   * The state is checked first, so that in the SHOW state a tap ends in a message and no payment
   * starts. An offer without a purchase does nothing. The entry names the activity and the offer,
   * such as "OneRecharge_<activity>_6" for offer 6.
   */
  private buy(): void {
    const { activity, gift } = this;
    const pay = payOf(gift);
    if (activity.state === StateEnum.SHOW) showMessage(OVER);
    else if (pay) doPay({ payId: pay.id, entry: `OneRecharge_${activity.id}_${gift.id}` });
  }
}
