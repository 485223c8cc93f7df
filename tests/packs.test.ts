/*
 * Buys from the offers panel in three ways: packages of the day, a package he puts together
 * himself, and a look at a hero who is for sale. All tests share one game and one player, and they
 * depend on their order, since the last begins in the panel where the second ends. What was bought
 * is checked in the bag and in the activity's record on the server, and after a reload in the
 * page.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import { choiceIds, packageIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

const OFFERS = 'gpTop0/__dic/ord4';
const TABS = 'viewStack/0/0/tabBar';
const PAGES = 'viewStack/0/0/viewStack';
/**
 * Each number picks both the tab and the page that belongs to it.
 */
const [DAY, HERO] = [2, 4];
/** The page of the second week's deals. */
const DEALS = 9004;
/**
 * Places count from 0, so cell(3) is the fourth package.
 */
const cell = (place: number) => `${PAGES}/${DAY}/0/gpItem/${place}`;

let game: Game;
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

/**
 * Starts with the login, so it serves for the first visit as well as after a reload.
 */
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
  // Both the page of deals and the package of his choice have to be running, or the second test
  // finds nothing to open.
  game = await openGame({ query: { user: 'midway' }, server: { runs: [DEALS, choiceIds.chosen] } });
});
afterAll(() => game.close());

test('the free package of the day is taken, another one is bought, and both are gone after a reload', async () => {
  await openDay();
  await game.tap(`${cell(0)}/gpClick`);
  await closeReward();
  await expect.poll(() => game.read(`${cell(0)}/gpClaim/visible`)).toBe(true);

  // Counted after the free package, so that only the bought one shows in the difference.
  const tickets = countOf(kept(), itemIds.ITEM_HERO_RECRUIT);
  await game.tap(`${cell(3)}/gpClick`);
  await game.see('campaign.PanelSpecailPackage');
  await game.tap('btnBuy');
  await closeReward();
  expect(countOf(kept(), itemIds.ITEM_HERO_RECRUIT) - tickets).toBe(2);
  // The record counts packages from 1: places 0 and 3 on the page are claims 1 and 4 here.
  expect(kept().activity[packageIds.day].record).toMatchObject({ claim: { 1: 1, 4: 1 } });

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await openDay();
  await expect.poll(() => game.read(`${cell(3)}/gpClaim/visible`)).toBe(true);
  expect(await game.read(`${cell(0)}/gpClaim/visible`)).toBe(true);
}, 120_000);

test('a package that he puts together brings just that, and his choice is still there after a reload', async () => {
  const openPackages = async () => {
    await game.tap(`gpTop0/__dic/ord${DEALS}`);
    await game.tap('lsItem/1');
    await game.see('campaign.PanelChooseGift');
  };
  await game.goHome();
  await openPackages();
  await game.tap('ls/1/wgtLeft');
  await game.see('campaign.PanelChooseGiftChoose');
  // One thing is taken from the first list and three from the second, deliberately out of order,
  // so that the order of the taps can be told from a sorted one.
  for (const part of ['ls1/1', 'lsn/1', 'lsn/0', 'lsn/2', 'bnClose']) {
    await game.tap(`~/campaign.PanelChooseGiftChoose/${part}`);
  }
  // The first offer is skipped; the second is the one at place 1 in the list, and claim 2 in the
  // record.
  const [, { reward = [], selectReward = [] }] = offersOf(choiceIds.chosen);
  // Follows the taps above: ls1/1 is reward[1], and lsn/1, 0, 2 are the same indices in
  // selectReward.
  const chosen = [reward[1], selectReward[1], selectReward[0], selectReward[2]];
  const held = () => chosen.map(([id]) => countOf(kept(), id));
  const before = held();
  await game.tap('~/campaign.PanelChooseGift/ls/1/bnBuy');
  await game.see('inventory.PanelAlertReward');
  // Each thing must have grown by just its own count: 5 before and 8 now for a count of 3. This
  // needs four different ids.
  expect(held().map((count, i) => count - before[i])).toEqual(chosen.map(([, count]) => count));
  expect(kept().activity[choiceIds.chosen].record).toMatchObject({ claim: { 2: 1 } } satisfies OfferRecord);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await openPackages();
  // The choice comes back in the order in which he tapped, not sorted.
  expect(await game.page.evaluate("director.findTargetByPath(['ls', '1', 'selectIdxsRight'])")).toEqual([1, 0, 2]);
  // Leads back to the offers panel, where the next test goes on without opening it.
  await game.goHome();
  await game.tap(OFFERS);
  await game.see('campaign.PanelCoceral');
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
