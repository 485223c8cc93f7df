/** Milestones of the plans, with the way that runs beside them. */
import type { Box } from '#engine/display/box';
import type { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { type Step, showHalfBars } from '../milestones.ts';
import { type BalancePlan, PlanState } from './balancePlans.ts';
import { PanelBuyFundNotice } from './panelBuyFundNotice.ts';
import type { Milestone } from './records.ts';

interface PlanRow {
  data: Step;
  currentState: string;
  imBg: Image;
  imPoint: Image;
  imUpP: Image;
  imUpPbg: Image;
  imDownP: Image;
  imDownPbg: Image;
  bnClaim: Button;
  imClaimed: Image;
  imNot: Label;
  imDot: Box;
}

const { ahead, free, paid, claimed, locked } = PlanState;
/**
 * Two pairs of states share a look: free and paid both give 'claim', claimed and locked both give
 * 'up'. The look alone does not tell them apart, so showState also sets the visible parts and the
 * button's skin.
 */
const LOOKS: Readonly<Record<PlanState, string>> = {
  [ahead]: 'ahead',
  [free]: 'claim',
  [paid]: 'claim',
  [claimed]: 'up',
  [locked]: 'up',
};

/**
 * Undefined when no milestone has this id, which callers must handle: dataChanged then leaves the
 * row as it is.
 */
const findRow = (plan: BalancePlan, id: number | undefined): Milestone | undefined =>
  plan.tds.find((row) => row.id === id);

/**
 * Names only the parts that showWay touches, so the rows of the tree can be passed to it as well
 * as the rows of the plans.
 */
type WayRow = Pick<PlanRow, 'data' | 'imBg' | 'imPoint' | 'imUpP' | 'imUpPbg' | 'imDownP' | 'imDownPbg'>;

/** `cntOf` says where the milestones before and after it are. */
export function showWay(view: WayRow, progress: number, cnt: number, cntOf: (id: number) => number | undefined): void {
  const { data, imUpP, imUpPbg, imDownP, imDownPbg } = view;
  // The bound is inclusive: with a cnt of 20, a progress of 20 lights the point and 19 does not.
  const isReached = progress >= cnt;
  view.imBg.source = isReached ? 'TGJJ-UIt02_png' : 'TGJJ-UIt01_png';
  view.imPoint.source = isReached ? 'TGJJ-JDt02_png' : 'TGJJ-JDt01_png';
  // A step without a neighbour has an undefined id, which is passed on as it is and never reaches
  // `cntOf`. That matters because a caller's lookup may read `.cnt` straight from the row it
  // finds.
  const [before, after] = [data.preId, data.afterId].map((id) => (id === undefined ? id : cntOf(id)));
  showHalfBars(progress, { before, at: cnt, after }, [imUpP, imUpPbg], [imDownP, imDownPbg]);
}

const showPlanWay = (view: PlanRow, plan: BalancePlan, { cnt }: Milestone): void =>
  showWay(view, plan.progress.value, cnt, (id) => findRow(plan, id)?.cnt);

/**
 * The claim button stays visible for free, paid and locked. When locked it turns yellow and loses
 * its dot, because a tap then opens the purchase notice instead of claiming.
 */
function showState(view: PlanRow, state: PlanState): void {
  const { bnClaim, imClaimed, imNot, imDot } = view;
  view.currentState = LOOKS[state];
  imNot.visible = state === ahead;
  imClaimed.visible = state === claimed;
  bnClaim.visible = state !== ahead && state !== claimed;
  bnClaim.skin = state === locked ? 'BtnYellowS' : 'BtnBlueS';
  imDot.visible = state === free || state === paid;
}

/** What would be paid is offered for sale. */
function claim(plan: BalancePlan, id: number): void {
  const { type } = plan;
  // The state is read at the moment of the tap, so a plan bought while the row is on show is
  // claimed and no longer offered.
  if (plan.dsState[id].value === locked) director.scene.push(new PanelBuyFundNotice(type));
  else requestEachOnce(route.claimBalancePlan, { type, id });
}

/** @namespace global */
export class IrStageFund extends row<Step>()('IrStageFund') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // The handlers read `this.data` when tapped, not when they are set up, so they follow
    // whichever milestone the row holds by then.
    tap(this.bnClaim, () => claim(kuser.stageFund, this.data.id));
    tap(this.wgtItem1, () => this.tell(this.wgtItem1, this.milestone?.low));
    tap(this.wgtItem2, () => this.tell(this.wgtItem2, this.milestone?.high));
  }

  /**
   * A milestone may have no `low`. The default of an empty list then leaves `first` undefined and
   * no tooltip opens.
   */
  private tell(cell: Box, [first]: readonly ItemCount[] = []): void {
    if (first) hoverItem(cell, first[0]);
  }

  private get milestone(): Milestone | undefined {
    return findRow(kuser.stageFund, this.data.id);
  }

  override dataChanged(): void {
    const { agent, milestone } = this;
    const { stageFund } = kuser;
    if (!milestone) return;
    this.lbStage.text = str('lbStage', milestone.cnt);
    if (milestone.low) this.wgtItem1.setData(...milestone.low[0]);
    this.wgtItem2.setData(...milestone.high[0]);
    agent.present(() => {
      // The bindings of the milestone shown before go first; otherwise its state would keep
      // writing into a row that now shows another.
      agent.clearBind();
      agent.bindWithFunc(stageFund.progress, () => showPlanWay(this, stageFund, milestone));
      agent.bindWithFunc(stageFund.bought, (bought) => {
        this.imLock.visible = !bought;
      });
      agent.bindWithFunc(stageFund.dsState[milestone.id], (state) => {
        showState(this, state);
        // The free reward counts as taken in each state other than ahead and free, the other one
        // only when claimed. With paid, for instance, imClaim1 shows and imClaim2 does not.
        this.imClaim1.visible = state !== ahead && state !== free;
        this.imClaim2.visible = state === claimed;
      });
    });
  }
}

/** @namespace global */
export class IrGrowFundNew extends row<Step>()('IrGrowFundNew') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this.bnClaim, () => claim(kuser.growFundNew, this.data.id));
    this.ls.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.ls);
  }

  /**
   * Works as in IrStageFund, but lists only the `high` rewards and has no separate marks for taken
   * ones. Text and list are set at once, while progress and state arrive through the bindings.
   */
  override dataChanged(): void {
    const { agent, data } = this;
    const { growFundNew } = kuser;
    const milestone = findRow(growFundNew, data.id);
    if (!milestone) return;
    this.lbLv.text = str('lbLevel', milestone.cnt);
    this.ls.data = milestone.high;
    agent.present(() => {
      agent.clearBind();
      agent.bindWithFunc(growFundNew.progress, () => showPlanWay(this, growFundNew, milestone));
      agent.bindWithFunc(growFundNew.dsState[data.id], (state) => showState(this, state));
    });
  }
}
