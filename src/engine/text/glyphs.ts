/** Ready pictures of characters. A font file describes them in AngelCode's text format. */
import { Rectangle, Texture } from 'pixi.js';

export interface Glyph {
  /** blanks have none */
  texture?: Texture;
  /** where the picture stands, from the place of the character on its line */
  x: number;
  y: number;
  advance: number;
}

export interface GlyphFont {
  size: number;
  lineHeight: number;
  glyph(char: string): Glyph;
  destroy(): void;
}

export const NOTHING: Glyph = { x: 0, y: 0, advance: 0 };

type Fields = Record<string, string>;

/** The lines of a kind, such as `page id=0 file="num.png"`. */
function linesOf(text: string, kind: string): Fields[] {
  const lines = text.split(/\r?\n/).filter((line) => line.startsWith(`${kind} `));
  return lines.map((line) =>
    Object.fromEntries(
      [...line.matchAll(/(\w+)=(?:"([^"]*)"|(\S+))/g)].map(([, name, quoted, bare]) => [name, quoted ?? bare]),
    ),
  );
}

/** The font of a file; `loadPage` fetches the pictures that it names. */
export async function readFont(text: string, loadPage: (file: string) => Promise<Texture>): Promise<GlyphFont> {
  const pages = new Map<string, Texture>();
  await Promise.all(linesOf(text, 'page').map(async ({ id, file }) => pages.set(id, await loadPage(file))));
  const glyphs = new Map<string, Glyph>();
  for (const { id, page, ...fields } of linesOf(text, 'char')) {
    const [x, y, width, height] = [fields.x, fields.y, fields.width, fields.height].map(Number);
    const source = pages.get(page)?.source;
    glyphs.set(String.fromCodePoint(Number(id)), {
      texture:
        source && width && height ? new Texture({ source, frame: new Rectangle(x, y, width, height) }) : undefined,
      x: Number(fields.xoffset),
      y: Number(fields.yoffset),
      advance: Number(fields.xadvance),
    });
  }
  const [[info], [common]] = [linesOf(text, 'info'), linesOf(text, 'common')];
  return {
    size: Math.abs(Number(info.size)), // a negative one measures the letters alone
    lineHeight: Number(common.lineHeight),
    glyph: (char) => glyphs.get(char) ?? NOTHING,
    destroy() {
      for (const page of pages.values()) page.destroy(true);
    },
  };
}
