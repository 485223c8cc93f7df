/*
 * Runs labels on a real stage in the browser and judges them by pixels read back, live textures
 * and what layOutAll returns. Labels take their pictures only while a frame is drawn, so a test
 * draws before it counts. Each test has its own stage, and a picture still held after closing
 * fails it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Box, layOutAll } from '../display/box.ts';
import { Group } from '../display/group.ts';
import { countLive, describeLive, watchLive } from '../live.ts';
import { TestStage } from '../testStage.ts';
import { Label } from './label.ts';
import { resetTextDefaults, textDefaults } from './style.ts';

let screen: TestStage;

beforeEach(async () => {
  screen = await TestStage.open();
  watchLive(true);
});

// The list is read once the stage is closed but before the watch ends; the check comes last, so
// that a failure still leaves the defaults reset.
afterEach(() => {
  screen.close();
  const left = describeLive();
  watchLive(false);
  resetTextDefaults();
  expect(left).toEqual([]);
});

const label = (props: Partial<Label>) => Object.assign(new Label(), props);
const textures = () => screen.stage.renderer.texture.managedTextures.filter(Boolean).length;

/** How many pixels of a part of the screen are not black. */
function ink(x: number, y: number, width: number, height: number): number {
  screen.stage.draw();
  const { gl } = screen.stage.renderer;
  const pixels = new Uint8Array(width * height * 4);
  // WebGL counts rows from the bottom: on a stage 600 high, y 40 and height 40 read from row 520.
  gl.readPixels(x, 600 - y - height, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  // Red alone stands for the pixel, and faint edges up to 60 are left out.
  return pixels.filter((value, i) => i % 4 === 0 && value > 60).length;
}

test('200 labels take one texture for each different text and give every one back', () => {
  screen.frames(1);
  const before = textures();
  const panel = new Box();
  // 50 is even, so i % 50 settles the stroke as well: 50 different pictures, each shared by four
  // labels, not 100.
  for (let i = 0; i < 200; i++) panel.addChild(label({ text: `第${i % 50}名`, stroke: i % 2, y: i }));
  const hidden = label({ text: '看不见', visible: false });
  panel.addChild(hidden);
  screen.stage.root.addChild(panel);
  screen.frames(1);
  expect([textures() - before, countLive()]).toEqual([50, { 'text picture': 50 }]);
  // These 100 labels have strokes 0 and 1, so they add two pictures, while labels 100 to 199 still
  // hold the first 50.
  for (const child of panel.children.slice(0, 100) as Label[]) child.text = '同样';
  screen.frames(1);
  expect(countLive()).toEqual({ 'text picture': 52 });
  screen.stage.root.removeChild(panel);
  expect([textures() - before, countLive()]).toEqual([0, {}]);
  screen.stage.root.addChild(panel);
  screen.frames(1);
  expect(textures() - before).toBe(52);
  panel.destroy({ children: true });
  expect(textures() - before).toBe(0);
});

test('a label may take over the text of its neighbour', () => {
  const names = ['关羽', '张飞'].map((text, i) => label({ text, size: 30, textColor: 0xffffff, y: i * 40 }));
  const row = new Box();
  row.addChild(...names);
  screen.stage.root.addChild(row);
  const first = ink(0, 0, 200, 40);
  names[1].text = '关羽';
  expect([ink(0, 0, 200, 40), ink(0, 40, 200, 40)]).toEqual([first, first]);
});

test('a text that nobody has seen for minutes is still there', () => {
  const page = Object.assign(new Group(), { width: 200, height: 40 });
  page.addChild(label({ text: '城池', size: 30, textColor: 0xffffff }));
  screen.stage.root.addChild(page);
  const before = ink(0, 0, 200, 40);
  expect(before).toBeGreaterThan(50);
  page.visible = false;
  screen.stage.draw();
  const { gc } = screen.stage.renderer;
  // With -1 even a moment unused is too long. The pictures must survive this, as they keep no
  // canvas to be uploaded from again.
  gc.maxUnusedTime = -1;
  gc.run();
  page.visible = true;
  expect(ink(0, 0, 200, 40)).toBe(before);
});

test('a text is as large as it says at once, and a change of equal size leaves the layout alone', () => {
  const time = label({ text: '00:59', size: 30 });
  const row = Object.assign(new Group(), { flow: 'row', gap: 10 });
  const after = label({ text: '后', size: 30 });
  row.addChild(time, after);
  screen.stage.root.addChild(row);
  expect(row.width).toBe(time.width + 40);
  layOutAll();
  time.text = '00:58';
  expect(layOutAll()).toBe(0);
  time.text = '100:00';
  expect(layOutAll()).toBe(1);
  expect(after.x).toBe(time.width + 10);
  // With both sides set, 330 pixels of text in a width of 90 no longer reach the layout.
  time.width = 90;
  time.height = 40;
  layOutAll();
  time.text = '太长的文字也不改变大小';
  expect(layOutAll()).toBe(0);
});

test('wrapped text gets its height from the width that the parent gives, also in runs', () => {
  const column = Object.assign(new Group(), { flow: 'column', width: 100 });
  const text = label({ wrap: true, size: 20, percentWidth: 100, text: '一二三四五六七八' });
  const below = label({ text: '下' });
  column.addChild(text, below);
  layOutAll();
  // Five characters of 20 fit into 100, so eight take two lines of 24; the twelve below take
  // three.
  expect([text.height, below.y]).toEqual([48, 48]);
  text.runs = [{ text: '一二三四五六' }, { text: '七八九十一二', style: { textColor: 0xff0000, bold: true } }];
  layOutAll();
  expect([text.text, text.height, below.y]).toEqual(['一二三四五六七八九十一二', 72, 72]);
  const bubble = label({ wrap: true, size: 20, maxWidth: 100, text: '短' });
  expect(bubble.width).toBe(20);
  bubble.text = '长长长长长长长长';
  expect([bubble.width, bubble.height]).toEqual([100, 48]);
});

test('it stands where its alignment puts it, shrinks into its width, and shows nothing when it is empty', () => {
  const box = { width: 200, height: 60, size: 30 };
  const text = label({ ...box, text: '口', align: 'right', verticalAlign: 'bottom' });
  screen.stage.root.addChild(text);
  const total = ink(0, 0, 200, 60);
  expect(total).toBeGreaterThan(50);
  // 200 - 30 and 60 - 36: all the ink lies in the lower right corner of the box.
  expect(ink(170, 24, 30, 36)).toBe(total);
  Object.assign(text, { align: 'left', shrink: true, text: '口口口口口口口口口口口口' });
  expect(ink(200, 0, 200, 60)).toBe(0);
  // 360 pixels shrink into 200, so the twelfth character starts at about 183 and still has to
  // show.
  expect(ink(184, 0, 16, 60)).toBeGreaterThan(10);
  text.text = '';
  expect(ink(0, 0, 400, 100)).toBe(0);
});

test('a style of null takes the defaults, which the game may change', () => {
  textDefaults.size = 40;
  const text = label({ text: '三国' });
  expect([text.size, text.width]).toEqual([40, 80]);
  text.size = 20;
  expect(text.width).toBe(40);
  // Dropping the label's own value uncovers the default again, 40 and not 20.
  Object.assign(text, { size: null, bold: undefined });
  expect([text.size, text.bold, text.width]).toEqual([40, false, 80]);
});

test('a text longer than graphics memory takes in one piece is whole', () => {
  const line = '口口口口口口口口口口\n';
  const text = label({ size: 30, text: line.repeat(100).trim() });
  screen.stage.root.addChild(text);
  expect(text.height).toBe(3600);
  const first = ink(0, 0, 310, 540);
  // Moves up by 85 lines of 36, so the last 15 lines stand where the first 15 were.
  text.y = -3060;
  expect(ink(0, 0, 310, 540)).toBe(first);
});

test('texts come back after the device has taken the graphics memory away', async () => {
  screen.stage.root.addChild(label({ text: '口口口', size: 40 }));
  const before = ink(0, 0, 200, 60);
  const { renderer } = screen.stage;
  const loss = renderer.gl.getExtension('WEBGL_lose_context') as WEBGL_lose_context;
  const event = (name: string) => new Promise((done) => renderer.canvas.addEventListener(name, done, { once: true }));
  const lost = event('webglcontextlost');
  loss.loseContext();
  await lost;
  // The await may go on while other listeners still handle the loss; restoring is allowed only
  // after them, hence one more turn.
  await new Promise((done) => setTimeout(done, 0));
  const restored = event('webglcontextrestored');
  loss.restoreContext();
  await restored;
  expect(ink(0, 0, 200, 60)).toBe(before);
});

test('letters of a label that is scaled up are as sharp as larger ones', () => {
  screen.stage.root.addChild(
    label({ text: '首充豪礼', size: 20, scaleX: 2, scaleY: 2 }),
    label({ text: '首充豪礼', size: 40, y: 100 }),
  );
  // Scale 2 doubles the picture's resolution, so size 20 is drawn with as many pixels as 40.
  expect(ink(0, 0, 200, 80)).toBe(ink(0, 100, 200, 80));
});
