/** Buildings of the city: the rows of the table "entry" in the group "Tower", by their numbers. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { EntryRow } from '#ui/entries/entryRow';

export const TOWER = 'Tower';

declare module '#ui/entries/entryRow' {
  interface EntryRow {
    /** skeleton of a building, with the animations "color" and "gray" */
    anim?: string;
    /** row of "functionOpen" that a tap on a building or a tab of the bottom bar asks */
    functionOpen?: number;
  }
}

/** Whether the feature is there for the player. A key that nobody has registered is closed. */
export const isOpen = ({ open }: EntryRow): boolean => !open || !!kuser.open[open]?.value;

/** The key of the rule that a tap has to pass. */
export const ruleOf = ({ functionOpen }: EntryRow): string | undefined =>
  functionOpen ? table.get('functionOpen', functionOpen).key : undefined;
