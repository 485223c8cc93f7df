/**
 * One hero who stands for an enemy army.
 *
 * @namespace util
 */
import { table } from '#framework/table';

export interface ArmyRow {
  heroId: number;
  level?: number;
  star?: number;
  power?: number;
  isBoss?: boolean | number;
}

export interface JobRow {
  /** where the class may stand in a formation: 0 to 4 */
  posLimit: readonly number[];
}

declare module '#framework/tables' {
  interface Tables {
    army: ArmyRow;
    job: JobRow;
  }
}

/** The most prominent position first. */
const POSITIONS = [3, 2, 4, 0, 1];

const rowsOf = (armyId: number): ArmyRow[] => Object.values(table.getGroup('army', armyId) ?? {});

/** The boss, or else who takes the most prominent position; the first in the army comes first. */
export function getArmyBossArmy(armyId: number): ArmyRow | undefined {
  const rows = rowsOf(armyId);
  const boss = rows.find((row) => row.isBoss);
  if (boss) return boss;
  const claimants: ArmyRow[] = [];
  for (const row of rows) {
    const { job } = table.get('unit', row.heroId);
    for (const position of table.get('job', job).posLimit) claimants[position] ??= row;
  }
  return POSITIONS.map((position) => claimants[position]).find(Boolean);
}

/** The boss, or else the most powerful one. */
export function getArmyBossByPower(armyId: number): ArmyRow | undefined {
  const rows = rowsOf(armyId);
  const boss = rows.find((row) => row.isBoss);
  if (boss) return boss;
  let best: ArmyRow | undefined;
  for (const row of rows) if ((row.power ?? 0) > (best?.power ?? 0)) best = row;
  return best;
}
