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

export const payFor = (yuan: Yuan): number => FIRST + yuan;

/** Things, and in diamonds what they leave of their worth. */
const worth =
  (forYuan: number) =>
  (yuan: number, ...things: ItemCount[]): ItemCount[] => {
    const rest = things.reduce((rest, thing) => rest - priceOf(thing), yuan * forYuan);
    if (rest < 0) throw new Error(`What comes for ${yuan} yuan is worth ${-rest} diamonds too much`);
    return [...things, ...(rest ? [[itemIds.ITEM_DIAMOND, rest] as const] : [])];
  };

/** What a package holds. */
export const filled = worth(30);
/** What an offer gives for money that was spent on something else: four of them run together. */
export const thanks = worth(5);

export default grouped('pay', { default: prices.map((yuan) => payRow(payFor(yuan), PACKAGE, yuan)) });
