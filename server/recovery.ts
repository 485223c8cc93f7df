/**
 * Points that come back one by one, up to a maximum. The client counts them by itself (`com.TimedCounter`), so whatever
 * reads or spends them asks here first:
 *
 *     const prestige = recover(document, itemIds.ITEM_PERSTIGE, now);   // so many there are now
 *     const short = spendPoints(document, itemIds.LOOKFOR, 1, now);     // the reply when there are too few
 */
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { BATTLE_COUNT, FREE_COUNT } from '#modes/revolt/records';
import { countOf, grant, spend } from './bag.ts';
import { privilegesOf } from './privileges.ts';

export interface Recovery {
  /** of one point, in seconds */
  interval(): number;
  most(document: PlayerDocument, now: number): number;
}

const recoveries = new Map<number, Recovery>([
  [
    itemIds.ITEM_PERSTIGE,
    {
      interval: () => getConst('FAME_INTERVAL', 60),
      most: (document, now) => privilegesOf(document, now)('fame') ?? 0,
    },
  ],
  [BATTLE_COUNT, { interval: () => getConst('REVOLT_TIME', 1), most: () => getConst(FREE_COUNT, 0) }],
  [itemIds.LOOKFOR, { interval: () => getConst('lookforTime', 3600), most: () => getConst('lookforCount', 5) }],
]);

/** Points of a feature that knows itself when they come. */
export const recovers = (id: number, recovery: Recovery): unknown => recoveries.set(id, recovery);

const timerOf = (id: number) => `itemRecovery_${id}`;

/** Brings the points up to now, and says how many there are. The timer holds when the next one comes. */
export function recover(document: PlayerDocument, id: number, now: number): number {
  const count = countOf(document, id);
  const recovery = recoveries.get(id);
  if (!recovery) return count;
  const most = recovery.most(document, now);
  const next = document.timer[timerOf(id)] ?? 0;
  if (now <= next || count >= most) return count;
  const interval = recovery.interval() * 1000;
  const points = Math.ceil((now - next) / interval);
  const gained = Math.min(points, most - count);
  grant(document, [[id, gained]]);
  document.timer[timerOf(id)] = next + points * interval;
  return count + gained;
}

/** From a full store the first point is on its way now. */
export function spendPoints(
  document: PlayerDocument,
  id: number,
  count: number,
  now: number,
): ReturnType<typeof spend> {
  const held = recover(document, id, now);
  const short = spend(document, [[id, count]]);
  const recovery = recoveries.get(id);
  if (short || !recovery) return short;
  const most = recovery.most(document, now);
  if (held >= most && held - count < most) document.timer[timerOf(id)] = now + recovery.interval() * 1000;
  return short;
}
