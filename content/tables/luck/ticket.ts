/** What a game of luck costs. Whoever has none buys it on the spot, for what it is worth. */

import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { IconName } from '../../art/kit/icon.ts';
import { priceOf } from '../shops.ts';
import { table } from '../table.ts';

export const ticket = (id: number, name: string, icon: IconName, desc: string) =>
  table('item', [
    {
      ...{ id, name, desc, class: ITEM_CLASS.ITEM, quality: 5, icon: `icon-${icon}_png`, mIcon: `icon-${icon}_png` },
      cost: [[itemIds.ITEM_DIAMOND, priceOf([id, 1])]] as const,
    },
  ]);

/** Diamonds are worth themselves. */
export const worthOf = ([id, count]: readonly [id: number, count: number]): number =>
  id === itemIds.ITEM_DIAMOND ? count : priceOf([id, count]);
