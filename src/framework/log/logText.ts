/**
 * Turns logged values into one line of text that holds no secret and is never long.
 *
 * @namespace global
 */
import { type AnyClass, classByName, nameOfClass } from '#engine/registry';
import { maskMember, maskText } from './secret.ts';

export const dbgStr = {
  NULL: 'null',
  BRACE_L: '{',
  BRACE_R: '}',
  CIRCULAR: '{circular}',
  COMMA: ',',
  COLON: ':',
  SQUARE_BRACKET_L: '[',
  SQUARE_BRACKET_R: ']',
  EMPTY: '',
  OBJECT: '[object Object]',
  LOG_INFO: '[INFO]',
  LOG_WARN: '[WARN]',
  LOG_ERROR: '[ERROR]',
} as const;

const LONGEST = 1024;

/** The values one after another, cut to 1024 characters. */
export function getStr(...values: unknown[]): string {
  let text = '';
  for (const value of values) {
    if (text.length >= LONGEST) break;
    text += objStr(value);
  }
  return maskText(text.slice(0, LONGEST)).slice(0, LONGEST);
}

/** One value as text; a record that was printed before in the same value shows as {circular}. */
export function objStr(value: unknown): string {
  try {
    return textOf(value, { seen: new Set(), left: LONGEST });
  } catch {
    // a getter or a text conversion failed: a log call never does
    return dbgStr.OBJECT;
  }
}

interface Walk {
  seen: Set<object>;
  /** how many more values are worth a look: each gives a character at least */
  left: number;
}

function textOf(value: unknown, walk: Walk): string {
  walk.left--;
  if (value === undefined) return dbgStr.EMPTY;
  if (value === null) return dbgStr.NULL;
  if (typeof value !== 'object') return String(value);
  if (walk.seen.has(value)) return dbgStr.CIRCULAR;
  walk.seen.add(value);
  if (Array.isArray(value)) return dbgStr.SQUARE_BRACKET_L + listText(value, walk) + dbgStr.SQUARE_BRACKET_R;
  if (typeof value.toString !== 'function') return jsonText(value, walk);
  const own = value.toString();
  if (own !== dbgStr.OBJECT) return own;
  const registered = registeredName(value);
  return dbgStr.BRACE_L + (registered ?? fieldsText(value, walk)) + dbgStr.BRACE_R;
}

function listText(list: unknown[], walk: Walk): string {
  let text = '';
  for (const element of list) {
    if (walk.left <= 0) break;
    if (typeof element !== 'function') text += textOf(element, walk) + dbgStr.COMMA;
  }
  return text;
}

function fieldsText(record: object, walk: Walk): string {
  let text = '';
  for (const name in record) {
    if (walk.left <= 0) break;
    const value = maskMember(name, record[name as keyof typeof record]);
    if (typeof value !== 'function') text += name + dbgStr.COLON + textOf(value, walk) + dbgStr.COMMA;
  }
  return text;
}

/** Records without a prototype hold outside data, which may be large: what lies behind the cut is left out. */
function jsonText(record: object, walk: Walk): string {
  try {
    return JSON.stringify(record, (name, value) => (walk.left-- > 0 ? maskMember(name, value) : undefined));
  } catch {
    return dbgStr.CIRCULAR;
  }
}

function registeredName(value: object): string | undefined {
  const cls = value.constructor as AnyClass | undefined;
  const name = cls && nameOfClass(cls);
  return name && classByName(name) === cls ? name : undefined;
}
