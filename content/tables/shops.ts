/** The market: its shops, what lies on their shelves, and what is said there. */

import { GOLD_HAMMER } from '#festivals/eggs/records';
import { ROULETTE_COIN, ROULETTE_SCORE } from '#festivals/roulette/records';
import { itemIds } from '#framework/def/items';
import type { ArmyRow, DealtRow, LevelGiftRow, LoopRow } from '#shop/store/shops';
import type { ItemCount } from '#ui/rows/items';
import { originals } from './cast.ts';
import { HOUR_IN_DIAMONDS, hourly } from './curves.ts';
import { go } from './forward.ts';
import {
  boxId,
  casketIds,
  compassTicketId,
  eggId,
  gemId,
  globePearlId,
  hammerId,
  runeSandId,
  stakeIds,
  wineId,
} from './ids.ts';
import { lvbu, type Whole, zhaoyun } from './shards.ts';
import { guestOrders, SMITH_ORDER, STAR_ORDER } from './summon/pools.ts';
import { box, grouped, table, texts, toast } from './table.ts';

/**
 * Builds the shelves of the shops, the gifts for levels and the item rows of currencies, and
 * exports them as one list of tables. Most prices start from a single map of worth in diamonds:
 * `priceOf` reads it, and small builders of rows turn the result into a cost in the currency of
 * their shop. Loot and goods sold for gold are priced apart, by hours of play. All of it is
 * computed while the module loads, so constants must stand above the lists that use them, and a
 * thing without a worth stops the loading.
 */
const {
  ITEM_ARMOR_STUFF,
  ITEM_CORPSCONTRI,
  ITEM_DIAMOND,
  ITEM_DICE,
  ITEM_EQUIP_RECRUIT,
  ITEM_EXPLOIT,
  ITEM_GEMROULETTECOUNT,
  ITEM_GOLD,
  ITEM_HERO_EXP,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_HJMJ,
  ITEM_HORN,
  ITEM_LINE_REWARD_SCORE,
  ITEM_MOPPINGUP,
  ITEM_RECRUIT_COST,
  ITEM_SKIP_BATTLE,
  ITEM_TOURNAMENT_TICKET_GEM,
  ITEM_TOURNAMENT_TICKET_RUNE,
} = itemIds;

/** Currencies that are only spent here. */
export const STAR_COIN = 1101;
/**
 * Unlike the star coin it gets no line of its own in `worth`: it pays for goods but is not itself
 * on a shelf. To sell or give it at a computed price, add a worth first.
 */
export const ABYSS_COIN = 1102;

/**
 * Item row of a currency. The short icon name is widened to a resource name, 'summon' to
 * 'icon-summon_png', and used for both icon fields.
 */
const currency = (id: number, name: string, icon: string, quality: number, desc: string) => ({
  ...{ id, name, desc, quality, class: 1, icon: `icon-${icon}_png`, mIcon: `icon-${icon}_png` },
});

/** Heroes whom one might buy, by quality; shards of the best ones cost their part. */
const heroWorth: Record<number, number> = { 5: 600, 6: 1200, 7: 2000 };
/**
 * A pair of shard id and worth, ready for `Object.fromEntries`. At 80 shards for a hero that is
 * 2000 / 80 = 25 diamonds a shard. The quality of the hero is not looked at, so the list fed to it
 * should hold heroes of quality 7.
 */
const shardWorth = ({ shard, price }: Whole) => [shard, heroWorth[7] / price] as const;

