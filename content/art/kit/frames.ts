/** Windows, plates, buttons, tabs and rows: the sheets that words lie on. */
import { type IconName, icon } from './icon.ts';
import {
  at,
  bothEnds,
  box,
  type Corner,
  curl,
  disc,
  expand,
  fill,
  fourfold,
  line,
  mix,
  polar,
  ramp,
  sheet,
  svg,
  times,
} from './pens.ts';
import { color, dye } from './tints.ts';

/** Carved corner guard: three cloud lobes with curls cut through, and holes that run out along the band. */
const guard =
  sheet('M4 4H92A16 16 0 0 1 64 22 27 27 0 0 1 22 64 16 16 0 0 1 4 92Z', ramp('r', color.amber, color.saddle)) +
  line(curl(36, 36, 13), color.lamp, 3) +
  line(curl(74, 18, 7) + curl(18, 74, 7), color.lamp) +
  fill(expand('@15,15,3@56,13,2@13,56,2@104,14,2.5@14,104,2.5@113,14,1.5@14,113,1.5'), color.lamp);

/** Window of any size; a lit one has a paper ground for dialogs. */
export const windowFrame = (w = 320, h = 320, lit = false): string =>
  svg(w, h, [
    sheet(box(w, h, 8, 'round', 6), color.umber),
    line(box(w, h, 6, 'round', 14), color.hide),
    sheet(box(w, h, 10, 'round', 22), lit ? color.paper : color.night),
    line(box(w, h, 8, 'round', 30), lit ? color.hide : color.gold, 1.5, 0.4),
    fourfold(w, h, guard),
  ]);

interface PlateLook {
  r?: number;
  corner?: Corner;
  rim?: string;
  cut?: string;
  gap?: number;
}

/** A sheet with a line cut inside its edge: the ground of everything that stretches. */
export const plate = (
  w: number,
  h: number,
  tint: string,
  { r = 14, corner = 'bite', rim = color.gold, cut = rim, gap = 7 }: PlateLook = {},
): string =>
  sheet(box(w, h, r, corner, 5), tint, rim) + (gap ? line(box(w, h, r, corner, 5 + gap), cut, 1.5, 0.6) : '');

export const titlePlate = (w = 360, h = 84): string =>
  svg(w, h, [
    plate(w, h, ramp('v', color.saddle, color.umber), { r: 20, corner: 'plaque' }),
    bothEnds(w, line(curl(44, h / 2, 10), color.lamp, 3) + fill(disc(66, h / 2, 3) + disc(76, h / 2, 2), color.lamp)),
  ]);

export const buttons = {
  primary: [color.cinnabar, color.gold, color.lamp],
  secondary: [color.tide, color.gold, color.gold],
  danger: [color.oxblood, dye.red[0], dye.red[0]],
  disabled: [mix(color.slate, color.night, 0.6), color.slate, color.slate],
};

export const button = (kind: keyof typeof buttons = 'primary', w = 240, h = 84): string => {
  const [tint, rim, cut] = buttons[kind];
  const holes = [-11, 0, 11].map((y) => disc(25, h / 2 + y, y ? 2 : 3)).join('');
  return svg(w, h, [
    plate(w, h, ramp('v', tint, mix(tint, color.line, 0.3)), { r: 16, rim, cut }),
    bothEnds(w, fill(holes, cut)),
  ]);
};

/** Round leather button with a ring of holes; an icon makes it a close, back or entry button. */
export const roundButton = (d = 88, name?: IconName): string => {
  const r = d / 2;
  const hole = (i: number) => {
    const [x, y] = polar(r, r, r - 11, i / 16);
    return disc(x, y, 1.8);
  };
  return svg(d, d, [
    sheet(disc(r, r, r - 5), ramp('r', color.saddle, color.umber)),
    fill(times(16, hole).join(''), color.lamp, 0.8),
    sheet(disc(r, r, r - 18), ramp('r', color.tide, color.night), color.hide),
    name ? at(d * 0.19, d * 0.19, icon(name, d * 0.62)) : '',
  ]);
};

export const tabs = {
  normal: [color.dusk, color.gold, color.gold],
  selected: [color.paper, color.gold, color.hide],
  locked: [mix(color.slate, color.night, 0.8), color.slate, color.slate],
};

export const tab = (state: keyof typeof tabs = 'normal', w = 168, h = 76): string => {
  const [tint, rim, cut] = tabs[state];
  return svg(w, h, [
    plate(w, h, tint, { rim, cut }),
    state === 'locked' ? at(w - 46, h / 2 - 16, icon('lock', 32)) : '',
  ]);
};

/** List row; a lit one is the row in hand or the player's own. */
export const row = (lit = false, w = 704, h = 104): string =>
  svg(
    w,
    h,
    lit
      ? plate(w, h, color.paper, { cut: color.hide })
      : plate(w, h, ramp('v', color.dusk, mix(color.dusk, color.night, 0.5)), { rim: color.tide, cut: color.slate }),
  );
