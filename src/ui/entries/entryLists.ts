/**
 * Which buttons of a group are to be seen now, as live lists of row ids that all strips and hubs share.
 *
 * @namespace kui
 */
import { def } from '#framework/def';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { warn } from '#framework/log';
import { loginSteps } from '#framework/loginSteps';
import { type Rows, table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import type { EntryRow } from './entryRow.ts';

export type EntryRows = Rows<EntryRow> | readonly EntryRow[];
export type EntryList = Compose<number[]>;

/** It is there without rows. */
const EMPTY = 'empty';

/** By group; what is asked first decides which rows the list of a group covers. */
const lists = new Map<string, EntryList>();

/** The lists follow the registries of one player: the next one gets new lists. */
export function initEntrySystem(): void {
  for (const list of lists.values()) list.stopWatch();
  lists.clear();
}

when(loginSteps.BEGIN, initEntrySystem);

/** The rows of a group by id; some builds have fewer of them. */
export function getEntrys(group: string): Rows<EntryRow> | undefined {
  if (group === EMPTY) return {};
  const { ExtraTable } = def;
  return ExtraTable ? (ExtraTable.entry[group] as Rows<EntryRow>) : table.getGroup('entry', group);
}

/** For hubs, which have pages for some rows only. */
export function getEntryList2(group: string, rows: EntryRows): EntryList {
  let list = lists.get(group);
  if (!list) {
    list = makeList(group, Object.values(rows));
    lists.set(group, list);
  }
  return list;
}

/** Null when there is no such group. */
export function getEntryList(group: string): EntryList | null {
  const rows = getEntrys(group);
  return rows ? getEntryList2(group, rows) : null;
}

export function getEntryLists(groups: readonly string[]): (EntryList | null)[] {
  return groups.map(getEntryList);
}

/** What has to reach a number, and the player's value that it is compared with. */
const limits = {
  level: () => kuser.remote.source('level', 1),
  svip: () => kuser.remote.source('vip', 0),
  createDay: () => kuser.dsCreateDay,
  openDay: () => kuser.dsOpenDay,
};
const LIMITS = Object.keys(limits) as (keyof typeof limits)[];

function makeList(group: string, rows: readonly EntryRow[]): EntryList {
  const rowOf = (id: number) => table.getFromGroup('entry', group, id);
  const ids = rows.map(({ id }) => id).sort((a, b) => rowOf(a).order - rowOf(b).order || a - b);
  const used = LIMITS.filter((limit) => rows.some((row) => row[limit]));
  const sources = {
    opens: flagsOf(rows, 'open'),
    exOpens: flagsOf(rows, 'exOpen'),
    reached: Object.fromEntries(used.map((limit) => [limit, limits[limit]() as DataSource<number>])),
  };
  return new Compose<number[], typeof sources>(sources, ({ opens, exOpens, reached }) =>
    ids.filter((id) => {
      const row = rowOf(id);
      const flag = opens[id] ?? true;
      return !!flag && !exOpens[id] && used.every((limit) => !row[limit] || row[limit] <= reached[limit]);
    }),
  ).forever();
}

/** By row id. A flag that nobody has registered is off, and stays so until the next login. */
function flagsOf(rows: readonly EntryRow[], field: 'open' | 'exOpen'): Record<number, AnySource> {
  const flags: Record<number, AnySource> = {};
  for (const { id, [field]: key } of rows) {
    if (!key) continue;
    if (!kuser.open[key]) warn(`setEntry: open not found (${key})`);
    flags[id] = kuser.open[key] ?? new DataSource<unknown>(false);
  }
  return flags;
}