/** What a thing is worth in diamonds, and in any other currency of a shop. */
const worth: Record<number, number> = {
  [ITEM_HERO_RECRUIT]: 200,
  [ITEM_EQUIP_RECRUIT]: 150,
  [STAR_ORDER]: 200,
  [ITEM_HERO_SOUL]: HOUR_IN_DIAMONDS / 4,
  [ITEM_ARMOR_STUFF]: HOUR_IN_DIAMONDS / 4,
  [ITEM_MOPPINGUP]: 50,
  [ITEM_SKIP_BATTLE]: 10,
  [ITEM_HORN]: 20,
  [STAR_COIN]: 1,
  [ITEM_DIAMOND]: 1,
  [ROULETTE_COIN]: 1,
  [ROULETTE_SCORE]: 0.5,
  [hammerId]: HOUR_IN_DIAMONDS,
  [wineId]: HOUR_IN_DIAMONDS / 5,
  [stakeIds.slip]: 30,
  [stakeIds.cup]: 30,
  [stakeIds.coin]: 30,
  [ITEM_LINE_REWARD_SCORE]: HOUR_IN_DIAMONDS / 10,
  [ITEM_HJMJ]: 30,
  [ITEM_DICE]: 30,
  [ITEM_GEMROULETTECOUNT]: 40,
  [compassTicketId]: 40,
  [globePearlId]: HOUR_IN_DIAMONDS,
  [GOLD_HAMMER]: 15,
  [eggId(3)]: 30,
  [eggId(4)]: 150,
  // twice what a match brings
  [ITEM_TOURNAMENT_TICKET_GEM]: 15,
  [ITEM_TOURNAMENT_TICKET_RUNE]: 15,
  [boxId(2)]: 2 * HOUR_IN_DIAMONDS,
  [boxId(3)]: 120,
  [boxId(5)]: 600,
  [boxId(6)]: 650,
  [runeSandId(1)]: 30,
  [runeSandId(2)]: 80,
  [gemId(1, 2)]: 2 * HOUR_IN_DIAMONDS,
  [gemId(2, 2)]: 2 * HOUR_IN_DIAMONDS,
  ...Object.fromEntries(originals.map(({ id, quality }) => [id, heroWorth[quality] ?? 0])),
  ...Object.fromEntries([zhaoyun, lvbu].map(shardWorth)),
  ...Object.fromEntries(Object.values(guestOrders).map(({ id, diamonds }) => [id, diamonds])),
  ...Object.fromEntries(casketIds.flatMap((tier, i) => tier.map((id) => [id, (i ? 8 : 4) * HOUR_IN_DIAMONDS]))),
};

/**
 * Price of a stack. `part` is the fraction still to be paid, not the part taken off: one
 * ITEM_HERO_RECRUIT at 200 with 0.8 comes to 160. Shops with other currencies take the same number
 * unchanged, so one abyss coin or one point of merit counts as much as one diamond.
 */
export function priceOf([item, count]: ItemCount, part = 1): number {
  // A worth of 0 counts as missing too. Originals whose quality has no line in `heroWorth` get 0
  // above, and so they throw here instead of being offered for nothing.
  if (!worth[item]) throw new Error(`Nobody has said what the thing ${item} is worth`);
  // Rounding comes last, so that fractions add up first: two things worth 0.5 cost 1, while
  // rounding each of them would make it 2.
  return Math.round(worth[item] * count * part);
}

// Dealt to each player

/** Hours of loot at a level, and what they cost. */
const loot = (item: typeof ITEM_GOLD | typeof ITEM_HERO_EXP, level: number, hours: number): ItemCount => [
  item,
  hours * hourly(level)[item === ITEM_GOLD ? 'gold' : 'heroExp'],
];

/**
 * The row still names a currency, so its cost has the same shape as that of goods for sale.
 * `priceOf` is not asked, which lets loot be given although gold and hero experience have no
 * worth. No `stock` is set.
 */
const free = (thing: ItemCount) => ({ cost: [ITEM_DIAMOND, 0] as const, fixReward: [thing] });

/**
 * Row sold for diamonds. `price` is the full price before the discount. The default is evaluated
 * only when the argument is left out, and that matters for loot: gold and hero experience are not
 * in `worth`, so their callers must pass a price or `priceOf` throws.
 */
function sold(thing: ItemCount, stock: number, showDiscount?: number, price = priceOf(thing)) {
  // The discount is taken off here, once, so callers pass the undiscounted price. One boxId(3) at
  // 120 with 0.6 costs 72; without a discount the factor is 1.
  const cost = [ITEM_DIAMOND, Math.round(price * (showDiscount ?? 1))] as const;
  return { cost, fixReward: [thing], stock, showDiscount };
}

/**
 * Row sold for gold. The caller brings the price as a multiple of an hour's gold at the level of
 * the group, because `worth` counts in diamonds and has no rate for gold.
 */
const forGold = (thing: ItemCount, stock: number, gold: number) => ({
  ...{ cost: [ITEM_GOLD, gold] as const, fixReward: [thing], stock },
});

