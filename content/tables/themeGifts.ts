/**
 * Gifts of a theme, for money and for diamonds. Those in the hub of the offers and in the market change each day, for three
 * days a week; those for growth are there in a realm's second week.
 */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ThemeGiftRow } from '#shop/store/gifts';
import type { ItemCount } from '#ui/rows/items';
import { days, eachWeek } from './calendar.ts';
import { entry } from './doors.ts';
import { boxId, gemId, runeSandId, themeIds } from './ids.ts';
import { filled, payFor } from './packagePrices.ts';
import { priceOf } from './shops.ts';
import { grouped, type TableSource, table, texts, toast } from './table.ts';

/**
 * Turns gifts written by hand into rows of themeGift. Builders price one gift each, for money or
 * for diamonds; sets then give the gifts their days, and one function flattens the sets, numbers
 * the gifts and groups them under the id of their activity. The order within the lists is
 * therefore part of the data, since an id is nothing but a position. The export joins the
 * activities and their rows through the same ids, while the race's gifts take the same path under
 * an id that the caller brings.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

/**
 * The id and the activity are left out because only the flattened list knows them; a gift written
 * here cannot choose its own.
 */
type Gift = Omit<ThemeGiftRow, 'id' | 'data'>;
/**
 * Taken from payFor itself, so that the sums allowed here follow those it accepts.
 */
type Yuan = Parameters<typeof payFor>[0];

/** What is painted on its screen. */
type Theme = 'arms' | 'books' | 'horses' | 'jewels';

/**
 * The same sum goes to the contents and to the payment, so the two cannot drift apart. Both costs
 * stay empty because nothing is paid in items.
 */
export const forMoney = (title: string, yuan: Yuan, ...things: ItemCount[]): Gift => ({
  ...{ title, sort: 3, reward: filled(yuan, ...things), rids: [payFor(yuan)], cost: [], originCost: [] },
});
/**
 * The things set the price: the full worth is shown as the original cost, and the part of it is
 * what is paid. Things worth 500 at a part of 0.6 would cost 300.
 */
export const forDiamonds = (title: string, part: number, ...reward: ItemCount[]): Gift => {
  // An added thing raises both prices, as both come from this sum; without things it is 0.
  const worth = reward.reduce((sum, thing) => sum + priceOf(thing), 0);
  // A part is a fraction, so the product is rounded to whole diamonds; below a half it would
  // become 0.
  const cost = [[ITEM_DIAMOND, Math.round(worth * part)]] as const;
  return { title, sort: 3, reward, cost, originCost: [[ITEM_DIAMOND, worth]] };
};
/**
 * The new fields stand after the copied gift, since sort has to replace the 3 that both builders
 * set.
 */
export const painted = (theme: Theme, gift: Gift): Gift => ({ ...gift, sort: 1, bg: `event-theme-${theme}` });

/** Their ids count through all days, so that nobody gets something else than he saw at midnight. */
export const gifts = (activity: number, ...sets: { from: number; to?: number; gifts: Gift[] }[]): TableSource =>
  grouped('themeGift', {
    [activity]: sets
      .flatMap(({ from: begin, to: end = begin, gifts }) => gifts.map((gift) => ({ begin, end, ...gift })))
      .map((gift, i) => ({ id: i + 1, data: activity, ...gift })),
  });

/**
 * One list for each day, the first for day 1. With three gifts a day the ids are 1 to 3, 4 to 6
 * and 7 to 9, so a gift added to an early day moves the ids of all later ones.
 */
const inHub: Gift[][] = [
  [
    painted('arms', forMoney('神兵礼', 68, [ITEM_EQUIP_RECRUIT, 5], [boxId(3), 4], [ITEM_ARMOR_STUFF, 60])),
    forMoney('铁匠一担', 12, [ITEM_EQUIP_RECRUIT, 1], [ITEM_ARMOR_STUFF, 20]),
    forDiamonds('百炼小匣', 0.6, [ITEM_EQUIP_RECRUIT, 1], [ITEM_ARMOR_STUFF, 16]),
  ],
  [
    painted('books', forMoney('兵书礼', 68, [ITEM_HERO_RECRUIT, 5], [boxId(2), 8], [ITEM_HERO_SOUL, 60])),
    forMoney('夜读一灯', 12, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]),
    forDiamonds('残卷小匣', 0.6, [boxId(2), 4], [ITEM_HERO_SOUL, 16]),
  ],
  [
    painted('jewels', forMoney('珠玉礼', 98, [gemId(1, 2), 14], [gemId(2, 2), 14], [ITEM_HERO_RECRUIT, 4])),
    forMoney('玉匠一担', 18, [gemId(1, 2), 4], [gemId(2, 2), 4]),
    forDiamonds('灵砂小匣', 0.6, [runeSandId(1), 6], [runeSandId(2), 1]),
  ],
];

