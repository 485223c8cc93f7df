/**
 * What is sold beside the moon: the stall of the day, a hare who barters for moon cakes, goods under seal, and hampers for
 * money. Their goods change daily.
 */
import type { Bundle } from '#activity/bundles';
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { bundles, offers } from './events.ts';
import { boxId, gemId, midAutumnIds, moonCakeId, moonGiftIds, runeSandId } from './ids.ts';
import type { Pair } from './names.ts';
import { filled, payFor } from './packagePrices.ts';
import { priceOf } from './shops.ts';
import { table } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

/**
 * Rows are written without ids because `bundles` numbers them through all days of an activity.
 */
type Row = Omit<Bundle, 'id'>;

/**
 * Counted from 0, since `turning` multiplies by the day to find its start. `bundles` files the
 * first list under day 1, so day 0 here is the first day there.
 */
const DAYS = [0, 1, 2, 3, 4, 5, 6];
/**
 * Shared by the moon cake's `from` and the row of "forward" that it points to; the two must agree.
 */
const TO_CAKES = 492;
const MID_AUTUMN = week(4);

/** So many of them each day, from another place in the list. */
const turning = <T>(things: readonly T[], day: number, count: number): T[] =>
  Array.from({ length: count }, (_, i) => things[(day * count + i) % things.length]);

/**
 * Rounds once, after adding up and taking the part, so that small prices do not gather rounding
 * errors.
 */
const worthOf = (things: readonly ItemCount[], part = 1): number =>
  Math.round(things.reduce((sum, thing) => sum + priceOf(thing), 0) * part);

// The stall of the day

const wares: ItemCount[][] = [
  [
    [ITEM_HERO_RECRUIT, 1],
    [ITEM_HERO_SOUL, 8],
  ],
  [
    [ITEM_EQUIP_RECRUIT, 1],
    [ITEM_ARMOR_STUFF, 8],
  ],
  [
    [boxId(2), 2],
    [ITEM_MOPPINGUP, 1],
  ],
  [[boxId(3), 2]],
  [[runeSandId(1), 5]],
  [[gemId(1, 2), 3]],
  [
    [gemId(2, 2), 3],
    [ITEM_HERO_SOUL, 8],
  ],
];
/** VIP level that it takes, and the part that is paid. */
const shelves = [
  [0, 0.8],
  [1, 0.7],
  [3, 0.6],
  [5, 0.5],
] as const;

/**
 * Four of the seven wares a day: places 0 to 3 on day 0, then 4, 5, 6 and 0. As 4 and 7 have no
 * common divisor, each ware stands on each shelf exactly once in the seven days. Another number of
 * shelves or wares can upset this.
 */
const stallOn = (day: number): Row[] =>
  turning(wares, day, shelves.length).map((reward, i) => {
    // The shelf is chosen by place, not by ware, so the same goods cost less on a day when they
    // lie further down.
    const [vipLimit, part] = shelves[i];
    // `basePrice` is the whole worth and `price` the part of it: goods worth 100 cost 80, 70, 60
    // or 50 from the first shelf to the last.
    return {
      ...{ vipLimit, reward, basePrice: [[ITEM_DIAMOND, worthOf(reward)]] },
      price: [[ITEM_DIAMOND, worthOf(reward, part)]],
    };
  });

// The hare: a moon cake is worth a diamond, and each day's tasks bring some

const wishes: [reward: ItemCount, times: number, vipLimit?: number][] = [
  [[ITEM_HERO_SOUL, 4], 3],
  [[ITEM_ARMOR_STUFF, 4], 3],
  [[ITEM_MOPPINGUP, 1], 1],
  [[ITEM_HERO_RECRUIT, 1], 1],
  [[boxId(2), 1], 2],
  [[runeSandId(1), 1], 2],
  [[boxId(3), 1], 1, 2],
];
/** What costs more is paid in diamonds, too. */
const MOST_CAKES = 50;

/**
 * Splits one price between two currencies. A price of 30 is 30 cakes; one of 80 is 50 cakes and 30
 * diamonds.
 */
function pricesOf(thing: ItemCount): ItemCount[] {
  const whole = Math.round(priceOf(thing, 0.8));
  const cakes = Math.min(whole, MOST_CAKES);
  // The diamonds are left out when the cakes cover everything, also at exactly 50, so that no
  // price of 0 diamonds gets into the row.
  return [[moonCakeId, cakes], ...(whole > cakes ? [[ITEM_DIAMOND, whole - cakes] as const] : [])];
}

/**
 * Four wishes a day, moving on as the stall does. `vipLimit` stays undefined for wishes that name
 * none.
 */
