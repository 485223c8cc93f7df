/** @namespace campaign */
import type { BattleRecord } from '#battle/record/record';
import { headOfArmy, SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { getConst } from '#framework/lookups';

/**
 * Used when no HeroPackageMap constant is found.
 */
const FIELD = 21;

/** A fight between two armies, only to be watched: nobody skips it, and it has no result. */
export class SceneBattleDisplay extends SceneBattleCommon {
  constructor(
    private readonly attArmyId: number,
    private readonly defArmyId: number,
    record: BattleRecord,
    private readonly back: () => unknown,
  ) {
    super('SceneAdvBattle', getConst('HeroPackageMap', FIELD), record);
  }

  override getSkipKey(): undefined {}

  override getTimeScaleKey(): string {
    return 'display';
  }

  override updateAttacterDetail(): void {
    this.widgetCounty1.setArmy(this.attArmyId);
    const head = headOfArmy(this.attArmyId);
    // Without a head the portrait, name and level stay as they are; the army itself is already
    // set.
    if (!head) return;
    this.imgHead1.source = head.icon;
    this.lbName1.text = head.name;
    this.lbLv1.text = String(head.level);
  }

  /**
   * The inherited method fills this side from the army id alone, while the attacker's labels are
   * set by hand above.
   */
  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(this.defArmyId);
  }

  override onBattleEnd(): void {
    // The base ends the fight first, because back leaves this scene.
    super.onBattleEnd();
    this.back();
  }
}
