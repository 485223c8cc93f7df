/** Packages of which a whole realm has only a few. */
import type { OwnMilestone, RealmMilestone } from '#festivals/realmPackages/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { offers } from './events.ts';
import { boxId, packageIds } from './ids.ts';
import { filled, payFor } from './packagePrices.ts';
import { priceOf } from './shops.ts';
import { grouped, table, texts } from './table.ts';

/**
 * Sets up one activity whose packages have a stock shared by the realm, a limit for each player
 * and a price in yuan or in diamonds. Each entry of packages becomes an offer and also a set of
 * milestones, reached as the realm buys. Apart from that, a player's own recharging during the
 * activity earns the rewards in own.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

interface Package {
  title: string;
  /**
   * Takes its type from payFor, so an amount that payFor does not accept fails to compile.
   */
  yuan: Parameters<typeof payFor>[0];
  /** for a player, and for the realm */
  times: number;
  total: number;
  /** gone before anybody looks */
  early: number;
  things: ItemCount[];
  /**
   * Where it is given, it has as many entries as times: two for 2, three for 3.
   */
  vipNeeds?: number[];
}

/**
 * The position plus one is the package's id in the milestones, so a new order here moves the
 * milestones too.
 */
const packages: Package[] = [
  {
    ...{ title: '龙胆宝函', yuan: 68, times: 2, total: 100, early: 95, vipNeeds: [0, 3] },
    things: [
      [ITEM_HERO_RECRUIT, 6],
      [boxId(3), 3],
      [ITEM_HERO_SOUL, 48],
    ],
  },
  {
    ...{ title: '神兵宝函', yuan: 30, times: 3, total: 200, early: 122, vipNeeds: [0, 2, 5] },
    things: [
      [ITEM_EQUIP_RECRUIT, 4],
      [ITEM_ARMOR_STUFF, 32],
    ],
  },
  {
    ...{ title: '行军宝函', yuan: 6, times: 5, total: 400, early: 256 },
    things: [
      [ITEM_MOPPINGUP, 2],
      [ITEM_HERO_SOUL, 8],
    ],
  },
];

/** Of what the things are worth; where money pays, it is three times as much. */
const PART = 0.6;

/**
 * Shares of the stock in rising order; the last one, 1, means sold out.
 */
const chests: [share: number, icon: string, reward: ItemCount][] = [
  [0.5, 'icon-chest-1_png', [ITEM_HERO_SOUL, 4]],
  [0.75, 'icon-chest-2_png', [ITEM_DIAMOND, 30]],
  [1, 'icon-chest-4_png', [ITEM_HERO_SOUL, 8]],
];

/** Five diamonds for a yuan. */
const own: [charge: number, icon: string, rewards: ItemCount[]][] = [
  [30, 'icon-ticket_png', [[ITEM_EQUIP_RECRUIT, 1]]],
  [98, 'icon-chest-2_png', [[ITEM_HERO_RECRUIT, 2]]],
  [
    198,
    'icon-chest-3_png',
    [
      [ITEM_HERO_RECRUIT, 2],
      [ITEM_HERO_SOUL, 16],
    ],
  ],
  [328, 'icon-chest-4_png', [[boxId(5), 1]]],
];

/**
 * Keys the milestones from 1, while the id inside each is that of the package. A stock of 200
 * gives 100, 150 and 200; rounding keeps the counts whole for other totals.
 */
const milestonesOf = ({ total }: Package, id: number): Record<string, RealmMilestone> =>
  Object.fromEntries(
    chests.map(([share, icon, reward], i) => [
      i + 1,
      { id, times: Math.round(total * share), icon, rewards: [reward] },
    ]),
  );

export default [
  table('activity', [
    {
      ...{ id: packageIds.realm, clientType: 'zoneLimitPackage', name: '万人争购', runs: week(4) },
      midway: { count: 98, claim: { 3: 1 } },
    },
  ]),
  offers(
    packageIds.realm,
    packages.map(({ title, yuan, times, total, early, things, vipNeeds }) => {
      const rewards = filled(yuan, ...things);
      // The price is in diamonds, so diamonds count as themselves and other things go through
      // priceOf. It sums what filled returned, not the bare things. A worth of 1000 makes a cost
      // of 600.
      const worth = rewards.reduce((sum, [id, count]) => sum + (id === ITEM_DIAMOND ? count : priceOf([id, count])), 0);
      return {
        ...{ title, times, totalTimes: total, early, rewards, vipNeeds, data: packageIds.realm },
        ...{ chargeId: [payFor(yuan)], discount: PART, cost: [[ITEM_DIAMOND, Math.round(worth * PART)] as const] },
      };
    }),
  ),
  grouped('zonePackage', {
    [packageIds.realm]: Object.fromEntries(packages.map((one, i) => [i + 1, milestonesOf(one, i + 1)])),
  }),
  grouped('zonePackageAccReward', {
    [packageIds.realm]: own.map(([charge, icon, rewards], i): OwnMilestone => ({ id: i + 1, charge, icon, rewards })),
  }),
  texts({
    lbZoneLimitProgress: '我的累计充值',
    lbServerBuyLimitDesc1: '全服限量，售完即止\n卖得越多，人人有赏',
    lbZoneLimitNeed: '累计充值{0}元即可领取',
    lbTimesEmpty: '已售罄',
    zoneLimitPackageRule:
      '每种宝函全服共享库存，售完即止，每人可购次数有限。\n全服售出达到旗下数目，人人可领一份奖励。\n活动期间累计充值达标，另有好礼。',
  }),
];
