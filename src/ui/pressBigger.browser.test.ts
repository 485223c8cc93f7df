/*
 * Presses boxes on a stage of their own and measures them on the screen, where the growth shows,
 * while their layout values must stay put. The second test follows a finger over the edge of the
 * grown part to find where a tap ends.
 */
import { Point } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Box } from '#engine/display/box';
import { Button } from '#engine/display/button';
import { describeLive, watchLive } from '#engine/live';
import { TestStage } from '#engine/testStage';
import { TOUCH } from '#engine/touch';
import { setPressBigger } from './pressBigger.ts';

let screen: TestStage;
let taps = 0;

beforeEach(async () => {
  screen = await TestStage.open();
  watchLive(true);
  taps = 0;
});

// The stage closes first, so that only real leftovers are listed; watching is switched off before
// the check can throw.
afterEach(() => {
  screen.close();
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

function place<B extends Box>(box: B, left: number, top: number, width: number, height: number): B {
  return Object.assign(box, { left, top, width, height });
}

/** Left edge and width on the screen. */
const seen = (box: Box) => {
  const start = box.toGlobal(new Point()).x;
  return [start, box.toGlobal(new Point(box.width, 0)).x - start].map((value) => Number(value.toFixed(3)));
};

test.each([
  ['box', () => new Box()],
  ['button', () => new Button()],
])('a %s grows about its own middle, and goes back', (_name, make) => {
  const box = place(make(), 40, 100, 100, 60);
  setPressBigger(box);
  box.on(TOUCH.tap, () => taps++);
  screen.stage.root.addChild(box);
  screen.press(50, 110);
  screen.frames(10);
  // The longer side is 100, so it grows by min(0.2, 15 / 100) = 0.15 to 115 wide; about the middle
  // at 90 that starts at 32.5.
  expect([seen(box), box.x, box.width]).toEqual([[32.5, 115], 40, 100]);
  screen.lift();
  screen.frames(10);
  expect([seen(box), taps]).toEqual([[40, 100], 1]);
  screen.press(50, 110);
  screen.frames(1);
  // Leaving the stage in mid-press resets the size at once, without a tween and without a lifted
  // finger.
  screen.stage.root.removeChild(box);
  expect(box.pressed).toBe(1);
});

test('a finger that slips off the grown part still taps, one that goes away does not', () => {
  const group = place(new Box(), 100, 100, 100, 100);
  const part = group.addChild(place(new Box(), 40, 20, 60, 60));
  setPressBigger(group, part);
  group.on(TOUCH.tap, () => taps++);
  screen.stage.root.addChild(group);
  screen.press(190, 150);
  screen.frames(1);
  // Here 15 / 60 is above the cap, so the part grows by 0.2 from 60 to 72 about its middle at 170.
  // The group keeps its size.
  expect([seen(part), seen(group)]).toEqual([
    [134, 72],
    [100, 100],
  ]);
  // The grown part ends at 206 and the slip of 8 takes it to 214: 212 still taps, 225 below does
  // not.
  screen.moveTo(212, 150);
  screen.lift();
  expect(taps).toBe(1);
  screen.frames(10);
  screen.tap(212, 150); // beside the part at rest
  screen.press(190, 150);
  screen.moveTo(225, 150);
  screen.lift();
  expect(taps).toBe(1);
  screen.frames(10);
});
