/** Funds: a little money that comes back many times over, as long as the player gets on. */
import { itemIds } from '#framework/def/items';
import type { Milestone, RebateRow } from '#shop/funds/records';
import type { ItemCount } from '#ui/rows/items';
import { boxId } from './ids.ts';
import { payRow } from './payRow.ts';
import { grouped, table, texts } from './table.ts';

const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;
const MONTH_CARD = 14;

/** The type of their rows in "pay": which fund is bought says the order. */
const FUND = 3;

const [CHEAP, MIDDLE, DEAR] = [41, 42, 43];
const [RISE, PEAK] = [44, 45];
const [STAGE_PLAN, LEVEL_PLAN] = [46, 47];

/** What is free: by turns something for heroes, for the purse, for summoning. */
const gift = (i: number): ItemCount[] => {
  const size = 1 + Math.floor(i / 3);
  const things: ItemCount[] = [
    [boxId(1), size],
    [ITEM_HERO_RECRUIT, Math.ceil(size / 2)],
    [ITEM_HERO_SOUL, 10 * size],
  ];
  return [things[i % things.length]];
};
const diamonds = (count: number): ItemCount[] => [[ITEM_DIAMOND, count]];

interface Step {
  grade: number;
  /** at which stages or levels, and how many diamonds each of them puts in store */
  at: number[];
  stored: number[];
  rids?: number[];
  svip?: number;
  card?: number;
}

const ladder = (steps: Step[]): RebateRow[] =>
  steps
    .flatMap(({ at, stored, ...grade }) => at.map((cnt, i) => ({ cnt, high: diamonds(stored[i]), ...grade })))
    .map((row, i) => ({ id: i + 1, low: gift(i), storeId: ITEM_DIAMOND, ...row }));

/** Four to five times what a fund costs. */
const rebates = {
  1: ladder([
    { grade: 1, at: [10, 20, 30, 40, 50], stored: [150, 200, 300, 350, 500], rids: [CHEAP] },
    { grade: 2, at: [65, 80, 95, 110, 130, 150], stored: [300, 400, 500, 500, 600, 700], rids: [MIDDLE] },
    {
      ...{ grade: 3, svip: 4, rids: [DEAR] },
      ...{ at: [175, 200, 230, 260, 290, 320], stored: [700, 800, 900, 1000, 1100, 1500] },
    },
  ]),
  2: ladder([
    // a taste of it
    { grade: 1, at: [10, 15, 20, 25], stored: [20, 30, 50, 100] },
    { grade: 2, at: [30, 35, 40, 45, 50], stored: [200, 250, 300, 350, 400], rids: [RISE] },
    {
      ...{ grade: 3, card: MONTH_CARD, rids: [PEAK] },
      ...{ at: [55, 60, 65, 70, 80, 90], stored: [500, 600, 700, 800, 900, 1000] },
    },
  ]),
};

const plan = (at: number[], rewardOf: (i: number) => Pick<Milestone, 'low' | 'high'>): Milestone[] =>
  at.map((cnt, i) => ({ id: i + 1, cnt, ...rewardOf(i) }));

const tiers = [
  { at: [10, 15, 20, 25, 30, 35, 40], paid: 500, vip: 1 },
  { at: [25, 30, 35, 40, 45, 50, 55, 60], paid: 1000, vip: 3 },
  { at: [45, 50, 55, 60, 65, 70, 80, 90], paid: 2000, vip: 6 },
];
/** Three times the price in all, a little more each time. */
const growth = tiers.flatMap(({ at, paid }, tier) => {
  const share = (6 * paid) / (at.length * (at.length + 1));
  return at.map((count, i) => ({
    id: 100 * (tier + 1) + i + 1,
    sid: tier + 1,
    count,
    fixedReward: diamonds(10 * Math.round((share * (i + 1)) / 10)),
  }));
});

export default [
  grouped('pay', {
    default: [
      payRow(CHEAP, FUND, 30),
      payRow(MIDDLE, FUND, 68),
      payRow(DEAR, FUND, 128),
      payRow(RISE, FUND, 30),
      payRow(PEAK, FUND, 98),
      payRow(STAGE_PLAN, FUND, 68),
      payRow(LEVEL_PLAN, FUND, 98),
    ],
  }),
  grouped('fundRebate', rebates),
  grouped('balancePlan', {
    1: plan([5, 15, 25, 40, 55, 70, 90, 110, 140, 170, 210, 260], (i) => ({
      low: gift(i),
      high: diamonds(120 + 40 * i),
    })),
    2: plan([10, 20, 25, 30, 35, 40, 45, 50, 55, 60, 70, 80], (i) => ({
      high: [...diamonds(180 + 50 * i), [ITEM_HERO_RECRUIT, 1 + Math.floor(i / 4)], [boxId(1), 2 + i]],
    })),
  }),
  table('growth_plan', growth),
  table('const', {
    GROWTH_PLAN: { value: tiers.map(({ vip, paid }, i) => [vip, i + 1, paid]) },
    BALANCE_PLAN_1: { value: [STAGE_PLAN] },
    BALANCE_PLAN_2: { value: [LEVEL_PLAN] },
  }),
  texts({
    lbStageUp2n: '通关至第{0}关',
    lbLevelUp2n: '升至{0}级',
    lbPleaseBuyXx: '需先拥有{0}',
    lbAllClaimed: '已全部领取',
    lbGrowFundLevel: '升至{0}级',
    lbCommonBuy: '购买',
    lbBuyFundNotice1: '每过一处险关，便有元宝入库',
    lbBuyFundNotice2: '主公高升，元宝源源不断',
    stageFundRule:
      '通过标明的关卡，即可领取免费奖励。\n购买征途基金后，还可领取基金奖励，已通过的关卡立即可领。\n基金只需购买一次，长期有效。',
    growFundNewRule: '购买成长基金后，主公每到一个标明的等级，即可领取奖励。\n已达到的等级立即可领，基金长期有效。',
    stageFundRule_2:
      '每通过一个标明的关卡，可领取免费奖励，同时有元宝存入宝库。\n一档关卡全部领取后，购买该档，即可取出存入的全部元宝。\n每档只需购买一次。',
    growFundNewRule_2:
      '主公每到一个标明的等级，可领取免费奖励，同时有元宝存入宝库。\n一档等级全部领取后，即可取出存入的全部元宝。首档免费，其余各档购买后取出。',
  }),
];
