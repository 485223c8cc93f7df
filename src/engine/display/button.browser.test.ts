/*
 * Drives buttons and a check box with simulated touches on a test stage, and compares what is
 * heard, which state shows and how large things are drawn. All cases but the last hand their
 * button to show, which places it at 100, 100 and returns a list that goes on filling as events
 * come. A tap at 150, 120 thus lands at 50, 20 inside the button.
 */
import { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '../live.ts';
import type { SkinNode } from '../skins/format.ts';
import { TestStage } from '../testStage.ts';
import '../text/label.ts'; // skins name it
import { TOUCH, tapIgnored } from '../touch.ts';
import { Box } from './box.ts';
import { Button, buttonReleased } from './button.ts';
import './group.ts';
import './image.ts';
import './rect.ts';
import { CheckBox } from './toggleButton.ts';

let screen: TestStage;

beforeEach(async () => {
  screen = await TestStage.open();
  watchLive(true);
});

// The expectation comes last, so that a failure still leaves the stage closed and the watch
// switched off.
afterEach(() => {
  buttonReleased.fill();
  screen.close();
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

/**
 * The plain box is there to give the skin the listed states. Where a wanted state is missing, the
 * button falls back to "up".
 */
const skin = (...states: string[]): SkinNode => ({
  tag: 'skin',
  props: { width: 200, height: 80 },
  children: [
    { tag: 'rect', props: { width: 200, height: 80 } },
    { tag: 'box', only: states },
    { tag: 'label', id: 'labelDisplay', props: { text: '原文' } },
    { tag: 'image', id: 'iconDisplay' },
  ],
});

function show(button: Button): string[] {
  const heard: string[] = [];
  button.on(TOUCH.tap, () => heard.push('tap'));
  button.on('change', () => heard.push('change'));
  buttonReleased.fill((released) => heard.push(released === button ? 'sound' : 'wrong sound'));
  screen.stage.root.addChild(Object.assign(button, { x: 100, y: 100 }));
  return heard;
}

test('a tap sounds, then is heard; switched off, it is kept from everything below', () => {
  const button = new Button(skin('down', 'disabled'));
  const heard = show(button);
  const below = vi.fn();
  screen.stage.root.on(TOUCH.tap, below);
  screen.tap(150, 120);
  expect([heard.splice(0), below.mock.calls.length]).toEqual([['sound', 'tap'], 1]);
  button.enabled = false;
  const ignored = vi.fn();
  tapIgnored.fill(ignored);
  // The button's own tap listener was added in its constructor and so runs first. It stops the
  // touch there, which keeps it from the list and from the root, and passes it to tapIgnored.
  screen.tap(150, 120);
  tapIgnored.fill();
  expect(ignored).toHaveBeenCalledOnce();
  expect([heard, below.mock.calls.length, button.currentState, button.tint]).toEqual([[], 1, 'disabled', 0xffffff]);
  // This skin has no "disabled", so the state falls back to "up" and the tint has to show that the
  // button is off.
  button.skin = skin('down');
  expect(button.tint).not.toBe(0xffffff); // it looks switched off in any skin
  button.enabled = true;
  expect([button.currentState, button.tint]).toEqual(['up', 0xffffff]);
});

test('a caption keeps its distance from the sides of a narrower or wider plate, and makes room for an icon', () => {
  const row: SkinNode = {
    tag: 'group',
    props: { flow: 'row' },
    children: [
      { tag: 'image', id: 'iconDisplay' },
      { tag: 'label', id: 'labelDisplay', props: { maxWidth: 140, wrap: false, shrink: true } },
    ],
  };
  const plate: SkinNode = { tag: 'skin', props: { width: 200, height: 80 }, children: [row] };
  const button = Object.assign(new Button(plate), {
    text: 'a caption that is far too long for every one of these plates',
  });
  show(button);
  const roomAt = (width: number, icon?: Texture) => {
    Object.assign(button, { width, icon });
    screen.stage.draw();
    return button.labelDisplay?.width;
  };
  // The skin leaves 200 - 140 = 60 beside the caption, and that margin is kept: 120 - 60 = 60 and
  // 320 - 60 = 260. The white texture is one pixel wide and takes its share, 139.
  expect([roomAt(200), roomAt(120), roomAt(320), roomAt(200, Texture.WHITE)]).toEqual([140, 60, 260, 139]);
});

test('it sinks in under the finger without moving its neighbours, and the rim still counts', () => {
  const button = new Button(skin('down'));
  const heard = show(button);
  screen.stage.draw();
  const atRest = button.getBounds().width;
  // One pixel inside the corner. At 0.94 the drawn edge moves in by 200 * 0.06 / 2 = 6, so this
  // point then lies outside the picture. containsPoint multiplies the distance from the middle by
  // the same 0.94 and gets 99 of 100 again, so the lift still counts as a tap.
  screen.press(101, 101);
  screen.frames(6);
  expect([button.currentState, button.getBounds().width / atRest]).toEqual(['down', expect.closeTo(0.94)]);
  expect([button.scaleX, button.width, button.x]).toEqual([1, 200, 100]);
  screen.lift();
  screen.frames(10);
  expect([heard, button.currentState, button.getBounds().width]).toEqual([['sound', 'tap'], 'up', atRest]);
  // lifted elsewhere, and gone with the finger on it
  screen.press(150, 120);
  screen.moveTo(10, 10);
  screen.lift();
  expect([heard.length, button.currentState]).toEqual([2, 'up']);
  screen.press(150, 120);
  screen.frames(2);
  // Leaving the stage has to stop the tween and reset the size itself, or the button would come
  // back half pressed.
  screen.stage.root.removeChild(button);
  expect(button.pressed).toBe(1);
});

test('another skin shows the same text and icon, or its own where code has set none', () => {
  const button = new Button(skin());
  show(button);
  expect(button.text).toBe('原文');
  const other = skin();
  Object.assign(other.children?.[2].props ?? {}, { text: '另一个' });
  button.skin = other;
  expect(button.text).toBe('另一个');
  button.text = '领取';
  button.icon = 'gold';
  // The caption and icon set by code are kept in the button and written into the new parts, over
  // the skin's own text.
  button.skin = skin();
  expect([button.labelDisplay?.text, button.iconDisplay?.source]).toEqual(['领取', 'gold']);
});

test('a state that code has set stays', () => {
  const tab = new Button(skin('selected', 'down'));
  show(tab);
  // The button changes its state only while it still shows the one it chose last, so even "down",
  // which this skin has, is passed over.
  tab.currentState = 'selected';
  screen.tap(150, 120);
  screen.frames(10);
  expect(tab.currentState).toBe('selected');
});

test('a check box turns before its listeners hear of it, and tells only what the player did', () => {
  const box = new CheckBox(skin('selected'));
  const heard = show(box);
  box.on(TOUCH.tap, () => heard.push(`${box.selected}`));
  box.selected = true;
  expect([heard, box.currentState]).toEqual([[], 'selected']);
  screen.tap(150, 120);
  expect([heard, box.currentState]).toEqual([['sound', 'change', 'tap', 'false'], 'up']);
  box.selected = true;
  box.enabled = false;
  expect(box.currentState).toBe('selected'); // the tick stays visible
});

test('fields of a subclass are ready when it fills its skin, also those that the placing skin sets', () => {
  class Level extends Button {
    level = 1;
    protected override skinned(): void {
      super.skinned();
      this.text = `${this.level}级`;
    }
  }
  // The field gets its 1 after the base constructor has returned, and the 5 comes later still. A
  // caption filled during construction alone would show neither number.
  const [plain, placed] = [new Level(skin()), Object.assign(new Level(skin()), { level: 5 })];
  new Box().addChild(plain, placed);
  expect([plain, placed].map(({ labelDisplay }) => labelDisplay?.text)).toEqual(['1级', '5级']);
});
