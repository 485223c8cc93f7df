/**
 * Fonts of ready pictures, for figures that change all the time and for letters that no device has.
 *
 * Some are resources; others are installed by name with a text style, and the device draws each of their characters
 * when it is first shown.
 */
import { ImageSource, Rectangle, Texture } from 'pixi.js';
import { resources } from '../resources/resources.ts';
import { type Glyph, type GlyphFont, NOTHING } from './glyphs.ts';
import { layOutText } from './layout.ts';
import { contour, letters, reach } from './pens.ts';
import { type Look, lookOf, type TextStyle } from './style.ts';

const SHEET = 512;
/** Phones show 1.35 to 1.65 device pixels for one of the design. */
const SHARPNESS = 1.5;

class DrawnFont implements GlyphFont {
  readonly size: number;
  readonly lineHeight: number;
  private readonly look: Look;
  private readonly glyphs = new Map<string, Glyph>();
  private readonly sheets: ImageSource[] = [];
  private context!: CanvasRenderingContext2D;
  private x = 0;
  private y = SHEET;

  constructor(style: TextStyle) {
    this.look = lookOf(style);
    this.size = this.look.size;
    this.lineHeight = layOutText([{ text: '0', look: this.look }], undefined, 0).height;
    for (const char of '0123456789') this.glyph(char); // one upload for all
  }

  glyph(char: string): Glyph {
    let glyph = this.glyphs.get(char);
    if (!glyph) {
      glyph = this.draw(char);
      this.glyphs.set(char, glyph);
    }
    return glyph;
  }

  destroy(): void {
    for (const sheet of this.sheets) sheet.destroy();
  }

  private draw(char: string): Glyph {
    const { width, height, lines } = layOutText([{ text: char, look: this.look }], undefined, 0);
    const [{ pieces, baseline }] = lines;
    const advance = pieces[0].width;
    if (!char.trim()) return { ...NOTHING, advance };
    const margin = reach(this.look);
    const cell = {
      width: Math.ceil((width + 2 * margin) * SHARPNESS),
      height: Math.ceil((height + 2 * margin) * SHARPNESS),
    };
    if (this.x + cell.width > SHEET) {
      this.x = 0;
      this.y += cell.height;
    }
    if (this.y + cell.height > SHEET) this.addSheet();
    const { context, x, y } = this;
    context.setTransform(SHARPNESS, 0, 0, SHARPNESS, x + margin * SHARPNESS, y + margin * SHARPNESS);
    contour(context, pieces[0], 0, baseline);
    letters(context, pieces[0], 0, baseline);
    this.x += cell.width;
    const source = this.sheets[this.sheets.length - 1];
    source.update();
    const frame = new Rectangle(x / SHARPNESS, y / SHARPNESS, cell.width / SHARPNESS, cell.height / SHARPNESS);
    return { texture: new Texture({ source, frame }), x: -margin, y: -margin, advance };
  }

  private addSheet(): void {
    const resource = document.createElement('canvas');
    resource.width = SHEET;
    resource.height = SHEET;
    this.context = resource.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
    this.sheets.push(new ImageSource({ resource, resolution: SHARPNESS, alphaMode: 'premultiply-alpha-on-upload' }));
    this.x = 0;
    this.y = 0;
  }
}

const styles = new Map<string, TextStyle>();
const drawn = new Map<string, DrawnFont>();

/** From now on the device draws the font of that name. */
export function installBitmapFont(name: string, style: TextStyle): void {
  styles.set(name, style);
  drawn.get(name)?.destroy();
  drawn.delete(name);
}

/** Forgets the installed fonts, for tests. */
export function clearBitmapFonts(): void {
  for (const font of drawn.values()) font.destroy();
  drawn.clear();
  styles.clear();
}

/** Answers at once when the font is there, else when it has been loaded; undefined when there is none. */
export function findBitmapFont(name: string, done: (font: GlyphFont | undefined) => void): void {
  const style = styles.get(name);
  if (style) {
    const font = drawn.get(name) ?? new DrawnFont(style);
    drawn.set(name, font);
    done(font);
    return;
  }
  const loaded = resources.get<GlyphFont>(name);
  if (loaded || !resources.has(name)) done(loaded);
  else resources.getAsync<GlyphFont>(name).then(done, () => done(undefined));
}
