/**
 * How texts look.
 *
 * A style is a plain record. A row of the font table and a label have the same members, so either can stand for one;
 * what it leaves out comes from `textDefaults`.
 */
export interface TextStyle {
  /** `title` and `body` are the game's faces; any other name is a font of the device or of the page */
  fontFamily?: string;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  textColor?: number;
  /** visible width of the contour round the letters */
  stroke?: number;
  strokeColor?: number;
  letterSpacing?: number;
}

/** Each face as the fonts that may stand for it, the wanted one first. */
export const faces: Record<string, string> = {
  title: "'Songti SC','Noto Serif CJK SC','Noto Serif SC',STSong,SimSun,serif",
  body: "'PingFang SC','Noto Sans CJK SC','Noto Sans SC','Microsoft YaHei',sans-serif",
};

const DEFAULTS = {
  fontFamily: 'body',
  size: 26,
  bold: false,
  italic: false,
  underline: false,
  textColor: 0xffffff,
  stroke: 0,
  strokeColor: 0,
  letterSpacing: 0,
  /** added between two lines */
  lineSpacing: 0,
  /** breaks lines that are too long for the label's width */
  wrap: false,
};

/** What labels have that set nothing else. The game may change it before its first label. */
export const textDefaults = { ...DEFAULTS };

export function resetTextDefaults(): void {
  Object.assign(textDefaults, DEFAULTS);
}

/** A style with nothing left open. There is one object for each look, however many labels have it. */
export interface Look extends Readonly<Required<TextStyle>> {
  /** as a canvas takes it */
  readonly font: string;
  readonly key: string;
  /** widths of single characters, which wrapping asks for again and again */
  readonly widths: Map<string, number>;
}

let looks = new Map<string, Look>();
let version = 0;

export function lookOf(style: TextStyle, rest: TextStyle = textDefaults): Look {
  const pick = <K extends keyof TextStyle>(name: K) => (style[name] ?? rest[name] ?? textDefaults[name]) as never;
  const look: Required<TextStyle> = {
    fontFamily: pick('fontFamily'),
    size: pick('size'),
    bold: !!pick('bold'),
    italic: !!pick('italic'),
    underline: !!pick('underline'),
    textColor: pick('textColor'),
    stroke: pick('stroke'),
    strokeColor: pick('strokeColor'),
    letterSpacing: pick('letterSpacing'),
  };
  const key = Object.values(look).join();
  let found = looks.get(key);
  if (!found) {
    if (looks.size > 500) looks = new Map(); // a tween of the size makes one look after the other
    found = { ...look, key, font: fontOf(look), widths: new Map() };
    looks.set(key, found);
  }
  return found;
}

function fontOf({ fontFamily, size, bold, italic }: Required<TextStyle>): string {
  const named = (family: string) => JSON.stringify(family.replace(/["'\\]/g, '').trim());
  const fonts = faces[fontFamily] ?? `${fontFamily.split(',').map(named).join()},${faces.body}`;
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px ${fonts}`;
}

/** Has all texts measured and drawn again: a font has been loaded, or the device took the graphics memory away. */
export function refreshTexts(): void {
  looks = new Map();
  version++;
}

/** Counts the refreshments. */
export const textVersion = (): number => version;
