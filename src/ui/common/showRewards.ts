import type { List } from '#engine/lists/list';
import { awardToItem } from '#ui/costs/awards';
import type { ItemCount } from '#ui/rows/items';
import { nameItems } from '#ui/tooltips/tellOfItems';

/** Cells below this share of their size have a skin with larger numbers. */
const SMALL = 0.7;

/** Lists what the player gets; a tap tells more of an item. */
export function showRewards(list: List, reward: readonly ItemCount[]): void {
  if (list.scale.x < SMALL) list.itemSkin = 'WidgetItemSmall';
  list.itemRenderer = 'inventory.WidgetItem';
  list.data = awardToItem(reward);
  nameItems(list);
}
