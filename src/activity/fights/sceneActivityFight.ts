/*
 * Shows a recorded battle with the activity's enemy on the defending side, then a result panel
 * with the reward. The enemy is handed in with the record, because its head, name and level come
 * from there. Closing the panel starts the way to the city.
 */
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { toCity } from '#battle/view/toCity';
import { director } from '#framework/director';
import { sounds } from '#framework/sound/sounds';
import { fetchFormation, OtherPlayer } from '#hero/lists/otherPlayer';
import type { ItemCount } from '#ui/rows/items';
import type { Enemy } from './enemy.ts';

const FIELD = 17;
const MAX_AGE_SEC = 100;

/** A fight of an activity, and its result. Then the player is in the city, and `back` opens what he came from. */
export class SceneActivityFight extends SceneBattleCommon {
  constructor(
    record: BattleRecord,
    private readonly enemy: Enemy,
    private readonly reward: readonly ItemCount[],
    private readonly back: () => unknown,
  ) {
    super('SceneAdvBattle', FIELD, record, sounds.battleMusic);
  }

  override updateDefenderDetail(): void {
    const { icon, name, lv, armyId, uid, bid } = this.enemy;
    const { widgetCounty2 } = this;
    this.imgHead2.source = icon;
    this.lbName2.text = name;
    this.lbLv2.text = String(lv);
    // The first form that is given wins: army, then opponent, then player. With none of them the
    // formation is left alone.
    if (armyId) widgetCounty2.setArmy(armyId);
    else if (bid) widgetCounty2.setEmabttle(bid.embattle);
    else if (uid) {
      fetchFormation(uid, MAX_AGE_SEC, (record) => {
        // The answer may come after the player has left, when the widget must not be touched any
        // more.
        if (!this.destroyed) widgetCounty2.setEmabttle(new OtherPlayer(record).otherEmbattle);
      });
    }
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, enemy, reward } = this;
    const panel = new PanelBattleResult(getBattleResult(battleData, true, false), reward);
    // Set before the push, so that the panel has the battle and its enemy when it opens.
    panel.ibsd = { battleData, win: battleData.win, def: enemy };
    panel.byClose(() => toCity(this.back));
    director.scene.push(panel);
  }
}
