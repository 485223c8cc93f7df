/**
 * Fills containers with the buttons of entry groups, and keeps them filled:
 *
 *     setEntry(this.gpTop0, 'topMain0');
 *     setEntrys([this.gpTop1, this.gpTop2], ['topMain', 'topMain2'], 7);
 *
 * Each container has its buttons in the member `__dic` too, under "ord" and the row's id: the tutorial's paths go there.
 *
 * @namespace kui
 */
import type { Box } from '#engine/display/box';
import { table } from '#framework/table';
import { sameValue } from '#framework/values/equal';
import { emptyBox } from '../emptyBox.ts';
import { removedFromStage } from '../tap.ts';
import { bindEntry, type EntryButton, type OnTap } from './bindEntry.ts';
import { type EntryList, getEntryList, getEntrys } from './entryLists.ts';
import type { EntryRow } from './entryRow.ts';
import { makeEntry } from './makeEntry.ts';

interface Strip extends Box {
  __dic?: Record<string, EntryButton>;
}

type Made = [button: EntryButton, row: EntryRow];

/** Nothing happens when there is no such group. `onTap` takes the place of the rows' events. */
export function setEntry(container: Box, group: string, onTap?: OnTap | null): void {
  const list = getEntryList(group);
  if (!list) return;
  follow(container, list, () => {
    for (const made of refill(container, group, list)) add(container, made, onTap);
  });
}

/**
 * The same for several groups, each with its container. What a container has no room for goes to the next one, behind the
 * buttons that belong there; the last one takes all that is left.
 */
export function setEntrys(containers: readonly Box[], groups: readonly string[], perContainer: number): void {
  if (!groups.every(getEntrys)) return;
  const lists = groups.map((group) => getEntryList(group) as EntryList);
  const rebuild = () => {
    const waiting: Made[] = [];
    lists.forEach((list, i) => {
      const container = containers[i];
      const own = refill(container, groups[i], list);
      const room = Math.max(perContainer - own.length, 0);
      waiting.push(...own.splice(perContainer));
      for (const made of [...own, ...waiting.splice(0, room)]) add(container, made);
    });
    const last = containers[lists.length - 1];
    for (const made of waiting) add(last, made);
  };
  lists.forEach((list, i) => {
    follow(containers[i], list, rebuild, false);
  });
  rebuild();
}

/** The first button whose row has that value in a field. */
export function findEntry(container: Box, field: string, value: unknown): EntryButton | undefined {
  return (container.children as EntryButton[]).find(({ _cdata_: row }) => {
    const held = (row as Record<string, unknown> | undefined)?.[field];
    return held !== undefined && sameValue(held, value);
  });
}

function follow(container: Box, list: EntryList, rebuild: () => void, now = true): void {
  const watcher = () => rebuild();
  list.addWatch(watcher, now);
  removedFromStage(container, () => list.removeWatch(watcher));
}

/** Empties the container and makes new buttons for it, which are not added yet. */
function refill(container: Strip, group: string, list: EntryList): Made[] {
  emptyBox(container);
  const buttons: Record<string, EntryButton> = {};
  container.__dic = buttons;
  return list.value.map((id) => {
    const row = table.getFromGroup('entry', group, id);
    const button = makeEntry(row);
    buttons[`ord${id}`] = button;
    return [button, row];
  });
}

function add(container: Box, [button, row]: Made, onTap?: OnTap | null): void {
  container.addChild(button);
  bindEntry(button, row, onTap);
}
