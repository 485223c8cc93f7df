import { setTimeout as sleep } from 'node:timers/promises';
import { afterEach, expect, test } from 'vitest';
import { type Game, LEVEL, openGame } from './game.ts';

let game: Game;

afterEach(() => game.close());

const level = () => game.read(LEVEL);
const logout = () => game.page.evaluate('com.logout()');

/** How much faster than real time the client's clock runs where a test would only wait. */
const SPEED = 5;

/** The server tells of a new level, which only a player with a session hears. */
function raiseLevel(to: number): void {
  const player = game.server.world.players.get('100001');
  if (!player) throw new Error('no player');
  game.server.world.change(player, (document) => {
    document.level = to;
  });
}

test('the player reads the notice, chooses a realm and stands in it', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.see('login.PanelLoginNotice');
  await game.tap('btnOK');
  await game.see('login.SceneLogin');
  expect(await game.read('lbNumber/text')).toBe('1区 桃园结义');
  await game.tap('gpRealms');
  await game.tap('~/login.PanelRealmList/tbServerGroup/3');
  await game.tap('~/login.PanelRealmList/lsRealm/2');
  await game.see('login.SceneLogin');
  expect(await game.read('lbNumber/text')).toBe('3区 官渡之战');
  await game.enter();
  expect(await level()).toBe('1');
  expect(game.errors).toEqual([]);
});

test.each([3, 15])('the connection is lost for %i s, and the session goes on', async (seconds) => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  expect(await level()).toBe('42');
  await game.speed(SPEED);
  game.server.misbehave({ offline: true });
  await sleep((seconds * 1000) / SPEED);
  game.server.misbehave({ offline: false });
  await expect.poll(() => game.page.evaluate('com.getLoginAgent().isAuthenticated'), { timeout: 20_000 }).toBe(true);
  raiseLevel(43);
  await expect.poll(level).toBe('43');
});

test('who is kicked, refused or logs out comes to a login screen with nothing over it', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.speed(SPEED);
  const isBack = async () => {
    await game.see('login.PanelLoginNotice');
    await game.tap('btnOK');
    await game.see('login.SceneLogin');
  };
  await game.enter();
  game.server.misbehave({ kick: 'rec' });
  await game.tap('~/kui.PanelAlert/bnOk');
  await isBack();

  await game.enter();
  game.server.misbehave({ refuseReconnect: true, drop: true });
  await game.tap('~/kui.PanelAlert/bnOk');
  await isBack();

  await game.enter();
  await logout();
  await isBack();
});

test('an account with a password, then another one', async () => {
  const password = 'open sesame';
  game = await openGame({ server: { passwords: { rich: password } } });
  await game.speed(SPEED);
  const heard: string[] = [];
  game.page.on('console', (message) => heard.push(message.text()));
  const logIn = async (account: string, typed = '') => {
    await game.type('~/SDK.PanelLoginAccount/edAccount', account);
    await game.type('~/SDK.PanelLoginAccount/edPassword', typed);
    await game.tap('~/SDK.PanelLoginAccount/btnLogin');
  };
  await logIn('rich', 'guess');
  await expect.poll(() => game.read('lbNumber/text')).toBe('未能获取玩家信息');
  await game.tap('btnAccount');
  await logIn('rich', password);
  await game.enter();
  expect(await level()).toBe('99');
  const stored = await game.page.evaluate(() => JSON.stringify(localStorage));
  expect(stored).toContain('rich');
  expect(stored + heard.join()).not.toContain(password);

  await logout();
  await game.see('login.PanelLoginNotice');
  await game.tap('btnOK');
  await game.tap('btnAccount');
  await logIn('midway');
  await game.enter();
  expect(await level()).toBe('42');
});

test('a new account goes in by itself, and tables that fail to load are fetched again', async () => {
  game = await openGame({ query: { user: 'newcomer', language: 'en' }, blocked: '**/table/*' });
  await game.see('kui.PanelAlert');
  await game.page.unroute('**/table/*');
  await game.tap('bnOk');
  await expect.poll(level, { timeout: 20_000 }).toBe('1');
});
