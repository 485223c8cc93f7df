/** @namespace global */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { SMALL_CELL } from '#ui/common/showRewards';
import type { SignRow } from './records.ts';

export enum SignRewardState {
  claimed,
  canClaim,
  /** once more, after a recharge */
  againClaim,
  canAgainClaim,
  /** its day is still to come */
  noAchive,
}

export interface SignDay {
  state: SignRewardState;
  cdata: SignRow;
  isToday: boolean;
}

const { claimed, canClaim, againClaim, canAgainClaim, noAchive } = SignRewardState;

/** A day of the calendar. */
export class IrSignReward extends row<SignDay>()('IrSignReward') {
  private cell?: WidgetItemExReward2Tips;

  override dataChanged(): void {
    const { state, cdata, isToday } = this.data;
    // The cell is made with the first data and kept, so a row that is given another day only
    // changes what its cell holds.
    this.cell ??= this.makeCell();
    this.cell.data = cdata.reward[0];
    this.gpItem.touchChildren = state === claimed || state === noAchive; // where a tap does something, it tells of no item
    this.imgSelect.visible = isToday;
    this.lbVip.visible = !!cdata.doubleVip;
    // The text is set only for a day that has a level. On other days an old text may remain,
    // hidden by the line before.
    if (cdata.doubleVip) this.lbVip.text = str('lbSVIPDouble', cdata.doubleVip);
    this.gpMask.visible = state === claimed;
    // The two later states share this picture and differ by the dot: againClaim shows it alone,
    // canAgainClaim with the dot. A plain canClaim has the dot only.
    this.imgState.visible = state === againClaim || state === canAgainClaim;
    this.imDot.visible = state === canClaim || state === canAgainClaim;
  }

  private makeCell(): WidgetItemExReward2Tips {
    const cell = new WidgetItemExReward2Tips();
    this.gpItem.addChild(cell);
    cell.widgetItem.worn = SMALL_CELL;
    // The cell is fitted to the width of its holder: 60 for a cell of 120 gives 0.5. A holder
    // without a width leaves it at 1.
    const scale = (this.gpItem.width ?? cell.width) / cell.width;
    return Object.assign(cell, { scaleX: scale, scaleY: scale });
  }
}
