/** What is worked out once from the tables that have been loaded. */
import { getAttr } from '../helpers/records.ts';
import type { Key, Rows, TableStore } from './store.ts';

/** Which text each part of a skin shows: skin to part to row of "str". */
export function uiTexts(rows: Rows<{ ID: string; SKIN?: string; WIDGET?: string }>): Rows<Rows<string>> {
  const skins: Record<Key, Record<string, string>> = Object.create(null);
  for (const { ID, SKIN, WIDGET } of Object.values(rows)) {
    if (!SKIN || !WIDGET) continue;
    skins[SKIN] ??= Object.create(null);
    skins[SKIN][WIDGET] = ID;
  }
  return skins;
}

/** The largest value of a field; 0 without rows. */
export function highest<F extends string>(rows: Rows<Record<F, number>>, field: F): number {
  return Object.values(rows).reduce((most, row) => Math.max(most, row[field]), 0);
}

/** The highest skill level at each player level; it rises by one a level at most. */
export function skillLevels(rows: Rows<{ needLevel: number }>, playerMaxLevel: number): Rows<number> {
  const levels: Record<Key, number> = {};
  let skillLevel = 1;
  for (let playerLevel = 1; playerLevel <= playerMaxLevel; playerLevel++) {
    if (rows[skillLevel]?.needLevel <= playerLevel) skillLevel++;
    levels[playerLevel] = skillLevel;
  }
  return levels;
}

/** The highest rank of each star. */
export function ranksByStar(steps: Rows<{ star?: number; rank?: number }>): Rows<number> {
  const ranks: Record<Key, number> = {};
  for (const { star = 0, rank = 0 } of Object.values(steps)) ranks[star] = Math.max(rank, ranks[star] ?? rank);
  return ranks;
}

/** The ids that a constant lists, each with a 1. */
export function idsOf(tables: TableStore, constant: string): Rows<1 | undefined> {
  const ids = getAttr<Key[]>(tables.get<object>('const', constant, {}), 'value', []);
  return Object.assign(Object.create(null), Object.fromEntries((ids ?? []).map((id) => [id, 1])));
}
