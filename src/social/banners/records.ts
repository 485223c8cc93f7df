/** What is announced to everybody. */

/** A text as it stands, or the key of one with what fills it. */
export type Announcement = string | readonly [key: string, ...values: unknown[]];

declare module '#framework/strings' {
  interface StrRow {
    /** where an announcement goes: 1 chat and banner, 2 banner, 3 chat; 1 when it is not given */
    broadcast?: number;
    /** of banners, the smallest first */
    level?: number;
    /** only for players of this channel */
    chn?: string;
    /** as the chat shows it, where that is another text */
    TEXT2?: string;
    FONT2?: number;
    /** where its button leads: a row of "forward", and what stands on the button */
    goto?: number;
    gotoLabel?: string;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** how long the player was away before this login, in milliseconds */
    offline?: { time: number };
  }
  interface Requests {
    /** What was announced meanwhile, by the event that opens the feature; or what a page keeps of others, with its times. */
    'game.handler.getHistoryNotice': {
      ask: { type: string };
      reply: { historyNotice?: readonly { msg: Announcement; ts?: number }[] };
    };
  }
}
