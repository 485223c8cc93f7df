/** Signing for a week: a newcomer's first one, and the lanterns of the festival with what is sold below them. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { boxId, lanternShopId, lanternSignId, weekSignId } from './ids.ts';
import { payRow } from './payRow.ts';
import { grouped, table, texts } from './table.ts';

/**
 * Sets up two sign-ins of seven days, which share their first six gifts and differ in the last,
 * and a shop of seven packages linked to the second. The list of packages feeds both the goods of
 * the shop and the rows for payment, and position alone keeps the two in step.
 */
const { ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;

/** Each of them is worth about an hour of loot, and the last one is worth the wait. */
const gifts: ItemCount[] = [
  [ITEM_DIAMOND, 25],
  [ITEM_HERO_SOUL, 4],
  [boxId(1), 1],
  [ITEM_DIAMOND, 30],
  [ITEM_HERO_SOUL, 5],
  [boxId(2), 1],
];

/**
 * Pictures for the seven days, matched by position and shared by both sign-ins whatever their last
 * gift is. A longer row of gifts would leave the added days without one.
 */
const ICONS = ['diamond', 'soul', 'bag', 'gift', 'starlight', 'scroll', 'ticket'].map((name) => `icon-${name}_png`);

/**
 * An object with the activity's id as its one key, to be spread into `fixedReward`. The shared
 * gifts are copied into a new array before `last` is added, so neither sign-in alters them for the
 * other.
 */
const signs = (activity: number, last: ItemCount) => ({
  [activity]: [...gifts, last].map((gift, i) => ({
    ...{ id: i + 1, day: i + 1, data: activity, fixedReward: [gift] },
    showIm: ICONS[i],
  })),
});

/** Money, and what it buys: thirty diamonds' worth for a yuan. */
const packages: [yuan: number, icon: string, reward: ItemCount[]][] = [
  [
    6,
    'soul',
    [
      [ITEM_DIAMOND, 60],
      [ITEM_HERO_SOUL, 20],
    ],
  ],
  [
    6,
    'chest-2',
    [
      [ITEM_DIAMOND, 60],
      [boxId(3), 1],
    ],
  ],
  [
    12,
    'ticket',
    [
      [ITEM_DIAMOND, 110],
      [boxId(2), 1],
      [ITEM_HERO_RECRUIT, 1],
    ],
  ],
  [
    12,
    'helmet',
    [
      [ITEM_DIAMOND, 110],
      [ITEM_MOPPINGUP, 2],
      [ITEM_EQUIP_RECRUIT, 1],
    ],
  ],
  [
    18,
    'hero',
    [
      [ITEM_DIAMOND, 140],
      [ITEM_HERO_RECRUIT, 2],
    ],
  ],
  [
    18,
    'chest-3',
    [
      [ITEM_DIAMOND, 140],
      [ITEM_MOPPINGUP, 3],
      [boxId(3), 2],
    ],
  ],
  [
    30,
    'chest-4',
    [
      [ITEM_DIAMOND, 300],
      [boxId(5), 1],
    ],
  ],
];
const LANTERN = 4;
/**
 * The packages take the payment numbers 61 to 67 in the order of their list. A package inserted in
 * the middle shifts the numbers of those after it.
 */
const FIRST_PAY = 61;

/**
 * The sign-in with the lanterns and its shop both use `week(2)`, so they run together; give them
 * the same new value if it changes. A package holds no price of its own: `cost` stays empty, and
 * `rids` leads to the payment row made from the same position. The first package has `end` 2, the
 * last one 8.
 */
export default [
  table('activity', [
    {
      ...{ id: weekSignId, clientType: 'oneYearSign', name: '七星之约', firstDays: 7 },
      midway: { claim: { 1: 1, 2: 1 } },
    },
    {
      ...{ id: lanternSignId, clientType: 'oneYearSign2', name: '七夜明灯', runs: week(2) },
      ...{ relateActs: [lanternShopId], midway: { claim: { 1: 1, 3: 1 } } },
    },
    { id: lanternShopId, clientType: 'dayPackage', name: '灯市特惠', runs: week(2) },
  ]),
  activityTab(weekSignId, { icon: 'hub_week_sign', order: 2 }, 'welfareTab'),
  grouped('fixedReward', {
    ...signs(weekSignId, [heroNamed('xiaoqiao'), 1]),
    ...signs(lanternSignId, [ITEM_HERO_RECRUIT, 1]),
  }),
  grouped('themeGift', {
    [lanternShopId]: packages.map(([, icon, reward], i) => ({
      ...{ id: i + 1, title: '灯市特惠', bg: `icon-${icon}_png`, reward },
      // the next evening it can still be had
      ...{ end: i + 2, rids: [FIRST_PAY + i], cost: [], originCost: [] },
    })),
  }),
  grouped('pay', { default: packages.map(([yuan], i) => payRow(FIRST_PAY + i, LANTERN, yuan)) }),
  texts({
    activityOpenRankTimeEnd: '剩余时间',
    lbSign1: '点灯',
    lbSevenDaySignDesc: '一夜点一盏，盏盏有礼',
    ruleSevenDaySign: '每天可点亮当日的灯，领取灯下的礼物；错过的灯不能补点。\n灯市每夜上一份新礼，次日仍可购买。',
  }),
];
