/** Checks of what comes from outside. A route names one for each field that it reads. */
export type Check<T> = (value: unknown) => value is T;
export type Checks = Record<string, Check<unknown>>;
export type Passed<C> = C extends Check<infer T> ? T : never;
type MayLack<C extends Checks> = { [K in keyof C]: undefined extends Passed<C[K]> ? K : never }[keyof C];
export type Checked<C extends Checks> = { [K in Exclude<keyof C, MayLack<C>>]: Passed<C[K]> } & {
  [K in MayLack<C>]?: Passed<C[K]>;
};

/** What is kept is sent again and again, so nobody may keep much: texts by their letters, lists by their entries. */
const LONGEST_TEXT = 2000;
const LONGEST_LIST = 1000;
/** in all, each member counting as a letter */
const LARGEST_DATA = 50_000;
const DEEPEST_DATA = 20;

export const text: Check<string> = (value): value is string =>
  typeof value === 'string' && value.length <= LONGEST_TEXT;
export const filled: Check<string> = (value): value is string => text(value) && value.trim() !== '';
export const flag: Check<boolean> = (value) => typeof value === 'boolean';
export const number: Check<number> = (value): value is number => Number.isFinite(value);
export const whole: Check<number> = (value): value is number => Number.isSafeInteger(value);

/** Free data, small and flat enough to be kept and sent. */
export const data: Check<unknown> = (value): value is unknown => {
  const rest: [value: unknown, depth: number][] = [[value, 0]];
  let size = 0;
  for (let next = rest.pop(); next; next = rest.pop()) {
    const [part, depth] = next;
    size++;
    if (typeof part === 'string') size += part.length;
    if (typeof part === 'object' && part !== null) {
      for (const [key, member] of Object.entries(part)) {
        size += key.length;
        rest.push([member, depth + 1]);
      }
    }
    if (size + rest.length > LARGEST_DATA || depth > DEEPEST_DATA) return false;
  }
  return true;
};

export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value): value is T | undefined =>
    value === undefined || check(value);

/** Whoever asks has said it all. */
export const nothing: Check<undefined> = (value): value is undefined => value === undefined;

export const listOf =
  <T>(check: Check<T>): Check<T[]> =>
  (value): value is T[] =>
    Array.isArray(value) && value.length <= LONGEST_LIST && value.every(check);

/** So many of each. */
export const counts: Check<Record<string, number>> = (value): value is Record<string, number> =>
  typeof value === 'object' && value !== null && listOf(whole)(Object.values(value));

export const oneOf =
  <T extends string | number>(...values: T[]): Check<T> =>
  (value): value is T =>
    values.includes(value as T);

export const either =
  <A, B>(a: Check<A>, b: Check<B>): Check<A | B> =>
  (value): value is A | B =>
    a(value) || b(value);

/** The first field that is not what it should be. */
export function wrongField(checks: Checks, payload: Record<string, unknown>): string | undefined {
  return Object.keys(checks).find((name) => !checks[name](Object.hasOwn(payload, name) ? payload[name] : undefined));
}

/** A record with these fields. */
export const fields =
  <C extends Checks>(checks: C): Check<Checked<C>> =>
  (value): value is Checked<C> =>
    typeof value === 'object' && value !== null && !wrongField(checks, value as Record<string, unknown>);
