/*
 * Compares which row ids of the entry table survive under three sets of query parameters. Each
 * case replaces the table, sets the query, calls makeExtraTable and reads the outcome from
 * def.ExtraTable.
 */
import { afterEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { replaceTable } from '#framework/fakeTables';
import { setQuery } from '#framework/query';
import { makeExtraTable } from './extraTable.ts';

afterEach(() => {
  setQuery({});
  // makeExtraTable returns early while a table is set, so a leftover would decide the next case.
  def.ExtraTable = null;
});

test.each([
  ['everybody', {}, undefined],
  [
    'a store that reviews the build',
    { vii: 'on' },
    { topMain0: ['1'], topMain: [], coceral: ['1'], other: ['1', '2'] },
  ],
  ['one that hides payments too', { vii: '1' }, { topMain0: [], topMain: [], coceral: ['1'], other: ['1', '2'] }],
])('buttons for %s', (_whom, parameters, expected) => {
  const two = { 1: {}, 2: {} };
  replaceTable('entry', { topMain0: { 1: {} }, topMain: two, coceral: two, other: two });
  setQuery(parameters);
  makeExtraTable();
  const entry = def.ExtraTable?.entry as Record<string, object> | undefined;
  const ids = entry && Object.fromEntries(Object.entries(entry).map(([group, rows]) => [group, Object.keys(rows)]));
  expect(ids).toEqual(expected);
});
