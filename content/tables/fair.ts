/**
 * The fair of the new year. Together with the tasks its signs bring an hour of loot a day; the wine that comes with them
 * lowers prices on the butcher's stall, but does not reach for all of them.
 */

import type { BargainRow } from '#festivals/fair/records';
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { offers, quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { boxId, fairIds, fairTasksId, wineId } from './ids.ts';
import type { Pair } from './names.ts';
import { filled, payFor, thanks } from './packagePrices.ts';
import { priceOf } from './shops.ts';
import { grouped, table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

/**
 * Counted from 1, as `tasksOn` and `fairTasksId` take them. The length also serves as the `end` of
 * the parcels.
 */
const DAYS = [1, 2, 3, 4, 5, 6, 7];
/**
 * The hub and its pages share this span; the seven daily task lists are the exception and get one
 * of their own from `week(1, day, day)`.
 */
const runs = week(1);
const { hub, sign, gifts, tasks, haggle, recharge } = fairIds;

// Papers on the door

const papers: ItemCount[] = [
  [ITEM_DIAMOND, 10],
  [ITEM_HERO_SOUL, 2],
  [wineId, 2],
  [ITEM_ARMOR_STUFF, 2],
  [ITEM_DIAMOND, 15],
  [wineId, 3],
  [boxId(2), 1],
];

/**
 * Taken from the parameter of `payFor`, so that a parcel at a price which `payFor` does not accept
 * fails the type check.
 */
type Yuan = Parameters<typeof payFor>[0];

/** They can be bought until the fair is over. */
const parcels: [yuan: Yuan, ...things: ItemCount[]][] = [
  [6, [ITEM_HERO_SOUL, 20]],
  [6, [ITEM_ARMOR_STUFF, 20]],
  [12, [ITEM_HERO_RECRUIT, 1], [ITEM_MOPPINGUP, 1]],
  [12, [ITEM_EQUIP_RECRUIT, 1], [boxId(3), 1]],
  [18, [ITEM_HERO_RECRUIT, 2]],
  [18, [boxId(3), 3]],
  [30, [boxId(5), 1]],
];

// Tasks

/** The first comes by itself; of the others there are new ones each day. */
const errands: Asks[] = [
  ['fight', 10],
  ['levy', 10],
  ['tower', 3],
  ['idleLoot', 3],
  ['heroLevel', 10],
  ['buy', 3],
  ['skillLevel', 5],
  ['enhance', 20],
];
/**
 * Wine for the first task of a day; the others give one each. With four others that makes 2 + 4 =
 * 6 a day.
 */
const FOR_COMING = 2;
/**
 * Must not exceed the number of errands, or the same one would come twice on a day.
 */
const A_DAY = 4;

/**
 * Takes four neighbours from the eight errands and wraps around at the end. Without the shift by
 * half the day, two fixed sets would alternate; with it day 1 starts at place 0, day 2 at 5, day 3
 * at 1 and day 4 at 6. The task `day` has to stay first, because the larger share of wine goes to
 * place 0.
 */
const tasksOn = (day: number): Asks[] => [
  ['day', 1],
  ...Array.from({ length: A_DAY }, (_, i) => errands[(A_DAY * (day - 1) + i + Math.floor(day / 2)) % errands.length]),
];

/**
 * Holds whatever `tasksOn` can put on a day, each ask once, so a new errand is included by itself.
 */
export const fairAsks: readonly Asks[] = [['day', 1], ...errands];

// The stall

/** What he gives way for, and what is left of the price then. */
const wines = (first: number) => [first, first + 1, first + 2, first + 4];
/**
 * Goes step by step with the four numbers from `wines`: a good whose first step takes 3 wines asks
 * for 3, 4, 5 and 7, and leaves 0.9, 0.8, 0.7 and 0.6 of the price. Both lists need the same
 * length.
 */
const shares = [0.9, 0.8, 0.7, 0.6];

/**
 * The dearer the good, the more wine its first step takes. The order here gives the ids 1 to 4,
 * which the `midway` state of the stall refers to.
 */
const goods: [thing: ItemCount, times: number, firstWine: number][] = [
  [[ITEM_HERO_SOUL, 40], 3, 1],
  [[ITEM_HERO_RECRUIT, 3], 2, 3],
  [[boxId(3), 5], 2, 3],
  [[boxId(5), 2], 1, 5],
];

/**
 * The full price is worked out from `priceOf` instead of being written down, so it follows the
 * goods when their count changes. Ids are added at the export.
 */
const stall: Omit<BargainRow, 'id'>[] = goods.map(([thing, times, firstWine]) => ({
  ...{ data: haggle, originPrice: [ITEM_DIAMOND, priceOf(thing)], bargainCost: [wineId, wines(firstWine)] },
  ...{ discount: shares, times, rewards: [thing] },
}));

// For those who pay

const YUAN = [6, 30, 98, 198, 328, 648];
/**
 * Matched with `YUAN` by place, one list for each sum. A sum without its list would fail on
 * loading, since `things[i]` is spread into a call.
 */
const things: ItemCount[][] = [
  [[wineId, 2]],
  [[ITEM_HERO_SOUL, 10]],
  [[ITEM_HERO_RECRUIT, 1]],
  [[ITEM_HERO_RECRUIT, 2]],
  [[boxId(5), 1]],
  [[boxId(5), 2]],
];
/**
 * The same order as `YUAN`: the export takes the Chinese half of pair `i` as the description of
 * sum `i`.
 */
export const fairSums: readonly Pair[] = YUAN.map((yuan): Pair => [`庙会累充${yuan}元`, `¥${yuan} during the fair`]);

/**
 * Ties the wine to the row of "forward" that says where it is found; the item names it in `from`.
 */
const forward = 491;

/**
 * Each day's tasks belong to an activity of their own, so their quest ids start from place 1 every
 * day. The sums are cumulative, and each is thanked for its step beyond the one before: 6, 24, 68,
 * 100, 130 and 320 yuan. The thanks for all of them together thus rest on 648 yuan, not on the
 * total of the six sums.
 */
export default [
  table('activity', [
    {
      ...{ id: hub, clientType: 'newYear', name: '新春庙会', runs },
      relateActs: [sign, tasks, haggle, recharge],
    },
    {
      ...{ id: sign, clientType: 'oneYearSign', name: '签到', runs, relateActs: [gifts] },
      ...{ customCfg: { desc: 'lbFairSign' }, midway: { claim: { 1: 1 } } },
    },
    { id: gifts, clientType: 'dayPackage', name: '当日特惠', runs, midway: { claim: { 1: 0, 2: 1, 3: 1 } } },
    {
      ...{ id: tasks, clientType: 'group', name: '任务', runs, relateActs: DAYS.map(fairTasksId) },
      customCfg: { desc: 'lbFairTasks' },
    },
    ...DAYS.map((day) => ({
      ...{ id: fairTasksId(day), clientType: 'oneYearDailyTask', runs: week(1, day, day) },
    })),
    {
      ...{ id: haggle, clientType: 'bargain', name: '砍价', runs },
      ...{ customCfg: { desc: 'lbFairHaggle', showItem: wineId }, midway: { bh: { 1: { c: 2, bc: 1 }, 2: { c: 1 } } } },
    },
    {
      ...{ id: recharge, clientType: 'accumulativeGift2', name: '累充', runs, customCfg: { desc: 'lbFairRecharge' } },
      midway: { count: 30, claim: { 1: 0, 2: 1 } },
    },
  ]),
  grouped('fixedReward', {
    [sign]: papers.map((gift, i) => ({
      ...{ id: i + 1, day: i + 1, data: sign, fixedReward: [gift], showIm: `${gift[0]}` },
    })),
  }),
  grouped('themeGift', {
    [gifts]: parcels.map(([yuan, ...inside], i) => ({
      ...{ id: i + 1, title: '当日特惠', reward: filled(yuan, ...inside), end: DAYS.length },
      ...{ rids: [payFor(yuan)], cost: [], originCost: [] },
    })),
  }),
  ...DAYS.map((day) =>
    quests(
      fairTasksId(day),
      tasksOn(day).map((asks, i) => ({ ...goal(...asks), fixedReward: [[wineId, i ? 1 : FOR_COMING]] })),
    ),
  ),
  grouped('bargainActivity', { [haggle]: stall.map((good, i) => ({ id: i + 1, ...good })) }),
  offers(
    recharge,
    YUAN.map((charge, i) => ({
      ...{ charge, desc: fairSums[i][0] },
      rewards: thanks(charge - (YUAN[i - 1] ?? 0), ...things[i]),
    })),
  ),
  table('item', [
    {
      ...{ id: wineId, name: '屠苏酒', desc: '张飞见了它，价钱好商量。', class: ITEM_CLASS.ITEM, quality: 4 },
      ...{ icon: 'icon-potion_png', mIcon: 'icon-potion_png', from: [forward] },
    },
  ]),
  table('forward', [
    {
      ...{ id: forward, event: def.OPEN_ACTIVITY, args: [hub, 1], icon: 'icon-potion_png' },
      ...{ title: '新春庙会', desc: '庙会上做任务，便有美酒' },
    },
  ]),
  texts({
    lbFairSign: '每日揭一张红纸，张张有礼',
    lbFairTasks: '做完今日的事，点响一串鞭炮',
    lbFairHaggle: '张飞摆摊，见酒让价',
    lbFairRecharge: '庙会期间累计充值，另有谢礼',
    lbBargainTx1: '递上屠苏酒，他便让一步\n最低让到六折',
    lbGotoRecharge: '充值',
  }),
];
