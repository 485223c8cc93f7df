/*
 * Builds ready-made situations of the maze, so that its panels can be seen without playing up to
 * them. Where a sample needs player state, it lays it down first, through `walk` or
 * `kuser.remote.apply`, and then builds the panel, since panels read that state as they are built
 * or created. Some samples change the scene themselves and return nothing, while others hand the
 * panel back to the caller.
 */
import { simulated } from '#battle/fakeSimulation';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import type { Board } from './cellView.ts';
import { PEDLAR, TEACHER, walk } from './fakeRun.ts';
import { anchorOf, cellsOf, isAdjacent } from './geometry.ts';
import { PanelMaze } from './panelMaze.ts';
import { PanelMazeBattleInfo } from './panelMazeBattleInfo.ts';
import { PanelMazeBossBox } from './panelMazeBossBox.ts';
import { PanelMazeBossBox2 } from './panelMazeBossBox2.ts';
import { PanelMazeBuff } from './panelMazeBuff.ts';
import { PanelMazeClearing } from './panelMazeClearing.ts';
import { PanelMazeCloseAlert } from './panelMazeCloseAlert.ts';
import { PanelMazeEntry } from './panelMazeEntry.ts';
import { PanelMazeMentor } from './panelMazeMentor.ts';
import { PanelMazePreview } from './panelMazePreview.ts';
import { PanelMazeSecretNotice } from './panelMazeSecretNotice.ts';
import { PanelMazeShop } from './panelMazeShop.ts';
import { SECRET_BOARD } from './records.ts';
import { Cell, type SecretBoxArgs } from './rows.ts';
import { SceneMazeBattle } from './sceneMazeBattle.ts';

const HERE = { showEvent: () => {} } as unknown as Board;

const show = (panel: PanelMaze) => {
  director.changeScene(panel, true);
};
/**
 * Returns a function, so that loading the module changes nothing: `walk` lays the run when the
 * sample is called, before `PanelMaze` reads it in `onCreate`.
 */
const board =
  (...where: Parameters<typeof walk>) =>
  () => {
    walk(...where);
    show(new PanelMaze());
  };
export const mazeOfTwoColumns = board(2, 1, 2);
export const mazeOfThree = board(1, 1);
export const mazeOfFour = board(1, 3);
export const mazeLit = board(1, 3, 1, true);
export const mazeStairs = board(2, 3);
export const mazeHigh = board(3, 1, 3);
export const mazeSecret = () => show(new PanelMaze(true));

/** From the gate to the master's slab, and off it and on again on all sides: `npm run film mazeWalk 1000 60 150`. */
const WAY = [4, 5, 9, 6, 9, 11, 9, 15, 9, 18, 9, 17, 9, 12, 9, 8, 9, 5];
export const mazeWalk = () => {
  walk(1, 3, 1, true);
  const panel = new PanelMaze();
  // Takes the head of the list as the next cell and calls itself from the animation's callback, so
  // that legs never overlap: `go(0, WAY)` walks to 4 and then calls `go(4, [5, 9, ...])`. An empty
  // rest ends the walk.
  const go = (from: number, [next, ...rest]: number[]): void => {
    const cells = panel.acGrid.items;
    const [at, to] = [anchorOf(cells, cells[from]), anchorOf(cells, cells[next])];
    const step = isAdjacent(cells, at, to);
    // Cells that do not touch give no step, and the walk then stops here, as nothing but the
    // callback carries it on.
    if (step) panel.playMoveAnim({ from: at, to, step }, () => rest.length && go(next, rest));
  };
  // `go` reads `acGrid.items`, which stays empty until the panel's `onCreate` has run.
  panel.addInvokeDisplay(() => {
    panel.setTimeout(() => go(0, WAY), null, 1000);
  });
  show(panel);
};

export const mazeDoors = () => new PanelMazeEntry();
export const mazeStages = () => {
  walk(3, 2);
  return new PanelMazePreview(table.get('maze', 3));
};
export const mazeStagesPassed = () => {
  kuser.remote.apply({ maze: null });
  return new PanelMazePreview(table.get('maze', 1));
};
export const mazeLeave = () => new PanelMazeCloseAlert();

