import type { List } from '#engine/lists/list';
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { STAMPED_MS } from '#player/quests/claimStamp';
import type { QuestRecords } from '#player/quests/questState';
import type { Owner } from '#ui/owned';

type Item = number | { id: number };

const idOf = (item: Item): number => (typeof item === 'number' ? item : item.id);

/**
 * A list shows the tasks of a source, in their order. When one is claimed, all rows keep their places until the stamp
 * has fallen on it; the others can be claimed meanwhile.
 */
export function feedTasks<T extends Item>(
  view: Owner,
  list: List,
  source: DataSource<readonly T[]>,
  records: 'questRoutine' | 'questAchieve1',
): void {
  let open: number[] = [];
  let waiting: number | undefined;
  const isOpen = (id: number) => ((kuser.remote.fetch(records, {}) as QuestRecords)[id]?.[0] ?? 0) >= 0;
  const show = (items: readonly T[]) => {
    list.data = items;
    open = items.map(idOf).filter(isOpen);
  };
  const sort = () => {
    waiting = undefined;
    show(source.value);
  };
  view.bindWithFunc(source, (next) => {
    if (!open.every(isOpen)) {
      view.clearTimeout(waiting);
      waiting = view.setTimeout(sort, null, STAMPED_MS);
    }
    if (waiting === undefined) show(next);
    else show((list.items as T[]).map((item) => next.find((other) => idOf(other) === idOf(item)) ?? item));
  });
}