/** One of the free ones and eleven others lie there each time, for players of about this level. */
const daily = (group: number, level: number, gems: number): DealtRow[] =>
  [
    free(loot(ITEM_GOLD, level, 1)),
    free(loot(ITEM_HERO_EXP, level, 1)),
    free([STAR_COIN, 30]),
    sold(loot(ITEM_GOLD, level, 6), 5, 0.8, 6 * HOUR_IN_DIAMONDS),
    sold(loot(ITEM_HERO_EXP, level, 6), 5, 0.75, 6 * HOUR_IN_DIAMONDS),
    sold([ITEM_HERO_RECRUIT, 1], 3, 0.9),
    sold([ITEM_EQUIP_RECRUIT, 1], 3),
    sold([ITEM_HERO_SOUL, 20], 4),
    sold([ITEM_ARMOR_STUFF, 20], 4, 0.8),
    sold([ITEM_MOPPINGUP, 1], 3),
    { ...sold([ITEM_SKIP_BATTLE, 5], 2), adv: true },
    forGold([ITEM_HORN, 1], 5, hourly(level).gold),
    forGold([gemId(1, gems), 2], 3, 4 * hourly(level).gold),
    forGold([gemId(2, gems), 2], 3, 4 * hourly(level).gold),
    sold([boxId(3), 1], 2, 0.6),
    sold([boxId(5), 1], 1, 0.8),
    sold([eggId(3), 1], 5),
    sold([eggId(4), 1], 2),
    forGold([ITEM_RECRUIT_COST, 1], 5, hourly(level).gold),
    forGold([SMITH_ORDER, 1], 5, hourly(level).gold),
  ].map((row, i) => ({ group, id: i + 1, ...row }));

/**
 * Ids follow the position in the list, from 1, so a row put in the middle renumbers those after
 * it. Each costs its full worth in abyss coins: two of runeSandId(1) at 30 make 60, with five in
 * stock. The cast keeps the pairs as tuples; without it they would widen to plain arrays and no
 * longer fit `priceOf`.
 */
const abyss: DealtRow[] = (
  [
    [[ITEM_HERO_RECRUIT, 1], 2],
    [[ITEM_EQUIP_RECRUIT, 1], 2],
    [[ITEM_HERO_SOUL, 40], 3],
    [[ITEM_ARMOR_STUFF, 40], 3],
    [[runeSandId(1), 2], 5],
    [[runeSandId(2), 1], 3],
    [[boxId(3), 1], 2],
    [[boxId(5), 1], 1],
  ] as [ItemCount, number][]
).map(([thing, stock], i) => ({
  ...{ group: 1, id: i + 1, cost: [ABYSS_COIN, priceOf(thing)], fixReward: [thing], stock },
}));

/** Two of them wait for a deed. */
const lucky: DealtRow[] = (
  [
    [[ITEM_HERO_RECRUIT, 1], undefined],
    [[boxId(3), 1], undefined],
    [[ITEM_HERO_SOUL, 40], 1],
    [[boxId(5), 1], 2],
  ] as [ItemCount, number | undefined][]
).map(([thing, taskID], i) => ({
  ...{ group: 1, id: i + 1, cost: [ROULETTE_COIN, priceOf(thing, 0.8)], fixReward: [thing], stock: 1, taskID },
  ...{ hot: i === 3, showDiscount: 0.8 },
}));

// The same for everybody

const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7];

/**
 * Rows for a shop whose goods change with the day. `days` lists the numbers, from 1 to 7, of the
 * days a thing is due, and goes with `loopDay: 7` in the shop's configuration. A thing without
 * `stock` keeps it undefined. The parameter `currency` hides the function of that name inside this
 * one.
 */
const looped = (currency: number, goods: [thing: ItemCount, days: number[], stock?: number][]): LoopRow[] =>
  goods.map(([thing, days, stock], i) => ({
    ...{ id: i + 1, cost: [currency, priceOf(thing)], fixReward: [thing], days, stock },
  }));

/**
 * Six rows are due on every day and the others take turns, so the shelf is never the same length
 * throughout: day 1 has eight rows, day 7 has ten. The two kinds of tournament tickets alone have
 * a stock, two each at 15 coins.
 */
