/**
 * What gems, the player's office, fetters and talents lift.
 *
 * @namespace hero2
 */
import { table } from '#framework/table';
import { ALL_PROPS, BASIC_PROPS, RATIO_PROPS } from '#items/propertyKeys';
import { getOrginCid } from '../origin.ts';
import type { EnabledFetters, OtherHeroData, Talents, WornGem } from '../records.ts';
import { addProp, getProp, scaleProp, type Vector } from './vectors.ts';

interface GemSums {
  /** amounts and fractions */
  adds: Vector;
  /** for all basic properties */
  all: number;
}

/**
 * typeof null is 'object' too, so null needs its own check; a string in a slot is no worn gem.
 */
const isGem = (gem: WornGem | string | null): gem is WornGem => typeof gem === 'object' && gem !== null;

/**
 * Amounts and ratios share `adds`, and calcHeroProp reads each by its own keys. `all` stays apart
 * because it joins the common factor: two gems with an allProp of 0.02 and 0.03 make 0.05. Gems
 * without an item row are skipped.
 */
export function calGemPropery({ gem }: Pick<OtherHeroData, 'gem'>): GemSums {
  const sums: GemSums = { adds: {}, all: 0 };
  for (const worn of Object.values(gem ?? {})) {
    const row = isGem(worn) ? table.get('item', worn.cid, null) : null;
    if (!row) continue;
    addProp(sums.adds, row.prop, ALL_PROPS, sums.adds);
    sums.all += row.allProp ?? 0;
  }
  return sums;
}

export const calcAllGemMul = (hero: Pick<OtherHeroData, 'gem'>): number => calGemPropery(hero).all;

const titleOf = (title: number) => table.get('title', title, null);

/**
 * The spread gives callers an object of their own, so that they cannot write into the table row,
 * and an empty one for an unknown title.
 */
export const getTitleAddConst = (title: number): Vector => ({ ...titleOf(title)?.property });
export const getTitleMulConst = (title: number): Vector => ({ ...titleOf(title)?.property_r });

/** The ids of those that the player has switched on. */
export function getActiveFetter({ cid }: Pick<OtherHeroData, 'cid'>, fettEn: EnabledFetters | null = {}): number[] {
  // Bonds and switches are both kept under the cid from getOrginCid, so a hero keeps them when his
  // form changes. The default covers only undefined, hence the optional access for null.
  const origin = getOrginCid(cid);
  const isOn = fettEn?.[origin] ?? {};
  return Object.keys(table.getGroup('fetter', origin) ?? {})
    .filter((id) => isOn[id])
    .map(Number);
}

/** Fractions for the basic properties, and ratios. */
export function calcFetterBasicMul(cid: number, fetters: readonly number[]): Vector {
  const sum: Vector = {};
  for (const id of fetters) {
    const effect = table.getFromGroup('fetter', getOrginCid(cid), id, null)?.effect;
    if (!effect) continue;
    // The suffix is dropped on the way: a phyAtk_R of 0.05 is stored as phyAtk 0.05. Here a basic
    // key therefore means a fraction, not an amount.
    addProp(sum, getProp(effect, BASIC_PROPS, null, '_R'), BASIC_PROPS, sum);
    addProp(sum, effect, RATIO_PROPS, sum);
  }
  return sum;
}

const FOR_EVERYBODY = 0;
const FOR_EVERYTHING = 4;
/** The talents that are for a class, from class 1 on. */
const FOR_CLASS: Readonly<Record<number, number>> = { 1: 5, 2: 6, 3: 8, 4: 7, 5: 7, 6: 5 };

/**
 * Talents of type 4 give only their allProp, the others only their effect, each times the level:
 * an allProp of 0.01 at level 3 adds 0.03 to `all`. A type 5 talent reaches jobs 1 and 6.
 */
export function talentsFor(job: number, talents: Talents | null = {}): { adds: Vector; all: number } {
  const sums = { adds: {} as Vector, all: 0 };
  for (const [id, level] of Object.entries(talents ?? {})) {
    const talent = table.get('talent', id, null);
    if (!talent) continue;
    const { type, effect, allProp = 0 } = talent;
    if (type === FOR_EVERYTHING) sums.all += allProp * level;
    else if (type === FOR_EVERYBODY || type === FOR_CLASS[job])
      addProp(sums.adds, scaleProp(effect, level, BASIC_PROPS), BASIC_PROPS, sums.adds);
  }
  return sums;
}
