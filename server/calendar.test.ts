/*
 * Checks the activity calendar against the real content tables, without a server or a player. For
 * each of 42 days after a fixed opening, the tests ask `timesOf` which rows have times, then hold
 * the number of hub tabs and holiday pages to fixed bounds.
 */
import { expect, test } from 'vitest';
import type { ActivityRow } from '#activity/records';
import { allTables } from '#content/build/allTables';
import { OneDay } from '#framework/time/serverTime';
import type { EntryRow } from '#ui/entries/entryRow';
import { timesOf } from './calendar.ts';

const entries = allTables.entry as Record<string, Record<string, EntryRow>>;
const activities = allTables.activity as Record<string, ActivityRow>;
const opened = Date.UTC(2026, 0, 1);
/** The first fortnight, and the four weeks that come again and again. */
const days = Array.from({ length: 42 }, (_, day) => day + 1);

/** Tabs that belong to no activity are always there. */
const isThere = (id: number, day: number): boolean => {
  const { runs, firstDays, hours } = activities[id] ?? { runs: 'always' };
  // Day 1 is the opening itself, hence `day - 1`. Rows with `firstDays` or `hours` depend on the
  // player, so they count on every day. Days that only show results, or count down with `ahead`,
  // count too, as `timesOf` returns times for them.
  return !!(firstDays || hours || timesOf(runs, opened, opened + (day - 1) * OneDay));
};

test.each([
  ['activityTab', 2, 6],
  ['welfareTab', 4, 8],
])('the hub %s has %d to %d tabs on each day of a realm', (group, least, most) => {
  const tabs = Object.values(entries[group]);
  const counts = days.map((day) => [day, tabs.filter(({ id }) => isThere(id, day)).length]);
  // Comparing the offending pairs with an empty list makes a failure print each bad day with its
  // count.
  expect(counts.filter(([, count]) => count < least || count > most)).toEqual([]);
});

test('deals, and from the third week on festivals, have one page a day, whose two to four banners all lead somewhere', () => {
  const pages = Object.values(activities).filter(({ clientType }) => clientType === 'holidayGroup');
  for (const day of days) {
    const open = pages.filter(({ id }) => isThere(id, day));
    expect(open.length, `day ${day}`).toBe(day < 15 ? 1 : 2);
    for (const { id, relateActs = [] } of open) {
      expect(
        relateActs.filter((member) => !isThere(Number(member), day)),
        `page ${id} on day ${day}`,
      ).toEqual([]);
      expect(relateActs.length).toBeGreaterThan(1);
      expect(relateActs.length).toBeLessThan(5);
    }
  }
});
