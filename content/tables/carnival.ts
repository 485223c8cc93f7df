/** The carnival of a realm's first week: each day opens a gift, quests and the ranking of the day, and they fill one dial. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days } from './calendar.ts';
import { HOUR_IN_DIAMONDS, hourly } from './curves.ts';
import { entry } from './doors.ts';
import { quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { boxId, carnivalChestId, carnivalId, gemId } from './ids.ts';
import { raceOf } from './race.ts';
import { priceOf } from './shops.ts';
import { grouped, table, texts, toast } from './table.ts';

/**
 * Builds the whole carnival from one list of seven days. From each day come a group of activities,
 * its quests, its gift and packs, and a ranking, all tied together by ids reckoned from
 * `carnivalId`. Quests pay a score besides their gifts, and the chests open at sums of that score.
 * The position of a day in the list is its number less one, so the order of the list decides both
 * ids and dates.
 */
const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_GOLD,
  ITEM_HERO_EXP,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_SEVENCARNIVAL_SCORE,
} = itemIds;

/**
 * The last day of the carnival, on which everything still open ends. It has to equal the length of
 * `week`.
 */
const LAST = 7;

/**
 * The good serves twice more: its packs are sold on that day, and its thing stands for the day in
 * `sevenCarnival`.
 */
interface Day {
  /** what he has reached by then who plays in the evening */
  level: number;
  /** the good of the day, which its ranking asks for */
  good: ItemCount;
  /**
   * Each entry is handed to `goal` piece by piece. Its place matters, since gold and hero
   * experience alternate along the list. Six a day at 10 points make 420 in the week, the sum that
   * the last chest at 300 is measured by.
   */
  asks: Asks[];
}

/**
 * The first entry is day 1. Levels rise from 20 to 32, and the quests' gifts grow with them
 * through `hourly`.
 */
const week: Day[] = [
  {
    ...{ level: 20, good: [ITEM_HERO_RECRUIT, 1] },
    asks: [
      ['level', 18],
      ['passed', 30],
      ['recruit', 10],
      ['idleLoot', 5],
      ['heroLevel', 20],
      ['fight', 10],
    ],
  },
  {
    ...{ level: 25, good: [ITEM_EQUIP_RECRUIT, 1] },
    asks: [
      ['enhance', 20],
      ['enhanced', 20],
      ['passed', 40],
      ['levy', 5],
      ['tower', 10],
      ['level', 25],
    ],
  },
  {
    ...{ level: 28, good: [ITEM_HERO_SOUL, 20] },
    asks: [
      ['heroLevel', 20],
      ['skillLevel', 10],
      ['fight', 5],
      ['fastLoot', 2],
      ['heroes', 12],
      ['passed', 47],
    ],
  },
  {
    ...{ level: 29, good: [ITEM_ARMOR_STUFF, 20] },
    asks: [
      ['idleLoot', 5],
      ['levy', 10],
      ['enhance', 20],
      ['tower', 5],
      ['buy', 3],
      ['level', 29],
    ],
  },
  {
    ...{ level: 30, good: [gemId(1, 2), 2] },
    asks: [
      ['fight', 10],
      ['recruit', 5],
      ['skillLevel', 10],
      ['fastLoot', 3],
      ['heroLevel', 20],
      ['level', 30],
    ],
  },
  {
    ...{ level: 31, good: [ITEM_HERO_SOUL, 20] },
    asks: [
      ['heroLevel', 30],
      ['idleLoot', 6],
      ['tower', 5],
      ['place', 50],
      ['enhanced', 30],
      ['passed', 50],
    ],
  },
  {
    ...{ level: 32, good: [ITEM_ARMOR_STUFF, 20] },
    asks: [
      ['day', 1],
      ['fight', 10],
      ['enhance', 30],
      ['recruit', 5],
      ['buy', 3],
      ['level', 32],
    ],
  },
];

