/**
 * The only way the client writes diagnostics. A line goes to the engine console in debug builds, to the in-game console
 * once it is open, and always, as a breadcrumb, to the crash-report channel: the last lines travel with every report.
 *
 * @namespace global
 */
import { port } from '#engine/port';
import { config } from './config.ts';
import { completeConsole } from './debug/completeConsole.ts';
import { type CrashLevel, captureBreadcrumb } from './debug/crash.ts';
import { LOG_ERROR, LOG_GROUP, LOG_INFO, LOG_NORMAL, LOG_WARN } from './log/logLevels.ts';
import { dbgStr, getStr } from './log/logText.ts';
import { maskSecrets } from './log/secret.ts';

/** Whether the in-game console is there to take lines. */
export const consoleCreated = port((): boolean => false);

/** Adds a line to the in-game console. */
export const appendToConsole = port((_text: string, _level: number): void => {});

/** While on, `log` keeps what it is given in `__tempLog`, for a look from the developers' console. */
export let __optionLog = false;
export const __tempLog: unknown[][] = [];

/** Empties the captured arguments and starts or stops the capture. */
export function captureLog(on: boolean): void {
  __tempLog.length = 0;
  __optionLog = on;
}

completeConsole(console);

interface Channel {
  write: 'log' | 'info' | 'warn' | 'error';
  mark: string;
  level: number;
  crumb: CrashLevel;
}

const NORMAL: Channel = { write: 'log', mark: '', level: LOG_NORMAL, crumb: 'debug' };
const INFO: Channel = { write: 'info', mark: dbgStr.LOG_INFO, level: LOG_INFO, crumb: 'info' };
const WARN: Channel = { write: 'warn', mark: dbgStr.LOG_WARN, level: LOG_WARN, crumb: 'warning' };
const ERROR: Channel = { write: 'error', mark: dbgStr.LOG_ERROR, level: LOG_ERROR, crumb: 'error' };

export function log(msg: unknown, ...args: unknown[]): void {
  if (__optionLog) __tempLog.push([msg, ...args]);
  write(NORMAL, [msg, ...args]);
}

export function info(msg: unknown, ...args: unknown[]): void {
  write(INFO, [msg, ...args]);
}

export function warn(msg: unknown, ...args: unknown[]): void {
  write(WARN, [msg, ...args]);
}

export function error(msg: unknown, ...args: unknown[]): void {
  write(ERROR, [msg, ...args]);
}

/** As `log`, but the line stays on the device: for messages to the native shell, which carry the breadcrumbs. */
export function logLocally(msg: unknown, ...args: unknown[]): void {
  writeToConsoles(NORMAL, [msg, ...args]);
}

export function logGroup(title: string): void {
  if (config.debug) console.group(title);
  if (config.withConsole) appendToConsole(`[${title}]`, LOG_GROUP);
  captureBreadcrumb(`[${title}]`, 'debug');
}

export function logGroupEnd(): void {
  if (config.debug) console.groupEnd();
}

/** Debug builds say when `condition` does not hold; nothing is stopped. */
export function assert(condition: unknown, msg: string, ...args: unknown[]): void {
  if (config.debug) console.assert(Boolean(condition), msg, ...args);
}

/** Marks what is not written yet: debug builds stop here. */
export function todo(...args: unknown[]): void {
  if (!config.debug) return;
  error('TODO: ', ...args);
  throw new Error('unimplemented feature');
}

function write(channel: Channel, values: unknown[]): void {
  captureBreadcrumb(writeToConsoles(channel, values), channel.crumb);
}

function writeToConsoles(channel: Channel, values: unknown[]): string {
  if (config.debug) console[channel.write](...values.map(maskSecrets));
  const text = getStr(...values);
  if (consoleCreated()) appendToConsole(channel.mark + text, channel.level);
  return text;
}
