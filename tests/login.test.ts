import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;

afterEach(async () => {
  await game.close();
  expect(game.errors).toEqual([]);
});

test('a player with a role chooses a realm, sees the loading bar and stands in the game', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.see('login.PanelLoginNotice');
  await game.tap('btnOK');
  await game.enter();
  expect(await game.read('lbName/text')).toBe('常山子龙');
});
