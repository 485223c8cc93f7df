/*
 * Plants a merchant in the player's document, meets him on entering, and sees his fight through to
 * the return to the adventure scene.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';
import { topView } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const HOUR = 3_600_000;

test('the merchant comes by himself, has his guard fight, and lets the player go', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const [{ document }] = game.server.world.account('midway').players.values();
  const top = () => game.page.evaluate(topView);
  // This has to stand before he enters, because the merchant's panel is what ends the login here.
  // His time runs out one hour after the server's present.
  document.hideShop = { lifeTs: game.server.world.now() + HOUR, st: 58, bidx: 0, cuts: 3 };
  await game.enter(async () => (await top()) === 'battle.PanelSecretMerchant');
  await game.tap('bnFight');
  await expect.poll(top).toBe('SceneSecretMerchantBattle');
  await game.speed(8);
  await expect.poll(top).toBe('battle.PanelSecretMerchant');
  await game.speed(1);
  expect(document.hideShop.bsucc).toBeOneOf([1, 2]);
  await game.tap('bnClose');
  await game.see('adventure.SceneAdventure');
  expect(game.errors).toEqual([]);
}, 180_000);
