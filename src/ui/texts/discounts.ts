/**
 * Discounts: texts and badges. A rate of 0.85 leaves 85 percent to pay.
 *
 * @namespace util
 */
import { exact } from '#framework/helpers/numbers';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';

/** English tells what is off (15), all others the tenths that are paid (8.5). */
export function getDiscount(rate: number): string {
  const percent = Math.round(exact(rate * 1000)) / 10;
  const shown = pub.language === 'en' ? exact(100 - percent) : Math.round(exact(rate * 100)) / 10;
  return str('lbNewYearAgio1', shown);
}

/** 0.85 has the badge of 8.5 tenths; a full price has none. */
export function getDisscountLabel(rate: number): string | undefined {
  return getAgio(String(exact(rate)).slice(2, 4));
}

/** The badge of one or two digits. */
export function getAgio(digits: ArrayLike<string | number> | null | undefined): string | undefined {
  return digits?.length ? `label_discount_${digits[0]}_${digits[1] ?? 0}_png` : undefined;
}
