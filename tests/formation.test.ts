/*
 * Swaps the first and last heroes of the formation by dragging, and checks the result in the
 * editor, in the server's document and after a new login. Then a reward is collected and its
 * diamonds are counted in the page.
 */
import { afterEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const FORMATION = '~/main.WidgetMainBottom/tabbars/4';
const DIAMONDS = `kuser.inventory.countItem(${itemIds.ITEM_DIAMOND})`;

/** The hero on each place of the open editor, by his item. */
const standing = () =>
  game.page.evaluate<string[]>(`[0, 1, 2, 3, 4].map((place) => {
    const { lineUp } = director.getTopView();
    return lineUp.heroes.get(place);
  })`);

test('heroes stand where the player drags them, also after the next login, and an opened feature pays him', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.tap(FORMATION);
  await game.see('embattle.PanelEmbattle');
  const [first, ...others] = await standing();
  const last = others.pop();
  await game.drag('gpPos0/0', 'gpPos4/0');
  // The pop above has left the middle three in others, so [a, b, c, d, e] becomes [e, b, c, d, a].
  const swapped = [last, ...others, first];
  await expect.poll(standing).toEqual(swapped);
  await game.tap('bnClose');
  await game.see('main.SceneMainTower');

  const { world } = game.server;
  const [{ document }] = world.account('midway').players.values();
  const { 0: team } = document.embattle.main_1;
  // The server keeps the team the other way round from the editor: the hero's item is the key and
  // his place the value.
  expect([team[`${first}`], team[`${last}`]]).toEqual([4, 0]);
  await game.page.evaluate('com.logout()');
  await game.see('login.PanelLoginNotice');
  await game.enter();
  await game.tap(FORMATION);
  await game.see('embattle.PanelEmbattle');
  expect(await standing()).toEqual(swapped);
  await game.tap('bnClose');

  const before = await game.page.evaluate<number>(DIAMONDS);
  await game.tap('wut');
  await game.see('guide.PanelUnlockReward');
  await game.tap('bnGet');
  await game.see('inventory.PanelAlertReward');
  expect(await game.page.evaluate(DIAMONDS)).toBe(before + 20);
  expect(game.errors).toEqual([]);
});
