/** A pirate sells cheaply what he cannot carry: the deeper one digs, the cheaper it is. He has a stall at the race, too. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { boxId, pirateId, runeSandId } from './ids.ts';
import { priceOf } from './shops.ts';
import { grouped, type TableSource, table, texts } from './table.ts';

const { ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;

interface Ware {
  good: ItemCount;
  /** of its worth */
  discount: number;
  vip?: number;
  /** only behind the one before it */
  order?: number;
  showItem?: number;
}

/** Sold once each, for diamonds. */
export const wares = (activity: number, goods: readonly Ware[]): TableSource =>
  grouped('exchangeDiscount', {
    [activity]: goods.map(({ good, discount, ...more }, i) => ({
      ...{ id: i + 1, data: activity, rewards: [good], discount, ...more },
      orgin: [[ITEM_DIAMOND, priceOf(good)] as const],
      cost: [[ITEM_DIAMOND, priceOf(good, discount)] as const],
    })),
  });

export default [
  table('activity', [
    {
      ...{ id: pirateId, clientType: 'exchange_discount', name: '锦帆甩卖', data: pirateId, runs: week(3) },
      clientRes: ['pirate_title_png', 'event-pirate_png'],
    },
  ]),
  wares(pirateId, [
    { good: [ITEM_HERO_SOUL, 16], discount: 0.9 },
    { good: [ITEM_HERO_RECRUIT, 1], discount: 0.8, order: 1 },
    { good: [boxId(2), 4], discount: 0.7, order: 1 },
    { good: [ITEM_HERO_RECRUIT, 2], discount: 0.6, order: 1 },
    { good: [boxId(6), 1], discount: 0.5, order: 1, showItem: 1 },
    { good: [ITEM_MOPPINGUP, 3], discount: 0.7, vip: 1 },
    { good: [ITEM_EQUIP_RECRUIT, 2], discount: 0.6, vip: 3 },
    { good: [runeSandId(2), 5], discount: 0.5, vip: 5 },
  ]),
  texts({
    lbExchangeDiscountDesc: '特惠：{2}买下{3}x{4}',
    lbVipNeed2: '至尊{0}起可购',
    lbPleaseBuyPrev: '先购前一件',
    lbUnlocked: '已解锁',
    lbUseItemShow: '打开{0@item}可得',
  }),
];

/** The good of the day, each time more and cheaper; the last one is for honoured guests. */
export const stallAt = (activity: number, [thing, count]: ItemCount): TableSource =>
  wares(activity, [
    { good: [thing, count], discount: 0.8 },
    { good: [thing, 2 * count], discount: 0.7, order: 1 },
    { good: [ITEM_MOPPINGUP, 1], discount: 0.7, showItem: 1 },
    { good: [thing, 3 * count], discount: 0.6, vip: 1 },
  ]);
