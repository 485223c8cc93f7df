/** What offers give for money that was spent on something else: so much for a yuan, in each of those that run together. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { priceOf } from './shops.ts';

const FOR_A_YUAN = 5;

/** Things, and in diamonds what they leave of it. */
export function thanks(yuan: number, ...things: ItemCount[]): ItemCount[] {
  const rest = things.reduce((rest, thing) => rest - priceOf(thing), yuan * FOR_A_YUAN);
  if (rest < 0) throw new Error(`What is given for ${yuan} is worth ${-rest} diamonds too much`);
  return [...things, ...(rest ? [[itemIds.ITEM_DIAMOND, rest] as const] : [])];
}
