/** Lights of precious things. They stay in their own cell, and in the gap round it. */
import { box, shape, veil } from '../scenes/paint.ts';
import { core, ember, frost, out, spark, swell, violet } from './light.ts';

/** half of what a cell's rim leaves free, and of the rim itself; frames of stars are shown 1.14 times as large */
const INSIDE = 58;
const RIM = 59;

const rim = (colour: string, width: number, more: string) =>
  box(-RIM, -RIM, 2 * RIM, 2 * RIM, 'none', `rx="10" stroke="${colour}" stroke-width="${width}" ${more}`);

/** Two lights run round the rim, one after the other: half a round leads back to the beginning. */
const running = (t: number, colour: string): string => {
  const half = 4 * RIM;
  const trail = (length: number) =>
    `stroke-linecap="round" stroke-dasharray="${length} ${half - length}" stroke-dashoffset="${length - t * half}"`;
  return (
    rim(colour, 3, 'opacity=".55"') +
    veil(0.5, rim(colour, 9, trail(96))) +
    rim(colour, 6, trail(64)) +
    rim(core, 3.5, trail(30))
  );
};

/** A gleam crosses the picture, and the crest above it sparkles. Then there is a pause. */
const gleaming = (t: number, strength: number): string => {
  const way = Math.min(1, t / 0.45);
  const x = -150 + 300 * out(way);
  const band = (width: number, opacity: number) =>
    shape(`M${x - width + 34} -70h${width * 2}l-68 140h${-width * 2}Z`, core, `fill-opacity="${opacity}"`);
  return (
    `<clipPath id="cell"><rect x="${-INSIDE}" y="${-INSIDE}" width="${2 * INSIDE}" height="${2 * INSIDE}" rx="10"/></clipPath>` +
    `<g clip-path="url(#cell)">${way < 1 ? veil(strength, band(26, 0.25) + band(12, 0.4)) : ''}</g>` +
    (t > 0.35 ? spark('0 -66', 22 * strength * swell((t - 0.35) / 0.65)) : '')
  );
};

export const cells: Record<string, (t: number) => string> = {
  rimFrost: (t) => running(t, frost),
  rimViolet: (t) => running(t, violet),
  rimGold: (t) => running(t, '#ffd27a'),
  rimEmber: (t) => running(t, ember),
  gleam: (t) => gleaming(t, 0.7),
  brightGleam: (t) => gleaming(t, 1),
};
