/** @namespace campaign */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import { recordOf, rowsOf, waitingDot } from '#activity/offers/offerActivity';
import type { Offer, OfferRecord } from '#activity/offers/offers';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { duration2hhmmss2 } from '#framework/time/durations';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';

declare module '#activity/records' {
  interface ActivitySettings {
    /** whoever has it sees the offer */
    vip?: number;
  }
}

/** One sum and one great gift, for players of a VIP level. */
export class TotalRechargeSingleManager extends NoopActivity {
  readonly dsCount = this.source('record.count', 0);

  constructor(id: number) {
    super(id);
    const sources = { isOpen: this.timeOpen, vip: kuser.remote.source('vip', 0) };
    // The offer counts as open, 1, only while its time runs and the player's VIP level reaches the
    // one in customCfg. With a vip of 3 there, level 2 gives 0 and level 3 gives 1; without one
    // the bar is 0.
    const open = lasting(
      new Compose<number, typeof sources>(sources, ({ isOpen, vip }) =>
        Number(!!isOpen && vip >= (this.cdata.customCfg?.vip ?? 0)),
      ),
    ) as AnySource;
    kuser.open[this.key] = open;
    this.setUp(waitingDot(this, open));
  }
}

const REACHED = 0x1be83d;
const GOING = 0xffffff;

export class TabTotalRechargeSingle extends campaignPage('TabTotalRechargeSingle') {
  private readonly offer: Offer;
  private readonly dot = new Redot(10, 10);

  constructor(private readonly activity: Activity) {
    super();
    // Only the first row of the activity is used; further rows would not show.
    [this.offer] = rowsOf(activity);
    this.dot.install(this.btnBuy);
    tap(this.btnBuy, () => this.act());
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    agent.bindWithFunc(recordOf(activity), (record) => this.show(record));
    agent.registerActTimer(activity.endTime, this.lbTime, 'activityOpenRankTime', undefined, duration2hhmmss2);
  }

  /**
   * Draws the whole state from the record. With a charge of 100, a count of 40 gives "40/100" and
   * a button to recharge; at 100 with a claim of 1 the button claims and has its dot; once the
   * claim is 0 the button gives way to imgClaim.
   */
  private show({ count = 0, claim = {} }: OfferRecord): void {
    const { charge = 0, id } = this.offer;
    const isReached = count >= charge;
    // A row without an entry is not taken for claimed; only an entry of 0 or less is.
    const isClaimed = isReached && claim[id] !== undefined && claim[id] <= 0;
    this.lbCount.text = `${count}/${charge}`;
    this.lbCount.textColor = isReached ? REACHED : GOING;
    this.btnBuy.text = getCStr(isReached ? 'lbClaim' : 'lbToRecharge', '');
    this.btnBuy.visible = !isClaimed;
    this.imgClaim.visible = isClaimed;
    this.dot.show = isReached && !isClaimed;
  }

  /**
   * Reads the record anew at the tap, by the same limit as show(). A sum that is reached but has
   * no claim left asks nothing of the server.
   */
  private act(): void {
    const { count = 0, claim = {} } = recordOf(this.activity).value;
    const { charge = 0, id } = this.offer;
    if (count < charge) dispatchEvent(def.OPEN_RECHARGE);
    else if (claim[id] > 0) this.activity.requestOnce(id);
  }
}
