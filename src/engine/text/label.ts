/**
 * A text, or a list of texts in styles of their own. It is as large as its text unless it is given a size.
 *
 * It is drawn when it is first seen, and again when something has changed; a text that takes as much room as the one
 * before it leaves the layout alone.
 *
 * @namespace ui
 */
import { type Container, type DestroyOptions, type Renderer, Sprite, Texture } from 'pixi.js';
import { Box, type Size } from '../display/box.ts';
import { type Line, layOutText, type Run, type TextLayout } from './layout.ts';
import { returnPicture, type TextAlign, type TextPicture, takePicture } from './picture.ts';
import { lookOf, type TextStyle, textDefaults, textVersion } from './style.ts';

/** A piece of a label's text; what its style leaves out is as in the rest of the label. */
export interface StyledText {
  text: string;
  style?: TextStyle | null;
}

interface Settings extends Required<TextStyle> {
  align: TextAlign;
  verticalAlign: 'top' | 'middle' | 'bottom';
  /** added between two lines */
  lineSpacing: number;
  /** breaks lines at the label's width */
  wrap: boolean;
  /** makes the letters smaller when a line is too long for the label's width */
  shrink: boolean;
  /** the width for `wrap` and `shrink` while the label has none; shorter texts take less */
  maxWidth: number | undefined;
}

const DEFAULTS: Settings = Object.assign(Object.create(textDefaults), {
  align: 'left',
  verticalAlign: 'top',
  shrink: false,
  maxWidth: undefined,
});

const SHARE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** Graphics memory takes pictures of a limited height, so long texts are drawn in several. */
const PICTURE_HEIGHT = 1000;
/** In device pixels; what is wider is drawn less finely. */
const PICTURE_WIDTH = 4000;
/** Labels that are scaled up have finer letters, up to this scale. */
const LARGEST = 2;

export interface Label extends Settings {}

export class Label extends Box {
  protected readonly settings: Settings = Object.create(DEFAULTS);
  private content: string | readonly StyledText[] = '';
  private lines: TextLayout | undefined;
  private linesWidth: number | undefined;
  private version = textVersion();

  private drawn: TextLayout | undefined;
  private resolution = 0;
  /** the screen's resolution for which all is drawn; 0 after a change */
  private drawnFor = 0;
  /** the lines of each picture */
  private parts: Line[][] = [];
  private pictures: TextPicture[] = [];
  private sprites: Sprite[] = [];

  constructor() {
    super();
    this.onRender = this.redraw;
  }

  get text(): string {
    return typeof this.content === 'string' ? this.content : this.content.map(({ text }) => text).join('');
  }
  set text(text: string) {
    const next = `${text ?? ''}`; // game values arrive here unchecked
    if (next === this.content) return;
    this.content = next;
    this.changed();
  }

  /** The text in pieces, each in a style of its own; undefined for a plain text. */
  get runs(): readonly StyledText[] | undefined {
    return typeof this.content === 'string' ? undefined : this.content;
  }
  set runs(runs: readonly StyledText[] | undefined) {
    this.content = runs ?? '';
    this.changed();
  }

  protected changed(): void {
    this.drawnFor = 0;
    this.lines = undefined;
    this.contentChanged();
  }

  // Size

  protected override measure(): Size {
    const { width, height } = this.layOutLines();
    return { width: this.wrap || !this.shrink ? width : Math.min(width, this.lineWidth ?? width), height };
  }

  protected override get heightFollowsWidth(): boolean {
    return this.wrap;
  }

  private get lineWidth(): number | undefined {
    return this.settledWidth ?? this.maxWidth;
  }

  private layOutLines(): TextLayout {
    const width = this.wrap ? this.lineWidth : undefined;
    if (!this.lines || width !== this.linesWidth) {
      this.linesWidth = width;
      this.lines = layOutText(this.styledRuns(), width, this.lineSpacing);
    }
    return this.lines;
  }

  protected styledRuns(): Run[] {
    const { content, settings } = this;
    if (typeof content === 'string') return [{ text: content, look: lookOf(settings) }];
    return content.map(({ text, style }) => ({ text: `${text}`, look: lookOf(style ?? settings, settings) }));
  }

  // Picture

