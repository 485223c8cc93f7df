/**
 * Lists of [item id, count], changed in place.
 *
 * @namespace util
 */
export type Cost = [itemId: number, count: number];

/** A pair, or a list of what may be pairs and lists again. */
type Costs = Readonly<Cost> | readonly Costs[] | null | undefined;

function pairsOf(cost: Costs): readonly Readonly<Cost>[] {
  if (!cost?.length) return [];
  return Array.isArray(cost[0]) ? (cost as readonly Costs[]).flatMap(pairsOf) : [cost as Cost];
}

/** Counts that are no numbers add nothing. */
export function addInCost(list: Cost[], cost: Costs): void {
  for (const [id, count] of pairsOf(cost)) {
    if (!count || typeof count !== 'number') continue;
    const entry = list.find((entry) => entry[0] === id);
    if (entry) entry[1] += count;
    else list.push([id, count]);
  }
}

/** Takes away from what the list has; an entry goes when nothing is left of it. */
export function minusInCost(list: Cost[], cost: Costs): void {
  for (const [id, count] of pairsOf(cost)) {
    const at = typeof id === 'number' ? list.findIndex((entry) => entry[0] === id) : -1;
    if (at < 0) continue;
    list[at][1] -= count;
    if (list[at][1] === 0) list.splice(at, 1);
  }
}

/** Adds up entries of the same item. */
export function mergeCost(list: Cost[]): void {
  const entries = new Map<number, Cost>();
  for (const entry of list.splice(0)) {
    const first = entries.get(entry[0]);
    if (first) first[1] += entry[1];
    else {
      entries.set(entry[0], entry);
      list.push(entry);
    }
  }
}
