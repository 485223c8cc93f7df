/*
 * Checks the parts of the console that need no display: the tap gesture, the queue of waiting
 * lines and the search for a widget's path. Times are passed in and widgets are plain objects, so
 * neither a clock nor a stage is needed. The queue belongs to its module and not to a test, so the
 * test that fills it also empties it.
 */
import { expect, test } from 'vitest';
import { CornerTaps } from './cornerTaps.ts';
import { keepLine, takeLines } from './logLines.ts';
import { findPath } from './widgetPath.ts';

const corner = { x: 99, y: 99 };

// Pauses of 1500 and 2000 lie within the limits, while 3501 - 1500 = 2001 is one too long. The
// fast taps use up the three that count, so the slow ones after them change nothing.
test.each([
  ['slow ones', [0, 1500, 3500], [false, false, true]],
  ['fast ones, whatever follows', [0, 500, 1000, 2500, 4000, 5500], Array(6).fill(false)],
  ['ones with a long pause', [0, 1500, 3501], Array(3).fill(false)],
])('taps in the corner: %s', (_what, times, answers) => {
  const taps = new CornerTaps();
  expect(times.map((time) => taps.add(corner, time))).toEqual(answers);
});

// An x or y of 100 is already outside. The corner is hit at 0, 1500 and 3000, which gives two good
// pauses; if the taps between counted, the pauses would be 750 and fail.
test('a tap beside the corner does not count', () => {
  const taps = new CornerTaps();
  const places = [corner, { x: 100, y: 50 }, corner, { x: 50, y: 100 }, corner];
  expect(places.map((place, i) => taps.add(place, i * 750))).toEqual([false, false, false, false, true]);
});

test('lines wait for the console, the last hundred of them', () => {
  for (let i = 0; i < 102; i++) keepLine(`${i}`, 1);
  const texts = takeLines().map(([text]) => text);
  expect([texts.length, texts[0], texts[99]]).toEqual([100, '2', '101']);
  expect(takeLines()).toEqual([]);
});

interface Node {
  [field: string]: unknown;
  parent?: Node;
}

const within = (parent: Node, fields: Node = {}): Node => ({ ...fields, parent });

test('a widget is named by the fields, rows and entries that lead to it', () => {
  const view: Node = { kind: 'view' };
  const group = within(view);
  const list = within(group, { kind: 'list' });
  const row = within(list, { itemIndex: 12 });
  // The holder between row and button is named by no field, so the path passes over it, as it does
  // over the group around the list.
  const button = within(within(row));
  view.lsMail = list;
  row.btnClaim = button;
  const bar = within(view);
  const entry = within(bar);
  bar.__dic = { ord5: entry };
  view.gpTop = bar;

  const kinds = {
    isView: (node: object) => (node as Node).kind === 'view',
    isList: (node: object) => (node as Node).kind === 'list',
  };
  expect(findPath(button, kinds)).toEqual({ view, path: ['lsMail', '12', 'btnClaim'] });
  expect(findPath(entry, kinds)).toEqual({ view, path: ['gpTop', '__dic', 'ord5'] });
  expect(findPath(view, kinds)).toEqual({ view, path: [] });
  expect(findPath(within(row), kinds)).toEqual({ view, path: undefined });
  expect(findPath({}, kinds)).toBeUndefined();
});
