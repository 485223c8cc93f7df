/** Shops that last a short while, slips from the arenas, and what comes back for recharging and spending. */
import type { Bundle } from '#activity/bundles';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { bundles, offers } from './events.ts';
import { boxId, gemId, giftShopIds } from './ids.ts';
import { payFor, thanks } from './packagePrices.ts';
import { priceOf, STAR_COIN } from './shops.ts';
import { grouped, table, texts, toast } from './table.ts';

const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_MOPPINGUP,
  ITEM_SKIP_BATTLE,
} = itemIds;
const { series, toad, coupons, gourd, gong, granary } = giftShopIds;

// A post for each day on which something is recharged

/** Together they are worth five diamonds for each yuan; the last one is the best. */
const posts: ItemCount[][] = [
  [[ITEM_HERO_SOUL, 3]],
  [[ITEM_ARMOR_STUFF, 3]],
  [[ITEM_SKIP_BATTLE, 3]],
  [[ITEM_HERO_SOUL, 3]],
  [[ITEM_DIAMOND, 30]],
  [[ITEM_ARMOR_STUFF, 3]],
  [
    [ITEM_MOPPINGUP, 1],
    [ITEM_HERO_SOUL, 4],
  ],
];
const CHARGE = 6;
/** On the bar. */
const STOPS = [1, 2, 3, 5, 7];

// The toad: each sum brings further turns

const turns = [
  [30, 100, 200],
  [30, 200, 400],
  [98, 500, 800],
  [98, 600, 980],
  [198, 1000, 2000],
  [328, 2000, 3300],
  [648, 4000, 7200],
].map(([charge, consume, maxRewardCount]) => ({ charge, consume, maxRewardCount }));

// Slips

/** Packs of diamonds, by their price; packages for the same price do as well. */
const packs = { 6: 1, 30: 2, 68: 3, 98: 4 } as const;

const withRecharge = (title: string, icon: string, yuan: keyof typeof packs, ...things: ItemCount[]) => ({
  ...{ title, icon, chargeId: [packs[yuan], payFor(yuan)], rewards: thanks(yuan, ...things) },
  desc: `持笺充值${yuan}元可得`,
});

const slips = [
  { title: '元宝笺', icon: 'icon-diamond', rewards: [[ITEM_DIAMOND, 20] as const], desc: '无需充值，凭笺即领' },
  withRecharge('将魂笺', 'icon-soul', 6, [ITEM_HERO_SOUL, 4]),
  withRecharge('玉匣笺', 'icon-chest-3', 30, [boxId(3), 1]),
  withRecharge('招贤笺', 'icon-ticket', 68, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]),
  withRecharge('神兵笺', 'icon-armour', 98, [ITEM_EQUIP_RECRUIT, 3]),
  { title: '将魂小笺', icon: 'icon-soul', rewards: [[ITEM_HERO_SOUL, 4] as const], desc: '无需充值，凭笺即领' },
];

// The gourd: things for things

type Goods = Omit<Bundle, 'id'>;

/** At what part of its worth, in another thing. */
const trade = (pay: number, part: number, thing: ItemCount, more: Partial<Goods> = {}): Goods => ({
  ...{ price: [[pay, Math.ceil((priceOf(thing) * part) / (pay === ITEM_DIAMOND ? 1 : priceOf([pay, 1])))]] },
  ...{ reward: [thing], showDiscount: part < 1 ? part : undefined, times: 1, ...more },
});

const rounds: Goods[][] = [
  [
    trade(ITEM_HERO_SOUL, 0.8, [ITEM_ARMOR_STUFF, 32], { times: 3 }),
    trade(ITEM_DIAMOND, 0.6, [ITEM_HERO_RECRUIT, 1], { times: 2, hot: true }),
    trade(STAR_COIN, 0.7, [boxId(3), 1], { times: 2 }),
    trade(ITEM_ARMOR_STUFF, 0.8, [gemId(1, 2), 4], { minLv: 29 }),
    trade(ITEM_ARMOR_STUFF, 0.8, [ITEM_MOPPINGUP, 2], { maxLv: 29 }),
    trade(ITEM_DIAMOND, 0.6, [boxId(5), 1], { vipLimit: 3 }),
  ],
  [
    trade(ITEM_ARMOR_STUFF, 0.8, [ITEM_HERO_SOUL, 32], { times: 3 }),
    trade(ITEM_DIAMOND, 0.6, [ITEM_EQUIP_RECRUIT, 1], { times: 2, hot: true }),
    trade(STAR_COIN, 0.7, [ITEM_MOPPINGUP, 2], { times: 2 }),
    trade(ITEM_HERO_SOUL, 0.8, [gemId(2, 2), 4], { minLv: 29 }),
    trade(ITEM_HERO_SOUL, 0.8, [boxId(2), 2], { maxLv: 29 }),
    trade(ITEM_DIAMOND, 0.5, [heroNamed('zhenji'), 1], { vipLimit: 5 }),
  ],
];
const DAYS = 7;

