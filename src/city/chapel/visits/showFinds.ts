import type { List } from '#engine/lists/list';
import { type RewardPair, WidgetItemExReward2 } from '#items/cells/rewardCells';
import { nameItems } from '#ui/tooltips/tellOfItems';
import type { ItemCount } from '#ui/util/items';

/** With the lights of rare things; a tap tells more of one. */
export function showFinds(list: List, items: readonly ItemCount[], scale = 1): void {
  list.itemRenderer = WidgetItemExReward2;
  list.data = items.map(([id, count]): RewardPair => [id, count, scale]);
  nameItems(list);
}
