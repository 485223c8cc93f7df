/**
 * Copying, merging and reading records. Their keys may come from outside: none of them ever reaches a prototype.
 *
 * @namespace global
 */
import { error } from '../log.ts';

type Dictionary = Record<string, unknown>;

/** A record with the same members; a list gives a record too, anything else itself. */
export function copy<T>(value: T): T {
  return typeof value === 'object' && value !== null ? Object.assign(Object.create(null), value) : value;
}

/** Lists and records all the way down; an instance of a class comes back as a record of its fields. */
export function deepCopy<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(deepCopy) as T;
  const result = Object.create(null);
  for (const [key, member] of Object.entries(value)) result[key] = deepCopy(member);
  return result;
}

/** The members of `source` that `shape` names. */
export function copyProp<S extends object>(source: object, shape: S): { [K in keyof S]: unknown } {
  const result = Object.create(null);
  for (const key of Object.keys(shape)) result[key] = ownValue(source, key);
  return result;
}

/** Copies the members of each source into `target`; a later source wins. */
export function mergeObject(target: object, ...sources: (object | null | undefined)[]): void {
  for (const source of sources) for (const [key, value] of Object.entries(source ?? {})) put(target, key, value);
}

/** Merges records member by member; a record that meets another kind of value is reported and left out. */
export function mergeObjectR(target: object, source: object): void {
  for (const [key, value] of Object.entries(source)) {
    const held = ownValue(target, key);
    if (!isRecord(value)) put(target, key, value);
    else if (isRecord(held)) mergeObjectR(held, value);
    else if (held) error('mergeObjectR: data collision');
    else put(target, key, deepCopy(value));
  }
}

/** `a` takes from `b` what it already has a value for. */
export function mergeObjectB2A(a: object, b: object): void {
  for (const [key, value] of Object.entries(b)) if ((ownValue(a, key) ?? null) !== null) put(a, key, value);
}

/** The members that differ, each as {a, b}, or as the difference of the two when both are records. */
export function diff2object(a: object, b: object): Dictionary {
  const result: Dictionary = Object.create(null);
  for (const key of Object.keys({ ...a, ...b })) {
    const [inA, inB] = [ownValue(a, key), ownValue(b, key)];
    if (inA === inB) continue;
    result[key] = isRecord(inA) && isRecord(inB) ? diff2object(inA, inB) : { a: inA, b: inB };
  }
  return result;
}

export function countObject(record: object): number {
  return Object.keys(record).length;
}

export function object2Array<T>(record: Record<string, T>): T[] {
  return Object.values(record);
}

/** Each element that is a list becomes a member: its first element names it, the others are its value. */
export function array2Object(list: readonly unknown[]): Record<string, unknown[]> {
  const result = Object.create(null);
  for (const element of list) if (Array.isArray(element)) result[String(element[0])] = element.slice(1);
  return result;
}

/** The members of `map` in lists, by what `keyOf` says. */
export function mapFromDict<T>(
  map: Readonly<Record<string, T>>,
  keyOf: (key: string, value: T) => string | number,
): Record<string, T[]> {
  const lists: Record<string, T[]> = Object.create(null);
  for (const [key, value] of Object.entries(map)) {
    const name = keyOf(key, value);
    lists[name] ??= [];
    lists[name].push(value);
  }
  return lists;
}

/** The record's own member, or `fallback`. */
export function getAttr<T = unknown>(record: unknown, key: string | number, fallback?: T): T | undefined {
  return isObject(record) && Object.hasOwn(record, key) ? (record as Record<string, T>)[key] : fallback;
}

/** Follows the keys one level at a time. */
export function getAttrEx<T = unknown>(record: unknown, ...keys: (string | number)[]): T | undefined {
  return keys.reduce((level, key) => getAttr(level, key), record) as T | undefined;
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
/** A record, and no list. */
export const isRecord = (value: unknown): value is Dictionary => isObject(value) && !Array.isArray(value);
const ownValue = (record: object, key: string): unknown => getAttr(record, key);

/** Setters of `target` work; the one key that would replace its prototype becomes a plain member. */
function put(target: object, key: string, value: unknown): void {
  if (key !== '__proto__') (target as Dictionary)[key] = value;
  else Object.defineProperty(target, key, { value, writable: true, enumerable: true, configurable: true });
}
