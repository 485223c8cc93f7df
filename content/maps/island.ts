/** The small world of hexagons as a tile map: `island_json`. */
import type { TiledMap } from '#battle/view/tileWorld3';
import { cell, island } from '../art/scenes/island.ts';

/** What a cell holds, as a number: 0 would be none. */
export const numberOf = (letter: string): number => letter.charCodeAt(0);

export const centreOf = (column: number, row: number) => ({
  x: (column + (row % 2 ? 1 : 0.5)) * cell.width,
  y: row * cell.row + cell.height / 2,
});

const FLAG = 1;
const FLAG_HEIGHT = 96;

/** A flag in the rear of a cell: who walks before it covers it. */
const flag = (column: number, row: number) => {
  const { x, y } = centreOf(column, row);
  return { gid: FLAG, x: x - cell.width / 2 + 8, y, height: FLAG_HEIGHT };
};

const map: TiledMap = {
  tilewidth: cell.width,
  tileheight: cell.height,
  width: island[0].length,
  height: island.length,
  tilesets: [{ firstgid: FLAG, source: 'icon-flag.tsx' }],
  layers: [{ data: island.flatMap((row) => [...row].map(numberOf)) }, { objects: [flag(3, 4), flag(6, 7)] }],
};

export default { island: map };
