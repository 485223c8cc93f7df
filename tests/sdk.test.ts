import { afterEach, expect, test } from 'vitest';
import { countOf } from '#server/bag';
import { heardOf } from '#server/publisher/service';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument, topView } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const playerOf = (account: string) => [...game.server.world.account(account).players.values()][0];
const whoPlays = () => game.page.evaluate('kuser.remote.data.userId');

const CARD = 'kexSDK.PanelBindCard';
/** The login asks who the player is. */
const logIn = () => game.enter(async () => (await game.page.evaluate(topView)) === CARD);

async function proveIdentity(): Promise<void> {
  await game.type('edName', '张三');
  await game.type('edIDCard', '11010519491231002X');
  await game.tap('btnSummit');
  await expect.poll(() => game.page.evaluate('kex.userAge')).toBeGreaterThan(70);
}

test('a publisher’s edition: login and identity, its reward, a purchase, a reload, another account', async () => {
  game = await openGame({ query: { sdk: 'ferroSdk', plat: 'android', user: 'midway' } });
  const { document } = playerOf('midway');
  await logIn();
  await proveIdentity();
  await game.enter();
  expect(await whoPlays()).toBe(document.userId);

  await game.page.evaluate("kstd.dispatchEvent('idCardOpen')");
  await game.tap('~/kexSDK.PanelBindIdCardReward/btnClaim');
  await expect.poll(() => document.idReward).toBe(true);
  await game.goHome();

  const before = countOf(document, 2);
  await game.tap('btnRechagre');
  await game.tap('viewStack/0/0/viewStack/0/0/lsRecharge/3');
  await expect.poll(() => countOf(document, 2)).toBeGreaterThan(before);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(document)));

  await game.page.evaluate("publisher.leaveFor('early')");
  await game.see('login.SceneLogin');
  await logIn();
  await game.tap('bnClose');
  await game.enter();
  expect(await whoPlays()).toBe(playerOf('early').document.userId);
  const reports = heardOf(game.server.world).filter(([path]) => path === 'fish/login/');
  expect(reports.map(([, { userId }]) => userId)).toContain(playerOf('early').document.userId);
  expect(game.errors).toEqual([]);
}, 240_000);
