/*
 * Claims a milestone, buys the vault and empties it through the page, checking the numbers on the
 * screen and the diamonds in the server's document. A reload and a second login then show whether
 * the result was kept.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
});
afterAll(() => game.close());

const PAGE = '~/campaign.PanelCoceral/viewStack/2/0/viewStack/6/0';
const openVault = async () => {
  await game.page.evaluate("kstd.dispatchEvent('openCoceral', 5, 21)"); // its tab is out of sight at first
  await game.see('campaign.PanelCoceral');
};
const closeReward = async () => {
  await game.see('inventory.PanelAlertReward');
  // Found by name and not as the top view, so that another view that comes up meanwhile is not
  // closed in its place.
  await game.page.evaluate("director.scene.findLastViewByName('inventory.PanelAlertReward').close()");
  await game.see('campaign.PanelCoceral');
};

test('the last milestone of a vault is claimed, then the vault is bought and emptied, and all of it lasts', async () => {
  await openVault();
  // Counted before the first claim, so the difference of 1500 at the end is the net of milestone,
  // purchase and emptying together.
  const before = countOf(kept(), itemIds.ITEM_DIAMOND);
  await game.tap(`${PAGE}/ls/0/ls/4/bnClaim`);
  await closeReward();
  await expect.poll(() => game.read(`${PAGE}/lbNum/text`)).toBe('1500/1500');
  await game.tap(`${PAGE}/bnBuy`);
  await game.tap(`${PAGE}/bnClaim`);
  await closeReward();
  await expect.poll(() => game.read(`${PAGE}/lbNum/text`)).toBe('0/3000');
  expect(countOf(kept(), itemIds.ITEM_DIAMOND)).toBe(before + 1500);

  await game.page.reload();
  // The reloaded page has to be up again before enter can ask it which view is on top.
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await openVault();
  await expect.poll(() => game.read(`${PAGE}/lbNum/text`)).toBe('0/3000');
  await game.agree();
  expect(game.errors).toEqual([]);
}, 120_000);
