/**
 * Whether two dynamic values count as the same, so that nobody needs to hear of a change: 5 and the text 5 do, 1 and
 * true do, null and nothing do; a list or record equals only itself, not-a-number equals nothing.
 */
export function sameValue(a: unknown, b: unknown): boolean {
  if (isAbsent(a) || isAbsent(b)) return isAbsent(a) && isAbsent(b);
  if (!isPrimitive(a) || !isPrimitive(b)) return a === b;
  return typeof a === 'string' && typeof b === 'string' ? a === b : Number(a) === Number(b);
}

export const isAbsent = (value: unknown): value is null | undefined => value === null || value === undefined;

const isPrimitive = (value: unknown): boolean => ['number', 'string', 'boolean'].includes(typeof value);
