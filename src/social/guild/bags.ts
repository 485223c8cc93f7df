/** What lies in the lucky bags, and between which numbers each begins. Client and server read it here. */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import type { GuessBag } from './records.ts';

/** By the number of the bag, from 1; the last entry holds for all others. */
function entryOf<T>(list: readonly T[], bag: number): T | undefined {
  return list[bag - 1] ?? list.at(-1);
}

export const rangeOf = (bag: number): GuessBag['range'] =>
  entryOf(getConst<readonly GuessBag['range'][]>('CORPS_PACKET_RANGE', []), bag) ?? [0, 0];

/** Whoever has found the number gets more. */
export function bagReward(level: number, bags: readonly GuessBag[], bag: number, userId: string) {
  const [finder, , result] = bags[bag - 1]?.log.at(-1) ?? [];
  const isOwn = finder === userId && result === 0;
  const factor = entryOf(getConst<readonly number[]>('CORPS_PACKET_PLUS', []), bag) ?? 1;
  const times = factor * (isOwn ? getConst('CORPS_PACKET_WIN', 1) : 1);
  const items = table.get('corps', level, null)?.bagReward ?? [];
  return { isOwn, reward: items.map(([id, count]): ItemCount => [id, Math.floor(count * times)]) };
}
