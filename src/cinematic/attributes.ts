/** Reads what a script's elements say. */
import { toVec2 } from '#framework/geometry/toVec2';
import type { vec2 } from '#framework/geometry/vec2';
import { toBool } from '#framework/helpers/conversions';
import { noop } from '#framework/helpers/shared';
import { error } from '#framework/log';
import type { Cinematic } from './cinematic.ts';

/** `pos` and `dir` are moved to where the cinematic plays, `vec2` is not. */
interface Kinds {
  string: string;
  number: number;
  boolean: boolean;
  vec2: vec2;
  pos: vec2;
  dir: vec2;
}
type Kind = keyof Kinds;

/** The kind of each attribute that is read; one that may be missing has a question mark. */
type Wishes = Readonly<Record<string, Kind | `${Kind}?`>>;
export type Values<W extends Wishes> = {
  [N in keyof W]: W[N] extends Kind
    ? Kinds[W[N]]
    : W[N] extends `${infer K extends Kind}?`
      ? Kinds[K] | undefined
      : never;
};

type Reader<T> = (text: string, cinematic: Cinematic, name: string) => T | undefined;

function readNumber(text: string): number | undefined {
  const value = Number.parseFloat(text);
  return Number.isNaN(value) ? undefined : value;
}

function readVec2(text: string): vec2 | undefined {
  const value = toVec2(text);
  return value && !Number.isNaN(value.x + value.y) ? value : undefined;
}

const readers: { readonly [K in Kind]: Reader<Kinds[K]> } = {
  string: (text) => text,
  number(text, cinematic, name) {
    const value = readNumber(text);
    if (value === undefined || (name !== 'x' && name !== 'y')) return value;
    return name === 'x' ? cinematic.transX(value) : cinematic.transY(value);
  },
  boolean: toBool,
  vec2: readVec2,
  pos(text, cinematic) {
    const value = readVec2(text);
    return value && cinematic.transPos(value);
  },
  dir(text, cinematic) {
    const value = readVec2(text);
    return value && cinematic.transDir(value);
  },
};

export function readText<K extends Kind>(kind: K, text: string, cinematic: Cinematic, name = ''): Kinds[K] | undefined {
  return readers[kind](text, cinematic, name);
}

/** Nothing, and a line in the log, when one that is needed is missing. */
export function readAttributes<const W extends Wishes>(
  cinematic: Cinematic,
  element: Element,
  wishes: W,
): Values<W> | undefined {
  const values: Record<string, unknown> = {};
  let complete = true;
  for (const [name, wish] of Object.entries(wishes)) {
    const text = element.getAttribute(name);
    const value = text === null ? undefined : readText(wish.replace('?', '') as Kind, text, cinematic, name);
    values[name] = value;
    if (value !== undefined || wish.endsWith('?')) continue;
    complete = false;
    const written = [...element.attributes].map(({ name, value }) => `${name}="${value}"`).join(' ');
    error(`动画: <${element.tagName} ${written} >标签缺少属性(${name})`);
  }
  return complete ? (values as Values<W>) : undefined;
}

/**
 * What an object can be asked for, with these attributes. It is left out when one is missing; who waits for it goes on.
 * The same operation serves scripts that wait and those that don't.
 */
export function operation<T, const W extends Wishes>(
  wishes: W,
  run: (obj: T, values: Values<W>, done: () => void, cinematic: Cinematic) => unknown,
) {
  return (cinematic: Cinematic, obj: T, element: Element, done: () => void = noop): void => {
    const values = readAttributes(cinematic, element, wishes);
    if (values) run(obj, values, done, cinematic);
    else done();
  };
}
