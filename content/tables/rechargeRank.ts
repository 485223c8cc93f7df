/** Who recharges most: in the second week of a realm, and at the end of each later one. */
import type { Limit } from '#activity/rankings';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, eachWeek } from './calendar.ts';
import { HOUR_IN_DIAMONDS, hourly } from './curves.ts';
import { activityTab } from './doors.ts';
import { quests } from './events.ts';
import { grouped, type TableSource, table, texts } from './table.ts';

/**
 * Makes two recharge rankings from one recipe, which differ in ids, dates and the level that sets
 * the gold of the small gift. Each has a parent activity, a board with ten places and a quest for
 * a first recharge. The parent's id yields the ids of the other two and the name that joins
 * leaderboard and prizes.
 */
const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_RECRUIT, ITEM_EQUIP_RECRUIT } = itemIds;

/** What the places take, in yuan. */
const YUAN = [1000, 648, 400, 328, 198, 168, 128, 98, 68, 30];
/**
 * Pairs of place and yuan, from [1, 1000] to [10, 30]; both rankings share it.
 */
const limit = YUAN.map((yuan, i): Limit => [i + 1, yuan]);

/** Things, worth 40 hours of loot at most. */
const prizeOf = (place: number): ItemCount[] => [
  [ITEM_HERO_RECRUIT, place === 1 ? 3 : place < 4 ? 2 : 1],
  [ITEM_EQUIP_RECRUIT, place < 3 ? 1 : 0],
  [ITEM_DIAMOND, (12 - place) * HOUR_IN_DIAMONDS * 0.4],
];

/**
 * Uses up three ids in a row, so callers must leave room: 2941 also takes 2942 and 2943.
 */
function ranking(id: number, level: number, runs: ReturnType<typeof days>): TableSource[] {
  const [rank, quest, board] = [id + 1, id + 2, `recharge${id}`];
  // From the third place on, prizeOf gives a count of 0 for equipment orders, and the filter drops
  // such empty prizes. Places behind the tenth have no row.
  const prizes = YUAN.map((_, i) => ({
    top: i + 1,
    bottom: i + 1,
    fixReward: prizeOf(i + 1).filter(([, count]) => count),
  }));
  return [
    table('activity', [
      {
        ...{
          id,
          clientType: 'rechargeRank',
          type: 'accumulative_recharge',
          name: '充值榜',
          runs,
          relateActs: [rank, quest],
        },
        customCfg: { banner: 'recharge_rank_png', banner2: 'recharge_rank_note_png', rule: 'ruleRechargeRank' },
      },
      { id: rank, clientType: 'rank', name: '充值榜', runs, customCfg: { board } },
      { id: quest, clientType: 'carnival_add', name: '参与有礼', runs },
    ]),
    quests(quest, [
      {
        ...{ deed: 'recharge', count: 1, desc: '任意充值1次' },
        fixedReward: [
          [ITEM_DIAMOND, 2 * HOUR_IN_DIAMONDS],
          [ITEM_GOLD, hourly(level).gold],
        ],
      },
    ]),
    table('leaderboard', {
      [board]: {
        ...{ id: board, data: board, limit },
        customCfg: { lb: 'rechargeRankValue', conTx: 'rechargeRankNeeds', lbMe: 'rechargeRankMine' },
      },
    }),
    grouped('ranking', { [board]: prizes }),
    activityTab(id, { icon: 'hub_recharge_rank', order: 30 }),
  ];
}

export default [
  ...ranking(2941, 36, days(8, 14)),
  ...ranking(2951, 42, eachWeek(5, 7)),
  texts({
    rechargeRankValue: '充值{0}元',
    rechargeRankNeeds: '需充值{0}元',
    rechargeRankMine: '已充值{0}元',
    ruleRechargeRank: '活动期间，充值最多的十位可得榜上之礼，结束时随信送到。要登上一席，须先达到它所需的数额。',
  }),
];
