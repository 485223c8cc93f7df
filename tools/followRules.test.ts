/*
 * Swaps the handlers of a running game server while two players stay connected. A callback stands
 * in for the file watcher, so the test reports saves itself and no file has to change.
 */
import { resolve } from 'node:path';
import type { Logger } from 'vite';
import { expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { route } from '#net/route';
import { startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import { followRules } from './followRules.ts';

test('a saved route answers at once, and who plays keeps his place, his friends and his connection', async () => {
  const server = await startServer({ log: () => undefined });
  const [guest, other] = [await connect(server), await connect(server)];
  try {
    const enter = async (player: Guest, id: string) => {
      const { init } = await player.ask(route.login, { id, zone: '1' });
      return (init as { remote: { userId: string } }).remote.userId;
    };
    const own = await enter(guest, 'midway');
    const userId = await enter(other, 'somebody new');
    // Asked before the swap and accepted after it, so the request has to outlive the old handlers.
    await guest.ask(route.friendApply, { ids: [userId] });

    const logger = { info: vi.fn(), error: vi.fn() };
    let save = (_file: string) => {};
    // `followRules` calls this before it returns, so `save` is set from here on. Paths are made
    // absolute because they are compared with absolute folders.
    followRules(server, { root: resolve('.'), logger: logger as unknown as Logger }, (_folders, onChange) => {
      save = (file) => onChange(resolve(file));
    });
    // Without handlers the route is refused, so a later success must come from the reloaded rules.
    server.useHandlers(new Map());
    expect((await other.ask(route.friendYes, { ids: [own] })).code).toBe(code.NO_SUPPORT);
    save('src/city/sceneMainTower.ts');
    save('server/routes/friends.ts');
    // Nobody hands out the promise of the reload; the message is logged only after the new
    // handlers are in.
    await vi.waitFor(() => expect(logger.info).toHaveBeenCalled());

    expect(await other.ask(route.friendYes, { ids: [own] })).toMatchObject({ result: [code.OK] });
    expect(await guest.ask(route.friendFetchList)).toMatchObject({ data: { [userId]: { online: true } } });
    expect(logger.error).not.toHaveBeenCalled();
  } finally {
    for (const { client } of [guest, other]) client.disconnect();
    await server.close();
  }
});
