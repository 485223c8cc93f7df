/*
 * Plays through the shop, a recharge and the daily claims in one browser game, opened once before
 * the tests and closed once after them. Each test taps its way through the page and then reads the
 * player's document on the server to see what came of it. The order matters: the recharge starts
 * in the city where the shop test ends, and the last test claims a task that shopping has
 * fulfilled. Each ends by waiting until the page's copy of the document equals the server's, and
 * by checking that no errors were collected.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

const { ITEM_DIAMOND } = itemIds;

let game: Game;
/**
 * Looked up anew on each call, so a caller gets the present state. The cast hides a missing
 * player; reading a field then throws.
 */
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
});
afterAll(() => game.close());

const market = async () => {
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding6')");
  await game.tap('widgetMainTower/gpBuilding6');
  await game.see('store.PanelStore');
};

test('three of one good and the free one are bought, then new goods come, and all of it lasts', async () => {
  await market();
  const goods = () => kept().shop?.newacerShop.goods ?? [];
  // The purchase below takes three pieces, so a good with fewer will not do. With none, the index
  // is -1 and buy fails at once on the missing entry.
  const place = goods().findIndex(({ count }) => count >= 3);
  const buy = async (index: number, more: number) => {
    const { count } = goods()[index];
    // Goods lie in rows of four: index 6 is row 1, place 2, hence lsItem/1/ls/2.
    await game.tap(`lsItem/${Math.floor(index / 4)}/ls/${index % 4}`);
    await game.see('store.PanelMaterialShopItemInfo2');
    for (let i = 0; i < more; i++) await game.tap('bnAdd');
    await game.tap('bnBuy');
    // One piece is chosen from the start, and each tap on bnAdd adds one: with 3 in stock and more
    // = 2, the count ends at 0.
    await expect.poll(() => goods()[index].count).toBe(count - 1 - more);
    await game.see('inventory.PanelAlertReward');
    await game.page.evaluate("director.scene.findLastViewByName('inventory.PanelAlertReward').close()");
    await game.see('store.PanelStore');
  };
  await buy(place, 2);
  await buy(0, 0);
  expect(await game.read('lsItem/0/ls/0/imSoldOut/visible')).toBe(true);

  // Kept as text, which cannot change along with the document.
  const before = JSON.stringify(goods());
  await game.tap('bnRefresh');
  await game.see('store.PanelShopRefresh');
  await game.tap('bnOk');
  await expect.poll(() => JSON.stringify(goods())).not.toBe(before);
  await game.see('store.PanelStore');
  const times = await game.read('bnRefresh/text');

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await market();
  // The free good stays sold out through both the refresh and the reload.
  expect(await game.read('lsItem/0/ls/0/imSoldOut/visible')).toBe(true);
  expect(await game.read('bnRefresh/text')).toBe(times);
  // The JSON round trip brings the server's document into the plain form that the page can have
  // received. It is taken once, while the page's side is polled until it has caught up.
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  await game.tap('btnBack');
  await game.see('main.SceneMainTower');
  expect(game.errors).toEqual([]);
}, 120_000);

test('a pack of diamonds is bought: diamonds and VIP level rise', async () => {
  const before = countOf(kept(), ITEM_DIAMOND);
  const level = kept().vip;
  await game.tap('btnRechagre');
  await game.see('campaign.PanelCoceral');
  await game.tap('viewStack/0/0/viewStack/0/0/lsRecharge/3');
  await expect.poll(() => countOf(kept(), ITEM_DIAMOND)).toBe(before + 2 * 980);
  await game.see('inventory.PanelAlertReward');
  expect(kept().vip).toBe(level + 1);
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  expect(game.errors).toEqual([]);
}, 120_000);

const closeReward = async () => {
  await game.see('inventory.PanelAlertReward');
  await game.page.evaluate("director.scene.findLastViewByName('inventory.PanelAlertReward').close()");
};
/** What he has done meanwhile. */
const does = (edit: (document: PlayerDocument) => void) => {
  // The edit goes through world.change, as in play; without a player nothing happens.
  const player = game.server.world.players.get('100001');
  if (player) game.server.world.change(player, edit);
};

test('the day’s gift, tasks with their chest, and the quest at hand are claimed; the next quest takes its place', async () => {
  await game.goHome();
  await game.tap('gpTop1/__dic/ord4');
  await game.see('campaign.PanelWelfare');
  // The count of days already claimed is also the zero-based place of the next one: after 3 days
  // it is lsSign/3.
  await game.tap(`viewStack/0/0/lsSign/${kept().basicSignData?.count}`);
  await closeReward();
  await game.goHome();

  does((document) => Object.assign(document.questRoutine ?? {}, { 2: [3] }));
  await game.tap('~/main.SceneMainTower/gpTopLeft/0');
  await game.see('routine.PanelRoutine');
  // he has shopped, too
  for (const id of [2, 8, 10]) {
    // Each claim is made at the top of the list, so the wait for [-1] has to come before the next
    // tap.
    await game.tap('lsRoutine/0/bnClaim');
    await expect.poll(() => game.page.evaluate(`kuser.remote.fetch('questRoutine.${id}')`)).toEqual([-1]);
  }
  await game.tap('gpBox1');
  await closeReward();
  expect(kept().aquest?.[1]).toEqual([-1]);
  await game.tap('bnClose');
  await game.see('main.SceneMainTower');

  const [id] = Object.keys(kept().questTarget ?? {});
  const quest = () => game.read('widgetQuest/wishId');
  does((document) => Object.assign(document.questTarget ?? {}, { [id]: [60] }));
  await game.tap('widgetQuest/gp_content');
  await closeReward();
  // Object keys are strings, hence Number: '7' gives 8, where '7' + 1 would give '71'.
  await expect.poll(quest).toBe(Number(id) + 1);
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  expect(game.errors).toEqual([]);
}, 120_000);
