/** The league's shop: three boxes for what chests bring, and other goods for its own coin. In a week all of it is new. */
import { itemIds } from '#framework/def/items';
import type { LeagueGoodRow } from '#modes/league/records';
import type { RewardRow } from '#ui/common/rewardRows';
import type { ItemCount } from '#ui/rows/items';
import { boxId, leagueRewardId, runeSandId } from '../../ids.ts';
import { priceOf } from '../../shops.ts';
import { table } from '../../table.ts';

const {
  ITEM_ARMOR_STUFF,
  ITEM_BOX_EXCHANGE_COIN,
  ITEM_EQUIP_RECRUIT,
  ITEM_HEGEMONY_LEAGUE_COIN,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_HORN,
  ITEM_MOPPINGUP,
  ITEM_SKIP_BATTLE,
} = itemIds;

/**
 * In days. It spaces the offers in `daysOf` and goes out as both shop constants, so rows and
 * constants change together.
 */
const WEEK = 7;
/** One of them opens, by chance: each is worth about the price. */
type BoxGood = { price: number; limit: number; holds: readonly ItemCount[] };

/**
 * The outer place is the week, the inner one the place in the shop. The number of weeks here alone
 * sets HEGEMONY_SHOP_LOOP_DAY: two weeks make 14 days.
 */
const boxesOf: BoxGood[][] = [
  [
    {
      price: 60,
      limit: 3,
      holds: [
        [ITEM_HERO_SOUL, 10],
        [ITEM_ARMOR_STUFF, 10],
        [boxId(2), 1],
      ],
    },
    {
      price: 30,
      limit: 5,
      holds: [
        [ITEM_HERO_SOUL, 5],
        [ITEM_ARMOR_STUFF, 5],
        [ITEM_SKIP_BATTLE, 3],
      ],
    },
    {
      price: 12,
      limit: 10,
      holds: [
        [ITEM_HERO_SOUL, 2],
        [ITEM_ARMOR_STUFF, 2],
        [ITEM_SKIP_BATTLE, 1],
      ],
    },
  ],
  [
    {
      price: 60,
      limit: 3,
      holds: [
        [runeSandId(1), 2],
        [boxId(2), 1],
        [ITEM_ARMOR_STUFF, 10],
      ],
    },
    {
      price: 30,
      limit: 5,
      holds: [
        [runeSandId(1), 1],
        [ITEM_HERO_SOUL, 5],
        [ITEM_ARMOR_STUFF, 5],
      ],
    },
    {
      price: 12,
      limit: 10,
      holds: [
        [ITEM_HERO_SOUL, 2],
        [ITEM_ARMOR_STUFF, 2],
        [ITEM_SKIP_BATTLE, 1],
      ],
    },
  ],
];

/**
 * Needs as many weeks as `boxesOf`: a third one added only here would get days 15 to 21, past the
 * end of the loop. Without a second number a good has no limit in its row. Prices are not listed,
 * as `priceOf` works them out.
 */
const goodsOf: [thing: ItemCount, limit?: number][][] = [
  [
    [[ITEM_HERO_RECRUIT, 1], 1],
    [[boxId(3), 1], 2],
    [[ITEM_EQUIP_RECRUIT, 1], 1],
    [[ITEM_HERO_SOUL, 10]],
    [[ITEM_ARMOR_STUFF, 10]],
    [[ITEM_MOPPINGUP, 1], 3],
    [[ITEM_HORN, 1]],
    [[ITEM_SKIP_BATTLE, 1]],
  ],
  [
    [[ITEM_EQUIP_RECRUIT, 1], 2],
    [[boxId(3), 1], 2],
    [[runeSandId(2), 1], 3],
    [[ITEM_HERO_SOUL, 10]],
    [[ITEM_ARMOR_STUFF, 10]],
    [[ITEM_MOPPINGUP, 1], 3],
    [[ITEM_HORN, 1]],
    [[ITEM_SKIP_BATTLE, 1]],
  ],
];

const [BOX, OTHER] = [1, 2];
/**
 * Other goods start at place 11, so a week has room for ten boxes before their ids meet.
 */
const BEHIND_BOXES = 10;
/**
 * Days count from 1 and both ends belong to the week: week 0 gives 1 to 7, week 1 gives 8 to 14.
 */
const daysOf = (week: number): [first: number, last: number] => [week * WEEK + 1, (week + 1) * WEEK];
/**
 * Weeks count from 0, places from 1. Places must stay below 100, or they run into the next week.
 */
const idOf = (week: number, place: number): number => 100 * week + place;
/**
 * The 300 keeps clear of the other league rewards: the chests in boxes.ts use 10 to 52, the steps
 * in lands.ts 111 to 293.
 */
const rewardOf = (id: number): number => leagueRewardId(300 + id);

/**
 * A good and its reward are made together because they refer to one id; the export parts them into
 * two tables.
 */
interface Ware {
  good: LeagueGoodRow;
  award: RewardRow;
}

const boxes = boxesOf.flatMap((goods, week) =>
  goods.map(({ price, limit, holds }, i): Ware => {
    const id = idOf(week, i + 1);
    // The dearest comes first and has the grandest chest: places 1, 2 and 3 show chests 4, 3 and
    // 2.
    const good = { id, days: daysOf(week), group: BOX, im: `icon-chest-${4 - i}_png`, limit };
    // Each thing gets a list of its own, as these are alternatives; the other goods below give
    // their one thing outright.
    return {
      good: { ...good, reward: [rewardOf(id)], cost: [ITEM_BOX_EXCHANGE_COIN, price] },
      award: { id: rewardOf(id), type: 2, award: holds.map((thing) => [thing]) },
    };
  }),
);

const others = goodsOf.flatMap((goods, week) =>
  goods.map(([thing, limit], i): Ware => {
    // The first good of the second week gets 100 + 10 + 1 = 111.
    const id = idOf(week, BEHIND_BOXES + i + 1);
    return {
      good: {
        ...{ id, days: daysOf(week), group: OTHER, reward: [rewardOf(id)], limit },
        cost: [ITEM_HEGEMONY_LEAGUE_COIN, priceOf(thing)],
      },
      award: { id: rewardOf(id), type: 1, award: [thing] },
    };
  }),
);

/** Now and then a box holds the thing of the week besides. In turn, for as many weeks as a realm may last. */
const lucky: ItemCount[] = [
  [ITEM_HERO_RECRUIT, 1],
  [ITEM_EQUIP_RECRUIT, 1],
  [boxId(3), 1],
  [ITEM_HERO_SOUL, 30],
  [ITEM_ARMOR_STUFF, 30],
];
/**
 * The five lucky things go round 52 times in these weeks: the first comes in week 1 and again in
 * week 6.
 */
const WEEKS = 260;

export default [
  table(
    'hegemonyStore',
    [...boxes, ...others].map(({ good }) => good),
  ),
  table(
    'reward',
    [...boxes, ...others].map(({ award }) => award),
  ),
  table('const', {
    HEGEMONY_SHOP_LOOP_DAY: { value: boxesOf.length * WEEK },
    HEGEMONY_SHOP_DAYS: { value: WEEK },
    ...Object.fromEntries(
      Array.from({ length: WEEKS }, (_, i) => [`HEGEMONY_LUCKY_REWARD${i + 1}`, { value: [lucky[i % lucky.length]] }]),
    ),
  }),
];
