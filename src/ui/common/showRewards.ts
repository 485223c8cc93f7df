import type { List } from '#engine/lists/list';
import { itemTap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { awardToItem, type ShownAward } from '#ui/util/awards';
import type { ItemCount } from '#ui/util/items';

/** Lists what the player gets; a tap tells more of an item. */
export function showRewards(list: List, reward: readonly ItemCount[]): void {
  list.itemRenderer = 'inventory.WidgetItem';
  list.data = awardToItem(reward);
  itemTap(list, ({ item, itemRenderer }) => setHover(itemRenderer, new HoverItem((item as ShownAward).cid)));
}
