/**
 * Five against five, with a head for each side.
 *
 * @namespace battle
 */
import type { Box } from '#engine/display/box';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import { getArmyBossArmy } from '#ui/rows/armies';
import { getItemIcon } from '#ui/rows/items';
import { batttlePosConst } from '../army/positions.ts';
import { ReplayScene } from './replayScene.ts';
import { type EnemySide, type OwnSide, showOwnSide } from './stagedScene.ts';

declare module '#framework/kuser' {
  interface User {
    /** nothing but the fight is to be seen */
    hideBattleUI?: boolean;
  }
}

/** Who stands for an army of the tables. */
export function headOfArmy(armyId: number): { name: string; icon: string; level: number } | undefined {
  const boss = getArmyBossArmy(armyId);
  if (!boss) return undefined;
  const { name, icon = '' } = table.get('unit', boss.heroId);
  return { name, icon: getItemIcon(boss.heroId) || icon, level: boss.level ?? 1 }; // soldiers are no items
}

/** The enemies are armies of the tables: the leader of the first one stands for them. */
export function showEnemyArmies(scene: EnemySide, ...armyIds: number[]): void {
  scene.widgetCounty2.setArmy(...armyIds);
  const head = headOfArmy(armyIds[0]);
  if (!head) return;
  scene.lbName2.text = head.name;
  scene.lbLv2.text = String(head.level);
  scene.imgHead2.source = head.icon;
}

export interface SceneBattleCommon extends OwnSide, EnemySide {
  blPower2: Label;
  gpPower1?: Box;
  gpPower2?: Box;
}

export class SceneBattleCommon extends ReplayScene {
  override onCreate(): void {
    for (const group of [this.gpPower1, this.gpPower2]) if (group) group.visible = false;
    super.onCreate();
    if (kuser.hideBattleUI) for (const band of this.bands) band.visible = false;
  }

  protected getBattlePos = batttlePosConst;

  override updateAttacterDetail(): void {
    showOwnSide(this);
  }

  /** The enemy is an army of the tables. */
  setEnemyInfoByArmyId(armyId: number): void {
    showEnemyArmies(this, armyId);
    this.blPower2.text = num2str(getArmyPower(armyId));
  }
}
