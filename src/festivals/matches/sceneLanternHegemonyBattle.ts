/** @namespace battle */
import { armiesOf, type BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { toCity } from '#battle/view/toCity';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { num2str } from '#framework/text/shortNumber';
import { fetchCard } from '#player/boards/boardRow';
import { getAvatarSource } from '#ui/pictures/playerImages';
import type { ItemCount } from '#ui/rows/items';
import { getPower, shortName } from '#ui/rows/players';

const FIELD = 201;

/** A match on the lantern bridge. Nobody skips it. */
export class SceneLanternHegemonyBattle extends SceneBattleCommon {
  declare blPower1: Label;

  constructor(
    record: BattleRecord,
    private readonly enemyId: string,
    private readonly reward: readonly ItemCount[],
    private readonly activityId: number,
  ) {
    super('SceneAdvBattle', FIELD, record, sounds.battleMusic);
  }

  override getSkipKey = (): undefined => undefined;

  override onCreate(): void {
    super.onCreate();
    for (const power of [this.gpPower1, this.gpPower2]) if (power) power.visible = true;
    this.blPower1.text = num2str(kuser.remote.fetch('mainPowerClient', 0));
  }

  override updateDefenderDetail(): void {
    const { enemyId, lbName2, lbLv2, blPower2, imgHead2 } = this;
    lbName2.text = lbLv2.text = blPower2.text = '';
    this.widgetCounty2.setUnitDatas(armiesOf(this.battleData)[1]);
    fetchCard(enemyId, (card) => {
      if (this.destroyed) return;
      lbName2.text = shortName(card.nickName);
      lbLv2.text = String(card.level);
      blPower2.text = num2str(getPower(card));
      imgHead2.source = getAvatarSource(card);
    });
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, reward, lbName2, lbLv2, imgHead2 } = this;
    const { win } = battleData;
    const panel = new PanelBattleResult(getBattleResult(battleData, true, false), reward);
    const icon = typeof imgHead2.source === 'string' ? imgHead2.source : undefined;
    panel.ibsd = { battleData, win, def: { icon, name: lbName2.text, lv: Number(lbLv2.text) } };
    panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_ACTIVITY, this.activityId)));
    director.scene.push(panel);
  }
}
