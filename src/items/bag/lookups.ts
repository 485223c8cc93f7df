/** @namespace inventory */
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import type { ItemRow } from '#ui/rows/items';

const NOT_USABLE = 3;

/** Whether it can be used now. */
export function isUsable({ cdata }: { cdata?: ItemRow | null }, now = getServerTime()): boolean {
  if (!cdata?.usage || cdata.usage === NOT_USABLE) return false;
  const [begin, end] = cdata.openTime ?? [];
  return !(begin && now < Date.parse(begin)) && !(end && now > Date.parse(end));
}

export function getCid(sid: string | number): number | undefined {
  return kuser.inventory.getItem(sid)?.cid;
}

/** The first form of the hero. */
export function getOrginCid(sid: string | number): number | undefined {
  const record = kuser.inventory.getItem(sid);
  return record?.cdata?.orginID || record?.cid;
}

/** Of all that he has of the item, the one at this place; -1 is the newest. */
export function getSid(cid: number, index = 0): string | undefined {
  return kuser.inventory.getItemClass(cid).sidList.at(index);
}
