/**
 * Small things that everybody uses and nobody changes.
 *
 * @namespace global
 */

/** The default of look-ups that find nothing. */
export const empty: Readonly<Record<string, never>> = Object.freeze({});

export const emptyArray = Object.freeze([]) as unknown as never[];

/** A successful reply, for callbacks that expect one. */
export const OK = Object.freeze({ code: 0 });

/**
 * The picture that stands for a missing one.
 *
 * @namespace kstd
 */
export const NO_PIC = 'nopic_jpg';

export const TOBJECT = 'object';
export const TNUMBER = 'number';
export const TBOOLEAN = 'boolean';
export const TFUNCTION = 'function';
export const TSTRING = 'string';

/** Takes anything and does nothing: the default callback. */
export function noop(..._args: unknown[]): void {}

/** A function and the receiver that it is called on. */
export type CallbackPair<A extends unknown[] = unknown[]> = readonly [(...args: A) => unknown, unknown];

export function callArray<A extends unknown[]>([call, self]: CallbackPair<A>, ...args: A): void {
  call.apply(self, args);
}
