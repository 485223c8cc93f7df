import { afterEach, expect, test } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

const patiently = { timeout: 20_000 };

let game: Game;
afterEach(() => game.close());

const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

test('among people: the player bows to whoever leads a board, and all of it stands after the next login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();

  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding1')");
  await game.tap('widgetMainTower/gpBuilding1');
  const page = '~/rank.PanelRank/viewStack/0/0';
  const honours = () => game.read(`${page}/lbWorship/text`);
  await expect.poll(honours, patiently).toBe('0');
  await game.tap(`${page}/bnWorship`);
  await game.tap('~/rank.PanelRankWorship/bnWorship');
  await expect.poll(honours, patiently).toBe('1');
  expect(kept().worship).toEqual({ level: true });
  await game.goHome();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  expect(await game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  expect(game.errors).toEqual([]);
}, 180_000);
