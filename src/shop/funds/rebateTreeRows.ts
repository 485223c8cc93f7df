/** Milestones of the tree, with the way that runs beside them. */
import type { Box } from '#engine/display/box';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { ItemTap } from '#engine/lists/list';
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { type FundItem, WidgetItemFund } from '#items/cells/markedCells';
import type { ItemCount } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import type { Step } from '../milestones.ts';
import { claimMilestone, type Stored } from './claimMilestone.ts';
import { Fund, GradeState, SubState } from './fundRebate.ts';
import { showWay } from './planRows.ts';
import type { RebateRow } from './records.ts';

/**
 * `stored` is given along with the data because a row does not know its page; it is what
 * claimMilestone receives to report a claim.
 */
export interface TreeItem extends Step {
  stored: Stored;
}

type Way = 'imBg' | 'imPoint' | 'imUpP' | 'imUpPbg' | 'imDownP' | 'imDownPbg';

export interface TreeRow extends Pick<Parts<'IrStageFund_2'>, Way | 'bnClaim' | 'imClaimed' | 'imNot' | 'imDot'> {}

/**
 * The base does the binding and shows the way, the look and the button. A subclass fills in the
 * label through tell(), the rewards through showRewards(), and names the cell from which the
 * stored items fly.
 */
export abstract class TreeRow extends ItemRenderer<TreeItem> {
  private readonly agent = new ViewAgent(this);

  constructor(
    skin: 'IrStageFund_2' | 'IrLvFund_2',
    private readonly type: Fund,
  ) {
    super(skin);
    // The cell is passed as a function and the data is read on tapping, so neither is touched
    // during construction, when the subclass has not set itself up yet.
    tap(this.bnClaim, () => claimMilestone(type, this.data.id, () => this.cell, this.data.stored));
  }

  /** from which what it stores sets off */
  protected abstract get cell(): Box;
  protected abstract showRewards(row: RebateRow, state: SubState, isPaid: boolean): void;
  protected abstract tell(cnt: number): void;

  /**
   * Looked up by fund and id on each access, so it follows the data the row holds now.
   */
  protected get row(): RebateRow {
    return table.getFromGroup('fundRebate', this.type, this.data.id);
  }

  override dataChanged(): void {
    const { agent, type, row } = this;
    this.tell(row.cnt);
    agent.present(() => {
      const { ups, gradeStates, progress } = kuser.fundRebate;
      // Lets go of the sources bound for the former milestone, whose grade may have been another.
      agent.clearBind();
      const record = kuser.remote.source(`fundRebate.${type}`);
      // What a row shows depends on all four of these, so each leads to the same full show(). The
      // third argument is true for the record alone.
      for (const source of [record, gradeStates[type][row.grade], progress[type], ups[type]]) {
        agent.bindWithFunc<unknown>(source as never, () => this.show(row), source === record);
      }
    });
  }

  private show(row: RebateRow): void {
    const { subStates, gradeStates, progress } = kuser.fundRebate;
    // A milestone's state is a plain value here, while grade and progress are read through
    // `.value`. It is therefore read afresh on each show.
    const state = subStates[this.type][row.id];
    const isPaid = gradeStates[this.type][row.grade].value === GradeState.done;
    // The neighbours come straight from the table and are read without a check, which holds
    // because showWay never asks for an undefined id.
    showWay(this, progress[this.type].value, row.cnt, (id) => table.getFromGroup('fundRebate', this.type, id).cnt);
    this.currentState = state === SubState.waiting ? 'claim' : state === SubState.ahead ? 'ahead' : 'up';
    this.bnClaim.visible = this.imDot.visible = state === SubState.waiting;
    this.imNot.visible = state === SubState.ahead;
    // A claimed milestone is marked as such only once its grade is done; before that, its rewards
    // are in store but not yet paid out.
    this.imClaimed.visible = state === SubState.claimed && isPaid;
    this.showRewards(row, state, isPaid);
  }
}

/** What is in store until its grade is paid out. */
const paidCell = (item: ItemCount, state: SubState, isPaid: boolean): FundItem => ({
  item,
  claimed: state === SubState.claimed && isPaid,
  stored: state === SubState.claimed && !isPaid,
});

export interface IrStageFund_2 extends Parts<'IrStageFund_2'> {}

/** @namespace global */
export class IrStageFund_2 extends TreeRow {
  constructor() {
    super('IrStageFund_2', Fund.stages);
    // The row is resolved when tapped, so the tooltip fits the milestone on show. The first
    // element of an item pair is its id.
    tap(this.wgtItem1, () => hoverItem(this.wgtItem1, this.row.low[0][0]));
    tap(this.wgtItem2, () => hoverItem(this.wgtItem2, this.row.high[0][0]));
  }

  /**
   * The cell of the `high` reward, since the page's sum of what is in store is drawn from `high`
   * too.
   */
  protected override get cell(): Box {
    return this.wgtItem2;
  }

  protected override tell(cnt: number): void {
    this.lbStage.text = str('lbStage', cnt);
  }

  /**
   * The free reward is taken with the milestone itself, the other only with the grade. For a
   * claimed milestone of an unpaid grade, imClaim1 shows while the second cell is marked as
   * stored.
   */
  protected override showRewards({ low, high }: RebateRow, state: SubState, isPaid: boolean): void {
    this.wgtItem1.setData(...low[0]);
    this.imClaim1.visible = state === SubState.claimed;
    this.wgtItem2.data = paidCell(high[0], state, isPaid);
  }
}

export interface IrLvFund_2 extends Parts<'IrLvFund_2'> {}

/** @namespace global */
export class IrLvFund_2 extends TreeRow {
  constructor() {
    super('IrLvFund_2', Fund.levels);
    this.ls.itemRenderer = WidgetItemFund;
    itemTap(this.ls, ({ item, itemRenderer }: ItemTap<FundItem>) => hoverItem(itemRenderer, item.item[0]));
    tap(this.wgtItemFree, () => hoverItem(this.wgtItemFree, this.row.low[0][0]));
  }

  /**
   * The flight starts from the whole group, as a milestone here may hold several `high` rewards.
   */
  protected override get cell(): Box {
    return this.gpReward;
  }

  protected override tell(cnt: number): void {
    this.lbLv.text = str('lbLevel', cnt);
  }

  protected override showRewards({ low, high }: RebateRow, state: SubState, isPaid: boolean): void {
    this.wgtItemFree.data = { item: low[0], claimed: state === SubState.claimed };
    // All the items of a milestone share its state, so they turn from stored to claimed together
    // when the grade is done.
    this.ls.data = high.map((item) => paidCell(item, state, isPaid));
  }
}
