/**
 * Fights for a floor of the tower, with one team or with both. The server has settled them already.
 *
 * @namespace killGeneral
 */
import type { TowerLine } from '#battle/prelude/tower';
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult } from '#battle/results/panelBattleResult';
import type { ReplayScene } from '#battle/scenes/replayScene';
import { SceneBattle10V10 } from '#battle/scenes/sceneBattle10V10';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { shownEnemy } from '#battle/scenes/stagedScene';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { network } from '#net/network';
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';
import { PanelKillGeneralResult2 } from './panelKillGeneralResult2.ts';

const MUSIC = 100005;
/**
 * One key for both skip and speed, in both scenes.
 */
const KEY = 'killGeneralSkip';

/**
 * What tellResult needs of a scene, so that the fights of one team and of two can share it.
 */
interface TowerScene extends ReplayScene {
  readonly diffcult: TowerLine;
  readonly layerId: number;
  readonly reward: readonly ItemCount[] | undefined;
}

/** Whom the statistics show as the enemy. */
interface Guard {
  icon?: string;
  name: string;
  lv: number;
}

/** Who has won here with the least is shown after a defeat. */
function tellResult(scene: TowerScene, def: Guard): void {
  const { battleData, diffcult, layerId, reward } = scene;
  // The panel waits for this answer, because the best pass is handed to its constructor. For floor
  // 40 of the first line the question is type kill_1 with path 40.
  network.request(route.queryGlobalInfo, { type: `kill_${diffcult}`, path: layerId }, ({ result }) => {
    if (scene.destroyed) return; // the player has left the game
    const outcome = getBattleResult(battleData, true, false);
    const panel = new PanelKillGeneralResult2(outcome, reward, diffcult, layerId, result as BestPass | undefined);
    // Set before the push, so that the statistics have the fight and its enemy when the panel is
    // shown.
    panel.ibsd = { battleData, win: battleData.win, def };
    director.scene.push(panel);
  });
}

export class SceneKillGeneral2 extends SceneBattleCommon {
  constructor(
    mapId: number,
    record: BattleRecord,
    readonly diffcult: TowerLine,
    readonly layerId: number,
    readonly reward: readonly ItemCount[] | undefined,
  ) {
    // layerId, diffcult and reward are assigned only after super returns. Nothing that the base
    // constructor calls may read them.
    super('SceneKillGeneral2', mapId, record, MUSIC);
  }

  /**
   * A field, not a method: it too exists only once super has returned, so a call from within the
   * base constructor would not reach it.
   */
  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateDefenderDetail(): void {
    // Only the first army is shown, as this scene has one team on each side. The guards come from
    // the table row of the floor, not from the record.
    const { bossArmy } = table.getFromGroup('killGeneral', this.diffcult, this.layerId);
    this.setEnemyInfoByArmyId(bossArmy[0]);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    tellResult(this, shownEnemy(this));
  }
}

/**
 * Being a Guard as well, it can go to tellResult as it is; armys is only for the head of the
 * defender.
 */
interface Guards extends Guard {
  armys: readonly number[];
}

export class SceneKillGeneral10v10 extends SceneBattle10V10 {
  constructor(
    mapId: number,
    record: BattleRecord,
    readonly diffcult: TowerLine,
    readonly layerId: number,
    readonly reward: readonly ItemCount[] | undefined,
    readonly enemy: Guards,
  ) {
    super('SceneKillGeneral10v10', mapId, record, MUSIC);
  }

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateAttacterDetail(): void {
    this.widgetHead1.setUser(true);
  }

  override updateDefenderDetail(): void {
    // One argument for each army, in the order of the table.
    this.widgetHead3.setArmy(...this.enemy.armys);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    // The enemy was given to the constructor, so it need not be worked out from the scene as in
    // SceneKillGeneral2.
    tellResult(this, this.enemy);
  }
}
