/** @namespace global */

/** The members of `map` in lists, by what `keyOf` says. */
export function mapFromDict<T>(
  map: Readonly<Record<string, T>>,
  keyOf: (key: string, value: T) => string | number,
): Record<string, T[]> {
  const lists: Record<string, T[]> = Object.create(null);
  for (const [key, value] of Object.entries(map)) {
    const name = keyOf(key, value);
    lists[name] ??= [];
    lists[name].push(value);
  }
  return lists;
}
