/*
 * Moves a new player around the city by mouse and raises his level on the server to see a building
 * open. Taps on locked buildings are answered by a toast with the level they need. The hint about
 * the next building is read before and after the rise, and the building that it named first is
 * then visited.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;

afterEach(() => game.close());

const TOWER = 'widgetMainTower';

/** Pulls the city to the right until the building is in sight. */
async function dragTo(building: string): Promise<void> {
  const { mouse } = game.page;
  const isSeen = () => game.page.evaluate(`director.getTransformedBounds(director.getTopView().${building}).x > 100`);
  // Each pull moves 280 pixels, from 60 to 340. After nine it gives up without an error, and the
  // tap that follows would have to show the failure.
  for (let i = 0; i < 9 && !(await isSeen()); i++) {
    await mouse.move(60, 160);
    await mouse.down();
    await mouse.move(340, 160, { steps: 5 });
    await game.page.waitForTimeout(120); // at rest, or the city flies on
    await mouse.up();
  }
}

test('the player drags the city, hears when buildings open, and visits the one that the next level opens', async () => {
  game = await openGame({ query: { user: 'newcomer' } });
  await game.enter();
  await dragTo('gpBuilding1');
  await game.speed(0.1); // a toast goes soon
  await game.tap(`${TOWER}/gpBuilding1`);
  await expect.poll(() => game.read('~/kui.WidgetToast/lbText/text')).toBe('[帅府]16级开放');
  await game.page.evaluate(`director.scene.baseView.onFixScroller('gpBuilding6')`);
  await game.tap(`${TOWER}/gpBuilding6`);
  await expect.poll(() => game.read('~/kui.WidgetToast/lbText/text')).toBe('[集市]10级开放');
  await game.speed(3);
  expect(await game.read('wut/lb_title/text')).toBe('驿站');

  const { world } = game.server;
  const [player] = world.account('newcomer').players.values();
  // The page is told of the new level without any tap: the animation and the unlocking view below
  // come by themselves, in this order.
  world.change(player, (document) => {
    document.level = 5;
  });
  await game.glimpse('LevelUpAnim');
  await game.glimpse('main.PanelUnlock');
  await game.see('main.SceneMainTower');
  expect(await game.read('wut/lb_title/text')).toBe('观星台');
  await game.page.evaluate(`director.scene.baseView.onFixScroller('gpBuilding10')`);
  await game.tap(`${TOWER}/gpBuilding10`);
  // The building named by the first hint is open now, so the tap brings its panel instead of a
  // toast.
  await game.see('com.PanelMail');
  expect(game.errors).toEqual([]);
});
