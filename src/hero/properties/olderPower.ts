/**
 * An older estimate of what a hero has, simpler than `calcHeroProp`: equipment, gems and talents count nothing. For the
 * console, and for quick comparisons.
 *
 * @namespace hero
 */

import { sum } from '#framework/helpers/lists';
import { exact } from '#framework/helpers/numbers';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { ALL_PROPS, BASIC_PROPS, RATIO_PROPS } from '#items/propertyKeys';
import { type ItemRow, unitOf } from '#ui/rows/items';
import { getOrginCid } from '../origin.ts';
import type { OtherAssist, OtherHeroData, PropVector } from '../records.ts';
import { type AssistPro, getAllHeroAssistPro, getHeroAssistPro as shownAssistPro } from './assistProps.ts';
import { calcHeroStarAdd, calcHeroStarScale } from './growth.ts';
import { calcFetterBasicMul, getTitleMulConst } from './otherProps.ts';
import { type Strength, weighPower } from './power.ts';
import { getRunicRankAddConst } from './runicProps.ts';
import { addSkill, type SkillSums } from './skillProps.ts';
import { addProp, addPropByNumber, deltaProp, getProp, mulProp, scaleProp, type Vector } from './vectors.ts';

export const PROPERTY_BASE = BASIC_PROPS;
export const PRO_GROW = ['phyAtkGrow', 'magAtkGrow', 'phyDefGrow', 'magDefGrow', 'hpMaxGrow'] as const;
/** What short rows call them. */
export const keyName = {
  ...{ Pa: 'phyAtk', Pag: 'phyAtkGrow', Ma: 'magAtk', Mag: 'magAtkGrow' },
  ...{ Pd: 'phyDef', Pdg: 'phyDefGrow', Md: 'magDef', Mdg: 'magDefGrow' },
  ...{ Hp: 'hpMax', Hpg: 'hpMaxGrow' },
} as const;
export const PROB_PROPERTY = ['hitRat', 'evdRat', 'crtRat', 'atcRat', 'addDmg', 'subDmg', 'crtDmg'] as const;

/** Who stands by the hero. */
interface Standing {
  title?: number;
  /**
   * Left out, it becomes {} in getHeroProperty, so getUserAssistPro gets an empty formation there
   * rather than undefined.
   */
  assist?: OtherAssist;
}

/**
 * The union of the keys, so that a property held by only one of the vectors is not lost.
 */
const keysOf = (...vectors: Vector[]): string[] => [...new Set(vectors.flatMap(Object.keys))];

export const addProperty = (a: Vector, b: Vector): Vector => addProp(a, b, keysOf(a, b));
/**
 * deltaProp takes first what is to be subtracted, so the arguments are swapped to give a minus b.
 */
export const minusProperty = (a: Vector, b: Vector): Vector => deltaProp(b, a, keysOf(a, b));

const round = (value: number, digits: number) => Number(value.toFixed(digits));

/** As it is read: whole amounts, growth in hundredths, fractions in ten thousandths. */
export function showProperty(property: Vector): Vector {
  const shown: Vector = {};
  for (const [key, value = 0] of Object.entries(property)) {
    // Math.floor alone would make 56 of 0.57 * 100, which floating point holds as
    // 56.99999999999999, so the value passes through `exact` first.
    if ((BASIC_PROPS as readonly string[]).includes(key)) shown[key] = Math.floor(exact(value));
    else shown[key] = round(value, (PRO_GROW as readonly string[]).includes(key) ? 2 : 4);
  }
  return shown;
}

// What a hero has by himself

const qualityOf = (cid: number): number => table.get('item', cid, null)?.quality ?? 0;

export const getHeroBaseProperty = (cid: number): Vector => getProp(unitOf(cid), ALL_PROPS);

/** What stars make of that, beyond it. */
export function getHeroUpstarProperty(cid: number, star: number): Vector {
  // Given as a difference, so that base and stars can simply be added later: a base of 100 with a
  // starGrow of 1.5 and a scale of 1.2 rises to 180, and 80 is returned.
  const quality = qualityOf(cid);
  const risen = scaleProp(calcHeroStarAdd(unitOf(cid), quality, star), calcHeroStarScale(quality, star), BASIC_PROPS);
  return deltaProp(getHeroBaseProperty(cid), risen, BASIC_PROPS);
}

/** What each level brings; stars make it more. */
export const getHeroGrowProperty = (cid: number, star: number): Vector =>
  scaleProp(getProp(unitOf(cid), PRO_GROW), calcHeroStarScale(qualityOf(cid), star), PRO_GROW);

/**
 * Level 1 brings nothing: a growth of 12.5 gives 50 at level 5. The result drops the Grow suffix
 * so that it adds to the basic properties. Health grows evenly here, without the extra gain per
 * level of calcHeroLevelAdd.
 */
export function getHeroUplevelProperty(cid: number, level: number, star: number): Vector {
  const growth = getHeroGrowProperty(cid, star);
  return Object.fromEntries(BASIC_PROPS.map((key) => [key, (growth[`${key}Grow`] ?? 0) * (level - 1)]));
}

/** Of all skills that he has learned. */
export function getSkillProperty(skills: Readonly<Record<string, number>> = {}): SkillSums {
  // This goes by the skills in the hero's record, not by those of his unit, and it also counts
  // hidden ones and those of type LIFTS_NOTHING, which learnedSkills leaves out.
  const sums: SkillSums = { adds: {}, fractions: {}, ratios: {} };
  for (const [id, level] of Object.entries(skills)) {
    if (level < 1) continue;
    const row = table.get('skill', id, null);
    if (!row) error('no skill', id);
    // Unknown effects are reported here because `lifted` skips them silently.
    for (const effect of row?.effect ?? []) if (!table.get('effect', effect, null)) error('no effect', effect);
    addSkill(sums, Number(id), level);
  }
  return sums;
}

