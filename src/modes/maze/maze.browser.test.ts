/*
 * Plays the maze on a fake screen with a fake server: taps go in, and the requests, the dialogs
 * and the state of the board are checked. `open` puts a run from `walk` into the player's record
 * and opens the board on it. A step mostly follows one pattern: tap, let frames pass, receive what
 * the server changes, then answer the request. Animations move on only with the frames that a test
 * grants, so the numbers of frames decide which moment is looked at.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { type Box, layOutAll } from '#engine/display/box';
import { countLive, describeLive, watchLive } from '#engine/live';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneHour, OneMinute } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { MazeCode } from './codes.ts';
import { walk } from './fakeRun.ts';
import type { IrMazeGrid } from './irMazeGrid.ts';
import { MazeManager } from './mazeManager.ts';
import { PanelMaze } from './panelMaze.ts';
import { PanelMazeBattleInfo } from './panelMazeBattleInfo.ts';
import { PanelMazeBossBox } from './panelMazeBossBox.ts';
import { PanelMazeClearing } from './panelMazeClearing.ts';
import { PanelMazeCloseAlert } from './panelMazeCloseAlert.ts';
import { type BtnMazeEntry, PanelMazeEntry } from './panelMazeEntry.ts';
import { PanelMazeSecretNotice } from './panelMazeSecretNotice.ts';
import type { MazeRun } from './records.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({ level: 42, vip: 3 }, { ...modelManagers, 'maze.MazeManager': MazeManager });
});
afterEach(() => {
  // Done here so that counting ends even when a test fails halfway.
  watchLive(false);
  screen.close();
});

/**
 * Width of the first board. `cell` reckons with it, so on the narrower second layer it holds for
 * row 1 only.
 */
const COLUMNS = 3;
const WALK = 60; // frames that a step takes at most

/**
 * `change` alters the run before the record is received and the board is built. With `lit` he has
 * been everywhere and the master is beaten.
 */
function open(change: (run: MazeRun) => void = () => {}, lit = false) {
  const run = walk(1, 1, 1, lit);
  change(run);
  kuser.remote.receive({ maze: run });
  const board = screen.push(new PanelMaze());
  // Cell (2, 1) is at 3 * 1 + 1 - 1 = 3.
  const cell = (row: number, col: number) => board.lsGrid.rendererAt(COLUMNS * (row - 1) + col - 1) as IrMazeGrid;
  const go = (row: number, col: number) => {
    screen.tap(cell(row, col));
    screen.game.frames(WALK);
  };
  const place = () => [board.row, board.col, board.moving];
  return { board, cell, go, place };
}

/**
 * The topmost view of a class. It is undefined if none is open, though the type does not say so.
 */
const last = <V extends object>(cls: new (...args: never[]) => V) =>
  [...director.scene.findViews(cls as never)].at(-1) as V;

test('slabs are turned one at a time, and he goes where their bridges meet', () => {
  const { board, cell, place } = open();
  // Two rows away, so too far; the cell after it is a neighbour, but the doors do not meet.
  screen.tap(cell(3, 1));
  screen.tap(cell(2, 1));
  expect(screen.toasts()).toEqual([`${MazeCode.TOO_FAR}`, `${MazeCode.NO_DOORS}`]);
  screen.tap(cell(2, 1).bnRotate);
  screen.tap(cell(2, 1).bnRotate);
  // Two taps on the button have led to one request, and none is left over.
  expect([screen.answer(), screen.asked]).toEqual([[route.mazeRevolve, { row: 2, col: 1 }], []]);
  // Enough for the slab to come to rest; `rotating` would hold back the next tap.
  screen.game.frames(30);
  expect([0, 1, 2, 3].map((side) => cell(2, 1).hasDoor(side))).toEqual([true, false, true, true]);
  screen.tap(cell(2, 1));
  screen.tap(cell(2, 1));
  screen.tap(cell(2, 2).bnRotate); // nothing turns while he walks
  // The record has the new place before the answer to the move comes.
  kuser.remote.receive({ 'maze.row': 2, 'maze.col': 1 });
  expect([screen.answer(), screen.asked]).toEqual([[route.mazeMove, { mid: 101, row: 2, col: 1 }], []]);
  screen.game.frames(WALK);
  expect([...place(), cell(2, 1).data.light, cell(2, 1).bnRotate.enabled]).toEqual([2, 1, false, true, false]);
  // The pedlar and the teacher; the other events of the run have no end time and are not listed.
  expect(board.acEvent.length).toBe(2);
});

