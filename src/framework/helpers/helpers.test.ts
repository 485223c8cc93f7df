/*
 * Holds the small helpers to their edge cases, from record merging and number cutting to eases and
 * rewards. Many checks gather several answers in one array and compare it with a literal, so a
 * failure shows which position differs. Random helpers are tested by what holds for every draw,
 * such as length, sum and order, and one check pins Math.random to make the choice predictable.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { toBool, toNum, toStr } from './conversions.ts';
import { getRepeatedlyEase, getSlowMoEase } from './eases.ts';
import { getArrIv, max, min, safeGetElement, sum } from './lists.ts';
import { exact, isInteger, isNumeric, numCount, roundToZero, toPercent, toPercent2 } from './numbers.ts';
import { breakNumber, randomPickCnt, randomSelect, shuffleArray } from './random.ts';
import * as records from './records.ts';
import { obj2Reward, obj2Reward2 } from './rewards.ts';
import { escapeRegExp, fixedDigit, replaceAll } from './texts.ts';

afterEach(() => vi.restoreAllMocks());

/** What a reply with a hostile key looks like. */
const hostile = JSON.parse('{"__proto__":{"admin":true},"constructor":{"prototype":{"admin":true}}}');

// JSON.parse makes "__proto__" an own member, which an object literal would not, so each helper
// really meets it as a key.
test.each([
  ['copy', () => records.copy(hostile)],
  ['deepCopy', () => records.deepCopy(hostile)],
  ['mergeObject', (target: object) => records.mergeObject(target, hostile)],
  ['mergeObjectR', (target: object) => records.mergeObjectR(target, hostile)],
  ['mergeObjectB2A', (target: object) => records.mergeObjectB2A(target, hostile)],
  ['diff2object', (target: object) => records.diff2object(target, hostile)],
  ['array2Object', () => records.array2Object([['__proto__', 1]])],
])('%s lets no outside key reach a prototype', (_name, call) => {
  const target: Record<string, unknown> = { kept: 1 };
  // The mergers return nothing and change their target, so the target then serves as the result.
  const result = call(target) ?? target;
  // Reflect.get follows the prototype chain, so this notices both a changed Object.prototype and a
  // result whose own prototype was replaced.
  expect([{}, target, result, Object].map((object) => Reflect.get(object, 'admin'))).toEqual(Array(4).fill(undefined));
  expect(Object.getPrototypeOf(target)).toBe(Object.prototype);
});

test('records are copied and merged', () => {
  const source = { a: 1, list: [{ b: 2 }], when: new Date(0) };
  const deep = records.deepCopy(source);
  source.list[0].b = 3;
  // The date has no enumerable fields of its own, so its copy is an empty record.
  expect(deep).toEqual({ a: 1, list: [{ b: 2 }], when: {} });
  expect(records.copy(['x', 'y'])).toEqual({ 0: 'x', 1: 'y' });
  expect(records.copyProp({ a: 1, b: 2 }, { a: 0, c: 0 })).toEqual({ a: 1, c: undefined });

  const target = { deep: { a: 1 }, number: 1, none: null };
  records.mergeObjectR(target, { deep: { b: 2 }, number: { c: 1 }, none: [1] });
  // Three cases: two records merge, a record that meets the number 1 is left out, and a list
  // counts as a plain value that replaces null.
  expect(target).toEqual({ deep: { a: 1, b: 2 }, number: 1, none: [1] });
  records.mergeObjectB2A(target, { number: 5, extra: 1 });
  // `number` had a value and takes 5; `extra` is unknown to the target and is skipped.
  expect(target).toEqual({ deep: { a: 1, b: 2 }, number: 5, none: [1] });

  expect(records.diff2object({ a: 1, b: 2, c: { d: 1, e: 1 } }, { a: 1, b: '2', c: { d: 1, e: 2 } })).toEqual({
    b: { a: 2, b: '2' },
    c: { e: { a: 1, b: 2 } },
  });
  expect(records.array2Object([['a', 1, 2], 'skipped', ['b']])).toEqual({ a: [1, 2], b: [] });
  // A held 0 is an answer, because only the presence of the member counts.
  expect(records.getAttrEx({ a: { b: 0 } }, 'a', 'b')).toBe(0);
  expect(records.getAttrEx({ a: null }, 'a', 'b', 'c')).toBeUndefined();
  // `toString` is inherited, not the record's own, so the fallback is given.
  expect(records.getAttr({}, 'toString', 'none')).toBe('none');
});

test('amounts are cut without the noise of binary fractions', () => {
  expect([170 * 0.7, 100 - 99.01, -0.1 - 0.2, 1e21 + 1].map(exact)).toEqual([119, 0.99, -0.3, 1e21]);
  // 0.3 and 0.1 become 3000 and 1000, and 2000 / 10000 is 0.2, where plain subtraction gives
  // 0.19999999999999998.
  expect([numCount(0.57, 0.1, '+'), numCount(0.3, 0.1, '-')]).toEqual([0.67, 0.2]);
  expect([0.12345, 0.5, 1, 1.005].map(toPercent)).toEqual(['12.35%', '50%', '100%', '100.5%']);
  expect(toPercent2(0.125)).toBe('13%');
});

