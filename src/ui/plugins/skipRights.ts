/** What the skip button asks of the floors above: the player's privileges, and the server. */
import { port } from '#engine/port';
import { code } from '#framework/code';
import { DataSource } from '#framework/values/dataSource';

const noPrivileges = new DataSource<unknown>();

/** Whether the player's privileges grant something now. */
export const isGranted = port((_privilege: string): boolean => false);

/** Speaks up when the privileges change. */
export const privilegeSource = port((): DataSource<unknown> => noPrivileges);

/** Spends an item that skips one battle; the answer is a result code. */
export const spendSkipItem = port((answer: (code: number) => unknown): void => {
  answer(code.BAD_NETWORK);
});
