/** The world boss: three seasons take turns, a day each, and two dozen beasts come one after the other. */
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { BATTLE_COUNT, FREE_COUNT, REVOLT_ACTIVITY_ID, type RewardRow } from '#modes/revolt/records';
import type { ItemCount } from '#ui/rows/items';
import { type FieldName, fieldId } from '../fights/maps.ts';
import { troops } from '../fights/troops.ts';
import { go } from '../forward.ts';
import { revoltArmyId } from '../ids.ts';
import type { Pair } from '../names.ts';
import { STAR_COIN } from '../shops.ts';
import { CHAT_AND_BANNER, named } from '../social/banners.ts';
import { grouped, table, texts, toast } from '../table.ts';

const { ITEM_HERO_SOUL } = itemIds;
/**
 * In seconds.
 */
const HOUR = 3600;

/** What carries the name of its board. */
export const REVOLT_BOARD = 'revolt';

/**
 * Its place in the list below, counted from 1, is the season's number in the tables.
 */
interface Season {
  /**
   * Where all bosses of the season are fought: `fieldId` makes it the `map` of each row.
   */
  field: FieldName;
  /** each before all four beasts, the first one for those who come first */
  epithets: Pair[];
}

/**
 * Each season needs the same number of epithets, because the names are later cut into equal parts.
 * With five in one of them there would be 68 names, which three seasons cannot share evenly, and
 * bosses would slip into the wrong season.
 */
const seasons: Season[] = [
  {
    field: 'desert',
    epithets: [
      ['赤焰', 'Blazing'],
      ['焦土', 'Scorched'],
      ['熔金', 'Molten'],
      ['烽烟', 'Smoking'],
      ['烈阳', 'Sunlit'],
      ['焚城', 'Burning'],
    ],
  },
  {
    field: 'snow',
    epithets: [
      ['寒霜', 'Frosty'],
      ['朔风', 'Howling'],
      ['飞雪', 'Snowy'],
      ['玄冰', 'Frozen'],
      ['霜月', 'Moonlit'],
      ['冰魄', 'Icebound'],
    ],
  },
  {
    field: 'underworld',
    epithets: [
      ['夜行', 'Prowling'],
      ['幽冥', 'Ghostly'],
      ['惊雷', 'Thundering'],
      ['噬魂', 'Ravenous'],
      ['血月', 'Crimson'],
      ['灭世', 'Dreadful'],
    ],
  },
];

/**
 * The figure has to match one in `troops`, which gives the hero's id. The order counts twice: it
 * numbers the armies from 1 to 4 and sets the turn of the names.
 */
const beasts: [figure: string, name: Pair][] = [
  ['woodenox', ['木牛', 'Ox']],
  ['warelephant', ['战象', 'Elephant']],
  ['whitetiger', ['白虎', 'Tiger']],
  ['qilin', ['麒麟', 'Qilin']],
];

/**
 * The beasts change fastest, then the epithets, then the seasons: the first four names share
 * 'Blazing', and the fifth is 'Scorched Ox'. That makes 3 × 6 × 4 = 72 names in both languages, of
 * which the tables below use the Chinese one.
 */
export const bossNames = seasons.flatMap(({ epithets }) =>
  epithets.flatMap(([chinese, english]) =>
    beasts.map(([, [name, englishName]]): Pair => [`${chinese}${name}`, `${english} ${englishName}`]),
  ),
);
/**
 * 72 / 3 = 24, so the second season takes the names from index 24 up to 47.
 */
const ofSeason = bossNames.length / seasons.length;

/**
 * Keys count from 1, but `make` gets the index from 0, which the slices of names need. The reward
 * tables ignore both arguments, so their rows are the same in every season.
 */
const bySeason = <Row>(make: (season: Season, i: number) => Row[]) =>
  Object.fromEntries(seasons.map((season, i) => [i + 1, make(season, i)]));

/**
 * Ids follow the order of the arguments: conditions 3 and 8 become rows 1 and 2.
 */
const numbered = (...rewards: [condition: number, reward: ItemCount[]][]): RewardRow[] =>
  rewards.map(([condition, reward], i) => ({ id: i + 1, condition, reward }));

/** They strike as hard as whoever comes can bear, so their own level says little. */
const HIDE = 20;

/**
 * The army of a boss is found by `i % 4`, which fits its name only because the names turn in the
 * same order and each season starts at a multiple of four: the fifth boss is an ox again and has
 * army 1. The ranks join without a gap from 1 to 300, and below that there is no row. The long
 * rules text repeats several constants by hand: eight hours for a new fight, six saved up at most,
 * five in a row from level 80.
 */
