import { afterAll, beforeAll, expect, test } from 'vitest';
import { packageIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

const OFFERS = 'gpTop0/__dic/ord4';
const TABS = 'viewStack/0/0/tabBar';
const PAGES = 'viewStack/0/0/viewStack';
const [DAY, HERO] = [2, 4];
const cell = (place: number) => `${PAGES}/${DAY}/0/gpItem/${place}`;

let game: Game;
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

const openDay = async () => {
  await game.enter();
  await game.tap(OFFERS);
  await game.see('campaign.PanelCoceral');
  await game.tap(`${TABS}/${DAY}`);
};

const closeReward = async () => {
  await game.see('inventory.PanelAlertReward');
  await game.page.evaluate("director.scene.findLastViewByName('inventory.PanelAlertReward').close()");
  await game.see('campaign.PanelCoceral');
};

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
});
afterAll(() => game.close());

test('the free package of the day is taken, another one is bought, and both are gone after a reload', async () => {
  await openDay();
  await game.tap(`${cell(0)}/gpClick`);
  await closeReward();
  await expect.poll(() => game.read(`${cell(0)}/gpClaim/visible`)).toBe(true);

  const tickets = countOf(kept(), itemIds.ITEM_HERO_RECRUIT);
  await game.tap(`${cell(3)}/gpClick`);
  await game.see('campaign.PanelSpecailPackage');
  await game.tap('btnBuy');
  await closeReward();
  expect(countOf(kept(), itemIds.ITEM_HERO_RECRUIT) - tickets).toBe(2);
  expect(kept().activity[packageIds.day].record).toMatchObject({ claim: { 1: 1, 4: 1 } });

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await openDay();
  await expect.poll(() => game.read(`${cell(3)}/gpClaim/visible`)).toBe(true);
  expect(await game.read(`${cell(0)}/gpClaim/visible`)).toBe(true);
}, 120_000);

test('who has watched the hero fight is back where he can buy him', async () => {
  await game.tap(`${TABS}/${HERO}`);
  await game.tap(`${PAGES}/${HERO}/0/btnLook`);
  await game.see('campaign.SceneBattleDisplay');
  await game.speed(5);
  await game.see('campaign.PanelCoceral');
  expect(await game.read(`${PAGES}/${HERO}/0/btnBuy/visible`)).toBe(true);
  expect(game.errors).toEqual([]);
}, 120_000);
