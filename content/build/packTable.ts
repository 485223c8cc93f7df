/**
 * Packs a table as the client reads it: what occurs again and again moves into the dictionary "__", and "^3" stands for its
 * fourth entry. Entries may name earlier ones.
 */

type Json = string | number | boolean | null | Json[] | { [field: string]: Json };

interface Candidate {
  value: Json;
  count: number;
  /** how deep it is nested: parts come before the whole */
  depth: number;
}

const textOf = (value: Json) => JSON.stringify(value);
const isEmpty = (value: Json) =>
  value === '' || typeof value === 'number' || typeof value === 'boolean' || value === null;

/** Counts everything that could be shared. What is inside of something that occurs again is counted once. */
function count(content: Json): Map<string, Candidate> {
  const found = new Map<string, Candidate>();
  const visit = (value: Json): number => {
    if (isEmpty(value)) return 0;
    const key = textOf(value);
    const known = found.get(key);
    if (known) {
      known.count++;
      return known.depth;
    }
    const candidate = { value, count: 1, depth: 0 };
    found.set(key, candidate);
    if (typeof value === 'object' && value) {
      const parts = Array.isArray(value) ? value : [...Object.keys(value), ...Object.values(value)];
      candidate.depth = 1 + Math.max(0, ...parts.map(visit));
    }
    return candidate.depth;
  };
  if (content && typeof content === 'object')
    for (const [id, row] of Object.entries(content)) {
      visit(id);
      visit(row);
    }
  return found;
}

/** `{ "1": { … } }` to the packed form. */
export function packTable(content: Record<string, unknown>): Record<string, unknown> {
  const plain = JSON.parse(JSON.stringify(content)) as Record<string, Json>;
  const shared = [...count(plain)]
    // a reference takes up to six characters, and the entry itself stays once
    .filter(([text, { count }]) => (count - 1) * text.length > count * 6)
    .sort(([, a], [, b]) => a.depth - b.depth || b.count - a.count);
  const places = new Map(shared.map(([text], i) => [text, i]));

  /** `before` is the number of entries that may be named. */
  const write = (value: Json, before: number): Json => {
    if (typeof value === 'string' && value[0] === '^' && Number.isInteger(Number(value.slice(1)))) {
      throw new Error(`"${value}" would be read as a reference to the dictionary`);
    }
    const place = isEmpty(value) ? undefined : places.get(textOf(value));
    return place !== undefined && place < before ? `^${place}` : writeParts(value, before);
  };
  const writeParts = (value: Json, before: number): Json => {
    if (Array.isArray(value)) return value.map((part) => write(part, before));
    if (!value || typeof value !== 'object') return value;
    return Object.fromEntries(
      Object.entries(value).map(([field, part]) => [String(write(field, before)), write(part, before)]),
    );
  };

  const rows = writeParts(plain, shared.length) as Record<string, Json>;
  if (!shared.length) return rows;
  return { __: shared.map(([, { value }], i) => writeParts(value, i)), ...rows };
}
