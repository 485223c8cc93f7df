/*
 * Fights in a dungeon, claims its chest and sweeps it twice, then reloads the page to see that the
 * attempts stay used. Taps drive the page, while the server's document shows what was recorded.
 * The order matters, since the attempts add up over the whole test.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const GRADES = '~/dungeon.PanelDifficulty/lsDifficulty';

/**
 * Has to begin in the city; each panel is awaited before the next tap goes into it.
 */
async function openGrades(): Promise<void> {
  await game.tap('gpBottomRight/__dic/ord1');
  await game.see('playWay.PanelPlayWay');
  await game.tap('lsEntry/0');
  await game.see('dungeon.PanelDungeon');
  await game.tap('lsDungeon/0');
  await game.see('dungeon.PanelDifficulty');
}

test('a fight in a lantern and back, the chest, and a sweep with a bought attempt', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const { document } = game.server.world.players.get('100001') ?? {};
  if (document) document.dailyDungeon[1].recordData[4] = { progress: 0 }; // a fight that he wins
  await game.enter();
  await openGrades();
  // The list counts from 0 and the records from 1, so row 3 is `recordData[4]`.
  await game.tap(`${GRADES}/3/bnFight`);
  await game.see('dungeon.SceneDungeon');
  await game.speed(10);
  await game.see('battle.PanelBattleResult');
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.speed(1);
  await game.agree();
  await game.tap('imBg');
  await game.see('dungeon.PanelDifficulty');
  expect(await game.read('typeId')).toBe(1);

  await game.tap(`${GRADES}/3/gpChest`);
  await expect.poll(() => document?.dailyDungeon[1].recordData[4].isFirstClaim).toBe(true);
  // The first tap sweeps from the list, the second from the panel that it opened. With the fight
  // that makes 3 attempts, 2 given and 1 bought, which is why 0/2 is left.
  for (const path of [`${GRADES}/3/bnSweep`, '~/dungeon.PanelSweep/bnSweep']) {
    await game.tap(path);
    await game.see('dungeon.PanelSweep');
  }
  await expect.poll(() => document?.dailyDungeon[1]).toMatchObject({ count: 3, buyCount: 1 });
  await game.agree();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.agree();
  await openGrades();
  expect(await game.read('lbCount/text')).toBe('0/2');
  expect(game.errors).toEqual([]);
}, 180_000);
