/** What `{0@format}` makes of a value. */
import type { StyledText } from '#engine/text/label';
import { toStr } from '../helpers/conversions.ts';
import { table } from '../table.ts';
import { time2minute2 } from '../time/dates.ts';
import { itemName, itemQuality } from './itemName.ts';
import { qualityStyle } from './quality.ts';

export type Format = (value: unknown) => string | StyledText;

/** Those that need no table but "font". */
export const plainFormats: Readonly<Record<string, Format>> = {
  string: toStr,
  hhmm: (time) => time2minute2(Number(time)),
  /** "word,quality,kind" */
  colorQ(value) {
    // "a,b,3,1" gives the word "a,b", quality 3 and kind 1, hence font 130.
    const [text, quality, kind] = splitEnd(toStr(value), ',', 3);
    return { text, style: qualityStyle(Number(quality), Number(kind)) };
  },
  /** "word&&colour" */
  color(value) {
    // Number takes "0xff0000" as well as decimal digits, but makes NaN of "#ff0000".
    const [text, textColor] = splitEnd(toStr(value), '&&', 2);
    return { text, style: { textColor: Number(textColor) } };
  },
};

export const formats: Readonly<Record<string, Format>> = {
  ...plainFormats,
  item: itemName,
  // Without a kind the dark ground counts: quality 3 takes font 130, and 230 in `itemQ2`.
  itemQ1: (item) => ({ text: itemName(item), style: qualityStyle(itemQuality(item)) }),
  itemQ2: (item) => ({ text: itemName(item), style: qualityStyle(itemQuality(item), 2) }),
  quest(value) {
    const { tb, id } = value as { tb?: string; id: number };
    // The null keeps `get` from throwing; a missing row and an empty `desc` both end as "?".
    return (tb && table.get<{ desc: string }>(tb, id, null)?.desc) || '?';
  },
};

/** So many parts; the word in front may hold the separator itself. */
function splitEnd(text: string, separator: string, count: number): string[] {
  const parts = text.split(separator);
  // With count 3, "a,b,3,1" has 4 parts, so 4 - 3 + 1 = 2 go to the word. At least one is taken,
  // so a lone "a" is the word and the other places stay undefined.
  const word = parts.splice(0, Math.max(1, parts.length - count + 1));
  return [word.join(separator), ...parts];
}
