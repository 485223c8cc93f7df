/** What ladders of milestones share: the way that runs beside their rows, and the row that matters. */
import type { Box } from '#engine/display/box';
import { clamp } from '#framework/helpers/numbers';
import { calcScrollV } from '#ui/scrolling';

/** Height of a row. */
const ROW = 140;
const CENTRED = 2;

interface Threshold {
  id: number;
  cnt: number;
}

/** A row, with those before and after it. */
export interface Step {
  id: number;
  preId?: number;
  afterId?: number;
}

export const stepsOf = (rows: readonly Threshold[]): Step[] =>
  rows.map(({ id }, i) => ({ id, preId: rows[i - 1]?.id, afterId: rows[i + 1]?.id }));

/** A half of the bar between two rows, and the ground on which it lies. */
type Half = readonly [bar: Box, ground: Box];

/**
 * The bar from one milestone to the next lies in both their rows, and its halves meet in between. Each row fills the one
 * above its point and the one below it; at either end of the ladder there is none.
 */
export function showHalfBars(
  progress: number,
  { before, at, after }: { before?: number; at: number; after?: number },
  up: Half,
  down: Half,
): void {
  fill(up, before === undefined ? undefined : (progress - (before + at) / 2) / ((at - before) / 2));
  fill(down, after === undefined ? undefined : (progress - at) / ((after - at) / 2));
}

function fill([bar, ground]: Half, share: number | undefined): void {
  bar.visible = ground.visible = share !== undefined;
  if (share === undefined) return;
  const { width, height } = ground;
  bar.clipRect = { x: 0, y: 0, width, height: height * clamp(share, 0, 1) };
}

interface Ladder {
  sc: Box & { scrollV: number };
  ls: { gap?: number; paddingTop?: number; paddingBottom?: number };
}

/** Brings a row into the middle, or where `at` says (`calcScrollV`). */
export function scrollToRow({ sc, ls }: Ladder, idx: number, count: number, gap = ls.gap, at = CENTRED): void {
  const { paddingTop: top, paddingBottom: bottom } = ls;
  sc.scrollV = calcScrollV({ idx, tn: count, sh: sc.height, ph: ROW, gap, top, bottom }, at);
}
