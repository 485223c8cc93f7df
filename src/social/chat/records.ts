/**
 * What is said: as the game server keeps it, the channels hold it and the rows show it.
 *
 * @namespace chat
 */

/** The channels as the player sees them, in the order of their tabs. */
export const CHAT_CHANNEL = { SYSTEM: 0, WORLD: 1, LookFor: 2, CORPS: 3, PRIVATE: 4 } as const;

export type Channel = (typeof CHAT_CHANNEL)[keyof typeof CHAT_CHANNEL];

/** How the server numbers the channels. */
export const MessageType = { system: 0, world: 1, guild: 2, private: 3 } as const;

// what a line is: `sub` of its record

/** the words of somebody */
export const SUB_NORMAL = 0;
/** looks for friends */
export const SUB_FRIEND_RECRUIT = 1;
/** looks for members: `message` is the key of a text, filled with `param` */
export const SUB_CORPS_RECRUIT = 2;
/** a member needs help: `message` is a row of "corpsLog" */
export const SUB_HEROSTAGE = 3;
/** a box in the land needs three: its `id` */
export const SUB_LOOKFOR = 4;

/** What the whole guild should see. */
export const SUB_CORPS_ARR: readonly number[] = [SUB_HEROSTAGE];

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
  /** the client marks what a guild says by itself: `message` is a row of "corpsLog" */
  system?: boolean;
}

/** The game itself speaks: only its words are templates and hold references. */
export const isFromGame = ({ from = 'system' }: ChatRecord): boolean => from === 'system';

/** A code that lets the player believe that he has been heard. */
export const SEEMS_SAID = -1;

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
