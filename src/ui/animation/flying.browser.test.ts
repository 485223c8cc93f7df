/*
 * Flies objects and emits particles without a stage: `frame` sets the length of a tick and updates
 * an entity container, which stands in for that of the scene. What moves are plain boxes below
 * `parent`, so the tests read positions and the number of children directly. The director's size
 * is fixed, because a flight bends towards the middle of the screen, here 400, 711.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { director, resetDirector } from '#framework/director';
import type { GameScene } from '#framework/director/types';
import { EntityContainer } from '#framework/entities/entityContainer';
import { FlyTo } from './flyTo.ts';
import { type ParticleConfig, ParticleEmitter } from './particleEmitter.ts';

let container: EntityContainer;
let parent: Box;

beforeEach(() => {
  container = new EntityContainer();
  parent = new Box();
  // A flight adds itself to the container of the running scene, so this must be set before one
  // takes off.
  director.scene = { container } as unknown as GameScene;
  vi.spyOn(director, 'width', 'get').mockReturnValue(800);
  vi.spyOn(director, 'height', 'get').mockReturnValue(1422);
});

afterEach(() => {
  vi.restoreAllMocks();
  resetDirector();
});

function frame(seconds: number): void {
  director.tickSec = seconds;
  container.update();
}

const put = (x: number, y: number) => Object.assign(parent.addChild(new Box()), { x, y });
const placeOf = ({ x, y }: Box) => [x, y].map(Math.round);

// First row: the control point starts in the middle, 200, 100, and moves down by half the
// distance, 200, to 200, 300. Half way y is 100 / 4 + 300 / 2 + 100 / 4 = 200.
test.each<[string, number[], number[], number[]]>([
  ['to the right, above the middle of the screen', [0, 100], [400, 100], [200, 200]],
  ['to the right, below it', [0, 1000], [400, 1000], [200, 900]],
  ['down, on the left', [100, 0], [100, 400], [200, 200]],
  ['down, on the right', [700, 0], [700, 400], [600, 200]],
])('the way %s is a curve to the middle, at 800 pixels a second', (_way, [x, y], [endX, endY], halfWay) => {
  const coin = put(x, y);
  // A speed of 0 keeps the default of 800, so 400 pixels take half a second.
  const flight = FlyTo.flyToPos(coin, endX, endY, 0);
  expect(flight.time).toBe(0.5);
  frame(0.25);
  expect(placeOf(coin)).toEqual(halfWay);
  frame(0.25);
  expect([placeOf(coin), coin.parent]).toEqual([[endX, endY], parent]);
  frame(0);
  expect([flight.isFinished, container.size]).toEqual([true, 0]);
});

test('it flies to the anchor point of another object, in the coordinates of its own parent', () => {
  Object.assign(parent, { x: 50, scaleX: 2, scaleY: 2 });
  const bag = Object.assign(new Box(), { x: 150, y: 300, anchorX: 20, anchorY: 10 });
  const coin = put(0, 0);
  const end = vi.fn(() => expect(coin.parent).toBeNull());
  // The anchor of the bag lies at 150, 300 on the screen, with the shift at 160, 280; in the
  // parent that is (160 - 50) / 2 = 55 and 280 / 2 = 140. At this speed the first frame ends the
  // flight, and the second shows that the callback is not repeated.
  FlyTo.flyToNode(coin, bag, 10, -20, 1e6, true, end);
  frame(1);
  frame(1);
  expect(end).toHaveBeenCalledOnce();
  expect(placeOf(coin)).toEqual([55, 140]);
});

test('a scene that ends leaves what flies where it is', () => {
  const coin = put(0, 0);
  const end = vi.fn();
  FlyTo.flyToNode(coin, put(0, 800), 0, 0, 800, true, end);
  frame(0.5);
  container.destroy();
  expect([coin.parent, end.mock.calls.length]).toEqual([parent, 0]);
});

/**
 * With these defaults nothing is emitted; each test turns on what it needs.
 */
function emitter(config: Partial<ParticleConfig>): ParticleEmitter {
  const all = {
    container: parent,
    sources: ['coin_png'],
    max: 0,
    duration: 0,
    rate: 0,
    life: [1, 1],
    ...config,
  } as const;
  const made = new ParticleEmitter(all);
  container.addEntity(made);
  // Takes the emitter in at once, so that a test can use it before the first frame.
  container.flushPending();
  return made;
}

test('a burst fills up to its size, and the emitter ends a frame after its last particle', () => {
  const coins = emitter({ max: 5 });
  coins.load(coins.fetch());
  coins.load(coins.fetch());
  // The two particles loaded by hand count towards `max`, so the start adds three.
  coins.start();
  expect(parent.children).toHaveLength(5);
  const [first] = parent.children;
  frame(1.1);
  expect([parent.children.length, coins.isFinished]).toEqual([0, false]);
  expect(coins.fetch().display.destroyed).toBe(false);
  frame(0.1);
  expect(coins.isFinished).toBe(true);
  frame(0.1);
  expect([container.size, first.destroyed]).toEqual([0, true]);
});

test('timed emission goes by its rate; the frame in which it runs out still emits', () => {
  // Lives of 9 seconds outlast the test, so the number of children is the number emitted: 2 after
  // 0.25 seconds, 5 after 0.55, and none later, as the 0.5 seconds are over.
  const coins = emitter({ duration: 0.5, rate: 10, life: [9, 9] });
  coins.start(false);
  frame(0.25);
  expect(parent.children).toHaveLength(2);
  frame(0.3);
  expect([parent.children.length, coins.isRunning]).toEqual([5, false]);
  frame(0.3);
  expect(parent.children).toHaveLength(5);
  coins.clear();
  frame(1);
  expect([parent.children.length, coins.isFinished]).toEqual([0, false]);
});

test('a particle flies, falls, turns, grows and fades', () => {
  const coins = emitter({
    max: 1,
    begin: { x: 100, y: 50 },
    ivAngle: [90, 90],
    ivScale: [200, 200],
    gravity: { x: 0, y: 1000 },
    spin: [90, 90],
    scale: [1, 3],
    alpha: [1, 0],
    anchor: { x: 4, y: 5 },
  });
  coins.start();
  const [coin] = parent.children as Box[];
  expect(coin).toMatchObject({ x: 100, y: 50, anchorX: 4, anchorY: 5, scaleX: 1, alpha: 1 });
  // An angle of 90 is upwards: 200 a second for 0.25 seconds takes y from 50 to 0. Gravity counts
  // from the next step: the speed is then -200 + 250 = 50 downwards, which gives 12.5.
  frame(0.25);
  expect(coin).toMatchObject({ x: expect.closeTo(100), y: 0, scaleX: 1.5, scaleY: 1.5, alpha: 0.75, angle: 22.5 });
  frame(0.25);
  expect(coin.y).toBeCloseTo(12.5);
});
