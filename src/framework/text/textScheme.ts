/**
 * A text template, read once and filled as often as needed.
 *
 * @namespace kstd
 */
import type { StyledText } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';
import { isAbsent } from '../values/equal.ts';
import { FAIL_FONT, findFont } from './fonts.ts';
import { type Format, formats } from './formats.ts';
import { type Parsed, parseTemplate, type Segment } from './parse.ts';

/** What a font says about a text. */
export const STYLE_FIELDS = [
  'fontFamily',
  'size',
  'bold',
  'italic',
  'textColor',
  'stroke',
  'strokeColor',
] as const satisfies (keyof TextStyle)[];

type Values = Readonly<Record<string, unknown>>;

export class TextScheme {
  private readonly parsed: Parsed;
  private defaultFont: TextStyle | null | undefined;

  /** `font` is the style outside font runs: the id of a row, a style, or null to leave it to whoever shows the text. */
  constructor(template?: string | null, font: number | TextStyle | null = FAIL_FONT) {
    this.parsed = parseTemplate(template ?? 'NO TEXT', (id) => this.findFont(id));
    this.defaultFont = typeof font === 'number' ? (this.findFont(font) ?? FAIL_FONT) : font;
  }

  /** The ids of the placeholders in their order. */
  get args(): string[] {
    return this.parsed.segments.filter(isPlaceholder).map(({ text }) => text);
  }

  get isDynamic(): boolean {
    return this.parsed.segments.some(isPlaceholder);
  }

  /** Needs more than one style, as far as the template can tell. */
  get isRich(): boolean {
    return this.parsed.isRich;
  }

  setDefaultFont(fontId: number): void {
    this.defaultFont = this.findFont(fontId);
  }

  /**
   * The values are given one by one, or as one list or record that holds them all. A value that is missing shows as
   * nothing.
   */
  genText(...args: unknown[]): string {
    const values = valuesOf(args);
    return this.parsed.segments.map((segment) => this.fill(segment, values).text).join('');
  }

  genFlow(...args: unknown[]): StyledText[] {
    const values = valuesOf(args);
    const flow: StyledText[] = [];
    for (const segment of this.parsed.segments) {
      const font = segment.font ?? this.defaultFont ?? undefined;
      const { text, style } = this.fill(segment, values);
      const last = flow.at(-1);
      if (style) flow.push({ text, style: { ...fieldsOf(font), ...style } });
      else if (last && last.style === font) last.text += text;
      else flow.push({ text, style: font });
    }
    return flow;
  }

  genValue(...args: unknown[]): string | StyledText[] {
    return this.isRich ? this.genFlow(...args) : this.genText(...args);
  }

  protected findFont(id: number | string): TextStyle | undefined {
    return findFont(id);
  }

  protected get formats(): Readonly<Record<string, Format>> {
    return formats;
  }

  private fill({ text, format }: Segment, values: Values): StyledText {
    if (format === undefined) return { text };
    if (!Object.hasOwn(this.formats, format)) return { text: '?' };
    const value = values[text];
    const shown = isAbsent(value) ? '' : this.formats[format](value);
    return typeof shown === 'string' ? { text: shown } : shown;
  }
}

const isPlaceholder = ({ format }: Segment): boolean => format !== undefined;

function valuesOf(args: unknown[]): Values {
  const [first] = args;
  return (args.length === 1 && typeof first === 'object' && first !== null ? first : args) as Values;
}

function fieldsOf(font: TextStyle | undefined): TextStyle {
  return Object.fromEntries(STYLE_FIELDS.map((field) => [field, font?.[field]]));
}
