/**
 * The camp war: a map of 13 rows and 7 columns, red above and blue below. Both halves mirror each other. What a day of it
 * brings, and what more fights cost, stands in docs/world.md.
 */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { CAMP, Drawn, TileType, type WarTileRow } from '#modes/war/records';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { heroNamed } from '../cast.ts';
import { lineUp } from '../fights/lineUp.ts';
import { boxId, soldierIds, warArmyId, warIds } from '../ids.ts';
import { grouped, table, texts, toast } from '../table.ts';

const { ITEM_BATTLEFIELD_BATTLE, ITEM_BATTLEFIELD_HP_POTION, ITEM_DIAMOND, ITEM_EXPLOIT, ITEM_HERO_SOUL } = itemIds;
const { ITEM_ARMOR_STUFF, ITEM_HERO_RECRUIT } = itemIds;
/**
 * These values are the keys of `kinds` and what `types` turns the signs of the map into.
 */
const { FIELD, OUTPOST, BASE } = TileType;

/** Fields, outposts and bases. The rows begin in red, have nobody in the middle, and end in blue. */
const map = [
  '..BBB..',
  '.......',
  '.......',
  '.O...O.',
  '.......',
  '...O...',
  'O.....O',
  '...O...',
  '.......',
  '.O...O.',
  '.......',
  '.......',
  '..BBB..',
];
/**
 * Each sign used in `map` needs an entry here. With an unknown one `tile` would get an undefined
 * type, find nothing in `kinds`, and make a tile without name, score or rewards.
 */
const types: Record<string, number> = { '.': FIELD, O: OUTPOST, B: BASE };
/**
 * HELD is how many rows each side holds at the start, counted from its own edge, and MIDDLE is the
 * central one of the 13 rows. Both count from 1, and MIDDLE has to follow if the map gets more
 * rows or fewer.
 */
const [HELD, MIDDLE] = [5, 7];

/** Levels of the world make them stronger: a kind of "worldProp". */
const GROWTH = 3;

/**
 * An entry's position in `garrisons` decides its army: the first becomes `warArmyId(1)`, the fifth
 * `warArmyId(5)`.
 */
interface Garrison {
  /**
   * A name that `heroNamed` knows; the four others in the army are soldiers.
   */
  leader: string;
  /** how strong each of them is */
  force: number;
}

/** Of fields, by their column; of outposts; of bases. */
const garrisons: Garrison[] = [
  { leader: 'ganning', force: 0.8 },
  { leader: 'xuchu', force: 0.8 },
  { leader: 'machao', force: 0.8 },
  { leader: 'zhangliao', force: 1.35 },
  { leader: 'lvbu', force: 3.2 },
];
/**
 * FIELDS is how many armies guard open fields, and these must come first in `garrisons`. The other
 * two are positions counted from 1, not indexes, so reordering or extending the list means
 * changing them as well.
 */
const [FIELDS, AT_OUTPOST, AT_BASE] = [3, 4, 5];

/**
 * The leader stands first and alone is marked as the boss. He has the same attack and defence as
 * his soldiers but 1.3 times their health: at a base, 3.2 becomes 4.16. `number` is the garrison's
 * index from 0 and shifts the choice of soldiers, so that neighbouring garrisons don't begin with
 * the same one.
 */
const army = ({ leader, force }: Garrison, number: number) =>
  lineUp(
    Array.from({ length: 5 }, (_, i) => ({
      heroId: i ? soldierIds[(number + i) % soldierIds.length] : heroNamed(leader),
      isBoss: i ? undefined : 1,
      prop: { phyAtk: force, magAtk: force, phyDef: force, magDef: force, hpMax: force * (i ? 1 : 1.3) },
    })),
  );

/**
 * Returns a list, not a single pair, so it can be a whole reward by itself or be spread in front
 * of other things.
 */
const merit = (count: number): ItemCount[] => [[ITEM_EXPLOIT, count]];

/**
 * Laid over the defaults in `tile`. Outposts and bases name their own `army` and so replace the
 * one chosen by column, while fields name none and keep it.
 */
