/*
 * Checks how sources and the values computed from them tell their watchers: which writes count as
 * a change, what defaults and silent writes do, how loops fail, and when a derived value stops
 * following. Live tracking is switched on before each test and off after it, so several tests can
 * end by expecting `describeLive()` to be empty, which shows that the watches they took were
 * released again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '#engine/live';
import { AutoText } from './autoText.ts';
import { Compose } from './compose.ts';
import { type AnySource, DataSource } from './dataSource.ts';
import { Translate } from './translate.ts';

beforeEach(() => watchLive(true));
afterEach(() => watchLive(false));

// The rows follow `sameValue`: '' and 0 are both 0 as numbers, so nobody is told, while null
// against 0 is a change. NaN differs even from itself, and 5 against [5] is compared by identity
// because a list is no primitive.
test.each<[held: unknown, written: unknown, told: boolean]>([
  ['5', 5, false],
  [1, true, false],
  ['', 0, false],
  [null, undefined, false],
  [null, 0, true],
  ['a', 'b', true],
  [Number.NaN, Number.NaN, true],
  [5, [5], true],
])('holding %o, writing %o tells the watchers: %o', (held, written, told) => {
  const source = new DataSource<unknown>(held);
  const watcher = vi.fn();
  source.addWatch(watcher, false);
  source.value = written;
  // A write passes the value alone, so the expected call has one argument and no `false` behind
  // it.
  expect(watcher.mock.calls).toEqual(told ? [[written]] : []);
});

test('the default stands in for a missing value, in reading only', () => {
  const source = new DataSource<number | null>(3);
  const seen: unknown[] = [];
  source.setDefault(0);
  source.addWatch((value, initial) => seen.push([value, initial]));
  // The write hands the raw null to the watcher; `dispatch` reads through the getter and therefore
  // tells the default, 0.
  source.value = null;
  source.dispatch();
  expect(source.value).toBe(0);
  expect(seen).toEqual([
    [3, true],
    [null, undefined],
    [0, false],
  ]);
  // NaN is not absent for `isAbsent`; the getter has a check of its own that answers with the
  // default.
  source.value = Number.NaN;
  expect(source.value).toBe(0);
  const none = new DataSource<string | null>();
  // Only an `undefined` default is ignored, so a null one does replace the missing value.
  none.setDefault(null);
  expect(none.value).toBeNull();
});

test('a silent change waits for dispatch', () => {
  const source = new DataSource(1);
  const watcher = vi.fn();
  source.addWatch(watcher, false);
  source.setValue(2);
  expect(source.dirty).toBe(true);
  // On a plain source this is just `dispatch`: it clears `dirty` and passes `false` as the second
  // argument.
  source.validNow();
  expect(source.dirty).toBe(false);
  expect(watcher.mock.calls).toEqual([[2, false]]);
});

test('update loops are errors, and the source works again afterwards', () => {
  const source = new DataSource(0);
  const loop = source.addWatch((value) => {
    source.value = value + 1;
  }, false);
  // The watcher writes while the first write is still telling, and the setter refuses that. The
  // error leaves through the outer write, whose `finally` lifts the lock again.
  expect(() => {
    source.value = 1;
  }).toThrow('val.DataSource: 数据源循环触发更新！');
  // The value is stored before the watchers are called, so the 1 stays although the pass failed.
  expect(source.value).toBe(1);
  source.removeWatch(loop);
  source.value = 5;
  expect(source.value).toBe(5);
});

test('watchers may come and go during a pass', () => {
  const source = new DataSource(0);
  const calls: string[] = [];
  const first = source.addWatch(() => {
    calls.push('first');
    source.removeWatch(first);
    source.removeWatch(third);
    source.addWatch(() => calls.push('late'), false);
  }, false);
  source.addWatch(() => calls.push('second'), false);
  const third = source.addWatch(() => calls.push('third'), false);
  source.value = 1;
  // The pass walks the list that it began with: 'late' is only in the newer list and is not
  // called, and 'third' is still in the old one but skipped because it is marked as removed.
  expect(calls).toEqual(['first', 'second']);
  source.removeAllWatch();
  expect(describeLive()).toEqual([]);
});

test('a composed value follows nested sources, and stops with its last watcher', () => {
  const [a, b] = [new DataSource(1), new DataSource(2)];
  const sum = new Compose(
    { a, more: [b, 10] as const, text: 'n' },
    ({ a, more, text }) => text + (a + more[0] + more[1]),
  );
  const seen: string[] = [];
  const watcher = sum.addWatch((value) => seen.push(value));
  b.value = 5;
  // First 1 + 2 + 10 gives 13, then, with b at 5, 1 + 5 + 10 gives 16.
  expect(seen).toEqual(['n13', 'n16']);
  sum.removeWatch(watcher);
  a.value = 100;
  // Its only watcher has gone, so the new 100 is not followed and the last text stays.
  expect(sum.value).toBe('n16');
  expect(describeLive()).toEqual([]);
});

test('a composed value reads what has gone as its default', () => {
  const record = new DataSource<{ count?: number } | null>({ count: 5 });
  record.setDefault({});
  const sources = { record: record as DataSource<{ count?: number }> };
  const count = new Compose<number, typeof sources>(sources, ({ record: { count = 0 } }) => count).forever();
  // The null is read as the default {}, so taking `count` out of it works and gives 0.
  record.value = null;
  expect(count.value).toBe(0);
  count.stopWatch();
});

test('a value made forever stops only when told', () => {
  const source = new DataSource(1);
  const double = new Translate(source, (value) => value * 2).forever();
  // Adding and removing the only watcher would stop an ordinary derived value; `forever` prevents
  // that, so the 4 still arrives as 8.
  double.removeWatch(double.addWatch(() => {}));
  source.value = 4;
  expect(double.value).toBe(8);
  const registry: AnySource[] = [source, double];
  for (const value of registry) if (value instanceof Translate) value.stopWatch();
  source.value = 5;
  double.validNow();
  // After the stop neither the write of 5 nor `validNow` computes anew, otherwise this would be
  // 10.
  expect(double.value).toBe(8);
  expect(describeLive()).toEqual([]);
});

test('a text follows its arguments', () => {
  const name = new DataSource('Ann');
  const text = new AutoText({ genValue: (...args) => args.join(' ') }, name, 'joined');
  name.value = 'Bo';
  expect(text.value).toBe('Bo joined');
  text.stopWatch();
  expect(describeLive()).toEqual([]);
});

test('a bound widget shows the value in the way of its kind', () => {
  // classes by the names of the widgets
  const widgets = {
    'ui.Label': class {
      text = '';
    },
    'ui.CheckBox': class {
      selected = true;
    },
  };
  const [label, box] = [new widgets['ui.Label'](), new widgets['ui.CheckBox']()];
  const bind = new DataSource(12).bindWith(label);
  expect(label.text).toBe('12');
  const flag = new DataSource<string>('false').bindWith(box);
  expect(box.selected).toBe(false);
  flag.unbind();
  const other = new DataSource(3);
  // Binding again lets go of the first source and property: `text` keeps its '12' while `width`
  // takes the 3 of the other source.
  bind.bind(label, 'width', other);
  expect(label).toEqual({ text: '12', width: '3' });
  bind.unbind();
  expect([bind.source, bind.target, bind.prop]).toEqual([other, undefined, undefined]);
  expect(describeLive()).toEqual([]);
  expect(() => other.bindWith({})).toThrow('Bind: unknown type of target.');
});
