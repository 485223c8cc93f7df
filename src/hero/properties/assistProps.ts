/**
 * What heroes who assist bring to those who fight.
 *
 * @namespace hero2
 */
import { port } from '#engine/port';
import { table } from '#framework/table';
import { ALL_PROPS } from '#items/propertyKeys';
import type { AssistHero, OtherAssist } from '../records.ts';
import { addProp, getProp, type Vector } from './vectors.ts';

export interface AssistPro {
  base: Vector;
  rate: number;
}

type Assisting = Pick<AssistHero, 'cid' | 'star'>;

/** The player's own: the formation knows them. */
export const ownAssists = port((): readonly Assisting[] => []);

/** As the panel of the assists shows the rate. */
const SHOWN_FACTOR = 9;

const rowOf = (quality: number, star: number) => table.getFromGroup('assistEffect', quality, Math.max(star, 0), null);
const rowOfHero = (cid: number, star: number) => rowOf(table.get('item', cid, null)?.quality ?? 0, star);

export function getHeroAssistPro(cid: number, star: number, factor = SHOWN_FACTOR): AssistPro {
  const row = rowOfHero(cid, star);
  return { base: getProp(row?.effect ?? {}, ALL_PROPS), rate: (row?.effectRate ?? 0) * factor };
}

/** Of the player's own heroes when none are given. */
export function getAllHeroAssistPro(assist: OtherAssist | null = null, factor = SHOWN_FACTOR): AssistPro {
  const sum: AssistPro = { base: {}, rate: 0 };
  for (const { cid, star } of assist ? Object.values(assist) : ownAssists()) {
    const { base, rate } = getHeroAssistPro(cid, star, factor);
    addProp(sum.base, base, ALL_PROPS, sum.base);
    sum.rate += rate;
  }
  return sum;
}

export function calcHeroAssistMul(quality: number, star: number): Vector {
  return getProp(rowOf(quality, star)?.effect ?? {}, ALL_PROPS, null, '_R');
}

export const assistRateOf = (cid: number, star: number): number => rowOfHero(cid, star)?.effectRate ?? 0;
