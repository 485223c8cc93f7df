/** What a player's card does with friends and with players who are blocked. */
import { code } from '#framework/code';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { above } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { showMessage } from '#ui/messages/prompts';
import { isRobotPlayer } from '#ui/rows/players';
import { tellOutcome } from '../friendship.ts';

/** Robots take no applications, and nobody need know. */
export function applyToFriend(userId: string): void {
  if (isRobotPlayer(userId)) showMessage(code.FRIEND_APPLY_SEND);
  else above.friend.doApplyFriend([userId], (reply) => tellOutcome(reply, code.FRIEND_APPLY_SEND));
}

/** False when the list is full. */
export function block(userId: string): boolean {
  const { friend } = above;
  if (friend.blackList.length >= getConst('BLACKLIST_MAX', Number.POSITIVE_INFINITY)) {
    showMessage(code.BLACKLIST_LIMIT);
    return false;
  }
  friend.doAddBlack(userId);
  dispatchEvent(evtd.FRIEND_BLACKLIST_CHANGE);
  showMessage(code.FRIEND_SHIELD);
  return true;
}

export function unblock(userId: string): void {
  above.friend.doRemoveBlack(userId);
  dispatchEvent(evtd.FRIEND_BLACKLIST_CHANGE);
  showMessage(code.FRIEND_NO_SHIELD);
}
