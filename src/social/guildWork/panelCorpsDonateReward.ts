/** @namespace corps */
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { showRewards } from '#ui/common/showRewards';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { GuildRecord } from '../guild/records.ts';

/** What lies in a box of the day's donations, before it is reached, or after it has been opened. */
export class PanelCorpsDonateReward extends panel('PanelCorpsDonateReward', { zOrder: Z.FRONT }) {
  constructor(
    private readonly box: number,
    private readonly guild: Pick<GuildRecord, 'todayLevel'>,
    private readonly isClaimed = false,
  ) {
    super();
  }

  override onCreate(): void {
    const { box, isClaimed } = this;
    const { grade, fixedReward } = table.getFromGroup('corpsDonateReward', this.guild.todayLevel, box);
    this.imBox.source = `icon-chest-${box}_png`;
    this.lbTips.text = str('lbCorpsDonateRewardNeedProgress', grade);
    this.imNoClaim.visible = !isClaimed;
    this.imClaimed.visible = isClaimed;
    showRewards(this.lsReward, fixedReward);
  }
}
