/** @namespace global */
import type { Enemy } from '#activity/fights/enemy';
import { SceneActivityFight } from '#activity/fights/sceneActivityFight';
import type { BattleRecord } from '#battle/record/record';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';

/** The fight in a camp, which opens again afterwards. */
export class SceneCountryTraining extends SceneActivityFight {
  /**
   * Takes the id and not the activity itself, which is looked up only when the camp is to open
   * again; if it has gone by then, nothing opens. `tab` brings the player back to the same
   * faction.
   */
  constructor(record: BattleRecord, enemy: Enemy, reward: readonly ItemCount[], activity: number, tab: number) {
    super(record, enemy, reward, () => kuser.activityMan.getActivity(activity)?.openPanel(tab));
  }
}
