/** @namespace kstd */

/** The font of labels that name none. Start-up may choose another. */
export let FONT_FAMILY = 'SimHei';

export function setFontFamily(family: string): void {
  FONT_FAMILY = family;
}
