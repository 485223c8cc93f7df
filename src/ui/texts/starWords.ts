/**
 * The words for a hero's star tiers.
 *
 * @namespace hero
 */
import { when } from '#framework/events';
import { loginSteps } from '#framework/loginSteps';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getHeroQuality } from '../rows/items.ts';

const TIERS = [1, 2, 3, 4];

/** Before a name, and in the text of a rank; as they are until the texts are there. */
const words = { prefixes: ['', '神·', '圣·'], ranks: ['', '神', '圣'], awakened: '·觉醒+' };

export function initConstStr(): void {
  for (const tier of TIERS) {
    words.prefixes[tier] = str(`lbHeroStarPrefix${tier}`);
    words.ranks[tier] = str(`lbHeroStarPrefix2${tier}`);
  }
  words.awakened = str('lbHeroAwakenFix');
}
when(loginSteps.BEGIN, initConstStr);

const stepOf = (quality: number, star: number) => table.getFromGroup('heroStar', quality, star, null);

/** Tier and rank, such as 神+3; nothing for a hero without stars. */
export function getHeroRankTx2(quality: number, star = 0): string {
  const step = star < 1 ? null : stepOf(quality, star);
  return step ? `${words.ranks[step.star] ?? ''}+${step.rank ?? 0}` : '';
}

export const getHeroRankTx = (cid: number, star?: number): string => getHeroRankTx2(getHeroQuality(cid) ?? 0, star);

/** The tier before the name; nothing where the stars have no such step. */
export function nameWithTier(name: string, quality: number, star: number): string | undefined {
  const step = stepOf(quality, star);
  return step ? `${step.star > 0 ? (words.prefixes[step.star] ?? '') : ''}${name}` : undefined;
}

export function nameWithRank(name: string, quality: number, star: number): string | undefined {
  const rank = stepOf(quality, star)?.rank ?? 0;
  const named = nameWithTier(name, quality, star);
  return named && rank > 0 ? `${named}+${rank}` : named;
}

export function getHeroFullName(cid: number, star: number): string {
  const { name, quality } = table.get('item', cid);
  return nameWithRank(name, quality, star) ?? name;
}

export const awakenedName = (name: string, level: number): string =>
  level > 0 ? `${name}${words.awakened}${level}` : name;
