/** The message boxes, for code that does not draw: they are views themselves. */
import { port } from '#engine/port';
import { warn } from '#framework/log';

type Answer = (() => unknown) | null | undefined;

/** Shows the message with that number. */
export const showMessage = port((id: number, ..._args: unknown[]): void => warn('kui.showMessage: ', id));

/** Asks with the text of a message. */
export const alert = port((_yes: Answer, _no: Answer, id: number, ..._args: unknown[]): unknown =>
  warn('kui.alert: ', id),
);
