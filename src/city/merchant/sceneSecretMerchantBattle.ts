/** @namespace global */
import type { BattleRecord } from '#battle/record/record';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import { toStages } from '../stage/toStages.ts';

/** Against the merchant's guard. What it has changed he tells himself. */
export class SceneSecretMerchantBattle extends SceneBattleCommon {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly guard: number,
    soundId = sounds.battleMusic,
  ) {
    // The constructor only stores the guard's id; the enemy's details are looked up when
    // updateDefenderDetail runs.
    super('SceneAdvBattle', mapId, record, soundId);
  }

  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(table.get('hideNpc', this.guard).Army);
  }

  override getSkipKey = (): undefined => undefined;
  override getTimeScaleKey = (): string => 'adventureSkip';

  override onBattleEnd(): void {
    super.onBattleEnd();
    // The merchant's event waits for the stage scene to stand, so his panel is pushed on top of
    // the stages and not onto the ending fight. It is sent after a defeat as well as a victory.
    toStages(1, () => dispatchEvent(def.OPEN_SECRET_MERCHANT));
  }
}
