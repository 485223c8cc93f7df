/**
 * Keeps secrets out of everything that is printed. Log lines leave the device with every crash report, so whatever
 * goes into one passes `maskSecrets` or `maskText` first.
 */
const MASK = '***';

/** Names of fields and parameters that hold credentials, proofs of purchase or identity numbers. */
const NAMES = '(?:token|password|passwd|pwd|session|signature|secret|receipts?|purchase|app_?key|id_?card|openid)';
const SECRET_NAME = new RegExp(`(?:${NAMES}|(?:^|_|game)sign)$`, 'i');

/** A quoted text at any depth of JSON within JSON, a nested value (its end is unknown: all that follows), a word. */
const VALUE = String.raw`(?:(\\*)"[\s\S]*?(?:(?<!\\)\3"|$)|[[{][\s\S]*|[^\s&,;"'})\]]+)`;

/** `name=value` as in an address, `"name":"value"` as in JSON. */
const SECRET_IN_TEXT = new RegExp(String.raw`(${NAMES}|\bsign|gamesign)(\\*["']?\s*[=:]\s*)${VALUE}`, 'gi');

/** A text that only `reveal` gives out: logged, joined to another text or turned into JSON it shows as ***. */
export class Secret {
  readonly #text: string;

  constructor(text: string) {
    this.#text = text;
  }

  reveal(): string {
    return this.#text;
  }

  toString(): string {
    return MASK;
  }

  toJSON(): string {
    return MASK;
  }
}

/** What may be printed in place of `value`, the member `name` of a record: numbers and flags are no secrets. */
export function maskMember(name: string, value: unknown): unknown {
  const shown = typeof value === 'number' || typeof value === 'boolean' || value === null || value === undefined;
  return !shown && SECRET_NAME.test(name) ? MASK : value;
}

export function maskText(text: string): string {
  return text.replace(SECRET_IN_TEXT, `$1$2${MASK}`);
}

/** `value` itself when it holds no secret, else a copy of its records and lists with the secrets masked. */
export function maskSecrets(value: unknown): unknown {
  return mask(value, new Set());
}

function mask(value: unknown, open: Set<unknown>): unknown {
  if (typeof value === 'string') return maskText(value);
  if (!isPlain(value) || open.has(value)) return value;
  open.add(value);
  const entries = Object.entries(value).map(([name, member]) => [name, mask(maskMember(name, member), open)]);
  open.delete(value);
  if (entries.every(([name, member]) => member === value[name as string])) return value;
  return Array.isArray(value) ? entries.map(([, member]) => member) : Object.fromEntries(entries);
}

/** Only data is copied: an instance of a class would lose what it is. */
function isPlain(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || prototype === Object.prototype || Array.isArray(value);
}
