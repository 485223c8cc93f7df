/** Words as pictures: titles, stamps and labels that no text element could set as well. */

import { roundButton } from './kit/frames.ts';
import { type IconName, icon } from './kit/icon.ts';
import { ribbon } from './kit/marks.ts';
import { at, type Drawing, disc, fill, line, mix, ramp, svg } from './kit/pens.ts';
import { color, type Dye } from './kit/tints.ts';

/** How words look: `title` over scenery, `plain` on paper, `stamp` for what is done, or on a ribbon of a dye. */
export type Look = 'title' | 'plain' | 'stamp' | Dye;

export interface Words {
  /** in Chinese; the texts of a language translate it */
  text: string;
  look: Look;
  /** height of the letters */
  size?: number;
  /** with the words below it */
  icon?: IconName;
  /** the icon stands in a round frame */
  framed?: boolean;
}

export const words = (text: string, look: Look = 'title', size?: number): Words => ({ text, look, size });

/** A button of the main screens. */
export const entry = (icon: IconName, text: string): Words => ({ text, look: 'title', size: 22, icon, framed: true });

/** A tab of the bottom bar. */
export const mainTab = (icon: IconName, text: string): Words => ({ text, look: 'title', size: 26, icon });

/** The title face; the build brings the font. */
const letters = (text: string, size: number, x: number, y: number, more: string): string =>
  `<text x="${x}" y="${y}" font-size="${size}" font-family="Noto Serif SC" font-weight="700" text-anchor="middle" ${more}>${text.replace(/[<&]/g, (c) => `&#${c.charCodeAt(0)};`)}</text>`;

/** Chinese letters are as wide as they are high, most others about half as wide. */
const widthOf = (text: string, size: number): number =>
  [...text].reduce((sum, letter) => sum + size * (letter > '\u2e80' ? 1 : /[mw]/i.test(letter) ? 0.95 : 0.6), 0);

/** Letters with a gilt edge round a dark one. */
const edged = (text: string, size: number, x: number, y: number): Drawing => [
  letters(text, size, x, y, `stroke="${color.gold}" stroke-width="${size * 0.2}" fill="${color.gold}"`),
  letters(text, size, x, y, `stroke="${color.line}" stroke-width="${size * 0.13}" fill="${color.line}"`),
  letters(text, size, x, y, `fill="${ramp('v', color.paper, color.lamp)}"`),
];

/** Letters of a bitmap font, in the middle of their picture: with a dark contour, or plain ones to measure by. */
export const drawLetters = (text: string, size: number, tints: readonly [string, string] | 'plain'): string => {
  const [w, h] = [Math.ceil(size * (text.length + 1)), Math.ceil(size * 1.3)];
  const set = (more: string) => letters(text, size, w / 2, size, more);
  if (tints === 'plain') return svg(w, h, set(`fill="${color.line}"`));
  return svg(w, h, [
    set(`stroke="${color.line}" stroke-width="${size / 5}" fill="${color.line}"`),
    set(`fill="${ramp('v', ...tints)}"`),
  ]);
};

const stamp = (text: string, size: number): string => {
  const [w, h] = [widthOf(text, size) + size, size * 1.8];
  const frame = `M6 6H${w - 6}V${h - 6}H6Z`;
  const tint = mix(color.cinnabar, color.lamp, 0.15);
  const face = [line(frame, tint, 4), letters(text, size, w / 2, h / 2 + size * 0.36, `fill="${tint}"`)];
  const lean = Math.ceil(w * 0.14);
  return svg(w + 8, h + lean, `<g transform="translate(0 ${lean}) rotate(-8)">${face.join('')}</g>`);
};

/** 100 x 120 whatever it says, so that buttons stand in line. */
const drawEntry = (text: string, name: IconName, most: number, framed = false): string => {
  const size = Math.min(most, (most * 94) / widthOf(text, most)); // their edges are drawn outwards
  return svg(100, 120, [
    framed ? at(6, 0, roundButton(88, name)) : at(10, 0, icon(name, 80)),
    letters(text, size, 50, 105, `stroke="${color.line}" stroke-width="5" fill="${color.line}"`),
    letters(text, size, 50, 105, `fill="${color.paper}"`),
  ]);
};

export const drawWords = ({ text, look, size = 40, icon, framed }: Words): string => {
  if (icon) return drawEntry(text, icon, size, framed);
  const width = Math.ceil(widthOf(text, size));
  if (look === 'stamp') return stamp(text, size);
  if (look === 'plain')
    return svg(width + 8, size * 1.4, letters(text, size, width / 2 + 4, size, `fill="${color.umber}"`));
  if (look === 'title') return svg(width + size / 2, size * 1.5, edged(text, size, width / 2 + size / 4, size * 1.1));
  // the holes and the forked ends of a ribbon stay clear
  const [w, h] = [width + 76, size * 2];
  const ink = look === 'gold' || look === 'pale' || look === 'lamp' ? color.umber : color.paper;
  return svg(w, h, [ribbon(look, w, h), letters(text, size, w / 2, h / 2 + size * 0.36, `fill="${ink}"`)]);
};

/** The game's name as the bowl of the Dipper, its handle of stars running off to the right: 560 x 400. */
export const logo = (): string => {
  const stars = [
    [296, -44],
    [356, -104],
    [436, -120],
  ];
  const halo = (x: number, y: number) =>
    fill(disc(x, y, 20), ramp('g', `${color.lamp}AA`, `${color.lamp}00`)) + fill(disc(x, y, 8), color.lamp);
  const letter = (text: string, i: number) => {
    const [x, y] = [(i % 2) * 172, Math.floor(i / 2) * 172 + 56];
    return [
      letters(text, 156, x, y, `fill="${color.gold}" stroke="${color.gold}" stroke-width="20"`),
      letters(text, 156, x, y, `fill="${color.line}" stroke="${color.line}" stroke-width="14"`),
      letters(text, 156, x, y, `fill="${color.lamp}"`),
    ];
  };
  return svg(
    560,
    400,
    at(94, 148, [
      line(`M0 0H172V172H0ZM172 0L${stars.map((star) => star.join(' ')).join('L')}`, color.gold, 3),
      stars.map(([x, y]) => halo(x, y)),
      [...'砚海星图'].map(letter),
    ]),
  );
};
