/*
 * Follows one unlock reward from the button to the bag. The bag is counted as soon as the pop-up
 * shows, and the flight is watched only after the pop-up is dismissed, so the count doesn't depend
 * on the animation.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const PURSE = 800001;
const POP_UP = 'inventory.PanelAlertReward';
const pursesInBag = () => game.page.evaluate<number>(`kuser.inventory.countItem(${PURSE})`);
const flying = () => game.page.evaluate<number>('director.scene.layerFloat.children.length');
const tapOutside = () => game.page.mouse.click(200, 640);

test('the reward of an opened feature pops up, flies into the bag, and lies there', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const before = await pursesInBag();
  await game.tap('wut');
  await game.tap('~/guide.PanelUnlockReward/bnGet');
  await game.see(POP_UP);
  expect(await game.read('reward/length')).toBe(3);
  await expect.poll(pursesInBag).toBe(before + 2);
  // At a tenth of the speed that second lasts about ten, long enough for a poll to catch it.
  await game.speed(0.1); // they fly for a second
  await tapOutside();
  await expect.poll(flying).toBeGreaterThan(0);
  await game.speed(1);
  await game.see('guide.PanelUnlockReward');
  await expect.poll(flying).toBe(0);
  expect(game.errors).toEqual([]);
});
