/** Who speaks, and to whom. */
import { above, kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { shortName } from '#ui/rows/players';

const FRESH_SEC = 60;

export const ownId = (): string => kuser.remote.data.userId;
export const isOwn = (userId?: string): boolean => userId === ownId();

/** Calls back when the cards of all have come, or cannot be had. */
export const fetchSpeakers = (userIds: readonly string[], done: () => unknown): void =>
  dbUserBasic.request(userIds, FRESH_SEC, done);

/** Of the player himself the client knows more than the server told last. */
export const speaker = (userId: string): UserBasic =>
  isOwn(userId) ? (kuser.remote.data as UserBasic) : dbUserBasic.get(userId);

export const nameOf = (userId: string): string => shortName(speaker(userId).nickName);

/** What somebody is in the player's own guild. */
export function positionOf(userId: string): string {
  const member = above.corps?.cda?.members?.[userId];
  return (member && table.get('corpsPosition', member.pos, null)?.status) ?? '';
}
