/** How wide texts are. */
import { type Look, lookOf, type TextStyle, textDefaults } from './style.ts';

/** Characters and figures stand evenly about this share of their size above the baseline. */
export const MIDDLE = 0.375;

export const lineHeightOf = (size: number): number => Math.round(size * 1.2);

let ruler: CanvasRenderingContext2D | undefined;
let set: Look | undefined;

function measure(text: string, look: Look): TextMetrics {
  ruler ??= document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  if (set !== look) ruler.font = look.font;
  set = look;
  return ruler.measureText(text);
}

/** Width in a look; each character brings its letter spacing with it. */
export function widthOf(text: string, look: Look): number {
  const { width } = measure(text, look);
  return look.letterSpacing ? width + [...text].length * look.letterSpacing : width;
}

/** How much lower than a label the page itself sets a text in the middle of a line. */
export function dropOf(look: Look): number {
  const { fontBoundingBoxAscent, fontBoundingBoxDescent } = measure('国', look);
  return (fontBoundingBoxAscent - fontBoundingBoxDescent) / 2 - look.size * MIDDLE;
}

/** Width in pixels of a text without line breaks. */
export function measureText(text: string, style: TextStyle = textDefaults): number {
  const look = lookOf(style);
  return text ? widthOf(text, look) - look.letterSpacing : 0;
}
