/** @namespace wintreasure */
import { armiesOf, type BattleRecord } from '#battle/record/record';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { toCity } from '#battle/view/toCity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import type { UserBasic } from '#player/records/playerRecords';
import { getAvatarSource } from '#ui/pictures/playerImages';
import type { ItemCount } from '#ui/rows/items';
import type { PanelTraining3 } from './panelTraining3.ts';
import { treasureResult } from './panelTraining3Win.ts';

const MUSIC = 100007;
const KEY = 'wintreasureSkip';

/** A fight for treasure, and the way back to the river. */
export class SceneWintreature extends SceneBattleCommon {
  constructor(
    mapId: number,
    private readonly defender: UserBasic,
    private readonly reward: readonly ItemCount[],
    battle: BattleRecord,
    private readonly score?: number,
  ) {
    super('SceneAdvBattle', mapId, battle, MUSIC);
  }

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateDefenderDetail(): void {
    const { defender, widgetCounty2 } = this;
    this.imgHead2.source = getAvatarSource(defender);
    this.lbName2.text = defender.nickName ?? '';
    this.lbLv2.text = String(defender.level ?? 1);
    widgetCounty2.visible = true;
    widgetCounty2.setUnitDatas(armiesOf(this.battleData)[1]);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, defender, reward, score } = this;
    const panel = treasureResult(battleData, reward, score);
    const enemy = { icon: getAvatarSource(defender), name: this.lbName2.text, lv: defender.level };
    panel.ibsd = { battleData, win: battleData.win, def: enemy };
    const tell = (river: PanelTraining3) => battleData.win && river.showTaken(defender.userId);
    panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_WINTREASURE, tell)));
    director.scene.push(panel);
  }
}
