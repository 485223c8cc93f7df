import type { Box } from '#engine/display/box';

/** Takes everything out for good. */
export function emptyBox(box: Box): void {
  for (const child of box.removeChildren()) child.destroy({ children: true });
}
