/**
 * What packages cost, and what is in them for it. All of them share these rows of "pay": an order names what is bought.
 *
 *     { chargeId: [payFor(30)], rewards: filled(30, [ITEM_HERO_RECRUIT, 2], [boxId(3), 2]) }
 */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { payRow } from './payRow.ts';
import { priceOf } from './shops.ts';
import { grouped } from './table.ts';

const prices = [6, 12, 18, 30, 45, 68, 98, 128, 198] as const;
type Yuan = (typeof prices)[number];

const PACKAGE = 6;
const FIRST = 2000;
/** In diamonds, for a yuan. */
const WORTH = 30;

export const payFor = (yuan: Yuan): number => FIRST + yuan;

/** What the things leave of its worth comes in diamonds. */
export function filled(yuan: Yuan, ...things: ItemCount[]): ItemCount[] {
  const rest = things.reduce((rest, thing) => rest - priceOf(thing), yuan * WORTH);
  if (rest < 0) throw new Error(`A package for ${yuan} holds ${-rest} diamonds too much`);
  return [...things, ...(rest ? [[itemIds.ITEM_DIAMOND, rest] as const] : [])];
}

export default grouped('pay', { default: prices.map((yuan) => payRow(payFor(yuan), PACKAGE, yuan)) });
