/**
 * Breaks English labels, whose words are long. Chinese texts stay as they are.
 *
 * @namespace kui
 */
import type { Label } from '#engine/text/label';
import { measureText } from '#engine/text/measure';
import { pub } from '#framework/pub';

/** In English each separator ends a line. */
export function changeStrByWords(text: string, separator: string): string {
  return pub.language === pub.Language.en ? text.split(separator).join(`${separator}\n`) : text;
}

/** Spreads the words of a name over so many lines, filling them from the end, each at least `minWidth` wide. */
export function changeStr2Lines(label: Label, text: string, lines: number, minWidth: number): string {
  const words = text.split(' ');
  if (words.length < 2) return text;
  const { fontFamily, size, bold, italic } = label;
  const widthOf = (words: string) => measureText(words, { fontFamily, size, bold, italic });
  const lineWidth = Math.max(widthOf(text) / lines, minWidth);

  const broken: string[][] = [[]];
  let filled = 0;
  for (const word of words.reverse()) {
    const width = widthOf(word);
    if (broken[0].length && broken.length < lines && filled + width > lineWidth) {
      broken.unshift([]);
      filled = 0;
    }
    broken[0].unshift(word);
    filled += width;
  }
  return broken.map((line) => line.map((word) => `${word} `).join('')).join('\n');
}
