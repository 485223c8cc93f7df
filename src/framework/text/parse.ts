/**
 * The template language: `{0}` and `{name}` are placeholders, `{0@item}` one with a format, `{401|text}` is a text in
 * font 401, which may hold all of these; `{{` and `}}` are plain braces.
 */
import type { TextStyle } from '#engine/text/style';
import { error } from '../log.ts';
import { FAIL_FONT } from './fonts.ts';

export interface Segment {
  /** what is written here, or the id of a placeholder */
  text: string;
  /** of a placeholder */
  format?: string;
  /** none outside font runs */
  font?: TextStyle;
}

export interface Parsed {
  segments: Segment[];
  /** has fonts or formats */
  isRich: boolean;
}

export function parseTemplate(template: string, findFont: (id: string) => TextStyle | undefined): Parsed {
  const segments: Segment[] = [];
  const fonts: (TextStyle | undefined)[] = [undefined];
  let isRich = false;
  let buffer = '';
  let state: 'text' | 'opened' | 'closed' | 'inside' = 'text';

  const endText = () => {
    if (buffer) segments.push({ text: buffer, font: fonts.at(-1) });
    buffer = '';
  };
  const endPlaceholder = () => {
    const [id] = buffer.split('@', 1);
    const hasFormat = id !== buffer;
    segments.push({ text: id, format: hasFormat ? buffer.slice(id.length + 1) : 'string', font: fonts.at(-1) });
    isRich ||= hasFormat;
    buffer = '';
  };
  const beginFont = () => {
    const font = findFont(buffer);
    if (!font) error('找不到字体(%d)', buffer);
    fonts.push(font ?? FAIL_FONT);
    isRich = true;
    buffer = '';
  };

  for (const char of template) {
    if (state === 'closed' && char !== '}') {
      endText();
      if (fonts.length > 1) fonts.pop();
      state = 'text';
    }
    if (state === 'text') {
      if (char === '{') state = 'opened';
      else if (char === '}') state = 'closed';
      else buffer += char;
    } else if (state === 'closed') {
      buffer += '}';
      state = 'text';
    } else if (state === 'opened' && char === '{') {
      buffer += '{';
      state = 'text';
    } else if (state === 'opened') {
      endText();
      buffer = char;
      state = 'inside';
    } else if (char === '}' || char === '|') {
      if (char === '}') endPlaceholder();
      else beginFont();
      state = 'text';
    } else buffer += char;
  }
  endText();
  return { segments, isRich };
}
