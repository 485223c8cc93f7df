const SEEN = 4;
const LAST = 3;

/** Which great days hang in the gallery on a day: the first ones, the last ones, or those that come next. */
export function showcaseOf(great: readonly number[], day: number, isClaimed: boolean): number[] {
  const [first = 0] = great;
  if (day <= first) return great.slice(0, SEEN);
  if (day >= (great.at(-LAST) ?? 0)) return great.slice(-LAST);
  return great.filter((one) => one > day || (one === day && !isClaimed)).slice(0, SEEN);
}
