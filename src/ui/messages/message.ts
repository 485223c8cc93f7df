import type { StrRow } from '#framework/strings';

/** A message of table "msg", or one that code makes up itself. */
export interface Message {
  id?: number;
  /** 1 a line in the log, 2 a toast, 3 a message box; anything else shows nothing */
  TYPE?: number;
  TEXT: string;
  TITLE?: string;
  FONT?: StrRow['FONT'];
  LBYES?: string;
  /** no text: no second button; the empty text: the usual one */
  LBNO?: string;
  /** shows the button that closes the box without an answer */
  LBCLOSE?: string | number;
  /** closes the box without an answer after so many seconds */
  closeTime?: number;
  /** event raised by a yes */
  FUNC?: string;
  ARGS?: readonly unknown[];
}

declare module '#framework/tables' {
  interface Tables {
    msg: Message;
  }
}
