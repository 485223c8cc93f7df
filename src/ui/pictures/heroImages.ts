/**
 * Badges that tell what a hero is: quality, rarity, class, skills, growth.
 *
 * @namespace util
 */
import { table } from '#framework/table';
import { getIcon } from '../icons.ts';
import { numbered } from './numbered.ts';

/** The lowest two qualities have no badge. */
const QUALITIES = [
  '',
  '',
  'item_0098_png',
  'item_0099_png',
  'item_0100_png',
  'item_0101_png',
  'item_0102_png',
  'item_0103_png',
  'item_04008_png',
  'item_04019_png',
  'item_04020_png',
];

export function getHeroQualityIcon(quality: number): string | undefined {
  return QUALITIES[quality];
}

export enum RARE_LABEL_TYPE {
  ITEM,
  NAME,
  FLAG,
  HAND_BOOK,
}

const RARITIES = {
  [RARE_LABEL_TYPE.ITEM]: ['Kuannew-jy_png', 'Kuannew-xy_png', 'Kuannew-cq_png'],
  [RARE_LABEL_TYPE.NAME]: ['W-YXXY-BQ0_png', 'W-YXXY-BQ1_png', 'W-YXXY-BQ2_png'],
  [RARE_LABEL_TYPE.FLAG]: ['W-YXXY-0_png', 'W-YXXY-1_png', 'W-YXXY-2_png'],
  [RARE_LABEL_TYPE.HAND_BOOK]: ['tj_zbJY_png', 'tj_zbxt_png', 'tj_zbcs_png'],
};

/** The label of a row's rarity; common ones have none. */
export function getRareImgLabel(row: { rare?: number } | null | undefined, type: RARE_LABEL_TYPE): string | undefined {
  return row?.rare ? RARITIES[type][row.rare - 1] : undefined;
}

/** The same for the id of an item or unit. */
export function getRareImgLabel2(id: number, type: RARE_LABEL_TYPE): string | undefined {
  return getRareImgLabel(table.get('item', id, null) ?? table.get('unit', id, null), type);
}

const JOBS = [
  'W-YX-ZYei01_png',
  'W-YX-ZYei04_png',
  'W-YX-ZYei03_png',
  'W-YX-ZYei05_png',
  'W-YX-ZYei02_png',
  'W-YX-ZYei06_png',
];

export function getJobImage(job: number): string | undefined {
  return JOBS[job - 1];
}

const [SKILL_1, SKILL_2, SKILL_3, SKILL_4] = numbered('W-YXSK-biao', 1, 4);
const SKILL_TYPES = [SKILL_1, SKILL_3, SKILL_3, SKILL_2, SKILL_4];

export function getSkillTypeImg(type: number, big = false): string {
  return getIcon(SKILL_TYPES[type - 1], big ? 'H_png' : undefined);
}

/** Grade 1 is the best. */
const GRADES = ['grade_7', 'grade_6', 'grade_5', 'grade_4', 'grade_3', 'grade_2', 'grade_1'];
const GRADE_ALPHAS = [1, 0.8, 0.6, 0.4, 0.2, 0.1, 0];

export function getGrowRateImg(grade: number): string {
  return getIcon(GRADES[grade - 1]);
}

export function getGrowRateAlpha(grade: number): number | undefined {
  return GRADE_ALPHAS[grade - 1];
}
