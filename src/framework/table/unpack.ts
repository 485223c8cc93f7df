/**
 * Config tables travel packed: what often occurs in one stands in a dictionary, its member `__`, and `^5` stands for
 * entry 5, also as the name of a member.
 */

/** Rows inherit nothing, whatever their fields are called, and are still as quick and small as plain records. */
const BARE = Object.freeze(Object.create(null));

/** The table, read-only. Each use of an entry is the same shared value. */
export function unpack(packed: object): Record<string, unknown> {
  const entries: unknown[] = [];
  const content = Object.create(BARE);
  // an entry may refer to those before it
  for (const entry of dictionaryOf(packed)) entries.push(resolve(entry, entries));
  for (const [key, value] of Object.entries(packed)) {
    if (key !== '__') content[resolveName(key, entries)] = resolve(value, entries);
  }
  return Object.freeze(content);
}

const dictionaryOf = (packed: { __?: unknown }): unknown[] => (Array.isArray(packed.__) ? packed.__ : []);

function resolve(value: unknown, entries: readonly unknown[]): unknown {
  if (typeof value === 'string') return lookUp(value, entries);
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return Object.freeze(value.map((element) => resolve(element, entries)));
  const record = Object.create(BARE);
  for (const key of Object.keys(value)) {
    record[resolveName(key, entries)] = resolve((value as Record<string, unknown>)[key], entries);
  }
  return Object.freeze(record);
}

const resolveName = (name: string, entries: readonly unknown[]): string => String(lookUp(name, entries));

/** A text that refers to nothing stays as it is. */
function lookUp(text: string, entries: readonly unknown[]): unknown {
  return (text[0] === '^' && entries[Number(text.slice(1))]) || text;
}
