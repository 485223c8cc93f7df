/*
 * Fights one floor of the tower, sweeps once, and then loads the page anew to see that the
 * progress is still there. The starting floor is written straight into the server's document; from
 * then on the page does the work, and `climb` asks through its connection how high he stands. Each
 * stage relies on the one before, so the order can't be changed.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const FLOOR = 30;
const document = () => game.server.world.players.get('100001')?.document;
const climb = () => game.page.evaluate<{ layers: number }>("kuser.remote.fetch('killGeneral.1')");

async function enterTower(): Promise<void> {
  await game.page.evaluate("kstd.dispatchEvent('openKillGeneral')");
  await game.see('killGeneral.PanelKillGeneralInfo');
}

test('up the tower: a fight, its spoils, the next floor, and a free sweep', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const kept = document();
  // Must stand before `enter`, so that he comes into the game with this floor. A win then takes
  // `layers` from 30 to 31.
  if (kept) kept.killGeneral = { 1: { layers: FLOOR, layersMax: FLOOR, count: 0 } }; // a fight that he wins
  await game.enter();
  await game.tap('widgetMainTower/gpBuilding13');
  await game.see('killGeneral.PanelKillGeneralInfo');
  // the mask of the tower comes before its storeys
  await game.tap('gpItem/3/bnFight');
  await game.see('embattle.PanelEmbattleKillGeneral');
  await game.tap('btnFight');
  await game.see('killGeneral.SceneKillGeneral2');
  await game.skipFight('killGeneral.PanelKillGeneralResult2');
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.tap('imBg');
  await game.see('killGeneral.PanelKillGeneralInfo');
  expect((await climb()).layers).toBe(FLOOR + 1);
  await game.tap('bnSweep');
  await game.see('inventory.PanelAlertReward');
  expect(document()?.counter.today.killGeneralSweepFree).toBe(1);
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(document())));

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await enterTower();
  // The reload has emptied the page's memory, so 31 can only come from the server.
  expect((await climb()).layers).toBe(FLOOR + 1);
  expect(game.errors).toEqual([]);
}, 180_000);
