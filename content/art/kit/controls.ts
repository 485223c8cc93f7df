/** Bars, switches, notes and the bands at the ends of the stage. */
import { plate, roundButton } from './frames.ts';
import { icon } from './icon.ts';
import { at, bothEnds, box, curl, disc, fill, line, mix, ramp, sheet, svg, times } from './pens.ts';
import { color, type Dye, dye } from './tints.ts';

export const barTrack = (w = 320, h = 32): string => svg(w, h, sheet(box(w, h, h / 2 - 5, 'round', 5), color.ink));

/** Fill of a track, drawn in the same box; its least width is its height. */
export const barFill = (name: Dye = 'jade', w = 320, h = 32): string => {
  const [lit, deep] = dye[name];
  return svg(w, h, fill(box(w, h, h / 2 - 8, 'round', 8), ramp('v', mix(lit, deep, 0.4), deep)));
};

/** Frame of a boss's life: a medallion for the face, then a groove; its barFill lies at 96, 32 and is up to w - 136 wide, 40 high. */
export const bossBar = (w = 640, h = 104): string =>
  svg(w, h, [
    at(
      48,
      16,
      plate(w - 48, 72, ramp('v', mix(color.cinnabar, color.oxblood, 0.6), color.oxblood), {
        r: 18,
        corner: 'plaque',
        gap: 0,
      }),
    ),
    at(96, 32, barTrack(w - 136, 40)),
    fill([-12, 0, 12].map((y) => disc(w - 24, 52 + y, y ? 2 : 3)).join(''), color.lamp),
    roundButton(h),
  ]);

// Small controls carry a touch area of 72 in their picture

export const knob = (size = 72): string =>
  svg(
    size,
    size,
    [
      sheet(disc(36, 36, 26), ramp('r', ...dye.gold)),
      sheet(disc(36, 36, 11), color.cinnabar, color.line),
      fill(disc(36, 36, 3), color.lamp),
    ],
    '0 0 72 72',
  );

export const slider = (value = 0.6, w = 400, h = 72): string =>
  svg(w, h, [
    at(10, h / 2 - 14, [barTrack(w - 20, 28), barFill('gold', (w - 20) * value, 28)]),
    at((w - h) * value, 0, knob(h)),
  ]);

export const checkBox = (on = false, size = 72): string =>
  svg(size, size, [plate(56, 56, color.ink, { r: 8, gap: 0 }), on ? at(8, 6, icon('check', 42)) : ''], '-8 -8 72 72');

export const toggle = (on = false, w = 128, h = 72): string =>
  svg(w, h, [
    sheet(box(w, h, h / 2 - 12, 'round', 12), on ? ramp('v', ...dye.jade) : color.ink, on ? color.gold : color.slate),
    at(on ? w - h : 0, 0, knob(h)),
  ]);

export const input = (w = 400, h = 76): string => svg(w, h, plate(w, h, color.ink, { r: 10, rim: color.hide, gap: 0 }));

/** Lit bubble; its tail stays at the lower left, or at the lower right. */
export const speechBubble = (w = 280, h = 128, mirrored = false): string => {
  const [right, bottom] = [w - 5, h - 29];
  const bubble = sheet(
    `M23 5H${right - 18}a18 18 0 0 1 18 18V${bottom - 18}a18 18 0 0 1-18 18H70L40 ${h - 5}V${bottom}H23a18 18 0 0 1-18-18V23A18 18 0 0 1 23 5Z`,
    color.paper,
  );
  return svg(w, h, mirrored ? at(w, 0, bubble, -1) : bubble);
};

/** The game shows toasts 1.25 times as large, which the lines allow for. */
const enlarged = (w: number, h: number, draw: (w: number, h: number) => string[]): string =>
  svg(w, h, draw(w * 1.25, h * 1.25), `0 0 ${w * 1.25} ${h * 1.25}`);

/** Low, for notes that come one above the other. */
export const toast = (w = 96, h = 32): string =>
  enlarged(w, h, (width, height) => [
    plate(width, height, color.ink, { r: 11, corner: 'plaque', gap: 0 }),
    bothEnds(width, line(curl(32, height / 2, 6), color.gold, 2)),
  ]);

/** As high as its words. The curls at its ends are apart, and so keep their shape. */
export const toastPlate = (w = 96, h = 68): string =>
  enlarged(w, h, (width, height) => [plate(width, height, color.ink, { r: 20, corner: 'plaque' })]);

export const toastCurl = (w = 24): string =>
  enlarged(w, w, (size) => [line(curl(size / 2, size / 2, 9), color.gold, 3)]);

export const tooltip = (w = 320, h = 160): string =>
  svg(w, h, plate(w, h, color.ink, { corner: 'plaque', rim: color.hide, cut: color.gold }));

/** Shade at the upper end of a scrolling list; flip it for the lower end. */
export const scrollShadow = (w = 704, h = 40): string =>
  svg(w, h, fill(`M0 0H${w}V${h}H0Z`, ramp('v', `${color.ink}E6`, `${color.ink}00`)));

/** Key pattern of whole units, centred in a width. */
const fret = (w: number, u = 4): string => {
  const count = Math.floor(w / (7 * u));
  return times(
    count,
    (i) =>
      `M${(w - count * 7 * u) / 2 + (i * 7 + 1) * u} ${4 * u}v${-4 * u}h${5 * u}v${4 * u}h${-3 * u}v${-2 * u}h${u}`,
  ).join('');
};

/** Leather band with a lit key pattern along its free edge: the head bar hangs, the bottom bar stands. */
const band = (w: number, h: number, top: number, bottom: number, pattern: number): string =>
  svg(w, h, [
    sheet(`M-9 ${top}H${w + 9}V${bottom}H-9Z`, ramp('v', color.saddle, color.umber)),
    at(0, pattern, line(fret(w), color.lamp, 2, 0.75)),
  ]);
/** The key pattern alone, between two gilt lines: the edge of a banner. */
export const hem = (w = 800, h = 36): string =>
  svg(w, h, [
    sheet(`M-9 3H${w + 9}V${h - 3}H-9Z`, ramp('v', color.saddle, color.umber)),
    at(0, (h - 16) / 2, line(fret(w), color.lamp, 2, 0.75)),
  ]);
export const headBar = (w = 800, h = 128): string => band(w, h, -9, h - 5, h - 30);
export const bottomBar = (w = 800, h = 148): string => band(w, h, 5, h + 9, 14);
