/**
 * What scripts can make or borrow, and what they can ask of it.
 *
 * @namespace cnm
 */
import type { Cinematic } from './cinematic.ts';

/** Where an object that a script knows carries the name of its class. */
export const INST_CLASS_TAG = '__CNM_CLASS__';
/** Set on what was only borrowed from the fight, and outlives the cinematic. */
export const INST_PERSIST = '__CNM_PERSIST__';

export interface CinematicObject {
  [INST_CLASS_TAG]?: string;
  [INST_PERSIST]?: boolean;
}

/** Calls `done` when it has come to its end. */
export type ObjAction<T> = (cinematic: Cinematic, obj: T, element: Element, done: () => void) => unknown;
export type ObjMethod<T> = (cinematic: Cinematic, obj: T, element: Element) => unknown;

export interface ObjClass<T extends object> {
  className: string;
  createFn?(cinematic: Cinematic, element: Element): T | undefined;
  /** in place of `createFn` when the script asks for something that is there already */
  importFn?(cinematic: Cinematic, element: Element): T | undefined;
  deleteFn?(cinematic: Cinematic, obj: T): unknown;
  actions?: Readonly<Record<string, ObjAction<T>>>;
  methods?: Readonly<Record<string, ObjMethod<T>>>;
}

const classes = new Map<string, ObjClass<CinematicObject>>();

/** A second one of the same name replaces the first. */
export function regObjClass<T extends object>(def: ObjClass<T>): void {
  classes.set(def.className, def as unknown as ObjClass<CinematicObject>);
}

export const objClass = (name: string | undefined): ObjClass<CinematicObject> | undefined => classes.get(name ?? '');

export function deleteObj(cinematic: Cinematic, id: string): void {
  const obj = cinematic.getObj(id);
  if (!obj) return;
  objClass(obj[INST_CLASS_TAG])?.deleteFn?.(cinematic, obj);
  cinematic.removeObj(id);
}
