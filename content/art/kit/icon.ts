/** Draws an icon from its layers. */
import { iconArt } from './icon-art.ts';
import { expand, fill, line, ramp, svg } from './pens.ts';
import { color, type Dye, dye } from './tints.ts';

export type IconName = keyof typeof iconArt;

/** What lies below all sheets, and what lies in its turn; a cast gives all of it one dye. */
const layer = (text: string, cast?: Dye): [rim: string, sheet: string] => {
  const [, pen, name, path] = /^([-.=]?)(\w*) (.*)$/.exec(text) ?? [];
  const d = expand(path);
  const [lit, deep] = dye[cast ?? (name as Dye)] ?? [];
  if (pen === '=') return ['', line(d, color.line, 2.5)];
  if (pen === '.') return ['', fill(d, name === 'ink' ? deep : lit)];
  if (pen === '-') return [line(d, color.gold, 14), line(d, color.line, 11) + line(d, lit, 5.5)];
  return [line(d, color.gold, 6), fill(d, ramp('r', lit, deep)) + line(d, color.line, 3)];
};

/** All rims lie below all sheets, so that one gilt edge runs round the whole icon. */
export const icon = (name: IconName, size = 64, cast?: Dye): string => {
  const layers = iconArt[name].split('|').map((text) => layer(text, cast));
  return svg(
    size,
    size,
    [0, 1].map((k) => layers.map((l) => l[k])),
    '-4 -4 72 72',
  );
};

export const icons = Object.keys(iconArt) as IconName[];

/** What heroes wear; in iron it is not there yet. */
export const worn = ['weapon', 'helmet', 'armour', 'belt', 'boots', 'ring'] as const satisfies IconName[];
