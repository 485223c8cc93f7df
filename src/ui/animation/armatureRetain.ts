/**
 * Counts who still needs a skeleton, for whoever wants to free those that nobody does before the scene ends.
 *
 * @namespace kstd
 */
import { resources } from '#engine/resources/resources';
import { error } from '#framework/log';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { dbFactory } from './dbFactory.ts';
import { resourcesOf } from './skeletonNames.ts';

interface Retained {
  /** may fall below 0 */
  retain: number;
  /** server time of the last `addArmtrueRetain` */
  lastTime: number;
}

const KEPT = 2 * OneMinute;

/** By skeleton name. */
export const armtrueCache = new Map<string, Retained>();

export function addArmtrueRetain(name: string): void {
  const retain = (armtrueCache.get(name)?.retain ?? 0) + 1;
  armtrueCache.set(name, { retain, lastTime: getServerTime() });
}

export function removeArmtrueRetain(name: string): void {
  const record = armtrueCache.get(name);
  if (record) record.retain--;
  else error('错误删除骨骼动画引用:', name);
}

/** Frees what nobody needs and nobody has asked for in the last two minutes. */
export function clearArmtrueCache(): void {
  const now = getServerTime();
  for (const [name, { retain, lastTime }] of armtrueCache) {
    if (retain > 0 || now - lastTime <= KEPT) continue;
    dbFactory.remove(name);
    for (const resource of resourcesOf(name)) resources.release(resource);
    armtrueCache.delete(name);
  }
}
