/** @namespace battle */
import type { Enemy } from '#activity/fights/enemy';
import { SceneActivityFight } from '#activity/fights/sceneActivityFight';
import type { BattleRecord } from '#battle/record/record';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';
import type { LadderType } from './rows.ts';

/** The ladder's own page, in place of the hall. */
export const ALONE = 3;

/** The fight for a stage. `id` is what the ladder leads to, or the activity of one that was opened alone. */
export class SceneHeroesComeBattle extends SceneActivityFight {
  /** `leadBack` answers true when it has led the player back by itself. */
  constructor(
    record: BattleRecord,
    enemy: Enemy,
    reward: readonly ItemCount[],
    type: LadderType | typeof ALONE,
    id: number,
    leadBack: () => boolean = () => false,
  ) {
    super(record, enemy, reward, () => {
      if (leadBack()) return;
      if (type === ALONE) kuser.activityMan.getActivity(id)?.openPanel();
      else dispatchEvent(def.OPEN_HEROES_COME, type, id);
    });
  }
}
