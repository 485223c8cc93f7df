/** Giving and taking items. Items of one kind share a bag record; heroes and equipment come one to a record. */
import type { BagRecord, PlayerDocument } from './document.ts';

export type ItemPair = [id: number, count: number];

/** code of a reply whose detail says which item is short */
const ITEM_SHORT = 4012;

export function countOf({ inventory }: PlayerDocument, cid: number): number {
  return Object.values(inventory).reduce((sum, item) => (item.cid === cid ? sum + item.cnt : sum), 0);
}

export function grant(document: PlayerDocument, items: readonly ItemPair[]): void {
  for (const [cid, count] of items) {
    const held = Object.values(document.inventory).find((item) => item.cid === cid && item.level === undefined);
    if (held) held.cnt += count;
    else addRecord(document, { cid, cnt: count });
  }
}

/** Gives the record the next free instance id. */
export function addRecord({ inventory }: PlayerDocument, record: BagRecord): string {
  const sid = String(Math.max(0, ...Object.keys(inventory).map(Number)) + 1);
  inventory[sid] = record;
  return sid;
}

/** Takes all of it, or nothing and says what is missing. */
export function spend(document: PlayerDocument, items: readonly ItemPair[]): Record<string, unknown> | undefined {
  const short = items.find(([cid, count]) => countOf(document, cid) < count);
  if (short) return { code: ITEM_SHORT, detail: short };
  for (const [cid, count] of items) take(document, cid, count);
  return undefined;
}

function take({ inventory }: PlayerDocument, cid: number, count: number): void {
  let left = count;
  for (const [sid, item] of Object.entries(inventory)) {
    if (item.cid !== cid || left === 0) continue;
    const taken = Math.min(left, item.cnt);
    left -= taken;
    if (taken === item.cnt) delete inventory[sid];
    else item.cnt -= taken;
  }
}
