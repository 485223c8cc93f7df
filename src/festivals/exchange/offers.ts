import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ExchangeRow } from './records.ts';

/** What an activity exchanges, with what is used up below the rest. */
export function exchangesOf(activity: number): ExchangeRow[] {
  const made = kuser.remote.fetch<string>(`activity.${activity}.record.claim`, {}) as Record<string, number>;
  const isGone = ({ id, times }: ExchangeRow) => Number((made[id] ?? 0) >= times);
  const offers = Object.values(table.getGroup('actExchangeHero', activity) ?? {});
  return offers.sort((a, b) => isGone(a) - isGone(b) || a.id - b.id);
}
