/** What tests in Node need to talk to the local server: the platform's websocket and a connected client. */
import { WebSocket } from 'ws';
import { Client, type Payload } from '#net/wire/client';
import type { GameServer } from './start.ts';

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
