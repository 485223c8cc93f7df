import type { Box } from './box.ts';

/** Fills a bar from the left: 0 shows nothing of it, 1 all. */
export function showShare(bar: Box, share: number): void {
  const { width, height } = bar;
  bar.clipRect = { x: 0, y: 0, width: width * Math.min(1, Math.max(0, share)), height };
}
