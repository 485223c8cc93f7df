/** The daily dungeon: its kinds, their grades, who fights there, and what it pays. */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from '../cast.ts';
import { HOUR_IN_DIAMONDS, hourly, teamPower } from '../curves.ts';
import { lineUp } from '../fights/lineUp.ts';
import { fieldId } from '../fights/maps.ts';
import { go } from '../forward.ts';
import { dungeonArmyId, gemId, runeSandId, runicId } from '../ids.ts';
import { grouped, table, texts, toast } from '../table.ts';
import { gradeLevels, type Lantern, lanterns } from './lanterns.ts';

/**
 * Crosses each lantern with its grades to make the daily dungeons, their armies, rewards and
 * prices for further attempts. The place of a lantern in `lanterns`, counted from one, is its
 * kind, and kind and grade together give the army id that joins the tables. `yields` is looked up
 * by the lantern's name, so a lantern without an entry there fails while the tables are built.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP } = itemIds;

// Who fights there

/** Of what the team of somebody can do who has just reached the grade. */
const STRENGTH = 0.7;
/** A captain is so many times as strong as those around him. */
const CAPTAIN = 1.4;

/**
 * Grades count from one, hence the step back into `captains`. The divisor follows the number of
 * guards, so the whole team stays near 70 per cent of `teamPower` however many there are: four
 * guards make 5.4 shares.
 */
function armyOf({ captains, guards }: Lantern, grade: number, level: number) {
  const share = (teamPower(level) * STRENGTH) / (guards.length + CAPTAIN);
  const star = Math.floor(level / 10);
  return lineUp([
    { heroId: heroNamed(captains[grade - 1]), level, star, isBoss: 1, power: Math.round(share * CAPTAIN) },
    ...guards.map((heroId) => ({ heroId, level, star: 0, power: Math.round(share) })),
  ]);
}

// What it pays

const SETS = 3;
/**
 * Used as divisors for the remainder of the grade; one is added since kinds and places count from
 * one.
 */
const [GEM_KINDS, RUNE_PLACES] = [4, 6];

/**
 * Picks the matching field of `hourly`; `count` may be a fraction of an hour. With 1000 gold an
 * hour, 0.3 gives 300.
 */
const hours = (item: typeof ITEM_GOLD | typeof ITEM_HERO_EXP, level: number, count: number): ItemCount => [
  item,
  Math.round(hourly(level)[item === ITEM_GOLD ? 'gold' : 'heroExp'] * count),
];

/**
 * What one lantern brings. `worth` only sets the price of further attempts and is not worked out
 * from `each`, so a change to the rewards needs a look at it too.
 */
interface Yield {
  /** in hours of loot */
  worth: number;
  each(level: number, grade: number): ItemCount[];
  /** with the first victory */
  first(level: number, grade: number): ItemCount;
}

/** Gems and runes differ from grade to grade: who needs another one fights an easier grade. */
const yields: Record<string, Yield> = {
  gold: {
    worth: 0.35,
    // 0.3 and 0.05 hours add up to the `worth` of 0.35.
    each: (level) => [hours(ITEM_GOLD, level, 0.3), hours(ITEM_HERO_EXP, level, 0.05)],
    first: (level) => hours(ITEM_GOLD, level, 2),
  },
  exp: {
    worth: 0.35,
    each: (level) => [hours(ITEM_HERO_EXP, level, 0.3), hours(ITEM_GOLD, level, 0.05)],
    first: (level) => hours(ITEM_HERO_EXP, level, 2),
  },
  forge: {
    worth: 0.55,
    each: (level) => [[ITEM_ARMOR_STUFF, 2], hours(ITEM_GOLD, level, 0.05)],
    first: () => [ITEM_ARMOR_STUFF, 8],
  },
  jade: {
    worth: 0.55,
    // Grades 1, 2 and 3 give kinds 2, 3 and 4, then grade 4 returns to kind 1.
    each: (level, grade) => [[gemId(1 + (grade % GEM_KINDS), 1), 1], hours(ITEM_GOLD, level, 0.05)],
    // The same kind as in `each`, with 2 instead of 1 as the second argument.
    first: (_, grade) => [gemId(1 + (grade % GEM_KINDS), 2), 1],
  },
  rune: {
    worth: 0.65,
    // Set and place both follow the grade: grade 1 gives set 2, place 2, and grade 3 gives set 1,
    // place 4. As 3 divides 6, the pairs repeat after six grades, and only six of the eighteen
    // ever occur.
    each: (level, grade) => [
      [runicId(3, 1 + (grade % SETS), 1 + (grade % RUNE_PLACES)), 1],
      hours(ITEM_GOLD, level, 0.05),
    ],
    first: () => [runeSandId(1), 2],
  },
};