/** Of all asked for. */
export const carnivalAsks = week.flatMap(({ asks }) => asks);

/**
 * Ten ids are set aside for each day, the first for the day itself: day 3 has `carnivalId` + 30,
 * and its parts + 31 to + 33. Other activities must keep out of this range.
 */
const dayId = (day: number) => carnivalId + 10 * day;
/**
 * Also the key under which the gift and packs of the day are filed.
 */
const signId = (day: number) => dayId(day) + 1;
/**
 * The quests are built under the same id as their activity, which joins the two.
 */
const questsId = (day: number) => dayId(day) + 2;
/**
 * Only this part of a day has dates of its own, set in `dayRows`.
 */
const rankingId = (day: number) => dayId(day) + 3;

// Quests

const SCORE = 10;
/** Of an hour of loot. */
const PART = 0.2;

/** Gold and what heroes learn take turns. */
const gift = (level: number, i: number): ItemCount => [
  i % 2 ? ITEM_HERO_EXP : ITEM_GOLD,
  Math.round(hourly(level)[i % 2 ? 'heroExp' : 'gold'] * PART),
];

/**
 * The outer `i` is the day, the inner one the place of the quest, which picks gold for the first,
 * hero experience for the second and so on. The short film comes last and brings 5 points, so a
 * full day is worth 65.
 */
const questsOf = ({ level, asks }: Day, i: number) =>
  quests(questsId(i + 1), [
    ...asks.map((asked, i) => ({
      ...goal(...asked),
      fixedReward: [[ITEM_SEVENCARNIVAL_SCORE, SCORE] as const, gift(level, i)],
    })),
    { count: 1, adv: 1, desc: '观看一段短片', fixedReward: [[ITEM_SEVENCARNIVAL_SCORE, SCORE / 2]] },
  ]);

// Chests: the last one takes five sevenths of all quests

const chests: [score: number, reward: ItemCount[]][] = [
  [30, [[ITEM_DIAMOND, 20]]],
  [
    80,
    [
      [ITEM_DIAMOND, 20],
      [boxId(1), 1],
    ],
  ],
  [
    140,
    [
      [ITEM_DIAMOND, 30],
      [boxId(1), 2],
    ],
  ],
  [
    210,
    [
      [ITEM_DIAMOND, 40],
      [boxId(2), 1],
    ],
  ],
  [
    300,
    [
      [ITEM_DIAMOND, 300],
      [ITEM_HERO_RECRUIT, 1],
    ],
  ],
];

// The gift of a day, and packs for the honoured

/** VIP level, how many of the good, and the part of its worth that is paid. */
const packs = [
  { vip: 1, times: 1, part: 0.5 },
  { vip: 2, times: 2, part: 0.6 },
  { vip: 4, times: 4, part: 0.6 },
];

/**
 * Makes four rows for a day: a free gift, then three packs that ask for a rising VIP level.
 */
const signOf = ({ good: [thing, count] }: Day, i: number) => {
  // The rows carry the id of the activity they belong to, the same one that keys their group in
  // the export.
  const data = signId(i + 1);
  // The gift costs nothing, which is written as an empty list, and has no `vip`. It takes id 1, so
  // the packs begin at 2.
  return [
    { id: 1, data, rewards: [[ITEM_DIAMOND, 20] as const], cost: [], im: 'icon-chest-1_png' },
    ...packs.map(({ vip, times, part }, i) => {
      // The good has to stay first, because its price is looked up from `rewards[0]` below.
      const rewards: ItemCount[] = [
        [thing, times * count],
        [ITEM_HERO_EXP, 2 * times * hourly(week[i].level).heroExp],
      ];
      // Full worth in diamonds, before the reduction.
      const worth = priceOf(rewards[0]) + times * HOUR_IN_DIAMONDS;
      // Both prices are given, the full one and the one that is paid. Only the latter is rounded:
      // a worth of 115 at a part of 0.5 is 57.5, so 58 is paid.
      return {
        ...{ id: i + 2, data, vip, rewards, im: `icon-chest-${i + 2}_png` },
        ...{ orgin: [[ITEM_DIAMOND, worth] as const], cost: [[ITEM_DIAMOND, Math.round(worth * part)] as const] },
      };
    }),
  ];
};