/** The tutorial passes the tap on to what its finger points at, and to nothing within. */
test('in his first maze one tap below the finger turns the slab, and the next one leads him there', () => {
  const FIRST_TURN = 9;
  open();
  const follow = (step: number) => {
    const { widget = '' } = table.getFromGroup('guide', FIRST_TURN, step);
    // The event is sent straight to the target, so a part inside it gets no chance to take the
    // tap.
    const target = director.findTargetByPath(widget.split('/')) as Box;
    target.emit('pointertap', { target, stopPropagation() {} } as never);
    const [asked] = screen.answer();
    screen.game.frames(30);
    return asked;
  };
  expect([follow(1), follow(2)]).toEqual([route.mazeRevolve, route.mazeMove]);
});

/** A guard stands below him. */
function beforeGuard(run: MazeRun): void {
  Object.assign(run, { row: 2, col: 1 });
  // A half turn, which brings the guard's door to his.
  run.map[3][1].revolve = 2;
}

test('who turns back from a fight stands where he came from, in the dark that was there', () => {
  const { cell, go, place } = open(beforeGuard);
  go(3, 1);
  // The board stays locked as long as the dialog waits for his choice.
  expect(place()).toEqual([3, 1, true]);
  screen.tap(last(PanelMazeBattleInfo).bnClose);
  screen.game.frames(2 * WALK);
  // The guard's cell was never visited, so its dark returns, and the server has not been asked
  // anything.
  expect([...place(), cell(3, 1).imMask.visible, screen.asked.length]).toEqual([2, 1, false, true, 0]);
});

test('a box that stays shut sends him back, and the board is free', () => {
  // Both cells get an empty state: not turned and not visited.
  const { go, place } = open((run) =>
    Object.assign(run, { row: 3, col: 1, map: { ...run.map, 4: { 1: {} }, 3: { 1: {} } } }),
  );
  go(4, 1);
  // Refused twice: on the step itself, and again when he confirms in the dialog. Only then does he
  // go back.
  screen.answer({ code: MazeCode.BOX_LOCKED });
  screen.game.frames(WALK);
  screen.tap(last(PanelMazeBossBox).bnConfirm);
  screen.game.frames(WALK);
  screen.answer({ code: MazeCode.BOX_LOCKED });
  screen.game.frames(WALK);
  expect(place()).toEqual([3, 1, false]);
});

// Each case has the code of the answer, what the record receives before it, and the dialog
// expected at the end.
test.each([
  ['sends him back when it is refused', 1, {}, undefined],
  ['tells of the run when it opens', 0, { maze: null }, PanelMazeClearing],
  ['tells of it also when a record stays behind', 0, { maze: { time: 1 } }, PanelMazeClearing],
])('the gate %s', (_, code, change, summary) => {
  // The run is lit, so the gate counts as stairs. His own slab is turned halfway to open a bridge
  // to it.
  const { go, place } = open((run) => {
    Object.assign(run, { row: 2, col: 1 });
    run.map[2][1].revolve = 2;
  }, true);
  go(1, 1);
  screen.tap(last(PanelMazeCloseAlert).bnConfirm);
  screen.game.frames(WALK);
  // The run is changed or gone before the answer is handled, so the summary cannot count on
  // finding it in the record.
  kuser.remote.receive(change);
  screen.answer({ code });
  screen.game.frames(WALK);
  expect(!!last(PanelMazeClearing)).toBe(!!summary);
  if (!summary) expect(place()).toEqual([2, 1, false]);
});

test('the board is locked until the next layer lies there', () => {
  const { board, cell, go } = open((run) => {
    Object.assign(run, { row: 2, col: 1 });
    run.map[2][1].revolve = 2;
  }, true);
  // Without progress shownType gives the gate as a plain cell again.
  kuser.remote.receive({ 'maze.progress': {} });
  go(1, 1);
  // Layer 2 of these ids is board 104, while the old board 101 is still on the screen.
  kuser.remote.receive({ maze: { ...walk(2, 1, 2), ids: [101, 104], layer: 2 } });
  screen.answer();
  // Three moments of the change: the old board, the new one while still locked, and the new one
  // free with the black gone.
  screen.game.frames(25);
  expect([board.moving, board.id]).toEqual([true, 101]);
  screen.game.frames(40);
  expect([board.moving, board.id]).toEqual([true, 104]);
  screen.game.frames(80);
  expect([board.moving, board.id, board.coln, board.imBlack.visible]).toEqual([false, 104, 2, false]);
  expect(cell(1, 1).data.role).toBe(true);
});

