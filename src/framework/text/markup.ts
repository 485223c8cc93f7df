/** Reads the markup of documents: blocks whose texts may change their font. */
import type { StyledText } from '#engine/text/label';
import { error } from '../log.ts';
import { documentFont } from './documentScheme.ts';
import { FAIL_FONT } from './fonts.ts';

export function parseMarkup(markup: string): Document {
  return new DOMParser().parseFromString(markup, 'text/xml');
}

/** The blocks that are meant for areas with this filter. */
export function blocksOf(document: Document, filter: string): Element[] {
  const { documentElement: root } = document;
  if (root?.tagName !== 'text') throw new Error('TextArea: text is not started with <text> tag.');
  return [...root.children].filter((block) => isMeant(block, filter));
}

/** The texts inside, each in the font that the nearest element around it names. */
export function flowOf(element: Element, filter: string, outerFont: string): StyledText[] {
  const font = element.getAttribute('font') ?? outerFont;
  return [...element.childNodes].flatMap((node) => {
    if (node instanceof Element) return isMeant(node, filter) ? flowOf(node, filter, font) : [];
    return node instanceof Text ? styled(node.data, font) : [];
  });
}

/** The text that stands in no element inside. */
export function ownText(element: Element): string {
  return [...element.childNodes].map((node) => (node instanceof Text ? node.data : '')).join('');
}

function isMeant(element: Element, filter: string): boolean {
  return (element.getAttribute('filter') || filter) === filter;
}

function styled(text: string, font: string): StyledText[] {
  const style = documentFont(font);
  if (style) return [{ text, style }];
  error(`字体不存在(${font})`);
  return [
    { text: `[NoFont=${font}]:`, style: FAIL_FONT },
    { text, style: { size: 24, textColor: 0 } },
  ];
}
