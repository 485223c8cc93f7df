/** Which features a player may use: rows of "functionOpen". */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { FunctionOpenRow } from '#ui/rows/findRow';

/** What a feature's condition looks at, by its kind. */
const progress = new Map<number, (document: PlayerDocument) => number>([
  [1, ({ level }) => level],
  [2, ({ vip }) => vip],
  [35, ({ title }) => title],
  [36, ({ stage }) => (stage.isPassLast ? stage.stageId : stage.stageId - 1)],
]);

/** What has no row is open. */
export function isFeatureOpen(key: string | undefined, document: PlayerDocument): boolean {
  const row = Object.values(table.getAll('functionOpen') ?? {}).find((row) => row.key === key);
  return !row || isOpen(row, document);
}

export function isOpen({ type, count }: FunctionOpenRow, document: PlayerDocument): boolean {
  const reached = progress.get(type);
  return reached !== undefined && reached(document) >= count;
}
