/*
 * Prepares a newcomer's document so that one boss fight is won, then follows the result to the
 * view of the new hero.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

test('a hero whom the player never had steps out of the light when he has been won', async () => {
  game = await openGame({ query: { user: 'newcomer' } });
  await game.enter();
  const [player] = game.server.world.account('newcomer').players.values();
  // The edit is made after entering and through world.change. Only records with armors get the
  // level; the rest of the inventory stays as it is.
  game.server.world.change(player, ({ stage, inventory }) => {
    stage.stageId = 2;
    for (const record of Object.values(inventory)) if (record.armors) record.level = 15; // so that he wins for certain
  });
  await game.tap('~/main.WidgetMainBottom/tabbars/2');
  await game.see('adventure.SceneAdventure');
  await game.tap('btnBoss');
  await game.see('embattle.PanelEmbattleStage');
  await game.tap('btnFight');
  await game.see('adventure.SceneAdvBattle');
  await game.speed(10);
  await game.see('adventure.PanelAdvBattleResult');
  await expect.poll(() => game.read('tapAble')).toBe(true);
  // Back to normal speed before the hero's entrance is watched.
  await game.speed(1);
  await game.page.mouse.click(200, 690); // below what he has won
  await game.see('hero.PanelNewHero');
  expect(await game.read('lbName/text')).toBe('小乔');
  // The stars are polled because they may not all be there when the view opens.
  await expect.poll(() => game.read('gpStar/children/length')).toBe(5);
  await game.tap('btnBack');
  await game.see('adventure.SceneAdventure');
  expect(game.errors).toEqual([]);
}, 180_000);
