/*
 * Checks the pointing finger against a real panel: that it waits for a missing target, flies or
 * jumps to it, follows it, and leaves for good when another view comes up. The finger view and the
 * panel are made anew for each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { GuideFinger } from './guideFinger.ts';

let screen: FakeScreen;
let finger: GuideFinger;
let panel: View & { gpGoal?: Group };

const box = (x: number, y: number) => Object.assign(new Group(), { x, y, width: 100, height: 60 });
/**
 * The armature becomes a child when the target is found, so no child means that no finger is
 * shown.
 */
const place = () => {
  const [shown] = finger.children;
  return shown && director.local2Gloabl(shown, 0, 0);
};

beforeEach(async () => {
  screen = await FakeScreen.open();
  finger = screen.push(new GuideFinger());
  panel = screen.push(new View({}));
});
afterEach(() => screen.close());

test('it waits for its target, flies there, and stays with it', () => {
  const start = panel.addChild(box(0, 0));
  finger.addTarget(panel, undefined, ['gpGoal'], start);
  screen.game.frames(3);
  expect(place()).toBeUndefined();

  panel.gpGoal = panel.addChild(box(300, 200));
  screen.game.frames(3);
  const goal = director.local2Gloabl(panel.gpGoal, 50, 30);
  // The way from 50, 30 to 350, 230 is about 360 long, so after three frames the finger must still
  // be far off.
  expect(Math.hypot(goal.x - (place()?.x ?? 0), goal.y - (place()?.y ?? 0))).toBeGreaterThan(100);
  screen.game.frames(60);
  expect(place()).toMatchObject({ x: goal.x, y: goal.y });
  panel.gpGoal.y += 70;
  screen.game.frames(2);
  expect(place()?.y).toBe(goal.y + 70);
});

test('without a start it is on its target from the first frame on', () => {
  panel.gpGoal = panel.addChild(box(300, 200));
  screen.game.frames(30); // the panel has opened
  finger.addTarget(panel, undefined, ['gpGoal']);
  // Stops at the very frame in which the finger appears, so a finger that was shown first and
  // placed later would fail.
  while (!place()) screen.game.frames(1);
  expect(place()).toMatchObject(director.local2Gloabl(panel.gpGoal, 50, 30));
});

test('it goes when another view comes to the top', () => {
  panel.gpGoal = panel.addChild(box(300, 200));
  finger.addTarget(panel, 0, ['gpGoal']);
  screen.game.frames(3);
  expect(place()).toBeDefined();
  class PopUp extends View {}
  const other = screen.push(new PopUp({}));
  screen.game.frames(3);
  expect(place()).toBeUndefined();
  other.doClose();
  screen.game.frames(3);
  // Leaving the view dropped the wish, so coming back to the panel does not bring the finger
  // again.
  expect(place()).toBeUndefined();
});
