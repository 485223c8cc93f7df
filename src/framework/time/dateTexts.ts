/**
 * Dates and times in the words of the chosen language.
 *
 * @namespace global
 */

import { fixedDigit } from '../helpers/texts.ts';
import { i18n } from '../i18n.ts';
import { str_s } from '../strings.ts';
import { clockFields, dateFields } from './dates.ts';

/** Hours, minutes and seconds of an instant in two digits. */
const digits = (ms: number): string[] => clockFields(ms).map((field) => fixedDigit(field, 2));

/** 4月1日 */
export const timedate2 = (ms: number): string => str_s(i18n.DATE_6, ...dateFields(ms).slice(1));

/** 2021年4月1日 10时00分 */
export const time2minute5 = (ms: number): string => str_s(i18n.DATE_2, ...dateFields(ms), ...digits(ms).slice(0, 2));

/** 4月1日 10时00分 */
export const time2minute7 = (ms: number): string =>
  str_s(i18n.DATE_4, ...dateFields(ms).slice(1), ...digits(ms).slice(0, 2));

/** 2021年4月1日 */
export const time2minute8 = (ms: number): string => str_s(i18n.DATE_3, ...dateFields(ms));

/** 2021年4月 */
export const time2minute9 = (ms: number): string => str_s(i18n.DATE_8, ...dateFields(ms).slice(0, 2));

/** 4月1日10时 */
export const time2hour = (ms: number): string => str_s(i18n.DATE_5, ...dateFields(ms).slice(1), digits(ms)[0]);

/** 4月1日 10:00:00, of a date. */
export const time2second3 = (date: Date): string =>
  str_s(i18n.DATE_7, ...dateFields(date.getTime()).slice(1), ...digits(date.getTime()));

/** 1分30秒, of seconds. */
export const time2second2 = (seconds: number): string =>
  str_s(i18n.TIME_1, Math.trunc(seconds / 60), seconds < 60 ? seconds : Math.trunc(seconds % 60));
