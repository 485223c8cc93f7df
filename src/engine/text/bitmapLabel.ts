/**
 * A text in a bitmap font: the cheapest way to show numbers that change all the time.
 *
 *     <bitmapLabel font="font_battle_red_fx1_fnt" text="-120" letterSpacing={-8} />
 *
 * The text appears when its font has been loaded.
 *
 * @namespace ui
 */
import { Container, Sprite } from 'pixi.js';
import { Box, type Size } from '../display/box.ts';
import { layoutOptions } from '../display/layoutOptions.ts';
import { resources } from '../resources/resources.ts';
import { findBitmapFont } from './bitmapFont.ts';
import type { GlyphFont } from './glyphs.ts';
import type { TextAlign } from './picture.ts';

const SHARE = { left: 0, center: 0.5, right: 1 };

interface Settings {
  text: string;
  /** an installed font or a resource */
  font: string;
  /** of the letters; 0 is the font's own */
  size: number;
  /** colours a white font; others it darkens */
  textColor: number;
  letterSpacing: number;
  align: TextAlign;
}

export interface BitmapLabel extends Settings {}

export class BitmapLabel extends Box {
  /** the characters, in the measures of the font */
  private readonly line = new Container();
  private glyphs: GlyphFont | undefined;
  private fontName = '';
  private held = '';
  private textSize: Size = { width: 0, height: 0 };

  constructor() {
    super();
    this.line.eventMode = 'none';
    super.addChild(this.line);
  }

  private changed(): void {
    if (this.destroyed) return;
    if (this.font === this.fontName) this.redraw();
    else this.findFont();
  }

  private redraw(): void {
    const { onStage, explicitWidth, explicitHeight } = this;
    if (!onStage && explicitWidth !== undefined && explicitHeight !== undefined) return; // nobody asks for its size
    this.write();
    this.contentChanged();
    this.place(this.width);
  }

  private findFont(): void {
    const name = this.font;
    this.fontName = name;
    this.glyphs = undefined;
    this.hold();
    findBitmapFont(name, (font) => {
      if (this.fontName !== name || this.destroyed) return;
      this.glyphs = font;
      this.hold();
      this.redraw();
    });
    if (!this.glyphs) this.redraw(); // it is still on its way
  }

  private write(): void {
    const { glyphs, line } = this;
    const scale = glyphs ? (this.size || glyphs.size) / glyphs.size : 1;
    const spacing = this.letterSpacing / scale;
    let x = 0;
    let used = 0;
    for (const char of glyphs ? `${this.text ?? ''}` : '') {
      const glyph = (glyphs as GlyphFont).glyph(char);
      if (glyph.texture) {
        const sprite = (line.children[used++] as Sprite | undefined) ?? line.addChild(new Sprite());
        sprite.texture = glyph.texture;
        sprite.position.set(x + glyph.x, glyph.y);
      }
      x += glyph.advance + spacing;
    }
    for (const left of line.children.slice(used)) left.destroy();
    line.tint = this.textColor;
    line.scale.set(scale);
    this.textSize = { width: Math.max(0, x - spacing) * scale, height: (glyphs?.lineHeight ?? 0) * scale };
  }

  /** Of the characters that are shown, whatever width the label was given. */
  get textWidth(): number {
    return this.textSize.width;
  }

  protected override measure(): Size {
    return this.textSize;
  }

  protected override resized(width: number): void {
    this.place(width);
  }

  private place(width: number): void {
    this.line.x = (width - this.textSize.width) * SHARE[this.align];
  }

  /** The font stays loaded while the label is on the stage. */
  private hold(): void {
    if (this.held) resources.letGo(this.held);
    this.held = this.onStage && this.glyphs ? this.fontName : '';
    if (this.held) resources.hold(this.held);
  }

  protected override enterStage(): void {
    this.findFont(); // it may have been released meanwhile
  }

  protected override leaveStage(): void {
    this.hold();
  }

  static {
    const defaults = { text: '', font: '', size: 0, textColor: 0xffffff, letterSpacing: 0, align: 'left' as const };
    layoutOptions<BitmapLabel>(BitmapLabel, defaults, (label) => label.changed());
  }
}