  /** Runs before each picture of the screen. */
  protected redraw(renderer: Renderer): void {
    if (this.version !== textVersion()) {
      this.version = textVersion();
      this.changed();
    }
    if (this.drawnFor === renderer.resolution || !isSeen(this)) return;
    this.drawnFor = renderer.resolution;
    const layout = this.layOutLines();
    const fineness = renderer.resolution * this.scaleOf(layout.width) * this.enlargement;
    const resolution = Math.min(fineness, PICTURE_WIDTH / layout.width);
    if (layout === this.drawn && resolution === this.resolution) return;
    this.drawn = layout;
    this.resolution = resolution;
    const before = this.pictures;
    this.parts = layout.width ? split(layout.lines) : [];
    this.pictures = this.parts.map((lines) => this.draw(renderer, lines, layout.width));
    while (this.sprites.length < this.pictures.length) this.sprites.push(this.addSprite());
    this.sprites.forEach((sprite, i) => {
      sprite.texture = this.pictures[i]?.texture ?? Texture.EMPTY;
      sprite.visible = i < this.pictures.length;
    });
    before.forEach(returnPicture); // not sooner: what is shown must not be freed
    // a batch that has the new picture already would go on binding the freed one
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (before.length && group) group.structureDidChange = true;
    this.place(this.width, this.height);
  }

  private draw(renderer: Renderer, lines: Line[], width: number): TextPicture {
    const { align, resolution, lineSpacing } = this;
    const looks = lines.map(({ pieces }) =>
      pieces.map(({ text, look }) => `${look.key} ${text.length} ${text}`).join(),
    );
    const key = [renderer.uid, this.version, width, align, resolution, lineSpacing, ...looks].join('\n');
    return takePicture(renderer, { key, lines, width, align, resolution });
  }

  private addSprite(): Sprite {
    const sprite = new Sprite();
    sprite.eventMode = 'none';
    return super.addChild(sprite);
  }

  /** As it is drawn. What pulses later is not drawn anew for it, and what only jumps into sight stays small. */
  private get enlargement(): number {
    return Math.min(Math.max(1, this.scale.x), LARGEST);
  }

  /** How much smaller the letters are than they should be. */
  private scaleOf(width: number): number {
    const room = this.lineWidth;
    return this.shrink && !this.wrap && room !== undefined && width > room ? Math.max(0.1, room / width) : 1;
  }

  protected override resized(width: number, height: number): void {
    this.drawnFor = 0;
    if (this.drawn) this.place(width, height);
  }

  private place(boxWidth: number, boxHeight: number): void {
    const { width, height } = this.layOutLines();
    const scale = this.scaleOf(width);
    const x = (boxWidth - width * scale) * SHARE[this.align];
    const y = (boxHeight - height) * SHARE[this.verticalAlign] + (height * (1 - scale)) / 2;
    this.pictures.forEach(({ margin }, i) => {
      this.sprites[i].position.set(x - margin * scale, y + (this.parts[i][0].top - margin) * scale);
      this.sprites[i].scale.set(scale);
    });
  }

  protected override leaveStage(): void {
    this.forget();
  }

  override destroy(options?: DestroyOptions): void {
    this.forget();
    super.destroy(options);
  }

  /** Gives the pictures back; they are drawn again when the label is seen again. */
  private forget(): void {
    for (const sprite of this.sprites) sprite.texture = Texture.EMPTY;
    this.pictures.forEach(returnPicture);
    this.pictures = [];
    this.drawn = undefined;
    this.drawnFor = 0;
  }

  static {
    // each setting is an accessor whose change draws the label again; nothing and null stand for the default
    for (const name in DEFAULTS) {
      Object.defineProperty(Label.prototype, name, {
        configurable: true,
        get(this: Label) {
          return this.settings[name as keyof Settings];
        },
        set(this: Label, value: unknown) {
          if (value === this.settings[name as keyof Settings]) return;
          if (value === undefined || value === null) delete this.settings[name as keyof Settings];
          else Object.assign(this.settings, { [name]: value });
          this.changed();
        },
      });
    }
  }
}

function isSeen(label: Label): boolean {
  for (let node: Container | null = label; node; node = node.parent) if (!node.visible) return false;
  return true;
}

/** The lines of each picture. */
function split(lines: readonly Line[]): Line[][] {
  const parts: Line[][] = [];
  for (const line of lines) {
    const part = parts.at(-1);
    if (part && line.top + line.height - part[0].top <= PICTURE_HEIGHT) part.push(line);
    else parts.push([line]);
  }
  return parts;
}
