/** Whom a fight of an activity shows on the other side. */
import type { OtherEmbattle } from '#hero/records';
import { getArmyBossArmy } from '#ui/rows/armies';
import { getItemIcon, unitOf } from '#ui/rows/items';

/** Somebody whom the server has made up. */
export interface Opponent {
  embattle: OtherEmbattle;
  power: number;
}

/** Only one of the last three is there: an army of the tables, another player, or an opponent. */
export interface Enemy {
  icon: string;
  name: string;
  lv: number;
  armyId?: number;
  uid?: string;
  bid?: Opponent;
}

export function enemyOf(hero: { cid: number; level?: number }): Enemy {
  const { name, icon = '' } = unitOf(hero.cid);
  return { icon: getItemIcon(hero.cid) || icon, name, lv: hero.level ?? 1 };
}

/** An army is shown by its boss. */
export function enemyOfArmy(armyId: number): Enemy {
  const boss = getArmyBossArmy(armyId);
  return { ...(boss ? enemyOf({ cid: boss.heroId, level: boss.level }) : { icon: '', name: '', lv: 1 }), armyId };
}
