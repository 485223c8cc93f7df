/**
 * At which level of a VIP ladder a privilege comes. What the player himself has now is `player.getCurrPrivilege`.
 *
 * @namespace util
 */
import { getAttr } from '#framework/helpers/records';
import { table } from '#framework/table';

/** Beside `check` there is a field for each privilege. */
export interface BenefitRow {
  id: number;
  /** the kind of the condition, and its level */
  check: readonly [kind: string, level: number];
  [privilege: string]: unknown;
}

declare module '#framework/tables' {
  interface Tables {
    benifit: BenefitRow;
  }
}

const rows = (): BenefitRow[] => Object.values(table.getAll('benifit') ?? {});

function lowestLevel(kind: string, privilege: string): number | undefined {
  const levels = rows().flatMap(({ check, [privilege]: value }) => (check[0] === kind && value ? check[1] : []));
  return levels.length ? Math.min(...levels) : undefined;
}

/** 0 when no level has it. */
export function getOpenVip(privilege: string): number {
  return lowestLevel('vip', privilege) ?? 0;
}

export function getOpenNVip(privilege: string): number | undefined {
  return lowestLevel('nvip', privilege);
}

/** The levels at which the privilege changes, each with its value from there on. */
export function getValueChangeVips(privilege: string): [level: number, value: unknown][] {
  const changes: [number, unknown][] = [];
  let last: unknown;
  for (let id = 1; ; id++) {
    const row = table.get('benifit', id, null);
    if (!row) break;
    const value = getAttr(row, privilege);
    if (row.check[0] !== 'vip' || value === last) continue;
    changes.push([row.check[1], value]);
    last = value;
  }
  return changes.sort(([a], [b]) => a - b);
}

export function getBenifit(kind: string, level: number): BenefitRow | undefined {
  return rows().find(({ check }) => check[0] === kind && check[1] === level);
}
