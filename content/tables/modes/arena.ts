/** The arenas: attempts, what places bring, what letters and panels say. */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ArenaType } from '#modes/arena/arenas';
import type { ItemCount } from '#ui/rows/items';
import { fieldId } from '../fights/maps.ts';
import { go } from '../forward.ts';
import { STAR_COIN } from '../shops.ts';
import { grouped, table, texts, toast } from '../table.ts';

/** By place, from the first to the last that it holds for, what a day there is worth in diamonds and in star coins. */
const brackets: [max: number, min: number | undefined, diamonds: number, coins: number][] = [
  [1, 1, 40, 20],
  [2, 2, 38, 19],
  [3, 3, 36, 18],
  [4, 5, 34, 17],
  [6, 7, 32, 16],
  [8, 10, 30, 15],
  [11, 20, 28, 14],
  [21, 50, 26, 12],
  [51, 100, 24, 10],
  [101, 200, 20, 8],
  [201, 500, 14, 6],
  [501, 1000, 12, 5],
  [1001, 2000, 10, 4],
  [2001, 5000, 8, 3],
  [5001, 10000, 6, 2],
  [10001, undefined, 4, 1],
];

/** Rows of "reward". */
const placeRewardId = (type: ArenaType, bracket: number): number => 8000 + 100 * type + bracket;

/** The second arena pays half. */
const gifts = ([, , diamonds, coins]: (typeof brackets)[0], type: ArenaType): ItemCount[] => [
  [itemIds.ITEM_DIAMOND, Math.ceil(diamonds / type)],
  [STAR_COIN, Math.ceil(coins / type)],
];

const byArena = <T>(make: (type: ArenaType) => T) => ({ 1: make(1), 2: make(2) });
const both = ([1, 2] as const).flatMap((type) => brackets.map((bracket, i) => ({ type, bracket, i })));

const letter = (name: string) => ({
  ICON: 'icon-battle_png',
  TITLE: `${name}赏赐`,
  SUBTITLE: name,
  CONTENT: `昨日收场时，你在${name}名列第{0}。赏赐随信送到，请查收。`,
});

export default [
  grouped(
    'abattoir',
    byArena((type) =>
      brackets.map(([max, min], i) => ({ id: i + 1, type, max, min, reward: [placeRewardId(type, i + 1)] })),
    ),
  ),
  table(
    'reward',
    both.map(({ type, bracket, i }) => ({ id: placeRewardId(type, i + 1), type: 1, award: gifts(bracket, type) })),
  ),
  table('const', {
    ABATTOIR_BATTLE_MAP2: { value: fieldId('court', 2) },
    // twice what a fight brings, and each further one a fifth more
    ABATTOIR_COUNT_COST: { value: [10, 12, 14, 17, 21] },
  }),
  table('mail', { 41: letter('演武场'), 42: letter('双阵演武') }),
  table('forward', [
    {
      ...{ id: go.arena, event: def.openGladiator, icon: 'icon-battle_png', title: '演武场' },
      ...{ desc: '挑战高手，夺其名次', functionOpen: 5 },
    },
  ]),
  texts({
    lbGladiatorLeftTime: '今日剩余 {0}/{1}',
    lbChallengeP1: '挑战',
    lbHistoryRank: '历史最高 {0}',
    lbgladiatorRewardTips: '每日零点，奖励随书信送达',
    lbRankingAward: '排名奖励',
    lbRankLog: '战报',
    gladiatorEmpty: '近日无人来犯',
    lbNameAfter: '名以后',
    lbRise: '上升',
    lbDescend: '下降',
    lbGladiatorBuyNot: '今日已买完，提升至尊等级可多买',
  }),
  table('msg', [toast(code.DONT_HAVE_GLADIATORCOUNT, '今日挑战次数已用完')]),
];
