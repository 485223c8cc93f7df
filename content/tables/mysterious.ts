/** Offers that turn up on the way: gifts for the strong, and short sales. */
import { itemIds } from '#framework/def/items';
import { OfferKind, type OfferRow } from '#shop/mysterious/offers';
import type { ItemCount } from '#ui/rows/items';
import { boxId } from './ids.ts';
import { priceOf } from './shops.ts';
import { table, texts, toast } from './table.ts';

/**
 * Numbers two lists in one run: gifts get the ids 1 to 4, sales 5 to 8. A gift added later would
 * therefore move the id of each sale. Gifts carry no price; sales get theirs from `sale`.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

const gifts: ItemCount[][] = [
  [
    [ITEM_HERO_SOUL, 10],
    [boxId(1), 2],
  ],
  [
    [ITEM_ARMOR_STUFF, 10],
    [boxId(2), 2],
  ],
  [[ITEM_HERO_RECRUIT, 1]],
  [
    [ITEM_MOPPINGUP, 1],
    [boxId(2), 1],
  ],
];

const sales: [discount: number, things: ItemCount[]][] = [
  [0.5, [[ITEM_HERO_RECRUIT, 3]]],
  [0.4, [[boxId(3), 2]]],
  [
    0.45,
    [
      [ITEM_HERO_SOUL, 40],
      [ITEM_ARMOR_STUFF, 40],
    ],
  ],
  [
    0.35,
    [
      [ITEM_EQUIP_RECRUIT, 2],
      [boxId(2), 2],
    ],
  ],
];

/**
 * `discount` is the share still to be paid, so 0.35 takes 65 percent off. Things worth 101
 * diamonds at 0.5 give 50.5, which is rounded to 51. That one number goes into both `showCost` and
 * `cost`, so the two cannot differ.
 */
function sale([discount, fixReward]: (typeof sales)[number]): Omit<OfferRow, 'id'> {
  const before = fixReward.reduce((sum, thing) => sum + priceOf(thing), 0);
  const now = Math.round(before * discount);
  return { type: OfferKind.sale, fixReward, discount, showCost: [before, now], cost: [[ITEM_DIAMOND, now]] };
}

export default [
  table(
    'mysterious',
    [...gifts.map((fixReward) => ({ type: OfferKind.gift, fixReward })), ...sales.map(sale)].map((row, i) => ({
      id: i + 1,
      ...row,
    })),
  ),
  texts({
    mysteriousTips1: '只要战力足够，便将此物相赠',
    mysteriousTips2: '商船就要起锚，过时不候',
    mysteriousPower1: '所需战力 {0}',
    mysteriousPower2: '当前战力 {0}，还差一些',
    mysteriousPower3: '当前战力 {0}',
    mysteriousTime: '剩余 {0}',
  }),
  table('msg', [toast(28000, '战力不足')]),
];
