/** Matches on the lantern bridge: who wins moves along a track of gifts, and brings lantern coins to the shop. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { boxId, lanternCoinId, lanternMatchIds, runeSandId } from './ids.ts';
import { thanks } from './packagePrices.ts';
import { priceOf } from './shops.ts';
import { grouped, table, texts, toast } from './table.ts';

/**
 * Turns a ladder of wins and a list of wares into rows for two linked activities, the match and
 * its market. The ladder gives the gifts on the track, some for wins alone and some for wins
 * together with recharging, while the wares are priced in the lantern coin, which is defined here
 * as an item too. Row ids come from places in the arrays, so a row put in between renumbers those
 * after it.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_SKIP_BATTLE } = itemIds;
/**
 * The match points to the shop through relateActs, and each id also keys its own group of rows
 * below.
 */
const { match, shop } = lanternMatchIds;

/**
 * The yuan are running totals, asked for in addition to the wins. paidGifts values a step by its
 * difference from the one before, so yuan must rise down the list: the first step counts 6 - 0,
 * the second 30 - 6 = 24.
 */
interface Step {
  wins: number;
  free: ItemCount;
  yuan: number;
  /** beside diamonds */
  thing: ItemCount;
}

/** Who never lights his lanterns again gets about half-way. */
const steps: Step[] = [
  { wins: 1, free: [ITEM_DIAMOND, 20], yuan: 6, thing: [ITEM_HERO_SOUL, 4] },
  { wins: 3, free: [ITEM_HERO_SOUL, 5], yuan: 30, thing: [boxId(2), 2] },
  { wins: 5, free: [boxId(2), 1], yuan: 68, thing: [runeSandId(1), 5] },
  { wins: 8, free: [ITEM_DIAMOND, 60], yuan: 98, thing: [boxId(3), 1] },
  { wins: 12, free: [boxId(3), 1], yuan: 198, thing: [ITEM_HERO_RECRUIT, 2] },
  { wins: 16, free: [ITEM_HERO_RECRUIT, 1], yuan: 328, thing: [ITEM_HERO_RECRUIT, 3] },
];

/** Each sum pays for what it takes beyond the one before. */
const paidGifts = ({ yuan, thing }: Step, i: number): ItemCount[] => thanks(yuan - (steps[i - 1]?.yuan ?? 0), thing);

/** A victory brings fifteen coins: a dozen of them buy the first one. */
const goods: [thing: ItemCount, times: number][] = [
  [[ITEM_HERO_RECRUIT, 1], 1],
  [[boxId(3), 1], 2],
  [[runeSandId(2), 1], 3],
  [[ITEM_HERO_SOUL, 5], 5],
  [[ITEM_ARMOR_STUFF, 5], 5],
  [[ITEM_SKIP_BATTLE, 2], 5],
];
/**
 * Handed to priceOf for every ware. The level shop takes that function's result as diamonds; here
 * the same figure is a number of coins, with no conversion between the two.
 */
const DISCOUNT = 0.9;

/**
 * The rule text promises two more days of market after the matches, so a change of either run must
 * be carried into it. In the midway state three wins reach the free gifts of steps 1 and 2, and 6
 * yuan reach the paid gift of step 1 only.
 */
export default [
  table('activity', [
    {
      ...{ id: match, clientType: 'lanternFestivalHegemony', name: '灯桥会', runs: { ...week(2, 1, 5), shows: 2 } },
      ...{ relateActs: [shop], customCfg: { resetCost: [ITEM_DIAMOND, [100, 120, 145, 175, 210]] } },
      midway: { winNum: 3, loseNum: 1, chargeNum: 6, freeClaimd: { 1: 1 } },
    },
    { id: shop, clientType: 'exchangeHero', name: '灯市', runs: week(2), customCfg: { costId: lanternCoinId } },
  ]),
  grouped('lanternFestivalHegemony', {
    [match]: steps.map((step, i) => ({
      ...{ id: i + 1, actId: match, winNum: step.wins, rechargeNum: step.yuan },
      ...{ freeReward: [step.free], rechargeReward: paidGifts(step, i) },
    })),
  }),
  grouped('actExchangeHero', {
    [shop]: goods.map(([thing, times], i) => ({
      ...{ id: i + 1, actId: shop, times, fixedReward: [thing] },
      cost: [[lanternCoinId, priceOf(thing, DISCOUNT)]],
    })),
  }),
  table('item', [
    {
      ...{ id: lanternCoinId, name: '花灯币', class: 1, quality: 5, desc: '灯桥会上赢来的灯币，可在灯市里换礼物。' },
      ...{ icon: 'icon-lantern_png', mIcon: 'icon-lantern_png' },
    },
  ]),
  table('const', { HEGEMONY_MATCH_TIME: { value: [5, 10] } }),
  texts({
    lbWinNum: '已胜{0}场',
    lbWinNum1: '再胜{0}场',
    exchangeTime: '兑换剩余{0}',
    lbLfHegemonyTx1: '胜{0}场可领',
    lbLfHegemonyTx2: '胜{0}场，并累计充值{1}元可领',
    lanternHegemonyRule:
      '在灯桥上与其他主公切磋。每胜一场，灯路向前一步，路上的礼物可以领取；累计充值到数，另有一份。\n每败一场熄一盏灯，三盏全熄便不能再战；花费元宝可以重新点亮。\n切磋结束后，灯市再开两日。',
  }),
  table('msg', [
    toast(32330, '三盏灯都还亮着'),
    toast(32331, '三盏灯都已熄灭，请先重燃'),
    toast(32332, '切磋已经结束，灯市还开着'),
    toast(21951, '找到对手了'),
  ]),
];
