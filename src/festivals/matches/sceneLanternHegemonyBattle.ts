/** @namespace battle */
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { toCity } from '#battle/view/toCity';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { SceneHegemonyBattleSingle } from '#modes/league/sceneHegemonyBattleSingle';
import type { ItemCount } from '#ui/rows/items';

/**
 * Handed to the base scene as its last argument.
 */
const FIELD = 201;

/** A match on the lantern bridge. */
export class SceneLanternHegemonyBattle extends SceneHegemonyBattleSingle {
  constructor(
    record: BattleRecord,
    enemyId: string,
    reward: readonly ItemCount[],
    private readonly activityId: number,
  ) {
    // The base scene takes a list of enemies; here it holds a single one. The reward goes along so
    // that resultPanel finds it in this.reward.
    super(record, [enemyId], reward, undefined, FIELD);
  }

  protected override resultPanel(): PanelBattleResult {
    const panel = new PanelBattleResult(getBattleResult(this.battleData, true, false), this.reward);
    // Closing the result leads to the city first. The event is sent from the callback, so the
    // activity opens there and not over the scene that is being left.
    panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_ACTIVITY, this.activityId)));
    return panel;
  }
}
