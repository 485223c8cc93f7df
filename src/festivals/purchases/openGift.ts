/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { recordOf } from '#activity/offers/offerActivity';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { type ActivityRecord, ActivityState } from '#activity/records';
import { Collection } from '#engine/lists/collection';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { duration2hhmmss } from '#framework/time/durations';
import { getNextDelay, getNextTimestamp } from '#framework/time/nextTimestamp';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { AnySource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { NAME_SIZE, WidgetItemExReward3 } from '#items/cells/namedCells';
import { lasting } from '#player/lasting';
import { doPay } from '#player/purchase/doPay';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';

/**
 * Merged into the offer row, so the packs read through offersOf carry both fields. Either may be
 * absent, and dataChanged then puts an empty string in its place.
 */
declare module '#activity/offers/offers' {
  interface Offer {
    namedesc?: string;
    /** before the discount */
    price?: number | string;
  }
}

/**
 * The day column goes through Number before the strict comparison, so a row with day "2" is found
 * for day 2. While the record has no day, nothing can equal undefined and the list is empty.
 */
const todaysPacks = (activity: number, day?: number): Offer[] =>
  offersOf(activity).filter((pack) => Number(pack.day) === day);

/** A few packs each day, which are paid for first and fetched then. */
export class OpenGiftManager extends NoopActivity {
  private firstShow = true;

  constructor(id: number) {
    super(id);
    // Turns the activity's entry into the number of its reminder: zero unless it is open, else the
    // sum of the claim counts of the recorded day's packs. With packs 1, 2 and 3 on sale and claim
    // { 1: 1, 2: 2, 9: 1 } that is 1 + 2 + 0 = 3; pack 9 belongs to another day and is left out.
    const dot = new Translate<number, ActivityRecord>(this.dataSource, ({ state, record = {} } = {}) => {
      const { day, claim = {} }: OfferRecord = record;
      if (state !== ActivityState.OPEN) return 0;
      return todaysPacks(id, day).reduce((sum, pack) => sum + (claim[pack.id] ?? 0), 0);
    });
    this.setUp(lasting(dot) as AnySource);
  }

  override onOpenPanel(): void {
    // The push is handed over as the callback of the sync, so a caller must not count on the panel
    // being on the scene when this method returns.
    kuser.syncServer(() => director.scene.push(new PanelDailyGift(this)));
  }

  /** Once in a login. */
  override invokeDisplay(): boolean {
    // The flag is copied before it is cleared, because the copy decides both whether the panel
    // opens and what is returned. Later calls on the same manager return false and open nothing.
    const { firstShow } = this;
    this.firstShow = false;
    if (firstShow) this.onOpenPanel();
    return firstShow;
  }
}

export class PanelDailyGift extends panel('PanelDailyGift', { scaleMode: ScaleMode.SCALE, tapOutsideClose: true }) {
  readonly actid: number;
  private readonly packs = new Collection<Offer>();
  /**
   * The day whose packs are in the list; undefined until show has met a record with a day.
   */
  private day?: number;

  constructor(private readonly activity: OpenGiftManager) {
    super();
    this.actid = activity.id;
  }

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.ls.itemRenderer = IrDailyGift;
    this.ls.data = this.packs;
    // Purchases, claims and the change of day all reach the panel through this binding; followDays
    // only asks for news and draws nothing itself.
    this.bindWithFunc(this.activity.dataSource, () => this.show());
    this.followDays();
  }

  /** At each midnight the server says what is on sale. */
  private followDays(): void {
    // Each run sets the timer for the next one, so a single call from onCreate keeps the chain
    // going. A second call from elsewhere would start a second chain beside it.
    kuser.syncServer();
    this.setTimeout(this.followDays, this, getNextDelay());
  }

  private show(): void {
    const { activity, packs } = this;
    // The return matters: without it the list would still be filled after the panel was closed.
    if (!activity.open.value) {
      toast('toastActivityClose');
      this.close();
      return;
    }
    const { day } = recordOf(activity).value;
    // Counts of purchases and claims live in the record and not in the packs, so on the same day
    // the rows only need drawing again. Another day brings other packs. If neither side has a day
    // yet, both are undefined and the empty list is refreshed.
    if (day === this.day) packs.refresh();
    else packs.items = todaysPacks(this.actid, day);
    // Stored last, since the comparison above needs the day of the previous call.
    this.day = day;
  }
}

/** Some tables name a single one here. */
const payIdsOf = ({ chargeId }: Offer): readonly number[] => [chargeId ?? []].flat();

/** What a tap on its button does. */
type Mode = 'pay' | 'claim' | undefined;

/** @namespace global */
export class IrDailyGift extends row<Offer>()('IrDailyGift') {
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot();
  /**
   * Set by dataChanged and read by act, so a tap does what the button showed when the row was last
   * drawn.
   */
  private mode: Mode;

  constructor() {
    super();
    this.dot.install(this.bnBuy);
    this.lsReward.itemRenderer = WidgetItemExReward3;
    tellOfItems(this.lsReward);
    this.lbPassed.text = str('lbExpired');
    tap(this.bnBuy, () => this.act());
  }

  onCreate(): void {
    this.agent.setInterval(this.countDown, this, OneSecond);
    // Called once by hand, so that the label has its time before the first tick.
    this.countDown();
  }

  private countDown(): void {
    this.lbTime.text = duration2hhmmss(getNextTimestamp() - getServerTime());
  }

  override dataChanged(): void {
    const { id, data: activity, day, times = 1, namedesc = '', price = '', rewards = [] } = this.data;
    // Fetched again at every drawing and not kept in the row, which is why refreshing unchanged
    // packs is enough to show a new purchase.
    const record = kuser.remote.fetch<string>(`activity.${activity}.record`, {}) as OfferRecord;
    // A pack with times 2 and one entry of 1 under its id in recharge has 2 - 1 = 1 purchase left;
    // no entry counts as nothing bought.
    const left = times - (record.recharge?.[id] ?? 0);
    const isOver = record.day !== Number(day);
    // The order decides. A pack of another day can do nothing, and a gift that waits comes before
    // a further purchase: with times 1, recharge 1 and claim 1 nothing is left to buy, yet the
    // mode is "claim". Once claim is 0, the mode is undefined.
    this.mode = isOver ? undefined : record.claim?.[id] ? 'claim' : left > 0 ? 'pay' : undefined;
    const { mode } = this;
    this.lbTimes.text = str('lbBuyTimesLimit', left);
    this.lbName.text = namedesc;
    this.lbOriginPrice.text = str('lbOriginPrice', price);
    this.lsReward.data = rewards.map(([thing, count]) => [thing, count, 0, Ground.paper, NAME_SIZE]);
    this.lbPassed.visible = isOver;
    // On the right day, no mode means that nothing waits and nothing is left to buy. On another
    // day lbPassed is shown in its place.
    this.imClaimed.visible = !isOver && !mode;
    this.bnBuy.visible = this.lbPrice.visible = !!mode;
    this.dot.show = mode === 'claim';
    if (mode) this.lbPrice.text = mode === 'claim' ? str('lbClaim') : getPayCurrencyByRids(payIdsOf(this.data));
  }

  private act(): void {
    const { id, data: activity = 0 } = this.data;
    const [payId = 0] = payIdsOf(this.data);
    if (this.mode === 'claim') kuser.activityMan.getActivity(activity)?.requestOnce(id);
    else if (this.mode === 'pay') {
      // The pack's id travels as subId; recharge and claim in the record are keyed by the same id.
      doPay({ payId, entry: `dailyGift_${id}`, chargeType: `${activity}`, subId: id });
    }
  }
}
