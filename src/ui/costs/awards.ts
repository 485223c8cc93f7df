/**
 * Lists of awards, which are [item id, count] pairs.
 *
 * @namespace util
 */
import { table } from '#framework/table';
import type { ItemCount, ItemRow } from '../rows/items.ts';

type Awards = readonly ItemCount[];

/** What an item renderer shows. */
export interface ShownAward {
  cid: number;
  cnt: number;
  cdata: ItemRow;
  colorTier?: number;
  hideName?: boolean;
  color?: number;
}

/** Items that do not exist are left out. */
export function awardToItem(awards: Awards, colorTier?: number, hideName?: boolean, color?: number): ShownAward[] {
  return awards.flatMap(([cid, cnt]) => {
    const cdata = table.get('item', cid, null);
    const shown = { cid, cnt, cdata, hideName, color } as ShownAward;
    if (colorTier) shown.colorTier = colorTier;
    return cdata ? shown : [];
  });
}

/** How many of the item there are. */
export function queryReward(awards: Awards | null | undefined, itemId: number): number {
  return (awards ?? []).reduce((sum, [id, count]) => (id === itemId ? sum + count : sum), 0);
}

/** Without experience that the player gets unseen, and without items that do not exist. */
export function fliterAward<A extends ItemCount>(awards: readonly A[]): A[] {
  return awards.filter(([id]) => {
    const row = table.get('item', id, null);
    return row && row.func !== 'NExp';
  });
}
