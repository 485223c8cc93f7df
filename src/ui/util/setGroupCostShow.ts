/** @namespace util */
import type { Group } from '#engine/display/group';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { createByName } from '#engine/registry';
import { emptyBox } from './emptyBox.ts';

/** Shows how many of each item the player holds, now and later. */
export function setGroupCostShow(group: Group, itemIds: readonly number[]): void {
  emptyBox(group);
  for (const id of itemIds) {
    const count = createByName<ItemRenderer>('inventory.WidgetCostShow');
    count.data = [id];
    group.addChild(count);
  }
}
