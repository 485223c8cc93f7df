/** Runes: a piece of each set for each place and quality, and what those of a set do together. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { apartYield, runeExp, runeRankGold, runeWorth } from '../curves.ts';
import { go } from '../forward.ts';
import { propName } from '../growth/properties.ts';
import { runeSandId, runicId, runicSkillId } from '../ids.ts';
import { box, grouped, table, texts, toast } from '../table.ts';
import { runicName, runicSets, runicSlots } from './names.ts';

/**
 * Multiplies qualities, sets and places into 108 runes, and sets, counts and qualities into 54
 * bonuses. The runes become items and, from a certain quality on, also get a table of grades under
 * their own id. A bonus is spread over three tables, series, skill and effect, which find each
 * other by one shared id. Levels depend on quality alone, so all runes of a quality share one list
 * of costs.
 */
const QUALITIES = [3, 4, 5, 6, 7, 8];

/** From this quality on they rise in grade. */
const FIRST_WITH_GRADES = 6;
/**
 * Grade 0 is counted besides, which makes six rows for a rune. The string of Chinese numerals that
 * names the grades has to grow with this.
 */
const GRADES = 5;

/** What a place lifts. The fifth also makes blows critical. */
const places = [['phyAtk', 'magAtk'], ['phyDef'], ['hpMax'], ['magDef'], ['phyAtk', 'magAtk'], ['hpMax']];
/**
 * Counted from 1 like a slot, not like an index of the places.
 */
const CRITICAL_PLACE = 5;
/**
 * The types run 1, 2, 3, 1, 2, 3 over the six places, so the first and the fourth share one. Two
 * of a type, as the constant below allows, just fill all places.
 */
const KINDS = 3;

/**
 * Each property gets the whole value; it is not divided among them.
 */
const each = (props: string[], value: number) => Object.fromEntries(props.map((prop) => [prop, value]));

/**
 * Growth is a twenty-fifth of the base. Quality 6 gives 0.03 and 0.0012 for each property of the
 * place, and on the critical place also 0.015 and 0.0006.
 */
function lifts(quality: number, slot: number) {
  // Slots count from 1. One beyond the sixth would find no properties, and mapping over them would
  // throw.
  const props = places[slot - 1];
  return {
    shuxingPct: each(props, quality / 200),
    growPct: each(props, quality / 5000),
    ...(slot === CRITICAL_PLACE && { shuxing: { crtRat: quality / 400 }, grow: { crtRat: quality / 10_000 } }),
  };
}

/**
 * The id is made of quality, set and place, so each combination occurs once. The grades further
 * down read quality and slot back from these rows.
 */
export const runes = QUALITIES.flatMap((quality) =>
  runicSets.flatMap((set, i) =>
    runicSlots.map(({ name, icon }, k) => ({
      id: runicId(quality, i + 1, k + 1),
      name: runicName(set, name)[0],
      class: ITEM_CLASS.Runic,
      quality,
      icon: `icon-${icon}_png`,
      mIcon: `icon-${icon}_png`,
      dropIcon: `spoil-${icon}_png`,
      tags: 'runic',
      type: (k % KINDS) + 1,
      slot: k + 1,
      setId: i + 1,
      score: 20 * quality,
      exp: runeWorth(quality),
      apart: [[runeSandId(1), apartYield(quality)]] as const,
      ...lifts(quality, k + 1),
    })),
  ),
);

/** Of each set: more with two, four and six of them. */
const together = [
  { count: 2, props: ['phyAtk_R', 'phyDef_R', 'hpMax_R'], value: 0.01 },
  { count: 4, props: ['magAtk_R', 'magDef_R', 'hpMax_R'], value: 0.012 },
  { count: 6, props: ['addDmg', 'subDmg', 'atcRat'], value: 0.008 },
];

/**
 * The set's position picks the property out of each entry: the first set gets phyAtk_R, magAtk_R
 * and addDmg for two, four and six. A further set would need a further property in every entry.
 */
export const bonuses = runicSets.flatMap((name, i) =>
  together.flatMap(({ count, props, value }) =>
    QUALITIES.map((quality) => {
      // This id names the series row, the skill and the effect alike, and the skill's text refers
      // to the effect by it. The value is rounded to three decimals against binary remainders, as
      // in 0.012 times 7 for 0.084, and made a number again because toFixed gives a string.
      const id = runicSkillId(i + 1, count, quality);
      return { id, set: i + 1, name, count, quality, prop: props[i], value: Number((value * quality).toFixed(3)) };
    }),
  ),
);

const NO_LEVELS = 5;
/**
 * The last level has no cost, as nothing follows it; the last price stands at level 39.
 */
const RUNE_LEVELS = 40;

