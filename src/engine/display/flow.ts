/** How children are placed: freely by their constraints, in a row, in a column, or in tiles. */
import type { Box, Size } from './box.ts';

/** Where a box stands in its parent: distances from the edges or the middle, and its share of the size in per cent. */
export interface Constraints {
  left: number | undefined;
  right: number | undefined;
  top: number | undefined;
  bottom: number | undefined;
  horizontalCenter: number | undefined;
  verticalCenter: number | undefined;
  percentWidth: number | undefined;
  percentHeight: number | undefined;
  /** false: the parent's layout passes over it */
  inLayout: boolean;
}

/** Free placement: what no constraint decides stays as it is. */
export function placeFree(children: Box[], width: number, height: number): void {
  for (const child of children) {
    child.give(
      span(width, child.left, child.right, child.percentWidth),
      span(height, child.top, child.bottom, child.percentHeight),
    );
    const x = place(width, child.width * child.scaleX, child.left, child.right, child.horizontalCenter);
    const y = place(height, child.height * child.scaleY, child.top, child.bottom, child.verticalCenter);
    if (x !== undefined) child.x = x + child.anchorX * child.scaleX;
    if (y !== undefined) child.y = y + child.anchorY * child.scaleY;
  }
}

function span(whole: number, start?: number, end?: number, percent?: number): number | undefined {
  if (start !== undefined && end !== undefined) return Math.max(0, whole - start - end);
  return percent === undefined ? undefined : (whole * percent) / 100;
}

function place(whole: number, size: number, start?: number, end?: number, middle?: number): number | undefined {
  if (start !== undefined) return start;
  if (end !== undefined) return whole - end - size;
  return middle === undefined ? undefined : (whole - size) / 2 + middle;
}

export type Align = 'start' | 'center' | 'end' | 'stretch';

export interface Spacing {
  gapX: number;
  gapY: number;
  paddingLeft: number;
  paddingRight: number;
  paddingTop: number;
  paddingBottom: number;
  /** where the whole line stands when there is room left */
  justify: Align;
  /** where each child stands across the line */
  align: Align;
  /** tiles in a row; 0: as many as fit */
  columns: number;
}

/** One after the other, left to right or top to bottom. */
export function placeLine(children: Box[], width: number, height: number, down: boolean, space: Spacing): void {
  const gap = down ? space.gapY : space.gapX;
  const innerWidth = width - space.paddingLeft - space.paddingRight;
  const innerHeight = height - space.paddingTop - space.paddingBottom;
  for (const child of children) {
    const across = space.align === 'stretch' ? 100 : undefined;
    child.give(
      span(innerWidth, undefined, undefined, child.percentWidth ?? (down ? across : undefined)),
      span(innerHeight, undefined, undefined, child.percentHeight ?? (down ? undefined : across)),
    );
  }
  const length = children.reduce((sum, child) => sum + extent(child, down) + gap, -gap);
  let at =
    (down ? space.paddingTop : space.paddingLeft) + slack((down ? innerHeight : innerWidth) - length, space.justify);
  for (const child of children) {
    const across = slack((down ? innerWidth : innerHeight) - extent(child, !down), space.align);
    child.x = (down ? space.paddingLeft + across : at) + child.anchorX * child.scaleX;
    child.y = (down ? at : space.paddingTop + across) + child.anchorY * child.scaleY;
    at += extent(child, down) + gap;
  }
}

export function measureLine(children: Box[], down: boolean, space: Spacing): Size {
  let along = children.length ? -(down ? space.gapY : space.gapX) : 0;
  let across = 0;
  for (const child of children) {
    const width = child.preferredWidth * child.scaleX;
    const height = child.preferredHeight * child.scaleY;
    along += down ? height + space.gapY : width + space.gapX;
    across = Math.max(across, down ? width : height);
  }
  return {
    width: (down ? across : along) + space.paddingLeft + space.paddingRight,
    height: (down ? along : across) + space.paddingTop + space.paddingBottom,
  };
}

/** In equal cells, row by row; a cell is as large as the largest child. */
export function placeTiles(children: Box[], width: number, space: Spacing): void {
  const cell = cellOf(children);
  const columns = columnsIn(width, cell.width, space);
  const inner = width - space.paddingLeft - space.paddingRight;
  const used = Math.min(columns, children.length) * (cell.width + space.gapX) - space.gapX;
  const start = space.paddingLeft + slack(inner - used, space.justify);
  children.forEach((child, i) => {
    const x = start + (i % columns) * (cell.width + space.gapX);
    const y = space.paddingTop + Math.floor(i / columns) * (cell.height + space.gapY);
    child.x = x + slack(cell.width - extent(child, false), space.align) + child.anchorX * child.scaleX;
    child.y = y + slack(cell.height - extent(child, true), space.align) + child.anchorY * child.scaleY;
  });
}

/** `width` is undefined while nothing limits the row. */
export function measureTiles(children: Box[], width: number | undefined, space: Spacing): Size {
  const cell = cellOf(children);
  const columns = Math.min(columnsIn(width, cell.width, space), Math.max(children.length, 1));
  const rows = Math.ceil(children.length / columns);
  return {
    width: columns * (cell.width + space.gapX) - space.gapX + space.paddingLeft + space.paddingRight,
    height: Math.max(0, rows * (cell.height + space.gapY) - space.gapY) + space.paddingTop + space.paddingBottom,
  };
}

export function columnsIn(width: number | undefined, cellWidth: number, space: Spacing): number {
  if (space.columns) return space.columns;
  if (width === undefined) return Number.MAX_SAFE_INTEGER;
  const inner = width - space.paddingLeft - space.paddingRight + space.gapX;
  return Math.max(1, Math.floor(inner / Math.max(1, cellWidth + space.gapX)));
}

function cellOf(children: Box[]): Size {
  const cell = { width: 0, height: 0 };
  for (const child of children) {
    cell.width = Math.max(cell.width, child.preferredWidth * child.scaleX);
    cell.height = Math.max(cell.height, child.preferredHeight * child.scaleY);
  }
  return cell;
}

const extent = (child: Box, down: boolean): number => (down ? child.height * child.scaleY : child.width * child.scaleX);

/** What stands before something in a room that it does not fill. */
export const slack = (room: number, align: Align): number =>
  align === 'center' ? room / 2 : align === 'end' ? room : 0;
