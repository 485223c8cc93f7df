/**
 * A line or an area to type into. A touch lays a real input of the page over it, so that every way of writing Chinese
 * works; otherwise it is drawn like a label, whose settings it has.
 *
 *     <textInput id="ti" width={400} height={48} prompt="请输入名字" maxChars={12} restrict="^ \n\t" />
 *
 * Raises `change` after each edit of the player. A listener may set another text, which replaces what was typed.
 *
 * @namespace ui
 */
import { Matrix, type Renderer } from 'pixi.js';
import { layoutOptions } from '../display/layoutOptions.ts';
import { TOUCH } from '../touch.ts';
import { Label } from './label.ts';
import type { Run } from './layout.ts';
import { dropOf, lineHeightOf } from './measure.ts';
import { isAllowed } from './restrict.ts';
import { lookOf } from './style.ts';
import { TypingField, type TypingOptions } from './typingField.ts';

interface Settings extends Pick<TypingOptions, 'multiline' | 'password' | 'keyboard' | 'maxChars'> {
  /** shown while there is no text */
  prompt: string;
  promptColor: number;
  /** the characters that can be typed, see `isAllowed` */
  restrict: string;
}

export interface TextInput extends Settings {}

export class TextInput extends Label {
  /** into which the player is typing now */
  static typing: TextInput | undefined;

  private field: TypingField | undefined;
  private canvas: HTMLCanvasElement | undefined;
  private wanted = false;

  constructor() {
    super();
    this.verticalAlign = 'middle';
    this.wrap = false; // also where labels break their lines: only `multiline` does
    this.shrink = true;
    this.touchEnabled = true;
    this.on(TOUCH.tap, this.focus, this);
  }

  override get text(): string {
    return super.text;
  }
  override set text(text: string) {
    super.text = text;
    if (this.field) this.field.text = super.text;
  }

  /** Lets the player type. On phones the keys come up only when a touch has led here. */
  focus(): void {
    this.wanted = !this.canvas;
    if (!this.canvas || this.field || !this.onStage) return;
    this.field = new TypingField(this.canvas, {
      text: this.text,
      multiline: this.multiline,
      password: this.password,
      keyboard: this.keyboard,
      maxChars: this.maxChars,
      isAllowed: isAllowed(this.restrict),
      typed: (text, settled) => this.take(text, settled),
      left: () => this.blur(),
    });
    TextInput.typing = this;
    this.changed();
  }

  blur(): void {
    const { field } = this;
    this.field = undefined;
    if (TextInput.typing === this) TextInput.typing = undefined;
    field?.close();
    if (field) this.changed();
  }

  private take(text: string, settled: boolean): void {
    const before = this.text;
    if (settled) super.text = text;
    if (this.text !== before) this.emit('change');
    this.changed();
  }

  /** While the player types, the page shows the text; the prompt stays until there is some. */
  protected override styledRuns(): Run[] {
    const look = lookOf(this.settings);
    if (this.field?.text) return [{ text: '', look }];
    if (!this.text) return [{ text: this.prompt, look: lookOf({ textColor: this.promptColor }, this.settings) }];
    return this.password ? [{ text: '•'.repeat(this.text.length), look }] : super.styledRuns();
  }

  protected override redraw(renderer: Renderer): void {
    super.redraw(renderer);
    this.canvas = renderer.canvas as HTMLCanvasElement;
    if (this.wanted) this.focus();
    if (this.field) this.placeField(this.field, renderer);
  }

  private placeField(field: TypingField, { canvas, resolution }: Renderer): void {
    const { width, height, align, multiline, lineSpacing } = this;
    const look = lookOf(this.settings);
    const line = lineHeightOf(look.size);
    const top = (multiline ? -lineSpacing / 2 : (height - line) / 2) - dropOf(look);
    // the renderer's own `screen` stays as it was when only the resolution changes
    const scale = ((canvas as HTMLCanvasElement).clientWidth * resolution) / canvas.width;
    const matrix = this.worldTransform
      .clone()
      .append(new Matrix(1, 0, 0, 1, 0, top))
      .scale(scale, scale);
    field.place(matrix, {
      width: `${width}px`,
      height: `${multiline ? height : line}px`,
      font: look.font,
      lineHeight: `${line + lineSpacing}px`,
      letterSpacing: `${look.letterSpacing}px`,
      color: `#${look.textColor.toString(16).padStart(6, '0')}`,
      textAlign: align,
    });
  }

  protected override leaveStage(): void {
    this.blur();
    super.leaveStage();
  }

  static {
    const defaults: Settings = {
      prompt: '',
      promptColor: 0xafbbd8,
      restrict: '',
      multiline: false,
      password: false,
      keyboard: 'text',
      maxChars: 0,
    };
    layoutOptions<TextInput>(TextInput, defaults, (input) => {
      if (input.multiline) Object.assign(input, { wrap: true, verticalAlign: 'top' });
      input.changed();
    });
  }
}
