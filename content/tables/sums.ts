/** Offers for the sum of what is paid: their ladders, and when they run. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { offers } from './events.ts';
import { boxId, boxRewardId, casketIds, gemId, sumIds } from './ids.ts';
import { thanks } from './packagePrices.ts';
import { table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;

/** Sums that reach a step, and things that it brings: diamonds fill it up. */
type Ladder = readonly [yuan: number, ...things: ItemCount[]][];

const steps = (ladder: Ladder) =>
  ladder.map(([charge, ...things], i) => ({ charge, rewards: thanks(charge - (ladder[i - 1]?.[0] ?? 0), ...things) }));

const ship = steps([
  [6, [ITEM_HERO_SOUL, 4]],
  [30, [boxId(3), 1]],
  [98, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]],
  [198, [ITEM_EQUIP_RECRUIT, 2], [ITEM_ARMOR_STUFF, 16]],
  [328, [ITEM_HERO_RECRUIT, 2], [boxId(2), 3]],
  [648, [boxId(5), 1], [ITEM_HERO_RECRUIT, 3]],
]);

/** Each tier has a rank, in which its best gift mounts the boards. */
const altar: readonly [icon: string, ...Ladder[number]][] = [
  ['icon-soul', 6, [ITEM_HERO_SOUL, 4]],
  ['icon-chest-2', 30, [boxId(3), 1]],
  ['icon-ticket', 98, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]],
  ['icon-armour', 198, [ITEM_EQUIP_RECRUIT, 2], [ITEM_ARMOR_STUFF, 16]],
  ['head-lvmeng', 328, [heroNamed('lvmeng'), 1]],
  ['head-luxun', 648, [heroNamed('luxun'), 1], [ITEM_HERO_RECRUIT, 1]],
];

const woodenOx = steps([
  [30, [boxId(3), 1]],
  [98, [ITEM_HERO_RECRUIT, 1], [ITEM_MOPPINGUP, 2]],
  [198, [ITEM_EQUIP_RECRUIT, 2], [ITEM_HERO_SOUL, 16]],
  [328, [ITEM_HERO_RECRUIT, 2], [boxId(3), 2]],
  [648, [boxId(5), 1], [ITEM_HERO_RECRUIT, 3]],
]);

/** Three a day, the last one in his hut. */
const VISITS = ['一顾', '二顾', '三顾'];
const VISIT_DAYS = 7;
const visit = steps([
  [6, [ITEM_HERO_SOUL, 4]],
  [30, [boxId(3), 1]],
  [98, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]],
]);

// Jewels in their caskets

const casket = (tier: number, place: number, name: string, icon: string, gem: ItemCount) => {
  const number = 21 + 3 * tier + place;
  return {
    item: {
      ...{ id: casketIds[tier][place], name, class: ITEM_CLASS.ITEM, quality: 5 + tier, order: number },
      ...{ icon: `icon-gem-${icon}_png`, mIcon: `icon-gem-${icon}_png`, desc: '匣中的宝石，可镶在武将身上。' },
      ...{ usage: 2, isUses: true, maxStack: 99, tags: 'box', args: [boxRewardId(number)] },
    },
    reward: { id: boxRewardId(number), type: 1 as const, award: [gem] },
  };
};

const caskets = [
  casket(0, 0, '赤霞宝匣', 'ruby', [gemId(1, 2), 2]),
  casket(0, 1, '碧海宝匣', 'sapphire', [gemId(4, 2), 2]),
  casket(0, 2, '青岚宝匣', 'emerald', [gemId(2, 2), 2]),
  casket(1, 0, '金曦宝匣', 'topaz', [gemId(3, 3), 1]),
  casket(1, 1, '紫微宝匣', 'amethyst', [gemId(4, 3), 1]),
  casket(1, 2, '丹阳宝匣', 'ruby', [gemId(1, 3), 1]),
];
const [first, second] = casketIds.map((tier) => tier.map((id): ItemCount => [id, 1]));

export default [
  table('activity', [
    {
      ...{ id: sumIds.ship, clientType: 'charge', name: '锦帆满载', runs: days(1, 7) },
      clientRes: ['offer_ship_png', 'lbShipDesc'],
    },
    {
      ...{ id: sumIds.altar, clientType: 'accumulativeGift', name: '登坛拜将', runs: week(1) },
      midway: { count: 128, claim: { 1: 0, 2: 0, 3: 1 } },
      settled: { count: 648, claim: { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0, 6: 1 } },
    },
    { id: sumIds.visits, clientType: 'dailyAccumulativeGift', name: '三顾茅庐', runs: week(3) },
    {
      ...{ id: sumIds.moonlight, clientType: 'chargeSingle', name: '佳人拜月', runs: week(4) },
      ...{ type: 'accumulative_recharge', customCfg: { vip: 1 } },
    },
    { id: sumIds.woodenOx, clientType: 'totalRecharge2', name: '木牛送宝', runs: week(4) },
    { id: sumIds.jewels, clientType: 'accumulativeGift2', name: '三宝归一', runs: week(4) },
  ]),
  offers(
    sumIds.ship,
    ship.map((row) => ({ ...row, desc: `累计充值${row.charge}元` })),
  ),
  offers(
    sumIds.altar,
    steps(altar.map(([, ...step]) => step)).map((row, i) => ({
      ...{ ...row, title: `${row.charge}元`, icon: altar[i][0] },
      ...{ name: `altar_rank_${i + 1}_png`, pic: 'altar_light_png' },
    })),
  ),
  offers(
    sumIds.visits,
    Array.from({ length: VISIT_DAYS }, (_, day) =>
      visit.map((row, i) => ({
        ...{ ...row, day: day + 1, pic: `visit_${i + 1}_png`, desc: `${VISITS[i]} ${row.charge}元` },
      })),
    ).flat(),
  ),
  offers(sumIds.moonlight, [
    { charge: 648, rewards: thanks(648, [heroNamed('diaochan'), 1], [ITEM_HERO_RECRUIT, 2], [boxId(5), 1]) },
  ]),
  offers(sumIds.woodenOx, woodenOx),
  offers(
    sumIds.jewels,
    steps([
      [98, ...first],
      [328, ...second],
    ]),
  ),
  table(
    'item',
    caskets.map(({ item }) => item),
  ),
  table(
    'reward',
    caskets.map(({ reward }) => reward),
  ),
  activityTab(sumIds.ship, { icon: 'hub_ship', order: 20 }),
  activityTab(sumIds.moonlight, { icon: 'hub_moonlight', order: 20 }),
  texts({
    lbShipDesc: '充得越多，船载越满\n靠岸即取',
    lbActEndCountdown: '剩余 {0}',
    activityOpenRankTime: '剩余 {0}',
    lbToRecharge: '去充值',
    lbAccumulativeRecharge: '已充值{0}元',
    lbDiamondNum1: '{0}元',
    lbClaimable: '可领取',
    lbLfHegemonyRecharge: '还差{0}元',
    lbFetterHeroRecharge: '充值{0}元可得',
    lbTotalRechargeMailTips: '没有领取的宝箱，活动结束后随信送到',
  }),
];
