/** @namespace global */

/** `text` as a pattern that matches just that text. */
export function escapeRegExp(text: string): string {
  return text.replace(/[.*+?^=!:${}()|[\]/\\]/g, '\\$&');
}

export function replaceAll(text: string, find: string, replacement: string): string {
  return text.replaceAll(find, () => replacement);
}

/** `value` in decimal digits, with zeros in front up to `width` characters. */
export function fixedDigit(value: number, width: number): string {
  return String(value).padStart(width, '0');
}
