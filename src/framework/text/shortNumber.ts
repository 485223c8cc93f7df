/** @namespace util */

import { exact } from '../helpers/numbers.ts';
import { getCStr } from '../lookups.ts';
import { type LanguageCode, pub } from '../pub.ts';

const COUNTS_IN_TEN_THOUSANDS: readonly LanguageCode[] = ['default', 'zh_cn', 'zh_os', 'zh_tw'];

/** An amount cut to its leading digits and a unit, once it is large: 19万, 19K. */
export function num2str(value: number, floor = false): string {
  const amount = floor ? Math.floor(exact(value)) : exact(value);
  const cut = (size: number, unit: string) => Math.floor(amount / size) + unit;
  if (COUNTS_IN_TEN_THOUSANDS.includes(pub.language)) {
    if (amount > 999_999_999) return cut(1e8, getCStr('lbBillion', '亿'));
    if (amount > 99_999) return cut(1e4, getCStr('lbTenThousand', '万'));
  } else {
    if (amount > 9_999_999_999) return cut(1e9, 'B');
    if (amount > 9_999_999) return cut(1e6, 'M');
    if (amount > 9999) return cut(1000, 'K');
  }
  return String(amount);
}
