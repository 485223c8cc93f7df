/** Which banners come first, and which ones nobody waits for. */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { Announcement } from './records.ts';

const VIP = 'BroadVip';

const usualLevel = (): number => getConst('NOTICE_DEF_LEVEL', 6);

const levelOf = (key: string): number | undefined => table.get('str', key, null)?.level;

export const isPlayer = (value: unknown): boolean =>
  value === kuser.remote.fetch('userId', '') || value === kuser.remote.fetch('nickName', '');

function urgency([key, about]: readonly [string, ...unknown[]]): number {
  return isPlayer(about) ? 0 : levelOf(key) || usualLevel();
}

/** Texts as they stand, then what tells of the player himself. */
export function byUrgency(one: Announcement, other: Announcement): number {
  if (typeof one === 'string' || typeof other === 'string') {
    return Number(typeof one !== 'string') - Number(typeof other !== 'string');
  }
  if (one[0] === VIP && other[0] === VIP) return Number(one[2]) - Number(other[2]);
  return urgency(one) - urgency(other);
}

function canWait(entry: Announcement): boolean {
  if (typeof entry === 'string') return false;
  const [key, about] = entry;
  const level = levelOf(key);
  return level ? level >= usualLevel() : !isPlayer(about);
}

/** From the first one on that can wait, only so many are kept. */
export function trimmed(queue: Announcement[]): Announcement[] {
  const most = getConst('NOTICE_MAXNUM', 5);
  const first = queue.length > most ? queue.findIndex(canWait) : -1;
  return first < 0 ? queue : queue.slice(0, first + most);
}
