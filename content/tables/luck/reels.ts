/** A gate with three doors: who of the sworn brothers, ministers and rivals meet in one line, multiply the prize. */
import '#festivals/reels/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { heroNamed } from '../cast.ts';
import { boxId, reelsId, stakeIds } from '../ids.ts';
import { priceOf, STAR_COIN } from '../shops.ts';
import { CHAT_AND_BANNER, named } from '../social/banners.ts';
import { grouped, table, texts } from '../table.ts';
import { ticket } from './ticket.ts';

/**
 * Builds the tables for a slot game in which three heroes form one line and the trio decides the
 * multiplier. The trios in `meetings` and `others` become one weighted list under `reelsId`, with
 * heroes looked up by name. A pull consumes one `stakeIds.cup`, which `ticket` defines as an item.
 * `ITEM_LINE_REWARD_SCORE` ties the game to its shop: it is defined here as an item and is the
 * currency in which `goods` are priced.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_LINE_REWARD_SCORE, ITEM_MOPPINGUP } =
  itemIds;

/** Who belongs together. Chances are in per cent, and with the other lines they add up to a hundred. */
const meetings: [heroes: string, double: number, weight: number][] = [
  ['liubei guanyu zhangfei', 50, 0.4],
  ['sunquan zhouyu luxun', 20, 1.6],
  ['caocao simayi guojia', 10, 4],
  ['lvbu diaochan dongzhuo', 5, 9],
  ['zhugeliang pangtong jiangwei', 2, 20],
];

/** Most of them lack only one. */
const others = [
  'liubei guanyu caocao',
  'lvbu guanyu zhangfei',
  'liubei zhaoyun zhangfei',
  'sunquan zhouyu huanggai',
  'sunce zhouyu luxun',
  'caocao simayi xuchu',
  'dianwei simayi guojia',
  'lvbu diaochan zhangliao',
  'yuanshao diaochan dongzhuo',
  'zhugeliang pangtong machao',
  'zhugeliang huangzhong jiangwei',
  'zhenji xiaoqiao sunshangxiang',
  'zuoci huatuo zhangjiao',
];
/**
 * Thirteen lines at 5 make 65, and the five meetings make 35, which gives the hundred. A
 * fourteenth line here would bring the sum to 105, so this number or the weights above must change
 * with the list.
 */
const OTHERS_WEIGHT = 5;

/**
 * Splits on single spaces and takes exactly three names, in the order written. A fourth name would
 * be dropped without a word, and a missing one would leave its field undefined.
 */
const lineOf = (heroes: string) => {
  const [heroIds1, heroIds2, heroIds3] = heroes.split(' ').map((hero) => heroNamed(hero));
  return { heroIds1, heroIds2, heroIds3 };
};

/** What a line brings, before it is multiplied. */
export const reelPrizes: readonly ItemCount[] = [
  [ITEM_DIAMOND, 10],
  [ITEM_HERO_SOUL, 2],
  [ITEM_ARMOR_STUFF, 2],
  [STAR_COIN, 10],
];

/** The butcher takes a point for each pull. */
const goods: [thing: ItemCount, times: number][] = [
  [[ITEM_HERO_RECRUIT, 1], 2],
  [[boxId(3), 1], 3],
  [[ITEM_MOPPINGUP, 1], 5],
  [[ITEM_HERO_SOUL, 4], 10],
  [[ITEM_ARMOR_STUFF, 4], 10],
];

/**
 * Ids follow position: meetings get 1 to 5 and the others 6 to 18, so inserting a line renumbers
 * those after it. Shop prices are the worth of the thing divided by the worth of ten points,
 * rounded, then times ten: a ratio of 3.4 costs 30 points, and a ratio under 0.5 would cost
 * nothing.
 */
export default [
  table('activity', [
    {
      ...{ id: reelsId, clientType: 'tiger', name: '桃园聚义', runs: week(4), clientRes: ['reels_title_png'] },
      customCfg: { dropConsumeItem: stakeIds.cup, dropConsumeCount: 1, desc: 'ruleReels', recruitId: 'Reels' },
    },
  ]),
  grouped('actSlotLoot', {
    [reelsId]: [
      ...meetings.map(([heroes, double, weight]) => ({ ...lineOf(heroes), double, weight, isShow: true })),
      ...others.map((heroes) => ({ ...lineOf(heroes), double: 1, weight: OTHERS_WEIGHT })),
    ].map((line, i) => ({ id: i + 1, ...line })),
  }),
  grouped('slotShopActivity', {
    [reelsId]: goods.map(([thing, times], i) => ({
      ...{ id: i + 1, data: reelsId, reward: [thing], times },
      price: [[ITEM_LINE_REWARD_SCORE, Math.round(priceOf(thing) / priceOf([ITEM_LINE_REWARD_SCORE, 10])) * 10]],
    })),
  }),
  ticket(stakeIds.cup, '结义酒', 'potion', '敬桃园兄弟一杯，三扇门便为你转动。'),
  table('item', [
    {
      ...{
        id: ITEM_LINE_REWARD_SCORE,
        name: '桃园积分',
        class: 1,
        quality: 4,
        desc: '每拉一次得一分，可在燕人酒肆换礼。',
      },
      ...{ icon: 'icon-honour_png', mIcon: 'icon-honour_png' },
    },
  ]),
  table('str', [
    // name, times, thing, count
    {
      ...{ ID: 'actSlotLootBroadcost', TEXT: `${named(0)}在桃园聚义拉出{1}倍，得{2@item}×{3}！` },
      ...{ broadcast: CHAT_AND_BANNER, level: 5 },
    },
  ]),
  texts({
    actSlotLootBroadcostPanel: '{0} 拉出{1}倍，得{2}×{3}',
    recruitActivityLogTextReels: '{0}拉出{1}倍，得{2}×{3}',
    lbLineReward10: '共{0}倍，最高{1}倍',
    ruleReels: `每拉一次，三扇门后各现一位武将。志同道合的三人相逢，奖励按倍数增加；其余为一倍。
每日送一杯结义酒，其余可用元宝购买。
每拉一次另得1积分，可在燕人酒肆换礼。`,
  }),
];
