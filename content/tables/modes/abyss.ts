/** The abyss: three pits of ten stages. What is paid there buys captives free, or goods in its own shop. */
import { itemIds } from '#framework/def/items';
import type { AbyssStageRow } from '#modes/abyss/records';
import { heroNamed } from '../cast.ts';
import { hourly, teamPower } from '../curves.ts';
import { lineUp } from '../fights/lineUp.ts';
import { abyssArmyId, soldierIds } from '../ids.ts';
import { ABYSS_COIN } from '../shops.ts';
import { grouped, table, texts } from '../table.ts';

/**
 * Derives stages, guards and rewards from one short description per abyss. `levelAt` turns an
 * abyss and a stage into a level, from which `guardsOf` takes the strength of the army and
 * `stageRow` the gold. Stage rows and armies are joined by `abyssArmyId`, so both must be made for
 * the same types and stages.
 */
interface Abyss {
  /** day of the realm on which it opens */
  day: number;
  /**
   * Levels of the first and the tenth stage; those between are spaced evenly.
   */
  levels: [first: number, last: number];
  /** who leads the guards, in turn */
  guards: string[];
  /** who is kept there, on these stages, and what frees him */
  captives: [stage: number, hero: string, price: number][];
}

/**
 * Four leaders serve ten stages by turns: stage 5 starts again with the first, and stage 10 falls
 * to the second, xuchu in abyss 1.
 */
const abysses: Record<number, Abyss> = {
  1: {
    ...{ day: 1, levels: [26, 46], guards: ['xunyu', 'xuchu', 'guojia', 'zhangliao'] },
    captives: [
      [3, 'xiahouyuan', 150],
      [6, 'ganning', 300],
      [10, 'machao', 600],
    ],
  },
  2: {
    ...{ day: 10, levels: [48, 70], guards: ['zhurong', 'menghuo', 'zhangjiao', 'dongzhuo'] },
    captives: [
      [3, 'huanggai', 150],
      [6, 'lvmeng', 300],
      [10, 'sunce', 600],
    ],
  },
  3: {
    ...{ day: 30, levels: [72, 100], guards: ['dianwei', 'xiahoudun', 'simayi', 'caocao'] },
    captives: [
      [3, 'zuoci', 300],
      [6, 'huatuo', 600],
      [10, 'diaochan', 1000],
    ],
  },
};
/**
 * Object keys are strings, hence the conversion; the numbers go into army ids and comparisons.
 */
const TYPES = Object.keys(abysses).map(Number);
const STAGES = Array.from({ length: 10 }, (_, i) => i + 1);

const TEAM = 5;
/**
 * The leader counts for 1.4 shares and four soldiers for one each, so a share is 85 per cent of
 * the team's power divided by 5.4.
 */
const [STRENGTH, LEADER] = [0.85, 1.4];

/**
 * May return a fraction: stage 4 of abyss 1 gives 26 + 20 × 3 / 9, about 32.67. Callers round
 * where they need a whole number.
 */
const levelAt = (type: number, stage: number): number => {
  const [first, last] = abysses[type].levels;
  return first + ((last - first) * (stage - 1)) / (STAGES.length - 1);
};

/**
 * Index 0 is the leader and the only boss. Power is reckoned from the unrounded level, while the
 * shown level and the stars are cut down: 32.67 gives level 32 and 3 stars.
 */
function guardsOf(type: number, stage: number) {
  const level = levelAt(type, stage);
  const { guards } = abysses[type];
  const share = (teamPower(level) * STRENGTH) / (TEAM - 1 + LEADER);
  return lineUp(
    Array.from({ length: TEAM }, (_, i) => ({
      heroId: i ? soldierIds[(stage + i + type) % soldierIds.length] : heroNamed(guards[(stage - 1) % guards.length]),
      level: Math.floor(level),
      star: i ? 0 : Math.floor(level / 10),
      isBoss: i ? undefined : 1,
      power: Math.round(share * (i ? 1 : LEADER)),
    })),
  );
}

/** Deeper stages pay more. All of an abyss free its captives, and leave something for the shop. */
const crystals = (type: number, stage: number): number => (type < 3 ? 50 : 100) + 15 * stage;

/**
 * On a stage without a captive `find` yields undefined, whose spread adds nothing, so the row has
 * no prisoner fields at all.
 */
function stageRow(type: number, stage: number): AbyssStageRow {
  const captive = abysses[type].captives.find(([at]) => at === stage);
  return {
    ...{ type, stage, army: abyssArmyId(type, stage) },
    stageReward: [
      [ABYSS_COIN, crystals(type, stage)],
      [itemIds.ITEM_GOLD, Math.round(hourly(levelAt(type, stage)).gold / 5)],
    ],
    ...(captive && { prisonerReward: [[heroNamed(captive[1]), 1]], prisonerCost: [[ABYSS_COIN, captive[2]]] }),
  };
}

/**
 * The opening days come from `abysses`, but the rule text repeats days 10 and 30 and the ten daily
 * fights by hand. Change them together.
 */
export default [
  grouped(
    'abyssStage',
    Object.fromEntries(TYPES.map((type) => [type, STAGES.map((stage) => ({ id: stage, ...stageRow(type, stage) }))])),
  ),
  grouped(
    'army',
    Object.fromEntries(
      TYPES.flatMap((type) => STAGES.map((stage) => [abyssArmyId(type, stage), guardsOf(type, stage)])),
    ),
  ),
  table('const', {
    ABYSS_DAILY_TIMES: { value: 10 },
    ...Object.fromEntries(TYPES.map((type) => [`ABYSS_DIFFICULTY_OEPN_${type}`, { value: abysses[type].day }])),
  }),
  texts({
    lbAbyssType1: '寒渊',
    lbAbyssType2: '炎狱',
    lbAbyssType3: '冥宫',
    lbStage1: '第{0}关',
    lbPassed: '已通过',
    lbPassPrevious: '先通过前一关',
    abyssDungeonRule: `深渊共有三处，每处十关，逐关而下，胜者可得深渊晶。
每日可战十次，三处合计，胜败皆算一次。
有些关中囚着武将，只要付得起深渊晶，便可解开锁链，带他离开；这一关是否打过都无妨。
深渊晶也可在深渊铺里换取货物。
每周一，已打通的最深一处，末关守军会卷土重来。
开服第10日与第30日，炎狱与冥宫先后开启。`,
  }),
];
