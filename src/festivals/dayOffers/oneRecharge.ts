/** @namespace campaign */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { StateEnum } from '#activity/model/activityTimes';
import { isOpenDailyRg } from '#activity/offers/dailyReminder';
import { recordOf, rowsOf, waitingIn } from '#activity/offers/offerActivity';
import type { OfferRecord } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { lasting } from '#player/lasting';
import { doPay } from '#player/purchase/doPay';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { OneRechargeData } from './oneRechargeData.ts';
import { PanelNewServer7days } from './panelNewServer7days.ts';

/** These two sell a package a day. */
const PACKAGES = [3061, 3062];

/**
 * For packages it matters whether a day has a claim entry, not what its value is. Bought { 1, 2 }
 * with a claim for 1 leaves day 2 waiting.
 */
const isBought = ({ claim = {}, recharge = {} }: OfferRecord): boolean =>
  Object.keys(recharge).some((day) => !(day in claim));

/** Each purchase of a price brings its gift. */
export class OneRechargeManage extends NoopActivity {
  /** by day */
  rewardDict: Record<number, OneRechargeData[] | undefined> = {};
  /**
   * Set after the base constructor has run, so the id is there, and before the rest of the
   * constructor below, which reads it.
   */
  private readonly hasPackages = PACKAGES.includes(this.id);

  constructor(id: number) {
    super(id);
    const sources = { record: recordOf(this) };
    // The two kinds read claim in opposite ways: for packages an entry means the gift was taken,
    // for the others it counts gifts that wait.
    const waits = this.hasPackages ? isBought : ({ claim }: OfferRecord) => waitingIn(claim) > 0;
    this.setUp(
      lasting(new Compose<number, typeof sources>(sources, ({ record }) => Number(waits(record)))) as AnySource,
    );
  }

  override onActive(): void {
    // Begins from nothing, so that becoming active again doesn't double the rows.
    this.rewardDict = {};
    for (const offer of rowsOf(this)) {
      // A row without a day is filed under its own id.
      const { id, day = id } = offer;
      this.rewardDict[day] = [...(this.rewardDict[day] ?? []), new OneRechargeData(offer, this.id)];
    }
  }

  /**
   * Takes the record's day unless told otherwise. A day without rows is logged and gives an empty
   * list, so callers needn't check.
   */
  getList(day = this.fetch('record.day', 1)): OneRechargeData[] {
    const list = this.rewardDict[day];
    if (!list) error(`找不到数据: day:${day}`);
    return list ?? [];
  }

  /** What can be claimed comes first, and what is used up last. */
  sortList(): OneRechargeData[] {
    const placeOf = (data: OneRechargeData) => (data.claim ? 0 : data.isEmpty() ? 2 : 1);
    const list = this.getList();
    // The places are worked out from counts stored in the data, so these must be brought up to
    // date before sorting.
    for (const data of list) data.update();
    // Sorts a copy, so rewardDict keeps its own order. Rows of equal place stay in that order.
    return [...list].sort((a, b) => placeOf(a) - placeOf(b));
  }

  override onOpenPanel(): void {
    if (this.hasPackages) director.scene.push(new PanelNewServer7days(this.id));
  }

  /** As long as there is a package to buy. */
  override invokeDisplay(): boolean {
    const isGrown = kuser.remote.fetch('level', 1) >= getConst('ONECHARGE_LEVEL', 10);
    const { day = 0, recharge = {} } = recordOf(this).value;
    // Here a row's id stands for its day: on day 3 with 1 and 2 bought, row 3 is left. Without a
    // record the day is 0, so no row from id 1 up counts.
    const isLeft = rowsOf(this).some(({ id }) => id <= day && !(id in recharge));
    if (!this.hasPackages || !isGrown || isOpenDailyRg.value || !isLeft) return false;
    this.onOpenPanel();
    return true;
  }
}

const ONLY = 20;

export class PanelOneRecharge extends campaignPage('PanelOneRecharge') {
  constructor(private readonly activity = kuser.activityMan.getActivity(ONLY) as OneRechargeManage) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, lbEndTime, lsClaim } = this;
    const [title, desc] = activity.cdata.clientRes ?? [];
    this.imTitle.source = getIcon(title);
    if (desc) this.lbDesc.text = str(desc);
    lsClaim.itemRenderer = WidgetOneRechargeItem;
    // If the end time changes, the timer is registered again with the new one.
    agent.bindWithFunc(activity.dsEndTime, (end) =>
      agent.registerActTimer(end, lbEndTime, null, () => {
        lbEndTime.text = getCStr('lbActivityEnd', '');
      }),
    );
    // Sorting happens when the day changes. After a claim the row redraws itself where it stands.
    agent.bindWithFunc(activity.source('record.day', 1), () => {
      lsClaim.data = activity.sortList();
    });
  }
}

const GROUND = 'T-SK-Biaoti2_png';

export class WidgetOneRechargeItem extends row<OneRechargeData>()('WidgetOneRechargeItem') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    const dot = new Redot(-4, -4);
    dot.install(this.btnClaim);
    // Left on for good; showLeft changes the row's state and doesn't touch the dot.
    dot.show = true;
    this.lsClaim.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsClaim);
    tap(this.btnClaim, () => this.activity?.requestOnce(this.data.cdata.id));
    tap(this.btnRecharge, () => this.pay());
  }

  /**
   * Looked up anew at each use and possibly missing, which is why those who use it check first.
   */
  private get activity() {
    return kuser.activityMan.getActivity(this.data.actId);
  }

  override dataChanged(): void {
    const { activity, agent, data } = this;
    this.lbDesc.text = str('oneRechargeCost', data.getCharge());
    this.lsClaim.data = data.cdata.rewards ?? [];
    this.imBg.source = this.itemIndex % 2 ? GROUND : '';
    agent.present(() => {
      // Clears the binding to the data shown before, so that a reused row is redrawn once, for its
      // own.
      agent.clearBind();
      if (activity) agent.bindWithFunc(recordOf(activity), () => this.showLeft());
    });
  }

  private showLeft(): void {
    const { data } = this;
    // Must come first, as the state and the number below are read from the stored counts. Data of
    // another day keeps the counts it had.
    data.update();
    // A waiting gift goes before everything: with 3 times a day, 3 purchases and 1 gift waiting it
    // is 'enable', and 'empty' comes once that gift is claimed.
    this.currentState = data.claim > 0 ? 'enable' : data.isEmpty() ? 'empty' : 'normal';
    this.lbProgress.text = `${data.left}`;
  }

  private pay(): void {
    const { actId, cdata } = this.data;
    // Pays by the first charge id, though purchases by any of the row's ids are counted.
    const [payId] = cdata.chargeId ?? [];
    // An activity that is merely still on show takes no more purchases. A row without a charge id
    // does nothing.
    if (this.activity?.state === StateEnum.SHOW) showMessage(code.ACTIVITY_END);
    else if (payId) doPay({ payId, entry: `OneRecharge_${actId}_${cdata.id}` });
  }
}
