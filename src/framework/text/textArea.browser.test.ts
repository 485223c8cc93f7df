/*
 * Gives a `TextArea` markup in one test and records in the other, and checks the labels made from
 * them and how they stack. The area is set up before its content, since the setters read `filter`
 * at once, and `layOutAll` runs before anything is measured.
 */
import { expect, test } from 'vitest';
import { layOutAll } from '#engine/display/box';
import type { BitmapLabel } from '#engine/text/bitmapLabel';
import type { Label } from '#engine/text/label';
import { changeRow } from '#framework/fakeTables';
import { TextArea } from './textArea.ts';

/**
 * Undefined stands for a child without runs, such as a gap or a bitmap label.
 */
const runsOf = (area: TextArea) => area.children.map((child) => (child as Label).runs?.map(({ text }) => text));

test('markup becomes labels, one below the other, without what is meant for others', () => {
  changeRow('font', 1, { size: 20 });
  const area = Object.assign(new TextArea(), { width: 300, filter: 'a' });
  area.text =
    '<text><title>公告</title><br/><p filter="b">no</p><p font="401">x<b font="77">y</b><i filter="b">z</i></p></text>';
  layOutAll();
  // Font 77 is not found, so its text comes as two runs, the first naming the id.
  expect(runsOf(area)).toEqual([['公告'], undefined, ['x', '[NoFont=77]:', 'y']]);
  const [title, gap, paragraph] = area.children;
  expect([title.width, paragraph.width]).toEqual([300, 300]);
  expect(gap.y).toBe(title.height + 8);
  // The empty line is 42 - 8 = 34 high, and the gap of 8 follows.
  expect(paragraph.y).toBe(gap.y + 42);
  expect(area.height).toBe(paragraph.y + paragraph.height);
  expect(() => {
    area.text = '<text><h1>x</h1></text>';
  }).toThrow('TextArea: unsupported tag. <h1>');
  expect(() => {
    area.text = '<p>x</p>';
  }).toThrow('TextArea: text is not started with <text> tag.');
  area.destroy({ children: true });
});

test('records become labels too, with a line of room below', () => {
  const area = Object.assign(new TextArea(), { width: 300 });
  area.jsonData = [
    { type: 'title', text: '{401|a}b', font: 500 },
    { type: 'p', text: 'c', filter: 'x' },
    { type: 'p', text: '{1}', bitmap: 'nonesuch_fnt' },
  ];
  layOutAll();
  expect(runsOf(area)).toEqual([['a', 'b'], undefined]);
  const [, number] = area.children as [Label, BitmapLabel];
  // A bitmap text is not read as a template, so the braces stay.
  expect([number.font, number.text]).toEqual(['nonesuch_fnt', '{1}']);
  // Records leave one `lineHeight` below, markup leaves 0.
  expect(area.height).toBe(number.y + number.height + 42);
  area.destroy({ children: true });
});
