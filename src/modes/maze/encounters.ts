/** Who still waits for the wanderer: pedlars and teachers whom he has met, as long as they have something for him. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import type { EventState } from './records.ts';
import { Encounter } from './rows.ts';

export interface EventRow {
  /** its key among the run's events */
  ts: number;
  type: Encounter;
  /** when he leaves */
  time: number;
  /** row of "mazeEvent" */
  id: number;
  questid?: number | undefined;
}

const isSoldOut = ({ shopId = 0, buy = {} }: EventState): boolean =>
  Object.keys(buy).length >= table.get('mazeShop', shopId).buyCost.length;
const isClaimed = ({ questId }: EventState): boolean => kuser.remote.fetch(`questMaze.${questId}.0`, 0) < 0;

export function openEventsOf(events: Readonly<Record<string, EventState>> = {}): EventRow[] {
  const now = getServerTime();
  return Object.entries(events).flatMap(([ts, event]): EventRow[] => {
    const { id, endTime = 0, questId } = event;
    const { type } = table.get('mazeEvent', id);
    if (type === Encounter.BLESSING || now > endTime) return [];
    if (type === Encounter.SHOP ? isSoldOut(event) : isClaimed(event)) return [];
    return [{ ts: Number(ts), type, time: endTime, id, questid: questId }];
  });
}
