/** Where the units of an army stand, and how strong a mode makes them. */
import { table } from '#framework/table';
import type { ArmyRow } from '#ui/rows/armies';

declare module '#ui/rows/armies' {
  interface ArmyRow {
    /** names the unit in the record of what is left of an army */
    seq?: number;
  }
}

/** What a mode changes of an army; one unit is its boss, and all others follow him. */
export interface BossSettings {
  /** key of the boss in the army */
  bossSeq?: number;
  bossLevel?: number;
  bossStar?: number;
  /** as the boss when it is not given */
  creepLevel?: number;
  creepStar?: number;
}

export interface Enemy {
  enmey: ArmyRow;
  level: number;
  star: number;
  isBoss: boolean;
}

const PLACES = 5;

/** Units by position, 0 to 4. One whose places are all taken is left out. */
export function placeArmy(armyId: number, settings: Readonly<BossSettings> = {}): Record<number, Enemy> {
  const { bossSeq, bossLevel, bossStar, creepLevel = bossLevel, creepStar } = settings;
  const placed: Record<number, Enemy> = {};
  for (const [key, row] of Object.entries(table.getGroup('army', armyId) ?? {})) {
    const isBoss = !!row.isBoss || Number(key) === bossSeq;
    const [level, star] = isBoss ? [bossLevel, bossStar] : [creepLevel, creepStar];
    const place = row.pos ?? preferred(row).find((place) => place < PLACES && !placed[place]);
    if (place === undefined) continue;
    placed[place] = { enmey: row, level: level ?? row.level ?? 1, star: star ?? row.star ?? 0, isBoss };
  }
  return placed;
}

function preferred({ heroId }: ArmyRow): readonly number[] {
  const unit = table.get('unit', heroId, null);
  return (unit && table.get('job', unit.job, null)?.posLimit) ?? [];
}
