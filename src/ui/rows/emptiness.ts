/**
 * What a record holds at all.
 *
 * @namespace util
 */
export function isEmptyObj(record: object | null | undefined): boolean {
  return !record || !Object.keys(record).length;
}

/** Has no value that counts: zeros and empty texts do not. */
export function isEmptyObj2(record: object | null | undefined): boolean {
  return !Object.values(record ?? {}).some(Boolean);
}

/** The first value that counts; without one, no physical attack. */
export function getFirstNoNullPro<T>(record: Readonly<Record<string, T>>): { val: T | 0; key: string } {
  const found = Object.entries(record).find(([, value]) => value);
  return found ? { val: found[1], key: found[0] } : { val: 0, key: 'phyAtk' };
}