/**
 * Numbered from 1 again, apart from the hub, because ids count within an activity.
 */
const inMarket: Gift[][] = [
  [
    forDiamonds('行军三宝', 0.7, [ITEM_MOPPINGUP, 2], [ITEM_HERO_SOUL, 8], [ITEM_ARMOR_STUFF, 8]),
    forDiamonds('求贤帖', 0.8, [ITEM_HERO_RECRUIT, 1]),
    forDiamonds('军械一车', 0.6, [boxId(3), 3], [ITEM_ARMOR_STUFF, 16]),
  ],
  [
    forDiamonds('夜读三宝', 0.7, [boxId(2), 2], [ITEM_HERO_SOUL, 8], [ITEM_MOPPINGUP, 1]),
    forDiamonds('铸剑帖', 0.8, [ITEM_EQUIP_RECRUIT, 1]),
    forDiamonds('魂玉一匣', 0.6, [ITEM_HERO_SOUL, 48]),
  ],
  [
    forDiamonds('远行三宝', 0.7, [ITEM_MOPPINGUP, 2], [boxId(2), 1], [ITEM_ARMOR_STUFF, 8]),
    forDiamonds('双贤帖', 0.7, [ITEM_HERO_RECRUIT, 2]),
    forDiamonds('求贤一匣', 0.8, [boxId(5), 1]),
  ],
];

/**
 * The days count from the start of the activity, which runs on days 8 to 14: the first set covers
 * days 8 to 10, the second days 11 to 14, with no gap between them.
 */
const growth = [
  {
    ...{ from: 1, to: 3 },
    gifts: [
      painted('horses', forMoney('初露锋芒', 30, [ITEM_HERO_RECRUIT, 2], [boxId(2), 4])),
      forMoney('添灯一盏', 6, [boxId(2), 1], [ITEM_HERO_SOUL, 8]),
      forDiamonds('日进一步', 0.5, [ITEM_HERO_SOUL, 16], [ITEM_MOPPINGUP, 1]),
    ],
  },
  {
    ...{ from: 4, to: 7 },
    gifts: [
      painted('arms', forMoney('独当一面', 68, [ITEM_HERO_RECRUIT, 4], [ITEM_EQUIP_RECRUIT, 3], [boxId(3), 3])),
      forMoney('添马一匹', 12, [ITEM_EQUIP_RECRUIT, 1], [ITEM_ARMOR_STUFF, 20]),
      forDiamonds('更进一步', 0.5, [boxId(2), 4], [ITEM_ARMOR_STUFF, 16]),
    ],
  },
];

/** What the race's days have beside their board. */
export const giftsAt = (activity: number, [thing, count]: ItemCount): TableSource =>
  gifts(activity, {
    from: 1,
    to: 7,
    gifts: [
      painted('horses', forMoney('当日头彩', 30, [thing, count], [boxId(2), 4])),
      forMoney('当日好礼', 6, [ITEM_HERO_SOUL, 8], [boxId(2), 1]),
      { ...forDiamonds('当日小礼', 0.6, [ITEM_HERO_SOUL, 8], [ITEM_MOPPINGUP, 1]), count: 2 },
    ],
  });

/**
 * Without an end a set lasts only the day it begins: the second list becomes from 2, and so begin
 * 2 and end 2.
 */
const daily = (all: readonly Gift[][]) => all.map((gifts, i) => ({ from: i + 1, gifts }));

/**
 * An activity and its gifts must name the same id, or the rows are grouped where their activity
 * does not look.
 */
export default [
  table('activity', [
    { id: themeIds.hub, clientType: 'themeGiftCoceral', name: '主题礼包', runs: eachWeek(5, 7) },
    { id: themeIds.market, clientType: 'themeGiftShop', name: '主题礼包', runs: eachWeek(5, 7) },
    { id: themeIds.growth, clientType: 'themeGiftGrow', name: '成长礼', runs: days(8, 14) },
  ]),
  gifts(themeIds.hub, ...daily(inHub)),
  gifts(themeIds.market, ...daily(inMarket)),
  gifts(themeIds.growth, ...growth),
  entry('dailyTrading', {
    ...{ id: 6, order: 6, icon: 'hub_theme', event: 'themeGiftCoceral', open: 'themeGiftCoceral' },
  }),
  entry('topMain2', {
    ...{ id: 4, order: 3, icon: 'entry_theme', event: def.OPEN_THEME_GIFT, open: 'themeGift' },
    ...{ exOpen: 'timeLimitTotal' },
  }),
  texts({
    lbBuyLimit1: '限购{0}/{1}',
    lbThemeGiftRule:
      '每逢一周的后三天，商会与集市各摆出一套主题礼包，每日一换。\n商会的多以充值购买，集市的皆以元宝购买；过了子时便撤下。',
  }),
  table('msg', [toast(21851, '主题礼包已经撤下')]),
];
