/** Logs that the server keeps for everybody: who drew what, who won. Each entry fills a text of table "str". */
import { port } from '#engine/port';
import { time2date } from '#framework/time/dates';

/** Entries by the time at which they were written, in milliseconds. */
export type ServerLog = Record<string, unknown>;

/** Asks the server for the log of that name. Nothing is heard of one that does not come. */
export const fetchLog = port((_logKey: string, _done: (entries: ServerLog) => void): void => {});

export interface DateRow {
  type: 0;
  date: string;
}

export interface EntryRow {
  type: 1;
  /** what fills the text */
  msg: unknown;
  time: number;
  date: string;
  /** row of table "str" */
  strKey: string;
}

export type LogRow = DateRow | EntryRow;

/** The newest first. */
function entriesOf(log: ServerLog, strKey: string): EntryRow[] {
  return Object.entries(log)
    .map(([key, msg]) => ({ type: 1 as const, msg, time: Number(key), date: time2date(Number(key)), strKey }))
    .sort((a, b) => b.time - a.time);
}

export function newestEntry(log: ServerLog, strKey: string): EntryRow | undefined {
  return entriesOf(log, strKey)[0];
}

/** Each day's entries below its date. */
export function logRows(log: ServerLog, strKey: string): LogRow[] {
  return entriesOf(log, strKey).flatMap((entry, i, all) =>
    entry.date === all[i - 1]?.date ? [entry] : [{ type: 0 as const, date: entry.date }, entry],
  );
}
