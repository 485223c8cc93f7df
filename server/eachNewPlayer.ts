/** For tests of the rules: one server for the file, and a new player for each of its tests. */
import { afterAll, beforeAll, beforeEach } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { type GameServer, startServer } from './start.ts';
import { connect, type Guest } from './testing.ts';

interface NewPlayer {
  server: GameServer;
  guest: Guest;
  /** the server's own, which the test may change */
  document: PlayerDocument;
}

export function eachNewPlayer(begin: (player: NewPlayer) => void): void {
  let server: GameServer;
  let guest: Guest;
  let accounts = 0;

  beforeAll(async () => {
    server = await startServer();
    guest = await connect(server);
  });
  afterAll(async () => {
    guest.client.disconnect();
    await server.close();
  });
  beforeEach(async () => {
    const { init } = await guest.ask(route.login, { id: `new ${accounts++}`, zone: '1' });
    const { userId } = (init as { remote: PlayerDocument }).remote;
    const player = server.world.players.get(userId);
    if (player) begin({ server, guest, document: player.document });
  });
}
