/**
 * The fight with a beast of the festival, what it has done to it, and the way back to its hub.
 *
 * @namespace global
 */
import { enemyOfArmy } from '#activity/fights/enemy';
import type { BattleRecord } from '#battle/record/record';
import { BossResult } from '#battle/results/bossResult';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';
import { HolidayManager3 } from '../hubs/managers.ts';
import type { HolidayBossManager } from './holidayBossManager.ts';

const MUSIC = 100009;
/**
 * Skipping and speed share this one key.
 */
const KEY = 'revoltSkip';

/**
 * The fight is already decided when this scene is made: the damage, the reward and the record are
 * handed in, and the scene only plays them and passes them on to the result.
 */
export class SceneHolidayBossBattle extends SceneBattleCommon {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly damage: number,
    private readonly hpMax: number,
    private readonly reward: readonly ItemCount[],
    private readonly activity: HolidayBossManager,
    private readonly armyId: number,
    private readonly bossLevel: number,
  ) {
    super('SceneRevoltBattle2', mapId, record, MUSIC, true);
  }

  /**
   * These two are fields and not methods, so they are set only after super() has returned.
   */
  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(this.armyId);
    // Comes after the army's details, so that the level handed in is what stands there in the end.
    this.lbLv2.text = String(this.bossLevel);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData, damage, hpMax, reward, activity, armyId, bossLevel } = this;
    // The damage as a part of the full life: 250 of 1000 gives 0.25. While the state of the beast
    // is unknown, `hpMax` is 0, and the division would give no usable number.
    const share = toPercent(hpMax ? damage / hpMax : 0);
    const panel = new PanelHolidayBossBattleResult(reward, damage, share, activity);
    // The result counts as won whatever is left of the beast. `lv` stands after the spread, so it
    // replaces a level that comes from the army.
    panel.ibsd = { battleData, win: true, def: { ...enemyOfArmy(armyId), lv: bossLevel } };
    director.scene.push(panel);
  }
}

export class PanelHolidayBossBattleResult extends BossResult {
  constructor(
    reward: readonly ItemCount[],
    damage: number,
    share: string,
    private readonly activity: HolidayBossManager,
  ) {
    super(reward, damage, share);
  }

  /**
   * Leads back to the tab of this activity in its festival. Without a parent the id is 0, and
   * anything found that is not a HolidayManager3 is passed over, so nothing opens then.
   */
  protected override goOn(): void {
    const { id, cdata } = this.activity;
    const festival = kuser.activityMan.getActivity(cdata.customCfg?.parent ?? 0);
    if (festival instanceof HolidayManager3) festival.onOpenPanel2(id);
  }
}
