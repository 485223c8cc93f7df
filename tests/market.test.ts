import { afterAll, beforeAll, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { sentDocument } from './inPage.ts';

const { ITEM_DIAMOND } = itemIds;

let game: Game;
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
});
afterAll(() => game.close());

test('a pack of diamonds is bought: diamonds and VIP level rise', async () => {
  const before = countOf(kept(), ITEM_DIAMOND);
  const level = kept().vip;
  await game.tap('btnRechagre');
  await game.see('campaign.PanelCoceral');
  await game.tap('viewStack/0/0/viewStack/0/0/lsRecharge/3');
  await expect.poll(() => countOf(kept(), ITEM_DIAMOND)).toBe(before + 2 * 980);
  await game.see('inventory.PanelAlertReward');
  expect(kept().vip).toBe(level + 1);
  expect(await game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  expect(game.errors).toEqual([]);
}, 120_000);
