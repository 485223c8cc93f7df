/** How the items of the test views move. */

export type Edge = 'left' | 'right' | 'top' | 'bottom';

export interface Moving {
  x: number;
  y: number;
  /** in pixels a second */
  vx: number;
  vy: number;
}

interface Area {
  width: number;
  height: number;
}

/** Somewhere in the area, on the way to the lower right. */
export function setOff(item: Moving, { width, height }: Area, random = Math.random): void {
  item.x = random() * width;
  item.y = random() * height;
  item.vx = 100 + random() * 200;
  item.vy = 100 + random() * 200;
}

/** Goes on for so many seconds, and turns back where the area ends. */
export function move(item: Moving, seconds: number, { width, height }: Area, bounced?: (edge: Edge) => unknown): void {
  item.x += item.vx * seconds;
  item.y += item.vy * seconds;
  const hit = (edge: Edge, velocity: 'vx' | 'vy') => {
    item[velocity] = -item[velocity];
    bounced?.(edge);
  };
  if (item.x < 0 && item.vx < 0) hit('left', 'vx');
  else if (item.x > width && item.vx > 0) hit('right', 'vx');
  if (item.y < 0 && item.vy < 0) hit('top', 'vy');
  else if (item.y > height && item.vy > 0) hit('bottom', 'vy');
}

/** A scale that grows, and begins small again when it has become too large. */
export function grow(scale: number, seconds: number): number {
  const grown = scale + 2 * seconds;
  return grown > 2 ? 0.1 : grown;
}
