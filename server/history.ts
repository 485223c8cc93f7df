/** What everybody may read of what others have done: entries by the time at which they were written. */
export type History<Entry> = Record<string, Entry>;

const MOST = 50;

export function writeDown<Entry>(history: History<Entry>, now: number, entry: Entry): void {
  let time = now;
  while (history[time]) time++;
  history[time] = entry;
  const [oldest, ...rest] = Object.keys(history);
  if (rest.length >= MOST) delete history[oldest];
}
