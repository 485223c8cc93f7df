/*
 * Checks how table sources are merged and then written as JSON bundles. The first test covers
 * merging alone, with its order and its refusal of duplicates; the second passes merged tables on
 * to `makeTables` with a small dictionary and an output that keeps the texts in memory.
 */
import { expect, test } from 'vitest';
import { grouped, table } from '../tables/table.ts';
import type { Output } from './output.ts';
import { makeTables, mergeTables } from './tables.ts';

test('rows of one table may come from several files, but only once each', () => {
  // Rows given as a list are numbered from 1, so the `[{ gold: 9 }]` below becomes row 1 and does
  // not clash with row 2.
  const prices = table('prices', { 2: { gold: 1 } });
  const levels = grouped('levels', { 3: [{ need: 5 }] });
  expect(
    mergeTables([prices, levels, table('prices', [{ gold: 9 }]), grouped('levels', { 3: { 7: { need: 8 } } })]),
  ).toEqual([
    { name: 'levels', grouped: true, content: { 3: { 1: { need: 5 }, 7: { need: 8 } } } },
    { name: 'prices', grouped: false, content: { 1: { gold: 9 }, 2: { gold: 1 } } },
  ]);
  expect(() => mergeTables([prices, table('prices', { 2: { gold: 3 } })])).toThrow('prices has two rows with the id 2');
  // The list's only row gets id 1 in group 3, which `levels` already has.
  expect(() => mergeTables([levels, grouped('levels', { 3: [{ need: 6 }] })])).toThrow('levels, group 3 has two rows');
});

test('a language gets its own bundle, with capitals first, and enemies by themselves', async () => {
  const files: string[] = [];
  // Runs each job at once and answers its path as the url, so the entries expected below show
  // plain paths.
  const output = {
    once: (_input: string, make: (write: (path: string, text: string) => Promise<string>) => Promise<string>) =>
      make(async (path, text) => {
        files.push(text);
        return path;
      }),
  } as unknown as Output;
  const sources = [table('a', { 1: { name: '金币', icon: 'icon-gold' } }), table('B', { 1: { list: [['木', 2]] } })];
  const army = { name: 'army', grouped: true, content: { 7: {} } };
  const entries = await makeTables(
    [...mergeTables(sources), army],
    (text) => ({ 金币: 'Gold', 木: 'Wood' })[text] ?? text,
    output,
  );
  expect(entries).toEqual({
    bundles: { 'mdata-1_json': { type: 'json', url: 'table/mdata-1.json' } },
    later: { 'table-army_json': { type: 'json', url: 'table/table-army.json' } },
  });
  // `B` precedes `a` although it was given second. Texts inside nested lists are translated too,
  // while `icon-gold`, which the dictionary lacks, stays as it is.
  expect(files).toEqual(['{"B":{"1":{"list":[["Wood",2]]}},"a":{"1":{"name":"Gold","icon":"icon-gold"}}}', '{"7":{}}']);
});
