/** How everybody fights, by the weapon that his figure holds. */
import type { Figure } from '../../art/figures/figure.ts';
import { everyone, risenHeroes } from '../../art/figures/heroes.ts';
import { WORK } from '../../art/figures/score.ts';
import { isFar } from './ways.ts';

/** Below 1000 stand the rows of "model" that belong to nobody. */
const FIRST_MODEL = 1001;

const models = new Map([...everyone, ...risenHeroes].map((figure, i) => [figure.id, FIRST_MODEL + i]));

/** Row of "model". */
export const modelOf = (figure: Figure): number => models.get(figure.id) as number;
/** From the second tier of his stars on. */
const risenModelOf = ({ id }: Figure): number | undefined => models.get(`${id}-risen`);

export type Style = 'thrust' | 'swing' | 'shoot' | 'cast' | 'bite';

/** A beast bites. */
export const styleOf = ({ beast, weapon = '' }: Figure): Style => (beast ? 'bite' : (WORK[weapon] ?? 'swing'));

const RANGES: Record<Style, number> = { thrust: 165, swing: 145, bite: 200, cast: 440, shoot: 500 };
/** A long blade on a pole reaches farther than a sword. */
const POLE = 185;
const POLES = ['glaive', 'halberd'];
const RANGED = 1;

function reachOf(figure: Figure): number {
  const style = styleOf(figure);
  if (isFar(figure)) return Math.max(RANGES[style], RANGES.cast);
  return style === 'swing' && POLES.includes(figure.weapon ?? '') ? POLE : RANGES[style];
}

/** What "unit" says of it. */
export function fighter(figure: Figure) {
  return {
    leadType: isFar(figure) ? RANGED : undefined,
    atkRng: reachOf(figure),
    movSpd: figure.mount || figure.beast ? 260 : 220,
    model: modelOf(figure),
    model10: risenModelOf(figure),
    model20: risenModelOf(figure),
    scale: 0.6,
  };
}