/** What feeds runes and nothing else. */
const sand = [
  { name: '星砂', quality: 3, exp: 100 },
  { name: '月砂', quality: 4, exp: 500 },
  { name: '日砂', quality: 5, exp: 2000 },
].map((thing, i) => ({
  id: runeSandId(i + 1),
  ...thing,
  desc: '喂给符文，助其升级。',
  class: ITEM_CLASS.RunicExp,
  icon: 'icon-potion_png',
  mIcon: 'icon-potion_png',
  from: [go.loot],
  forward: go.runes,
}));

/**
 * A grade gives back what the step to it took: at grade 3 that is the gold listed as the cost of
 * grade 2, and one rune. For quality 6 that grade adds 0.009 to addDmg and 0.015 to each property
 * of the place. Grade 0 returns nothing, and the highest has no further cost.
 */
export default [
  table('item', runes),
  table('item', sand),
  grouped(
    'treasureUp',
    Object.fromEntries(
      QUALITIES.map((quality) => [
        quality,
        Array.from({ length: RUNE_LEVELS }, (_, i) => ({
          id: i + 1,
          ...(i + 1 < RUNE_LEVELS && { cost: runeExp(quality, i + 1) }),
        })),
      ]),
    ),
  ),
  grouped(
    'treasureSeries',
    Object.fromEntries(
      runicSets.map((_, i) => [
        i + 1,
        bonuses
          .filter(({ set }) => set === i + 1)
          .map(({ id, set, name, count, quality }) => ({ id, setId: set, count, quality, name: name[0], skill: id })),
      ]),
    ),
  ),
  table(
    'skill',
    bonuses.map(({ id, name, prop }) => ({
      id,
      name: name[0],
      detail: `${propName(prop)}提高{prop:${id}:${prop}}`,
      type: 2,
      typeDisplay: NO_LEVELS,
      effect: [id],
    })),
  ),
  table(
    'effect',
    bonuses.map(({ id, prop, value }) => ({ id, property: { [prop]: value } })),
  ),
  grouped(
    'treasureGrade',
    Object.fromEntries(
      runes
        .filter(({ quality }) => quality >= FIRST_WITH_GRADES)
        .map(({ id, quality, slot }) => [
          id,
          Array.from({ length: GRADES + 1 }, (_, grade) => ({
            id: grade,
            name: grade ? `·${'一二三四五'[grade - 1]}阶` : '',
            ...(grade > 0 && {
              returnReward: [[itemIds.ITEM_GOLD, runeRankGold(quality, grade - 1)] as const, [id, 1] as const],
            }),
            ...(grade < GRADES && { cost: [[itemIds.ITEM_GOLD, runeRankGold(quality, grade)] as const], consume: 1 }),
            baseInprove: { addDmg: (quality * grade) / 2000 },
            basePerInprove: each(places[slot - 1], grade / 200),
          })),
        ]),
    ),
  ),
  table(
    'runicSlot',
    [35, 37, 40, 42, 48, 52].map((level, i) => ({ id: i + 1, level })),
  ),
  texts({
    lbTotalRunicScore: '符文评分 {0}',
    lbSuit: '套装',
    lbScore3: '评分 {0}',
    lbRunicDetail: '符文',
    lbRunicNoRefine: '六星起的符文可以进阶',
    lbButtonUpLevel: '升级',
    lbButtonAdvance: '进阶',
    upgradeLevel: '升级',
    upgradeRank: '进阶',
    lbRunicRunkNot: '六星起的符文可以进阶',
    lbRunicSelectCue: '选择要喂给它的符文与灵砂',
    lbRunicSelectIsMaxExp: '已足够升至满级',
    lbRunicUpgradeNotSelect: '请先选择材料',
    lbRunicRankUpText: '升至{0}阶',
    lbRunicRankIsNotNum: '选择的符文不足',
    lbRunicStarName: '{0}星符文',
    treasureText: '已选 {0}',
  }),
  table('msg', [toast(1713, '已经选够了'), box(21900, '选中了珍贵的符文，确定要喂掉吗？', { LBNO: '取消' })]),
  table('const', {
    /** of what has been fed to a rune, so much goes on to the next */
    TREASURE_RETURN_RATE: { value: 0.9 },
    /** the best that may be fed, that is chosen by itself, and from when on the player is asked */
    RUNIC_CONSUME_QUALITY: { value: 4 },
    RUNIC_MAX_COST_QUALITY: { value: 3 },
    HIGH_QUALITY_RUNIC: { value: 4 },
    lbRunicRankCue: { value: '进阶要用同星的符文，未佩戴、未进阶的都可以' },
    /** so many of a kind a hero wears */
    TREASURE_TYPE_COUNT: { value: 2 },
    TREASURE_LEVEL_RATE: { value: 0.2 },
    /** from quality 1 */
    TREASURE_QUALITY_RATE: { value: [10, 20, 40, 70, 110, 160, 220, 300, 400, 500] },
    TREASURE_ORDER_RATE: { value: [1, 1.2, 1.4, 1.6, 1.8, 2] },
  }),
];
