/**
 * What to do with a failure that was caught.
 *
 * @namespace kdbg
 */
import { port } from '#engine/port';
import { config } from '../config.ts';
import { error } from '../log.ts';
import { reportError } from './crash.ts';

/** The class name of the view on top of the current scene, if there is one. */
export const topViewName = port((): string | undefined => undefined);

/** For a manager that must go on after a failure: debug builds stop, others report it. */
export function handleError(failure: unknown): void {
  if (config.debug) throw failure;
  reportError(getErrorString(failure));
}

/** An error or the page's error event, with its place, its stack and the view that was on top. */
export function getErrorString(failure: unknown): string {
  const view = topViewName();
  const suffix = view ? `\ntopView:${view}` : '';
  if (typeof failure !== 'object' || failure === null) return String(failure) + suffix;
  const { message, filename, lineno, colno, stack, error: wrapped } = failure as Partial<ErrorEvent & Error>;
  const place = [filename, lineno, colno].filter((part) => part !== undefined).join(': ');
  const calls = stack ?? wrapped?.stack;
  return `Error: ${message}\n${place && `${place}\n`}${calls ? `Stack:\n${calls}\n` : ''}${suffix}`;
}

/** Writes the current call stack. */
export function trace(): void {
  error(getErrorString(new Error('trace')));
}
