/** @namespace hegemonyArea */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { IrHegemonyRewardGrade } from './irHegemonyRewardGrade.ts';
import { landOf, stepsOf } from './records.ts';
import { showLandName } from './titles.ts';
import './wgtHegemonyStage.ts'; // the skin has one

/** More things than these stand in several rows. */
const IN_A_ROW = 5;
/**
 * The gap across serves both layouts, the one down only the tiles.
 */
const GAP = { across: 13, down: 22 };

/** A land on the way. */
export class IrHegemonyRewardStage extends row<number>()('IrHegemonyRewardStage') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    this.lsGrade.itemRenderer = IrHegemonyRewardGrade;
    tellOfItems(this.lsReward);
  }

  override dataChanged(): void {
    const { data: area, lsReward } = this;
    const { remoteSeason } = kuser.hegemonyAreaManager;
    const things = landOf(area, remoteSeason)?.showReward ?? [];
    showLandName(this, area, remoteSeason);
    this.wgtStage.setArea(area);
    // The layout is set anew for each land, as the row may have shown another before. Five things
    // stay in one row; seven become tiles, five and then two.
    Object.assign(
      lsReward,
      things.length > IN_A_ROW
        ? { flow: 'tiles', columns: IN_A_ROW, gapX: GAP.across, gapY: GAP.down }
        : { flow: 'row', gap: GAP.across },
    );
    lsReward.data = things;
    // The last step stands on top. toReversed makes a copy, so the list from stepsOf keeps its
    // order.
    this.lsGrade.data = stepsOf(area, remoteSeason).toReversed();
  }
}
