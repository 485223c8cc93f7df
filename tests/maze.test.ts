/*
 * Walks one small maze from its entry to the way out, checking the moves against the server's
 * document. The helpers share the game that the test opens, and each ends with a wait, so that the
 * next move starts only when the last one has arrived. Turning comes before stepping, since a cell
 * has to be rotated before he can go there. A reload in the middle shows that the place is kept.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';
import { closeOther, fewFrames, isOpen, sentDocument } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const BOARD = 'maze.PanelMaze';
const COLUMNS = 3;
/**
 * Rows and columns count from 1, the grid from 0: row 4, column 3 is 3 * 3 + 3 - 1 = 11.
 */
const cell = (row: number, col: number) => `lsGrid/${COLUMNS * (row - 1) + col - 1}`;

const document = () => game.server.world.players.get('100001')?.document;
/**
 * Without a maze both parts are undefined, so a poll on it goes on waiting instead of throwing.
 */
const place = () => [document()?.maze?.row, document()?.maze?.col];
const isFree = () =>
  game.page.evaluate("director.getTopViewName() === 'maze.PanelMaze' && !director.getTopView().moving");

/** Closes what he has found, until he can go on. */
async function goOn(): Promise<void> {
  await expect
    .poll(async () => {
      const wasFree = await isFree();
      await game.page.evaluate(fewFrames); // what he has found opens with the next one
      // Being free once is not enough: a find may open a few frames later, so the board must be
      // free both before and after them.
      if (wasFree && (await isFree())) return true;
      await game.page.evaluate(closeOther, [BOARD]);
      return false;
    })
    .toBe(true);
}

async function turn(row: number, col: number, times: number): Promise<void> {
  for (let i = 1; i <= times; i++) {
    // A cell that was never turned may have no revolve yet and counts as 0.
    const before = document()?.maze?.map[row]?.[col]?.revolve ?? 0;
    await game.tap(`${cell(row, col)}/bnRotate`);
    await expect.poll(() => document()?.maze?.map[row]?.[col]?.revolve).toBe(before + 1);
    await expect.poll(() => game.read(`${cell(row, col)}/rotating`)).toBe(false); // nobody steps on it before
  }
}

async function stepTo(row: number, col: number): Promise<void> {
  await game.tap(cell(row, col));
  await expect.poll(place).toEqual([row, col]);
  await goOn();
}

/** His slab has four cells. */
async function backToMaster(row: number, col: number): Promise<void> {
  await game.tap(cell(row, col));
  // Whichever cell of the slab is tapped, his place becomes row 4, column 3; tapping row 3, column
  // 2 leads there too.
  await expect.poll(place).toEqual([4, 3]);
  await goOn();
}

async function fight(row: number, col: number): Promise<void> {
  await game.tap(cell(row, col));
  await game.see('maze.PanelMazeBattleInfo');
  await game.tap('btnFight');
  await game.see('battle.SceneMazeBattle');
  await game.skipFight('battle.PanelBattleResult');
  // The result view ignores the closing tap until tapAble is set.
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.tap('imBg');
  await game.see(BOARD);
}

test('through a small maze: turns, fights, boxes, the secret behind its master, and the way out', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.tap('widgetMainTower/gpBuilding8');
  await game.see('maze.PanelMazeEntry');
  await game.tap('gpBns/0');
  await game.tap('~/maze.PanelMazePreview/bnOpen');
  await game.see(BOARD);
  await turn(2, 1, 1);
  await stepTo(2, 1);
  await turn(3, 1, 2);
  await fight(3, 1);
  // Winning puts him on the cell of the fight, with no further step.
  expect(place()).toEqual([3, 1]);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  // The event opens the board directly, without the building and the entry panel.
  await game.page.evaluate("kstd.dispatchEvent('openMazeIn')");
  await game.see(BOARD);
  expect([await game.read('row'), await game.read('col')]).toEqual([3, 1]);

  await fight(3, 2);
  expect(document()?.maze?.progress[5]).toBe(1);
  await game.tap(`${cell(4, 3)}/gpBoss/0`);
  await expect.poll(() => game.read('secret')).toBe(true);
  await game.tap('bnBack');
  await expect.poll(() => game.read('secret')).toBe(false);

  await turn(4, 1, 1);
  await stepTo(4, 1); // the master's box
  await backToMaster(4, 2);
  await turn(2, 2, 1);
  await stepTo(2, 2); // whoever waits there
  await backToMaster(3, 2);
  await stepTo(3, 1);
  await stepTo(2, 1);
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(document())));
  await game.tap(cell(1, 1));
  await game.tap('~/maze.PanelMazeCloseAlert/bnConfirm');
  await game.see('maze.PanelMazeClearing');
  await game.tap('bnClose');
  await game.see('maze.PanelMazeEntry');
  // On leaving, the maze is gone from the document and only the passed stage remains.
  expect([document()?.maze, document()?.mazePassStage]).toEqual([undefined, { 1: { 1: 1 } }]);
  expect(game.errors).toEqual([]);
}, 240_000);
