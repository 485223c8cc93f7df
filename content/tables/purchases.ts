/** Offers for single purchases: for each day, for the same again, with the lifetime card. */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, week } from './calendar.ts';
import { offers } from './events.ts';
import { boxId, purchaseIds } from './ids.ts';
import { filled, payFor, thanks } from './packagePrices.ts';
import { table, texts } from './table.ts';

/**
 * Turns short lists of goods into offers and files them under the ids of their activities. Two
 * budgets are at work: `filled` allows 30 diamonds of worth for a yuan where the package itself is
 * bought, `thanks` only 5 where the money went on something else. Both add the rest in diamonds
 * and throw at loading if the goods cost more. The lamps have no budget, since any payment lights
 * one.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

// Three parcels a day, over the butcher's counter

const parcelDays: Record<6 | 12 | 30, ItemCount[]>[] = [
  { 6: [[ITEM_HERO_SOUL, 16]], 12: [[ITEM_HERO_RECRUIT, 1]], 30: [[boxId(5), 1]] },
  { 6: [[boxId(3), 1]], 12: [[ITEM_MOPPINGUP, 4]], 30: [[ITEM_HERO_RECRUIT, 3]] },
  { 6: [[boxId(2), 2]], 12: [[ITEM_EQUIP_RECRUIT, 1]], 30: [[ITEM_EQUIP_RECRUIT, 4]] },
  { 6: [[ITEM_ARMOR_STUFF, 16]], 12: [[boxId(3), 2]], 30: [[boxId(5), 1]] },
  { 6: [[ITEM_MOPPINGUP, 2]], 12: [[ITEM_HERO_SOUL, 32]], 30: [[ITEM_HERO_RECRUIT, 3]] },
  { 6: [[ITEM_HERO_SOUL, 16]], 12: [[ITEM_ARMOR_STUFF, 32]], 30: [[boxId(3), 5]] },
  { 6: [[boxId(3), 1]], 12: [[ITEM_HERO_RECRUIT, 1]], 30: [[boxId(5), 1]] },
];

/**
 * `day` counts from 1, the list from 0. The `price` text is twice what is paid: a parcel of 6 yuan
 * says 12, while its `chargeId` still points to the row for 6.
 */
const parcelOf = (day: number, yuan: 6 | 12 | 30, namedesc: string, times: number) => ({
  ...{ day, namedesc, times, chargeId: [payFor(yuan)], price: `${2 * yuan}元` },
  rewards: filled(yuan, ...parcelDays[day - 1][yuan]),
});

/**
 * Seven days with three parcels each give 21 rows, day by day. A new day in `parcelDays` adds
 * three more, but the activity runs for `days(1, 7)` and would have to grow with it.
 */
const parcels = parcelDays.flatMap((_, i) => [
  parcelOf(i + 1, 6, '下酒小包', 2),
  parcelOf(i + 1, 12, '好汉大包', 1),
  parcelOf(i + 1, 30, '桃园厚礼', 1),
]);

// The caravan comes again with every purchase of the same price

export const caravanPrices = [6, 30, 98];
/**
 * Written by hand, not derived: there are three prices, and three loads for each. Keep it in step
 * when either list changes.
 */
export const CARAVANS = 3;

/** What the elephants carry, at the first, the second and the third time. */
const loads: ItemCount[][][] = [
  [[], [[ITEM_HERO_SOUL, 4]], [[ITEM_ARMOR_STUFF, 4]]],
  [[[boxId(2), 1]], [[ITEM_HERO_SOUL, 16]], [[boxId(3), 1]]],
  [
    [
      [ITEM_HERO_RECRUIT, 1],
      [boxId(2), 2],
    ],
    [
      [ITEM_EQUIP_RECRUIT, 2],
      [ITEM_HERO_SOUL, 16],
    ],
    [[ITEM_HERO_RECRUIT, 2]],
  ],
];

/**
 * Prices and `loads` are matched by position, so both lists need the same order and length. At 6
 * yuan the budget is 30 diamonds: the first load is empty and becomes 30 diamonds, while later
 * ones give their goods and the remainder. `chargeTimes` runs from 1 to 3 for each price.
 */
const caravan = caravanPrices.flatMap((charge, i) =>
  loads[i].map((things, time) => ({
    ...{ charge, chargeTimes: time + 1, desc: `单笔充值${charge}元，共${time + 1}次` },
    rewards: thanks(charge, ...things),
  })),
);

// A lamp for each day on which something is paid, whatever it is

const lamps: ItemCount[][] = [
  [
    [ITEM_DIAMOND, 40],
    [ITEM_HERO_SOUL, 4],
  ],
  [
    [ITEM_DIAMOND, 40],
    [boxId(1), 1],
  ],
  [
    [ITEM_DIAMOND, 40],
    [ITEM_ARMOR_STUFF, 4],
  ],
  [
    [ITEM_DIAMOND, 40],
    [boxId(2), 1],
  ],
  [
    [ITEM_DIAMOND, 40],
    [ITEM_MOPPINGUP, 1],
  ],
  [
    [ITEM_DIAMOND, 40],
    [ITEM_HERO_SOUL, 8],
  ],
  [
    [ITEM_DIAMOND, 60],
    [ITEM_HERO_RECRUIT, 1],
  ],
];

/** The lifetime card: its row in "pay", and that of what comes with it. */
const CARD = { id: 13, price: 98 };

/**
 * Both caravans use the same rows under different ids, so a change to `caravan` reaches the two of
 * them. The lifetime card's id is the id of its offer as well as the key in `settled`, and its
 * budget is 98 × 5 = 490 diamonds. `lamps` has one entry for each day of its week, numbered from
 * 1.
 */
export default [
  table('activity', [
    { id: purchaseIds.parcels, clientType: 'openGift', name: '翼德肉铺', runs: days(1, 7) },
    {
      ...{ id: purchaseIds.lampTree, clientType: 'card_recharge', name: '长明灯', runs: days(1, 7) },
      settled: { recharge: { [CARD.id]: 1 }, claim: {} },
    },
    {
      ...{ id: purchaseIds.lamps, clientType: 'dailyOneRecharge', name: '七星明灯', runs: week(1) },
      midway: { claimed: { 1: 1, 3: 1 }, claim: { 1: 0, 3: 1 } },
      settled: { claimed: { 1: 1, 2: 1, 3: 1 }, claim: { 1: 0, 2: 0, 3: 1 } },
    },
    { id: purchaseIds.caravan, clientType: 'continuouslyRecharge', name: '连充有礼', runs: days(8, 14) },
    { id: purchaseIds.secondCaravan, clientType: 'continuouslyRecharge', name: '连充有礼', runs: week(2) },
  ]),
  offers(purchaseIds.parcels, parcels),
  offers(purchaseIds.lampTree, [
    { id: CARD.id, rewards: thanks(CARD.price, [ITEM_HERO_RECRUIT, 1], [boxId(3), 1], [boxId(2), 2]) },
  ]),
  offers(
    purchaseIds.lamps,
    lamps.map((rewards, i) => ({ day: i + 1, times: 1, rewards })),
  ),
  offers(purchaseIds.caravan, caravan),
  offers(purchaseIds.secondCaravan, caravan),
  table('forward', [{ id: 227, event: def.OPEN_RECHARGE }]),
  texts({
    lbProgress: '进度 {0}',
    lbDailyOneRechargeDesc: '当日充值任意金额',
    toastActivityClose: '活动已结束',
  }),
];
