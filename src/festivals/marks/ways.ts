/** Both ways to draw: what each costs, one draw after the other, and how many were made. */
import { def } from '#framework/def';
import { above } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { DataSource } from '#framework/values/dataSource';
import type { MarkRecord } from './records.ts';

export const ways = {
  gold: {
    costType: 'secretDiamond',
    item: def.ITEM_DIAMOND,
    prices: (): readonly number[] => getConst('secretDiamondCost', []),
    made: ({ secretDiamondCount = 0 }: MarkRecord) => secretDiamondCount,
  },
  book: {
    costType: 'secret',
    item: def.ITEM_HJMJ,
    prices: (): readonly number[] => getConst('secretCost', []),
    made: ({ secretCount = 0 }: MarkRecord) => secretCount,
  },
} as const;
export type Way = (typeof ways)[keyof typeof ways];

export const heldFor = ({ item }: Way): DataSource<number> => above.inventory.getItemClass(item).cntSrc;
