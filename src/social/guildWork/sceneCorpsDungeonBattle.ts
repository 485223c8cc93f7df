/** @namespace corps */
import type { BattleRecord } from '#battle/record/record';
import { BossResult } from '#battle/results/bossResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { shownEnemy } from '#battle/scenes/stagedScene';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

const MUSIC = 100_019;

/** Then the player stands before the boss again. */
export class PanelCorpsDungeonResult2 extends BossResult {
  protected override goOn(): void {
    dispatchEvent(def.openCorpsDungeon);
  }
}

/** A fight against the boss that the whole guild wears down. */
export class SceneCorpsDungeonBattle extends SceneBattleCommon {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly bossId: number,
    private readonly damage: number,
    /** the damage as a share of his whole life */
    private readonly share: string,
    private readonly reward: readonly ItemCount[],
  ) {
    super('SceneRevoltBattle2', mapId, record, MUSIC, true);
  }

  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(table.get('corpsDungeon', this.bossId).Army);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, reward, damage, share } = this;
    const panel = new PanelCorpsDungeonResult2(reward, damage, share);
    panel.ibsd = { battleData, win: true, def: shownEnemy(this) };
    director.scene.push(panel);
  }
}
