/*
 * Drives the controls on a test stage in the browser and checks what is seen and touched: pixels
 * read back from the canvas, taps and drags, and the events they cause. Boxes go onto a fresh
 * stage through `add`, time moves on by `screen.frames`, and `colorAt` draws before it reads, so a
 * change shows without a frame in between. What is still alive after a test is compared with an
 * empty list, so a test also fails for what it leaves behind. The expected values fit frames of 20
 * ms: seven of them bring a tween to 140 ms.
 */
import { ImageSource, Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '../live.ts';
import { setReporter } from '../report.ts';
import type { SkinNode } from '../skins/format.ts';
import { TestStage } from '../testStage.ts';
import { BitmapLabel } from '../text/bitmapLabel.ts';
import { Label } from '../text/label.ts';
import { TextInput } from '../text/textInput.ts';
import { tween } from '../tween.ts';
import { Box } from './box.ts';
import { Component } from './component.ts';
import { Image } from './image.ts';
import { ProgressBar } from './progressBar.ts';
import { Rect } from './rect.ts';
import { Slider } from './slider.ts';
import { CheckBox } from './toggleButton.ts';
import type { TweenGroup } from './tweenGroup.ts';
import './tweenGroup.ts';

let screen: TestStage;

beforeEach(async () => {
  screen = await TestStage.open();
  watchLive(true);
});

// The list is read after the stage is closed, as tests leave their boxes on it, and before the
// watch is switched off. The expectation comes last: it throws when something is left, and the
// reporter and the watch must be back in place for the next test by then.
afterEach(() => {
  screen.close();
  const left = describeLive();
  watchLive(false);
  setReporter(console);
  expect(left).toEqual([]);
});

/**
 * The props are set in their written order and before the box has a parent. A component therefore
 * has them all when 'added' makes it whole and calls `skinned`.
 */
const add = <T extends Box>(box: T, props: object): T => screen.stage.root.addChild(Object.assign(box, props));

/** Red, green and blue at a place of the screen. */
function colorAt(x: number, y: number): string {
  screen.stage.draw();
  const { gl } = screen.stage.renderer;
  const pixel = new Uint8Array(4);
  // WebGL counts rows from the bottom, so y is turned round for a canvas 600 pixels high: y = 5
  // reads row 594.
  gl.readPixels(x, 599 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  // Each channel is rounded to a digit from 0 to 3, so that small differences in blending do not
  // matter: 255 gives 3, 128 gives 2, and pure red reads "300".
  return [...pixel.slice(0, 3)].map((value) => Math.round(value / 85)).join('');
}

/** 100 × 20 pixels, red on the left and green on the right. */
function picture(): Texture {
  // The canvas has an empty border of 10 pixels around the colours. A cut that forgot where the
  // frame begins would show that border.
  const canvas = Object.assign(document.createElement('canvas'), { width: 120, height: 40 });
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  for (const [x, color] of [
    [10, '#f00'],
    [60, '#0f0'],
  ] as const) {
    context.fillStyle = color;
    context.fillRect(x, 10, 50, 20);
  }
  // Cloning the frame of a new texture yields a Pixi Rectangle to fill in.
  const frame = new Texture().frame.clone();
  Object.assign(frame, { x: 10, y: 10, width: 100, height: 20 });
  return new Texture({ source: new ImageSource({ resource: canvas }), frame });
}

// The picture is drawn at twice its width, red up to x = 100 and green from there. A clip of 90
// shows 45 texture pixels, all red; squeezed into 90, the picture would already be green at 80.
test('a clipped picture is cut, not squeezed, follows a tween, and is whole again without the clipping', () => {
  const bar = add(new Image(), {
    source: picture(),
    width: 200,
    height: 40,
    clipRect: { x: 0, y: 0, width: 90, height: 40 },
  });
  expect([colorAt(80, 5), colorAt(95, 5)]).toEqual(['300', '000']);
  // The image cuts its texture instead of using a mask, which only trimmed textures need.
  expect(bar.mask).toBeUndefined();
  tween(bar.clipRect as object).to({ width: 150 }, 100);
  screen.frames(6);
  expect([colorAt(95, 5), colorAt(145, 5), colorAt(155, 5)]).toEqual(['300', '030', '000']);
  // From x = 120 the clip reaches to 270 but ends at the image's 200. The cut then begins 60 %
  // into the texture, where it is green.
  Object.assign(bar.clipRect as object, { x: 120 });
  expect([colorAt(110, 5), colorAt(125, 5)]).toEqual(['000', '030']);
  bar.clipRect = undefined;
  expect([colorAt(5, 5), colorAt(195, 35)]).toEqual(['300', '030']);
});

test('a clipped box hides and hits nothing beyond its clipping, also after it was emptied', () => {
  const box = add(new Box(), { clipRect: { x: 0, y: 0, width: 50, height: 50 } });
  const fill = () =>
    box.addChild(Object.assign(new Rect(), { width: 100, height: 100, color: 0xffffff, touchEnabled: true }));
  const tapped = vi.fn();
  fill().on('pointertap', tapped);
  expect([colorAt(45, 45), colorAt(55, 45)]).toEqual(['333', '000']);
  screen.tap(45, 45);
  screen.tap(55, 45);
  expect(tapped).toHaveBeenCalledTimes(1);
  // Only the rect comes back: whatever does the clipping is not handed out as a child. The second
  // fill shows that it also outlives the emptying.
  expect(box.removeChildren().length).toBe(1);
  fill();
  expect([colorAt(45, 45), colorAt(55, 45)]).toEqual(['333', '000']);
});

// Half of 200 pixels is filled at 5 of 10, so 95 is white and 105 black. Beyond the maximum the
// bar stays full while the label still tells the true value. The label lies at x = 300, away from
// the pixels that are read.
test('a progress bar fills up to its value, which can be tweened', () => {
  const fill = { tag: 'rect', id: 'fill', props: { color: 0xffffff, left: 0, right: 0, top: 0, bottom: 0 } };
  const skin: SkinNode = {
    tag: 'skin',
    props: { width: 200, height: 20 },
    children: [fill, { tag: 'label', id: 'labelDisplay', props: { x: 300 } }],
  };
  const bar = add(new ProgressBar(skin), { maximum: 10, value: 5 });
  expect([colorAt(95, 10), colorAt(105, 10), bar.labelDisplay?.text]).toEqual(['333', '000', '5/10']);
  tween(bar).to({ value: 20 }, 100);
  screen.frames(6);
  expect([colorAt(195, 10), bar.labelDisplay?.text]).toEqual(['333', '20/10']);
  bar.maximum = 0; // a table row without a target
  expect(colorAt(5, 10)).toBe('000');
});

// The thumb is 20 wide in 220, which leaves 200 pixels for values from 0 to 10, or 40 for each
// step of 2. The finger holds the thumb by its middle: x = 110 means 5, which rounds up to 6 and
// puts the thumb at 120.
test('a slider follows the finger in steps and tells it, but not what code sets', () => {
  const skin: SkinNode = {
    tag: 'skin',
    props: { width: 220, height: 20 },
    children: [{ tag: 'rect', id: 'thumb', props: { width: 20, height: 20 } }],
  };
  const slider = add(new Slider(skin), { maximum: 10, step: 2 });
  const values: number[] = [];
  slider.on('change', () => values.push(slider.value));
  slider.value = 10;
  screen.stage.draw();
  expect([slider.thumb?.x, values]).toEqual([200, []]);
  screen.press(10, 10);
  // The finger leaves the slider downwards and is still followed until it lifts; the move after
  // that changes nothing.
  screen.moveTo(110, 300);
  screen.lift();
  screen.moveTo(300, 10);
  expect([values, slider.thumb?.x]).toEqual([[0, 2, 4, 6], 120]);
});

// Part a waits 100 ms and fades in for another 100, so the group ends at 200 ms. Part b, with its
// loop of -1, does not put that off.
test('a tween group moves parts by their ids, from any time on, and ends with the longest of them', () => {
  const skin: SkinNode = {
    tag: 'skin',
    children: [
      {
        tag: 'tweenGroup',
        id: 'open',
        props: {
          tweens: [
            { part: 'a', steps: [{ set: { alpha: 0 } }, { wait: 100 }, { to: { alpha: 1 }, ms: 100 }] },
            { part: 'b', steps: [{ to: { x: 50 }, ms: 50 }], loop: -1 },
          ],
        },
      },
      { tag: 'box', id: 'a' },
      { tag: 'box', id: 'b' },
    ],
  };
  const panel = add(new Component(skin), {}) as Component & { open: TweenGroup; a: Box; b: Box };
  const ended = vi.fn();
  panel.open.on('complete', ended);
  panel.open.play();
  expect(panel.a.alpha).toBe(0);
  // Seven frames make 140 ms, 40 of them in the fade, hence 0.4. The five paused frames do not
  // count, and three more reach 200 ms.
  screen.frames(7);
  panel.open.pause();
  screen.frames(5);
  expect(panel.a.alpha).toBeCloseTo(0.4);
  panel.open.resume();
  screen.frames(3);
  expect([panel.a.alpha, ended.mock.calls.length]).toEqual([1, 1]);
  // Starting at 150 ms sets the parts at once, without a frame: the fade is half done. A stop
  // leaves them there and sends no 'complete'.
  panel.open.play(150);
  expect([panel.a.alpha, ended.mock.calls.length]).toEqual([0.5, 1]);
  panel.open.stop();
  screen.frames(10);
  expect([panel.a.alpha, ended.mock.calls.length]).toEqual([0.5, 1]);
  panel.open.play();
  panel.destroy({ children: true });
  screen.frames(1); // nothing is left running
});

test('a field with a first value does not wipe out the part of that name', () => {
  const error = vi.fn();
  setReporter({ ...console, error });
  class Careless extends Component {
    /**
     * This initializer runs after the constructor of Component, which has already put the skin's
     * part into `box`, and so overwrites it with null.
     */
    box: Box | null = null;
  }
  const panel = new Careless({ tag: 'skin', children: [{ tag: 'box', id: 'box' }] });
  // The first parent sends 'added', upon which the component puts back each part whose member is
  // empty and reports it. A parent that is on no stage is enough.
  new Box().addChild(panel);
  expect(panel.box).toBeInstanceOf(Box);
  expect(error.mock.calls).toEqual([["Careless.box is a skin's part and takes no first value"]]);
});

// There is no expectation in here: the test passes when neither a setter nor the next frame throws
// on a destroyed box, and when the check after each test finds nothing that the late writes
// brought to life.
test('a late reply may write to every control of a panel that was closed', () => {
  const skin: SkinNode = { tag: 'skin', children: [{ tag: 'label', id: 'labelDisplay' }] };
  const writes: [Box, object][] = [
    [
      new Label(),
      {
        text: '迟到',
        size: 40,
        width: 50,
        wrap: true,
        runs: [{ text: 'x' }],
        clipRect: { x: 0, y: 0, width: 1, height: 1 },
      },
    ],
    [new BitmapLabel(), { font: 'none', text: '1' }],
    [new TextInput(), { text: '1', prompt: '2' }],
    [new CheckBox(skin), { text: '1', icon: 'a', enabled: false, selected: true, pressed: 0.5, skin: undefined }],
    [new ProgressBar(skin), { value: 5, maximum: 6 }],
    [new Slider(skin), { value: 5 }],
    [new Rect(), { color: 5, radius: 6, width: 7 }],
    [new Image(), { source: picture(), clipRect: { x: 0, y: 0, width: 1, height: 1 } }],
  ];
  const panel = add(new Box(), {});
  panel.addChild(...writes.map(([box]) => box));
  // One frame on the stage lets the controls be laid out and drawn before they are destroyed.
  screen.frames(1);
  panel.destroy({ children: true });
  for (const [box, values] of writes) Object.assign(box, values);
  screen.frames(1);
});
