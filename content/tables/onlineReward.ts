/** Gifts for the time that somebody is there, each day anew. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { always } from './calendar.ts';
import { hourly } from './curves.ts';
import { activityTab } from './doors.ts';
import { grouped, table } from './table.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP } = itemIds;

const ID = 2961;

/** Minutes, and what they bring: a third of an hour's worth on a day. */
const gifts: [minutes: number, ...ItemCount[]][] = [
  [5, [ITEM_GOLD, hourly(20).gold / 10]],
  [15, [ITEM_HERO_EXP, hourly(20).heroExp / 10]],
  [30, [ITEM_DIAMOND, 1]],
  [60, [ITEM_DIAMOND, 3]],
];

export default [
  table('activity', [{ id: ID, clientType: 'onlineReward', name: '滴漏有礼', runs: always }]),
  grouped('onlineReward', {
    [ID]: gifts.map(([minutes, ...fixedReward], i) => ({
      ...{ id: i + 1, actId: ID, count: 60 * minutes, name: `在线${minutes}分钟`, fixedReward },
    })),
  }),
  activityTab(ID, { icon: 'hub_online', order: 4 }, 'welfareTab'),
];
