/*
 * Runs autoFill over small stacks of units and compares the ids it puts on the five places. Each
 * row gives the entries on hand, what already lies on the places, and the expected ids, or null
 * when nothing can be chosen.
 */
import { expect, test } from 'vitest';
import type { Entry } from '#hero/picker/kinds';
import { autoFill } from './autoFill.ts';

/**
 * One entry stands for cnt units, which share its sid; that is why an id may repeat in the
 * results.
 */
const stack = (sid: string, quality: number, cnt = 1) =>
  ({ sid, cid: Number(sid), cnt, cdata: { quality } }) as unknown as Entry;
const names = (units: readonly (Entry | null)[] | null) =>
  units?.map((unit) => (unit as { sid: string } | null)?.sid) ?? null;
const END = 6;
/**
 * Quality 2 has three units, quality 3 has 4 + 2 = 6, quality 4 has seven. With all on hand,
 * quality 3 is thus the first to reach five.
 */
const [A, B, C, D] = [stack('1', 2, 3), stack('2', 3, 4), stack('3', 3, 2), stack('4', 4, 7)];
const nobody = [null, null, null, null, null];

test.each<[string, Entry[], (Entry | null)[], string[] | null]>([
  ['the first quality with enough', [A, B, C, D], nobody, ['2', '2', '2', '2', '3']],
  ['nobody, when there are too few', [A, C], nobody, null],
  ['others of those who are there, each unit once', [A, B, C], [null, B, null, C, null], ['2', '2', '2', '3', '2']],
  ['nobody, when too few others are left', [A, B, D], [B, null, null, null, null], null],
  ['the same quality again, when all places are taken', [B, C, D], [C, B, B, B, C], ['2', '2', '2', '2', '3']],
  ['none that are too good', [stack('5', END, 9)], nobody, null],
])('it takes %s', (_name, entries, placed, expected) => {
  expect(names(autoFill(entries, placed, END))).toEqual(expected);
});