test('dynamic values are read as one kind', () => {
  expect([0, '0', 'false', '', null, 'no'].map(toBool)).toEqual([false, true, false, false, false, true]);
  expect(['', null, ' 7 ', '7a', true].map(toNum)).toEqual([0, 0, 7, Number.NaN, 1]);
  expect([0.1, null, true, 'x'].map(toStr)).toEqual(['0.1', 'null', 'true', 'x']);
  // The empty text fails because Number gives 0 but parseFloat gives NaN; infinity fails because
  // infinity minus itself is NaN.
  expect([5, ' 5.5 ', '5a', '', null, Number.POSITIVE_INFINITY].map(isNumeric)).toEqual([
    true,
    true,
    ...Array(4).fill(false),
  ]);
  expect([5, 5.5, '5'].map(isInteger)).toEqual([true, false, false]);
  expect(['12px', 'x', -1.9].map(roundToZero)).toEqual([12, Number.NaN, -1]);
});

test('lists answer at their ends', () => {
  const list = ['a', 'b', 'c'];
  expect([getArrIv(list, 1), getArrIv(list, 5)]).toEqual(['b', 'c']);
  // For an empty list the index is clamped to -1 and then to 0, where nothing is found.
  expect([safeGetElement(list, -3), safeGetElement(list, 9), safeGetElement([], 0)]).toEqual(['a', 'c', undefined]);
  expect([min([3, 1, 2]), max([3, 1, 2]), min([])]).toEqual([1, 3, undefined]);
  expect([sum([1, null, 2]), sum({ a: 1, b: 4 })]).toEqual([3, 5]);
});

test('random choices', () => {
  const list = Array.from({ length: 20 }, (_, i) => i);
  expect(randomPickCnt(list, 20)).toBe(list);
  expect(randomPickCnt(list, 0)).toEqual([]);
  const picked = randomPickCnt(list, 19);
  expect(new Set(picked).size).toBe(19);
  expect(list[19]).toBe(19);

  const selected = randomSelect(list, 5);
  // The chance is always divided by the full length, so a run may end with fewer than five.
  expect(selected.length).toBeLessThanOrEqual(5);
  expect(selected).toEqual(selected.toSorted((a, b) => a - b));
  vi.spyOn(Math, 'random').mockReturnValue(0);
  expect(randomSelect(list, 3)).toEqual([0, 1, 2]);
  vi.restoreAllMocks();

  const shuffled = list.slice();
  shuffleArray(shuffled);
  expect(shuffled.toSorted((a, b) => a - b)).toEqual(list);

  for (const [total, parts, length] of [
    [10, 3, 3],
    [3, 3, 3],
    [2, 5, 2],
    [7, 1, 1],
  ]) {
    // For 10 in 3 parts the first draw is 1 to 8, which leaves at least 2 for the other two.
    const broken = breakNumber(total, parts);
    expect([broken.length, sum(broken), Math.min(...broken) >= 1]).toEqual([length, total, true]);
  }
});

test('eases begin and end where they should', () => {
  const slow = getSlowMoEase();
  expect([0, 0.5, 1].map(slow)).toEqual([0, 0.5, 1]);
  // In the slow part the slope is 1 - 2 * 0.4 = 0.2, so a step of 0.2 in time moves 0.04.
  expect(slow(0.6) - slow(0.4)).toBeCloseTo(0.04);
  const twice = getRepeatedlyEase(2);
  expect([0, 0.2, 0.4, 0.6, 0.8, 1].map((t) => Math.round(twice(t)))).toEqual([0, 1, 0, 1, 0, 0]);
  expect(twice(0.999)).toBeGreaterThan(0.9);
});

test('texts and rewards', () => {
  expect([fixedDigit(7, 2), fixedDigit(123, 2)]).toEqual(['07', '123']);
  // Unescaped, the dot would match the "a" at position 0.
  expect('a.b*c'.search(new RegExp(escapeRegExp('.b*')))).toBe(1);
  expect(replaceAll('a.b.c', '.', '$&')).toBe('a$&b$&c');
  // Positions sort as numbers, so 2 comes before 10.
  expect(obj2Reward({ 10: [2, 1], 2: { 0: 1001, 1: 5 } })).toEqual([
    [1001, 5],
    [2, 1],
  ]);
});

test('hidden and unknown items are no rewards to show', () => {
  const [gold, experience, hero] = [1, 10, 630_001];
  expect(obj2Reward2({ [hero]: 2, [experience]: 1, 0: 1, [gold]: 500 })).toEqual([
    [gold, 500],
    [hero, 2],
  ]);
});
