/** Packages of the day and of the week in the hub of the offers: one of each is free. */
import type { Offer } from '#activity/offers/offers';
import { itemIds } from '#framework/def/items';
import { OpenKey } from '#framework/def/openKeys';
import type { ItemCount } from '#ui/rows/items';
import { everyDay, everyWeek } from './calendar.ts';
import { activityEntry, entry } from './doors.ts';
import { offers } from './events.ts';
import { boxId, gemId, packageIds, runeSandId } from './ids.ts';
import { filled, payFor } from './packagePrices.ts';
import { table, texts } from './table.ts';

/**
 * Builds two activities, each with its offers and its tab in the hub. `packageIds` joins them: the
 * same id stands in the activity row, in its `data`, in the offers and in the tab. `free` and
 * `sold` make the rows, and a package that holds more than its price allows throws while the
 * module loads.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

type Row = Omit<Offer, 'id'>;

/**
 * There is no `chargeId` and no budget either: the rewards stand as written and are not measured
 * by `filled`.
 */
const free = (desc: string, ...rewards: ItemCount[]): Row => ({ desc, times: 1, rewards });

/**
 * The type of `yuan` comes from `payFor`, so only prices with a row in "pay" compile. At 6 yuan
 * the `chargeId` is 2006 and the budget 180 diamonds; what the things leave of it is added as
 * diamonds.
 */
const sold = (desc: string, yuan: Parameters<typeof payFor>[0], times: number, ...things: ItemCount[]): Row => ({
  ...{ desc, times, chargeId: [payFor(yuan)], rewards: filled(yuan, ...things) },
});

const daily: Row[] = [
  free('清晨小礼', [ITEM_HERO_SOUL, 2], [ITEM_DIAMOND, 8]),
  sold('赶路干粮', 6, 2, [ITEM_MOPPINGUP, 1], [ITEM_HERO_SOUL, 10]),
  sold('铁匠行囊', 18, 1, [ITEM_EQUIP_RECRUIT, 1], [ITEM_ARMOR_STUFF, 32]),
  sold('招贤文书', 30, 1, [ITEM_HERO_RECRUIT, 2], [boxId(2), 4]),
  sold('将军箱笼', 68, 1, [ITEM_HERO_RECRUIT, 5], [boxId(3), 3], [ITEM_HERO_SOUL, 40]),
  sold('满车好货', 98, 1, [ITEM_HERO_RECRUIT, 6], [boxId(5), 1], [ITEM_EQUIP_RECRUIT, 3]),
];

/**
 * Two packages of 68 yuan take turns: the gems from level 30, the silk up to 29. The numbers must
 * stay neighbours, or some levels would fit both or neither.
 */
const [FROM_GEMS, UNTIL_GEMS] = [30, 29] as const;

const weekly: Row[] = [
  free('靠岸之礼', [ITEM_HERO_SOUL, 8], [ITEM_DIAMOND, 50]),
  sold('江风小舱', 30, 2, [ITEM_HERO_RECRUIT, 2], [ITEM_EQUIP_RECRUIT, 1], [ITEM_MOPPINGUP, 2]),
  sold('武库货舱', 68, 1, [ITEM_EQUIP_RECRUIT, 6], [boxId(3), 3], [ITEM_ARMOR_STUFF, 64]),
  {
    ...sold('玉石货舱', 68, 1, [gemId(1, 2), 10], [gemId(2, 2), 10], [ITEM_HERO_RECRUIT, 2]),
    levels: [FROM_GEMS, 0],
  },
  { ...sold('绸缎货舱', 68, 1, [boxId(2), 16], [ITEM_HERO_RECRUIT, 4]), levels: [1, UNTIL_GEMS] },
  {
    ...sold('符砂货舱', 98, 1, [runeSandId(2), 12], [runeSandId(1), 20], [ITEM_HERO_RECRUIT, 4]),
    open: OpenKey.Runic,
  },
  sold('满载宝船', 198, 1, [ITEM_HERO_RECRUIT, 12], [boxId(5), 2], [ITEM_EQUIP_RECRUIT, 6], [ITEM_HERO_SOUL, 80]),
];

/**
 * `order` doubles as the id. One key serves both `open` and `redot`, and the daily tab passes its
 * own instead of the default. Fields written after the spread win over those of `activityEntry`.
 */
const tab = (order: number, icon: string, activity: number, event: string, key = `activity-${activity}`) =>
  entry('dailyTrading', { ...activityEntry(activity), id: order, order, icon, event, open: key, redot: key });

export default [
  table('activity', [
    {
      ...{ id: packageIds.day, clientType: 'dailySpeciaPackage', name: '每日礼包', data: packageIds.day },
      ...{ runs: everyDay, midway: { claim: { 2: 1 } } },
    },
    {
      ...{ id: packageIds.week, clientType: 'weeklySpeciaPackage', name: '每周礼包', data: packageIds.week },
      ...{ runs: everyWeek, midway: { claim: { 2: 1, 3: 1 } } },
    },
  ]),
  offers(packageIds.day, daily),
  offers(packageIds.week, weekly),
  tab(3, 'hub_daily', packageIds.day, 'dailySpeciaPackage', 'dailySpecailPackage'),
  tab(4, 'hub_weekly', packageIds.week, 'weeklySpeciaPackage'),
  texts({
    lbDailySpecailPackageTips: '货郎日日来，日日换新货',
    lbWeekSpecailPackageTips: '商船七日一靠岸，满舱奇货',
  }),
];
