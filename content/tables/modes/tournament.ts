/** The tournaments: when they run, their grades, what chests and scores bring, and what panels say. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { ACT_GEM, ACT_RUNE, type GradeRow } from '#modes/tournament/grades';
import type { ItemCount } from '#ui/rows/items';
import { eachWeek } from '../calendar.ts';
import { go } from '../forward.ts';
import { gemId, runeSandId, runicId, tournamentIds } from '../ids.ts';
import { CHAT_AND_BANNER, named } from '../social/banners.ts';
import { box, grouped, table, texts, toast } from '../table.ts';

/**
 * Both tickets get a row of their own in the `item` table below, and each belongs to one entry of
 * `kinds`.
 */
const { ITEM_DIAMOND, ITEM_TOURNAMENT_TICKET_GEM, ITEM_TOURNAMENT_TICKET_RUNE } = itemIds;
/**
 * These two ids are the keys of `chests` and also the groups of the grade and prize tables, so a
 * tournament has to carry the same id in all of them.
 */
const { gems, runes } = tournamentIds;

/** Said when somebody goes on fighting after the bell. */
export const TIME_IS_UP = 32351;
/** At its end, what a score has brought. */
export const scoreLetterId = 47;

/**
 * Goes into `matchNum` of every grade and into the two sample states. It must not fall below the
 * highest `winTimes` in `grades`, which is 6, or the upper grades could no longer be left by
 * victories in one match. `lbTournamentRule` spells the six out in words and has to be changed by
 * hand.
 */
const FIGHTS = 6;

/** A score goes on from grade to grade. A victory brings twelve, so most players rise by one grade with two or three matches. */
const grades: Pick<GradeRow, 'name' | 'winTimes' | 'upScore'>[] = [
  { name: '士卒', winTimes: 4, upScore: 60 },
  { name: '校尉', winTimes: 5, upScore: 132 },
  { name: '偏将', winTimes: 5, upScore: 216 },
  { name: '将军', winTimes: 5, upScore: 312 },
  { name: '上将', winTimes: 6, upScore: 420 },
  { name: '元帅', winTimes: 6, upScore: 540 },
];

/**
 * One chest for each grade, matched by position alone: `chests[id][i]` belongs to `grades[i]`, so
 * the sixth entry goes with 元帅. Both lists need as many entries as there are grades, since a
 * shorter one would leave an undefined reward in the last rows.
 */
const chests: Record<number, ItemCount[]> = {
  [gems]: [
    [gemId(1, 1), 1],
    [gemId(2, 1), 1],
    [gemId(3, 1), 2],
    [gemId(1, 2), 1],
    [gemId(2, 2), 2],
    [gemId(3, 3), 1],
  ],
  [runes]: [
    [runeSandId(1), 1],
    [runeSandId(1), 1],
    [runeSandId(1), 2],
    [runeSandId(2), 1],
    [runicId(4, 2, 1), 1],
    [runicId(5, 2, 4), 1],
  ],
};

/** From so many points on. */
const prizes: [from: number, diamonds: number][] = [
  [420, 50],
  [312, 40],
  [216, 30],
  [132, 20],
  [60, 10],
  [12, 5],
];

/**
 * The activities, grades, prizes and tickets are all built by walking this list. Another
 * tournament therefore needs an entry here and one under the same id in `chests`, otherwise
 * `chests[id][i]` throws while the tables load. The ticket takes its name from `name`: 宝石锦标 gives
 * 宝石锦标帖.
 */
const kinds = [
  { id: gems, clientType: ACT_GEM, name: '宝石锦标', runs: eachWeek(1, 3), ticket: ITEM_TOURNAMENT_TICKET_GEM },
  { id: runes, clientType: ACT_RUNE, name: '玉佩锦标', runs: eachWeek(4, 6), ticket: ITEM_TOURNAMENT_TICKET_RUNE },
];

/** His first match is behind him, and the chest of the first grade waits. */
const midway = { seg: 2, score: 72, win: 5, bts: FIGHTS, claim: { 1: 1 } };
/**
 * 336 points are 28 victories at twelve each. They lie past the 312 of grade 4 and short of the
 * 420 of grade 5, hence `seg: 5`. The chest of grade 4 still waits, marked by 1 as in `midway`,
 * and the prize for this score would be 40 diamonds.
 */
const settled = { seg: 5, score: 336, win: 6, bts: FIGHTS, claim: { 1: 0, 2: 0, 3: 0, 4: 1 } };

/**
 * Ids of grades and prizes are positions plus one and start again in each tournament. A prize row
 * ends one point below the row before it, so `prizes` must stay sorted from high to low: the first
 * becomes [420], the second [312, 419], the last [12, 59], and fewer than 12 points match no row.
 * The scores for victory and defeat, 12 and 4, are repeated in `lbTournamentRule` and must change
 * together with the constants.
 */
