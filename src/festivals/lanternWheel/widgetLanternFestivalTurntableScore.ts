/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { PanelReward2 } from '#items/rewards/panelReward2';
import { getIcon } from '#ui/icons';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { LanternFestivalTurntable } from './lanternFestivalTurntable.ts';
import { isWaiting, type LanternChest } from './records.ts';

/**
 * A chest above the bar.
 *
 * @namespace global
 */
export class WidgetLanternFestivalTurntableScore extends widget('WidgetLanternFestivalTurntableScore') {
  private readonly agent = new ViewAgent(this);

  /**
   * The chest's face shows the first reward alone, while the panel behind the tap gets the whole
   * list. At least one reward must be there, or the destructuring throws.
   */
  setData(activity: LanternFestivalTurntable, chest: LanternChest): void {
    const { id, progress, rewards } = chest;
    const [[thing, count]] = rewards;
    this.imIcon.source = getIcon(table.get('item', thing).icon);
    this.lbScore.text = `${progress}`;
    this.lbNum.text = num2str(count);
    // Reads the record anew at each call, so the mark on the chest and the panel opened later both
    // see the claim as it stands then.
    const isClaimed = () => !!activity.record.value.claim?.[id];
    this.agent.present(() =>
      this.agent.bindWithFunc(activity.record, (record) => {
        this.imClaimed.visible = isClaimed();
        this.imDot.visible = isWaiting(chest, record);
      }),
    );
    tapAloud(this, () => {
      // Decided at the tap and not in setData, since the chest may have filled or been claimed
      // since. A waiting chest is asked for; otherwise its contents are shown, with the claim as
      // it is now.
      if (isWaiting(chest, activity.record.value)) activity.requestOnce({ act: 'c', id });
      else director.scene.push(new PanelReward2({ reward: rewards, progress }, isClaimed()));
    });
  }
}
