import type { SuggestReplyEntry } from './conversation.ts';

/** The player's own words, and those of customer service. */
export const colorOf = ({ userId, asker }: Pick<SuggestReplyEntry, 'userId' | 'asker'>): number =>
  userId === asker ? 0x956a35 : 0xc61e1e;