export default [
  table(
    'activity',
    kinds.map(({ id, clientType, name, runs }) => ({ id, clientType, name, runs, midway, settled })),
  ),
  grouped(
    'tournamentGroup',
    Object.fromEntries(
      kinds.map(({ id }) => [
        id,
        grades.map((grade, i) => ({ id: i + 1, type: id, ...grade, matchNum: FIGHTS, reward: [chests[id][i]] })),
      ]),
    ),
  ),
  grouped(
    'tournamentRankReward',
    Object.fromEntries(
      kinds.map(({ id }) => [
        id,
        prizes.map(([from, diamonds], i) => ({
          ...{ id: i + 1, reward: [[ITEM_DIAMOND, diamonds] as const] },
          score: i ? ([from, prizes[i - 1][0] - 1] as const) : ([from] as const),
        })),
      ]),
    ),
  ),
  table(
    'item',
    kinds.map(({ ticket, name }) => ({
      ...{ id: ticket, name: `${name}帖`, desc: `${name}场的入场帖。`, class: ITEM_CLASS.ITEM, quality: 4 },
      ...{ icon: 'icon-ticket_png', mIcon: 'icon-ticket_png', from: [go.starShop] },
    })),
  ),
  table('const', {
    COMPETITION_WIN_SCORE: { value: 12 },
    COMPETITION_LOSE_SCORE: { value: 4 },
    COMPETITION_REFRESH_COST: { value: [ITEM_DIAMOND, [10, 10, 20, 20, 30]] },
    /** Realms keep to themselves here: in no week of theirs do they compete with others. */
    COMPETITION_ALL_SERVERS: { value: 9999 },
    /** seconds */
    COMPETITION_TIME_LIMIT: { value: 1800 },
    TournamentBattleMap: { value: 21 },
  }),
  table('mail', {
    [scoreLetterId]: {
      ...{ ICON: 'icon-achievement_png', TITLE: '锦标赏赐', SUBTITLE: '鼓楼' },
      CONTENT: '{0}鼓声已歇，你共得{1}分。赏赐与未开的宝箱随信送到，请查收。',
    },
  }),
  table('str', [
    // name, tournament, grade
    { ID: 'bcTournamentGradeUp1', TEXT: `${named(0)}在{1}中升为{2}！`, broadcast: CHAT_AND_BANNER, level: 3 },
    { ID: 'bcTournamentGradeUp2', TEXT: `${named(0)}在{1}中登顶{2}！`, broadcast: CHAT_AND_BANNER, level: 5 },
  ]),
  texts({
    lbTournamentRule:
      '一帖可战一场：限时之内连战六位主公，每胜一战得12分。\n一场胜数足够，或积分已满，即升一阶，开启本阶宝箱。\n您的队伍也在守擂：守住有赏，失守扣4分。一场终了，积分低于本阶者降阶。\n锦标结束时，按积分另有赏赐，随书信送达。',
    lbUpNeedT: '一场胜{0}战，或积分满{1}，即可升阶',
    lbUpNeed1: '本场胜{0}战即可升阶',
    lbEndCountdownColor: '余 {0}',
    lbStartCountdownColor: '距开始 {0}',
    lbCupNum: '我的积分 {0}',
    lbTournamentRankRewardScore: '{0}分以上',
    lbTournamentLogFail: '{0}攻破了你的营门，失去{1}积分',
    lbTournamentLogSuccess: '{0}前来挑战，被你的队伍击退，获得{1}',
    lbTournamentReportWin: '守住{0}次',
    lbTournamentReportLose: '失守{0}次',
    lbTournamentLb1: '一场限时{0}分钟',
    lbTournamentLb2: '每场共{0}战',
    lbTournamentLb3: '一场胜{0}战，即可升阶',
    lbTournamentLb4: '积分满{0}，亦可升阶',
    lbTournamentResultUp: '本场胜{0}战，得{1}积分。\n升为{2}！',
    lbTournamentResultTimeoutUp: '时辰已到。本场胜{0}战，得{1}积分。\n升为{2}！',
    lbTournamentResultUpFinal: '本场胜{0}战，得{1}积分。\n身居{2}，已登绝顶！',
    lbTournamentResultTimeoutUpFinal: '时辰已到。本场胜{0}战，得{1}积分。\n身居{2}，已登绝顶！',
    lbTournamentResult: '本场胜{0}战，得{1}积分。\n再接再厉！',
    lbTournamentResultTimeout: '时辰已到。本场胜{0}战，得{1}积分。\n再接再厉！',
    lbTournamentResultDown: '积分不足，退为{0}。\n整军再来！',
    lbTournamentResultTimeoutDown: '时辰已到，积分不足，退为{0}。\n整军再来！',
    lbTournamentResultUp0: '一场连胜{0}战，破格升为{1}！',
    lbTournamentResultTimeoutUp0: '时辰已到。胜{0}战，破格升为{1}！',
    lbTournamentResultUp0Final: '一场连胜{0}战，{1}之名，实至名归！',
    lbTournamentResultTimeoutUp0Final: '时辰已到。胜{0}战，{1}之名，实至名归！',
  }),
  table('msg', [
    box(610, '上一场还没有打完。就此收场，另开一场吗？', { LBYES: '另开', LBNO: '取消' }),
    toast(TIME_IS_UP, '鼓声已止，本场时辰已到'),
  ]),
];
