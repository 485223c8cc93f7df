/*
 * Moves content in scrollers by finger, wheel and code on a real stage, and checks where it comes
 * to stand and which events are raised. Most tests place content in a window of 200 × 200, so the
 * farthest position is the content's length less 200. Touches are played step by step and frames
 * are advanced by hand, which makes throws repeatable. The last test drives a glide without any
 * scroller. After each test the stage is emptied and nothing may remain alive.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { Box } from '../display/box.ts';
import { Group } from '../display/group.ts';
import { describeLive, watchLive } from '../live.ts';
import { TestStage } from '../testStage.ts';
import { TOUCH } from '../touch.ts';
import { Glide } from './glide.ts';
import { Scroller } from './scroller.ts';

let screen: TestStage;
const heard: string[] = [];

beforeAll(async () => {
  screen = await TestStage.open();
});
afterAll(() => screen.close());
beforeEach(() => {
  heard.length = 0;
  watchLive(true);
});
afterEach(() => {
  for (const child of [...screen.stage.root.children]) child.destroy({ children: true });
  expect(describeLive()).toEqual([]);
  watchLive(false);
});

const sized = (width: number, height: number): Box => Object.assign(new Box(), { width, height });

/** A window of 200 × 200 at the top left. */
function show(content: Box, options: Partial<Scroller> = {}, parent: Box = screen.stage.root): Scroller {
  // The options come last, so a test can replace the size; a height of undefined takes it away
  // again.
  const scroller = Object.assign(new Scroller(), { width: 200, height: 200, ...options });
  scroller.addChild(content);
  parent.addChild(scroller);
  // All scrollers of a test write to the same record, without saying which one it was.
  for (const event of ['dragEnd', 'scrollEnd']) scroller.on(event, () => heard.push(event));
  screen.frames(1);
  return scroller;
}

test('a drag moves the content with the finger, takes the tap from the button under it and stops at the ends', () => {
  const content = new Group();
  const button = Object.assign(sized(200, 100), { touchEnabled: true });
  for (const event of [TOUCH.tap, TOUCH.cancel]) button.on(event, () => heard.push(event));
  // Reaches down to 500, so the content can move by 300.
  content.addChild(button, Object.assign(new Box(), { y: 100, width: 100, height: 400 }));
  const scroller = show(content);

  screen.drag(50, 80, 50, 85); // hardly moved: still a tap
  expect([scroller.scrollV, heard]).toEqual([0, [TOUCH.tap]]);
  heard.length = 0;
  screen.drag(50, 80, 50, 30); // the first of five steps only shows that this is a drag
  expect([scroller.scrollV, scroller.scrollH]).toEqual([40, 0]);
  expect(content.y).toBe(-40);
  // The button learns that its tap is off before the scroller reports its own end.
  expect(heard).toEqual([TOUCH.cancel, 'dragEnd', 'scrollEnd']);
  screen.drag(50, 190, 50, -900);
  expect(scroller.scrollV).toBe(300);
  screen.drag(50, 10, 50, 900);
  expect(scroller.scrollV).toBe(0);
});

test('a throw glides on, slows down and rests within the content; another finger or a position from code ends it', () => {
  // Long enough that a throw comes to rest by itself before the end at 4800.
  const scroller = show(sized(200, 5000));
  const fling = (): void => {
    screen.press(50, 190);
    // One quick move of 100 just before lifting gives the speed of the throw.
    screen.moveTo(50, 90);
    screen.lift();
  };
  fling();
  const released = scroller.scrollV;
  expect(heard).toEqual(['dragEnd']);
  screen.frames(5);
  const early = scroller.scrollV - released;
  screen.frames(5);
  const late = scroller.scrollV - released - early;
  // Two spans of five frames each: the second must still move, but less far.
  expect(early).toBeGreaterThan(late);
  expect(late).toBeGreaterThan(0);
  screen.frames(200);
  expect(heard).toEqual(['dragEnd', 'scrollEnd']);

  fling();
  screen.frames(2);
  const caught = scroller.scrollV;
  // Touching the moving content is enough to stop it where it is.
  screen.tap(50, 50);
  screen.frames(5);
  expect(scroller.scrollV).toBe(caught);
  fling();
  // A new position from code ends the throw; otherwise the next frame would carry the content on
  // from 7.
  scroller.scrollV = 7;
  screen.frames(5);
  expect(scroller.scrollV).toBe(7);

  // With no speed the content stays where the finger left it.
  scroller.throwSpeed = 0;
  fling();
  const still = scroller.scrollV;
  screen.frames(5);
  expect(scroller.scrollV).toBe(still);
});

