/**
 * Drawn texts as textures. Labels that show the same in the same look share one; it is freed when the last one lets go.
 *
 * They live in the graphics memory alone: drawing a text anew is cheaper than keeping a copy of each.
 */
import { ImageSource, type Renderer, Texture, type WebGLRenderer } from 'pixi.js';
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

/** Most texts find room on it: another size makes the browser build a new one, which takes longer than the text. */
const USUAL = { width: 1024, height: 256 };

/** An empty canvas, at least that large. */
function clean(renderer: Renderer, width: number, height: number): CanvasRenderingContext2D {
  sheet ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
  const { canvas } = sheet;
  // the first WebGL takes canvases only as a whole
  const least = (renderer as WebGLRenderer).context.webGLVersion === 2 ? USUAL : { width, height };
  const size = { width: Math.max(width, least.width), height: Math.max(height, least.height) };
  if (canvas.width !== size.width || canvas.height !== size.height) Object.assign(canvas, size);
  sheet.resetTransform();
  sheet.clearRect(0, 0, width, height);
  return sheet;
}

function draw(renderer: Renderer, { key, lines, width, align, resolution }: Drawing): TextPicture {
  const pieces = lines.flatMap((line) => line.pieces);
  const margin = Math.max(...pieces.map(({ look }) => reach(look)));
  const last = lines[lines.length - 1];
  const pixelWidth = Math.ceil((width + 2 * margin) * resolution);
  const pixelHeight = Math.ceil((last.top + last.height - lines[0].top + 2 * margin) * resolution);
  const context = clean(renderer, pixelWidth, pixelHeight);
  context.scale(resolution, resolution);
  context.translate(margin, margin - lines[0].top);
  const share = align === 'center' ? 0.5 : align === 'right' ? 1 : 0;
  // all contours lie below all letters
  for (const pen of [contour, letters]) {
    for (const line of lines) {
      for (const piece of line.pieces) pen(context, piece, (width - line.width) * share + piece.x, line.baseline);
    }
  }
  const source = new ImageSource({
    resource: context.canvas,
    width: pixelWidth, // the upper left part of the canvas
    height: pixelHeight,
    alphaMode: 'premultiply-alpha-on-upload',
  });
  source.resolution = resolution;
  source.autoGarbageCollect = false; // it could not come back; the constructor ignores the option
  renderer.texture.initSource(source);
  Object.assign(source, { resource: null, uploadMethodId: 'unknown' }); // the canvas draws the next text
  return { key, texture: new Texture({ source }), margin, users: 0 };
}
