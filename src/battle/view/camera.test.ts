/*
 * Drives a camera over a plain group by hand and checks where the world ends up. `pass` moves the
 * faked clock and the director's frame time together, because the camera takes its steps from the
 * one and measures the speed of whom it follows by the other. The world is 1000 wide and the
 * window 400, so at scale 1 the middle of the view can lie between 200 and 800.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { Camera } from './camera.ts';

let now = 0;
let world: Group;
let camera: Camera;

beforeEach(() => {
  now = 0;
  vi.spyOn(clock, 'now').mockImplementation(() => now);
  world = new Group();
  world.setSize(1000, 1000);
  camera = new Camera(world, { x: 500, y: 500 }, 400, 400);
});
afterEach(() => {
  // The director is shared, so its frame time is put back by hand; restoring the mocks does not
  // touch it.
  director.tickSec = 0;
  vi.restoreAllMocks();
});

function pass(seconds: number, frame = 0.01, look?: () => unknown): void {
  director.tickSec = frame;
  for (let left = Math.round(seconds / frame); left > 0; left--) {
    now += frame * 1000;
    // Runs before the update, so it sees the place left by the frame before.
    look?.();
    camera.update();
  }
}

test('a move tells whether it came to its end, and shows nothing beyond the world', () => {
  const told: string[] = [];
  camera.toPosition({ x: 300, y: 300 }, 1, (done) => told.push(`first ${done}`));
  pass(0.5);
  expect(camera.position.x).toBeCloseTo(400);
  camera.toPosition({ x: 0, y: 500 }, 1, (done) => told.push(`second ${done}`));
  pass(1.1);
  expect(told).toEqual(['first false', 'second true']);
  // A timed move may take the position itself beyond the edge; only the view is held in the world.
  // Setting the position, as below, bounds it to 200.
  expect([camera.position.x, camera.view.x]).toEqual([0, 0]);
  camera.position = { x: 0, y: 500 };
  expect([camera.position.x, camera.view.x]).toEqual([200, 0]);
});

test('scaled, it shows less; a world that is too small stays in what is seen', () => {
  camera.scale = 2;
  expect(camera.view).toEqual({ x: 400, y: 400, width: 200, height: 200 });
  expect([world.x, world.scaleX]).toEqual([-800, 2]);
  expect(camera.cameraToWorld(camera.worldToCamera({ x: 450, y: 470 }))).toMatchObject({ x: 450, y: 470 });
  camera.toScale(0.2, 0.5);
  pass(0.6);
  // At scale 0.2 the window shows 2000, so the middle may lie between 0 and 1000. It stops at 0,
  // and the view begins at 0 - 1000.
  camera.position = { x: -5000, y: 500 };
  expect(camera.view).toMatchObject({ x: -1000, width: 2000 });
});

test('it trembles as long as the longest wish, and stands where it stood', () => {
  camera.scheduleShock(0, 0.2);
  camera.scheduleShock(0.1, 0.5);
  const places: number[] = [];
  // The second wish runs from 0.1 to 0.6 s, so at 0.59 s it still trembles though the first ended
  // at 0.2 s. At rest the world is at 200 - 500 = -300.
  pass(0.59, 0.005, () => places.push(world.x));
  expect([Math.min(...places), Math.max(...places)].map((x) => Math.round(x + 300))).toEqual([-8, 8]);
  expect(world.x).not.toBe(-300);
  pass(0.1);
  expect(world.x).toBe(-300);
});

test('it follows somebody as fast as he goes, and waits while he is near', () => {
  let x = 500;
  camera.followPos({ x, y: 500 }, 50);
  pass(0.1);
  camera.followPos({ x: x + 40, y: 500 }, 50);
  pass(0.1);
  expect(camera.position.x).toBe(500);
  // 6 pixels in 0.02 s are 300 a second, more than the camera's least speed.
  pass(0.5, 0.02, () => {
    x += 6;
    camera.followPos({ x, y: 500 }, 50);
  });
  expect(Math.abs(camera.position.x - x)).toBeLessThan(60);
});
