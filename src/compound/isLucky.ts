import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

const GROWN: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.EQUIP];

/** More heroes or pieces came than were to be expected. */
export const isLucky = (reward: readonly ItemCount[], expected = 1): boolean =>
  reward.length > expected && reward.every(([id]) => GROWN.includes(table.get('item', id).class));
