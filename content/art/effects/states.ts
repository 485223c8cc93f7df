/** What somebody wears while a state lasts. Each drawing leads back to its beginning. */
import { disc, down, each, glow, line, oval, place, random, rotate, shape, times, veil } from '../scenes/paint.ts';
import { gold, jade, lamp, red } from '../scenes/palette.ts';
import { at, core, ember, flame, frost, spark, star } from './light.ts';

/** There and back in one round, from a moment of its own. */
const sway = (t: number, from = 0): number => Math.sin(2 * Math.PI * (t + from));

export const states = {
  /** stars around the head */
  dizzy: (t) =>
    each([0, 1, 2, 3], (i) => {
      const turn = (i + t) / 4;
      const [x, y] = at(58, turn).split(' ').map(Number);
      const near = 0.82 + 0.24 * Math.sin(2 * Math.PI * turn);
      return veil(
        0.55 + 0.45 * near,
        place(x, y * 0.34, near, shape(star(15), down(core, lamp), 'stroke="#8d5a26" stroke-width="3"')),
      );
    }),

  burning: (t) => {
    const rnd = random('burning');
    const flames = Array.from({ length: 7 }, (_, i) => ({
      x: (i - 3) * 20,
      size: rnd(26, 46) * (1 + 0.22 * sway(t, rnd())) * (1.2 - Math.abs(i - 3) * 0.16),
      lean: 0.2 * sway(t, rnd()),
    }));
    const layer = (k: number, colour: string) =>
      shape(
        each(flames, ({ x, size, lean }) => flame(x, 78, size * k, lean)),
        colour,
      );
    return veil(0.86, layer(1.25, '#c8432c') + layer(0.92, ember) + layer(0.58, lamp));
  },

  frozen: (t) => {
    const rnd = random('frozen');
    return (
      veil(
        0.72,
        times(9, (i) => {
          const x = (i - 4) * 17;
          const h = rnd(60, 150) * (1 - Math.abs(i - 4) * 0.13);
          const w = rnd(10, 16);
          const lean = (i - 4) * 5;
          return (
            shape(
              `M${x - w} 82L${x + lean - w * 0.7} ${82 - h * 0.72}L${x + lean} ${82 - h}L${x} 86Z`,
              down(core, frost),
            ) +
            shape(
              `M${x + w} 82L${x + lean + w * 0.7} ${82 - h * 0.68}L${x + lean} ${82 - h}L${x} 86Z`,
              down(frost, '#4f8fb8'),
            )
          );
        }),
      ) + each([0, 0.37, 0.7], (from, i) => spark(`${(i - 1) * 42} ${-8 - i * 22}`, 14 * Math.max(0, sway(t, from))))
    );
  },

  /** vines that wind around the legs */
  bound: (t) => {
    const vine = (y: number, r: number, from: number) =>
      oval(0, y, r, r * 0.3, 'none', `stroke="#24483f" stroke-width="11"`) +
      oval(0, y, r, r * 0.3, 'none', `stroke="${jade}" stroke-width="6"`) +
      times(8, (i) => {
        const [x, dy] = at(r, (i + t) / 8 + from)
          .split(' ')
          .map(Number);
        return place(x, y + dy * 0.3, 1, rotate(i * 45, shape('M0 -12Q9 -4 0 8Q-9 -4 0 -12Z', down('#a6d8a0', jade))));
      });
    return vine(72, 62, 0) + vine(44, 54, 0.06) + vine(18, 46, 0.03);
  },

  /** a paper charm that forbids to speak */
  sealed: (t) =>
    place(
      0,
      -30,
      1,
      rotate(
        7 * sway(t),
        disc(0, 34, 60, glow(`${lamp}/.5`, `${lamp}/0`)) +
          shape('M-21 0H21V74L0 66L-21 74Z', '#f0cf7a', 'stroke="#7d4a1e" stroke-width="4" stroke-linejoin="round"') +
          line('M-9 13H9M0 13V30M-10 30H10M-8 40Q0 34 8 40Q0 48 -8 40M0 46V58', red, 4.5, 'stroke-linecap="round"'),
      ),
    ),

  /** a shield that has burst: its halves hang apart */
  broken: (t) => {
    const half = (side: 1 | -1) =>
      place(
        side * (13 + 4 * sway(t)),
        -4,
        1,
        rotate(
          side * (9 + 4 * sway(t, 0.1)),
          shape(
            side > 0
              ? 'M0 -40Q22 -34 34 -38V2Q30 30 0 46L8 20L-6 6L8 -14Z'
              : 'M0 -40Q-22 -34 -34 -38V2Q-30 30 0 46L8 20L-6 6L8 -14Z',
            down('#b9c4cc', '#56677a'),
            'stroke="#1b2433" stroke-width="4" stroke-linejoin="round"',
          ),
        ),
      );
    return veil(0.85, half(-1) + half(1) + line('M6 -30L-4 -8L8 10L-2 34', red, 5, 'stroke-linejoin="round"'));
  },

  /** rises as long as somebody is stronger than usual */
  roused: (t) =>
    times(9, (i) => {
      const rnd = random(i);
      const share = (t + rnd()) % 1;
      const x = rnd(-62, 62);
      return veil(
        Math.sin(Math.PI * share) * 0.9,
        shape(
          `M${x - 8} ${84 - 150 * share}L${x} ${70 - 150 * share}L${x + 8} ${84 - 150 * share}L${x} ${78 - 150 * share}Z`,
          down(core, gold),
        ) + line(`M${x} ${86 - 150 * share}v26`, lamp, 3, 'opacity=".6"'),
      );
    }),
} satisfies Record<string, (t: number) => string>;
