/** What blows leave where they land, and the great ones that fill the field. Each drawing takes its moment t (0..1). */
import {
  disc,
  down,
  each,
  glow,
  lie,
  light,
  line,
  oval,
  place,
  random,
  ring,
  rotate,
  type Seed,
  shape,
  times,
  veil,
} from '../scenes/paint.ts';
import { gold, jade, lamp, night, red } from '../scenes/palette.ts';
import {
  at,
  core,
  crescent,
  ember,
  frost,
  out,
  rays,
  spark,
  sparks,
  spirit,
  star,
  swell,
  turned,
  violet,
} from './light.ts';

/** How far something is that takes place from one moment to another. */
const within = (t: number, from: number, to: number): number => Math.max(0, Math.min(1, (t - from) / (to - from)));

/** The flash in the moment of a hit: it is there at once and gone at once. */
const flash = (t: number, r: number, colour = lamp): string => {
  const size = r * (0.55 + 0.45 * out(Math.min(1, t * 2)));
  return veil(
    1.6 - t * 1.6,
    light(0, 0, size, colour, 0.9) +
      rays(13, size * 0.16, size * 0.96, 0.024, core, 4) +
      disc(0, 0, size * 0.24 * (1 - t), core),
  );
};

/** Pieces that fly up and fall again. */
const debris = (t: number, n: number, reach: number, floor: number, colours: string[], seed: Seed): string => {
  const rnd = random(seed);
  return times(n, (i) => {
    const x = rnd(-1, 1) * reach * out(t);
    const y = floor - rnd(90, 260) * t * (1 - t) * 2.2 - rnd(0, 8);
    const r = rnd(5, 13);
    return veil(
      1.8 - t * 1.8,
      place(
        x,
        y,
        1,
        turned(
          t * rnd(-1, 1) + rnd(),
          shape(
            `M${-r} ${r * 0.4}L${-r * 0.3} ${-r}L${r} ${-r * 0.3}L${r * 0.5} ${r * 0.8}Z`,
            colours[i % colours.length],
            `stroke="${night}" stroke-width="2"`,
          ),
        ),
      ),
    );
  });
};

/** A ring that runs over the ground. */
const wave = (t: number, r: number, floor: number, colour: string, width = 9): string =>
  veil(
    1.2 - t * 1.2,
    oval(0, floor, r * out(t), r * 0.3 * out(t), 'none', `stroke="${colour}" stroke-width="${width * (1 - t) + 1}"`),
  );

/** A tear that opens along a line and closes from behind. */
const rip = (t: number, length: number, width: number, colours: [string, string]): string => {
  const head = -length / 2 + length * out(Math.min(1, t * 2.4));
  const tail = -length / 2 + length * within(t, 0.35, 1) ** 1.5;
  const w = width * (1 - t * 0.6);
  const blade = (k: number, colour: string) =>
    shape(`M${tail} 0Q${(tail + head) / 2} ${-w * k} ${head} 0Q${(tail + head) / 2} ${w * k} ${tail} 0Z`, colour);
  return blade(1, colours[0]) + blade(0.5, colours[1]);
};

const petal = (s: number): string => `M0 ${-s}Q${s * 0.8} ${-s * 0.3} 0 ${s}Q${-s * 0.8} ${-s * 0.3} 0 ${-s}Z`;

const shaft = (colour: string): string =>
  line('M-64 0H44', '#c89a4c', 6) +
  shape('M36 -10L68 0L36 10L44 0Z', down(core, '#8fa5a6')) +
  shape('M-70 -12l24 12l-24 12l10 -12Z', colour);

