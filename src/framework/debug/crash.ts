/**
 * The crash-report channel. On the native shells each operation is a message to the shell; elsewhere it goes to the web
 * crash-report client when the build has one.
 *
 * @namespace kdbg
 */
import { port } from '#engine/port';
import { maskText } from '../log/secret.ts';
import { platform } from '../platform.ts';

export type CrashLevel = 'debug' | 'info' | 'warning' | 'error';

/** The messages to the shell that must never be logged: a log line is itself such a message. */
export const CRASH_MESSAGES = ['captureException', 'captureBreadcrumb', 'setUserContext', 'setTagsContext'] as const;

type Send = (message: (typeof CRASH_MESSAGES)[number], payload: Record<string, unknown>) => void;

export interface WebCrashClient {
  captureException(failure: Error): void;
  captureBreadcrumb(crumb: { message: string; category: 'log'; level: CrashLevel }): void;
  setUserContext(user: Record<string, unknown>): void;
  setTagsContext(tags: Record<string, unknown>): void;
}

/** The bridge to the native shell; none outside a shell. */
export const crashShell = port((): Send | undefined => undefined);

/** The web crash-report client, for builds that switch it on (`plat.isRaven`). */
export const webCrashClient = port((): WebCrashClient | undefined => undefined);

const webClient = () => (platform.isRaven ? webCrashClient() : undefined);

export function captureException(text: string): void {
  const shown = maskText(text);
  const shell = crashShell();
  if (shell) shell('captureException', { error: shown });
  else webClient()?.captureException(new Error(shown));
}

export function captureBreadcrumb(message: string, level: CrashLevel): void {
  const shell = crashShell();
  if (shell) shell('captureBreadcrumb', { message, level });
  else webClient()?.captureBreadcrumb({ message, category: 'log', level });
}

/** Whom the reports are about. */
export function setUserContext(user: Record<string, unknown>): void {
  const shell = crashShell();
  if (shell) shell('setUserContext', user);
  else webClient()?.setUserContext(user);
}

export function setTagsContext(key: string, val: unknown): void {
  const shell = crashShell();
  if (shell) shell('setTagsContext', { key, val });
  else webClient()?.setTagsContext({ [key]: val });
}

export const setReportTag = setTagsContext;

/** Reports a known bad state; the text of one that blocks the player begins with [BLOCK]. */
export const reportError = captureException;
