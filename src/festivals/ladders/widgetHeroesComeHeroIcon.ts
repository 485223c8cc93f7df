/** @namespace global */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import '#hero/icons/heroIcons'; // its skin has one
import { getArmyBossArmy } from '#ui/rows/armies';

export type Face = readonly [activity: number, stage: number, isChosen: boolean];

/** A stage by the face of whoever holds it. The chosen one is framed. */
export class WidgetHeroesComeHeroIcon extends row<Face>()('WidgetHeroesComeHeroIcon') {
  override dataChanged(): void {
    const [activity, stage, isChosen] = this.data;
    const { army = 0 } = table.getFromGroup('heroesComeStage', activity, stage);
    const boss = getArmyBossArmy(army);
    if (boss) this.hi.hib.setHeroData({ cid: boss.heroId, star: boss.star });
    this.hi.currentState = isChosen ? 'down' : 'up';
    this.imPass.visible = (kuser.activityMan.getActivity(activity)?.fetch('record.stage', 1) ?? 1) > stage;
    this.lbStage.text = str('lbHistoryDungeonStageNum', stage);
  }
}
