/** The training ladders: what a season's raids, roads of boxes and places bring, the cards for them, and what panels say. */
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { LADDERS, type LadderKind, type PrizeRow, type ProgressRow, type TrainingRow } from '#modes/training/ladders';
import type { ItemCount } from '#ui/rows/items';
import { fieldId } from '../fights/maps.ts';
import { equipId, gemId, runeSandId, runicId } from '../ids.ts';
import { grouped, table, texts } from '../table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_WINTREASURE_TICKET } = itemIds;

/**
 * The season number also picks the spoils: it goes into `gemId`, `runicId` and `equipId` below.
 * Before a fourth is added, those must have something for it, for example `gemId(4, 3)` and
 * `equipId(5, 1, 8)`.
 */
const SEASONS = [1, 2, 3];

/** What is won there in a season: small things, middling ones, and a great one. */
type Spoils = [small: ItemCount, middling: ItemCount, great: ItemCount];

/**
 * Holds what differs from ladder to ladder. What is the same for all of them, such as free fights,
 * points for a victory and prices, stands in `rowOf`.
 */
interface Ladder {
  /**
   * Builds the name of the ticket, the letter and the tip about the card. The texts in `rules`
   * spell it out themselves and do not follow a change.
   */
  name: string;
  title: TrainingRow['title'];
  /**
   * Used twice, as the item that a further fight takes and as the id of its row in the `item`
   * table, so two ladders must not share one.
   */
  ticket: number;
  /** the card for it; another edition sells the same as `fund` + 4 */
  fund: number;
  /**
   * Left out for ladder 3, whose rows then have an undefined `robBattleMapId`. Its map is named by
   * `WINTREASURE_BATTLE_MAP` instead.
   */
  field?: number;
  /**
   * The same three things feed both the road of boxes and the places at the end, which multiply
   * their counts. Making one of them bigger therefore raises several rewards at once.
   */
  spoils(season: number): Spoils;
  /** in so many of all raids the best card has a small thing, otherwise iron */
  luck: number;
}

/**
 * Each `fund` also claims the card numbered four higher, here 23, 22 and 21. No two funds may lie
 * exactly four apart, or two rows of the `benifit` table would get the same id.
 */
export const trainingLadders: Record<LadderKind, Ladder> = {
  1: {
    ...{ name: '夺玉', title: 'rob', ticket: 1121, fund: 19, field: fieldId('camp') },
    // a stone of another colour each season
    spoils: (season) => [
      [gemId(season, 1), 1],
      [gemId(season, 2), 1],
      [gemId(season, 3), 1],
    ],
    luck: 0.6,
  },
  2: {
    ...{ name: '夺符', title: { res: 'ladder-signs-title' }, ticket: 1122, fund: 18, field: fieldId('underworld') },
    // Only the middling and the great thing change with the season: the first has `runicId(4, 1,
    // 1)` and `runicId(5, 1, 4)`, the third `runicId(4, 3, 3)` and `runicId(5, 3, 6)`.
    spoils: (season) => [
      [runeSandId(1), 1],
      [runicId(4, season, season), 1],
      [runicId(5, season, season + 3), 1],
    ],
    luck: 0.25,
  },
  3: {
    ...{ name: '夺宝', title: 'wintreasure', ticket: ITEM_WINTREASURE_TICKET, fund: 17 },
    // Small and middling are the same item in two amounts, so the road gives 2, 4, 8 or 16 of it.
    // The season shows only in the great thing, whose last number is 2, 4 or 6.
    spoils: (season) => [
      [ITEM_ARMOR_STUFF, 2],
      [ITEM_ARMOR_STUFF, 8],
      [equipId(5, 1, 2 * season), 1],
    ],
    luck: 0,
  },
};

