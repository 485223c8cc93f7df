/**
 * For whoever writes the game server, from the console during a fight: where the places of a formation lie.
 *
 * @namespace battle
 */
import { Label } from '#engine/text/label';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { log } from '#framework/log';
import { currentSceneBattle } from '../contracts/view.ts';
import { DGRID, FDIST, getArmyForm } from '../unit/geometry.ts';
import { getServerPos } from './positions.ts';

/** From left to right: the grid that is half as wide lies between the columns of the full one. */
const ROW = [
  { column: 0, half: false },
  { column: 0, half: true },
  { column: 1, half: false },
  { column: 2, half: true },
  { column: 2, half: false },
];
const tiles = [0, 1, 2].flatMap((row) => ROW.map(({ column, half }) => ({ slot: 3 * row + column, half })));

/** Numbers on the field, around a point or the middle of what is seen. */
function mark(points: readonly Point[], around?: Point): void {
  const view = currentSceneBattle();
  if (!view) return;
  const { x, y } = around ?? view.world.camera.position;
  for (const [i, point] of points.entries()) {
    view.layerGUI.addChild(Object.assign(new Label(), { text: String(i), x: x + point.x, y: y + point.y }));
  }
}

export function printServerGrid(origin?: Point): void {
  const sides = ([0, 1] as const).map((side) => tiles.map(({ slot, half }) => getServerPos(side, slot, half)));
  const [left, right] = sides.map((side) => side.map(({ x, y }) => `    Coordinate(${x}, ${y}),`).join('\n'));
  log('--- print server grid ---');
  log(`DGRID=${DGRID} FDIST=${FDIST}`);
  log(`function tile2coor(id, isLeftSide) {\n  return (isLeftSide ? [\n${left}\n  ] : [\n${right}\n  ])[id];\n}`);
  mark(sides.flat(), origin);
}

export function printArmyForm(ndir: number, half = false): void {
  mark(Array.from({ length: 9 }, (_, slot) => vec2.fromObject(getArmyForm(ndir, slot, half))));
}