export const blows = {
  /** lies under who stands on the field */
  shadow: () => lie(0, 0, 0.28, disc(0, 0, 112, glow(`${night}/.8`, `${night}/.55`, `${night}/0`))),

  impact: (t) => flash(t, 116) + sparks(9, t, 124, lamp, 'impact'),

  crush: (t) =>
    wave(t, 124, 78, lamp) +
    flash(t, 108, ember) +
    veil(1.4 - t * 1.4, ring(0, 0, 30 + 62 * out(t), core, 8 * (1 - t))) +
    debris(t, 9, 112, 80, ['#8d7a62', '#5d5a58', '#b59a6c'], 'crush'),

  /** a long blade comes round in a half circle, and its edge shines after it */
  sweep: (t) => {
    const head = -0.46 + out(t) * 0.66;
    const tail = head - 0.58 * (1 - t) ** 0.8;
    return (
      veil(
        1.7 - t * 1.7,
        crescent(120, tail, head, 1.62 - t * 0.3, jade) +
          crescent(118, tail + 0.04, head, 1.36 - t * 0.2, spirit) +
          crescent(115, tail + 0.12, head, 1.12, core) +
          line(`M${at(84, tail + 0.1)}A84 84 0 0 1 ${at(84, head - 0.04)}`, spirit, 5 * (1 - t) + 1),
      ) +
      spark(at(118, head), 34 * (1 - t)) +
      sparks(9, t, 124, spirit, 'sweep')
    );
  },

  claw: (t) =>
    flash(t, 84, red) +
    each([-46, 0, 46], (y, i) => {
      const moment = within(t, i * 0.06, 1);
      return moment > 0 ? rotate(38, place(i * 10 - 10, y, 1, rip(moment, 210, 22, [red, core]))) : '';
    }),

  gust: (t) =>
    veil(
      1.6 - t * 1.6,
      light(0, 0, 104, spirit, 0.6) +
        each([0, 1 / 3, 2 / 3], (from) =>
          turned(
            from + out(t) * 0.6,
            crescent(52 + 54 * out(t), -0.2, 0.15, 1.9 - 0.5 * t, jade) +
              crescent(50 + 54 * out(t), -0.15, 0.13, 1.5 - 0.3 * t, spirit) +
              crescent(48 + 54 * out(t), -0.08, 0.12, 1.2, core),
          ),
        ),
    ) + sparks(8, t, 116, spirit, 'gust'),

  blossom: (t) => {
    const rnd = random('blossom');
    return (
      veil(1.4 - t * 1.4, light(0, 0, 104, '#f3a7b8', 0.7) + ring(0, 0, 20 + 70 * out(t), '#ffe3ea', 6 * (1 - t))) +
      times(15, (i) => {
        const r = rnd(50, 122) * out(t);
        const a = i / 15 + rnd(0, 0.05) + t * 0.12;
        const [x, y] = at(r, a).split(' ').map(Number);
        return veil(
          2 - t * 2,
          place(x, y + 40 * t * t, 1, turned(a + t * rnd(), shape(petal(rnd(10, 17)), down('#fff1f4', '#e8839c')))),
        );
      })
    );
  },

  /** two strokes of a brush, as in the word for eight */
  splash: (t) => {
    const rnd = random('ink');
    const stroke = (moment: number, side: number) => {
      if (moment <= 0) return '';
      const way = out(moment);
      const [x, y] = [side * (8 + 88 * way), -70 + 146 * way];
      const edge = (k: number) =>
        `M${side * 6} -74Q${side * (22 + 34 * k)} ${-10 - 16 * k} ${x} ${y}Q${side * (6 - 30 * k)} ${26 + 8 * k} ${side * 6} -74Z`;
      return (
        shape(edge(1.15), gold) +
        shape(edge(0.95), night) +
        line(`M${side * 14} -40Q${side * 26} 0 ${x * 0.82} ${y * 0.76}`, '#44506e', 3)
      );
    };
    return (
      veil(1.2 - t * 1.2, light(0, 0, 116, lamp, 0.7)) +
      veil(
        2.2 - t * 2.2,
        stroke(within(t, 0, 0.3), -1) +
          stroke(within(t, 0.16, 0.5), 1) +
          times(12, () => disc(rnd(-112, 112) * out(t), rnd(-96, 96) * out(t) + 30 * t * t, rnd(2, 7), night)),
      )
    );
  },

  shock: (t, i) => {
    const rnd = random(`shock${i}`);
    const arc = (a: number) => {
      const points = times(5, (k) => `L${at(24 + k * 22 * out(t + 0.3), a + rnd(-0.035, 0.035))}`);
      return `M0 0${points}`;
    };
    const arcs = times(7, (k) => arc(k / 7 + rnd(0, 0.06)));
    return veil(
      1.5 - t * 1.5,
      light(0, 0, 108, violet, 0.8) +
        line(arcs, violet, 8, 'stroke-linejoin="round" opacity=".6"') +
        line(arcs, core, 3) +
        ring(0, 0, 24 + 70 * out(t), frost, 7 * (1 - t)),
    );
  },

  // great blows

  greatSlash: (t) => {
    const cut = (moment: number, colours: [string, string, string]) => {
      const head = -0.5 + out(moment) * 0.62;
      const tail = head - 0.46 * (1 - moment) ** 0.6;
      return veil(
        1.7 - moment * 1.7,
        crescent(158, tail, head, 1.5 + 0.2 * (1 - moment), colours[0]) +
          crescent(156, tail + 0.03, head, 1.26, colours[1]) +
          crescent(153, tail + 0.07, head, 1.08, colours[2]) +
          spark(at(158, head), 44 * (1 - moment)),
      );
    };
    const second = within(t, 0.24, 1);
    return (
      cut(within(t, 0, 0.7), [ember, lamp, core]) +
      (second > 0 ? place(0, 0, 1, cut(second, [jade, spirit, core]), -1) : '') +
      flash(t, 150) +
      wave(t, 176, 128, lamp, 12) +
      sparks(14, t, 176, lamp, 'great')
    );
  },

  lanceStorm: (t) =>
    each([-0.09, 0.07, -0.03, 0.1, 0], (lean, i) => {
      const moment = within(t, i * 0.13, i * 0.13 + 0.42);
      if (moment <= 0 || moment >= 1) return '';
      const tip = -40 + 200 * out(moment);
      const w = 26 * (1 - moment) + (i === 4 ? 14 : 3);
      const streak = (k: number, colour: string) =>
        shape(`M${tip - 150} 0Q${tip - 50} ${-w * k} ${tip} 0Q${tip - 50} ${w * k} ${tip - 150} 0Z`, colour);
      return veil(
        1.8 - moment * 1.8,
        turned(
          lean,
          place(
            0,
            lean * 260,
            1,
            streak(1, ember) + streak(0.6, lamp) + streak(0.28, core) + spark(`${tip} 0`, 34 * swell(moment)),
          ),
        ),
      );
    }) + (t > 0.36 ? flash(within(t, 0.36, 1), 150) : flash(within(t, 0, 0.3), 90)),

  arrowRain: (t) => {
    const rnd = random('rain');
    return (
      veil(swell(Math.min(1, t * 1.2)), oval(0, 112, 140, 34, glow(`${red}/.55`, `${red}/.25`, `${red}/0`))) +
      times(15, (i) => {
        const x = rnd(-118, 118);
        const floor = 112 + rnd(-26, 26);
        const start = (i / 15) * 0.55;
        const fall = within(t, start, start + 0.16);
        if (fall <= 0) return '';
        const height = 300 * (1 - fall);
        const stuck = fall === 1;
        return (
          veil(stuck ? 2.4 - t * 2.4 : 1, place(x - height * 0.34, floor - height - 36, 0.78, rotate(71, shaft(red)))) +
          (stuck
            ? veil(1 - within(t, start + 0.16, start + 0.36), spark(`${x + 12} ${floor}`, 22))
            : line(`M${x - height * 0.34 - 20} ${floor - height - 92}l-26 -76`, core, 3, 'opacity=".5"'))
        );
      })
    );
  },

  quake: (t) => {
    const rnd = random('quake');
    const grow = out(Math.min(1, t * 2));
    const cracks = times(9, (i) => {
      const a = i / 9 + rnd(0, 0.05);
      return `M0 0L${at(60 * grow, a + 0.02)}L${at(110 * grow, a - 0.02)}L${at(168 * grow, a + rnd(-0.02, 0.03))}`;
    });
    return (
      lie(
        0,
        104,
        0.34,
        veil(
          1.9 - t * 1.9,
          disc(0, 0, 176 * grow, glow(`${ember}/.8`, `${ember}/.3`, `${ember}/0`)) +
            line(cracks, night, 20, 'stroke-linejoin="round"') +
            line(cracks, ember, 10) +
            line(cracks, core, 4),
        ),
      ) +
      wave(t, 178, 104, lamp, 14) +
      debris(t, 16, 150, 104, ['#8d7a62', '#5d5a58', '#b59a6c'], 'quake')
    );
  },

  starfall: (t) => {
    const fall = within(t, 0, 0.34);
    const hit = within(t, 0.3, 1);
    const [x, y] = [-120 * (1 - fall), 100 - 250 * (1 - fall)];
    return (
      veil(0.8 * (1 - hit), lie(0, 108, 0.3, ring(0, 0, 96, frost, 5) + turned(t / 6, line(star(96), frost, 4)))) +
      (fall < 1
        ? line(`M${x - 70} ${y - 146}L${x} ${y}`, violet, 26, 'stroke-linecap="round" opacity=".5"') +
          line(`M${x - 44} ${y - 92}L${x} ${y}`, frost, 13, 'stroke-linecap="round"') +
          place(x, y, 1, turned(t, shape(star(34), down(core, frost))))
        : '') +
      (hit > 0
        ? place(0, 84, 1, flash(hit, 130, frost)) +
          wave(hit, 160, 108, frost, 12) +
          veil(
            1.4 - hit * 1.4,
            shape(
              `M${-46 * (1 - hit)} 108L${-26 * (1 - hit)} -150H${26 * (1 - hit)}L${46 * (1 - hit)} 108Z`,
              down(`${core}/0`, `${frost}/.9`),
            ),
          ) +
          place(0, 70, 1, sparks(14, hit, 150, core, 'starfall'))
        : '')
    );
  },
} satisfies Record<string, (t: number, i: number) => string>;
