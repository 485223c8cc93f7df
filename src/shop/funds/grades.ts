/** The grades of a fund rebate: milestones that are bought and paid out together. */
import { table } from '#framework/table';
import type { RebateRow } from './records.ts';

export interface Grade {
  grade: number;
  /** its milestones in their order */
  rows: RebateRow[];
  /** rows of "pay"; a grade without any is free */
  rids: readonly number[];
  svip?: number;
  card?: number;
}

export function gradesOf(type: number | string): Grade[] {
  const rows = Object.values(table.getGroup('fundRebate', type) ?? {}).sort((a, b) => a.id - b.id);
  const grades = [...new Set(rows.map(({ grade }) => grade))].sort((a, b) => a - b);
  return grades.map((grade) => {
    const own = rows.filter((row) => row.grade === grade);
    const [svip, card] = [own.find((row) => row.svip)?.svip, own.find((row) => row.card)?.card];
    return { grade, rows: own, rids: own[0].rids ?? [], svip, card };
  });
}
