/** @namespace campaign */
import { campaignPage, PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { recordOf, timeLeft, waitingIn } from '#activity/offers/offerActivity';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { callTwiceLater } from '#framework/plat/environment';
import { str } from '#framework/strings';
import { diffDay } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { lasting } from '#player/lasting';
import { spanPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

declare module '#activity/offers/offers' {
  interface OfferRecord {
    /** by row: purchases on its day */
    claimed?: Record<string, number>;
  }
}

/** A gift for each day on which something is paid. What was earned can be claimed later, too. */
export class DailyOneRecharge extends NoopActivity {
  /** when its page was opened last */
  readonly newflag: DataSource<number>;
  /**
   * Holds the id, so that each activity remembers its own last opening.
   */
  private readonly seenKey: string;

  constructor(id: number) {
    super(id);
    this.seenKey = `dailyOne-${id}`;
    this.newflag = new DataSource(Number(kuser.localData.get(this.seenKey, 0)));
    const sources = { record: recordOf(this), seen: this.newflag };
    // Lit while a claim waits or the page has not been opened today. Without a stored time, seen
    // is 0, which is another day than today, so the dot is lit at first.
    const dot = new Compose<number, typeof sources>(sources, ({ record, seen }) =>
      waitingIn(record.claim) > 0 || diffDay(getServerTime(), seen) ? 1 : 0,
    );
    this.setUp(lasting(dot) as AnySource);
  }

  /**
   * The new value puts out the part of the dot that asks for today's visit; the stored one is what
   * the constructor reads next time.
   */
  setNewFlag(): void {
    this.newflag.value = getServerTime();
    kuser.localData.set(this.seenKey, this.newflag.value);
  }

  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelDailyOneRecharge };
  }

  /**
   * The same page as in the tab, here in a frame of its own.
   */
  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelDailyOneRecharge(this)));
  }
}

interface Day {
  activity: Activity;
  cdata: Offer;
}

const ROW = 168;
const LIST = 850;

export class PanelDailyOneRecharge extends campaignPage('PanelDailyOneRecharge') {
  protected override readonly fit = spanPage;

  constructor(private readonly activity: DailyOneRecharge) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, ls, sc } = this;
    activity.setNewFlag();
    agent.registerActTimer(activity.endTime, this.lbTime, null, undefined, timeLeft);
    // By day, then by id; a row without a day counts as day 0.
    const days = offersOf(activity.id)
      .map((cdata): Day => ({ activity, cdata }))
      .sort(({ cdata: a }, { cdata: b }) => (a.day ?? 0) - (b.day ?? 0) || a.id - b.id);
    ls.itemRenderer = IrDailyOneRecharge;
    ls.data = days;
    this.gpGoto.visible = false;
    sc.height = LIST;
    // Without a row for today this is -1, which Math.max below turns into the top of the list.
    const today = days.findIndex(({ cdata }) => cdata.day === recordOf(activity).value.day);
    callTwiceLater(() => {
      // Index 3 scrolls to 504, or to the end if that comes sooner. The page may have closed
      // before this delayed call.
      if (!this.destroyed) sc.scrollV = Math.min(Math.max(0, today) * ROW, sc.endV);
    });
  }
}

type State = 'locked' | 'going' | 'claim' | 'done' | 'missed';

/**
 * The order of the checks counts. A waiting claim comes before the comparison that yields missed,
 * so a past day can still be claimed. A claim of 0 alone does not mean done: enough purchases must
 * stand beside it. With day 3, times 2, one purchase and no claim, day 2 gives locked, day 3 going
 * and day 4 missed.
 */
export function stateOfDay({ id, day = 0, times = 1 }: Offer, record: OfferRecord): State {
  const { day: today, claim = {}, claimed = {} } = record;
  if (today === undefined || today < day) return 'locked';
  if (claim[id] > 0) return 'claim';
  if (claim[id] === 0 && (claimed[id] ?? 0) >= times) return 'done';
  return today > day ? 'missed' : 'going';
}

const GOING = 0xdd5305;
const REACHED = 0x603c1b;

/** @namespace global */
export class IrDailyOneRecharge extends row<Day>()('IrDailyOneRecharge') {
  /**
   * The row has an agent of its own, so clearing its bindings leaves those of the page alone.
   */
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.gpEndTime.visible = false;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnGoto, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.bnClaim, () => this.data.activity.requestOnce(this.data.cdata.id));
  }

  override dataChanged(): void {
    const { activity, cdata } = this.data;
    this.lsReward.data = cdata.rewards ?? [];
    this.lbDay.text = str('sevenCarnivalDay', cdata.day ?? 0);
    this.lbDesc.text = str('lbDailyOneRechargeDesc');
    // The same row may be given other data; without this, the binding made for the former day
    // would go on beside the new one.
    this.agent.clearBind();
    this.agent.present(() => this.agent.bindWithFunc(recordOf(activity), (record) => this.show(record)));
  }

  private show(record: OfferRecord): void {
    const { cdata } = this.data;
    const { id, times = 1 } = cdata;
    const state = stateOfDay(cdata, record);
    const count = record.claimed?.[id] ?? 0;
    this.currentState = state;
    this.imDot.visible = state === 'claim';
    this.lbProgress.text = str('lbProgress', `${count}/${times}`);
    // A locked day keeps the first colour even if enough purchases are counted for it.
    this.lbProgress.textColor = count < times || state === 'locked' ? GOING : REACHED;
  }
}
