/** @namespace compound */
import { table } from '#framework/table';

/** The lowest level of the player that brings the batch; infinity when none does. */
export function batchCompoundUnlockLv(): number {
  const rows = Object.values(table.getAll('benifit') ?? {});
  const levels = rows.flatMap(({ check: [kind, level], compoundOpen }) =>
    kind === 'lv>=' && compoundOpen ? level : [],
  );
  return Math.min(...levels);
}
