/** The race of a realm's first seven days: each has a board, whose first places are paid at midnight. */
import type { Limit, PrizeRow } from '#activity/rankings';
import type { ActivityQuest } from '#activity/records';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ScoreName } from '#server/scores';
import type { ItemCount } from '#ui/rows/items';
import { stallAt } from './bargains.ts';
import { days } from './calendar.ts';
import { hourly } from './curves.ts';
import { entry } from './doors.ts';
import { quests } from './events.ts';
import { go } from './forward.ts';
import { boxId, gemId } from './ids.ts';
import { grouped, type TableSource, table, texts } from './table.ts';
import { giftsAt } from './themeGifts.ts';

/**
 * Builds the table rows for seven consecutive days of ranking boards under one parent activity.
 * The plan holds one entry per day, and dayOf turns an entry and its index into the day's
 * activities, aims, stall, gifts, leaderboard and prizes. Ids come from the day number and board
 * names from raceOf, which is how the rows refer to each other. Thresholds and gold are computed
 * from the entry's own figures, and the texts at the end must match the keys that dayOf builds.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_EQUIP_RECRUIT } = itemIds;

/**
 * Id of the parent activity; the entry in topMain opens it as activity-29.
 */
const RACE = 29;
/**
 * Must equal the number of entries in plan: the parent lists its days from plan, while run times
 * and late stalls count from this.
 */
const LAST = 7;
/**
 * Must match the length of PRIZES: thresholds are made for this many places, and the row for
 * taking part starts right behind them, at 11.
 */
const PLACES = 10;

/**
 * What plan writes by hand for an aim. dayOf adds fixedReward from aimRewards and hands the
 * activity id to quests separately.
 */
type Quest = Omit<ActivityQuest, 'id' | 'actId' | 'fixedReward'>;

/**
 * What differs between the days. The day number is not a field: it is the position in plan plus
 * one.
 */
interface Day {
  /** of the class of its board */
  clientType: string;
  title: string;
  /**
   * Part of the name of the head image: liubei gives racer-liubei_jpg.
   */
  leader: string;
  /** texts of its values */
  words: 'Calls' | 'Gear' | 'Hero' | 'Gems' | 'Power';
  /**
   * Left out on the first day, when the board counts recruit deeds instead.
   */
  score?: ScoreName;
  /** what the first and the tenth place take: somebody who plays a lot by then reaches the tenth */
  first: number;
  /**
   * Must be above zero and not above first, as limits runs down from one to the other. Half of it,
   * or a quarter where there is no score, becomes the threshold for taking part: 1900 gives 950,
   * and 12 calls give 3.
   */
  tenth: number;
  /** how far the realm has come */
  level: number;
  /** what helps, and is sold beside the board */
  good: ItemCount;
  /**
   * No more than three, since aimRewards pays by position and has three lists. The forward of the
   * first one also becomes the leaderboard's.
   */
  aims: Quest[];
}

/**
 * Shared by days 3 and 6; their rows stay apart because raceOf names them race3 and race6.
 */
const hero: Pick<Day, 'clientType' | 'title' | 'words' | 'score'> = {
  ...{ clientType: 'openRankStrongestHero', title: '名将榜', words: 'Hero', score: 'strongestHero' },
};
/**
 * Used on days 4 and 7. Their first places need more than 50,000, so dayOf sets num2str on these
 * two boards and on no others.
 */
const power: typeof hero = { clientType: 'openRankPower', title: '战力榜', words: 'Power', score: 'power' };

/**
 * In the order of the days: moving an entry changes its ids, dates and board name along with it.
 */
