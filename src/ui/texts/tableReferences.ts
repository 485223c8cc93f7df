/** @namespace util */
import { getAttrEx } from '#framework/helpers/records';
import { table } from '#framework/table';

/**
 * The server writes "@#item_1_name" where each player shall read that text in his own language. Replaces all of these,
 * in place, by what they name.
 */
export function modifyLanguageKey<T extends object>(record: T): T {
  for (const [key, value] of Object.entries(record)) {
    if (typeof value === 'object' && value !== null) modifyLanguageKey(value);
    else if (typeof value === 'string' && value.startsWith('@#')) Object.assign(record, { [key]: named(value) });
  }
  return record;
}

/** The text itself when it names nothing, or a whole record: players write such texts too, in their chat lines. */
function named(reference: string): unknown {
  const [name, ...keys] = reference.slice(2).split('_');
  const found = getAttrEx(table.getAll(name), ...keys) ?? reference;
  return typeof found === 'object' ? reference : found;
}
