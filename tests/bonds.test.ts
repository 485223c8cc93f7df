/*
 * Strengthens a team by an assisting hero and by a bond, then looks at another player's team
 * through his card. Both tests share one game, opened before the first and closed after the last,
 * so the second begins wherever the first stopped. Power is read in the page, while the stored
 * choices are read from the server's document.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { type Game, openGame } from './game.ts';

const HEROES = '~/main.WidgetMainBottom/tabbars/1';

let game: Game;
beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
});
afterAll(() => game.close());

const player = (name: string) => [...game.server.world.account(name).players.values()][0].document;
const power = () => game.page.evaluate<number>('kuser.embattle.dsEmbattlePower.value');

test('somebody is called to assist, and a bond is switched on: both make the team stronger', async () => {
  await game.tap(HEROES);
  await game.see('hero2.PanelHero');
  const alone = await power();
  await game.tap('btnAssist');
  await game.see('embattle.PanelAssist');
  await game.tap('hi1');
  await game.see('embattle.PanelSelectAssist');
  await game.tap('lsCom/0/bnEmbattle');
  await game.see('embattle.PanelAssist');
  expect(Object.values(player('midway').assist.main_1)).toEqual([0, 1]);
  // Each gain is measured from the one before: alone, then with the assistant, then with the bond
  // on top.
  const assisted = await power();
  expect(assisted).toBeGreaterThan(alone);
  await game.tap('bnClose');

  await game.see('hero2.PanelHero');
  await game.tap('lsHero/1');
  await game.tap('view/0/0/btnFetter');
  await game.see('hero2.PanelHeroFetter');
  await game.tap('lsFetter/0/lsItem/0/gpContent');
  // This view goes by itself, and the panel of bonds is on top again without a tap.
  await game.glimpse('hero2.WidgetUnlock');
  expect(player('midway').fettEn[heroNamed('zhangfei')]).toEqual({ 1: true });
  expect(await power()).toBeGreaterThan(assisted);
  await game.see('hero2.PanelHeroFetter');
  expect(game.errors).toEqual([]);
});

test("another player's heroes and assists are shown from his card", async () => {
  // Closes the panels that the first test left open before the card is pushed; the id goes in
  // quotes because it is a string.
  await game.page.evaluate(
    `director.scene.closeAllPanel(), director.scene.push(new player.PanelPlayer('${player('rich').userId}'))`,
  );
  await game.see('player.PanelPlayer');
  await game.tap('bnEmbattle');
  await game.see('hero2.PanelHeroOther');
  await game.tap('lsHero/2');
  await game.tap('tabBars/1');
  await game.tap('btnAssist');
  await game.see('embattle.PanelAssist');
  expect(await game.read('blFetterNum/text')).toBe('1');
  expect(game.errors).toEqual([]);
});
