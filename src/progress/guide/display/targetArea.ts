import { Point } from 'pixi.js';
import type { Box } from '#engine/display/box';

type Pair = readonly [x: number, y: number];

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

const [start, end] = [new Point(), new Point()];
/** what the scale of the screen leaves of a whole number */
const NOISE = 1e-3;

/**
 * Writes into `area` where a target stands in a view, in whole pixels. A target that has left the stage keeps its last
 * place.
 */
export function findArea(target: Box, view: Box, area: Area, bound?: Pair, [left, top]: Pair = [0, 0]): void {
  if (!target.onStage) return;
  const { scaleX, scaleY } = target;
  const width = bound && scaleX ? bound[0] / scaleX : target.width;
  const height = bound && scaleY ? bound[1] / scaleY : target.height;
  view.toLocal(start.set(0, 0), target, start);
  view.toLocal(end.set(width, height), target, end);
  area.x = Math.floor(Math.min(start.x, end.x) + left + NOISE);
  area.y = Math.floor(Math.min(start.y, end.y) + top + NOISE);
  area.width = Math.ceil(Math.abs(end.x - start.x) - NOISE);
  area.height = Math.ceil(Math.abs(end.y - start.y) - NOISE);
}

export const middleOf = ({ x, y, width, height }: Area): Point => new Point(x + width / 2, y + height / 2);

/** So many times as large, about the same middle. */
export function grown({ x, y, width, height }: Area, times: number): Area {
  const [dx, dy] = [Math.round((width * (times - 1)) / 2), Math.round((height * (times - 1)) / 2)];
  return { x: x - dx, y: y - dy, width: width + 2 * dx, height: height + 2 * dy };
}
