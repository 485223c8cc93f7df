/** Night sky, star chart and inkstone sea: the grounds of full-screen panels. */
import { at, disc, fill, line, mix, polar, ramp, round, svg, times } from './pens.ts';
import { color } from './tints.ts';

/** Asterisms of the old chart; a star sits on every corner of the line. */
const asterisms = {
  dipper: 'M0 14L26 0 46 10 66 24 70 48 106 52 112 26 66 24',
  triad: 'M0 0L44 8 32 44 26 50 20 56 0 96 52 90 32 44M0 0L20 56',
  net: 'M0 0L24 22 40 36 62 30 88 4M40 36L44 58',
  winnow: 'M0 8L34 0 44 34 8 40 0 8',
  ladle: 'M0 30L20 8 46 16 70 0 92 14 78 36 46 16',
};

type Asterism = keyof typeof asterisms;

const dot = (point: string): string => {
  const [x, y] = point.split(' ').map(Number);
  return disc(x, y, 3);
};

const asterism = (name: Asterism): string => {
  const stars = new Set(asterisms[name].match(/\d+ \d+/g));
  return line(asterisms[name], color.gold, 1.5, 0.5) + fill([...stars].map(dot).join(''), color.lamp, 0.9);
};

/** Great circle of the chart with its twenty-eight lodges, around 0, 0. */
const skyWheel = (r: number): string => {
  const rings = [0.34, 0.62, 0.94, 1].map((k) => disc(0, 0, round(r * k))).join('');
  const spokes = times(28, (i) => `M${[0.34, 0.94].map((k) => polar(0, 0, r * k, i / 28).join(' ')).join('L')}`).join(
    '',
  );
  return line(rings, color.gold, 1.5, 0.3) + line(spokes, color.gold, 1, 0.16);
};

/** Rows of carved waves, the inkstone sea. */
export const waves = (w = 800, h = 150, step = 100): string => {
  const crest = (x: number, y: number) =>
    [0.5, 0.36, 0.22].map(
      (k) =>
        fill(disc(x, y, step * k), mix(color.ink, color.dusk, k)) + line(disc(x, y, step * k), color.gold, 1.5, 0.28),
    );
  const row = (j: number) =>
    times(Math.ceil(w / step) + 1, (i) => crest((i + (j % 2) / 2) * step, step / 2 + (j * step) / 4));
  return svg(w, h, [
    times(Math.ceil((4 * h) / step), row),
    fill(`M0 0H${w}V${h}H0Z`, ramp('v', `${color.ink}00`, `${color.ink}CC`)),
  ]);
};

const places: Record<Asterism, [x: number, y: number, scale: number]> = {
  dipper: [0.5, 0.08, 2],
  triad: [0.08, 0.2, 1.4],
  net: [0.66, 0.4, 1.6],
  winnow: [0.14, 0.5, 1.7],
  ladle: [0.5, 0.64, 1.9],
};

/** Night sky with the great wheel, evenly strewn small stars and some asterisms. */
export const sky = (w = 800, h = 1422, names = Object.keys(places) as Asterism[]): string => {
  const strewn = times(110, (i) =>
    disc(Math.round(((i * 0.7549) % 1) * w), Math.round(((i * 0.5698) % 1) * h), 1 + (i % 3) / 2),
  ).join('');
  return svg(w, h, [
    fill(`M0 0H${w}V${h}H0Z`, ramp('v', color.ink, color.night, mix(color.night, color.dusk, 0.5), color.night)),
    fill(strewn, color.lamp, 0.35),
    at(w / 2, h * 0.3, skyWheel(w * 0.56)),
    names.map((name) => at(w * places[name][0], h * places[name][1], asterism(name), places[name][2])),
  ]);
};

/** Ground of full-screen panels: the great wheel above, the inkstone sea below, both dim enough to read on. */
export const chart = (w = 800, h = 1422): string =>
  svg(w, h, [sky(w, h, []), fill(`M0 0H${w}V${h}H0Z`, color.night, 0.5), at(0, h - 150, waves(w, 150))]);

/** What lies on both sides of the stage on a wide screen: night over the inkstone sea, dark towards its edges. */
export const wings = (w = 800, h = 1422): string => {
  const sea = 360;
  // three times as high as the picture, so that it darkens to the left and right alone
  const dark = fill(`M0 ${-h}H${w}V${2 * h}H0Z`, ramp('g', `${color.ink}33`, `${color.ink}80`, color.ink));
  return svg(w, h, [
    sky(w, h, ['ladle']),
    fill(`M0 0H${w}V${h}H0Z`, color.night, 0.4),
    at(0, h - sea, waves(w, sea)),
    dark,
  ]);
};
