/*
 * Wins one battle in each of two campaign modes and checks that progress moves on by one stage.
 * The player's records are written into the server's document before he enters, so the starting
 * point is known. Both modes are reached through the same list of entries and share the helper
 * that fights.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

/**
 * Positions in the list of entries, counted from 0.
 */
const [RIVER, ABYSS] = [1, 4];
const document = () => game.server.world.players.get('100001')?.document;

async function enterMode(banner: number): Promise<void> {
  await game.page.evaluate("kstd.dispatchEvent('openPlayWay', 1)");
  await game.see('playWay.PanelPlayWay');
  await game.tap(`lsEntry/${banner}`);
}

/**
 * Expects a view with btnFight on top, and returns with the result still open but ready for taps;
 * the caller leaves it in its own way.
 */
async function fight(scene: string, result: string): Promise<void> {
  await game.tap('btnFight');
  await game.see(scene);
  await game.skipFight(result);
  await expect.poll(() => game.read('tapAble')).toBe(true);
}

test('a battle of the campaign brings three stars and leads to the next one, a stage of the abyss one down', async () => {
  game = await openGame({ query: { user: 'midway' } });
  // fights that he wins, whoever is lucky
  Object.assign(document() ?? {}, { historyDungeon: { 1: [3], 2: [3] }, abyssDungeon: { 1: { stage: 0 } } });
  await game.enter();
  await enterMode(RIVER);
  await game.see('hdun.PanelHistoryDungeon');
  // Two stages with three stars each make 3 + 3 = 6, and the third is next; the win below makes it
  // 9.
  expect([await game.read('lbStars/text'), await game.read('lbStageNum/text')]).toEqual(['6', '3']);
  await game.tap('btnFight');
  await game.see('embattle.PanelEmbattleHistoryDungeon');
  await fight('hdun.SceneHdunBattle', 'hdun.PanelHdunResult');
  await game.tap('btnNext');
  await game.see('hdun.PanelHistoryDungeon');
  await expect.poll(() => game.read('lbStageNum/text')).toBe('4');
  expect([await game.read('lbStars/text'), document()?.historyDungeon?.[3]]).toEqual(['9', [3]]);

  await game.goHome();
  await enterMode(ABYSS);
  await game.see('abyssDungeon.PanelAbyssDungeon');
  await game.tap('lsStage/0/bnFight');
  await game.see('embattle.PanelEmbattleStage');
  await fight('abyssDungeon.SceneAbyssDungeonBattle', 'battle.PanelBattleResult');
  await game.tap('imBg');
  await game.see('abyssDungeon.PanelAbyssDungeon');
  // The stored stage began at 0, and after one win the row shows 2.
  await expect.poll(() => game.read('lsStage/0/lbStage/text')).toBe('第2关');
  await game.agree();
  expect(game.errors).toEqual([]);
}, 180_000);
