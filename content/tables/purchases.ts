/** Offers for single purchases: for each day, for the same again, with the lifetime card. */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, week } from './calendar.ts';
import { offers } from './events.ts';
import { boxId, purchaseIds } from './ids.ts';
import { thanks } from './sumGifts.ts';
import { table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

// The caravan comes again with every purchase of the same price

export const caravanPrices = [6, 30, 98];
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

export default [
  table('activity', [
    { id: purchaseIds.lampTree, clientType: 'card_recharge', name: '长明灯', runs: days(1, 7) },
    {
      ...{ id: purchaseIds.lamps, clientType: 'dailyOneRecharge', name: '七星明灯', runs: week(1) },
      midway: { claimed: { 1: 1, 3: 1 }, claim: { 1: 0, 3: 1 } },
    },
    { id: purchaseIds.caravan, clientType: 'continuouslyRecharge', name: '连充有礼', runs: days(8, 14) },
    { id: purchaseIds.secondCaravan, clientType: 'continuouslyRecharge', name: '连充有礼', runs: week(2) },
  ]),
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
