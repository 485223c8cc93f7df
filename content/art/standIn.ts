/** A plate with a name, for a picture that nobody has drawn yet. */
import { plate } from './kit/frames.ts';
import { svg } from './kit/pens.ts';
import { color } from './kit/tints.ts';

/** Names are long and have few places to break, so they are cut into lines of equal length. */
const linesOf = (name: string): string[] => name.replace(/_(png|jpg)$/, '').match(/.{1,11}/g) ?? [];

export const drawStandIn = (name: string): string => {
  const [w, h] = name.endsWith('_jpg') ? [400, 260] : [120, 120];
  const lines = linesOf(name);
  const words = lines.map(
    (line, i) =>
      `<text x="${w / 2}" y="${h / 2 + 6 + (i - (lines.length - 1) / 2) * 20}" font-size="15" text-anchor="middle" font-family="Noto Serif SC" fill="${color.lamp}">${line}</text>`,
  );
  return svg(w, h, [plate(w, h, color.night, { rim: color.hide, cut: color.tide }), words]);
};
