/**
 * Dynamic values turned into one kind.
 *
 * @namespace global
 */

/** A text as it is, anything else in its standard text form. */
export function toStr(value: unknown): string {
  return typeof value === 'string' ? value : String(value);
}

/** The empty text and null give 0; a text that is not wholly a number gives NaN. */
export function toNum(value: unknown): number {
  return Number(value);
}

/** The text "false" is false, other texts are true, "0" included. */
export function toBool(value: unknown): boolean {
  return value !== 'false' && Boolean(value);
}
