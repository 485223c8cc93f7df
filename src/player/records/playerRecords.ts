/**
 * What the client knows of other players and of guilds. It outlives logins.
 *
 * @namespace com
 */
import { port } from '#engine/port';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { network } from '#net/network';
import { route } from '#net/route';
import { recordOf } from '#net/wire/body';
import type { PlayerCard } from '#ui/rows/players';
import type { Key } from './batch.ts';
import { LocalDB } from './localDB.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.queryCorp': { ask: { cids: Key[]; info?: number; attr?: string[] }; reply: { corps?: unknown } };
  }
}

export interface UserBasic extends PlayerCard {
  userId: string;
  level: number;
  nvip?: number;
  title?: number;
  platform?: number;
  popular?: object;
  displayHero?: { cid: number; star: number; pid: number };
}

/** The formations of a player; the features that show them declare what they read. */
export interface UserEmbattle {
  userId?: string;
}

export interface GuildCard {
  guildId?: string;
  name?: string;
}

/** The card of every guild that is gone. */
export const getDismissedCorp = port((): GuildCard | undefined => undefined);

/** Asks the side service for one kind of record. */
const fetchUsers = (type: string) => (uids: Key[], done: (records: unknown) => void) =>
  network.httpPost(config.queryUser, { uids, type }, (reply) => done(recordOf(reply)?.users ?? []));

function fetchGuilds(cids: Key[], done: (records: unknown) => void): void {
  network.request(route.queryCorp, { cids, info: 1 }, ({ code, corps }) => {
    done(!code && Array.isArray(corps) ? corps.map((corp) => corp ?? getDismissedCorp()) : []);
  });
}

export const dbUserBasic = new LocalDB<UserBasic>(fetchUsers(def.USER_BASIC), 'userId');
export const dbUserEmbattle = new LocalDB<UserEmbattle>(fetchUsers(def.USER_EMBATTLE), 'userId');
export const dbGuild = new LocalDB<GuildCard>(fetchGuilds, 'guildId');

/** The answers of a session that has ended do not come any more. */
when(evtd.LOGOUT, () => {
  for (const records of [dbUserBasic, dbUserEmbattle, dbGuild]) records.letGo();
});
