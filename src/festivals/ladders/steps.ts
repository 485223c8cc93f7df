/** The stages of a ladder, from the next one on: each is a step, and the lantern of the next one burns. */
import type { StageRow } from '#activity/fights/fightActivity';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import { showRewards } from '#ui/common/showRewards';

export abstract class Step<Data> extends ItemRenderer<Data> {
  /** `current` is the next one that can be fought. */
  protected show({ stage, name, army, reward }: StageRow, actId: number, current: number): void {
    const parts = this as unknown as Parts<'IrHeroesComeStage'>;
    const isOpen = !!kuser.activityMan.getActivity(actId)?.open.value;
    parts.lbName.text = str('lbCorpsDungeonStage', stage, name);
    parts.lbPower.text = army ? num2str(getArmyPower(army)) : '';
    parts.imCur.visible = stage === current;
    parts.imUnlock.visible = stage > current;
    parts.imMask.visible = !isOpen || stage > current;
    showRewards(parts.lsReward, reward);
  }
}
