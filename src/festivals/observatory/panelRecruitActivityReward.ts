/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { panel } from '#ui/panel';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import type { MilestoneRow } from './records.ts';
import type { RecruitActivity } from './recruitActivity.ts';
import { isWaiting, milestonesOf } from './rows.ts';
import { tellOfRewards } from './tellOfReward.ts';

/** All gifts for many pulls. */
export class PanelRecruitActivityReward extends panel('PanelRecruitActivityReward') {
  constructor(
    readonly activity: RecruitActivity,
    readonly poolId: number,
  ) {
    super();
  }

  /**
   * The list is filled once. Later changes reach it through the rows, which renew their own state
   * after a claim, while the number of pulls is bound to the record.
   */
  override onCreate(): void {
    const { activity, lsItem } = this;
    tap(this.bnClose, () => this.close());
    this.bind(activity.source('record.count', 0), this.lbCount, 'text', String);
    lsItem.itemRenderer = WidgetRecruitActivityReward;
    lsItem.data = milestonesOf(activity.id);
  }
}

/** @namespace global */
export class WidgetRecruitActivityReward extends row<MilestoneRow>()('WidgetRecruitActivityReward') {
  /**
   * What holds for any gift is set up once here; `dataChanged` fills in what belongs to the
   * current one.
   */
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfRewards(this.lsReward);
    tap(this.bnClaim, () => this.claim());
  }

  private get panel(): PanelRecruitActivityReward | null {
    return findAncestor(this, PanelRecruitActivityReward);
  }

  override dataChanged(): void {
    this.lsReward.data = this.data.rewards;
    this.lbTitle.text = str('lbRecruitActRewardTitle', this.data.count);
    // Every other row has a background, beginning with the first.
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.showState();
  }

  /**
   * Exactly one of the three marks shows. For a gift at 40, 56 pulls give "56/40" and the claim
   * button, or the claimed mark once its id is in `claim`; 30 pulls give the mark for not reached.
   * A row that finds no panel above it counts as having 0 pulls.
   */
  private showState(): void {
    const { data, panel } = this;
    const record = panel?.activity.record ?? {};
    const { count = 0, claim = {} } = record;
    const isReached = count >= data.count;
    this.lbNeed.text = `${count}/${data.count}`;
    this.bnClaim.visible = isWaiting(data, record);
    this.imClaimed.visible = isReached && !!claim[data.id];
    this.imNoAchive.visible = !isReached;
  }

  private claim(): void {
    const { panel } = this;
    // The reply can come after the row is gone, and then nothing is drawn.
    panel?.activity.doGetReward(panel.poolId, this.data.id, () => this.destroyed || this.showState());
  }
}