test('a position that is set before the content is there waits for it, and is then kept within its ends', () => {
  const content = new Box();
  const scroller = show(content);
  scroller.scrollV = 250;
  screen.frames(3);
  // Nothing can scroll yet: the position answers with what was wished for, while the content stays
  // at 0.
  expect([scroller.scrollV, content.y]).toEqual([250, 0]);
  content.height = 1000;
  // The end is now 800, so the waiting 250 is valid and is applied with the layout of this frame.
  screen.frames(1);
  expect([scroller.scrollV, content.y]).toEqual([250, -250]);
  scroller.scrollV = 99999;
  // Kept within the end at once, without a frame.
  expect(scroller.scrollV).toBe(800);
  // The end shrinks from 800 to 100 and takes the position along.
  content.height = 300;
  screen.frames(1);
  expect(scroller.scrollV).toBe(100);
});

test('of nested scrollers the one that goes the way of the finger moves, and the inner one where both do', () => {
  const page = new Group();
  const strip = show(sized(600, 100), { horizontal: true, vertical: false, height: 100 }, page);
  const column = show(sized(200, 300), { height: 80, y: 100 }, page);
  // Makes the page 910 long, so that the outer scroller has somewhere to go.
  const spacer = Object.assign(sized(10, 10), { y: 900 });
  page.addChild(spacer);
  const outer = show(page);
  const places = (): number[] => [strip.scrollH, column.scrollV, outer.scrollV];

  // Mostly sideways: only the strip goes that way. As before, the first of the five steps is lost
  // and 40 of 50 remain.
  screen.drag(150, 50, 100, 45);
  expect(places()).toEqual([40, 0, 0]);
  // Both the column and the page could go up here; the inner one gets the drag.
  screen.drag(150, 150, 150, 100);
  expect(places()).toEqual([40, 40, 0]);
  // Starts on the strip but goes up, which the strip does not do, so the page moves.
  screen.drag(150, 50, 145, 0);
  expect(places()).toEqual([40, 40, 40]);
});

test('two scrollers that take over each other’s position stay together, whichever is thrown', () => {
  const left = show(sized(200, 1000));
  const right = show(sized(200, 1000), { x: 200 });
  // The two handlers call each other, but not endlessly: a position that is already reached is
  // ignored before anything else happens. That also keeps the echo from the follower from stopping
  // the throw.
  left.on('change', () => {
    right.scrollV = left.scrollV;
  });
  right.on('change', () => {
    left.scrollV = right.scrollV;
  });
  // Throws the left one first, then the right one, since each must be able to lead.
  for (const x of [50, 250]) {
    screen.press(x, 190);
    screen.moveTo(x, 120);
    screen.lift();
    const released = left.scrollV;
    screen.frames(10);
    expect(left.scrollV).toBeGreaterThan(released);
    expect(right.scrollV).toBe(left.scrollV);
  }
});

test('the mouse wheel scrolls the inner scroller to its end, then the one around it', () => {
  const page = new Group();
  // Can move by only 50.
  const inner = show(sized(200, 250), {}, page);
  page.addChild(Object.assign(sized(10, 10), { y: 500 }));
  const outer = show(page);
  screen.wheel(50, 50, 40);
  expect([inner.scrollV, outer.scrollV]).toEqual([40, 0]);
  // Only 10 are left inside. The other 30 are dropped, not handed to the outer scroller; that one
  // moves with the next turn.
  screen.wheel(50, 50, 40);
  expect([inner.scrollV, outer.scrollV]).toEqual([50, 0]);
  screen.wheel(50, 50, 40);
  expect([inner.scrollV, outer.scrollV]).toEqual([50, 40]);
});

test('without a height of its own it grows with its content up to its limit', () => {
  const content = sized(100, 150);
  const scroller = show(content, { height: undefined, maxHeight: 180 });
  expect(scroller.height).toBe(150);
  content.height = 400;
  // Asked without a frame in between: the new content must count at once. It is cut at 180, which
  // leaves 400 - 180 = 220 to scroll.
  expect([scroller.height, scroller.endV]).toEqual([180, 220]);
});

test('a glide tells where a thing of any kind moves, within its ends, and when it has come to rest', () => {
  const places: number[] = [];
  const glide = new Glide(
    (position) => places.push(position),
    () => heard.push('rest'),
  );
  const fling = (speed: number): void => {
    places.length = 0;
    glide.speed = speed;
    glide.press(100);
    for (const at of [90, 80, 70]) {
      screen.frames(1);
      glide.drag(at);
    }
    // Starts at 500, with 1000 as the end. The finger went from 100 down to 70, so the position
    // rises.
    glide.release(500, 1000);
    screen.frames(200);
  };
  fling(1);
  const full = places[places.length - 1] - 500;
  fling(0.5);
  // Half the speed goes about half as far; a precision of -1 allows a difference of less than 5.
  expect(places[places.length - 1] - 500).toBeCloseTo(full / 2, -1);
  fling(20);
  // Would go far beyond the end, and rests exactly on it.
  expect(places.at(-1)).toBe(1000);
  expect(heard).toEqual(['rest', 'rest', 'rest']);
  fling(0);
  // Without speed not a single position is told.
  expect(places).toEqual([]);
});