export const mazeFight = () => {
  walk(3, 1, 3);
  return new PanelMazeBattleInfo(3, 3, 0);
};
export const mazeBox = () => {
  const { map } = walk(1, 2);
  const cell = cellsOf(102).find(({ args }) => args);
  return (
    cell &&
    new PanelMazeBossBox(
      cell,
      Object.entries(map[5][1].resources ?? {}).map(([k, v]) => [Number(k), v]),
    )
  );
};
const secretBox = (place: number) => cellsOf(SECRET_BOARD).filter(({ type }) => type === Cell.SECRET_BOX)[place];
export const mazeSecretBox = () => {
  const cell = secretBox(5);
  const [, reward, ...price] = cell.args as SecretBoxArgs;
  // The box wants one more than the player's own `vip`, 3 for a player with 2. Spreading makes a
  // new cell, so the table's row keeps its args.
  return new PanelMazeBossBox({ ...cell, args: [kuser.remote.fetch('vip', 0) + 1, reward, ...price] }, reward, true);
};
/** Of the Korean edition. */
export const mazePaidBox = () => {
  const cell = secretBox(3);
  const [vip, reward, , diamonds] = cell.args as SecretBoxArgs;
  // The third argument is set to 1 because a truthy one is what makes `PanelMaze.openBox` choose
  // this dialog.
  return new PanelMazeBossBox2({ ...cell, args: [vip, reward, 1, diamonds] });
};
export const mazeBlessing = () => new PanelMazeBuff({ ...table.get('mazeEvent', 4), job: 6, defUp: 0.3 });

export const mazeShop = () => {
  walk(1, 1);
  return new PanelMazeShop(PEDLAR, HERE);
};
const teacher = (done: number) => () => {
  walk(1, 1);
  kuser.remote.apply({ 'questMaze.11': [done] });
  return new PanelMazeMentor(TEACHER, HERE);
};
export const mazeMentor = teacher(1);
export const mazeMentorPays = teacher(2);

export const mazeNotes = () => {
  // `progress` is laid over a copy, so the run that `walk` made keeps its own.
  const run = walk(2, 1);
  return new PanelMazeClearing({ ...run, progress: { 3: 2, 4: 2, 5: 1, 6: 1, 7: 2, 9: 3 } });
};
export const mazeNotesPerfect = () =>
  new PanelMazeClearing({ ...walk(2, 1), progress: { 3: 2, 4: 2, 5: 1, 6: 2, 7: 2, 8: 2, 9: 3 } });
export const mazeSecretDoor = () => {
  // `MazeManager` watches this path, so applying it can also open the secret door there and start
  // its timer.
  kuser.remote.apply({ 'mazeSecret.secretEndTime': getServerTime() + OneHour });
  return new PanelMazeSecretNotice();
};

export const mazeBattle = () => {
  const { bossArmy: armyId } = table.getFromGroup('mazeLayer', 1, 3)[1];
  const enemy = { icon: 'head-zhugeliang_png', name: pub.language === 'en' ? 'Zhuge Liang' : '诸葛亮', lv: 32, armyId };
  // The simulated fight takes the place of the reply that `PanelMazeBattleInfo.fight` decodes, and
  // the empty list that of its rewards.
  director.changeScene(new SceneMazeBattle(simulated([1], [armyId]), enemy, []), true);
};

Object.assign(mazeBattle, { seenAfter: 5000 });
// A sample that is missing from these lists carries no `seenAfter`, so a new one has to be added
// by hand.
for (const sample of [
  ...[mazeHigh, mazeOfTwoColumns, mazeOfThree, mazeOfFour, mazeLit, mazeStairs, mazeSecret, mazeDoors, mazeStages],
  ...[mazeStagesPassed, mazeNotes, mazeNotesPerfect, mazeFight, mazeSecretDoor],
]) {
  Object.assign(sample, { seenAfter: 2500 });
}
