/**
 * Lists of awards, which are [item id, count] pairs: added up, tidied and sorted.
 *
 * @namespace com
 */
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import type { ShownAward } from '../costs/awards.ts';
import type { ItemCount } from '../rows/items.ts';

/** Adding up turns the ids into texts. */
type Award = readonly [itemId: number | string, count: number];

/** Told by other means than a stack of items. */
const NEVER_SHOWN = [220001, 220002, 220003, 220004];

/** The counts by item, in ascending order of the ids. */
function sumByItem(awards: readonly Award[]): [id: string, count: number][] {
  const counts = new Map<string, number>();
  for (const [id, count] of awards) counts.set(String(id), (counts.get(String(id)) ?? 0) + count);
  return [...counts].sort(([a], [b]) => Number(a) - Number(b));
}

/** The count of the first pair with that item. */
export function getAwardCount(awards: readonly Award[], itemId: number): number {
  return awards.find(([id]) => Number(id) === itemId)?.[1] ?? 0;
}

/** One pair for each item of all lists. */
export function mergeAwards(lists: readonly (readonly Award[])[]): [itemId: string, count: number][] {
  return sumByItem(lists.flat());
}

/** What item renderers show. */
export function awardToItemDataList(awards: readonly Award[], colorTier = 1): ShownAward[] {
  return awards.map(([id, cnt]) => ({ cdata: table.get('item', id), cnt, cid: Number(id), colorTier }));
}

/** For the player's eyes, as far as the tables know it: each item once, but in as many stacks as it takes. */
export function reformReward(awards: readonly Award[]): [itemId: number, count: number][] {
  const shown = awards.filter(
    ([id]) =>
      !NEVER_SHOWN.includes(Number(id)) && (table.get('item', id, null)?.class ?? ITEM_CLASS.Hide) !== ITEM_CLASS.Hide,
  );
  return sumByItem(shown).flatMap(([id, count]) => stacksOf(count, table.get('item', id).maxStack).map(pairWith(id)));
}

const pairWith =
  (id: string) =>
  (count: number): [number, number] => [Number(id), count];

function stacksOf(count: number, most = 0): number[] {
  if (most <= 0 || count <= most) return [count];
  const rest = count % most;
  const full = new Array<number>(Math.floor(count / most)).fill(most);
  return rest ? [...full, rest] : full;
}

/** Sorts the list itself: the best first, of equals the smaller count. */
export function sortAwardByQuality<A extends ItemCount>(awards: A[]): A[] {
  const quality = (id: number) => table.get('item', id, null)?.quality ?? 0;
  return awards.sort(([a, countA], [b, countB]) => quality(b) - quality(a) || countA - countB);
}