const kinds: Record<number, Omit<WarTileRow, 'row' | 'col' | 'type' | 'occupy'>> = {
  [FIELD]: { name: '旷野', score: 10, defendNum: 6, reward: merit(3), joinReward: merit(2) },
  [OUTPOST]: {
    ...{ name: '岗哨', score: 40, recovery: 0.0004, attUp: 0.02, defUp: 0.02, army: warArmyId(AT_OUTPOST) },
    reward: [...merit(12), [ITEM_HERO_SOUL, 2]],
    joinReward: merit(3),
  },
  [BASE]: {
    ...{ name: '大营', score: 60, recovery: 0.001, attUp: 0.03, defUp: 0.03, protect: true, army: warArmyId(AT_BASE) },
    reward: [...merit(40), [ITEM_DIAMOND, 50]],
    joinReward: merit(4),
  },
};

/**
 * Rows count from 1. Red holds 1 to 5, blue 9 to 13, and the three between belong to nobody at
 * first.
 */
function holderOf(row: number): number | undefined {
  if (row <= HELD) return CAMP.RED;
  // The mirror image of the test above: 2 * 7 - 1 - 5 is 8, so blue begins with row 9, as far from
  // the middle as red's row 5.
  return row > 2 * MIDDLE - 1 - HELD ? CAMP.BLUE : undefined;
}

/**
 * The army depends on the column alone, so both halves are guarded alike. The remainder doesn't
 * start with the first garrison: columns 1, 4 and 7 get army 2, columns 2 and 5 army 3, columns 3
 * and 6 army 1.
 */
function tile(row: number, col: number, type: number): WarTileRow {
  // The three base tiles stand in columns 3 to 5, which gives the centre minus one, the centre,
  // and the centre plus one. A base moved to another column would get a number outside these
  // three.
  const clientType = type === BASE ? Drawn.BASE_CENTRE + col - 4 : undefined;
  // The order matters, because later entries win: `kinds` has to come after the default army.
  // Spreading an undefined `clientType` adds nothing, so fields and outposts don't have that key
  // at all.
  return {
    ...{ row, col, type, army: warArmyId(1 + (col % FIELDS)), worldPropId: GROWTH },
    ...kinds[type],
    ...(clientType && { clientType }),
    occupy: holderOf(row),
  };
}

/** By what one has earned with his own fights, from the best down. */
const deeds: [from: number, to: number | undefined, reward: ItemCount[]][] = [
  [300, undefined, [...merit(150), [ITEM_DIAMOND, 100], [ITEM_HERO_RECRUIT, 2]]],
  [200, 299, [...merit(100), [ITEM_DIAMOND, 60], [ITEM_HERO_RECRUIT, 1]]],
  [120, 199, [...merit(60), [ITEM_DIAMOND, 40], [ITEM_ARMOR_STUFF, 6]]],
  [60, 119, [...merit(30), [ITEM_DIAMOND, 20], [ITEM_ARMOR_STUFF, 4]]],
  [10, 59, merit(15)],
];
/**
 * A score is [from, to] with both ends included, or [from] alone for the open top row. The bands
 * join without gaps: 299 merit still gives the second reward, 300 the first. Below 10 there is no
 * row.
 */
const rankRewards = deeds.map(([from, to, reward], i) => ({
  id: i + 1,
  score: to === undefined ? ([from] as const) : ([from, to] as const),
  reward,
}));

/**
 * The one icon of each entry is used for both `icon` and `mIcon`.
 */
const things: [id: number, name: string, icon: string, desc: string][] = [
  [ITEM_BATTLEFIELD_HP_POTION, '金创药', 'icon-potion_png', '沙场疗伤之药，一剂下去，全队气血复原。'],
  [ITEM_BATTLEFIELD_BATTLE, '出战令', 'icon-flag_png', '沙场上免费出战的次数用完后，凭此令可再战一场。'],
];

/** Each costs a fifth more than the one before. */
const prices = (first: number): number[] => [0, 1, 2, 3, 4].map((step) => Math.round(first * 1.2 ** step));

