/** Friendships between players, whoever plays them: applying, accepting, hearts. */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { OneSecond } from '#framework/time/serverTime';
import type { HeartState } from '#player/friendship';
import { applicantsAtFirst, friendsAtFirst } from './accounts/friends.ts';
import { privilegesOf } from './privileges.ts';
import { tell } from './telling.ts';
import { eachMorning } from './today.ts';
import { later } from './town/clock.ts';
import { absence } from './town/people.ts';
import { type Player, stateOf, type World } from './world.ts';

/**
 * Both checks against a full list give their own code: this one for the list of whoever calls, the
 * other for the list of the applicant he wants to accept.
 */
const OWN_LIST_FULL = 4002;
const OTHER_LIST_FULL = 4013;
/** People of the realms think for so long about an application. */
const CONSIDERS = 6 * OneSecond;

/**
 * Each list is a set of user ids, copied from the seed and changed in place. A friendship stands
 * in the sets of both players, so accept and part have to touch both.
 */
export const friendsOf = stateOf('friends', ({ document }: Player) => new Set(friendsAtFirst(document.userId)));
export const applicantsOf = stateOf(
  'applicants',
  ({ document }: Player) => new Set(applicantsAtFirst(document.userId)),
);

function isFull(player: Player, now: number): boolean {
  // The constant and the privilege add up. Without the constant the limit is infinite and nobody's
  // list fills.
  const most =
    getConst('FRIEND_MAX', Number.POSITIVE_INFINITY) + (privilegesOf(player.document, now)('friendAdd') ?? 0);
  // Only players without a person can be full. With a limit of 50, the fiftieth friend still fits
  // and the next is refused.
  return !player.person && friendsOf(player).size >= most;
}

/** Answers with the code for this one. */
export function apply(world: World, player: Player, id: string): number {
  const { userId } = player.document;
  const other = world.players.get(id);
  // An unknown id and his own id get the same answer.
  if (!other || other === player) return code.FRIEND_INPUT_ID;
  if (friendsOf(player).has(id)) return code.FRIEND_ALREADY;
  if (isFull(player, world.now())) return OWN_LIST_FULL;
  // A repeated application succeeds without a second message, and without a second answer being
  // scheduled below.
  if (applicantsOf(other).has(userId)) return code.OK;
  applicantsOf(other).add(userId);
  tell(other, { friendApply: userId });
  if (other.person)
    later(world, absence(other.person, world.now()) + CONSIDERS, () => {
      // The roles are swapped here: the other one accepts. All checks run again at that time, as
      // lists may have filled meanwhile, and the heart follows only a success because sendHeart
      // demands a friendship.
      if (accept(world, other, userId) === code.OK) sendHeart(world, id, userId);
    });
  return code.OK;
}

/** Asked twice, it succeeds: the answer to the first time may be lost. */
export function accept(world: World, player: Player, id: string): number {
  const other = world.players.get(id);
  // This has to come before the look at the applicants: the first success deletes the application,
  // so a repetition would end in FRIEND_INPUT_ID.
  if (friendsOf(player).has(id)) return code.OK;
  if (!other || !applicantsOf(player).has(id)) return code.FRIEND_INPUT_ID;
  // Both lists are checked before anything changes, so a refusal leaves the application standing.
  if (isFull(player, world.now())) return OWN_LIST_FULL;
  if (isFull(other, world.now())) return OTHER_LIST_FULL;
  applicantsOf(player).delete(id);
  friendsOf(player).add(id);
  friendsOf(other).add(player.document.userId);
  tell(other, { req: player.document.userId });
  return code.OK;
}

/** Both have forgotten each other. */
export function part(world: World, player: Player, document: PlayerDocument, id: string): void {
  const { userId } = document;
  // Deleting tells whether they were friends; if not, neither document is touched.
  if (!friendsOf(player).delete(id)) return;
  delete document.friendList[id];
  const other = world.players.get(id);
  if (!other) return;
  friendsOf(other).delete(userId);
  world.change(other, ({ friendList }) => {
    delete friendList[userId];
  });
}

/** What the document holds of a friend, to be changed. */
export function heartsOf(document: PlayerDocument, id: string): HeartState {
  // Only a missing entry is made, with a heart to give and none received; accepting makes none by
  // itself.
  document.friendList[id] ??= { giveHeart: 1, receiveHeart: 0 };
  return document.friendList[id];
}

export function sendHeart(world: World, from: string, id: string): void {
  const friend = world.players.get(id);
  // Without this check, heartsOf would make an entry for somebody who is no friend.
  if (!friend || !friendsOf(friend).has(from)) return;
  world.change(friend, (document) => {
    // The heart is a mark and no counter: two in a row still leave 1.
    heartsOf(document, from).receiveHeart = 1;
  });
}

eachMorning('hearts', (document) => {
  // What was received stays as it is; only the right to give returns.
  for (const id of Object.keys(document.friendList)) heartsOf(document, id).giveHeart = 1;
  Object.assign(document.stat, { giveHeartCount: 0, receiveHeartCount: 0 });
});
