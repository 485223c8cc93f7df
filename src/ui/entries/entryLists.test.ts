/*
 * Checks which row ids a group's list holds, and in which order, as flags and player values
 * change. Each test sets up a fake player and a table before it first asks for a list, since the
 * list picks its sources when it is made and is then shared until the next login.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '#engine/live';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { replaceTable } from '#framework/fakeTables';
import { loginSteps } from '#framework/loginSteps';
import { DataSource } from '#framework/values/dataSource';
import { fakePlayer } from '../fakePlayer.ts';
import { getEntryList, getEntryLists, getEntrys } from './entryLists.ts';
import type { EntryRow } from './entryRow.ts';

beforeEach(() => watchLive(true));

afterEach(() => {
  // Has to come before the check, as it stops the lists that are still watching.
  dispatchEvent(loginSteps.BEGIN); // the next player
  expect(describeLive()).toEqual([]);
  watchLive(false);
  def.ExtraTable = null;
  vi.restoreAllMocks();
});

function bind(...rows: Partial<EntryRow>[]): void {
  // Rows get ids from 1 and the same order, so a test names only the fields that matter to it.
  const named = rows.map((row, i) => [row.id ?? i + 1, { id: i + 1, order: 1, ...row }]);
  replaceTable('entry', { top: Object.fromEntries(named) });
}

const shown = () => getEntryList('top')?.value;

test('buttons stand by their order, then by their ids', () => {
  fakePlayer({});
  bind({ order: 5 }, { order: 2 }, { order: 2 }, { order: 1 });
  // Order 1 puts id 4 first, ids 2 and 3 share order 2 and go by id, and id 1 with order 5 is
  // last.
  expect(shown()).toEqual([4, 2, 3, 1]);
});

// A flag holding null counts as on, one holding 0 as off. An unknown flag is off in both fields:
// it hides a row through "open" but excludes nothing through "exOpen".
test.each<[what: string, row: Partial<EntryRow>, seen: boolean]>([
  ['a flag that holds nothing', { open: 'none' }, true],
  ['a flag that is on', { open: 'on' }, true],
  ['a flag that is off', { open: 'off' }, false],
  ['a flag that nobody knows', { open: 'unknown' }, false],
  ['an excluding flag beside one that is on', { open: 'on', exOpen: 'on' }, false],
  ['an excluding flag that is off', { exOpen: 'off' }, true],
  ['an excluding flag that nobody knows', { exOpen: 'unknown' }, true],
  ['the level that the player has', { level: 10 }, true],
  ['one level more', { level: 11 }, false],
  ['the level of the super VIP, not that of the VIP', { svip: 3 }, false],
  ['a later day of the role', { createDay: 2 }, false],
  ['a later day of the realm', { openDay: 2 }, false],
])('with %s a button shows: %3$s', (_what, row, seen) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const open = { none: new DataSource(null), on: new DataSource(1), off: new DataSource(0) };
  // The two VIP values lie on either side of the limit 3, so comparing with the wrong one, 9,
  // would show the button.
  fakePlayer({ level: 10, vip: 2, nvip: 9 }, { open });
  // The empty second row has no conditions and must stay visible in every case.
  bind(row, {});
  expect(shown()).toEqual(seen ? [1, 2] : [2]);
});

test('a list follows what it depends on, for one player', () => {
  const shop = new DataSource(false);
  const player = fakePlayer({ level: 9 }, { open: { shop } });
  bind({ level: 10 }, { open: 'shop' });
  expect(shown()).toEqual([]);
  player.remote.apply({ level: 10 });
  shop.value = true;
  expect(shown()).toEqual([1, 2]);
  // Without this the old list would answer and still follow the first player.
  dispatchEvent(loginSteps.BEGIN);
  fakePlayer({ level: 1 }, { open: { shop: new DataSource(true) } });
  expect(shown()).toEqual([2]);
});

test('groups that are not there give nothing, except the empty one', () => {
  fakePlayer({});
  bind({});
  expect(getEntryLists(['top', 'gone', 'empty']).map((list) => list?.value)).toEqual([[1], undefined, []]);
  expect(getEntryList('gone')).toBeNull();
});

test('a reduced table takes the place of the whole one', () => {
  fakePlayer({});
  bind({}, {});
  // The right side is evaluated first, while the whole table still applies; afterwards only row 2
  // is left.
  def.ExtraTable = { entry: { top: { 2: getEntrys('top')?.[2] } } };
  expect(shown()).toEqual([2]);
});
