/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { recordOf, rowsOf, stateAtSum } from '#activity/offers/offerActivity';
import { byState, claims, type Offer, type OfferRecord } from '#activity/offers/offers';
import { row, widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { showStanding } from './crackers.ts';

/** What waits is first, what is claimed last; that stays so while he looks at it. */
export class WgtNewYearRechargeList extends widget('WgtNewYearTaskList') {
  /**
   * Sorted once, by the claims at the moment of opening. A row claimed later changes its look but
   * keeps its place until the page is built again.
   */
  constructor(activity: Activity) {
    super();
    const { claim = {} } = recordOf(activity).value;
    this.ls.itemRenderer = IrNewYearRecharge;
    this.ls.data = rowsOf(activity).sort(byState(({ id }) => claims.waiting(claim[id])));
  }
}

/**
 * To whole cents: 97.999 becomes 9799.9, then 9800, then 98.
 */
const inCents = (amount: number): number => Math.round(100 * amount) / 100;

/** @namespace global */
export class IrNewYearRecharge extends row<Offer>()('IrNewYearTask') {
  private readonly agent = new ViewAgent(this);

  /**
   * The row borrows the skin of the tasks, so the two parts that mean nothing here are hidden once
   * and for all.
   */
  constructor() {
    super();
    this.imPbg.visible = this.imNot.visible = false;
    this.bnGoto.text = getCStr('lbGotoRecharge', '');
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnGoto, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.bnClaim, () => this.activity?.requestOnce(this.data.id));
  }

  private get activity(): Activity | undefined {
    return kuser.activityMan.getActivity(this.data.data ?? 0);
  }

  /**
   * A row can be given another offer, so the old binding is dropped first; otherwise the record of
   * the former one would go on writing into it.
   */
  override dataChanged(): void {
    const { activity, agent, data } = this;
    this.lbDesc.text = data.desc ?? '';
    this.lsReward.data = data.rewards ?? [];
    agent.clearBind();
    if (activity) agent.present(() => agent.bindWithFunc(recordOf(activity), (record) => this.showRecord(record)));
  }

  /**
   * The rounded sum serves both the label and the state, so a row that reads (98/98) can't still
   * count as under way.
   */
  private showRecord({ count = 0, claim }: OfferRecord): void {
    const { data } = this;
    const paid = inCents(count);
    const progress = `(${paid}/${data.charge})`;
    showStanding(this, { state: stateAtSum(data, { count: paid, claim }), progress, canGo: true });
  }
}
