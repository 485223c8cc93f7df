import { table } from '#framework/table';
import type { FunctionOpenRow } from '#ui/rows/findRow';

const BY_LEVEL = 1;

/** The announced features that the next level above this one opens, of all that open by the player's level. */
export function nextFeatures(level: number): FunctionOpenRow[] {
  const rows = Object.values(table.getAll('functionOpen') ?? {}).filter(
    ({ show, type, count }) => show && type === BY_LEVEL && count > level,
  );
  const next = Math.min(...rows.map(({ count }) => count));
  return rows.filter(({ count }) => count === next);
}
