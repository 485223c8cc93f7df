/**
 * Numbers as the player reads them. `num2str` (framework/text/shortNumber.ts) is the one for most counters and prices.
 *
 * @namespace util
 */

import { exact } from '#framework/helpers/numbers';
import { getCStr } from '#framework/lookups';
import { type LanguageCode, pub } from '#framework/pub';

/** Traditional Chinese counts in thousands here. */
const COUNTS_IN_TEN_THOUSANDS: readonly LanguageCode[] = ['default', 'zh_cn', 'zh_os'];

/** A large amount with a unit: from ten millions on, with two decimals unless `floor` cuts them off. */
export function itoa(value: number, floor = false): string {
  const amount = exact(value);
  if (amount < 10_000_000) return String(floor ? Math.floor(amount) : amount);
  const isChinese = COUNTS_IN_TEN_THOUSANDS.includes(pub.language);
  const units = amount / (isChinese ? 10_000 : 1000);
  const isWhole = Number.isInteger(units);
  const unit = isChinese ? getCStr('lbTenThousand', '万') : isWhole && !floor ? 'k' : 'K';
  return (floor ? Math.floor(units) : isWhole ? units : units.toFixed(2)) + unit;
}

/** With Chinese units in all languages. */
export function formatTp(value: number): string {
  if (value < 1e4) return String(value);
  if (value < 1e5) return `${Math.floor(value / 1000) / 10}万`;
  return value < 1e9 ? `${Math.floor(value / 1e4)}万` : `${Math.floor(value / 1e8)}亿`;
}

export function toFixLengthNums(value: number, length: number, pad = '0'): string {
  return String(value).padStart(length, pad);
}

/** Whole numbers stay without decimals. */
export function toFix(value: number, digits: number): string {
  const shown = exact(value);
  return Number.isInteger(shown) ? String(shown) : shown.toFixed(digits);
}

/** Rounded to two decimals. */
export function getProperty(value: number): number {
  return Math.round(exact(value * 100)) / 100;
}

/** Rounded to one decimal. */
export function getPropertyOne(value: number): number {
  return Math.round(exact(value * 10)) / 10;
}
