/** @namespace global */

/** The sum of the members that have a value. */
export function sum(
  values: readonly (number | null | undefined)[] | Record<string, number | null | undefined>,
): number {
  let total = 0;
  for (const value of Object.values(values)) if (value) total += value;
  return total;
}

export function last<T>(list: readonly T[]): T | undefined {
  return list.at(-1);
}

/** `list[i]`; from its end on always the last element, as for values per level that stop early. */
export function getArrIv<T>(list: readonly T[], i: number): T | undefined {
  return i >= list.length ? last(list) : list[i];
}

/** The element at `i`, or the nearest that there is. */
export function safeGetElement<T>(list: readonly T[], i: number): T | undefined {
  return list[Math.max(0, Math.min(i, list.length - 1))];
}

export function min<T extends number | string>(list: readonly T[]): T | undefined {
  return findBest(list, (a, b) => (a < b ? -1 : 0));
}

export function max<T extends number | string>(list: readonly T[]): T | undefined {
  return findBest(list, (a, b) => (a > b ? -1 : 0));
}

/** Appends `value` until the list has `length` elements. */
export function fillArr<T>(list: (T | null)[], length: number, value: T | null = null): void {
  while (list.length < length) list.push(value);
}

/** Takes the first such element out. */
export function arrRemove<T>(list: T[], element: T): void {
  const at = list.indexOf(element);
  if (at >= 0) list.splice(at, 1);
}

export function totalArrNotNullElement(list: readonly unknown[]): number {
  return list.filter((element) => element !== null && element !== undefined).length;
}

/** The element that no other comes before; the earliest of equals. */
export function findBest<T>(list: readonly T[], compare: (a: T, b: T) => number): T | undefined {
  let best = list[0];
  for (const element of list) if (compare(element, best) < 0) best = element;
  return best;
}

export function findIndex<T>(list: readonly T[], holds: (element: T) => unknown): number {
  return list.findIndex(holds);
}
