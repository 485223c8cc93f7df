/*
 * Goes through the login as players meet it: choosing a realm while files are still missing,
 * typing a password, changing accounts, and recovering from failed loads or a damaged document.
 * Files are held back by patterns given to openGame, and a blocked one stays blocked until
 * unroute. The level shown in the city tells that the player is in and which account it is, 42 for
 * midway and 99 for rich.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, LEVEL, openGame } from './game.ts';

let game: Game;

afterEach(() => game.close());

const level = () => game.read(LEVEL);
const logout = () => game.page.evaluate('com.logout()');

/** How much faster than real time the client's clock runs where a test would only wait. */
const SPEED = 5;

test('the player reads the notice and chooses a realm while all else still loads, and stands in it before the skins of features come', async () => {
  const blocked = '**/default.later.json*';
  game = await openGame({ query: { user: 'midway' }, late: /features-|\.more\.json/, blocked });
  await game.see('login.PanelLoginNotice');
  await game.tap('btnOK');
  await game.see('login.SceneLogin');
  await expect.poll(() => game.read('lbNumber/text')).toBe('1区 桃园结义');
  await game.tap('gpRealms');
  await game.tap('~/login.PanelRealmList/tbServerGroup/3');
  await game.tap('~/login.PanelRealmList/lsRealm/2');
  await game.see('login.SceneLogin');
  await expect.poll(() => game.read('lbNumber/text')).toBe('3区 官渡之战');
  await game.tap('gpCheck');
  await game.tap('bnLogin');
  await game.see('login.SceneLoading');
  game.arrive();
  await expect.poll(level).toBe('1');
  // The blocked file makes the browser log a failed resource, which is expected here; any other
  // error still fails the test.
  expect(game.errors.filter((error) => !error.startsWith('Failed to load resource'))).toEqual([]);

  await game.page.unroute(blocked);
  // The file can be fetched now, and a panel asked for after its first failure must still open.
  await game.tap('imHeadBox');
  await game.see('player.PanelPlayerInfo');
});

test('an account with a password, then another one', async () => {
  const password = 'open sesame';
  game = await openGame({ server: { passwords: { rich: password } } });
  await game.speed(SPEED);
  const heard: string[] = [];
  // Listens before the first password is typed, so that neither the wrong nor the right attempt
  // escapes the search below.
  game.page.on('console', (message) => heard.push(message.text()));
  const logIn = async (account: string, typed = '') => {
    await game.type('~/SDK.PanelLoginAccount/edAccount', account);
    await game.type('~/SDK.PanelLoginAccount/edPassword', typed);
    await game.tap('~/SDK.PanelLoginAccount/btnLogin');
  };
  await logIn('rich', 'guess');
  await expect.poll(() => game.read('lbNumber/text')).toBe('未能获取玩家信息');
  // After the refusal the form has to be opened again before the second attempt.
  await game.tap('btnAccount');
  await logIn('rich', password);
  await game.enter();
  expect(await level()).toBe('99');
  const stored = await game.page.evaluate(() => JSON.stringify(localStorage));
  // Finding the account proves that something was stored; without that, the missing password below
  // would prove nothing.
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

test.each([
  ['tables', '**/table/*'],
  ['features', '**/features-*'],
])('a new account goes in by itself, and %s that fail to load are fetched again', async (_what, blocked) => {
  game = await openGame({ query: { user: 'newcomer', language: 'en' }, blocked });
  await game.see('PanelAlert');
  // Must come before the tap on the alert, or the second fetch would fail like the first.
  await game.page.unroute(blocked);
  await game.tap('bnOk');
  await expect.poll(level).toBe('1');
});

test('a damaged document keeps nobody out; one that cannot be read leads back to the login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const [{ document }] = game.server.world.account('midway').players.values();
  // An entry with a count and nothing else. It is put in before the login, so the client receives
  // it with the document.
  Object.assign(document.inventory, { 999: { cnt: 1 } });
  await game.enter();
  expect(await level()).toBe('42');
  await logout();
  await game.see('login.PanelLoginNotice');
  await game.tap('btnOK');

  // Done while he is logged out, so the next login is the one that meets it.
  Object.assign(document, { openTime: {} });
  await game.tap('bnLogin');
  await game.tap('~/login.PanelAlertServ/bnOk');
  await game.see('login.PanelLoginNotice');
});
