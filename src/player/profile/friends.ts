/** What a player's card does with friends and with players who are blocked. */
import { code } from '#framework/code';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { isRobotPlayer } from '#ui/util/players';
import { showMessage } from '#ui/util/prompts';
import type { Friends } from '../friendship.ts';

/** Before their feature is there, the player knows nobody and can change nothing. */
export const friends = (): Partial<Friends> & Pick<Friends, 'isFriend' | 'isBlack' | 'blackList'> => kuser.friend;

/** Robots take no applications, and nobody need know. */
export function applyToFriend(userId: string): void {
  if (isRobotPlayer(userId)) {
    showMessage(code.FRIEND_APPLY_SEND);
    return;
  }
  friends().doApplyFriend?.([userId], ({ code: failure, result }) => {
    if (failure) return;
    const outcome = result?.[0] ?? code.FAIL;
    if (outcome) dispatchEvent(evtd.ERROR, outcome);
    else showMessage(code.FRIEND_APPLY_SEND);
  });
}

/** False when the list is full. */
export function block(userId: string): boolean {
  const { blackList, doAddBlack } = friends();
  if (blackList.length >= getConst('BLACKLIST_MAX', Number.POSITIVE_INFINITY)) {
    showMessage(code.BLACKLIST_LIMIT);
    return false;
  }
  doAddBlack?.call(friends(), userId);
  dispatchEvent(evtd.FRIEND_BLACKLIST_CHANGE);
  showMessage(code.FRIEND_SHIELD);
  return true;
}

export function unblock(userId: string): void {
  friends().doRemoveBlack?.(userId);
  dispatchEvent(evtd.FRIEND_BLACKLIST_CHANGE);
  showMessage(code.FRIEND_NO_SHIELD);
}