export default [
  table('activity', [{ id: REVOLT_ACTIVITY_ID, clientType: 'revolt', name: '讨伐首领' }]),
  grouped(
    'army',
    Object.fromEntries(
      beasts.map(([id], i) => {
        // A figure that no troop has gives hero 0 and raises no error, so a misspelt name does not
        // show on loading.
        const heroId = troops.find(({ figure }) => figure.id === id)?.id ?? 0;
        // An army of one, with the beast itself as the boss. The key must be made just as `Army`
        // is in the 'revolt' rows below, from numbers that start at 1.
        return [revoltArmyId(i + 1), [{ heroId, level: HIDE, star: 0, pos: 1, isBoss: 1 }]];
      }),
    ),
  ),
  grouped(
    'revolt',
    bySeason(({ field }, season) =>
      bossNames.slice(season * ofSeason, (season + 1) * ofSeason).map(([name], i) => ({
        ...{ name, Army: revoltArmyId((i % beasts.length) + 1), map: fieldId(field) },
        reward1: [[STAR_COIN, 3]] as ItemCount[],
        reward2: [[ITEM_HERO_SOUL, 2]] as ItemCount[],
      })),
    ),
  ),
  // in blows that are expected of him
  grouped(
    'revoltReward',
    bySeason(() =>
      numbered(
        [1, [[STAR_COIN, 2]]],
        [3, [[STAR_COIN, 4]]],
        [
          6,
          [
            [STAR_COIN, 6],
            [ITEM_HERO_SOUL, 1],
          ],
        ],
        [
          10,
          [
            [STAR_COIN, 8],
            [ITEM_HERO_SOUL, 2],
          ],
        ],
      ),
    ),
  ),
  grouped(
    'revoltReward2',
    bySeason(() =>
      numbered([3, [[STAR_COIN, 2]]], [8, [[STAR_COIN, 2]]], [14, [[STAR_COIN, 2]]], [20, [[STAR_COIN, 3]]]),
    ),
  ),
  table('questRevolt', [
    { id: 1, deed: 'fights', count: 3, desc: '出战3次', fixedReward: [[STAR_COIN, 2]] },
    { id: 2, deed: 'harm', count: 5, desc: '削去首领5%的生命', fixedReward: [[STAR_COIN, 2]] },
    { id: 3, deed: 'kills', count: 10, desc: '全境击倒10头首领', fixedReward: [[STAR_COIN, 1]] },
  ]),
  table(
    'revoltRank',
    (
      [
        [1, 1, 20],
        [2, 2, 16],
        [3, 3, 12],
        [4, 10, 8],
        [11, 50, 5],
        [51, 100, 3],
        [101, 300, 2],
      ] as const
    ).map(([top, bottom, coins], i) => ({ id: i + 1, top, bottom, fixReward: [[STAR_COIN, coins]] as ItemCount[] })),
  ),
  table('item', [
    {
      ...{ id: BATTLE_COUNT, name: '讨伐令', class: ITEM_CLASS.Hide, quality: 4 },
      ...{ icon: 'icon-ticket_png', mIcon: 'icon-ticket_png', desc: '持此令者，可再讨伐一次。' },
    },
  ]),
  table('const', {
    /** two days' worth */
    [FREE_COUNT]: { value: 6 },
    REVOLT_TIME: { value: 8 * HOUR },
    REVOLT_PLAYER_RANKING: { value: REVOLT_BOARD },
    REVOLT_COUNT_COST: { value: [10, 12, 14, 17, 20] },
    REVOLE_BATTLES_MAX_COUNT: { value: 5 },
    REVOLE_BATTLES_LEVEL: { value: 80 },
    REVOLT_QUICK_LEVEL: { value: 70 },
    REVOLT_QUICK_VIP: { value: 6 },
  }),
  table('forward', [
    {
      ...{ id: go.revolt, event: def.OPEN_REVOLT, icon: 'icon-flag_png', title: '讨伐首领' },
      ...{ desc: '全境共讨，倒下一头，又来一头', functionOpen: 63 },
    },
  ]),
  // name, number of the boss
  table('str', [
    { ID: 'BroadRevoltFallen', TEXT: `${named(0)}给了第{1}头首领最后一击！`, broadcast: CHAT_AND_BANNER, level: 5 },
  ]),
  texts({
    revoltPower1: '伤害 {0}',
    revoltPower2: '本轮累计伤害 {0}',
    revoltRewardRankText: '每轮结束，名次之赏随书信送达',
    revoltBattleCountBuyNot: '今日已买完，贵宾等级越高，可买越多',
    lbRevoltNotQuickTxt: '70级或贵宾6级开启一键领取',
    lbRevoltActivityTime: '讨伐剩余 {0}',
    lbRevoltActivityNextTime: '下轮开始 {0}',
    lbRevoltCdTime: '{0}后恢复1次',
    QUICK_BATTLE_DESC: '请选择要挑战的次数',
    revoltTitle:
      '讨伐首领\n\n首领逐头现身，全境共讨，倒下一头，又来一头。\n\n每8小时恢复1次出战，最多攒6次。势弱者有全境助威，打得更狠。80级起，可一次连战5回。\n\n伤害累计到数，首领伏诛到数，出过战者皆可领赏。给出最后一击者，另有魂玉。\n\n每日一轮，收场后休战1小时，名次之赏随书信送达。',
  }),
  table('msg', [
    toast(1600, '没有可以领取的奖励'),
    toast(4102, '这头首领已经倒下了'),
    toast(4206, '讨伐还没有开始'),
    toast(32062, '没有出战次数了'),
  ]),
];