const diamonds = (count: number): ItemCount => [ITEM_DIAMOND, count];
/**
 * Returns a new pair and leaves the given one as it is, so one spoil can stand in several rows
 * with different counts. Three times [ITEM_ARMOR_STUFF, 8] is 24 of it, the second place's share
 * on ladder 3.
 */
const times = ([item, count]: ItemCount, factor: number): ItemCount => [item, count * factor];

/** Victories, what they bring to everybody, and to who has the card. Who comes every day wins some thirty times. */
const road = ([small, middling, great]: Spoils): [wins: number, free: ItemCount, paid: ItemCount][] => [
  [3, diamonds(5), diamonds(30)],
  [6, small, middling],
  [10, diamonds(5), diamonds(30)],
  [15, times(small, 2), middling],
  [20, diamonds(10), diamonds(50)],
  [26, small, times(middling, 2)],
  [33, diamonds(10), diamonds(50)],
  [45, middling, great],
];

/**
 * Each band starts one place after the end of the band before, so nobody falls between two. The
 * last has no `to` and takes everybody from place 201 on.
 */
const places = ([small, middling, great]: Spoils): Omit<PrizeRow, 'id'>[] => [
  { from: 1, to: 1, fixReward: [diamonds(60), great] },
  { from: 2, to: 2, fixReward: [diamonds(50), times(middling, 3)] },
  { from: 3, to: 3, fixReward: [diamonds(40), times(middling, 2)] },
  { from: 4, to: 10, fixReward: [diamonds(30), middling] },
  { from: 11, to: 50, fixReward: [diamonds(20), times(small, 2)] },
  { from: 51, to: 200, fixReward: [diamonds(10), small] },
  { from: 201, fixReward: [diamonds(5)] },
];

/**
 * Key and `id` are both the position plus one, so a row put in the middle renumbers all that
 * follow. On the road, id 1 is the box at 3 victories and id 8 the one at 45. The cast is needed
 * because TypeScript doesn't see that a generic row without its `id`, plus an `id`, is a whole row
 * again.
 */
const numbered = <Row extends { id: number }>(rows: readonly Omit<Row, 'id'>[]): Record<number, Row> =>
  Object.fromEntries(rows.map((row, i) => [i + 1, { id: i + 1, ...row } as Row]));

/**
 * Nests season first, then ladder: the entry [2][1] is `make(2, 1)`, whose great spoil is
 * `gemId(2, 3)`. Note that `make` gets the season before the type.
 */
const bySeason = <Row>(make: (season: number, type: LadderKind) => Row) =>
  Object.fromEntries(
    SEASONS.map((season) => [season, Object.fromEntries(LADDERS.map((type) => [type, make(season, type)]))]),
  );

/** Tab of the cards. */
const LADDER_CARDS = 5;

/**
 * The `id` is the ladder's number, so it repeats from season to season and is unique only within
 * one season's group. `helpStrId` has to match the key under which the rule is written into the
 * texts below.
 */
const rowOf = (season: number, type: LadderKind): TrainingRow => {
  const { title, ticket, fund, field } = trainingLadders[type];
  // `selectCost` has one entry for each card turned over. The empty first one makes that card
  // free, as the rules promise, and all three together cost 16 diamonds.
  return {
    ...{ id: type, season, title, bg: `ladder_ground_${type}_png`, helpStrId: `lbTrainingRule${type}` },
    ...{ freeTimes: 3, useItemId: ticket, fund, winScore: 30, robBattleMapId: field },
    // twice what a fight brings, and each further one a fifth more
    cost: [12, 14, 17, 20, 24],
    ...{ forward: def.OPEN_CARDS, args: [LADDER_CARDS] },
    selectCost: [[], [diamonds(6)], [diamonds(10)]],
  };
};

/**
 * Gives one result for each ladder, in the order of `LADDERS`. Where `make` itself returns a list,
 * as for the cards and the texts, the caller has to flatten the result.
 */
const each = <T>(make: (type: LadderKind, ladder: Ladder) => T): T[] =>
  LADDERS.map((type) => make(type, trainingLadders[type]));

