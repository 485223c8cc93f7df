import { expect, test } from 'vitest';
import type { ActivityRow } from '#activity/records';
import { allTables } from '#content/build/allTables';
import { OneDay } from '#framework/time/serverTime';
import type { EntryRow } from '#ui/entries/entryRow';
import { timesOf } from './calendar.ts';

test('the hub of events has two to six tabs on each day of a realm', () => {
  const tabs = Object.values((allTables.entry as Record<string, Record<string, EntryRow>>).activityTab);
  const rows = allTables.activity as Record<string, ActivityRow>;
  const opened = Date.UTC(2026, 0, 1);
  const others = Array.from({ length: 42 }, (_, day) => {
    const running = tabs.filter(({ id }) => timesOf(rows[id].runs, opened, opened + day * OneDay));
    return [day + 1, running.length];
  }).filter(([, count]) => count < 2 || count > 6);
  expect(others).toEqual([]);
});
