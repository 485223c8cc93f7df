import type { Container } from 'pixi.js';
import type { List } from '#engine/lists/list';
import { awardToItem } from '#ui/costs/awards';
import type { ItemCount } from '#ui/rows/items';
import { nameItems } from '#ui/tooltips/tellOfItems';

/** Cells below this share of their size have a skin with larger numbers. */
const SMALL = 0.72;

export const SMALL_CELL = 'WidgetItemSmall';

export const showsSmall = (list: Container | null): boolean => !!list && list.scale.x < SMALL;

/** Lists what the player gets; a tap tells more of an item. */
export function showRewards(list: List, reward: readonly ItemCount[]): void {
  if (showsSmall(list)) list.itemSkin = SMALL_CELL;
  list.itemRenderer = 'inventory.WidgetItem';
  list.data = awardToItem(reward);
  nameItems(list);
}