const plan: Day[] = [
  {
    ...{ clientType: 'openRankHeroRecruit', title: '招募榜', leader: 'liubei', words: 'Calls' },
    ...{ first: 50, tenth: 12, level: 20, good: [ITEM_HERO_RECRUIT, 1] },
    aims: [
      { deed: 'recruit', count: 3, desc: '招募3次', forward: go.summons },
      { deed: 'recruit', count: 10, desc: '招募10次', forward: go.summons },
      { reach: 'stage', count: 20, desc: '通过第20关', forward: go.stages },
    ],
  },
  {
    ...{ clientType: 'openRankEquipScore', title: '神兵榜', leader: 'zhangfei', words: 'Gear', score: 'equipment' },
    ...{ first: 3000, tenth: 1900, level: 26, good: [ITEM_EQUIP_RECRUIT, 1] },
    aims: [
      { deed: 'enhance', count: 10, desc: '强化装备10次', forward: go.heroes },
      { deed: 'fight', count: 10, desc: '挑战守将10次', forward: go.stages },
      { deed: 'levy', count: 10, desc: '征税10次', forward: go.taxes },
    ],
  },
  {
    ...{ ...hero, leader: 'zhangliao', first: 32_000, tenth: 21_000, level: 29, good: [ITEM_HERO_SOUL, 16] },
    aims: [
      { deed: 'heroLevel', count: 5, desc: '武将升级5次', forward: go.heroLevel },
      { deed: 'heroStar', count: 1, desc: '武将升星1次', forward: go.heroStar },
      { deed: 'skillLevel', count: 10, desc: '技能升级10次', forward: go.skills },
    ],
  },
  {
    ...{ ...power, leader: 'caocao', first: 165_000, tenth: 110_000, level: 32, good: [ITEM_ARMOR_STUFF, 16] },
    aims: [
      { deed: 'stage', count: 1, desc: '通关1次', forward: go.stages },
      { deed: 'enhance', count: 10, desc: '强化装备10次', forward: go.heroes },
      { deed: 'fastLoot', count: 1, desc: '速战1次', forward: go.fastLoot },
    ],
  },
  {
    ...{ clientType: 'openRankGemScore', title: '宝石榜', leader: 'sunquan', words: 'Gems', score: 'gems' },
    ...{ first: 900, tenth: 400, level: 33, good: [gemId(1, 2), 2] },
    aims: [
      { deed: 'fight', count: 10, desc: '挑战守将10次', forward: go.stages },
      { deed: 'buy', count: 2, desc: '在集市购物2次', forward: go.shop },
      { deed: 'levy', count: 10, desc: '征税10次', forward: go.taxes },
    ],
  },
  {
    ...{ ...hero, leader: 'huangzhong', first: 45_000, tenth: 29_000, level: 34, good: [ITEM_HERO_SOUL, 20] },
    aims: [
      { deed: 'recruit', count: 5, desc: '招募5次', forward: go.summons },
      { deed: 'heroStar', count: 1, desc: '武将升星1次', forward: go.heroStar },
      { deed: 'skillLevel', count: 10, desc: '技能升级10次', forward: go.skills },
    ],
  },
  {
    ...{ ...power, leader: 'simayi', first: 230_000, tenth: 140_000, level: 35, good: [boxId(2), 2] },
    aims: [
      { deed: 'fight', count: 15, desc: '挑战守将15次', forward: go.stages },
      { deed: 'heroLevel', count: 5, desc: '武将升级5次', forward: go.heroLevel },
      { deed: 'fastLoot', count: 1, desc: '速战1次', forward: go.fastLoot },
    ],
  },
];

// Ids of the activities

const dayId = (day: number): number => 2900 + day;
/**
 * The blocks start ten apart, so a day number up to ten stays clear of the next block; dayId(11)
 * would be 2911, the board of day 1.
 */
const boardId = (day: number): number => 2910 + day;
const aimsId = (day: number): number => 2920 + day;
/**
 * Days 1 to 7 give 2931 to 2937; the recharge ranking takes activity ids from 2941 on.
 */
const stallId = (day: number): number => 2930 + day;
const giftsId = (day: number): number => 2970 + day;
/** The last day has the stalls of three. */
const isLate = (day: number): boolean => day > LAST - 3;
/** Its board on a day. */
export const raceOf = (day: number): string => `race${day}`;

// What places take and bring

const round = (value: number): number => {
  // Keeps three leading digits: 110,000 has a step of 1000, and 1900 a step of 10. Below 1000 the
  // exponent is held at 0, so small counts round to whole numbers and not to fractions.
  const step = 10 ** Math.max(0, Math.floor(Math.log10(value)) - 2);
  // On day 1 the second place comes to 50 * 0.24 ** (1 / 9), about 42.7, and so to 43.
  return Math.round(value / step) * step;
};

/** Each place takes the same share more than the one behind it. */
const limits = ({ first, tenth }: Day): Limit[] =>
  Array.from({ length: PLACES }, (_, i) => [i + 1, round(first * (tenth / first) ** (i / (PLACES - 1)))]);

/** Orders and diamonds of each place: from ten to forty hours of loot with the gold. */
const PRIZES = [
  [3, 350],
  [2, 350],
  [2, 250],
  [1, 250],
  [1, 200],
  [1, 150],
  [1, 120],
  [1, 100],
  [1, 80],
  [1, 50],
];
/** For taking part. */
const PART = 50;
const GOLD_HOURS = 2;

/**
 * Makes one row for each of the ten places and one for those behind them. A place's top and bottom
 * are the same rank, so the ranges neither overlap nor leave a gap.
 */
function prizes({ level, score }: Day): PrizeRow[] {
  // Day 2 is the one with the equipment score; the first day has no score and so falls to hero
  // orders.
  const order = score === 'equipment' ? ITEM_EQUIP_RECRUIT : ITEM_HERO_RECRUIT;
  const gold: ItemCount = [ITEM_GOLD, GOLD_HOURS * hourly(level).gold];
  const places = PRIZES.map(([orders, diamonds], i) => ({
    ...{ top: i + 1, bottom: i + 1 },
    fixReward: [[order, orders], [ITEM_DIAMOND, diamonds], gold] as const,
  }));
  // Place 11 down to 9999 gets as many diamonds as place 10 and the same gold, but no orders.
  return [...places, { top: PLACES + 1, bottom: 9999, participationaward: 1, fixReward: [[ITEM_DIAMOND, PART], gold] }];
}

