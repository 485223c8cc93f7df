/**
 * How a table of the sample world is written:
 *
 *     export default table('xp', [{ level: 1, need: 100 }, …]);          rows with the ids 1, 2, …, or their own `id`
 *     export default table('const', { DEFAULT_MUSIC: { value: 1 } });    rows by their id
 *     export default grouped('heroStar', { 3: [{ id: 1, rank: 0 }] });   rows in groups
 *     export default texts({ lbLevyCount: '可征税 {0}/{1}' });          what `str` finds by its key
 *     export default table('msg', [toast(29101, '征收成功')]);           what `showMessage` finds by its number
 *
 * Several files may hold rows of one table, such as the texts of each feature. Rows are checked against the types that the
 * features declare in `Tables`. Texts are Chinese; the files in texts/en translate them.
 */
import type { Tables } from '#framework/tables';
import type { Message } from '#ui/messages/message';

export type Value = string | number | boolean | null | undefined | Value[] | { [field: string]: Value };

/** A row of a table that no feature has declared may hold anything. */
type Row<Name> = Name extends keyof Tables ? Tables[Name] : Record<string, Value>;

export type Rows<R = object> = readonly R[] | Record<string | number, R>;

export interface TableSource {
  name: string;
  grouped: boolean;
  /** row id to row, or group to row id to row */
  content: Record<string, object>;
}

/** Rows of a list are called by their `id`, or else by their place, from 1. */
function byId(rows: Rows): Record<string, object> {
  if (!Array.isArray(rows)) return rows as Record<string, object>;
  const named: Record<string, object> = {};
  for (const [i, row] of rows.entries()) {
    const id = String(row.id ?? row.ID ?? i + 1);
    if (named[id]) throw new Error(`Two rows have the id ${id}`);
    named[id] = row;
  }
  return named;
}

export function table<Name extends string>(name: Name, rows: Rows<Row<Name>>): TableSource {
  return { name, grouped: false, content: byId(rows as Rows) };
}

export function grouped<Name extends string>(
  name: Name,
  groups: Record<string | number, Rows<Row<Name>>>,
): TableSource {
  const content = Object.entries(groups).map(([group, rows]) => [group, byId(rows as Rows)]);
  return { name, grouped: true, content: Object.fromEntries(content) };
}

/** Texts that the code asks for by their keys. */
export const texts = (byKey: Record<string, string>): TableSource =>
  table(
    'str',
    Object.entries(byKey).map(([ID, TEXT]) => ({ ID, TEXT })),
  );

/** A message that passes by itself. */
export const toast = (id: number, TEXT: string) => ({ id, TYPE: 2, TEXT });

/**
 * A message that waits for an answer: one button, or two when there is an `LBNO`. An empty word is the usual one.
 * `LBCLOSE: 1` lets the player go without an answer, where both buttons lead somewhere.
 */
export const box = (id: number, TEXT: string, buttons: Pick<Message, 'LBYES' | 'LBNO' | 'LBCLOSE' | 'FUNC'> = {}) => ({
  id,
  TYPE: 3,
  TITLE: '提示',
  TEXT,
  ...buttons,
});
