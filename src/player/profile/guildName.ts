import { str } from '#framework/strings';
import { dbGuild } from '../records/playerRecords.ts';

/** Calls back with the name of a guild, or with the words for none. */
export function fetchGuildName(guildId: string | undefined, done: (name: string) => unknown): void {
  const none = str('lbGuildNull');
  if (guildId) dbGuild.request([guildId], -1, () => done(dbGuild.get(guildId, false)?.name || none));
  else done(none);
}
