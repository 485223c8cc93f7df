/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { claimMilestone, type Stored } from './claimMilestone.ts';
import { Fund, GradeState, SubState } from './fundRebate.ts';
import type { Grade } from './grades.ts';
import type { RebateRow } from './records.ts';

export interface GradeItem {
  type: Fund;
  grade: Grade;
  /**
   * Comes from the page and is handed down unchanged through the group to each milestone, which
   * passes it on when it is claimed.
   */
  stored: Stored;
}

interface MilestoneItem {
  type: Fund;
  row: RebateRow;
  stored: Stored;
}

/**
 * A grade: its milestones.
 *
 * @namespace global
 */
export class IrFundRebateGroup extends row<GradeItem>()('IrFundRebateGroup') {
  override dataChanged(): void {
    const { type, grade, stored } = this.data;
    // The renderer is set before the data, so that the inner list knows what to build its rows
    // from.
    this.ls.itemRenderer = IrFundRebate;
    this.ls.data = grade.rows.map((row): MilestoneItem => ({ type, row, stored }));
  }
}

/** @namespace global */
export class IrFundRebate extends row<MilestoneItem>()('IrFundRebate') {
  private readonly agent = new ViewAgent(this);

  /**
   * The taps are bound once, while the data of a row can change, so each handler reads this.data
   * when it is tapped. Only the first pair of low and of high is shown.
   */
  constructor() {
    super();
    tap(this.bnClaim, this.claim, this);
    tap(this.wgtItem1, () => hoverItem(this.wgtItem1, this.data.row.low[0][0]));
    tap(this.wgtItem2, () => hoverItem(this.wgtItem2, this.data.row.high[0][0]));
  }

  override dataChanged(): void {
    const { agent } = this;
    agent.present(() => {
      const { ups, gradeStates } = kuser.fundRebate;
      const { type, row } = this.data;
      // The row may have shown a milestone of another type or grade before, and without this it
      // would go on listening to that one.
      agent.clearBind();
      // subStates holds plain numbers that cannot be bound, so the row listens to the sources
      // around them. The first two binds skip the call at the start; the last one makes it, so the
      // row is drawn once and not three times.
      agent.bindWithFunc(kuser.remote.source(`fundRebate.${type}`), () => this.show(), false);
      agent.bindWithFunc(gradeStates[type][row.grade], () => this.show(), false);
      agent.bindWithFunc(ups[type], () => this.show());
    });
  }

  private show(): void {
    const { type, row } = this.data;
    const { subStates, gradeStates } = kuser.fundRebate;
    const state = subStates[type][row.id];
    const isReached = state !== SubState.ahead;
    const isClaimed = state === SubState.claimed;
    const isPaid = gradeStates[type][row.grade].value === GradeState.done;
    this.currentState = state === SubState.waiting ? 'claim' : 'up';
    this.imBg.alpha = isReached ? 1 : 0.6;
    this.imTitle.source = isReached ? 'NSKZ-UID-BQ_png' : 'NSKZ-UID-BQ2_png';
    this.lbNum.text = str(type === Fund.stages ? 'lbStage' : 'lbLevel', row.cnt);
    this.wgtItem1.setData(...row.low[0]);
    // A claimed milestone counts as stored until its grade is paid out, and only then as claimed;
    // one that is not claimed is neither.
    this.wgtItem2.data = { item: row.high[0], claimed: isClaimed && isPaid, stored: isClaimed && !isPaid };
    this.gpClaimed.visible = this.imClaim1.visible = isClaimed;
    this.bnClaim.visible = state === SubState.waiting;
    this.bnNot.visible = !isReached;
  }

  private claim(): void {
    // Type, row and callback are taken at the tap, but the cell is passed as a function, so it is
    // looked up only when it is needed.
    const { type, row, stored } = this.data;
    claimMilestone(type, row.id, () => this.wgtItem2, stored);
  }
}