const forStars = looped(STAR_COIN, [
  [[ITEM_HERO_RECRUIT, 1], EVERY_DAY],
  [[ITEM_HERO_SOUL, 20], EVERY_DAY],
  [[ITEM_ARMOR_STUFF, 20], EVERY_DAY],
  [[ITEM_HORN, 1], EVERY_DAY],
  [
    [ITEM_EQUIP_RECRUIT, 1],
    [1, 3, 5, 7],
  ],
  [
    [boxId(2), 1],
    [2, 4, 6],
  ],
  [
    [boxId(3), 1],
    [1, 4, 7],
  ],
  [
    [runeSandId(1), 1],
    [2, 5],
  ],
  [
    [runeSandId(2), 1],
    [3, 6],
  ],
  [[boxId(5), 1], [7]],
  [
    [STAR_ORDER, 1],
    [6, 7],
  ],
  [[ITEM_TOURNAMENT_TICKET_GEM, 1], EVERY_DAY, 2],
  [[ITEM_TOURNAMENT_TICKET_RUNE, 1], EVERY_DAY, 2],
]);

/**
 * The same things cost the same numbers here as for star coins, but more of them carry a stock.
 * The dearest, boxId(5), costs 600, has a stock of one and is due on days 6 and 7.
 */
const forMerit = looped(ITEM_EXPLOIT, [
  [[ITEM_HERO_RECRUIT, 1], EVERY_DAY, 5],
  [[ITEM_EQUIP_RECRUIT, 1], EVERY_DAY, 5],
  [[ITEM_HERO_SOUL, 20], EVERY_DAY],
  [[ITEM_ARMOR_STUFF, 20], EVERY_DAY],
  [[runeSandId(2), 1], [1, 3, 5, 7], 10],
  [[boxId(5), 1], [6, 7], 1],
]);

/**
 * The second number is the level a row asks for, not a stock as in the abyss list; these rows set
 * no stock at all. The discount is already inside the cost, since it goes to `priceOf` as `part`:
 * boxId(5) costs 600 * 0.8 = 480. Where it is left out, `priceOf` falls back to 1.
 */
const forGuilds: ArmyRow[] = (
  [
    [[ITEM_HERO_SOUL, 20], 1],
    [[ITEM_ARMOR_STUFF, 20], 1],
    [[ITEM_HORN, 1], 2],
    [[ITEM_HERO_RECRUIT, 1], 3, 0.9],
    [[ITEM_EQUIP_RECRUIT, 1], 4, 0.9],
    [[boxId(3), 1], 5],
    [[runeSandId(2), 1], 7],
    [[boxId(5), 1], 10, 0.8],
  ] as [ItemCount, number, number?][]
).map(([thing, level, showDiscount], i) => ({
  ...{ id: i + 1, cost: [ITEM_CORPSCONTRI, priceOf(thing, showDiscount)], fixReward: [thing], level, showDiscount },
}));

/** Three tenths of what is inside, once in a life. */
const GIFT = 0.3;
/**
 * One gift for each tenth level. The counts of the things grow with the position, the amounts of
 * loot with the level itself.
 */
const gifts: LevelGiftRow[] = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100].map((level, i) => {
  // These go through `priceOf` below, so whatever is added here needs a line in `worth`.
  const things: ItemCount[] = [
    [ITEM_HERO_RECRUIT, i + 1],
    [STAR_COIN, 50 * (i + 1)],
  ];
  // Kept apart from `things` because gold and hero experience have no worth and would make
  // `priceOf` throw.
  const rest = [loot(ITEM_GOLD, level, 4), loot(ITEM_HERO_EXP, level, 4)];
  // The sum starts at eight hours, which stand for the four of gold and four of experience in
  // `rest`; change both together. At level 30 the things add 3 * 200 + 150 = 750 to that.
  const full = things.reduce((sum, thing) => sum + priceOf(thing), 8 * HOUR_IN_DIAMONDS);
  // The whole bundle is discounted and then rounded once, so level 30 costs three tenths of 750
  // diamonds and eight hours.
  const cost = [ITEM_DIAMOND, Math.round(full * GIFT)] as const;
  // `showDiscount` repeats the factor already inside the cost. Both must come from `GIFT`, or the
  // discount shown would not fit the price.
  return { id: i + 1, level, cost, fixReward: [...things, ...rest], showDiscount: GIFT };
});

/**
 * Prices in diamonds from cheap to dear, 240 for all five. The shops with ids 1 and 5 share the
 * list, so a change touches both.
 */
const REFRESHES = [20, 20, 50, 50, 100] as const;

