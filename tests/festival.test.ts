/*
 * Goes through several festivals in one session, claims or buys something on their pages, and
 * reloads to see that it was kept. `openFestival` sends the event for a hub, and `claim` taps a
 * path, closes the reward and waits until the hub is back on top. The server's bag confirms the
 * gift of tokens and the new hero. The checks after the reload depend on the claims made before
 * it.
 */
import { afterEach, expect, test } from 'vitest';
import { dragonBoatIds, midAutumnIds, moonGiftIds, newYearIds } from '#content/tables/ids';
import { guanyu } from '#content/tables/shards';
import { piecesOf, rewardsOn } from '#festivals/quests/piecing';
import { table } from '#framework/table';
import { countOf } from '#server/bag';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const FEASTS = 'gpTop1/__dic/ord9011';
const HUBS = { first: 'campaign.PanelHoliday', second: 'campaign.PanelHoliday2', third: 'campaign.PanelHoliday3' };

const openFestival = (id: number) => game.page.evaluate(`kstd.dispatchEvent('openActivity', ${id})`);

/** Taps it in the hub, and has the reward shown. Whoever has never been there steps out of his light first. */
async function claim(hub: string, path: string, isNewHero = false): Promise<void> {
  await game.tap(path);
  if (isNewHero) {
    await game.see('hero.PanelNewHero');
    await game.tap('btnBack');
  }
  await game.see('inventory.PanelAlertReward');
  await game.page.evaluate('director.getTopView().close()');
  await game.see(hub);
}

test('three festivals: lanterns lit, money shaken from a tree, a picture uncovered, heroes exchanged, goods bought', async () => {
  const { hub, exchange, tasks, discounts } = midAutumnIds;
  const others = [
    ...[dragonBoatIds.hub, dragonBoatIds.puzzle, hub, exchange, tasks, midAutumnIds.sign, discounts],
    ...[moonGiftIds.hub, moonGiftIds.packs],
  ];
  // The hubs and the activities on their pages have ids of their own, so all of them are named
  // here.
  game = await openGame({ query: { user: 'midway' }, server: { runs: others } });
  const player = game.server.world.players.get('100001') as Player;
  const { document } = player;
  await game.enter();

  const tokens = countOf(document, guanyu.shard);
  // Skips the first reward and takes the count of the second: from [[7, 1], [8, 5]] it would take
  // 5.
  const [, [, promised]] = table.getFromGroup('fixedReward', newYearIds.sign, 3).fixedReward;
  await game.tap(FEASTS);
  await game.tap('lsItem/0');
  await game.see(HUBS.third);
  await game.tap('tabBar/1');
  // This button leads on to the next page, which is why the claim below looks in page 2 without a
  // tap on a tab.
  await game.tap('viewStack/1/0/btnGo');
  await claim(HUBS.third, 'viewStack/2/0/btnClaim');
  expect(countOf(document, guanyu.shard)).toBe(tokens + promised);
  await game.tap('tabBar/3');
  await claim(HUBS.third, 'viewStack/3/0/lsItem/1/btnClaim');
  await game.goHome();

  const { puzzle } = dragonBoatIds;
  // Fills the quest behind each piece of the picture on the server, so that it can be claimed
  // without playing them.
  game.server.world.change(player, ({ questActivity = {} }) => {
    for (const id of piecesOf(rewardsOn(puzzle, 1))) questActivity[id] = [99];
  });
  await openFestival(dragonBoatIds.hub);
  await game.see(HUBS.first);
  await claim(HUBS.first, 'viewStack/0/0/widgetQuest7/widgetItem');
  await game.goHome();

  // Takes the first offer of the exchange, and from it the id of the first reward, which is the
  // hero.
  const [offer] = Object.values(table.getGroup('actExchangeHero', exchange) ?? {});
  const [[rare]] = offer.fixedReward;
  await openFestival(hub);
  await game.see(HUBS.second);
  // The hero is new to this player, so his own panel comes before the reward and has to be left
  // first.
  await claim(HUBS.second, 'viewStack/0/0/lsItem/0/btnClaim', true);
  // Exactly 1, which also shows that he was not in the bag before.
  expect(countOf(document, rare)).toBe(1);
  await game.tap('tabBar/1');
  await claim(HUBS.second, 'viewStack/1/0/lsItem/0/btnClaim');
  await game.tap('tabBar/2');
  await claim(HUBS.second, 'viewStack/2/0/lsItem/0/btnClaim');
  await game.tap('tabBar/3'); // pages are counted through all tabs, also those that are closed
  await claim(HUBS.second, 'viewStack/5/0/lsItem/0/bnBuy');
  await game.goHome();
  await openFestival(moonGiftIds.hub);
  // Two festivals use this same view with different pages: the goods are on page 3 here and on
  // page 5 in the other.
  await game.see(HUBS.second);
  await claim(HUBS.second, 'viewStack/3/0/lsItem/0/bnBuy');

  // The page forgets its state with the reload, so what it shows from here on has come from the
  // server again.
  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await openFestival(dragonBoatIds.hub);
  await game.see(HUBS.first);
  await expect.poll(() => game.read('viewStack/0/0/widgetQuest7/imClaim/visible')).toBe(true);
  await game.goHome();
  await openFestival(hub);
  await game.see(HUBS.second);
  // One exchange of two was made above, hence 1/2.
  await expect.poll(() => game.read('viewStack/0/0/lsItem/0/lbProgress/text')).toBe('1/2');
  await game.tap('tabBar/3');
  // The single purchase above has used up this offer, so its mark must be visible after the
  // reload, too.
  await expect.poll(() => game.read('viewStack/5/0/lsItem/0/imSellOut/visible')).toBe(true);
  expect(game.errors).toEqual([]);
}, 180_000);
