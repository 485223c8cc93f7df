/*
 * Packs tables and reads them back with a small unpacker, to show that nothing is lost, that
 * repeated parts are stored once and that ambiguous texts are refused.
 */
import { expect, test } from 'vitest';
import { packTable } from './packTable.ts';

/** Reads a packed table the way the client does. */
function unpack({ __: dictionary = [], ...content }: Record<string, unknown>): unknown {
  const entries: unknown[] = [];
  const read = (value: unknown): unknown => {
    if (typeof value === 'string' && value[0] === '^') {
      // For "^上" this is NaN, so the text stays as it is.
      const place = Number(value.slice(1));
      return Number.isInteger(place) && place >= 0 && place < entries.length && entries[place] ? entries[place] : value;
    }
    if (Array.isArray(value)) return value.map(read);
    if (!value || typeof value !== 'object') return value;
    return Object.fromEntries(Object.entries(value).map(([field, part]) => [read(field), read(part)]));
  };
  // Entries are read in order, as each may name only those before it; a reference to a later one
  // would stay a text.
  for (const entry of dictionary as unknown[]) entries.push(read(entry));
  return read(content);
}

const reward = [
  [1, 500],
  [2, 20],
];
const tables: [what: string, content: Record<string, unknown>][] = [
  ['an empty table', {}],
  ['rows that share nothing', { 1: { id: 1, name: '金币' } }],
  [
    'shared field names, texts and nested lists',
    Object.fromEntries(
      Array.from({ length: 40 }, (_, i) => [
        i,
        {
          id: i,
          degree: i % 2 ? '单队伍单队伍' : '双队伍双队伍',
          reward,
          gifts: [reward, { reward, level: i }],
          done: false,
        },
      ]),
    ),
  ],
  ['texts that begin like a reference', { a: { text: '^上' }, b: { text: '^上' }, c: { empty: '', nothing: null } }],
  ['groups', { 3: { 1: { star: 1, rank: 0 }, 2: { star: 1, rank: 1 } }, 10: { 1: { star: 1, rank: 0 } } }],
];

test.each(tables)('%s come back as they were', (_, content) => {
  const packed = JSON.parse(JSON.stringify(packTable(content)));
  // Compared as text, so the order of the fields has to survive too.
  expect(JSON.stringify(unpack(packed))).toBe(JSON.stringify(content));
});

test('what repeats is written once', () => {
  // Each of the 40 rows holds the reward three times, yet "[1,500]" may occur only once, inside
  // the dictionary entry: one occurrence splits the text into two pieces.
  const [, content] = tables[2];
  expect(JSON.stringify(packTable(content)).split('[1,500]')).toHaveLength(2);
});

test('a text that the client would take for a reference is refused', () => {
  // Refused even though nothing repeats here and no dictionary would be written.
  expect(() => packTable({ 1: { text: '^3' } })).toThrow('"^3"');
});
