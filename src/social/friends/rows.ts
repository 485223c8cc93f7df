/**
 * The rows of the friends' lists, and their orders.
 *
 * @namespace friend
 */
import type { FriendRecord } from '#player/friendship';
import type { UserBasic } from '#player/records/playerRecords';
import { getPower } from '#ui/rows/players';

/** Whom a row shows decides what can be done there. */
export const RowType = { friend: 1, applicant: 2, blocked: 3, recommended: 4, leaving: 5 } as const;

export interface FriendRow {
  userId: string;
  type: (typeof RowType)[keyof typeof RowType];
  /** of a friend all of it, of others the card */
  friendData: Partial<FriendRecord>;
  /** he is chosen to be let go */
  select?: boolean;
  /** what his button or box does, in a pop-up */
  act?(row: FriendRow): void;
}

type Order = (a: FriendRow, b: FriendRow) => number;

/** The first key that differs decides; the higher one goes first. */
const byHighest =
  (keysOf: (row: FriendRow) => number[]): Order =>
  (a, b) => {
    const others = keysOf(b);
    return keysOf(a).reduce((order, key, i) => order || others[i] - key, 0);
  };

const levelOf = (user?: UserBasic): number => user?.level ?? 0;
const powerOf = (user?: UserBasic): number => (user ? getPower(user) : 0);
const isHere = (user?: UserBasic): boolean => (user?.lastLogout ?? 0) < 0;

/** Friends: who is online, then who can be given a heart, then whose heart waits. */
export const sortFetchList = byHighest(({ friendData: { user, state = {} } }) => [
  Number(isHere(user)),
  state.giveHeart ?? 1,
  state.receiveHeart ?? 0,
  Number(!!user),
  levelOf(user),
  powerOf(user),
]);

export const sortApplyList = byHighest(({ friendData: { user } }) => [
  levelOf(user),
  powerOf(user),
  user?.lastLogout ?? 0,
]);

export const sortBlackList = byHighest(({ friendData: { user } }) => [levelOf(user), powerOf(user)]);

/**
 * Friends to part with: first those who are away, the chosen ones among them before the others, and whoever left earliest
 * before all. Of whom nothing is known, only the list says whether he is online.
 */
export const sortRemoveList: Order = (a, b) => {
  const [one, other] = [a.friendData, b.friendData];
  if (!one.user || !other.user) {
    return Number(!!other.online) - Number(!!one.online) || (a.userId < b.userId ? -1 : 1);
  }
  const [left, otherLeft] = [one.user.lastLogout ?? 0, other.user.lastLogout ?? 0];
  if (left < 0 || otherLeft < 0) return Number(left < 0) - Number(otherLeft < 0);
  return Number(!!b.select) - Number(!!a.select) || left - otherLeft;
};
