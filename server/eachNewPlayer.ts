/** For tests of the rules: one server for the file, and for each of its tests a new player and the same luck. */
import { afterAll, afterEach, beforeAll, beforeEach, type MockInstance, vi } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { chanceOf } from './fight/chance.ts';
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
  let luck: MockInstance;

  beforeAll(async () => {
    server = await startServer();
    guest = await connect(server);
  });
  afterAll(async () => {
    guest.client.disconnect();
    await server.close();
  });
  beforeEach(async () => {
    luck = vi.spyOn(Math, 'random').mockImplementation(chanceOf(1));
    const { init } = await guest.ask(route.login, { id: `new ${accounts++}`, zone: '1' });
    const { userId } = (init as { remote: PlayerDocument }).remote;
    const player = server.world.players.get(userId);
    if (player) begin({ server, guest, document: player.document });
  });
  afterEach(() => luck.mockRestore());
}
