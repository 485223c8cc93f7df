/** What the rows of an entry group say together: whether one of them has news, and whether one is open. */
import { kuser } from '#framework/kuser';
import { warn } from '#framework/log';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { getEntrys } from '#ui/entries/entryLists';
import type { EntryRow } from '#ui/entries/entryRow';

const rowsOf = (group: string): EntryRow[] => Object.values(getEntrys(group) ?? {});
/**
 * Sources hold flags or counts: true, 3 and "2" are lit; 0, undefined and text that is no number
 * are not.
 */
const isLit = (value: unknown): boolean => value === true || Number(value) > 0;
const ALWAYS = new DataSource<unknown>(true);
const NEVER = new DataSource<unknown>(false);

interface Watched {
  dot: AnySource;
  open: AnySource;
  closed: AnySource;
  openDay: number;
  createDay: number;
}

/** A row without a dot has nothing to say. */
function watch({ redot, open, exOpen, openDay = 0, createDay = 0 }: EntryRow): Watched[] {
  if (!redot) return [];
  // Looked up once, when the group is first followed.
  const dot = kuser.redot[redot];
  if (!dot) {
    warn('campaign redot not found =>', redot);
    return [];
  }
  // A row that names no condition is open, but one whose condition is not registered stays closed.
  // For `exOpen` it is the reverse: an unknown one closes nothing.
  const isOpen = open ? (kuser.open[open] ?? NEVER) : ALWAYS;
  const closed = (exOpen && kuser.open[exOpen]) || NEVER;
  return [{ dot, open: isOpen, closed, openDay, createDay }];
}

/**
 * `news` counts by itself, whatever the rows say. A row must pass all its conditions: with
 * `openDay` 3 its dot is ignored on day 2 and counts from day 3 on.
 */
export function followRedot(group: string, news: AnySource = NEVER): Compose<number> {
  const sources = { news, day: kuser.dsOpenDay, age: kuser.dsCreateDay, rows: rowsOf(group).flatMap(watch) };
  return new Compose<number, typeof sources>(sources, ({ news, day, age, rows }) => {
    const hasNews = rows.some(
      ({ dot, open, closed, openDay, createDay }) =>
        open && !closed && openDay <= day && createDay <= age && isLit(dot),
    );
    return news || hasNews ? 1 : 0;
  }).forever();
}

/**
 * Looks at the `open` flags alone, not at days or `exOpen`; rows without a flag add nothing, and a
 * group without flags gives 0.
 */
export function followOpen(group: string): Compose<number> {
  const flags = rowsOf(group).flatMap(({ open }) => (open && kuser.open[open]) || []);
  return new Compose<number, AnySource[]>(flags, (values) => (values.some(isLit) ? 1 : 0)).forever();
}
