/** @namespace global */

/** A whole number from `low` up to, but not including, `high`. */
export function randomInt(low: number, high: number): number {
  return Math.floor(Math.random() * (high - low)) + low;
}

export function randomFloat(low: number, high: number): number {
  return Math.random() * (high - low) + low;
}

export function randomPick<T>(list: readonly T[]): T | undefined {
  return list[randomInt(0, list.length)];
}

/** `count` different elements in random order; the list itself when it has no more. */
export function randomPickCnt<T>(list: T[], count: number): T[] {
  if (count <= 0) return [];
  if (count >= list.length) return list;
  const picked = list.slice();
  for (let i = 0; i < count; i++) swap(picked, i, randomInt(i, picked.length));
  return picked.slice(0, count);
}

/** Up to `count` elements in the order of the list; the list itself when it has no more. */
export function randomSelect<T>(list: T[], count: number): T[] {
  if (count <= 0) return [];
  if (count >= list.length) return list;
  const taken: T[] = [];
  for (const element of list) {
    if (taken.length === count) break;
    if (Math.random() < (count - taken.length) / list.length) taken.push(element);
  }
  return taken;
}

export function shuffleArray(list: unknown[]): void {
  for (let i = 0; i < list.length - 1; i++) swap(list, i, randomInt(i, list.length));
}

/** Whole parts of at least 1 that add up to `total`; fewer than `parts` when it is too small. */
export function breakNumber(total: number, parts: number): number[] {
  const count = Math.min(parts, total);
  if (count <= 0) return [];
  if (count === 1) return [total];
  const part = randomInt(1, total - count + 2);
  return [...breakNumber(total - part, count - 1), part];
}

function swap(list: unknown[], i: number, j: number): void {
  [list[i], list[j]] = [list[j], list[i]];
}
