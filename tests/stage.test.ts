/*
 * Takes the player from one stage to the next and through the chest, with the server running in
 * the same process as the test. That lets the test set the stage beforehand and steer the server's
 * chance, while the page is only clicked. After each larger step the client's copy of the document
 * is compared with the server's.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { type Game, openGame } from './game.ts';
import { sentDocument } from './inPage.ts';

let game: Game;
afterEach(() => {
  // Chance is given back before the game closes, also when a test fails halfway.
  vi.restoreAllMocks();
  return game.close();
});

const places = () => game.page.evaluate<object>("kuser.remote.fetch('embattle.main_1.0')");
const stageId = () => game.page.evaluate<number>("kuser.remote.fetch('stage.stageId')");

/** The client has what the server keeps. */
async function expectSameDocument(): Promise<void> {
  // The server's state is copied once, and the client is polled until it matches, so call this
  // only when the server has finished the step. Without a player, JSON.parse throws on undefined.
  const kept = JSON.parse(JSON.stringify(game.server.world.players.get('100001')?.document));
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(kept);
}

test('the way to the next stage: boss, fight, spoils, and the chest of two hours', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const player = game.server.world.players.get('100001');
  // Written before entering, so the client receives it with its login and needs no message about
  // the change.
  if (player) player.document.stage.stageId = 41; // a fight that he wins
  await game.enter();
  await game.tap('~/main.WidgetMainBottom/tabbars/2');
  await game.see('adventure.SceneAdventure');
  await game.tap('btnBoss');
  await game.see('embattle.PanelEmbattleStage');
  await game.tap('btnEmbattle');
  await game.see('embattle.PanelEmbattle');
  const before = await places();
  await game.drag('gpPos0/0', 'gpPos4/0');
  await game.tap('bnClose');
  await game.see('embattle.PanelEmbattleStage');
  // Closing the line-up is what hands the dragged change over, so the places are polled only
  // afterwards.
  await expect.poll(places).not.toEqual(before);
  await game.tap('btnFight');
  await game.see('adventure.SceneAdvBattle');
  await game.speed(0.1); // it isn't over before all paces have been tried
  const pace = () =>
    game.page.evaluate<boolean[]>(
      "[1, 2, 4].map((n) => director.scene.baseView.widgetTimeScale['btnTimeScale' + n].visible)",
    );
  // Just one button shows at a time, the one for the current pace. Each tap moves on, from 1 to 2
  // to 4, which gives the three rows below.
  const paces = [await pace()];
  for (const button of ['btnTimeScale1', 'btnTimeScale2']) {
    await game.tap(`widgetTimeScale/${button}`);
    paces.push(await pace());
  }
  expect(paces).toEqual([
    [true, false, false],
    [false, true, false],
    [false, false, true],
  ]);
  await game.speed(10);
  await game.see('adventure.PanelAdvBattleResult');
  // The speed goes back to normal only when the result accepts taps.
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.speed(1);
  await expectSameDocument();
  await game.tap('imBg');
  await game.see('adventure.SceneAdventure');
  // Winning stage 41 moves the player to 42.
  expect(await stageId()).toBe(42);

  vi.spyOn(Math, 'random').mockReturnValue(0); // the server's: somebody is met on the way
  // The spy above must be in place before this tap, as the chest's request is where the meeting is
  // drawn.
  await game.tap('gpChest');
  await game.see('adventure.PanelAdvReward');
  await expectSameDocument();
  await game.tap('lbCloseNotice');
  await game.see('adventure.PanelAdvEvent');
  await game.tap('btnGo2');
  await game.see('mysterious.PanelMysterious');
  await game.tap('bnFail');
  await expect.poll(() => game.read('bnBuy/visible')).toBe(true);
  await game.tap('lbClose');
  await game.see('adventure.SceneAdventure');
  await expectSameDocument();
}, 180_000);
