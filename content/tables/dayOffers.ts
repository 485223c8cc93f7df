/** Offers of a single day: packages with a hero, a gift for the day's sum, one for each purchase, and a ladder. */
import { GOLD_HAMMER } from '#festivals/eggs/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { offers } from './events.ts';
import { boxId, dayOfferIds } from './ids.ts';
import { filled, payFor, thanks } from './packagePrices.ts';
import { lvbu, zhaoyun } from './shards.ts';
import { table, texts, toast } from './table.ts';

/**
 * Short names for the item ids that the gift lists below are written with; each entry there is a
 * pair of an id and a count.
 */
const { ITEM_ARMOR_STUFF, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;
const WEEK = 7;

/**
 * Calls `make` with the days 1 to 7 and joins the results into one flat list. `offers` then
 * numbers that list straight through, so ids do not begin again each day: with the six rows of
 * `shots`, day 1 has 1 to 6, day 2 has 7 to 12, and day 3 begins at 13.
 */
const eachDay = <T>(make: (day: number) => T[]): T[] => Array.from({ length: WEEK }, (_, i) => make(i + 1)).flat();

// Seven generals, and what is in their luggage

const recruit = (yuan: Parameters<typeof payFor>[0], ...things: ItemCount[]) => ({
  chargeId: [payFor(yuan)],
  rewards: filled(yuan, ...things),
});

/**
 * Both activities of this kind, days 1 to 7 and days 8 to 14, are filled from this one list, so a
 * change here reaches both. The rows carry no id of their own: their place becomes the id, 1 to 7,
 * and moving a row gives its id to another general.
 */
const recruits = [
  recruit(12, [zhaoyun.shard, 10], [ITEM_HERO_SOUL, 8]),
  recruit(45, [heroNamed('sunshangxiang'), 1], [ITEM_MOPPINGUP, 2]),
  recruit(45, [heroNamed('huatuo'), 1], [ITEM_HERO_SOUL, 16]),
  recruit(45, [heroNamed('dianwei'), 1], [ITEM_ARMOR_STUFF, 16]),
  recruit(45, [heroNamed('zhenji'), 1], [ITEM_MOPPINGUP, 2]),
  recruit(98, [heroNamed('simayi'), 1], [ITEM_HERO_RECRUIT, 3], [boxId(3), 2]),
  recruit(68, [lvbu.shard, 60], [ITEM_HERO_RECRUIT, 2], [ITEM_HERO_SOUL, 16]),
];

// A barn for the day's sum

export const BARN = 30;
/**
 * One list of gifts for each of seven offers, all at the same sum `BARN`. The place in the list
 * becomes the offer's id, as no day or id is written into the rows.
 */
const barns: ItemCount[][] = [
  [
    [ITEM_HERO_SOUL, 12],
    [boxId(2), 1],
  ],
  [
    [ITEM_MOPPINGUP, 1],
    [ITEM_ARMOR_STUFF, 8],
  ],
  [[boxId(2), 2]],
  [
    [ITEM_HERO_SOUL, 8],
    [ITEM_MOPPINGUP, 1],
  ],
  [[boxId(3), 1]],
  [[ITEM_ARMOR_STUFF, 16]],
  [[ITEM_HERO_SOUL, 16]],
];

// One purchase, one gift

/** Packs of diamonds by their rows in "pay". */
const shots: readonly [payId: number, yuan: number, times: number, ...things: ItemCount[]][] = [
  [1, 6, 3, [GOLD_HAMMER, 2]],
  [2, 30, 3, [boxId(3), 1], [GOLD_HAMMER, 2]],
  [3, 68, 2, [ITEM_HERO_RECRUIT, 1], [GOLD_HAMMER, 4]],
  [5, 128, 1, [ITEM_EQUIP_RECRUIT, 2], [ITEM_HERO_SOUL, 16]],
  [7, 328, 1, [boxId(5), 1], [ITEM_HERO_RECRUIT, 3]],
  [8, 648, 1, [boxId(5), 2], [ITEM_HERO_RECRUIT, 6]],
];

// A milestone for each sum

export const milestones: readonly [yuan: number, ...things: ItemCount[]][] = [
  [6, [ITEM_HERO_SOUL, 4]],
  [30, [boxId(2), 1]],
  [68, [ITEM_EQUIP_RECRUIT, 1]],
  [128, [ITEM_HERO_RECRUIT, 1], [boxId(2), 1]],
  [328, [boxId(5), 1], [ITEM_HERO_RECRUIT, 1]],
];

/**
 * The states `midway` and `settled` of the archery lean on the order of `shots`. Their claims name
 * row ids, and day 3 begins at 2 × 6 + 1 = 13, so adding or removing a shot moves them; their
 * recharges go by the pay ids of `shots`, and 3, 3, 2, 1, 1 in `settled` are the full `times` of
 * the first five. On the road each milestone is thanked just for what it adds to the one before:
 * 6, 24, 38, 60 and 200 yuan. The first has no predecessor, hence the fallback to 0.
 */
export default [
  table('activity', [
    {
      id: dayOfferIds.recruits,
      data: dayOfferIds.recruits,
      clientType: 'oneRecharge',
      name: '七将来投',
      runs: days(1, 7),
    },
    {
      ...{ id: dayOfferIds.laterRecruits, data: dayOfferIds.laterRecruits },
      ...{ clientType: 'oneRecharge', name: '七将来投', runs: days(8, 14) },
    },
    { id: dayOfferIds.granary, clientType: 'dailyRecharge', name: '鲁肃赠粮', runs: days(1, 7) },
    {
      ...{
        id: dayOfferIds.archery,
        data: dayOfferIds.archery,
        clientType: 'oneRecharge',
        type: 'accumulative_recharge',
        name: '百发百中',
        runs: week(1),
      },
      clientRes: ['offer_archery_png', 'lbArcheryDesc'],
      // of the third day, on which the ready accounts begin
      midway: { recharge: { 1: 2, 2: 1 }, claim: { 13: 1, 14: 0 } },
      settled: { recharge: { 1: 3, 2: 3, 3: 2, 5: 1, 7: 1 }, claim: { 13: 0, 14: 0, 15: 0, 16: 0, 17: 1 } },
    },
    {
      ...{ id: dayOfferIds.road, clientType: 'dailyTotalRecharge', name: '日行千里', runs: week(4) },
      desc: '今日充得越多，跑得越远，里里有赏',
    },
  ]),
  offers(dayOfferIds.recruits, recruits),
  offers(dayOfferIds.laterRecruits, recruits),
  offers(
    dayOfferIds.granary,
    barns.map((things) => ({ charge: BARN, desc: `今日累计充值${BARN}元可领`, rewards: thanks(BARN, ...things) })),
  ),
  offers(
    dayOfferIds.archery,
    eachDay((day) =>
      shots.map(([payId, charge, times, ...things]) => ({
        ...{ day, charge, times, chargeId: [payId] },
        rewards: thanks(charge, ...things),
      })),
    ),
  ),
  offers(
    dayOfferIds.road,
    eachDay((day) =>
      milestones.map(([charge, ...things], i) => ({
        ...{ day, charge, desc: `今日累计充值${charge}元` },
        rewards: thanks(charge - (milestones[i - 1]?.[0] ?? 0), ...things),
      })),
    ),
  ),
  activityTab(dayOfferIds.archery, { icon: 'hub_archery', order: 20 }),
  table('msg', [toast(21435, '这一天还没有到')]),
  texts({ oneRechargeCost: '单笔充值{0}元', lbArcheryDesc: '单笔充值，箭箭有赏' }),
];
