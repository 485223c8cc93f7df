/** Draw a piece of text on a canvas, with its left end at x and standing on y. */
import type { Piece } from './layout.ts';
import type { Look } from './style.ts';

/** How far contours and slanted letters may stick out of the room that the layout gives them. */
export const reach = ({ stroke, size, italic }: Look): number => Math.ceil(stroke + size * (italic ? 0.25 : 0.12));

const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

export function contour(context: CanvasRenderingContext2D, { text, look }: Piece, x: number, y: number): void {
  if (!look.stroke) return;
  context.font = look.font;
  context.lineJoin = 'round';
  context.strokeStyle = css(look.strokeColor);
  context.lineWidth = 2 * look.stroke;
  spread(context, text, look.letterSpacing, x, (part, at) => context.strokeText(part, at, y));
}

export function letters(context: CanvasRenderingContext2D, { text, look, width }: Piece, x: number, y: number): void {
  context.font = look.font;
  context.fillStyle = css(look.textColor);
  spread(context, text, look.letterSpacing, x, (part, at) => context.fillText(part, at, y));
  if (look.underline)
    context.fillRect(x, y + look.size * 0.13, width - look.letterSpacing, Math.max(1, look.size / 16));
}

/** Draws the text at once, or each character for itself when they stand apart. */
function spread(
  context: CanvasRenderingContext2D,
  text: string,
  spacing: number,
  x: number,
  draw: (part: string, x: number) => void,
): void {
  if (!spacing) {
    draw(text, x);
    return;
  }
  let at = x;
  for (const char of text) {
    draw(char, at);
    at += context.measureText(char).width + spacing;
  }
}
