import { fixedDigit } from '#framework/helpers/texts';

/** Names of pictures with two digits: `numbered('Kuang-', 0, 9)` is "Kuang-00_png" to "Kuang-09_png". */
export function numbered(name: string, first: number, last: number): string[] {
  return Array.from({ length: last - first + 1 }, (_, i) => `${name}${fixedDigit(first + i, 2)}_png`);
}
