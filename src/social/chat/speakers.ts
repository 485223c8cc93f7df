/** Who speaks, and to whom. */
import { reportError } from '#framework/debug/crash';
import { above, kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { table } from '#framework/table';
import type { OwnGuild } from '#net/above';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { shortName } from '#ui/rows/players';

declare module '#net/above' {
  interface GuildModel {
    queryCorps(id: string, done: (guilds: OwnGuild[]) => unknown, info: number, attribute: string): void;
  }
}

const FRESH_SEC = 60;
/** Of the guild's record only the attribute that is named. */
const ONE_ATTRIBUTE = 2;
const NO_MEMBERS = '聊天==>军团频道==>查询玩家所在军团信息（members字段）为null';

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

/** Calls back when the members of the player's guild have come, which the record may lack. */
export function fetchMembers(done: () => unknown): void {
  const { corps } = above;
  const id = kuser.remote.fetch('corps.corpId', '');
  if (!id || !corps?.cda || corps.cda.members) return;
  const see = ([guild]: OwnGuild[]) => {
    if (guild?.members) return done();
    error(NO_MEMBERS);
    return reportError(NO_MEMBERS);
  };
  corps.queryCorps(id, see, ONE_ATTRIBUTE, 'members');
}
