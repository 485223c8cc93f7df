import type { List } from '#engine/lists/list';
import { itemTap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import type { ItemCount } from '#ui/util/items';

/** A tap on a reward tells what it is. */
export function tellOfRewards(list: List): void {
  itemTap<unknown, ItemCount>(list, ({ item, itemRenderer }) => setHover(itemRenderer, new HoverItem(item[0])));
}
