/** What native shells are told of the role, by the names that they know. */
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import type { Message } from '../adapter.ts';
import { facade } from '../kexPlatform.ts';

/** Before a login there is no document yet. */
export const held = (path: string, fallback: unknown): unknown => kuser.remote?.fetch(path, fallback) ?? fallback;

const READERS = {
  balance: ({ balance }) => balance,
  armyName: ({ armyName }) => (armyName === 'null' ? '' : armyName || ''),
  userId: ({ userId }) => userId,
  ID: ({ userId }) => userId,
  level: ({ level }) => level,
  zoneId: ({ serverId }) => serverId,
  zoneName: ({ serverName }) => serverName,
  game_area: ({ serverName }) => serverName,
  name: ({ name }) => name || '',
  vip: ({ vip }) => vip,
  createTime: ({ createTime }) => createTime,
  levelTime: () => getServerTime(),
  armyId: () => held('corps.corpId', '0'),
  guid: () => held('corps.corpId', '0'),
  power: () => held('mainPower', 0),
  rexp: () => held('stat.rexp', 0),
  /** shells know the diamonds of an order by this name */
  moneny: ({ balance }) => balance,
} satisfies Record<string, (role: Message) => unknown>;

export type RoleField = keyof typeof READERS;

/** Who plays. */
export const PROFILE: readonly RoleField[] = [
  ...(['balance', 'armyName', 'ID', 'level', 'zoneId', 'zoneName', 'name', 'vip', 'createTime'] as const),
];

/** With what he has reached. */
export const ROLE: readonly RoleField[] = [...PROFILE, 'levelTime', 'armyId', 'power', 'rexp'];

/** Who pays, as most shells know him. */
export const BUYER: readonly RoleField[] = [
  ...(['armyName', 'zoneId', 'game_area', 'name', 'userId', 'level', 'vip', 'moneny', 'guid'] as const),
];

/** In the order of the fields. */
export function roleData(fields: readonly RoleField[]): Message {
  const role = facade().game_user_info;
  return Object.fromEntries(fields.map((field) => [field, READERS[field](role)]));
}
