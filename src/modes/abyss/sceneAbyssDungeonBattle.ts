/** @namespace abyssDungeon */
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { shownEnemy } from '#battle/scenes/stagedScene';
import { toCity } from '#battle/view/toCity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import type { ItemCount } from '#ui/rows/items';

const FIELD = 5;

/** A fight for a stage of the abyss. Its end leads back to the edge. */
export class SceneAbyssDungeonBattle extends SceneBattleCommon {
  constructor(
    record: BattleRecord,
    private readonly reward: readonly ItemCount[] | undefined,
    private readonly type: number,
    private readonly armyId: number,
  ) {
    super('SceneAdvBattle', FIELD, record);
  }

  /**
   * The enemy is described by the army of the stage that the caller handed over.
   */
  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(this.armyId);
  }

  /**
   * The base class ends the fight first, then the result goes on top of it.
   */
  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, reward, type } = this;
    const panel = new PanelBattleResult(getBattleResult(battleData, true, false), reward);
    panel.ibsd = { battleData, win: battleData.win, def: shownEnemy(this) };
    // Closing the result goes to the city, and the event is dispatched from the callback of
    // `toCity`. It carries the abyss of this fight, so that whoever listens can show that one
    // again and not simply the first.
    panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_ABYSS_DUNGEON, type)));
    director.scene.push(panel);
  }
}
