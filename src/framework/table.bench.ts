/** 300 tables of 100 rows are bound. */
import type { Bench } from '#engine/bench';
import { clock } from '#engine/clock';
import { loadedFiles } from './loadedFiles.ts';
import { Table } from './table.ts';

const TABLES = 300;

type Packed = Record<string, Record<string, unknown>> & { __: unknown[] };

/** 100 rows of 8 fields, whose names and texts stand in the dictionary. */
function packedTable(): Packed {
  const rows = Array.from({ length: 100 }, (_, id) => [
    id,
    { '^0': id, '^1': '^7', '^2': '^8', '^3': id * 10, '^4': [id, 1], '^5': `text ${id}`, '^6': 1 },
  ]);
  const pairs = [
    [1, 5],
    [2, 6],
  ];
  // Entry 7 is a text and entry 8 an array, so '^1': '^7' unpacks to `name` with that text, and
  // the 100 rows of a table share one array as their `cost`.
  const dictionary = ['id', 'name', 'cost', 'level', 'pairs', 'desc', 'type', '关羽', pairs];
  return { ...Object.fromEntries(rows), __: dictionary };
}

function unpackByHand(table: Packed): Record<string, unknown> {
  // Looks up one level only, which is all that these tables need.
  const entry = (text: unknown) => (typeof text === 'string' && text[0] === '^' ? table.__[+text.slice(1)] : text);
  const rows: Record<string, unknown> = {};
  for (const id in table) {
    if (id === '__') continue;
    const row: Record<string, unknown> = {};
    for (const field in table[id]) row[entry(field) as string] = entry(table[id][field]);
    rows[id] = Object.freeze(row);
  }
  return Object.freeze(rows);
}

export default ({ ratio }: Bench) => {
  let tables: Packed[] = [];
  const prepare = () => {
    tables = Array.from({ length: TABLES }, packedTable);
  };
  loadedFiles.fill(() => ({
    // The name contains 'mdata', so the content is taken as a bundle of tables, here named 0 to
    // 299.
    groupItems: () => ['mdata-1_json'],
    get: () => ({ ...tables }),
    getNow: () => undefined,
    release() {},
  }));

  let frames = 0;
  const bind = () => {
    let complete = false;
    new Table().initAsync(() => {
      complete = true;
    });
    for (frames = 0; !complete; frames++) clock.advance();
  };
  ratio(`${TABLES} tables are bound`, bind, 'by hand', () => tables.map(unpackByHand), prepare);
  // Five tables go into a slice, so 300 need at least 60 frames; fewer would mean that several
  // slices ran in one frame.
  if (frames < TABLES / 5) throw new Error('The tables did not come in slices');
};
