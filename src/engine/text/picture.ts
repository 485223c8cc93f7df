/**
 * Drawn texts as textures. Labels that show the same in the same look share one; it is freed when the last one lets go.
 *
 * They live in the graphics memory alone: drawing a text anew is cheaper than keeping a copy of each.
 */
import { ImageSource, type Renderer, Texture } from 'pixi.js';
import { released, taken } from '../live.ts';
import type { Line } from './layout.ts';
import { contour, letters, reach } from './pens.ts';

export type TextAlign = 'left' | 'center' | 'right';

export interface TextPicture {
  readonly key: string;
  readonly texture: Texture;
  /** how far the picture reaches beyond the text on each side, for contours and slanted letters */
  readonly margin: number;
  users: number;
}

export interface Drawing {
  /** all that the picture depends on */
  key: string;
  lines: readonly Line[];
  /** of the whole text, in which the lines are aligned */
  width: number;
  align: TextAlign;
  /** device pixels in a pixel of the text */
  resolution: number;
}

const pictures = new Map<string, TextPicture>();

export function takePicture(renderer: Renderer, drawing: Drawing): TextPicture {
  let picture = pictures.get(drawing.key);
  if (!picture) {
    picture = draw(renderer, drawing);
    pictures.set(drawing.key, picture);
    taken('text picture', picture);
  }
  picture.users++;
  return picture;
}

export function returnPicture(picture: TextPicture): void {
  if (--picture.users) return;
  pictures.delete(picture.key);
  picture.texture.destroy(true);
  released(picture);
}

let sheet: CanvasRenderingContext2D | undefined;

function draw(renderer: Renderer, { key, lines, width, align, resolution }: Drawing): TextPicture {
  const pieces = lines.flatMap((line) => line.pieces);
  const margin = Math.max(...pieces.map(({ look }) => reach(look)));
  const last = lines[lines.length - 1];
  sheet ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
  const context = sheet;
  const { canvas } = context;
  canvas.width = Math.ceil((width + 2 * margin) * resolution);
  canvas.height = Math.ceil((last.top + last.height - lines[0].top + 2 * margin) * resolution);
  context.scale(resolution, resolution);
  context.translate(margin, margin - lines[0].top);
  const share = align === 'center' ? 0.5 : align === 'right' ? 1 : 0;
  // all contours lie below all letters
  for (const pen of [contour, letters]) {
    for (const line of lines) {
      for (const piece of line.pieces) pen(context, piece, (width - line.width) * share + piece.x, line.baseline);
    }
  }
  return { key, texture: upload(renderer, canvas, resolution), margin, users: 0 };
}

function upload(renderer: Renderer, canvas: HTMLCanvasElement, resolution: number): Texture {
  const source = new ImageSource({ resource: canvas, resolution, alphaMode: 'premultiply-alpha-on-upload' });
  source.autoGarbageCollect = false; // it could not come back
  renderer.texture.initSource(source);
  Object.assign(source, { resource: null, uploadMethodId: 'unknown' }); // the canvas draws the next text
  return new Texture({ source });
}
