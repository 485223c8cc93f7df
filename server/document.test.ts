/*
 * Changes a small document through a recorder and compares the patch with the expected one. Each
 * row of the table gets a fresh sample, so the rows do not depend on each other. The recorder's
 * view must also read like the plain document beneath it, and a last test checks that a stored
 * record is cut off from the caller's object.
 */
import { expect, test } from 'vitest';
import { record } from './document.ts';

interface Sample {
  level: number;
  bag: Record<string, { cid: number; cnt: number; extra?: { a: number } }>;
  list: { a: number }[];
  friends: Record<string, number>;
}

const sample = (): Sample => ({
  level: 1,
  bag: { 1: { cid: 7, cnt: 2 }, 2: { cid: 8, cnt: 1, extra: { a: 1 } } },
  list: [{ a: 1 }, { a: 2 }],
  friends: {},
});

const changes: [name: string, change: (document: Sample) => unknown, patch: object | undefined][] = [
  ['nothing', (d) => Object.assign(d, { level: 1 }), undefined],
  ['a value', (d) => d.bag[1].cnt++, { 'bag.1.cnt': 3 }],
  ['a value, then what holds it', (d) => [d.bag[1].cnt++, delete d.bag[1]], { 'bag.1': null }],
  ['an unset value', (d) => Object.assign(d.bag[2], { extra: undefined }), { 'bag.2.extra': null }],
  ['a new record, then its content', (d) => [add(d), d.bag[3].cnt++], { 'bag.3': { cid: 9, cnt: 2 } }],
  ['a list', (d) => d.list.push({ a: 3 }), { list: [{ a: 1 }, { a: 2 }, { a: 3 }] }],
  ['a record in a list', (d) => d.list[1].a++, { list: [{ a: 1 }, { a: 3 }] }],
  ['a filtered list', (d) => Object.assign(d, { list: d.list.filter(({ a }) => a > 1) }), { list: [{ a: 2 }] }],
  ['a name that no path can hold', (d) => Object.assign(d.friends, { 'a.b': 1 }), { friends: { 'a.b': 1 } }],
  ['a copied record', (d) => Object.assign(d.bag, { 4: d.bag[2] }), { 'bag.4': { cid: 8, cnt: 1, extra: { a: 1 } } }],
];

/**
 * Gives a row a record that it changes again before the patch is read. The patch holds values as
 * they are at the end: cnt is added as 1 and sent as 2.
 */
function add({ bag }: Sample): void {
  bag[3] = { cid: 9, cnt: 1 };
}

test.each(changes)('changing %s', (_, change, patch) => {
  const document = sample();
  const recorder = record(document);
  change(recorder.document);
  expect(recorder.patch()).toEqual(patch);
  expect(recorder.document).toEqual(document);
});

test('what is stored is a copy', () => {
  const document = sample();
  const own = { cid: 9, cnt: 1 };
  record(document).document.bag[3] = own;
  own.cnt = 5;
  expect(document.bag[3].cnt).toBe(1);
});
