/**
 * Pages of banners behind the round buttons 特惠 and 庆典 (docs/world.md). A page also shows who is closed, so each week has
 * one of its own, whose members run exactly as long as it does. An offer or festival adds its line:
 *
 *     { runs: week(1), members: [[altarId, 'deal_altar_sign_png']] }
 *
 * A page without members is not there, and no button leads to it.
 */
import { days, week as fromDay15 } from './calendar.ts';
import { activityEntry, entry } from './doors.ts';
import {
  choiceIds,
  dayOfferIds,
  dragonBoatIds,
  drawIds,
  fairIds,
  giftShopIds,
  lanternFeastIds,
  lanternMatchIds,
  lanternSignId,
  midAutumnIds,
  moonEggIds,
  moonGiftIds,
  newYearIds,
  packageIds,
  pirateId,
  purchaseIds,
  reelsId,
  sumIds,
  themeIds,
} from './ids.ts';
import { type TableSource, table } from './table.ts';

interface Page {
  runs: ReturnType<typeof days>;
  members: (readonly [activity: number, banner: string])[];
}

/** Their order is that of the days: ids count through them. */
const deals: Page[] = [
  {
    runs: days(1, 7),
    members: [
      [dayOfferIds.recruits, 'deal_recruits_sign_png'],
      [purchaseIds.parcels, 'deal_market_sign_png'],
      [dayOfferIds.granary, 'deal_granary_sign_png'],
      [purchaseIds.lampTree, 'deal_lampTree_sign_png'],
    ],
  },
  {
    runs: days(8, 14),
    members: [
      [dayOfferIds.laterRecruits, 'deal_recruits_sign_png'],
      [purchaseIds.caravan, 'deal_caravan_sign_png'],
      [themeIds.growth, 'deal_growth_sign_png'],
    ],
  },
  {
    runs: fromDay15(1),
    members: [
      [sumIds.altar, 'deal_altar_sign_png'],
      [giftShopIds.coupons, 'deal_coupons_sign_png'],
      [purchaseIds.lamps, 'deal_lamps_sign_png'],
    ],
  },
  {
    runs: fromDay15(2),
    members: [
      [purchaseIds.secondCaravan, 'deal_caravan_sign_png'],
      [choiceIds.chosen, 'deal_conjurer_sign_png'],
      [giftShopIds.granary, 'deal_rice_sign_png'],
    ],
  },
  {
    runs: fromDay15(3),
    members: [
      [choiceIds.cloths, 'deal_cloths_sign_png'],
      [choiceIds.bonds, 'deal_threads_sign_png'],
      [giftShopIds.gong, 'deal_gong_sign_png'],
      [sumIds.visits, 'deal_visits_sign_png'],
    ],
  },
  {
    runs: fromDay15(4),
    members: [
      [sumIds.woodenOx, 'deal_woodenOx_sign_png'],
      [sumIds.jewels, 'deal_jewels_sign_png'],
      [packageIds.realm, 'deal_crowd_sign_png'],
      [dayOfferIds.road, 'deal_road_sign_png'],
    ],
  },
];

const festivals: Page[] = [
  {
    runs: fromDay15(1),
    members: [
      [newYearIds.hub, 'festival_newYear_sign_png'],
      [fairIds.hub, 'feast_fair_sign_png'],
    ],
  },
  {
    runs: fromDay15(2),
    members: [
      [lanternMatchIds.match, 'feast_bridge_sign_png'],
      [lanternSignId, 'feast_sevenLanterns_sign_png'],
      [lanternFeastIds.wheel, 'feast_wheel_sign_png'],
      [lanternFeastIds.packets, 'feast_packets_sign_png'],
    ],
  },
  {
    runs: fromDay15(3),
    members: [
      [dragonBoatIds.hub, 'festival_dragonBoat_sign_png'],
      [pirateId, 'feast_pirate_sign_png'],
      [drawIds.compass, 'feast_compass_sign_png'],
    ],
  },
  {
    runs: fromDay15(4),
    members: [
      [midAutumnIds.hub, 'festival_midAutumn_sign_png'],
      [moonGiftIds.hub, 'feast_moonGifts_sign_png'],
      [moonEggIds.eggs, 'feast_eggs_sign_png'],
      [reelsId, 'feast_reels_sign_png'],
    ],
  },
];

interface Door {
  /** of the first page */
  id: number;
  title: string;
  icon: string;
  group: string;
  /** place of the button */
  order: number;
}

const pagesOf = ({ id: first, title, icon, group, order }: Door, pages: readonly Page[]): TableSource[] =>
  pages.flatMap(({ runs, members }, i) => {
    if (!members.length) return [];
    const id = first + i;
    const [relateActs, banners] = [members.map(([activity]) => activity), members.map(([, banner]) => banner)];
    return [
      table('activity', [
        { id, clientType: 'holidayGroup', clientRes: [title], relateActs, customCfg: { banners }, runs },
      ]),
      // while the first recharge has a button, the first week's deals have none
      entry(group, {
        ...activityEntry(id),
        icon,
        order,
        redOff: [4, 6],
        ...(runs.from === 1 && { exOpen: 'activity-1' }),
      }),
    ];
  });

export default [
  ...pagesOf({ id: 9001, title: 'title_deals_png', icon: 'entry_deals', group: 'topMain0', order: 2 }, deals),
  ...pagesOf({ id: 9011, title: 'title_feasts_png', icon: 'entry_feasts', group: 'topMain', order: 1 }, festivals),
];
