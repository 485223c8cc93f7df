/** Letters, as the game server pushes them: field "mail", by their id. */
import type { ItemCount } from '#ui/rows/items';

export interface MailRecord {
  sid: string;
  isRead: number | boolean;
  isClaimed?: number | boolean;
  /** gifts */
  attach?: ItemCount[];
  sendTime: number;
  /** a row of "mail", whose texts are filled with `args` */
  template?: number;
  args?: readonly unknown[];
  /** without a template */
  title?: string;
  subTitle?: string;
  content?: string;
}

/** A row of "mail". */
export interface MailRow {
  ICON?: string;
  TITLE: string;
  SUBTITLE: string;
  CONTENT: string;
}

declare module '#framework/tables' {
  interface Tables {
    mail: MailRow;
  }
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.readMail': { ask: { sids: string[] }; reply: object };
    'game.handler.claimMail': { ask: { sids: string[] }; reply: { reward?: ItemCount[] } };
    'game.handler.deleteMail': { ask: { sids: string[] }; reply: object };
  }
}
