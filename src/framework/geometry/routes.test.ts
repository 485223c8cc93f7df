/*
 * Checks the route maps, first on points pinned by hand, then on a map of the sample tables.
 * Routes speak of points by index, counted from 0 in pinning order, not by table id.
 */
import { expect, test } from 'vitest';
import { changeRow } from '../fakeTables.ts';
import { getMapData, RouteGen } from './routeGen.ts';

test('the shortest way leads over other points, and no way is none', () => {
  const routes = new RouteGen();
  const [a, b, c, alone] = [0, 10, 20, 90].map((x) => routes.pin({ x, y: 0 }));
  // By the detour a to c is about 102 long, over b only 20.
  const detour = routes.pin({ x: 10, y: 50 });
  for (const [from, to] of [
    [a, detour],
    [detour, c],
    [a, b],
    [b, c],
  ]) {
    routes.link(from, to);
  }
  const map = routes.gen();
  expect([map.routeVids(a, c), map.routeVids(c, a), map.routeVids(b, b)]).toEqual([[a, b, c], [c, b, a], [b]]);
  expect([map.routeVids(a, alone), map.link]).toEqual([[], [[b, detour], [a, c], [b, detour], [], [a, c]]]);
  // x = 15 is equally far from b and c, so the first wins.
  expect([map.searchNearestVec({ x: 15, y: 0 }), new RouteGen().gen().searchNearestVec({ x: 0, y: 0 })]).toEqual([
    b,
    -1,
  ]);
});

test('a link that leads to no point of the map is left out', () => {
  // Id 2 becomes index 1; 77 has no row and is skipped.
  changeRow('mapData', [1, 1], { link: [2, 77] });
  const map = getMapData(1);
  expect([map.prop[0], map.link[0]]).toEqual([expect.objectContaining({ start: true, event: false }), [1]]);
  expect(map.routeVids(0, 5)).toEqual([0, 1, 3, 5]);
});
