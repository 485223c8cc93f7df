/** @namespace battle */
import type { BattleRecord } from '#battle/record/record';
import { BattleResultState, getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import type { ItemCount } from '#ui/rows/items';

/**
 * Plays one recorded maze fight on a fixed field with its own music. The record goes to the common
 * battle scene, while the enemy handed over beside it fills the defender's corner. When the fight
 * ends, a result panel is laid over the scene, and closing that panel sends the event that opens
 * the maze again.
 */
const [FIELD, MUSIC] = [8, 100007];
/**
 * Skipping and playing speed both go by this one key.
 */
const KEY = 'commonSkip';

export interface MazeEnemy {
  icon: string;
  name: string;
  lv: number;
  armyId: number;
}

/** A fight for a cell of the maze. Its end leads back to the board. */
export class SceneMazeBattle extends SceneBattleCommon {
  constructor(
    record: BattleRecord,
    private readonly enemy: MazeEnemy,
    private readonly reward: readonly ItemCount[],
  ) {
    super('SceneAdvBattle', FIELD, record, MUSIC);
  }

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateDefenderDetail(): void {
    const { icon, name, lv, armyId } = this.enemy;
    this.setEnemyInfoByArmyId(armyId);
    this.imgHead2.source = icon;
    this.lbName2.text = name;
    this.lbLv2.text = String(lv);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, enemy, reward } = this;
    const result = getBattleResult(battleData, true, false);
    const panel = new PanelBattleResult(result, reward);
    // The panel gets its details and its closing step before it is pushed, so that it is complete
    // when it appears.
    panel.ibsd = { battleData, win: result === BattleResultState.Win, def: enemy };
    panel.byClose(() => dispatchEvent(def.OPEN_MAZE_IN));
    director.scene.push(panel);
  }
}
