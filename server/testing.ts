/** What tests in Node need to talk to the local server: the platform's websocket and a connected client. */
import { WebSocket } from 'ws';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { Client, type Payload } from '#net/wire/client';
import { type GameServer, type ServerOptions, startServer } from './start.ts';
import type { Player } from './world.ts';

if (!('WebSocket' in globalThis)) Object.assign(globalThis, { WebSocket });

export interface Guest {
  client: Client;
  pushes: Payload[];
  ask(route: string, payload?: object): Promise<Payload>;
}

export function connect(server: Pick<GameServer, 'host' | 'port'>): Promise<Guest> {
  const client = new Client();
  const pushes: Payload[] = [];
  client.on('*', (_route, payload) => pushes.push(payload));
  const ask = (route: string, payload?: object) =>
    new Promise<Payload>((resolve) => client.request(route, payload, resolve));
  return new Promise((resolve, reject) => {
    client.init(server, (accepted) => (accepted ? resolve({ client, pushes, ask }) : reject(new Error('refused'))));
  });
}

/** Somebody who plays on a server of his own. */
export interface Visit {
  server: GameServer;
  guest: Guest;
  /** what the server keeps of him */
  document: PlayerDocument;
  end(): Promise<void>;
}

export async function visitAs(id: string, options?: ServerOptions, zone = '1'): Promise<Visit> {
  const server = await startServer(options);
  const guest = await connect(server);
  const { init } = await guest.ask(route.login, { id, zone });
  const { document } = server.world.players.get((init as { remote: PlayerDocument }).remote.userId) as Player;
  const end = () => {
    guest.client.disconnect();
    return server.close();
  };
  return { server, guest, document, end };
}
