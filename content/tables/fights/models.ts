/** The figures of the battlefield. */
import type { Figure } from '../../art/figures/figure.ts';
import { everyone, risenHeroes } from '../../art/figures/heroes.ts';
import { table } from '../table.ts';
import { fighter, modelOf } from './fighters.ts';
import { vfxId } from './vfx.ts';

/** From the feet to the top of a hat, as the figures are drawn. */
const HEIGHT = 283;
/** From the hooves to the top of the head. */
const BEASTS: Record<string, number> = { tiger: 196, elephant: 233, ox: 205, qilin: 229 };

const heightOf = ({ beast, size = 1 }: Figure): number => (beast ? BEASTS[beast] : HEIGHT) * size;

const row = (figure: Figure, id: number, scale: number) => ({
  id,
  atlas: figure.id,
  scale,
  height: heightOf(figure) * scale,
  portrait: `half-${figure.id.replace('-risen', '')}_png`,
  vfx: [vfxId(figure.mount || figure.beast ? 'wideShadow' : 'shadow')],
});

/** Whom scripted scenes bring along: no unit makes them as small as those who fight, so their rows do. */
const guests = ['zhaoyun', 'scout'] as const;
const FIRST_GUEST = 501;

/** Row of "model". */
export const guestModel = (name: (typeof guests)[number]): number => FIRST_GUEST + guests.indexOf(name);

/** The code shows him by itself: a beaten enemy who waits to be taken in. */
const RECRUIT = { id: 124, name: 'scout' };

export default table('model', [
  ...[...everyone, ...risenHeroes].map((figure) => row(figure, modelOf(figure), 1)),
  ...everyone.flatMap((figure) => {
    const name = guests.find((guest) => guest === figure.id);
    const ids = [...(name ? [guestModel(name)] : []), ...(figure.id === RECRUIT.name ? [RECRUIT.id] : [])];
    return ids.map((id) => row(figure, id, fighter(figure).scale));
  }),
]);
