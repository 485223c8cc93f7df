/** @namespace campaign */
import { campaignPage, PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { recordOf, rowsOf } from '#activity/offers/offerActivity';
import { claims, type Offer, type OfferRecord } from '#activity/offers/offers';
import { showShare } from '#engine/display/showShare';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerEndOfDay } from '#framework/time/serverDay';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { lasting } from '#player/lasting';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

declare module '#activity/records' {
  interface ActivityRow {
    /** what it is about */
    desc?: string;
  }
}

/**
 * A record without a day passes undefined, which becomes day 1.
 */
const rowsOfDay = (activity: Activity, today = 1): Offer[] => rowsOf(activity).filter(({ day }) => day === today);

/** A ladder for what is paid within a day. Each day has its own. */
export class DailyTotalRecharge extends NoopActivity {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: recordOf(this) };
    // Rows of other days don't count, even if their claim is still set. With claims { 1: 0, 6: 1
    // }, where row 6 belongs to day 2, nothing waits on day 1.
    const isWaiting = ({ claim = {}, day }: OfferRecord) => rowsOfDay(this, day).some(({ id }) => claim[id]);
    // Follows both sources, so the mark also goes out when the activity closes with a claim left.
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, record }) => Number(!!open && isWaiting(record))),
      ) as AnySource,
    );
  }

  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelDailyTotalRecharge };
  }

  /**
   * The same page serves as a tab, through getTabCreateClass, and here as a screen of its own
   * inside PanelCampainEmpty.
   */
  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelDailyTotalRecharge(this)));
  }
}

/**
 * A row needs the activity beside its offer, to follow the record and to send the claim.
 */
interface Step {
  cdata: Offer;
  activity: Activity;
}

export class PanelDailyTotalRecharge extends campaignPage('PanelDailyTotalRecharge') {
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, lsClaim } = this;
    this.lbDesc.text = activity.cdata.desc ?? '';
    lsClaim.itemRenderer = IrDailyTotalRecharge;
    // The list is built anew when the day changes. Payments and claims within a day reach the rows
    // through their own bindings, so the list needn't be replaced for them.
    agent.bindWithFunc(activity.source('record.day', 1), (day) => {
      lsClaim.data = rowsOfDay(activity, day).map((cdata): Step => ({ cdata, activity }));
    });
    agent.setInterval(this.countDown, this, OneSecond);
    // Fills the label at once; the interval then keeps it going.
    this.countDown();
  }

  private countDown(): void {
    this.lbEndTime.text = duration2hhmmss(getServerEndOfDay() - getServerTime());
  }
}

/** @namespace global */
export class IrDailyTotalRecharge extends row<Step>()('IrDailyTotalRecharge') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsClaim.itemRenderer = WidgetItemExReward2Tips;
    tap(this.btnRecharge, () => dispatchEvent(def.OPEN_RECHARGE));
    // Reads the data at the tap, since the constructor runs before the row has been given a step.
    tap(this.btnClaim, () => this.data.activity.requestOnce(this.data.cdata.id));
  }

  override dataChanged(): void {
    const { agent } = this;
    const { cdata, activity } = this.data;
    const { id, charge = 0, desc = '', rewards = [] } = cdata;
    // Every second row, beginning with the second, gets the background.
    this.imBg.visible = this.itemIndex % 2 === 1;
    this.lsClaim.data = rewards;
    this.lbDesc.text = desc;
    agent.present(() => {
      // Drops the binding of the step shown before, whose id and price the old callback still
      // holds.
      agent.clearBind();
      agent.bindWithFunc(recordOf(activity), ({ count = 0, claim = {} }) => {
        // The skin state follows the claim entry alone; what was paid has no say in it. A missing
        // entry gives 'going', 0 'done' and 1 'claim'.
        this.currentState = claims.waiting(claim[id]);
        // Rounded to two decimals for the text: 12.345 becomes 1234.5, then 1235, and shows as
        // 12.35. The bar below uses the unrounded count.
        this.lbProgress.text = `${Math.round(count * 100) / 100}/${charge}`;
        showShare(this.imProgress, charge ? count / charge : 1);
      });
    });
  }
}
