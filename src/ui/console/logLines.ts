/** Lines of the in-game console, before it is there and in it. */
import { LOG_DEBUG, LOG_ERROR, LOG_GROUP, LOG_INFO, LOG_NORMAL, LOG_WARN } from '#framework/log/logLevels';

export type LogLine = [text: string, level: number];

/** How many lines wait, and how many are shown. */
export const MOST_LINES = 100;

const COLORS: Record<number, number | undefined> = {
  [LOG_NORMAL]: 0xffffff,
  [LOG_INFO]: 0x4e74f4,
  [LOG_WARN]: 0xffea00,
  [LOG_ERROR]: 0xff2121,
  [LOG_GROUP]: 0x4e74f4,
  [LOG_DEBUG]: 0x00ff40,
};

export const colorOf = (level: number): number => COLORS[level] ?? 0xffffff;

let waiting: LogLine[] = [];

/** Keeps a line for a console that does not exist yet; the oldest one gives way. */
export function keepLine(text: string, level: number): void {
  waiting.push([text, level]);
  if (waiting.length > MOST_LINES) waiting.shift();
}

export function takeLines(): LogLine[] {
  const lines = waiting;
  waiting = [];
  return lines;
}
