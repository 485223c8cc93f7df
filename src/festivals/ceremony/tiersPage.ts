/**
 * What there is to win, the best first.
 *
 * @namespace global
 */
import { Component } from '#engine/display/component';
import type { Parts, Skins } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { Ground } from '#framework/text/quality';
import { WidgetItemExReward4 } from '#items/cells/namedCells';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { MonthEndCeremonyManager } from './monthEndCeremony.ts';
import type { Tier } from './records.ts';

/** The cells are small. */
const NAME = 26;

/**
 * The cell type and the tooltips are set once for a row, while dataChanged fills in whichever tier
 * the row is given.
 */
export class IrMecSpecialReward extends row<Tier>()('IrMecSpecialReward') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward4;
    tellOfItems(this.lsReward);
  }

  override dataChanged(): void {
    const { stage, desc, reward } = this.data;
    this.lbNo.text = stage;
    this.lbNeed.text = desc;
    // Each pair is widened to the longer tuple that the cell takes: [5, 2] becomes [5, 2, 0,
    // Ground.dark, 26].
    this.lsReward.data = reward.map(([id, count]) => [id, count, 0, Ground.dark, NAME]);
  }
}

/**
 * The parts are those of the ranking's skin, so a change to that skin must keep the list ls.
 */
export interface WidgetMecSpecialReward extends Parts<'WidgetMecScoreRanking'> {}

/** It lies where the board does. */
export class WidgetMecSpecialReward extends Component {
  constructor(activity: MonthEndCeremonyManager, skin: keyof Skins = 'WidgetMecScoreRanking') {
    super(skin);
    this.ls.itemRenderer = IrMecSpecialReward;
    // The tiers are shown in the order in which the manager holds them; nothing is sorted here.
    this.ls.data = activity.tiers;
  }
}

/**
 * Differs from its base in the skin alone.
 */
export class TabMecSpecialReward extends WidgetMecSpecialReward {
  constructor(activity: MonthEndCeremonyManager) {
    super(activity, 'TabMecScoreRanking');
  }
}