/** Letters at the season's end. */
export const prizeLetterId = (type: LadderKind): number => 42 + type;

const SEASON = '一季十四日，对手、战绩与礼物到期更新。';
/**
 * The 30 points are `winScore` in `rowOf`, written out again as text, so both have to change
 * together.
 */
const rules: Record<LadderKind, string> = {
  1: `三位对手在帐前守夜，胜一场，得30分，并可在他案上翻牌取物：首张不费分文，再翻则付元宝。
胜场越多，路上的礼物越丰；持夺玉特权卡者，路下那一份也归您。
${SEASON}`,
  2: `三位对手在帐前守夜，胜一场，得30分，并可在他案上翻牌取物：首张不费分文，再翻则付元宝。
胜场越多，路上的礼物越丰；持夺符特权卡者，路下那一份也归您。
${SEASON}`,
  3: `六艘宝船顺流而下，胜一场，得30分与船中之物。
胜场越多，路上的礼物越丰；持夺宝特权卡者，路下那一份也归您。
${SEASON}`,
};

/**
 * With `fund` 19, ladder 1 gets the benefits 219 and 223, one for each edition of its card, and
 * either brings the same ten fights. The tip `lbTrainingAddTips` repeats that ten in words. In the
 * letters `${name}` is filled in while the table is built, whereas `{0}` stays in the text as the
 * slot for the place.
 */
export default [
  grouped('training', bySeason(rowOf)),
  grouped(
    'trainingProgress',
    bySeason((season, type) =>
      numbered<ProgressRow>(
        road(trainingLadders[type].spoils(season)).map(([progress, free, paid]) => ({
          ...{ season, type, progress, rewards: [free], fundRewards: [paid] },
        })),
      ),
    ),
  ),
  grouped(
    'trainingLB',
    bySeason((season, type) => numbered<PrizeRow>(places(trainingLadders[type].spoils(season)))),
  ),
  table(
    'item',
    each((_, { name, ticket }) => ({
      ...{ id: ticket, name: `${name}令`, desc: `持此令者，可再战一场${name}。`, class: ITEM_CLASS.ITEM, quality: 4 },
      ...{ icon: 'icon-ticket_png', mIcon: 'icon-ticket_png' },
    })),
  ),
  // ten more fights a day
  table(
    'benifit',
    each((type, { fund }) =>
      [fund, fund + 4].map((card) => ({ id: 200 + card, check: ['month', card] as const, [`traingFree_${type}`]: 10 })),
    ).flat(),
  ),
  grouped('entry', {
    cards: [{ id: LADDER_CARDS, order: 5, icon: 'hub_mode_cards', event: 'fundPrivilegeCombine', open: 'rob' }],
  }),
  table('const', { WINTREASURE_BATTLE_MAP: { value: fieldId('ships') } }),
  table(
    'mail',
    Object.fromEntries(
      each((type, { name }) => [
        prizeLetterId(type),
        {
          ...{ ICON: 'icon-battle_png', TITLE: `${name}赛季奖`, SUBTITLE: name },
          CONTENT: `本季${name}已经收场，你名列第{0}。赏赐随信送到，请查收。`,
        },
      ]),
    ),
  ),
  texts({
    ...Object.fromEntries(
      each((type, { name }) => [
        [`lbTrainingRule${type}`, rules[type]],
        [`lbTrainingAddTips${type}`, `持${name}特权卡，每日多战十场，并可领本季特权礼物`],
      ]).flat(),
    ),
    lbTrainingWin: '本季已胜 {0} 场',
    lbTrainingWinClaim: '胜{0}场可领',
    lbTrainingRewardCost: '再翻一张 {0}',
    lbRobVipRewardText: '请翻一张牌',
    lbRobRankRewardTips: '赛季结束，奖励随书信送达',
    revoltRankNot: '未上榜',
  }),
];
