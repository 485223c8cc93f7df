import type { List } from '#engine/lists/list';
import { type RewardPair, WidgetItemExReward2 } from '#items/cells/rewardCells';
import type { ItemCount } from '#ui/rows/items';
import { nameItems } from '#ui/tooltips/tellOfItems';

/** With the lights of rare things; a tap tells more of one. */
export function showFinds(list: List, items: readonly ItemCount[], scale = 1): void {
  list.itemRenderer = WidgetItemExReward2;
  list.data = items.map(([id, count]): RewardPair => [id, count, scale]);
  nameItems(list);
}
