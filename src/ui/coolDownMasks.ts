/**
 * Clock sweeps over icons, put together from pictures of a whole quadrant and of single angles.
 *
 * @namespace kui
 */
import type { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { emptyBox } from './emptyBox.ts';

interface Piece {
  source: string;
  /** degrees, clockwise */
  turn: number;
}

/** Takes away, from what the container has drawn, the elapsed part of a turn. */
export function makeCleanMask(container: Group, fraction: number, size: number): void {
  const turned = Math.round(fraction * 360);
  const pieces: Piece[] = [];
  for (let quadrant = 0; quadrant < 4; quadrant++) {
    const start = 90 * quadrant;
    const rest = turned - start;
    if (rest <= 0) break;
    if (rest >= 90) {
      pieces.push({ source: 'cd_full', turn: start });
      continue;
    }
    if (rest >= 45) pieces.push({ source: 'cd_0', turn: start - 45 });
    pieces.push({ source: `cd_${(rest < 45 ? 45 : 90) - rest}`, turn: start + rest - 90 });
  }
  showPieces(container, pieces, size);
  for (const child of container.children) child.blendMode = 'erase';
}

/** Covers the part of a turn that remains. */
export function makeCDMask(container: Group, fraction: number, size: number): void {
  const turned = Math.round(fraction * 360);
  const pieces: Piece[] = [];
  for (let quadrant = 0; quadrant < 4; quadrant++) {
    const start = 90 * quadrant;
    const gone = turned - start;
    if (gone <= 0) pieces.push({ source: 'cdmask_json.cd_full', turn: start });
    else if (gone < 90) pieces.push(...halves(gone, start));
  }
  showPieces(container, pieces, size);
}

function halves(gone: number, start: number): Piece[] {
  return [0, 45].flatMap((half) => {
    const elapsed = Math.max(gone - half, 0);
    return elapsed < 45 ? { source: `cdmask_json.cd_${elapsed}`, turn: start + half - 45 } : [];
  });
}

function showPieces(container: Group, pieces: Piece[], size: number): void {
  emptyBox(container);
  for (const { source, turn } of pieces) {
    const image = new Image();
    const fit = (): void => {
      const scale = image.texture ? size / image.texture.width : 0;
      image.setSize(size, (image.texture?.height ?? 0) * scale);
      image.anchorY = image.height; // the middle of the clock is the lower left corner of each piece
    };
    image.on('load', fit);
    image.source = source;
    image.angle = turn;
    container.addChild(image);
  }
}
