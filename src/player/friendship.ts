/**
 * What the whole game may ask of the player's friends (`kuser.friend`); the friends' own feature makes them. Whoever lists
 * his friends calls `requestFriend` first.
 */
import type { Answer, Reply } from '#net/reply';
import type { UserBasic } from './records/playerRecords.ts';

export interface FriendRecord {
  userId: string;
  /** from a social network */
  real: boolean;
  online?: boolean;
  /** hearts: one can be given, one waits */
  state: { giveHeart?: number; receiveHeart?: number };
  /** his card, once a screen has fetched it */
  user?: UserBasic;
}

/** One code for each id. */
export type ResultReply = Reply & { result?: readonly number[] };

export interface Friends {
  /** by player id, as the last answer had it */
  readonly friendDict: Readonly<Record<string, FriendRecord>>;
  /** ids of players whom he does not want to hear */
  readonly blackList: readonly string[];
  isFriend(userId: string): boolean;
  isBlack(userId: string): boolean;
  /** Asks again when the list is older than so many seconds: 0 always, below 0 only as long as there is none. */
  requestFriend(maxAgeSec: number, done: Answer): void;
  doApplyFriend(userIds: string[], answer: Answer<ResultReply>): void;
  doRemoveFriend(userIds: string[], answer: Answer): void;
  doAddBlack(userId: string): void;
  doRemoveBlack(userId: string): void;
}

declare module '#framework/kuser' {
  interface User {
    friend: Friends;
  }
}
