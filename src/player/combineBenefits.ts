import { sum } from '#framework/helpers/lists';
import { sameValue } from '#framework/values/equal';
import type { BenefitRow } from '#ui/rows/benefits';
import type { PrivilegeState } from './privilege.ts';

/** All benefits of the rows whose conditions are met, by name. */
export function combineBenefits(rows: readonly BenefitRow[], state: PrivilegeState): Map<string, unknown> {
  const granted = new Map<string, unknown[]>();
  for (const { id, check, ...benefits } of countedRows(rows, state)) {
    for (const [name, value] of Object.entries(benefits)) granted.set(name, [...(granted.get(name) ?? []), value]);
  }
  return new Map([...granted].map(([name, values]) => [name, combine(values)]));
}

/** Of the levels of a ladder only the highest that is reached counts: it states the whole amount. Of cards each does. */
function countedRows(rows: readonly BenefitRow[], state: PrivilegeState): BenefitRow[] {
  const counted: BenefitRow[] = [];
  const reached = new Map<string, BenefitRow>();
  for (const row of rows) {
    const [kind, needed] = row.check;
    const held = state[kind];
    if (Array.isArray(held)) {
      if (held.some((id) => sameValue(id, needed))) counted.push(row);
    } else if (typeof held === 'number' && needed <= held) {
      const highest = reached.get(kind);
      if (!highest || needed > highest.check[1]) reached.set(kind, row);
    }
  }
  return [...counted, ...reached.values()];
}

function combine(values: unknown[]): unknown {
  if (typeof values[0] === 'number') return sum(values as number[]);
  return typeof values[0] === 'boolean' ? values.some(Boolean) : values.flat();
}