// The gong: everything at half its price

const HALF = 0.5;

function sale(vipLimit: number, ...reward: ItemCount[]): Goods {
  const worth = reward.reduce((sum, thing) => sum + priceOf(thing), 0);
  const [basePrice, price] = [1, HALF].map((part) => [[ITEM_DIAMOND, Math.round(worth * part)] as const]);
  return { basePrice, price, reward, vipLimit, showDiscount: HALF, times: 1 };
}

// The granary: something back for what is spent

const gifts: [spent: number, ...things: ItemCount[]][] = [
  [500, [ITEM_HERO_SOUL, 8]],
  [1500, [ITEM_MOPPINGUP, 1], [ITEM_ARMOR_STUFF, 8]],
  [3000, [ITEM_EQUIP_RECRUIT, 1]],
  [6000, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]],
  [12_000, [boxId(5), 1]],
];

export default [
  table('activity', [
    {
      ...{ id: series, clientType: 'seriesCharge', name: '日行一驿', runs: week(3) },
      midway: { 1: { count: 30, isClaim: 1, on: 1 }, 2: { count: 6, isClaim: 0, on: 2 } },
    },
    {
      ...{ id: toad, clientType: 'moneyPray', name: '金蟾献宝', runs: week(2), data: toad },
      midway: { count: 98, claim: { 1: 1 } },
    },
    {
      ...{ id: coupons, clientType: 'coupon', name: '飞笺献礼', runs: week(1), data: coupons },
      midway: { coupons: { 1: 2, 2: 1, 3: 1 }, claim: { 4: 1 } },
    },
    { id: gourd, clientType: 'magicStore', name: '壶中集市', runs: week(3) },
    { id: gong, clientType: 'timeSale', name: '鸣锣特卖', runs: week(3) },
    {
      ...{ id: granary, clientType: 'consume', name: '指仓相赠', runs: week(2), data: granary },
      midway: { count: 1680, claim: { 1: 1 } },
    },
  ]),
  offers(
    series,
    posts.map((rewards, i) => ({ day: i + 1, charge: CHARGE, show: STOPS.includes(i + 1), rewards })),
  ),
  offers(toad, turns),
  offers(coupons, slips),
  bundles(gourd, ...Array.from({ length: DAYS }, (_, day) => rounds[day % rounds.length])),
  bundles(gong, [
    sale(0, [ITEM_HERO_RECRUIT, 1], [ITEM_HERO_SOUL, 16], [boxId(2), 2]),
    sale(0, [ITEM_EQUIP_RECRUIT, 2], [ITEM_ARMOR_STUFF, 32]),
    sale(2, [ITEM_HERO_RECRUIT, 3], [boxId(3), 2], [ITEM_MOPPINGUP, 2]),
    sale(5, [heroNamed('zhouyu'), 1], [ITEM_HERO_RECRUIT, 5], [boxId(5), 1]),
  ]),
  grouped('consumeReward', {
    [granary]: gifts.map(([consume, ...rewards], i) => ({
      ...{ id: i + 1, data: granary, consume, rewards, desc: `花费${consume}元宝` },
    })),
  }),
  activityTab(series, { icon: 'hub_series', order: 9 }),
  activityTab(toad, { icon: 'hub_toad', order: 7 }),
  activityTab(gourd, { icon: 'hub_gourd', order: 8 }),
  table('forward', [
    { id: 24, event: def.OPEN_RECHARGE },
    { id: 102, event: def.OPEN_RECHARGE },
    { id: 228, event: def.OPEN_STORE },
  ]),
  texts({
    lbSeriesRechargeDesc: '一日一充，日日有礼\n天数不必相连',
    lbWidgetSeriesLbCdayTx: '累计{0}天',
    lbSeriesCharge: '当日充值{0}元',
    lbGotoChampion: '前往演武赢取飞笺',
    lbGotoGain: '去赢取',
    lbComTimes: '可换 {0}',
    lbMgcStore: '已换完 {0}',
    vipPrice: '原价{0}',
  }),
  table('msg', [toast(30012, '金蟾已尽数献宝')]),
];
