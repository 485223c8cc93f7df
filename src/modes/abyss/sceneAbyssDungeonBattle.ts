/** @namespace abyssDungeon */
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { toCity } from '#battle/view/toCity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import type { ItemCount } from '#ui/rows/items';

const FIELD = 5;
const KEY = 'commonSkip';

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

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(this.armyId);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, reward, type, imgHead2, lbName2, lbLv2 } = this;
    const panel = new PanelBattleResult(getBattleResult(battleData, true, false), reward);
    const enemy = { icon: imgHead2.source as string, name: lbName2.text, lv: Number(lbLv2.text) };
    panel.ibsd = { battleData, win: battleData.win, def: enemy };
    panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_ABYSS_DUNGEON, type)));
    director.scene.push(panel);
  }
}
