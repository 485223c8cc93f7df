/**
 * Somebody steps out of the light: sparks are drawn into the lamp from all sides until it flares up, and where the flare was
 * stands whoever has come. The flare is at a share of the time that the screens know.
 */
import { disc, glow, light, line, random, ring, times, veil } from '../scenes/paint.ts';
import { gold, lamp } from '../scenes/palette.ts';
import { at, core, ember, out, petals, rays, spark, swell, turned } from './light.ts';

const share = (t: number, from: number, to: number): number => Math.min(1, Math.max(0, (t - from) / (to - from)));

/** Sparks on curved ways into the middle, each with its tail. */
const drawnIn = (t: number, far: number): string => {
  const rnd = random('drawn in');
  return times(26, () => {
    const [turn, begins, reach, size] = [rnd(), rnd(0, 0.45), rnd(0.65, 1) * far, rnd(7, 15)];
    const way = share(t, begins, begins + 0.55);
    if (!way || way === 1) return '';
    const near = way ** 1.8;
    const place = (k: number) => at(reach * (1 - k), turn + 0.22 * k);
    return veil(
      swell(way) * 1.6,
      line(`M${place(Math.max(0, near - 0.16))}L${place(near)}`, lamp, size * 0.34, 'stroke-linecap="round"') +
        spark(place(near), size),
    );
  });
};

/** What the flare throws out: a wave, long rays and sparks that fall. */
const thrownOut = (t: number, far: number): string => {
  const rnd = random('thrown out');
  const wide = out(t);
  return (
    veil(1.3 - t * 1.3, turned(t / 16, rays(22, 30 + 60 * wide, far * (0.5 + 0.5 * wide), 0.014, lamp))) +
    ring(0, 0, 40 + (far - 46) * wide, gold, 11 * (1 - t) ** 1.5) +
    ring(0, 0, 24 + (far - 70) * wide, core, 5 * (1 - t) ** 1.5) +
    times(30, (i) => {
      const [turn, reach, size] = [(i + rnd()) / 30, rnd(0.45, 0.98) * far, rnd(7, 17)];
      const [x, y] = at(reach * wide, turn)
        .split(' ')
        .map(Number);
      return spark(`${x} ${y + 46 * t * t}`, size * (1 - t) ** 0.8, i % 3 ? core : ember);
    })
  );
};

const flare = (strength: number, r: number): string =>
  strength > 0
    ? veil(strength, disc(0, 0, r, glow(core, core, '#ffefc0/.95', '#ffd98a/.7', `${lamp}/.3`, `${lamp}/0`)))
    : '';

/** A hero comes for the first time. */
export const arrival = (t: number): string => {
  const flares = 0.44;
  const before = share(t, 0, flares);
  const after = share(t, flares, 1);
  const gathers = before < 1;
  return (
    (gathers
      ? light(0, 0, 60 + 110 * before, lamp, 0.2 + 0.6 * before) +
        veil(before * 1.4, ring(0, 0, 186 - 120 * before ** 2, gold, 2.5)) +
        veil(before, turned(before / 5, ring(0, 0, 150 - 100 * before ** 2, core, 3, 'stroke-dasharray="2 14"'))) +
        drawnIn(before, 196)
      : thrownOut(after, 197)) +
    flare(gathers ? before ** 4 : (1 - after) ** 2.2, gathers ? 30 + 130 * before ** 3 : 160 + 36 * out(after))
  );
};

/** A hero takes a new shape: the light opens like a flower around him. */
export const newShape = (t: number): string => {
  const flares = 0.42;
  const before = share(t, 0, flares);
  const after = share(t, flares, 1);
  const opens = out(share(t, 0.3, 0.85));
  return (
    light(0, 0, 100, lamp, 0.6 * opens) + // where the lamp will grow
    (before < 1 ? drawnIn(0.25 + before * 0.75, 150) : thrownOut(after, 157)) +
    veil(
      1.5 * (1 - share(t, 0.6, 1)),
      turned(t / 10, petals(12, 20 + 40 * opens, 40 + 108 * opens, core)) +
        turned(-t / 12, petals(12, 14 + 20 * opens, 30 + 74 * opens, gold)),
    ) +
    flare(before < 1 ? before ** 3 : (1 - after) ** 2.2, before < 1 ? 24 + 100 * before ** 2 : 124 + 30 * out(after))
  );
};
