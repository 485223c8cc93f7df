/** What the tables say of a dungeon. */
import { table } from '#framework/table';
import type { DungeonGrade } from './rows.ts';

/** From the easiest on. */
export const gradesOf = (kind: number): DungeonGrade[] =>
  Object.values(table.getGroup('dailyDungeon', kind) ?? {}).sort((a, b) => a.grade - b.grade);

/** All grades are fought on the battlefield of the first one. */
export const battlefieldOf = (kind: number): number => gradesOf(kind)[0]?.map ?? 1;
