/**
 * The look-ups that are needed most.
 *
 * @namespace global
 */

import { getAttr } from './helpers/records.ts';
import { loadedFiles } from './loadedFiles.ts';
import { table } from './table.ts';

declare module '#framework/tables' {
  interface Tables {
    const: { value: unknown };
  }
}

/** A constant of the game's rules. The default is for one that is not there: 0 and the empty text are values. */
export function getConst<T, R extends T = T>(key: string, fallback: T): R;
export function getConst<T = unknown>(key: string): T | undefined;
export function getConst(key: string, fallback?: unknown): unknown {
  const row = table.get('const', key, null);
  return row ? row.value : fallback;
}

/** An interface text as it is written, placeholders and all. */
export function getCStr(key: string, fallback: string): string;
export function getCStr(key: string, fallback?: string): string | undefined;
export function getCStr(key: string, fallback?: string): string | undefined {
  const row = table.get('str', key, null);
  return row ? row.TEXT : fallback;
}

/** What a skin shows in one of its places, in the chosen language. */
export function getSkinCStr(id: string | number): string {
  return getAttr(loadedFiles().get('skin_json'), id) ?? '';
}
