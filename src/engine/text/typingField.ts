/** A real input of the page, laid over a place of the canvas while the player types there. */
import type { Matrix } from 'pixi.js';
import { released, taken } from '../live.ts';

export interface TypingOptions {
  text: string;
  multiline: boolean;
  password: boolean;
  /** which keys a phone offers */
  keyboard: 'text' | 'numeric' | 'decimal' | 'tel';
  /** 0 is any number */
  maxChars: number;
  isAllowed(char: string): boolean;
  /** The text on the page has changed; `settled` is false while an input method is still composing. */
  typed(text: string, settled: boolean): void;
  /** The player is done. */
  left(): void;
}

export class TypingField {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private readonly listening = new AbortController();
  private css = '';

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly options: TypingOptions,
  ) {
    const { text, multiline, password, keyboard, maxChars } = options;
    this.element = document.createElement(multiline ? 'textarea' : 'input');
    if (password && this.element instanceof HTMLInputElement) this.element.type = 'password';
    if (maxChars) this.element.maxLength = maxChars;
    this.element.inputMode = keyboard;
    this.element.autocomplete = 'off';
    this.element.value = text;
    this.listen();
    taken('typing field', this);
    canvas.parentElement?.append(this.element);
    this.element.focus();
  }

  get text(): string {
    return this.element.value;
  }
  set text(text: string) {
    if (text !== this.element.value) this.element.value = text;
  }

  /** `matrix` leads from the field's own pixels to those of the canvas on the page. */
  place(matrix: Matrix, style: Record<string, string>): void {
    const { a, b, c, d, tx, ty } = matrix;
    const all = {
      position: 'absolute',
      boxSizing: 'border-box',
      margin: '0',
      padding: '0',
      border: '0',
      outline: '0',
      resize: 'none',
      background: 'none',
      userSelect: 'text', // where the page forbids it, some phones refuse to type
      webkitUserSelect: 'text',
      left: `${this.canvas.offsetLeft}px`,
      top: `${this.canvas.offsetTop}px`,
      transformOrigin: '0 0',
      transform: `matrix(${[a, b, c, d, tx, ty].map((n) => n.toFixed(4)).join()})`,
      ...style,
    };
    const css = JSON.stringify(all);
    if (css !== this.css) Object.assign(this.element.style, all);
    this.css = css;
  }

  close(): void {
    this.listening.abort();
    this.element.remove();
    // phones push the page up for their keys and may leave it there
    this.canvas.parentElement?.scrollTo(0, 0);
    scrollTo(0, 0);
    released(this);
  }

  private listen(): void {
    const { element, options } = this;
    const { signal } = this.listening;
    element.addEventListener('input', (event) => this.take(!(event as InputEvent).isComposing), { signal });
    element.addEventListener('compositionend', () => this.take(true), { signal });
    element.addEventListener('blur', () => options.left(), { signal });
    element.addEventListener(
      'keydown',
      (event) => {
        const { key, isComposing } = event as KeyboardEvent;
        if (key === 'Enter' && !isComposing && !options.multiline) options.left();
      },
      { signal },
    );
    // the canvas swallows the touches that would take the focus away
    const leave = (event: Event) => event.target !== element && options.left();
    addEventListener('pointerdown', leave, { capture: true, signal });
  }

  private take(settled: boolean): void {
    const { element, options } = this;
    if (settled) {
      const clean = (text: string) => Array.from(text).filter(options.isAllowed).join('');
      const { value, selectionStart } = element;
      const text = clean(value);
      if (text !== value) {
        const caret = clean(value.slice(0, selectionStart ?? undefined)).length;
        element.value = text;
        element.setSelectionRange(caret, caret);
      }
    }
    options.typed(element.value, settled);
  }
}
