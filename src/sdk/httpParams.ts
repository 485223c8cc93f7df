/**
 * Small helpers that editions may use.
 *
 * @namespace kexSDK
 */
import { warn } from '#framework/log';

/** A parameter of the page's address. */
export function getHttpParams(
  name: string,
  fallback?: string,
  page: { location: Location } = window,
): string | undefined {
  return new URLSearchParams(page.location.search).get(name) ?? fallback;
}

export const isJSONString = (text: string): boolean => /^[{[]/.test(text);

export function JSONParser(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    warn('parse json error:', text);
    return null;
  }
}

/** The number that the text's digits form. */
export function strip_number(text: string, fallback: number): number {
  const digits = text.replace(/\D/g, '');
  return digits ? Number(digits) : fallback;
}
