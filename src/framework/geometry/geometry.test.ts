/*
 * Pins down the edge cases of the geometry helpers: vectors, angles, lines, grid search and curved
 * paths. Results mostly pass through `xy`, which turns them into rounded pairs, so that
 * floating-point noise does not decide a comparison. Search and path objects are reused within a
 * test, since their state after a second search or a late `commit` is part of what is checked.
 */
import { expect, test } from 'vitest';
import { normalizeDegree, pointTo } from './angles.ts';
import { AStar } from './aStar.ts';
import { Line } from './line.ts';
import { Path } from './path.ts';
import { polar } from './polar.ts';
import { randomDist } from './random.ts';
import { toVec2 } from './toVec2.ts';
import { VEC2_11, VEC2_ONE, vec2 } from './vec2.ts';

const xy = ({ x, y }: { x: number; y: number }) => [x, y].map((value) => Math.round(value * 1000) / 1000);

test('vectors at the edges of their operations', () => {
  // `one` is the unit vector along x, while (1, 1) has a constant of its own.
  expect([vec2.one(), VEC2_ONE, VEC2_11].map(xy)).toEqual([
    [1, 0],
    [1, 0],
    [1, 1],
  ]);
  expect(xy(vec2.normalize(new vec2()))).toEqual([1, 0]);
  expect(xy(vec2.normalize(new vec2(3, 4)))).toEqual([0.6, 0.8]);
  expect(xy(vec2.direction(new vec2(5, 5), new vec2(5, 5)))).toEqual([1, 0]);
  // The difference is not scaled to length 1: (5, 5) minus (2, 1) stays (3, 4).
  expect(xy(vec2.direction(new vec2(5, 5), new vec2(2, 1)))).toEqual([3, 4]);
  expect(vec2.toPolar(new vec2(0, -3))).toEqual(new polar(3, -Math.PI / 2));
  expect(vec2.toPolar(new vec2())).toEqual(new polar(0, Math.PI / 2));
  expect(xy(vec2.fromPolar(vec2.toPolar(new vec2(-3, 4))))).toEqual([-3, 4]);
});

test('both Bezier forms draw the same curve, into a vector that may be one of the points', () => {
  const points = [new vec2(0, 0), new vec2(10, 20), new vec2(30, 0)] as const;
  expect(xy(vec2.beizerOut(...points, 0.25, new vec2()))).toEqual(xy(vec2.iterBeizerOut(points, 0.25, new vec2())));
  // Both coordinates are computed before `out` is written, so the target may be an input. This
  // overwrites `points[0]`, hence it comes last. For x: 0.5 * 10 + 0.25 * 30 = 12.5.
  expect(xy(vec2.beizerOut(...points, 0.5, points[0]))).toEqual([12.5, 10]);
});

test.each([
  [180, 180],
  [190, -170],
  [-190, 170],
  [400, 40],
  [540, -180],
])('%d degrees are %d', (degrees, normal) => {
  expect(normalizeDegree(degrees)).toBe(normal);
});

// Angles 3 and -3 lie about 0.28 apart across the ±π seam, so the turn goes up to 3.1 and not down
// to 2.9.
test('a direction turns into the cone around its axis', () => {
  const axis = vec2.fromAngle(3);
  const turned = pointTo(vec2.fromAngle(-3), axis, 0.1, new vec2());
  expect(vec2.toAngle(turned)).toBeCloseTo(3.1);
  expect(xy(pointTo(axis, axis, 0, new vec2()))).toEqual(xy(axis));
  expect(vec2.distance(randomDist(axis, 7), axis)).toBeCloseTo(7);
});

test('vectors are read from lists, records and texts', () => {
  expect([[1, 2], { x: 1, y: 2 }, '1,2'].map(toVec2)).toEqual(Array(3).fill(new vec2(1, 2)));
  expect([null, 5, '1', {}].map(toVec2)).toEqual(Array(4).fill(null));
});

