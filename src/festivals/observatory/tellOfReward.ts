import type { Box } from '#engine/display/box';
import type { List } from '#engine/lists/list';
import { openHeroDetailType } from '#hero/figures/heroIdle';
import type { ItemCount } from '#ui/rows/items';
import { itemTap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';

/** A hero opens his own page, whatever else there is tells of itself beside its cell. */
export function tellOfReward(cell: Box, thing: number): void {
  if (!openHeroDetailType(thing)) setHover(cell, new HoverItem(thing));
}

export const tellOfRewards = (list: List): void =>
  itemTap<Box, ItemCount>(list, ({ item: [thing], itemRenderer }) => tellOfReward(itemRenderer, thing));
