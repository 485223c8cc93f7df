/**
 * Durations in milliseconds as texts. A second that has begun counts as a whole one, so that a countdown ends at zero.
 *
 * @namespace global
 */

import { fixedDigit } from '../helpers/texts.ts';
import { i18n } from '../i18n.ts';
import { pub } from '../pub.ts';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;
const WEEK = 604800;

/** HH:MM:SS with at most 99 hours, 999 with `mode` true or 1, any number with "all". */
export function duration2hhmmss(ms: number, mode?: boolean | 1 | 'all'): string {
  const { hours, minutes, seconds } = split(ms);
  if (mode === 'all') return clockText(hours, minutes, seconds);
  return clockText(Math.min(hours, mode ? 999 : 99), minutes, seconds);
}

export function duration2hhmmss2(ms: number): string {
  return duration2hhmmss(ms, true);
}

/** HH:MM, never less than a minute. */
export function duration2hhmm(ms: number): string {
  const { hours, minutes } = split(ms);
  return clockText(Math.min(hours, 99), hours ? minutes : Math.max(minutes, 1));
}

/** MM:SS with at most 99 minutes. */
export function duration2mmss(ms: number): string {
  const { hours, minutes, seconds } = split(ms);
  return clockText(Math.min(hours * 60 + minutes, 99), seconds);
}

/** MM:SS:CC with hundredths, which are rounded up in place of the seconds. */
export function duration2mmssms(ms: number): string {
  const hundredths = Math.ceil(ms / 10);
  const seconds = Math.floor(hundredths / 100);
  return clockText(Math.min(Math.floor(seconds / 60), 99), seconds % 60, hundredths % 100);
}

/** The two largest units that are not zero, or all of them: 1天1小时. */
export function duration2dhms(ms: number, all = false): string {
  const { hours, minutes, seconds } = split(ms);
  const texts = [Math.floor(hours / 24), hours % 24, minutes, seconds]
    .map((count, unit) => (count ? count + i18n.DURATIONS_2[unit] : ''))
    .filter(Boolean);
  return texts.slice(0, all ? undefined : 2).join(pub.language === 'en' ? ' ' : '');
}

/** The largest unit alone, rounded down; `below` for less than a minute. */
export function duration2wdhm(ms: number, weekCap = false, below = i18n.DURATION_1): string {
  const seconds = Math.ceil(ms / 1000);
  if (weekCap && seconds > WEEK) return i18n.DURATION_MORE_THAN_WEEK;
  const sizes = [WEEK, DAY, HOUR, MINUTE];
  const unit = sizes.findIndex((size) => seconds >= size);
  if (unit < 0) return below;
  const count = Math.floor(seconds / sizes[unit]);
  const name = i18n.DURATIONS_1[unit];
  return count + (pub.language === 'en' && count === 1 ? name.replace(/s$/, '') : name);
}

/** The largest unit alone, rounded up. */
export function duration2text(ms: number): string {
  const seconds = Math.ceil(ms / 1000);
  const sizes = [DAY, HOUR, MINUTE, 1];
  const unit = sizes.findIndex((size) => seconds >= size || size === 1);
  return Math.ceil(seconds / sizes[unit]) + i18n.DURATIONS_2[unit];
}

/** Whole days, rounded up. */
export function duration2day(ms: number): number {
  return Math.ceil(ms / (DAY * 1000));
}

/** Fields of a clock, two digits each. */
export function clockText(...fields: number[]): string {
  return fields.map((field) => fixedDigit(field, 2)).join(':');
}

function split(ms: number): { hours: number; minutes: number; seconds: number } {
  const total = Math.ceil(ms / 1000);
  return { hours: Math.floor(total / HOUR), minutes: Math.floor((total % HOUR) / MINUTE), seconds: total % MINUTE };
}
