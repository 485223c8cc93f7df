/**
 * When activities run.
 *
 * @namespace campaign
 */
import { OneSecond } from '#framework/time/serverTime';
import type { ActivityRecord } from '../records.ts';

/** What an activity is at a moment, as the client sees it. */
export enum StateEnum {
  /** not asked yet */
  UNKOWN,
  DISABLE,
  ACTIVE,
  SHOW,
}

const NEVER = Number.POSITIVE_INFINITY;

const endOf = (seconds = 0): number => (seconds < 0 ? NEVER : seconds * OneSecond);

/** `next`: when it changes by itself, in server time. */
export function stateAt(
  record: ActivityRecord | undefined,
  now: number,
): { state: StateEnum.DISABLE | StateEnum.ACTIVE | StateEnum.SHOW; next: number } {
  if (!record) return { state: StateEnum.DISABLE, next: NEVER };
  const [begin, show, end] = [(record.b ?? 0) * OneSecond, endOf(record.s ?? record.e), endOf(record.e)];
  if (begin <= now && now < show) return { state: StateEnum.ACTIVE, next: show };
  if (show <= now && now < end) return { state: StateEnum.SHOW, next: end };
  return { state: StateEnum.DISABLE, next: Math.min(...[begin, show, end].filter((time) => time > now)) };
}
