/** What players meet on their visits, as others see it who are called for help. */
/** What waits for the player, by its id. */
export interface VisitThing {
  /** when it ends */
  ts: number;
  /** of table "visitEvent" */
  id: number;
  /** who has come to help */
  uids?: Record<string, unknown>;
}

export type VisitThings = { evts?: Record<string, VisitThing | null>; count?: number };

declare module '#framework/protocol' {
  interface Requests {
    /** `tid`: whose things they are; `d`: the one that he called for */
    'game.handler.visitQuery': { ask: { tid: string; d?: number }; reply: { result?: VisitThings } };
  }
}