const ICON = 'icon-battle_png';
/**
 * The ids of the letters, and at the same time their keys in the `mail` table below. The first
 * three tell how the war ended, while `deeds` goes by one's own merit and has `{0}` for it.
 */
export const warLetters = { won: 71, lost: 72, drawn: 73, deeds: 74 } as const;
/**
 * The parameters are in capitals because they become the columns of the row by shorthand.
 */
const letter = (TITLE: string, CONTENT: string) => ({ ICON, TITLE, SUBTITLE: '沙场', CONTENT });

/**
 * `i + 1` ties the tables together: it is the `data` of an activity and the group of its rank
 * rewards. The cast to 1 or 2 holds only while `warIds` has no more than two entries. `every` must
 * follow the spread of `week`, so that the 14 days win. The prices round at each step:
 * `prices(10)` gives 10, 12, 14, 17 and 21. The rule text repeats the five free fights of
 * `WAR_FREE_COUNT` and the three tenths of `WAR_HP_LIMIT`, so those have to be changed in both
 * places.
 */
export default [
  table(
    'activity',
    warIds.map((id, i) => ({
      ...{ id, clientType: 'battleField', name: '沙场点兵', data: i + 1 },
      // every other week, and known before it begins: the hub counts down to it
      runs: { ...week((i + 1) as 1 | 2, 2, 4), every: 14, ahead: true },
      midway: { inveTimes: { [ITEM_BATTLEFIELD_HP_POTION]: 1 } },
    })),
  ),
  grouped(
    'warTile',
    Object.fromEntries(
      map.map((line, i) => [
        i + 1,
        Object.fromEntries([...line].map((kind, j) => [j + 1, tile(i + 1, j + 1, types[kind])])),
      ]),
    ),
  ),
  grouped('army', Object.fromEntries(garrisons.map((garrison, i) => [warArmyId(i + 1), army(garrison, i)]))),
  grouped('warRankReward', Object.fromEntries(warIds.map((_, i) => [i + 1, rankRewards]))),
  table(
    'item',
    things.map(([id, name, icon, desc]) => ({ id, name, desc, quality: 4, class: ITEM_CLASS.ITEM, icon, mIcon: icon })),
  ),
  table('mail', {
    [warLetters.won]: letter('凯旋', '沙场收兵，我营得胜。此战人人有功，赏赐随信送到，请查收。'),
    [warLetters.lost]: letter('来日再战', '沙场收兵，我营惜败。诸位奋勇，朝廷都看在眼里，薄赏随信送到。'),
    [warLetters.drawn]: letter('平分秋色', '沙场收兵，两营不分胜负。赏赐随信送到，请查收。'),
    [warLetters.deeds]: letter('论功行赏', '此战你立下战功{0}，赏赐随信送到，请查收。'),
  }),
  table('const', {
    WAR_FREE_COUNT: { value: 5 },
    WAR_ALL_SERVERS: { value: 999 }, // each realm has a war of its own
    WAR_HP_RECOVER_DISTANCE: { value: 60 },
    WAR_HP_LIMIT: { value: 0.3 },
    WAR_BUY_COST: { value: [ITEM_DIAMOND, prices(10)] },
    WAR_RECOVERY_COST: { value: [ITEM_DIAMOND, prices(20)] },
    WAR_BEISHUI_BUFF: { value: { all: 0.06 } },
    WAR_INSPIRE_BUFF: { value: { all: 0.01 } },
    WAR_INSPIRE_COST: { value: [ITEM_DIAMOND, prices(10)] },
    WAR_INSPIRE_MAX: { value: 20 },
    WAR_CHAT_DURATION: { value: 5 },
    WAE_PROTECT_TIME: { value: 24 },
    WAE_TRUCE_TIME: {
      value: [
        [4, 0],
        [4, 10],
      ],
    },
    WAR_FIGHT_REWARD: { value: merit(3) },
    WAR_UNION_WIN_REWARD: { value: [...merit(60), [ITEM_DIAMOND, 60], [boxId(3), 1]] },
    WAR_UNION_DRAW_REWARD: { value: [...merit(45), [ITEM_DIAMOND, 40], [boxId(2), 1]] },
    WAR_UNION_LOSE_REWARD: { value: [...merit(30), [ITEM_DIAMOND, 30], [boxId(1), 1]] },
  }),
  texts({
    lbBattlefieldRule: `蓝红两军对阵沙场，为期三日。实力相近的主公同场，先来后到，人少的一方先添兵。
每日可免费出战五场，此后每场用一枚出战令。
旷野可以驻军，从驻地可攻打相邻之地；回大营后，从大营四周出发。
守军带伤不退，众人合力，终能攻下。地上有敌营，须先击退营中之人。
占下岗哨，全军攻防更强，回血更快。
武将气血低于三成不能出战，会随时间恢复，也可用金创药。
战败则退回大营。积分落后太多时背水一战，全军更强，还可花元宝鼓舞士气。
头一日大营有护营令，不可攻打；每日寅时休战片刻。
攻破敌方大营，或收兵时积分更高，即为胜者。赏赐由驿站送达。`,
    lbBfCamp: '营寨',
    'lbActivityEnd\u00a0': '战事已了',
    lbBattlefieldTruce: '休战中 {0}',
    lbBattlefieldLog1: '{0} 攻下 {1}-{2}',
    lbBattlefieldLog2: '{0} 在 {1}-{2} 击退 {3}',
    lbOurScore: '我方 {0}',
    lbEnemyScore: '敌方 {0}',
    lbBfScoreAdd: '积分',
    lbBfHpAdd0: '回血',
    lbBfAtkAdd0: '攻击',
    lbBfDefAdd0: '防御',
    lbBfHpRecorveTx: '{0}%/10分',
    lbArea: '沙盘 ',
    lbMyComp: '我方营寨',
    lbEnemyComp: '敌方营寨',
    lbPower1: '战力 {0}',
    lbBattlefieldWinCondition: '攻破敌方大营，或收兵时积分更高，即为胜者',
    lbBfCampPopulation: '本营共 {0} 人',
    lbBattlefieldRankScore1: '战功 {0}',
    lbBfRankRewardScore: '战功 {0} 以上',
    lbBfRankRewardScore1: '战功 {0}-{1}',
    lbReward1: '奖励',
    lbBfInspireText: '每次鼓舞，全军攻防与生命 +{0}%',
    lbBfInspireTime: '士气尚余 {0}',
    lbBfLoseRed: '红军败北',
    lbBfLoseBlue: '蓝军败北',
    lbBfOurBaseHp0: '我方大营失守',
    lbBfOurScoreLowerThanEnemy: '我方积分不及敌方',
    lbBfWinBlue: '蓝军得胜',
    lbBfWinRed: '红军得胜',
    lbBfDraw: '平分秋色',
    lbBfEnemyBaseHp0: '敌方大营已破',
    lbBfOurScoreHigherThanEnemy: '我方积分更高',
    lbBfRewardWin: '胜者之赏',
    lbBfRewardDraw: '平局之赏',
  }),
  table('msg', [
    toast(1403, '今日购买次数已用完'),
    toast(21_711, '武将气血充盈，无需疗伤'),
    toast(21_712, '相距太远，先驻扎到它旁边'),
    toast(21_713, '道路被敌军截断，过不去'),
    toast(21_714, '此地已驻满'),
    toast(21_715, '此人正在交战，稍候再来'),
    toast(21_716, '你已驻扎在此'),
    toast(21_717, '战局已变，请再看沙盘'),
    toast(21_718, '休战之时，不动刀兵'),
    toast(21_719, '护营令未撤，{0}后方可攻打'),
    toast(21_720, '有武将气血低于{0}，先疗伤再战'),
    toast(21_721, '未到背水一战之时'),
    toast(21_722, '士气已到极点'),
    toast(21_723, '战事未开'),
    toast(21_724, '你的战场不在此处'),
  ]),
];
