/*
 * Turns templates into text and compares the result with literal flows and label fields: filling
 * in values, choosing fonts, and passing the outcome to labels, live values and
 * character-by-character typing. Before each test the log is led into `lines` and the table "font"
 * gets five rows, so that 401 in a template leads to a style the expectations know. Rows of other
 * tables are put in by the tests that need them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import type { StyledText } from '#engine/text/label';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { appendToConsole, consoleCreated } from './log.ts';
import { str, str_sd, str_t, str_ts } from './strings.ts';
import { FAIL_FONT } from './text/fonts.ts';
import { heroFullName } from './text/itemName.ts';
import { PumpText } from './text/pumpText.ts';
import { TextScheme } from './text/textScheme.ts';
import { DataSource } from './values/dataSource.ts';

const lines: string[] = [];
const red = { textColor: 0xff0000, stroke: 2, strokeColor: 0 };
const plain = { size: 20, textColor: 0xffffff, bold: false };

beforeEach(() => {
  lines.length = 0;
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  // Row 140 answers for an item of quality 4 in `itemQ1`, row 240 for `4,2` in `colorQ`. Row 240
  // has a colour alone; the expected style adds a stroke of 0 and takes the text colour for the
  // stroke as well.
  replaceTable('font', { 1: plain, 140: red, 240: { textColor: 5 }, 401: { size: 1 }, 500: { size: 2 } });
});

afterEach(() => {
  consoleCreated.fill();
  appendToConsole.fill();
  vi.useRealTimers();
});

const [f401, f500] = [{ size: 1 }, { size: 2 }];

// A lone array gives the values by index, a lone object by name, and a missing value leaves
// nothing, as in 'a-'. Unpaired braces are dropped, and an unclosed font lasts to the end. After
// an inner font the outer one returns. `color` cuts at the last '&&', so 'a&&b&&0x10' is the text
// 'a&&b' in colour 16. An unknown format shows a question mark.
test.each<[template: string, args: unknown[], flow: [text: string, style?: object][], kind?: string]>([
  ['Gold: {0}', [500], [['Gold: 500']], 'dynamic'],
  ['{0} of {1}', [[3, 5]], [['3 of 5']], 'dynamic'],
  ['{who} joined', [{ who: 'Ann' }], [['Ann joined']], 'dynamic'],
  ['{0}-{1}', ['a'], [['a-']], 'dynamic'],
  ['a{{0}}b', [1], [['a{0}b']]],
  ['a}b', [], [['ab']]],
  ['ab{', [], [['ab']]],
  ['x{abc', [], [['xabc']]],
  ['{401|x}}', [], [['x}', f401]], 'rich'],
  ['a{401|never closed', [], [['a'], ['never closed', f401]], 'rich'],
  ['{401|a{500|b}c}d', [], [['a', f401], ['b', f500], ['c', f401], ['d']], 'rich'],
  [
    '{401|{0}}{500|{1}',
    ['Win', '(2/3)'],
    [
      ['Win', f401],
      ['(2/3)', f500],
    ],
    'dynamic rich',
  ],
  ['{0@string}!', [1], [['1!']], 'dynamic rich'],
  ['{0@nonesuch}{1@toString}', [1, 2], [['??']], 'dynamic rich'],
  ['{0@color}', ['Done&&65280'], [['Done', { textColor: 0xff00 }]], 'dynamic rich'],
  ['{401|{0@color}}', ['a&&b&&0x10'], [['a&&b', { size: 1, textColor: 16 }]], 'dynamic rich'],
  [
    '{0@colorQ}:{1@color}',
    ['Sword(3/5),4,2', 'sharp&&4204053'],
    [['Sword(3/5)', { textColor: 5, stroke: 0, strokeColor: 5 }], [':'], ['sharp', { textColor: 0x402615 }]],
    'dynamic rich',
  ],
  ['{0@colorQ}', ['word,9,1'], [['word']], 'dynamic rich'],
])('%s with %j', (template, args, flow, kind = '') => {
  const scheme = new TextScheme(template, null);
  // Parts outside a font have no style here, since the default font is null; `toEqual` takes an
  // undefined style for an absent one.
  expect(scheme.genFlow(...args)).toEqual(flow.map(([text, style]) => ({ text, style })));
  expect(scheme.genText(...args)).toBe(flow.map(([text]) => text).join(''));
  // A format makes a template rich even if no style comes of it, as '{0@string}!' shows; doubled
  // braces make it neither.
  expect([scheme.isDynamic && 'dynamic', scheme.isRich && 'rich'].filter(Boolean).join(' ')).toBe(kind);
  expect(lines).toEqual([]);
});

test('unstyled parts take the default font, and a missing one is seen', () => {
  const scheme = new TextScheme('a{9|b}{0}', 1);
  expect(scheme.genFlow('c')).toEqual([
    { text: 'a', style: plain },
    { text: 'b', style: FAIL_FONT },
    { text: 'c', style: plain },
  ]);
  expect(lines).toEqual(['[ERROR]找不到字体(%d)9']);
  scheme.setDefaultFont(500);
  expect(scheme.genFlow('c')[2].style).toEqual(f500);
  expect(new TextScheme('a', 9).genFlow()).toEqual([{ text: 'a', style: FAIL_FONT }]);
  expect(new TextScheme(undefined).genText()).toBe('NO TEXT');
});

test('items are named by all that tells them apart', () => {
  changeRow('item', 1, { name: '剑', class: 11, quality: 4 });
  changeRow('item', 2, { name: '关羽', class: 6, quality: 5 });
  changeRow('refine', [4, 3], { name: '+3' });
  heroFullName.fill((cid, star) => `英雄${cid}${star}星`);
  // The array keeps an object from being taken for a set of named values, as in '{who} joined'.
  const item = (value: unknown, format = 'item') => new TextScheme(`{0@${format}}`, null).genFlow([value]);
  expect(item(1)).toEqual([{ text: '剑' }]);
  // The refine name is found by quality 4 and refine 3, and 150000 is counted in units of 10000,
  // hence 15万.
  expect(item({ cid: 1, cnt: 150000, refine: 3 })).toEqual([{ text: '剑+3×15万' }]);
  expect(item({ cid: 2, star: 2 })).toEqual([{ text: '英雄22星' }]);
  expect(item(1, 'itemQ1')).toEqual([{ text: '剑', style: red }]);
  expect(item(-1, 'itemQ2')).toEqual([{ text: '未知道具' }]);
  expect(item({ tb: 'item', id: -1 }, 'quest')).toEqual([{ text: '?' }]);
  heroFullName.fill();
});

test('a label gets a plain text with its font, or a flow', () => {
  changeRow('str', 'hello', { TEXT: '你好{0}', FONT: 1 });
  changeRow('str', 'rich', { TEXT: '{401|a}b' });
  const label = { text: '', bold: true } as { text: string; bold: boolean; runs?: readonly StyledText[] };
  str_t(label as never, 'hello', '!');
  // Font 1 says `bold: false`, but only truthy fields are copied, so the label stays bold.
  expect(label).toEqual({ text: '你好!', size: 20, textColor: 0xffffff, bold: true });
  str_t(label as never, 'rich');
  expect(label.runs).toEqual([{ text: 'a', style: f401 }, { text: 'b' }]);
  str_ts(label as never, 500, '{0@string}c', 1);
  expect(label.runs).toEqual([{ text: '1c', style: f500 }]);
  expect(str('nonesuch')).toBe('[nonesuch]');
});

test('a live text follows its values', () => {
  const count = new DataSource(1);
  const text = str_sd('{0}/{1}', count, 5);
  count.value = 2;
  expect(text.value).toBe('2/5');
  text.stopWatch();
});

// The key `runs`, even while undefined, is the only difference between the two labels, and it
// decides whether styled runs or plain text are typed.
test.each<[what: string, label: object, shown: unknown[]]>([
  [
    'styled text',
    { runs: undefined },
    [
      [{ text: 'a', style: f401 }],
      [{ text: 'ab', style: f401 }],
      [
        { text: 'ab', style: f401 },
        { text: 'c', style: plain },
      ],
    ],
  ],
  ['plain text', {}, ['a', 'ab', 'abc']],
])('types %s character by character', (_what, label, shown) => {
  vi.useFakeTimers();
  const field = label as { text: string; runs?: unknown };
  const done = vi.fn();
  const pump = new PumpText(field as never);
  pump.setText(new TextScheme('{401|ab}c', 1));
  pump.start(done);
  const pass = (ms: number) => {
    vi.advanceTimersByTime(ms);
    clock.advance();
    return field.runs ?? field.text;
  };
  expect([pass(100), pass(100), pass(100)]).toEqual(shown);
  // The end is told 1000 ms after the last character, 999 + 1, and the later 2000 ms must not tell
  // it again.
  pass(999);
  expect(done).not.toHaveBeenCalled();
  pass(1);
  pass(2000);
  expect(done).toHaveBeenCalledOnce();
  clock.reset();
});
