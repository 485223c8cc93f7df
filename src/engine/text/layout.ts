/** Breaks a text into lines and finds the place of each piece. */
import { canBreak, isSpace } from './breaks.ts';
import { lineHeightOf, MIDDLE, widthOf } from './measure.ts';
import type { Look } from './style.ts';

/** Text of one look. */
export interface Run {
  text: string;
  look: Look;
}

export interface Piece extends Run {
  /** from the start of the line */
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  width: number;
  top: number;
  height: number;
  /** from the top of the text */
  baseline: number;
}

export interface TextLayout {
  width: number;
  height: number;
  lines: Line[];
}

/** Without `width` lines end only where the text says so. */
export function layOutText(runs: readonly Run[], width: number | undefined, lineSpacing: number): TextLayout {
  const lines: Line[] = [];
  let top = 0;
  let widest = 0;
  for (const paragraph of paragraphs(runs)) {
    for (const pieces of breakUp(paragraph, width)) {
      const line = placeLine(pieces, top);
      lines.push(line);
      widest = Math.max(widest, line.width);
      top += line.height + lineSpacing;
    }
  }
  return { width: Math.ceil(widest - 0.01), height: Math.max(0, top - lineSpacing), lines };
}

function placeLine(pieces: Piece[], top: number): Line {
  const size = Math.max(...pieces.map(({ look }) => look.size));
  const height = lineHeightOf(size);
  let x = 0;
  for (const piece of pieces) {
    piece.x = x;
    x += piece.width;
  }
  const width = Math.max(0, x - (pieces.at(-1)?.look.letterSpacing ?? 0));
  return { pieces, width, top, height, baseline: top + height / 2 + size * MIDDLE };
}

function paragraphs(runs: readonly Run[]): Run[][] {
  const all: Run[][] = [[]];
  for (const { text, look } of runs) {
    text.split(/\r\n|\r|\n/).forEach((part, i) => {
      if (i) all.push([]);
      const last = all[all.length - 1];
      if (part && last[0]?.text === '') last.pop();
      if (part || !last.length) last.push({ text: part, look }); // an empty line keeps the height of its style
    });
  }
  return all;
}

const measured = ({ text, look }: Run): Piece => ({ text, look, x: 0, width: widthOf(text, look) });

/** What stays together when a line is broken: a character, a word, each with its punctuation and the spaces behind. */
interface Unit {
  runs: Piece[];
  width: number;
  /** without the spaces behind, which may hang over the edge */
  solid: number;
}

function breakUp(paragraph: Run[], limit: number | undefined): Piece[][] {
  const whole = paragraph.map(measured);
  if (limit === undefined || whole.reduce((sum, { width }) => sum + width, 0) <= limit + 0.01) return [whole];
  const lines: Piece[][] = [];
  let line: Piece[] = [];
  let used = 0;
  const end = () => {
    trimEnd(line);
    lines.push(line);
    line = [];
    used = 0;
  };
  for (const unit of unitsOf(paragraph)) {
    if (used + unit.solid > limit + 0.01 && used) end();
    // a word longer than the line is broken anywhere
    for (const part of unit.solid > limit ? unit.runs.flatMap(characters) : [unit]) {
      if (used + part.solid > limit + 0.01 && used) end();
      for (const run of part.runs) append(line, run);
      used += part.width;
    }
  }
  end();
  return lines;
}

function unitsOf(paragraph: Run[]): Unit[] {
  const units: Unit[] = [];
  let unit: Unit | undefined;
  let before = '';
  for (const { text, look } of paragraph) {
    for (const char of text) {
      if (!unit || canBreak(before, char)) {
        unit = { runs: [], width: 0, solid: 0 };
        units.push(unit);
      }
      const width = charWidth(char, look);
      append(unit.runs, { text: char, look, x: 0, width });
      unit.width += width;
      if (!isSpace(char)) unit.solid = unit.width;
      before = char;
    }
  }
  return units;
}

function characters({ text, look }: Piece): Unit[] {
  return Array.from(text, (char) => {
    const width = charWidth(char, look);
    return { runs: [{ text: char, look, x: 0, width }], width, solid: isSpace(char) ? 0 : width };
  });
}

function charWidth(char: string, look: Look): number {
  let width = look.widths.get(char);
  if (width === undefined) {
    width = widthOf(char, look);
    look.widths.set(char, width);
  }
  return width;
}

/** Neighbours of one look are drawn at one go. */
function append(line: Piece[], piece: Piece): void {
  const last = line.at(-1);
  if (last?.look === piece.look) {
    last.text += piece.text;
    last.width += piece.width;
  } else line.push({ ...piece });
}

function trimEnd(line: Piece[]): void {
  for (let last = line.at(-1); last; last = line.at(-1)) {
    const { look } = last;
    const text = last.text.trimEnd();
    // less each space, not measured as a whole: a box of just this width has to hold the same line again
    for (const space of last.text.slice(text.length)) last.width -= charWidth(space, look);
    last.text = text;
    if (text || line.length === 1) return;
    line.pop();
  }
}
