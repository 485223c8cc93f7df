/** The figures of the battlefield. */
import type { Figure } from '../../art/figures/figure.ts';
import { everyone, risenHeroes } from '../../art/figures/heroes.ts';
import { table } from '../table.ts';
import { modelOf } from './fighters.ts';
import { vfxId } from './vfx.ts';

/** From the feet to the top of a hat, as the figures are drawn. */
const HEIGHT = 283;
/** From the hooves to the top of the head. */
const BEASTS: Record<string, number> = { tiger: 196, elephant: 233, ox: 205, qilin: 229 };

const heightOf = ({ beast, size = 1 }: Figure): number => (beast ? BEASTS[beast] : HEIGHT) * size;

export default table(
  'model',
  [...everyone, ...risenHeroes].map((figure) => ({
    id: modelOf(figure),
    atlas: figure.id,
    scale: 1,
    height: heightOf(figure),
    portrait: `half-${figure.id.replace('-risen', '')}_png`,
    vfx: [vfxId(figure.mount || figure.beast ? 'wideShadow' : 'shadow')],
  })),
);
