/** What a client hears only while it shows it: pushes to those in a realm who have joined a channel. */
import type { Connection } from './connection.ts';
import { stateOf, type World } from './world.ts';

/** They end with the line: whoever is back joins anew. */
const joined = stateOf('channels', (_connection: Connection) => new Set<string>());

/** More than any client shows at a time. */
const MOST = 20;

export function joinChannel(connection: Connection, channel: string): void {
  const channels = joined(connection);
  if (channels.size < MOST) channels.add(channel);
}

export const leaveChannel = (connection: Connection, channel: string): boolean => joined(connection).delete(channel);

function listeners(world: World, zone: number, channel: string): Connection[] {
  return [...world.visitors].flatMap(({ document, connection }) =>
    document.zoneId === zone && connection && joined(connection).has(channel) ? connection : [],
  );
}

/** Whoever follows it in this realm gets the fields, the one who has caused them too. */
export function tellChannel(world: World, zone: number, channel: string, fields: object): void {
  for (const connection of listeners(world, zone, channel)) connection.push(fields);
}

/** Somebody is looking. */
export const isFollowed = (world: World, zone: number, channel: string): boolean =>
  listeners(world, zone, channel).length > 0;