/**
 * `grow` counts `level` times, not level - 1 times as in calcRunicLevelAdd: 100 with a growth of
 * 10 is 150 at level 5. The percentages of the rune are left out.
 */
export function getTreasureProperty(row: ItemRow, level: number, order: number): Vector {
  const own = addProp(row.shuxing, scaleProp(row.grow, level, ALL_PROPS), ALL_PROPS);
  return addProp(own, getRunicRankAddConst(row, order), ALL_PROPS);
}

/** His soldiers: better ones for each form that he has risen. */
export function getHeroPid(cid: number): number {
  const { pid } = table.get('job', unitOf(cid).job);
  // The forms risen are the difference in quality between this cid and the one from getOrginCid:
  // qualities 5 and 2 make 3.
  const risen = qualityOf(cid) - qualityOf(getOrginCid(cid));
  // Past the end of the list the last soldiers stay: with three entries, 3 forms risen still pick
  // index 2.
  return pid[Math.min(risen, pid.length - 1)];
}

// What others bring him

export const getHeroAssistPro = (cid: number, star: number): AssistPro => shownAssistPro(cid, star, 1);
/** Of the player's own heroes when none are given. */
export const getUserAssistPro = (assist?: OtherAssist): AssistPro => getAllHeroAssistPro(assist, 1);

/** Of the bonds with those who assist. */
export function getHeroFetterPro(cid: number, assist: OtherAssist = {}): Vector {
  // Both sides are compared by getOrginCid, so a partner counts in whichever form he stands there.
  const there = new Set(Object.values(assist).map((hero) => getOrginCid(hero.cid)));
  const bonds = Object.entries(table.getGroup('fetter', getOrginCid(cid)) ?? {});
  // The partner is the second entry of hids; a bond without one is never active. Unlike
  // getActiveFetter, no switch of the player is asked.
  const active = bonds.filter(([, { hids }]) => hids?.[1] && there.has(getOrginCid(hids[1])));
  return calcFetterBasicMul(
    cid,
    active.map(([id]) => Number(id)),
  );
}

// All of it

export function getHeroProperty(hero: OtherHeroData, { title = 0, assist = {} }: Standing = {}): Vector {
  const { cid, level, star } = hero;
  const skills = getSkillProperty(hero.skills);
  const bonds = getHeroFetterPro(cid, assist);
  const assists = getUserAssistPro(assist);
  // Base, what stars add beyond it and what levels add beyond level 1: the three add up to what
  // the hero has by himself.
  const own = [getHeroBaseProperty(cid), getHeroUpstarProperty(cid, star), getHeroUplevelProperty(cid, level, star)];
  // Skill fractions join the same sum as bonds and title, while calcHeroProp multiplies by them in
  // a second step. With 0.2, 0.1 and 0.1 and an assist rate of 0.05 the factor is 1.45.
  const fractions = [bonds, getTitleMulConst(title), skills.fractions].reduce(addProperty);
  const factors = addPropByNumber(fractions, 1 + assists.rate, BASIC_PROPS);
  const basics = mulProp(own.reduce(addProperty), factors, BASIC_PROPS);
  // Amounts from assistants and skills are added after the factor and so are not multiplied. The
  // ratios start from own[0] because stars and levels change only the basic properties.
  return {
    ...addProp(addProp(basics, assists.base, BASIC_PROPS), skills.adds, BASIC_PROPS),
    ...addProp(addProp(own[0], bonds, RATIO_PROPS), skills.ratios, RATIO_PROPS),
  };
}

const NORMAL_ATTACK = 1;
/**
 * A value of typeDisplay, whereas NORMAL_ATTACK is one of type.
 */
const WITHOUT_LEVELS = 2;

/** `calcHeroPower` with the pause between two blows as it stands in the table, in tenths of a second. */
export function getHeroPower({ cid, skills = {} }: Pick<OtherHeroData, 'cid' | 'skills'>, prop: Strength): number {
  const rows = unitOf(cid).skills.map((id) => table.get('skill', id, null));
  const pause = rows.find((row) => row?.type === NORMAL_ATTACK)?.cd ?? 0;
  // A skill without a row still counts with its level, since neither condition excludes it.
  const counts = (id: string) => {
    const row = table.get('skill', id, null);
    return row?.typeDisplay !== WITHOUT_LEVELS && !row?.hide;
  };
  const levels = sum(Object.entries(skills).map(([id, level]) => (counts(id) ? level : 0)));
  // The larger attack is taken, where calcHeroPower chooses by the unit's phyAtk. An attack of 300
  // with a pause of 15 enters as 20, while calcHeroPower would divide by 1.5 seconds and use 200.
  return weighPower(prop, Math.max(prop.phyAtk, prop.magAtk) / pause, levels);
}

export function getCompleteHeroProperty(hero: OtherHeroData, standing?: Standing): PropVector {
  const { atkSpd = 0, intSp = 0 } = unitOf(hero.cid);
  // Power is added in a second step because getHeroPower reads the properties gathered here.
  const property = { ...getHeroProperty(hero, standing), atkSpd, intSp } as PropVector;
  return { ...property, power: getHeroPower(hero, property) };
}
