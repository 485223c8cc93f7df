/** What is said: as the game server keeps it, the channels hold it and the rows show it. */

/** How the server numbers the channels. */
export const MessageType = { system: 0, world: 1, guild: 2, private: 3 } as const;

/** What a line is, beside the words of somebody: `sub` of its record. */
export const LineKind = {
  words: 0,
  /** looks for friends */
  friendRecruit: 1,
  /** looks for members: `message` is the key of a text, filled with `param` */
  guildRecruit: 2,
  /** a member needs help: `message` is a row of "corpsLog" */
  guildHelp: 3,
  /** a box in the land needs three: its `id` */
  visit: 4,
} as const;

/** Letters that the server takes. */
export const LONGEST_LINE = 200;

export interface ChatRecord {
  type: number;
  /**
   * What a player typed is shown as he typed it: it is neither a template nor a reference. From the server also the key of a
   * text, with what fills it.
   */
  message: string | number | readonly [key: string, ...values: unknown[]];
  sub?: number;
  /** a player, or "system" */
  from?: string;
  /** a player, of private lines */
  to?: string;
  time: number;
  param?: Readonly<Record<string, unknown>>;
  id?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** free lines on the world's channel that today has seen */
    useFreeChatWorld?: number;
  }
  interface Requests {
    'game.handler.sendChatMessage': {
      ask: Pick<ChatRecord, 'type' | 'sub' | 'to' | 'param'> & { message: string };
      reply: object;
    };
    'game.handler.getChatHistory': {
      ask: object;
      reply: Partial<Record<'world' | 'corp' | 'private', ChatRecord[]>> & {
        system?: { data: ChatRecord['message']; time: number }[];
      };
    };
  }
}