test('lines cross, unless they are parallel', () => {
  const line = Line.cross2point({ x: 0, y: 1 }, { x: 1, y: 3 });
  // The line is y = 2x + 1 and its normal at (1, 3) is y = -0.5x + 3.5, so they meet where they
  // were joined.
  expect(Line.crossPoint(line, line.normal({ x: 1, y: 3 }))).toEqual({ x: 1, y: 3 });
  expect(Line.crossPoint(line, new Line(2, 0))).toBeUndefined();
});

test('a way leads around walls, from its end to its start', () => {
  // Rows are indexed by y first. The middle row leaves only its right cell open, which forces the
  // way round.
  const map = [
    [1, 1, 1],
    [0, 0, 1],
    [1, 1, 1],
  ];
  const search = new AStar(map);
  expect(search.findPath({ x: 0, y: 0 }, { x: 0, y: 2 })).toBe(true);
  expect(search.getPath()?.map(xy)).toEqual([
    [0, 2],
    [1, 2],
    [2, 2],
    [2, 1],
    [2, 0],
    [1, 0],
    [0, 0],
  ]);
  // The target is a wall and never enters the open list, so the search runs dry; the way found
  // before must be forgotten too.
  expect(search.findPath({ x: 0, y: 0 }, { x: 1, y: 1 })).toBe(false);
  expect(search.getPath()).toBeUndefined();
  // The start is queued without a look at the map, so even a wall reaches itself, in a path of one
  // cell.
  expect(search.findPath({ x: 1, y: 1 }, { x: 1, y: 1 })).toBe(true);
  expect(search.getPath()).toHaveLength(1);
});

// (1, 0) is expanded first and claims the end at cost 20. Then (0, 1) offers the same 20, and as
// `visit` accepts equal costs, it becomes the parent.
test('the last of equally short ways wins', () => {
  const search = new AStar([
    [1, 1],
    [1, 1],
  ]);
  search.findPath({ x: 0, y: 0 }, { x: 1, y: 1 });
  expect(search.getPath()?.map(xy)).toEqual([
    [1, 1],
    [0, 1],
    [0, 0],
  ]);
});

test.each([
  [0, 1],
  [1, 2],
])('on row %d of a hex map the other rows are reached diagonally to one side', (y, steps) => {
  // From (1, 0) the even row reaches (0, 1) in one diagonal step. From (1, 1) the odd row leans
  // the other way, off the map, so it takes two straight steps.
  const map = [
    [1, 1],
    [1, 1],
  ];
  const search = new AStar(map, 1);
  search.findPath({ x: 1, y }, { x: 0, y: 1 - y });
  expect(search.getPath()).toHaveLength(steps + 1);
});

test('a path runs through its solid points', () => {
  const path = new Path([
    [0, 0, 1],
    [50, 100, 0],
    [100, 0, 1],
    [100, 50, 1],
  ]);
  const out = new vec2();
  // Lengths are measured along the control points, so the straight last segment counts 50 and the
  // rest belongs to the curve.
  const first = path.len - 50;
  expect(xy(path.lerpOut(first / path.len / 2, out) as vec2)).toEqual([50, 50]);
  expect(xy(path.lerpOut(first / path.len, out) as vec2)).toEqual([100, 0]);
  expect(xy(path.lerpOut((first + 25) / path.len, out) as vec2)).toEqual([100, 25]);
  // A fraction beyond 1 stops at the end point.
  expect(xy(path.lerpOut(2, out) as vec2)).toEqual([100, 50]);
});

test('a path without curves leads nowhere', () => {
  const path = new Path();
  const out = new vec2(1, 2);
  // One point makes no curve. Before `commit` the call hands back `out` itself, afterwards
  // undefined; a second point in the same place makes a curve of length zero, which can be
  // sampled.
  path.addSolidPoint(0, 0);
  expect(path.lerpOut(0.5, out)).toBe(out);
  path.commit();
  expect(path.lerpOut(0.5, out)).toBeUndefined();
  expect([path.ready, xy(out)]).toEqual([true, [1, 2]]);
  path.addSolidPoint(0, 0);
  path.commit();
  expect(xy(path.lerpOut(0.5, out) as vec2)).toEqual([0, 0]);
});
