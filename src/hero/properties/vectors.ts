/**
 * Sums and products of properties, key by key. `out`, when given, takes the result and is returned.
 *
 * @namespace hero2
 */
export type Vector = Partial<Record<string, number>>;
type Maybe = Readonly<Vector> | null | undefined;
type Keys = readonly string[];

const of = (vector: Maybe, key: string): number => vector?.[key] ?? 0;

/** The values that a row has, under their plain keys: `getProp(unit, BASIC_PROPS, null, 'Grow')`. */
export function getProp(
  row: object,
  keys: Keys,
  prefix: string | null = null,
  suffix: string | null = null,
  out: Vector = {},
): Vector {
  for (const key of keys) {
    const value = (row as Vector)[`${prefix ?? ''}${key}${suffix ?? ''}`];
    if (value !== undefined && value !== null) out[key] = value;
  }
  return out;
}

export function genProp(value: number, keys: Keys, out: Vector = {}): Vector {
  for (const key of keys) out[key] = value;
  return out;
}

export function addProp(a: Maybe, b: Maybe, keys: Keys, out: Vector = {}): Vector {
  for (const key of keys) out[key] = of(a, key) + of(b, key);
  return out;
}

export function addPropByNumber(a: Maybe, value: number, keys: Keys, out: Vector = {}): Vector {
  for (const key of keys) out[key] = of(a, key) + value;
  return out;
}

/** A side without the key counts as 1. */
export function mulProp(a: Maybe, b: Maybe, keys: Keys, out: Vector = {}): Vector {
  for (const key of keys) {
    const isThere = a?.[key] !== undefined || b?.[key] !== undefined;
    out[key] = isThere ? (a?.[key] ?? 1) * (b?.[key] ?? 1) : 0;
  }
  return out;
}

export function scaleProp(a: Maybe, factor: number, keys: Keys, out: Vector = {}): Vector {
  for (const key of keys) out[key] = of(a, key) * factor;
  return out;
}

/** Makes fractions factors, in place. */
export function normalizeMul(a: Vector, keys: Keys): Vector {
  return addPropByNumber(a, 1, keys, a);
}

export function deltaProp(a: Maybe, b: Maybe, keys: Keys, out: Vector = {}): Vector {
  for (const key of keys) out[key] = of(b, key) - of(a, key);
  return out;
}