const words = {
  lbAdvFree: '免费',
  lbAutoRefreshTime: '{0}后上新',
  lbBuyTimesLimit: '限购{0}次',
  lbRefreshTimes: '刷新 {0}/{1}',
  lbShopRefreshCost: '花费{0}更换货物？',
  lbShopRefreshTimes: '今日已更换{0}次',
  lbShopCorpsLv: '军团{0}级',
  lbShopLvGift: '{0}级礼包',
  lbStorePrevLevel: '{0}级可购',
  lbHasCount: '拥有 {0}',
  buyItemNotice: '本次购得',
  lbSoldOut: '售罄',
  toastSoldOut: '已经卖完了',
  toastQuestUnDone: '任务还没有完成',
};

/**
 * The `shop` of a configuration row must equal the name of the table that holds its goods, such as
 * 'starCoinShop'. The three groups of the daily shop are made for levels 20, 45 and 80, with gems
 * of 1, 3 and 5. The `taskID` values 1 and 2 on the lucky shelf correspond to the `questShop` rows
 * for 10 and 50 turns, so those ids must move together.
 */
export default [
  table('shopConfig', [
    {
      ...{ id: 1, shop: 'newacerShop', type: 1, order: 1, icon: 'shop_daily', skinState: 'diamond' },
      ...{ shopItem: [ITEM_DIAMOND], refreshCost: [ITEM_DIAMOND, REFRESHES] },
      refreshTime: [
        [0, 0],
        [12, 0],
      ],
    },
    {
      ...{ id: 2, shop: 'starCoinShop', type: 1, order: 2, icon: 'shop_stars', skinState: 'listed' },
      ...{ shopItem: [STAR_COIN], refreshTime: [[0, 0]], loopDay: 7 },
    },
    {
      ...{ id: 3, shop: 'armyShop', type: 1, order: 3, icon: 'shop_guild', skinState: 'vipLv', lock: 7 },
      ...{ shopItem: [ITEM_CORPSCONTRI] },
    },
    {
      ...{ id: 4, shop: 'battlefieldShop', type: 1, order: 4, icon: 'shop_war', skinState: 'listed', lock: 41 },
      ...{ shopItem: [ITEM_EXPLOIT], refreshTime: [[0, 0]], loopDay: 7 },
    },
    {
      ...{ id: 5, shop: 'abyssDungeonShop', type: 1, order: 5, icon: 'shop_abyss', skinState: 'diamond', lock: 42 },
      ...{ shopItem: [ABYSS_COIN], refreshCost: [ITEM_DIAMOND, REFRESHES], refreshTime: [[0, 0]] },
    },
    { id: 6, shop: 'lucky1Shop', type: 2, order: 1, shopItem: [ROULETTE_COIN], refreshTime: [[0, 0]] },
  ]),
  grouped('newacerShop', { 1: daily(1, 20, 1), 2: daily(2, 45, 3), 3: daily(3, 80, 5) }),
  grouped('abyssDungeonShop', { 1: abyss }),
  grouped('lucky1Shop', { 1: lucky }),
  table('questShop', [
    { id: 1, desc: '{401|累计转动10次', showProgress: true, count: 10 },
    { id: 2, desc: '{401|累计转动50次', showProgress: true, count: 50 },
  ]),
  table('starCoinShop', forStars),
  table('battlefieldShop', forMerit),
  table('armyShop', forGuilds),
  table('levelShop2', gifts),
  table('item', [
    currency(STAR_COIN, '星辉币', 'summon', 5, '星光凝成的钱币，可在集市的星辉铺里使用。'),
    {
      ...currency(ABYSS_COIN, '深渊晶', 'gem-amethyst', 5, '深渊中拾得的晶石，可在集市的深渊铺里使用。'),
      from: [go.abyss],
    },
    { ...currency(ITEM_EXPLOIT, '战功', 'honour', 4, '沙场上立下的功劳，可在集市的战功铺里使用。'), from: [go.war] },
  ]),
  texts(words),
  table('msg', [
    toast(351, '今日的刷新次数已用完'),
    box(405, '今日的刷新次数已用完。升至至尊{0}，每日可多刷新几次。', { LBYES: '充值', LBNO: '取消' }),
    toast(4015, '{0}不足，买不了这么多'),
    toast(4016, '超过限购次数'),
    toast(21850, '主题礼包已经下架'),
    toast(24010, '请先加入一个军团'),
    toast(30010, '请输入整数'),
    toast(30023, '军团等级不足'),
  ]),
  table('const', { SHOP_8STAR_HERO_SHOW_DAY: { value: 7 } }),
];
