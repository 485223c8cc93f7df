/** @namespace util */
import type { Group } from '#engine/display/group';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { classByName, createByName } from '#engine/registry';
import { emptyBox } from '../emptyBox.ts';

const COUNT = 'inventory.WidgetCostShow';

/** Shows how many of each item the player holds, now and later. */
export function setGroupCostShow(group: Group, itemIds: readonly number[]): void {
  emptyBox(group);
  if (!classByName(COUNT)) return;
  for (const id of itemIds) {
    const count = createByName<ItemRenderer>(COUNT);
    count.data = [id];
    group.addChild(count);
  }
}
