/** @namespace util */

import { type LanguageCode, pub } from '#framework/pub';
import { duration2dhms, duration2hhmmss, duration2hhmmss2 } from '#framework/time/durations';

const FORMATS: Partial<Record<LanguageCode, (ms: number) => string>> = {
  zh_cn: duration2dhms,
  en: duration2hhmmss2,
  korea: duration2hhmmss2,
};

/** The time that an activity has left. */
export function duration2ActShow(ms: number): string {
  return (FORMATS[pub.language] ?? duration2hhmmss)(ms);
}
