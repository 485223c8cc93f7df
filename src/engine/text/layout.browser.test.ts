/*
 * Checks line breaking and measuring against the widths that the browser's own canvas gives.
 * Chinese characters are as wide as their font size, so limits can be counted in characters and
 * many results worked out by hand; Latin letters and figures are only compared.
 */
import { expect, test } from 'vitest';
import { layOutText, type Run } from './layout.ts';
import { measureText } from './measure.ts';
import { lookOf, type TextStyle } from './style.ts';

const SIZE = 20;
const run = (text: string, style: TextStyle = {}): Run => ({ text, look: lookOf({ size: SIZE, ...style }) });
const linesOf = (text: string, characters: number) =>
  layOutText([run(text)], characters * SIZE, 0).lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));

// The third column is the limit in characters of 20 pixels. With 5, 赵子龙来了 would just fit, but 了
// and its comma are one unit and move down together. A blank behind a unit does not count against
// the limit, so 一二三四 fills 4 and the blank is cut off.
test.each([
  ['breaks between any two characters', '对敌方全体造成伤害', 4, ['对敌方全', '体造成伤', '害']],
  ['never opens a line with punctuation', '赵子龙来了，快跑！', 5, ['赵子龙来', '了，快跑！']],
  ['nor ends one with a bracket', '造成伤害（三成）', 5, ['造成伤害', '（三成）']],
  ['keeps values whole', '攻击力提高+12.5%', 6, ['攻击力提高', '+12.5%']],
  ['keeps words whole', '装备Excalibur之剑', 5, ['装备', 'Excalibur', '之剑']],
  ['keeps ellipses whole', '等一等我……', 5, ['等一等', '我……']],
  ['fills the line in spite of a blank', '攻击 对敌方全体造成', 5, ['攻击 对敌', '方全体造成']],
  ['lets a blank hang over the edge', '一二三四 五六', 4, ['一二三四', '五六']],
  ['breaks what is longer than a line', '甲ABCDEFGHIJKLMNOP乙', 4, ['甲', 'ABCDEF', 'GHIJKL', 'MNOP乙']],
  ['keeps empty lines and indents', '一\n\n　　二三', 4, ['一', '', '　　二三']],
])('wrapping %s', (_, text, characters, lines) => {
  expect(linesOf(text, characters)).toEqual(lines);
});

test('pieces of different styles share a baseline, keep together across styles, and the largest gives the height', () => {
  const big = { size: 40, bold: true };
  // The plus, 50, % and comma form one unit out of three runs; 提高 has used 40 of the 100, so the
  // unit moves down whole.
  const { lines, height, width } = layOutText([run('提高+'), run('50', big), run('%，持续')], 100, 4);
  expect(lines.map(({ pieces }) => pieces.map(({ text }) => text))).toEqual([['提高'], ['+', '50', '%，'], ['持续']]);
  expect(lines.map((line) => line.height)).toEqual([24, 48, 24]);
  expect(height).toBe(24 + 4 + 48 + 4 + 24);
  const [plus, fifty] = lines[1].pieces;
  expect(fifty.x).toBeCloseTo(plus.width);
  expect(fifty.width).toBeCloseTo(measureText('50', big));
  expect(width).toBe(Math.ceil(lines[1].width));
});

test('a width depends on family, size, weight and spacing, and is no wider than what is drawn', () => {
  expect(measureText('三国', { size: 30 })).toBeCloseTo(60);
  expect(measureText('Ready', { size: 30, bold: true })).toBeGreaterThan(measureText('Ready', { size: 30 }));
  expect(measureText('Ready', { fontFamily: 'title' })).not.toBeCloseTo(measureText('Ready', { fontFamily: 'body' }));
  // Three characters of 30 and two gaps of 5; the gap behind the last is taken off.
  expect(measureText('三国志', { size: 30, letterSpacing: 5 })).toBeCloseTo(100);
  expect(measureText('')).toBe(0);
  // what a table says badly must not leave the font of the text before
  expect(measureText('三国', { size: 30, fontFamily: `"; '\\` })).toBeCloseTo(60);
});

test('a text keeps its lines in a box that is as wide as the longest of them', () => {
  const text = [run('Players under 16 can spend up to ¥200 a month.')];
  for (let limit = 100; limit < 300; limit++) {
    // The width is rounded up after taking off 0.01, and breaking allows the same 0.01: a line of
    // 150.005 gives 150 and still fits.
    const { width } = layOutText(text, limit, 0);
    expect(layOutText(text, width, 0).width).toBe(width);
  }
});
