/** For each tier of levels what it is about, on sale for a day. */
import { itemIds } from '#framework/def/items';
import type { LevelGoodsRow } from '#shop/level/tiers';
import type { ItemCount } from '#ui/rows/items';
import { go } from './forward.ts';
import { boxId, gemId, runeSandId } from './ids.ts';
import { priceOf } from './shops.ts';
import { grouped, texts } from './table.ts';

/**
 * Expands a short list of level tiers into the full rows of a shop, one group for each tier. A
 * tier gives its level, a place to go to and its discounted goods; rowsOf adds the advert offer
 * and works out the prices in diamonds. Groups are numbered by their order in the list, not by
 * level, so a tier put in between shifts the groups after it.
 */
const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_MOPPINGUP,
  ITEM_SKIP_BATTLE,
} = itemIds;

/** By the level at which they are reached. The last thing takes an advert. */
const tiers: [level: number, forward: number, goods: [ItemCount, discount?: number][]][] = [
  [
    10,
    go.heroStar,
    [
      [[ITEM_HERO_SOUL, 20], 0.5],
      [[ITEM_HERO_RECRUIT, 1], 0.7],
      [[boxId(2), 1], 0.8],
    ],
  ],
  [
    20,
    go.assists,
    [
      [[ITEM_HERO_RECRUIT, 2], 0.6],
      [[ITEM_HERO_SOUL, 40], 0.5],
      [[boxId(2), 2], 0.8],
    ],
  ],
  [
    30,
    go.gems,
    [
      [[gemId(1, 2), 4], 0.5],
      [[gemId(2, 2), 4], 0.5],
      [[boxId(3), 1], 0.7],
    ],
  ],
  [
    40,
    go.runes,
    [
      [[runeSandId(1), 10], 0.5],
      [[runeSandId(2), 3], 0.6],
      [[ITEM_MOPPINGUP, 3], 0.8],
    ],
  ],
  [
    50,
    go.refining,
    [
      [[ITEM_ARMOR_STUFF, 80], 0.5],
      [[ITEM_EQUIP_RECRUIT, 3], 0.6],
      [[boxId(3), 2], 0.7],
    ],
  ],
  [
    70,
    go.skills,
    [
      [[ITEM_HERO_RECRUIT, 5], 0.6],
      [[ITEM_HERO_SOUL, 150], 0.5],
      [[boxId(5), 1], 0.8],
    ],
  ],
  [
    90,
    go.heroStar,
    [
      [[ITEM_HERO_SOUL, 300], 0.5],
      [[ITEM_HERO_RECRUIT, 10], 0.6],
      [[boxId(5), 2], 0.7],
    ],
  ],
];

/**
 * The goods keep ids 1 to 3 and the advert offer, appended last, gets 4. Both shapes spell out
 * discount and adv, even as undefined, so that the second map can take them apart alike. The
 * advert row receives a diamond cost too, at the price without a discount.
 */
const rowsOf = (group: number, [level, forward, goods]: (typeof tiers)[number]): LevelGoodsRow[] =>
  [
    ...goods.map(([thing, discount]) => ({ thing, discount, adv: undefined })),
    { thing: [ITEM_SKIP_BATTLE, 5] as const, discount: undefined, adv: true },
  ].map(({ thing, discount, adv }, i) => ({
    ...{ group, id: i + 1, level: [level], forward, fixReward: [thing], discount, adv },
    cost: [ITEM_DIAMOND, priceOf(thing, discount)],
  }));

/**
 * The group's key and the group field in its rows both come from i + 1 and must stay equal. The
 * tier of level 30, for instance, is the third, so its gems and box are found under 3.
 */
export default [
  grouped('levelShop', Object.fromEntries(tiers.map((tier, i) => [i + 1, rowsOf(i + 1, tier)]))),
  texts({
    lbNoReachLevel: '等级不足',
    lbExpired: '已过期',
    lbLevelShopError1: '等级还不够，再去历练一番',
    lbLevelShopError2: '这里的货已经收走了',
  }),
];
