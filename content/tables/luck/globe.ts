/** A light runs past fourteen gifts round a celestial globe. Each turn gives a point, and points open chests. */
import '#festivals/globe/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { activityTab } from '../doors.ts';
import { boxId, drawIds, eggId, globePearlId, runeSandId } from '../ids.ts';
import { STAR_COIN } from '../shops.ts';
import { grouped, table, texts } from '../table.ts';
import { ticket } from './ticket.ts';

/**
 * Describes a ring of fourteen gifts with their chances, and the chests that points open. The
 * order of the cells is their order on the ring and gives them their ids, so moving one changes
 * both. The chances add up to 100 and must go on doing so to be read as per cent.
 */
const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_HORN,
  ITEM_MOPPINGUP,
  ITEM_SKIP_BATTLE,
} = itemIds;

/**
 * Besides the activity and its cells, this id is part of the keys for the cost, the chests and the
 * rule text, which keeps them apart from those of other draws.
 */
const id = drawIds.globe;

/** Clockwise from the top, with what each is worth in per cent of all turns. */
const cells: [reward: ItemCount, chance: number][] = [
  [[ITEM_HERO_RECRUIT, 1], 1],
  [[ITEM_DIAMOND, 10], 12],
  [[ITEM_HERO_SOUL, 3], 10],
  [[runeSandId(1), 1], 8],
  [[STAR_COIN, 10], 11],
  [[ITEM_ARMOR_STUFF, 3], 10],
  [[boxId(3), 1], 2],
  [[ITEM_SKIP_BATTLE, 1], 11],
  [[ITEM_DIAMOND, 50], 3],
  [[ITEM_HORN, 1], 9],
  [[ITEM_EQUIP_RECRUIT, 1], 1],
  [[STAR_COIN, 15], 12],
  [[eggId(3), 1], 7],
  [[ITEM_MOPPINGUP, 1], 3],
];

/** A point is worth a tenth of a turn. */
const chests: [points: number, gifts: ItemCount[]][] = [
  [10, [[ITEM_DIAMOND, 25]]],
  [20, [[ITEM_HERO_SOUL, 4]]],
  [30, [[ITEM_ARMOR_STUFF, 4]]],
  [50, [[boxId(2), 1]]],
  [80, [[runeSandId(2), 1]]],
  [120, [[boxId(3), 1]]],
  [200, [[ITEM_HERO_RECRUIT, 1]]],
];

/**
 * Chests are known by their points here, not by a row number: in the midway state the one at 10 is
 * taken, a score of 23 has also reached the one at 20, and 30 is still ahead. The ending of
 * recruitActivityLogTextGlobe repeats recruitId, so they are renamed together.
 */
export default [
  table('activity', [
    {
      ...{ id, clientType: 'luckyRoulette2', name: '浑天转珠', runs: week(3), clientRes: ['bszp_title_png'] },
      ...{ customCfg: { recruitId: 'Globe' }, midway: { freeTimes: 1, score: 23, box: { 10: 1 } } },
    },
  ]),
  activityTab(id, { icon: 'hub_globe', order: 1 }),
  grouped('roulette2', { [id]: cells.map(([reward, chance], i) => ({ id: i + 1, reward, chance })) }),
  ticket(globePearlId, '星珠', 'gem-sapphire', '投入浑天仪，群星便随它转动一次。'),
  table('const', { [`actCostId${id}`]: { value: globePearlId }, [`actScoreBox${id}`]: { value: chests } }),
  texts({
    [`lbGemTurnTableRule${id}`]: `每日可免费转一次，其余每次用一颗星珠。
每转一次得一分，积分可开宝箱，未开的随信送到。
十连只见第一次转动，十件礼物一并得到。`,
    lbGemTurnTableDesc: '每转一次得一分，积分可开宝箱',
    lbScoreMineNow: '积分 {0}',
    lbScore1: '{0}分',
    freeTime: '免费',
    recruitActivityLogTextGlobe: '{0}转得{1@itemQ2}',
  }),
];
