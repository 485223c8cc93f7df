/**
 * The sets of runes.
 *
 * @namespace runic
 */
import { when } from '#framework/events';
import { loginSteps } from '#framework/loginSteps';
import { table } from '#framework/table';
import type { TreasureSeriesRow } from '../rows.ts';

type Tiers = Record<number, Record<number, TreasureSeriesRow>>;

/** By set, by how many of its runes are worn, by the quality that so many of them have at least. */
export const Runic_Table: Record<number, Tiers> = {};

/** Fills the look-up, once a run. */
export function lazyInit(): void {
  if (Object.keys(Runic_Table).length) return;
  for (const [set, rows] of Object.entries(table.getAllGroup('treasureSeries') ?? {})) {
    const tiers: Tiers = {};
    for (const row of Object.values(rows)) {
      tiers[row.count] ??= {};
      tiers[row.count][row.quality] = row;
    }
    Runic_Table[Number(set)] = tiers;
  }
}

when(loginSteps.BEGIN, lazyInit);

/** The rows in force when the worn runes of a set have these qualities: one for each number that is reached. */
export function activeSeries(set: number, qualities: readonly number[]): TreasureSeriesRow[] {
  const best = [...qualities].sort((a, b) => b - a);
  const tiers = Object.entries(Runic_Table[set] ?? {});
  return tiers.flatMap(([count, rows]) => rows[best[Number(count) - 1]] ?? []);
}
