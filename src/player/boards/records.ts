/** Places on a board of the game server. */
import type { ItemCount } from '#ui/rows/items';

/** Most boards count in numbers. */
export type Score = number | string | { power?: number; score?: number; cid?: number; star?: number; level?: number };

export interface LadderEntry {
  /** a player; on the board of heroes also one of his, after "_"; a guild on theirs */
  uid: string;
  /** from 1 */
  pos: number;
  val: Score;
  /** how often he was worshipped here */
  worshipNum?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** boards whose first place he has worshipped today */
    worship?: Record<string, boolean>;
  }
  interface Requests {
    'game.handler.leaderBoardQuery': {
      ask: { board: string };
      reply: { top?: LadderEntry[]; mine?: LadderEntry[] };
    };
    'game.handler.queryLeaderBoardByUids': {
      ask: { board: string; uids: string[] };
      reply: { result?: LadderEntry[] };
    };
    'game.handler.worship': {
      ask: { board?: string; userId?: string; msgId?: string; msg?: string; boards?: string[] };
      reply: { reward?: ItemCount[] };
    };
  }
}
