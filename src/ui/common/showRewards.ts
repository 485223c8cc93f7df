import type { List } from '#engine/lists/list';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { awardToItem } from '#ui/util/awards';
import type { ItemCount } from '#ui/util/items';

/** Lists what the player gets; a tap tells more of an item. */
export function showRewards(list: List, reward: readonly ItemCount[]): void {
  list.itemRenderer = 'inventory.WidgetItem';
  list.data = awardToItem(reward);
  nameItems(list);
}
