/** @namespace com */
import { sounds } from '#framework/sound/sounds';
import { armiesOf, type BattleRecord } from '../record/record.ts';
import { SceneBattleCommon } from './sceneBattleCommon.ts';
import { showEnemyPlayer } from './stagedScene.ts';

/**
 * Not empty, so setUp hands it on as it is instead of falling back to the common key. Skip and
 * speed share it.
 */
const KEY = 'abattoirSkip';

/** One team against another player's. The callback says what follows: mostly a result, then `toCity`. */
export class ScenePVPBattle extends SceneBattleCommon {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly enemyId: string,
    private readonly callback?: () => unknown,
    soundId = sounds.battleMusic,
  ) {
    super('SceneAdvBattle', mapId, record, soundId);
  }

  override updateDefenderDetail(): void {
    // Index 1 is the defending side; its units go to the enemy's flag.
    showEnemyPlayer(this, this.enemyId, armiesOf(this.battleData)[1]);
  }

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override onBattleEnd(): void {
    // The scene's own end comes first, because the callback may already change the scene.
    super.onBattleEnd();
    this.callback?.();
  }
}
