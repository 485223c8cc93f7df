/*
 * Claims a gift of wine at the fair, haggles over a good and buys it, then smashes an egg in
 * another activity. The page is driven by taps, and the bag and records are read from the server's
 * document, which is fetched once and stays in use. Counts are taken just before the step that
 * changes them.
 */
import { afterEach, expect, test } from 'vitest';
import { fairIds, moonEggIds, wineId } from '#content/tables/ids';
import type { EggRecord } from '#festivals/eggs/records';
import { priceAfter } from '#festivals/fair/records';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { countOf } from '#server/bag';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const FAIR = 'campaign.PanelNewYear';
const EGGS = 'campaign.PanelSmashEgg2';

test('the fair: a paper, wine for the butcher, and what he sells then; and an egg is smashed', async () => {
  const { eggs, quests, packages } = moonEggIds;
  game = await openGame({ query: { user: 'midway' }, server: { runs: [eggs, quests, packages] } });
  const { document } = game.server.world.players.get('100001') as Player;
  // The reward covers the view below, so it has to be closed before the next tap.
  const reward = async (back: string) => {
    await game.see('inventory.PanelAlertReward');
    await game.page.evaluate('director.getTopView().close()');
    await game.see(back);
  };
  await game.enter();

  await game.tap('gpTop1/__dic/ord9011');
  await game.tap('lsItem/1');
  await game.see(FAIR);
  const wine = countOf(document, wineId);
  await game.tap('viewStack/0/0/bnClaim'); // the third day gives wine
  await reward(FAIR);
  expect(countOf(document, wineId)).toBeGreaterThan(wine);

  await game.tap('tabbar/2');
  const good = table.getFromGroup('bargainActivity', fairIds.haggle, 1);
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  await game.tap('viewStack/2/0/ls/0/bnBargain');
  // The label and the diamonds paid are both held against `priceAfter`, so the price shown must be
  // the price charged.
  await expect.poll(() => game.read('viewStack/2/0/ls/0/lbPrice/text')).toBe(`${priceAfter(good, 3)[1]}`);
  await game.tap('viewStack/2/0/ls/0/bnBuy');
  await reward(FAIR);
  expect(countOf(document, itemIds.ITEM_DIAMOND)).toBe(diamonds - priceAfter(good, 3)[1]);
  await game.goHome();

  await game.page.evaluate(`kstd.dispatchEvent('openActivity', ${eggs})`);
  await game.see(EGGS);
  await game.tap('gpTouch0');
  await reward(EGGS);
  // Without a record both fields are undefined, and the comparison below fails.
  const { egg, hcnt }: EggRecord = document.activity[eggs].record ?? {};
  // One egg is smashed and no hammer is left, on the server and on the label alike.
  expect([egg?.[0], hcnt, await game.read('lbHammer/text')]).toEqual([1, 0, '剩余0']);
  expect(game.errors).toEqual([]);
}, 180_000);