/**
 * Diamonds added to the first victory, the same for every lantern and grade.
 */
const GIFT = 20;

/** Twice what it brings, and each further one a fifth more. */
const pricesOf = (worth: number): number[] =>
  [0, 1, 2, 3, 4].map((k) => Math.round(2 * worth * HOUR_IN_DIAMONDS * 1.2 ** k));

// The tables

const PASS_TIME = 60;

/**
 * Two grades share a chest picture: 1 and 2 take box 1, 3 and 4 take box 2.
 */
const gradeRows = (lantern: Lantern, kind: number) =>
  gradeLevels(lantern).map((gradeLevel, i) => {
    const grade = i + 1;
    const { each, first } = yields[lantern.name];
    return {
      ...{ id: grade, grade, gradeLevel, gradeIcon: `lantern_grade_${grade}_png` },
      chestIcon: `lantern_box${Math.ceil(grade / 2)}_png`,
      firstReward: [[ITEM_DIAMOND, GIFT], first(gradeLevel, grade)] satisfies ItemCount[],
      showReward: each(gradeLevel, grade),
      map: fieldId(lantern.field),
      enemyConfig: [dungeonArmyId(kind, grade)],
      passTime: PASS_TIME,
    };
  });

/**
 * Keys start at one and follow the order of `lanterns`. Reordering that list would move rows, army
 * ids and price constants to other kinds.
 */
const byKind = <T>(make: (lantern: Lantern, kind: number) => T) =>
  Object.fromEntries(lanterns.map((lantern, i) => [i + 1, make(lantern, i + 1)]));

/**
 * Built once and used for both army tables below. The ids must be formed as in `enemyConfig`, or a
 * grade would point to no army.
 */
const armies = lanterns.flatMap((lantern, i) =>
  gradeLevels(lantern).map((level, k) => ({ id: dungeonArmyId(i + 1, k + 1), army: armyOf(lantern, k + 1, level) })),
);

/**
 * Odd kinds get `lbLeft`, so the sides alternate. The number in `DUNGEON_TIMES_PRICE` is the kind
 * again, and its value holds the currency first, then five rising prices.
 */
export default [
  table(
    'dailyType',
    byKind(({ name, level, day, count }, kind) => ({
      ...{ order: kind, level, count, zoneOpenTime: day, lbLeft: kind % 2 === 1 },
      ...{ icon: `gate-${name}_png`, iconMin: `gate-head-${name}_png`, itemIcon: `lantern_${name}` },
    })),
  ),
  grouped('dailyDungeon', byKind(gradeRows)),
  table('armyDungeon', Object.fromEntries(armies.map(({ id }) => [id, { Army: id }]))),
  grouped('army', Object.fromEntries(armies.map(({ id, army }) => [id, army]))),
  table(
    'const',
    Object.fromEntries(
      lanterns.map(({ name }, i) => [
        `DUNGEON_TIMES_PRICE${i + 1}`,
        { value: [ITEM_DIAMOND, pricesOf(yields[name].worth)] },
      ]),
    ),
  ),
  table('forward', [
    {
      ...{ id: go.dungeon, event: def.OPEN_DUNGEON, icon: 'icon-lantern_png', title: '每日副本' },
      ...{ desc: '点灯入阵，各取所需', functionOpen: 61 },
    },
  ]),
  texts({
    dungeonCount1: '今日剩余 {0}次',
    dungeonCount3: '今日剩余 {0}/{1}',
    dungeonCount4: '今日还可购买 {0}/{1}',
    dungeonLock: '{0}级开启',
    dungeonSweep: '第{0}轮',
    dungeonRecomText1: '胜券在握',
    dungeonRecomText2: '势均力敌',
    dungeonRecomText3: '强敌当前',
    dungeonRecomText4: '九死一生',
    dungeonVipAddBuyCount: '至尊{0}每日可多买{1}次',
    arenaBuyCount: '今日还可购买{0}次',
  }),
  table('msg', [
    toast(code.DUNGEON_LOCK, '等级不足，此灯未亮'),
    toast(code.DUNGEON_OPEN, '此灯尚未点亮，过几日再来'),
    toast(code.DUNGEON_COUNT, '今日次数已用完'),
    toast(code.DUNGEON_SWEEP_TIPS, '先亲自通关，才能扫荡'),
    toast(code.DUNGEON_COUNT_NO, '今日购买次数已用完'),
    toast(code.ARENA_BUY_SUCCESS, '购买成功'),
    toast(code.ARENA_BUY_FAIL, '次数为零，未作购买'),
  ]),
];
