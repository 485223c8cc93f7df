/** The last days of a festival: slips are scratched under a lucky number, and a board ranks who scratches most. */
import '#festivals/ceremony/records';
import type { Limit, PrizeRow } from '#activity/rankings';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { boxId, dragonBoatIds, newYearIds, stakeIds } from '../ids.ts';
import { CHAT_AND_BANNER, named } from '../social/banners.ts';
import { grouped, table, texts } from '../table.ts';
import { ticket } from './ticket.ts';

/**
 * Sets up two ceremonies, one for each festival, from the same prize tiers, score limits and
 * ranking prizes. Each gets its own activity, board and costs under keys made from its id, while
 * the slip, the lucky number and the texts are added once for both. The scores in the rule texts
 * are written out by hand and have to follow the exported points.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;

/**
 * A tier's place in the list is the number of digits it asks for, since its index becomes
 * rightCnt: none for the first, five for the last. The chances add up to 100.
 */
interface Tier {
  stage: string;
  desc: string;
  chance: number;
  quality: number;
  reward: ItemCount[];
}

/** By the digits that lie in their places. On average a slip brings what it costs. */
const tiers: Tier[] = [
  { stage: '同喜奖', desc: '无一相同', chance: 30, quality: 2, reward: [[ITEM_DIAMOND, 8]] },
  { stage: '四等奖', desc: '一位相同', chance: 35, quality: 3, reward: [[ITEM_HERO_SOUL, 2]] },
  { stage: '三等奖', desc: '两位相同', chance: 20, quality: 4, reward: [[ITEM_ARMOR_STUFF, 4]] },
  {
    ...{ stage: '二等奖', desc: '三位相同', chance: 10, quality: 5 },
    reward: [
      [boxId(2), 1],
      [ITEM_DIAMOND, 10],
    ],
  },
  {
    ...{ stage: '一等奖', desc: '四位相同', chance: 4, quality: 6 },
    reward: [
      [boxId(3), 1],
      [ITEM_DIAMOND, 30],
    ],
  },
  {
    ...{ stage: '特等奖', desc: '五位全同', chance: 1, quality: 7 },
    reward: [
      [ITEM_HERO_RECRUIT, 2],
      [ITEM_DIAMOND, 200],
    ],
  },
];

/** What a slip adds to the score, and each digit in its place besides. */
export const points = { slip: 10, digit: 1 };

/**
 * Has to equal the number of entries in prizes, because the limits and the ranks paid are built
 * separately.
 */
const PLACES = 10;
/** The first place takes sixty slips, the tenth a dozen, and whoever has scratched three is paid as well. */
const [FIRST, TENTH, PART] = [660, 130, 30];
/**
 * The limits fall by a constant ratio from FIRST to TENTH and are rounded to tens: the second
 * place needs 660 * (130 / 660) ** (1 / 9), about 551, hence 550. PART is added behind them; three
 * slips at 10 points reach its 30 even without a matching digit.
 */
const limit: Limit[] = [
  ...Array.from(
    { length: PLACES },
    (_, i): Limit => [i + 1, 10 * Math.round((FIRST * (TENTH / FIRST) ** (i / (PLACES - 1))) / 10)],
  ),
  [PLACES + 1, PART],
];

/** Orders and diamonds. */
const prizes: [orders: number, diamonds: number][] = [
  [3, 300],
  [2, 300],
  [2, 200],
  [1, 200],
  [1, 150],
  [1, 120],
  [1, 100],
  [1, 80],
  [1, 60],
  [1, 50],
];
/**
 * Each rank is a range of one place. The closing row carries the participation flag instead of a
 * rank of its own.
 */
const places: PrizeRow[] = [
  ...prizes.map(([orders, diamonds], i) => ({
    ...{ top: i + 1, bottom: i + 1 },
    fixReward: [[ITEM_HERO_RECRUIT, orders] as const, [ITEM_DIAMOND, diamonds] as const],
  })),
  { top: PLACES + 1, bottom: PLACES, participationaward: 1, fixReward: [[ITEM_DIAMOND, 50]] },
];

/**
 * Goes into the activity's cost and into its actCostCount constant, which must agree.
 */
const COST = 1;
/**
 * The tuple type lets the spread hand week exactly two more arguments.
 */
const DAYS = [5, 7] as const;

const ceremonies = [
  { id: newYearIds.ceremony, runs: week(1, ...DAYS), clientRes: ['hub_ceremony', 'mec_title_png'] },
  { id: dragonBoatIds.ceremony, runs: week(3, ...DAYS), clientRes: ['icon-ticket'] },
];

/**
 * Whatever a ceremony holds besides its id is spread into its activity row.
 */
export default ceremonies
  .flatMap(({ id, ...more }) => {
    // One key ties together the activity, its leaderboard and its ranking prizes, and the id in it
    // keeps the scores of the two ceremonies apart.
    const board = `ceremony${id}`;
    // recruitId is also the ending of the text key recruitActivityLogTextCeremony, so rename them
    // together.
    const customCfg = {
      board,
      cost: [stakeIds.slip, COST] as const,
      rule: 'lbMecScratchRule10',
      recruitId: 'Ceremony',
    };
    return [
      table('activity', [
        { id, clientType: 'surpriseDraw', name: '月终盛典', ...more, customCfg, midway: { score: 53 } },
      ]),
      grouped('goodLuck', { [id]: tiers.map((tier, i) => ({ id: i + 1, rightCnt: i, ...tier })) }),
      table('leaderboard', {
        [board]: { id: board, data: board, member: 'score', limit, customCfg: { lastLimitCount: PART } },
      }),
      grouped('ranking', { [board]: places }),
      table('const', {
        [`actCostId${id}`]: { value: stakeIds.slip },
        [`actCostCount${id}`]: { value: COST },
      }),
    ];
  })
  .concat([
    ticket(stakeIds.slip, '金箔签', 'ticket', '节庆最后几日，刮开金箔，看中了几位幸运号。'),
    table('const', { luckyNum: { value: '38216' } }),
    table('str', [
      {
        ...{ ID: 'BroadCostMec51', TEXT: `${named(0)}在月终盛典刮中{1@colorQ}！` },
        ...{ broadcast: CHAT_AND_BANNER, level: 5 },
      },
    ]),
    texts({
      mecTabLabel1: '刮奖',
      mecTabLabel2: '排行',
      mecTabLabel3: '奖级',
      mecLuckyNumRule: '与幸运号同位的数字越多，奖越大',
      totalScore: '积分 {0}',
      mecLuckyNumRaningScore: '需积分 {0}',
      mecLuckyNumRaningScoreMe: '积分达{0}可得',
      recruitActivityLogTextCeremony: '{0}刮中{1@colorQ}',
      lbMecScratchRule: `每张金箔签刮出五位数字，与幸运号同位相同的越多，奖越大。
每日送一张金箔签，其余可用元宝购买；没用完的留到下回盛典。
每刮一张得10分，每中一位再加1分。盛典结束时按积分排行，奖励随信送到。`,
      lbMecScratchRule10: `每张金箔签刮出五位数字，与幸运号同位相同的越多，奖越大。也可一次刮十张，所得一并送上。
每日送一张金箔签，其余可用元宝购买；没用完的留到下回盛典。
每刮一张得10分，每中一位再加1分。盛典结束时按积分排行，奖励随信送到。`,
    }),
  ]);
