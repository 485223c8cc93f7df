/** Message bodies: JSON, compressed into a text of 15-bit characters, written as UTF-8. */
import LZString from 'lz-string';
import { code } from '#framework/code';
import { reportError } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { Secret } from '#framework/log/secret';

type Parse = (text: string, reviver?: (name: string, value: unknown) => unknown) => unknown;

const encoder = new TextEncoder();

export function packBody(payload: unknown): Uint8Array {
  return encoder.encode(LZString.compressToUTF16(JSON.stringify(payload, revealed)));
}

/** The payload of a packed text; undefined when it is none. */
export function unpackBody(packed: string): unknown {
  return parseJson(decompress(packed));
}

/** Undefined for what is no JSON. */
export function parseJson(text: string): unknown {
  try {
    return parse(text);
  } catch {
    return undefined;
  }
}

/** The value itself when it is a JSON object. */
export function recordOf(value: unknown): Record<string, unknown> | undefined {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : undefined;
}

/**
 * Some old web views read certain numbers as not-a-number. Members hit by it are dropped there, so that they count as
 * absent and their defaults apply.
 */
export function guardNumbers(parse: Parse): Parse {
  const probe = Object.values(parse('{"1071":12291.8,"1074":3}') as Record<string, number>);
  if (!probe.some(Number.isNaN)) return parse;
  return (text) => parse(text, (_name, value) => (Number.isNaN(value) ? undefined : value));
}

const parse = guardNumbers(JSON.parse);

/** A secret shows as *** wherever it is printed; the server must get its text. */
function revealed(this: Record<string, unknown>, name: string, value: unknown): unknown {
  const member = this[name];
  return member instanceof Secret ? member.reveal() : value;
}

function decompress(packed: string): string {
  try {
    return LZString.decompressFromUTF16(packed) ?? '';
  } catch (failure) {
    reportError(`[BLOCK]${getErrorString(failure)}`);
    return JSON.stringify({ code: code.DECODE_ERROR });
  }
}
