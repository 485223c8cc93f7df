import { clock } from '#engine/clock';
import { loadedFiles } from './loadedFiles.ts';
import { Table } from './table.ts';

const TABLES = 300;
const SLICE = 5;

type Packed = Record<string, Record<string, unknown>> & { __: unknown[] };

/** 100 rows of 8 fields, whose names and texts stand in the dictionary. */
function packedTable(): Packed {
  const rows = Array.from({ length: 100 }, (_, id) => [
    id,
    { '^0': id, '^1': '^7', '^2': '^8', '^3': id * 10, '^4': [id, 1], '^5': `text ${id}`, '^6': 1 },
  ]);
  return {
    ...Object.fromEntries(rows),
    __: [
      'id',
      'name',
      'cost',
      'level',
      'pairs',
      'desc',
      'type',
      '关羽',
      [
        [1, 5],
        [2, 6],
      ],
    ],
  };
}

/** Milliseconds of each frame in which the tables are bound. */
function frameTimes(): number[] {
  const files = { 'mdata-1_json': Object.fromEntries(Array.from({ length: TABLES }, (_, i) => [i, packedTable()])) };
  loadedFiles.fill(() => ({ groupItems: () => Object.keys(files), get: () => files['mdata-1_json'], release() {} }));
  let complete = false;
  new Table().initAsync(() => {
    complete = true;
  });
  loadedFiles.fill();
  const times: number[] = [];
  while (!complete) times.push(timeOf(() => clock.advance()));
  return times;
}

/** Milliseconds for each five tables when plain records are made of them. */
function timesByHand(): number[] {
  const tables = Array.from({ length: TABLES }, packedTable);
  const bound: Record<string, unknown>[] = [];
  return Array.from({ length: TABLES / SLICE }, (_, slice) =>
    timeOf(() => {
      for (const table of tables.slice(slice * SLICE, (slice + 1) * SLICE)) bound.push(unpackByHand(table));
    }),
  );
}

function unpackByHand(table: Packed): Record<string, unknown> {
  const entry = (text: unknown) => (typeof text === 'string' && text[0] === '^' ? table.__[+text.slice(1)] : text);
  const rows: Record<string, unknown> = {};
  for (const id in table) {
    if (id === '__') continue;
    const row: Record<string, unknown> = {};
    for (const field in table[id]) row[entry(field) as string] = entry(table[id][field]);
    rows[id] = row;
  }
  return rows;
}

function timeOf(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** Each time at its best of several rounds, without what the memory's clean-up and other programs add to one. */
function best(measure: () => number[]): number[] {
  const rounds = Array.from({ length: 8 }, measure);
  return rounds[0].map((_, i) => Math.min(...rounds.map((times) => times[i])));
}

const total = (times: number[]): number => times.reduce((sum, time) => sum + time, 0);

/** Binding 300 tables, in bindings done by hand. */
export const bindToHand = (): number => total(best(frameTimes)) / total(best(timesByHand));

/** The longest frame while 300 tables are bound, in five tables bound by hand. */
export const longestFrameToSlice = (): number => Math.max(...best(frameTimes)) / Math.max(...best(timesByHand));
