import { across, box, disc, down, each, light, line, mix, oval, place, ring, shape, times } from './paint.ts';
import { azure, gold, ink, jade, lamp, mist, night, paper, red } from './palette.ts';

export const both = (draw: (side: number) => string): string => draw(-1) + draw(1);
export const wood = '#6b4c3c';
export const timber = '#3a2a2c';
export const brick = '#63707f';
export const plaster = '#c9bfa6';

export const roof = (x: number, y: number, ridge: number, eave: number, h: number, colour: string = azure): string => {
  const lift = h * 0.2;
  const top = y - h;
  const bend = ridge + (eave - ridge) * 0.36;
  const edge = `M${x - eave} ${y - lift}Q${x - eave * 0.72} ${y} ${x - eave * 0.4} ${y}H${x + eave * 0.4}Q${x + eave * 0.72} ${y} ${x + eave} ${y - lift}`;
  const tiles = times(Math.round(eave / 6), (_i, t) => {
    const s = t * 1.84 - 0.92;
    return `M${x + ridge * s} ${top}Q${x + bend * s} ${y - h * 0.3} ${x + eave * s} ${y - lift * Math.max(0, Math.abs(s) - 0.4) * 1.2}`;
  });
  return (
    shape(
      `${edge}Q${x + bend} ${y - h * 0.2} ${x + ridge} ${top}H${x - ridge}Q${x - bend} ${y - h * 0.2} ${x - eave} ${y - lift}Z`,
      down(mix(colour, mist, 0.3), colour, mix(colour, night, 0.45)),
    ) +
    line(tiles, night, 1, 'opacity=".4"') +
    line(edge, gold, 1.6) +
    line(edge, mix(colour, night, 0.6), 4, 'stroke-dasharray="0 7" stroke-linecap="round" transform="translate(0 3)"') +
    (ridge > 8
      ? line(
          `M${x - ridge - 4} ${top - 7}q-1 7 6 7H${x + ridge - 2}q7 0 6 -7`,
          mix(gold, colour, 0.25),
          4,
          'stroke-linecap="round"',
        )
      : '')
  );
};

const lattice = (x: number, y: number, w: number, h: number): string =>
  box(x - w / 2, y - h, w, h, down(lamp, '#e39a52')) +
  line(
    `M${x - w / 6} ${y}v${-h}M${x + w / 6} ${y}v${-h}M${x - w / 2} ${y - h * 0.35}h${w}M${x - w / 2} ${y - h * 0.7}h${w}`,
    '#5a2b24',
    1.4,
  );

export const hall = (x: number, y: number, w: number, h: number, bays: number, wall = '#5b2a2c'): string => {
  const bay = w / bays;
  return (
    box(x - w / 2, y - h, w, h, down(mix(wall, night, 0.55), wall)) +
    times(bays, (i) =>
      lattice(
        x - w / 2 + bay * (i + 0.5),
        y - (i === (bays - 1) / 2 ? 0 : h * 0.2),
        bay * 0.62,
        h * (i === (bays - 1) / 2 ? 0.74 : 0.5),
      ),
    ) +
    line(
      times(bays + 1, (i) => `M${x - w / 2 + bay * i} ${y}v${-h}`),
      red,
      Math.min(5, bay * 0.16),
    ) +
    box(x - w / 2 - 3, y - h, w + 6, h * 0.14, jade) +
    line(`M${x - w / 2} ${y - h * 0.93}h${w}`, gold, 2, 'stroke-dasharray="2 5"')
  );
};

export const base = (x: number, y: number, w: number, h: number, colour = '#6f8496'): string =>
  box(x - w / 2, y - h, w, h, down(colour, mix(colour, night, 0.5))) +
  line(`M${x - w / 2 - 3} ${y - h}h${w + 6}`, mix(colour, paper, 0.5), 2.5);

export const rail = (x: number, y: number, w: number, colour = '#93a5af'): string =>
  line(`M${x - w / 2} ${y - 5}h${w}`, colour, 10, 'stroke-dasharray="2.5 11"') +
  line(`M${x - w / 2} ${y - 8}h${w}`, colour, 2);

export const steps = (x: number, y: number, w: number, h: number): string =>
  shape(`M${x - w * 0.36} ${y - h}h${w * 0.72}L${x + w / 2} ${y}h${-w}Z`, down('#9badb5', '#5c7183')) +
  line(
    times(Math.round(h / 6), (_i, t) => `M${x - w * (0.36 + t * 0.13)} ${y - h + t * h}h${w * (0.72 + t * 0.26)}`),
    ink,
    1,
    'opacity=".5"',
  );

export const flag = (x: number, y: number, h: number, colour: string = red, side = 1): string =>
  line(`M${x} ${y}v${-h}`, '#3a2a2a', 2.5) +
  shape(
    `M${x} ${y - h + 2}q${side * h * 0.2} 7 ${side * h * 0.42} 0l${-side * h * 0.1} ${h * 0.17}l${side * h * 0.1} ${h * 0.15}q${-side * h * 0.2} 7 ${-side * h * 0.42} 0Z`,
    across(colour, mix(colour, night, 0.3)),
  ) +
  disc(x, y - h, 2.6, gold);

export const door = (x: number, y: number, w: number, h: number, fill = down('#ffdb94', '#e08f48')): string =>
  shape(`M${x - w / 2} ${y}v${-h + w / 2}a${w / 2} ${w / 2} 0 0 1 ${w} 0v${h - w / 2}Z`, fill);

export const smoke = (x: number, y: number, s = 1): string =>
  place(
    x,
    y,
    s,
    times(5, (i) =>
      oval(Math.sin(i * 1.7) * 7 + i * 5, -i * 15, 7 + i * 3.4, 6 + i * 2.6, mist, `opacity="${0.34 - i * 0.06}"`),
    ),
  );

/** Two tilted gold rings round a small light: the mark of everything that reads the stars. */
export const sphere = (x: number, y: number, r: number): string =>
  light(x, y, r * 2, lamp, 0.55) +
  ring(x, y, r, gold, 3) +
  each([-35, 35, 90], (a) =>
    oval(x, y, r, r * 0.34, 'none', `stroke="${gold}" stroke-width="2.4" transform="rotate(${a} ${x} ${y})"`),
  ) +
  disc(x, y, r * 0.2, '#fff0c4');