/** Half an hour's worth for the three. */
const aimRewards = (level: number): ItemCount[][] => [
  [[ITEM_GOLD, hourly(level).gold / 10]],
  [[ITEM_DIAMOND, 5]],
  [[ITEM_DIAMOND, 5]],
];

/**
 * Gives what one day adds to the tables. flatMap passes the index as the second argument and joins
 * the lists of the days into one.
 */
function dayOf(day: Day, i: number): TableSource[] {
  const number = i + 1;
  const { clientType, title, leader, words, score, first, tenth, level, good, aims } = day;
  // The name links the board's activity, its leaderboard row and its prizes, so the three must use
  // the same string.
  const [id, name] = [dayId(number), raceOf(number)];
  // shows counts the days left in the race: 6 on day 1 and 0 on day 7.
  const runs = { ...days(number, number), shows: LAST - number };
  const board = { board: name };
  // Stalls of days 1 to 4 close with their day, while those of days 5 to 7 run to the end. That is
  // why the stall of day 7 can relate to 2937, 2936 and 2935: the three are still open then.
  return [
    table('activity', [
      {
        ...{ id, clientType: 'openServerDay', name: title, desc: '子时定榜，名列前茅者得厚赏', runs },
        ...{ relateActs: [boardId(number), aimsId(number), stallId(number), giftsId(number)], customCfg: board },
      },
      { id: boardId(number), clientType, name: title, runs, customCfg: { ...board, day: number } },
      // what is left to do or to claim stays until the race is over
      { id: aimsId(number), clientType: 'openServerTask', name: '今日目标', runs: days(number, LAST) },
      {
        ...{ id: stallId(number), clientType: 'exchange_discount', name: '锦帆', data: stallId(number) },
        ...{
          clientRes: ['pirate_title_png', isLate(number) ? 'event-pirate_png' : 'event-counter_png'],
          runs: days(number, isLate(number) ? LAST : number),
        },
        relateActs: number === LAST ? [LAST, LAST - 1, LAST - 2].map(stallId) : undefined,
      },
      { id: giftsId(number), clientType: 'themeGiftOpenServer', name: '礼包', runs: days(number, number) },
    ]),
    stallAt(stallId(number), good),
    giftsAt(giftsId(number), good),
    quests(
      aimsId(number),
      aims.map((aim, place) => ({ ...aim, fixedReward: aimRewards(level)[place] })),
    ),
    table('leaderboard', {
      [name]: {
        ...{ id: name, data: name, score, deed: score ? undefined : ('recruit' as const), limit: limits(day) },
        ...{ desc: title, forward: aims[0].forward },
        customCfg: {
          ...{ limitText: `raceNeeds${words}`, actionText: `race${words}`, lastLimit: `raceJoins${words}` },
          ...{ lastLimitCount: round(tenth * (score ? 0.5 : 0.25)), num2str: first > 50_000 ? 1 : undefined },
          ...{ headImg: `racer-${leader}_jpg`, titleImg: `race_${words}_png` },
          '7rjnhScoreTx': `race${words}`,
        },
      },
    }),
    grouped('ranking', { [name]: prizes(day) }),
  ];
}

/**
 * The parent's relateActs and the rows of the days both come from plan, so they can't drift apart.
 * A new value of words needs three texts here, with the keys race, raceNeeds and raceJoins
 * followed by it.
 */
export default [
  table('activity', [
    {
      ...{ id: RACE, clientType: 'openServerTotal', name: '七日竞榜', runs: days(1, LAST) },
      relateActs: plan.map((_, i) => dayId(i + 1)),
    },
  ]),
  ...plan.flatMap(dayOf),
  entry('topMain', {
    ...{ id: RACE, order: 1, icon: 'entry_race', event: def.OPEN_SERVER_RANK },
    ...{ open: `activity-${RACE}`, redot: 'openServer', redOff: [4, 6] },
  }),
  texts({
    lbOpenTimeCountdown: '距开启{0}',
    lbGlobalRank: '我的名次 {0}',
    raceCalls: '招募{0}次',
    raceNeedsCalls: '需招募{0}次',
    raceJoinsCalls: '招募{0}次可得',
    raceGear: '装备评分 {0}',
    raceNeedsGear: '需装备评分 {0}',
    raceJoinsGear: '装备评分达{0}可得',
    raceHero: '武将战力 {0}',
    raceNeedsHero: '需武将战力 {0}',
    raceJoinsHero: '武将战力达{0}可得',
    raceGems: '宝石评分 {0}',
    raceNeedsGems: '需宝石评分 {0}',
    raceJoinsGems: '宝石评分达{0}可得',
    racePower: '战力 {0}',
    raceNeedsPower: '需战力 {0}',
    raceJoinsPower: '战力达{0}可得',
  }),
];
