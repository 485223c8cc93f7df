/**
 * How a feature says in its own table file where one gets in, and from which level on. docs/world.md has the places.
 *
 *     entry('bottomRight', { id: 3, order: 3, icon: 'entry_eggs', event: 'openEggs', open: 'eggs' })
 *     activityTab(eggsId, { icon: 'hub_eggs', order: 2 })              a tab of 活动; another hub by its group
 *     opensAt(27, { id: 72, key: 'eggs', title: '砸金蛋', icon: 'icon-egg_png', desc: '' })
 *     table('forward', [{ id: 430, event: 'openEggs', … }])            where things are found: `from: [430]` in their rows
 */
import { def } from '#framework/def';
import type { EntryRow } from '#ui/entries/entryRow';
import type { FunctionOpenRow } from '#ui/rows/findRow';
import { grouped, type TableSource, table } from './table.ts';

export const entry = (group: string, row: EntryRow): TableSource => grouped('entry', { [group]: [{ ...row, group }] });

/** There as long as the activity runs, with its red dot. */
export const activityEntry = (activity: number) => ({
  ...{ id: activity, event: def.OPEN_ACTIVITY, args: [activity] },
  ...{ open: `activity-${activity}`, redot: `activity-${activity}` },
});

export const activityTab = (activity: number, row: Partial<EntryRow> & { order: number }, group = 'activityTab') =>
  entry(group, { ...activityEntry(activity), ...row });

const BY_LEVEL = 1;
/** Announced behind the buildings. */
const BEHIND = 500;

export const opensAt = (level: number, row: Omit<FunctionOpenRow, 'type' | 'count' | 'order'>): TableSource =>
  table('functionOpen', [{ ...row, type: BY_LEVEL, count: level, order: BEHIND + level }]);
