/** What players and customer service write to each other. */

export interface SuggestReplyEntry {
  /** who wrote it: the player, or somebody of the service */
  userId: string;
  content: string;
  date: string;
  /** who asked at first */
  asker: string;
  isLast: boolean;
}

export interface Conversation {
  _id: string;
  /** what the player wrote at first */
  content: string;
  mType: string;
  date: string;
  userId: string;
  /** 0 while it holds an answer that the player has not seen */
  isRead?: number;
  list: SuggestReplyEntry[];
  /** of what was written last */
  lastTimeStamp: number;
  /** 1 while its row shows all replies */
  state: number;
}

/** As the server lists it. */
export type ListedConversation = Omit<Conversation, 'list' | 'lastTimeStamp' | 'state'> & {
  list?: (Pick<SuggestReplyEntry, 'content' | 'date'> & { userId?: string })[];
};

export function conversationOf(listed: ListedConversation): Conversation {
  const { userId, date, list: replies = [] } = listed;
  const list = marked(
    replies.map((reply) => ({ ...reply, userId: reply.userId ?? userId })),
    userId,
  );
  return { ...listed, list, lastTimeStamp: Date.parse(list.at(-1)?.date ?? date), state: 0 };
}

type Unmarked = Omit<SuggestReplyEntry, 'asker' | 'isLast'>;

/** Each reply knows whether it is the last one, and whose question it belongs to. */
export const marked = (replies: readonly Unmarked[], asker: string): SuggestReplyEntry[] =>
  replies.map((reply, i) => ({ ...reply, asker, isLast: i === replies.length - 1 }));
