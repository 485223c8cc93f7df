/*
 * Disturbs the connection between page and server and checks where the player ends up. Short
 * losses must leave the session alive, shown by a level change that still arrives; a kick, a
 * refused reconnection and a logout must lead to the login scene.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { afterEach, expect, test } from 'vitest';
import { type Game, LEVEL, openGame } from './game.ts';

let game: Game;

afterEach(() => game.close());

const level = () => game.read(LEVEL);

/** The server tells of a new level, which only a player with a session hears. */
function raiseLevel(to: number): void {
  const player = game.server.world.players.get('100001');
  if (!player) throw new Error('no player');
  game.server.world.change(player, (document) => {
    document.level = to;
  });
}

test.each([
  ['a moment', () => sleep(3000)],
  ['so long that the player reconnects by hand', () => game.tap('~/PanelAlert/bnOk')],
])('the connection is lost for %s, and the session goes on', async (_, wait) => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  // The starting level is fixed here, so that 43 later can come only from the change after the
  // loss.
  expect(await level()).toBe('42');
  game.server.misbehave({ offline: true });
  // Both ways of waiting run while the server is offline, so the reconnection by hand is also
  // begun before it is back.
  await wait();
  game.server.misbehave({ offline: false });
  await expect.poll(() => game.page.evaluate('com.getLoginAgent().isAuthenticated')).toBe(true);
  raiseLevel(43);
  await expect.poll(level).toBe('43');
});

test('who is kicked, refused or logs out comes to a login screen with nothing over it', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.speed(5);
  // The notice lies over the login scene and has to be confirmed first. Each of the three endings
  // leaves the page there, from where the next enter starts.
  const isBack = async () => {
    await game.see('login.PanelLoginNotice');
    await game.tap('btnOK');
    await game.see('login.SceneLogin');
  };
  await game.enter();
  game.server.misbehave({ kick: 'rec' });
  await game.tap('~/PanelAlert/bnOk');
  await isBack();

  await game.enter();
  game.server.misbehave({ refuseReconnect: true, drop: true });
  await game.tap('~/PanelAlert/bnOk');
  await isBack();

  await game.enter();
  await game.page.evaluate('com.logout()');
  await isBack();
});
