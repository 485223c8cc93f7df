import type { List } from '#engine/lists/list';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { awardToItem } from '#ui/util/awards';
import type { ItemCount } from '#ui/util/items';

/** Cells below this share of their size have a skin with larger numbers. */
const SMALL = 0.7;

/** Lists what the player gets; a tap tells more of an item. */
export function showRewards(list: List, reward: readonly ItemCount[]): void {
  if (list.scale.x < SMALL) list.itemSkin = 'WidgetItemSmall';
  list.itemRenderer = 'inventory.WidgetItem';
  list.data = awardToItem(reward);
  nameItems(list);
}
