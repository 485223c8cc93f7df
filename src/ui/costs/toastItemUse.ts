/** @namespace util */
import { exact } from '#framework/helpers/numbers';
import { toastRaw } from '#framework/toasts';

/** Says what using several items gave: `a{5}b` for three of them shows a15b. */
export function toastItemUse(text: string, multiplier: number): void {
  const parts = text.split(/[{}]/);
  if (parts.length === 3) parts[1] = String(exact(Number(parts[1]) * multiplier));
  toastRaw(parts.length === 3 ? parts.join('') : text);
}