const barterOn = (day: number): Row[] =>
  turning(wishes, day, 4).map(([reward, times, vipLimit]) => ({
    ...{ times, vipLimit, reward: [reward], price: pricesOf(reward) },
  }));

// Goods under seal: their scores count what was done on this day

const deeds: [type: number, score: number, name: Pair][] = [
  [1, 3, ['今日招募', 'Summons today ']],
  [2, 10, ['今日挑战守将', 'Fights today ']],
  [3, 3, ['今日收取战利品', 'Loot taken today ']],
  [4, 10, ['今日征税', 'Taxes today ']],
  [6, 3, ['今日登塔', 'Pagoda floors today ']],
  [8, 20, ['今日强化装备', 'Gear enhanced today ']],
];
/**
 * Both languages of the names, in the order of `deeds`; the rows themselves take the Chinese half.
 */
export const sealedBy = deeds.map(([, , name]) => name);

/**
 * Four of six deeds a day, so the same four return every third day: places 0 to 3, then 4, 5, 0,
 * 1, then 2 to 5.
 */
const sealedOn = (day: number): Row[] =>
  turning(deeds, day, 4).map(([sType, score, [desc]], i) => {
    // Steps of two keep the four rewards of a day apart: day 0 has the wares 0, 2, 4 and 6, day 1
    // has 1, 3, 5 and 0. Because the wares turn in seven days and the deeds in three, a returning
    // deed seals something else.
    const reward = wares[(day + 2 * i) % wares.length];
    // One share for each of the four places; a fifth deed on a day would find none.
    const showDiscount = [0.8, 0.7, 0.6, 0.5][i];
    // The share that is shown is also the one the price is worked out from, so the two cannot
    // drift apart.
    return { sType, score, desc, showDiscount, reward, price: [[ITEM_DIAMOND, worthOf(reward, showDiscount)]] };
  });

// Hampers

const hampers = [
  { desc: '一品食盒', ...{ chargeId: [payFor(6)], rewards: filled(6, [ITEM_HERO_SOUL, 16]) } },
  {
    desc: '二品食盒',
    ...{ chargeId: [payFor(30)], rewards: filled(30, [ITEM_HERO_RECRUIT, 2], [boxId(2), 4]) },
  },
  {
    desc: '三品食盒',
    ...{ chargeId: [payFor(68)], rewards: filled(68, [ITEM_HERO_RECRUIT, 5], [ITEM_EQUIP_RECRUIT, 5]) },
  },
  {
    desc: '团圆食盒',
    ...{ chargeId: [payFor(128)], rewards: filled(128, [boxId(5), 2], [ITEM_HERO_RECRUIT, 8]) },
  },
];

/**
 * Each of the three shops has 4 rows on 7 days and so the ids 1 to 28, with day 2 starting at 5.
 * Changing how many goods a day has moves the ids of all later days.
 */
export default [
  table('activity', [
    {
      ...{ id: midAutumnIds.taskShop, clientType: 'holidayTaskShop', name: '封条好货', runs: MID_AUTUMN },
      desc: '做满所需，封条自开',
    },
    {
      ...{ id: midAutumnIds.store, clientType: 'oneYearMagicStore', name: '玉兔商铺', runs: MID_AUTUMN },
      desc: '拿月饼来，玉兔与你换',
    },
    {
      ...{ id: midAutumnIds.discounts, clientType: 'holidayDiscountShop', name: '月下折扣', runs: MID_AUTUMN },
      desc: '月下开市，今日货色今日价',
    },
    {
      ...{ id: moonGiftIds.packs, clientType: 'holidayMoneyGift', name: '礼盒', runs: MID_AUTUMN },
      desc: '食盒层层，盒盒有心意',
    },
  ]),
  bundles(midAutumnIds.discounts, ...DAYS.map(stallOn)),
  bundles(midAutumnIds.store, ...DAYS.map(barterOn)),
  bundles(midAutumnIds.taskShop, ...DAYS.map(sealedOn)),
  offers(moonGiftIds.packs, hampers),
  table('item', [
    {
      ...{ id: moonCakeId, name: '月饼', class: ITEM_CLASS.ITEM, quality: 4 },
      ...{ icon: 'toy-mooncake-lit_png', mIcon: 'toy-mooncake-lit_png', from: [TO_CAKES] },
      desc: '中秋的月饼，玉兔最爱。今年没换完，来年还认。',
    },
  ]),
  table('forward', [
    {
      ...{ id: TO_CAKES, event: def.OPEN_ACTIVITY, actIds: [midAutumnIds.hub], icon: 'toy-mooncake-lit_png' },
      ...{ title: '中秋月圆', desc: '月下任务、累计签到，都有月饼' },
    },
  ]),
];