/**
 * Four rows for each day: the group and the three activities within it.
 */
const dayRows = week.flatMap((_, i) => {
  // Days count from 1, the list from 0.
  const day = i + 1;
  // A day opens on its date and stays open to the end, so what was missed can be made up: day 3
  // runs from 3 to 7.
  const runs = days(day, LAST);
  // The ranking runs on its own day only, and then shows its results until the carnival ends: that
  // of day 3 for 4 more days, that of day 7 for none.
  return [
    { id: dayId(day), clientType: 'group', runs, relateActs: [signId(day), questsId(day), rankingId(day)] },
    { id: signId(day), clientType: 'carnival_sign', runs },
    { id: questsId(day), clientType: 'carnival_add', runs },
    // the race of the day, which pays its places
    {
      ...{ id: rankingId(day), clientType: 'carnival_ranking', customCfg: { board: raceOf(day) } },
      runs: { ...days(day, day), shows: LAST - day },
    },
  ];
});

/**
 * The carnival's row lists the days and the chests, and each day's group lists its parts, so an
 * activity left out of `relateActs` has no link from above. The three names in `sevenCarnival`
 * follow the order of a day's parts: gift, quests, ranking. There are five chests but the picture
 * number stops at 4, so the last two look alike.
 */
export default [
  table('activity', [
    {
      ...{ id: carnivalId, clientType: 'carnival', name: '七日狂欢', runs: days(1, LAST) },
      relateActs: [...week.map((_, i) => dayId(i + 1)), carnivalChestId],
    },
    {
      ...{ id: carnivalChestId, clientType: 'carnival_progress', runs: days(1, LAST) },
      midway: { cnt: 90, claim: { 1: 1 } },
    },
    ...dayRows,
  ]),
  grouped('sevenCarnival', {
    [carnivalId]: Object.fromEntries(
      week.map(({ good: [itemId] }, i) => [dayId(i + 1), { id: dayId(i + 1), itemId, name: ['签到', '任务', '竞榜'] }]),
    ),
  }),
  ...week.map(questsOf),
  grouped('process', {
    [carnivalChestId]: chests.map(([progress, reward], i) => ({
      ...{ id: i + 1, actId: carnivalChestId, progress, reward, icon: `icon-chest-${Math.min(i + 1, 4)}_png` },
    })),
  }),
  grouped('exchangeDiscount', Object.fromEntries(week.map((day, i) => [signId(i + 1), signOf(day, i)]))),
  entry('topMain', {
    ...{ id: 2, order: 2, icon: 'entry_carnival', event: 'openSevenCarnival', redOff: [4, 6] },
    ...{ open: `activity-${carnivalId}`, redot: `activity-${carnivalId}` },
  }),
  table('item', [
    {
      ...{ id: ITEM_SEVENCARNIVAL_SCORE, name: '狂欢积分', class: ITEM_CLASS.Currency, quality: 4 },
      ...{ icon: 'icon-starlight_png', mIcon: 'icon-starlight_png', desc: '积满一程，就能开启一只狂欢宝箱。' },
    },
  ]),
  texts({
    lbScoreMineNow1: '积分 {0}',
    lbGemTurntableScoreNeed: '积分达到{0}即可开启',
    lbSeriesDay2: '第{0}天',
    sevenCarnivalVip: '充值升至至尊{0}后可购买',
    lbGainScore: '积分+{0}',
    lbLuckDrawExchangerNum: '{0}/{1}',
    lbRankingTime: '{0}后结榜',
    lbRankingTime1: '已结榜',
  }),
  table('msg', [toast(21033, '这一天还没到')]),
];
