import { afterEach, expect, test } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;
const HALL = 'corps.PanelCorpsMain';

test('he finds a guild, is a member at once, and still is after the next login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding7')");
  await game.tap('widgetMainTower/gpBuilding7');
  await game.see('corps.PanelCorpsList');
  await game.tap('~/corps.PanelCorpsList/bnJoin');
  await game.see(HALL);
  expect(kept().corps?.corpId).toBe('11');
  await expect.poll(() => game.read('lbName/text')).toBe('桃园义社');
  expect(await game.read('lbMember/text')).toBe('15/36');

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  expect(await game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  expect(game.errors).toEqual([]);
}, 120_000);