test('thirty changes of layer leave nothing behind, and a board where nothing happens lays nothing out', () => {
  const { board, go } = open(undefined, true);
  // Copies keep both runs as they are; each round receives a fresh clone, so nothing changed in
  // play reaches the next round.
  const above = { ...structuredClone(walk(1, 1, 1, true)), row: 2, col: 1, progress: {} };
  above.map[2][1].revolve = 2;
  const below = { ...structuredClone(walk(2, 1, 2)), ids: [101, 104] };
  const change = () => {
    kuser.remote.receive({ maze: structuredClone(above) });
    board.showLayer();
    screen.game.frames();
    // Otherwise `answer` could meet that request and not the move.
    screen.asked = []; // the clock is compared now and then
    go(1, 1);
    kuser.remote.receive({ maze: structuredClone(below) });
    screen.answer();
    screen.game.frames(150);
    expect([board.moving, board.id]).toEqual([false, 104]);
  };
  watchLive(true);
  // Two rounds go first, so that things built once and kept are already in the count to compare
  // with.
  for (let i = 0; i < 2; i++) change();
  const before = countLive();
  for (let i = 0; i < 30; i++) change();
  // If the counts differ, the message shows the last five things still alive.
  expect(countLive(), describeLive().slice(-5).join('\n\n')).toEqual(before);
  let layouts = 0;
  // Thirty frames without any input; a single layout among them fails the test.
  for (let i = 0; i < 30; i++) {
    screen.game.frames();
    clock.advance();
    layouts += layOutAll();
  }
  expect(layouts).toBe(0);
});

test('after a lost line he stands where the server has him', () => {
  const { go, place } = open(beforeGuard);
  go(3, 1);
  const dialog = last(PanelMazeBattleInfo);
  screen.tap(dialog.btnFight);
  // The server has taken the step, but the answer is an error, so the board has to learn of it
  // from the record after the reconnection.
  kuser.remote.receive({ 'maze.map.3.1.isEnter': true, 'maze.row': 3, 'maze.col': 1 });
  screen.answer({ code: 104 });
  dispatchEvent(evtd.RECONN_SUCCESS);
  screen.game.frames(WALK);
  // He stands on the guard's cell, the board is free and the dialog is gone.
  expect([...place(), last(PanelMazeBattleInfo)]).toEqual([3, 1, false, undefined]);
});

test('the door behind which his lamp still burns says so', () => {
  Object.assign(kuser, { stageManager: { passStage1: new DataSource(60) } });
  // The run is of type 2, so only the second door shows the lamp.
  kuser.remote.receive({ maze: { ...walk(1, 1), type: 2 } });
  const doors = screen.push(new PanelMazeEntry()).gpBns.children as BtnMazeEntry[];
  expect(doors.map(({ gpExplore }) => gpExplore.visible)).toEqual([false, true, false]);
});

test('attempts are counted, and the secret maze is told of once, in the city, for as long as it is open', () => {
  const { maze } = kuser;
  kuser.remote.receive({ 'counter.today.maze': { freeTimes: 1 }, 'counter.maze': { storeTimes: 3 } });
  // One free attempt and three stored ones make four, and the red dot carries the same number.
  expect([maze.dsCount.value, kuser.redot.maze?.value]).toEqual([4, 4]);
  const run = walk(1, 1);
  kuser.remote.receive({ mazeSecret: { ...run, secretEndTime: getServerTime() + OneHour } });
  screen.game.frames(2);
  // The record alone opens the secret maze; the notice comes only after setSecretTimeout.
  expect([maze.dsMazeSecret.value, last(PanelMazeSecretNotice)]).toEqual([true, undefined]);
  maze.setSecretTimeout();
  screen.game.frames(30);
  const notice = last(PanelMazeSecretNotice);
  expect(notice.lbTime.text).toBe('01:00:00');
  notice.close();
  screen.game.frames(30);
  // The maze is still open, but its notice has been shown and does not come again.
  maze.setSecretTimeout();
  screen.game.frames(2);
  expect(last(PanelMazeSecretNotice)).toBeUndefined();
  // An end that lies a minute back closes it.
  kuser.remote.receive({ mazeSecret: { ...run, secretEndTime: getServerTime() - OneMinute } });
  maze.setSecretTimeout();
  expect(maze.dsMazeSecret.value).toBe(false);
});
