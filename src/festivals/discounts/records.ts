import { table } from '#framework/table';

/** Whoever pays so much while it runs gets so many more pulls at the lower price. */
export interface ExtraRow {
  id: number;
  /** in yuan */
  rexp: number;
  addTimes: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    recruitDiscount: ExtraRow;
  }
}

export const extrasOf = (activity: number): ExtraRow[] =>
  Object.values(table.getGroup('recruitDiscount', activity) ?? {}).sort((a, b) => a.id - b.id);

/** All that a sum has brought: the first row that it does not reach ends them. */
export function extraTimes(activity: number, recharge: number): number {
  const rows = extrasOf(activity);
  const missed = rows.findIndex(({ rexp }) => recharge < rexp);
  return rows.slice(0, missed < 0 ? undefined : missed).reduce((sum, { addTimes }) => sum + addTimes, 0);
}
