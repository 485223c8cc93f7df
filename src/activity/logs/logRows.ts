/** Lines of a log with a date above those of each day, the newest first. */
import { time2date } from '#framework/time/dates';

interface Written {
  time: number;
}

export interface DateLine {
  date: string;
}
export type LogLine<T> = DateLine | T;

export const isDate = (line: object): line is DateLine => 'date' in line;

export function withDates<T extends Written>(entries: readonly T[]): LogLine<T>[] {
  const sorted = [...entries].sort((a, b) => b.time - a.time);
  return sorted.flatMap((entry, i) => {
    const date = time2date(entry.time);
    return i && date === time2date(sorted[i - 1].time) ? [entry] : [{ date }, entry];
  });
}
