/**
 * Go-to links: buttons that lead to another feature's screen.
 *
 * @namespace util
 */
import { dispatchEvent } from '#framework/events';
import { table } from '#framework/table';

export interface ForwardRow {
  id: number;
  /** opens the screen */
  event: string;
  args?: readonly unknown[];
  /** the last argument */
  offset?: unknown;
}

declare module '#framework/tables' {
  interface Tables {
    forward: ForwardRow;
  }
}

export function doForward(link: number | { from: number }, ...args: unknown[]): void {
  const row = table.get('forward', typeof link === 'object' ? link.from : link);
  dispatchEvent(row.event, ...(row.args ?? []), ...args, row.offset);
}
