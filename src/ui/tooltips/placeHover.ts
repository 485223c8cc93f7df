/** Where a tooltip stands: above what it tells of, or below when there is no room, and inside the screen. */

interface Size {
  width: number;
  height: number;
}

export interface HoverPlace {
  /** distances from the edges of the screen, or from its middle; the others are none */
  panel: { top?: number; bottom?: number; left?: number; right?: number; horizontalCenter?: number };
  below: boolean;
  /** from the panel's middle to that of the target */
  pointer: number;
}

const MARGIN = 10;

export function placeHover(target: Size & { x: number; y: number }, panel: Size, screen: Size): HoverPlace {
  const below = target.y < panel.height;
  const upright = below ? { top: target.y + target.height } : { bottom: screen.height - target.y };
  const middle = target.x + target.width / 2;
  const half = panel.width / 2;
  const at = (level: HoverPlace['panel'], pointer: number) => ({ panel: { ...upright, ...level }, below, pointer });
  if (half > middle) return at({ left: MARGIN }, middle - (MARGIN + half));
  if (half > screen.width - middle) return at({ right: MARGIN }, MARGIN + half - (screen.width - middle));
  return at({ horizontalCenter: middle - screen.width / 2 }, 0);
}
