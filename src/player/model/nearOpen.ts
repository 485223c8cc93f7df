import type { Rows } from '#framework/table';
import { table } from '#framework/table';

interface Entry {
  id: number;
  functionOpen?: number;
}

const NONE = -1;
const BY_LEVEL = 1;

/** The building of the main city that opens next as the player's level grows. */
export function findNearOpen(level: number): number {
  let [id, nearest] = [NONE, Number.POSITIVE_INFINITY];
  for (const entry of Object.values(table.getGroup<Rows<Entry>>('entry', 'Tower') ?? {})) {
    const rule = entry.functionOpen ? table.get('functionOpen', entry.functionOpen, null) : null;
    if (rule?.type !== BY_LEVEL || rule.count <= level || rule.count >= nearest) continue;
    [id, nearest] = [entry.id, rule.count];
  }
  return id;
}
