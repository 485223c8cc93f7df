/*
 * Plays the war map on a fake screen and checks what is drawn, asked and registered. Requests
 * gather in `screen.asked` until a test answers them, so each test decides when a reply comes, or
 * whether it comes at all. The usual path is `open`: the war begins, the panel becomes the scene,
 * the game settles and `tellMap` answers with a map. Tests about waiting or leaving take these
 * steps one by one, since they need to act between them. The screen is made anew for each test and
 * closed after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { Box } from '#engine/display/box';
import { countLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { type BattlefieldAct, getAct } from './battlefieldAct.ts';
import { PanelBattlefieldFinish } from './ends.ts';
import { beginWar, warId, warMap } from './fakeWar.ts';
import { HoverBattlefieldAction } from './hoverBattlefieldAction.ts';
import { PanelBattlefield } from './panelBattlefield.ts';
import { CAMP, type MapReply } from './records.ts';
import { IrBattlefieldBgGrid } from './tiles.ts';

let screen: FakeScreen;
beforeEach(async () => {
  nameClass('main.SceneMainTower', FakeBase);
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open(document, { ...modelManagers, 'campaign.ActivityMan': ActivityMan });
  // What the opening of the screen asked is dropped, so that the tests count only the requests of
  // the war.
  screen.asked = [];
});
afterEach(() => {
  // The test of fifty visits turns the watch on; turning it off here works even when that test
  // fails halfway.
  watchLive(false);
  screen.close();
});

/** Answers the map, the log and whatever else was asked meanwhile. */
function tellMap(reply: MapReply): void {
  // The queue is emptied before the first answer, so a request that an answer sets off stays in it
  // for the test to see.
  for (const [, payload, answer] of screen.asked.splice(0)) {
    const { args } = payload as { args?: { act?: string } };
    // Only the map's question gets the reply; the others hear a bare code 0, as spreading false
    // adds nothing.
    answer({ code: 0, ...(args?.act === 'warQueryMap' && { ...reply }) });
  }
  screen.game.settle();
}

function open(camp: number = CAMP.BLUE, reply = warMap(camp)): PanelBattlefield {
  beginWar();
  const view = new PanelBattlefield(warId);
  director.changeScene(view, true);
  screen.game.settle();
  tellMap(reply);
  return view;
}

test('a pushed tile is drawn anew with its neighbours, and no others', () => {
  const view = open();
  screen.game.frames(3);
  // The spy comes after the first frames, so the drawing of the whole map is not counted.
  const draw = vi.spyOn(IrBattlefieldBgGrid.prototype, 'dataChanged');
  view.updateMapData({ camp: CAMP.BLUE }, 6, 4);
  screen.game.frames(3);
  // Five are the tile and its four neighbours. The tile of the second push lies at the edge of the
  // map and has one neighbour fewer, hence four.
  expect(draw).toHaveBeenCalledTimes(5);
  draw.mockClear();
  view.updateMapData({ camp: CAMP.BLUE }, 6, 1);
  screen.game.frames(3);
  expect(draw).toHaveBeenCalledTimes(4);
});

test('red players see the map turned, once', () => {
  const view = open(CAMP.RED);
  const places = () => [0, 87].map((i) => (view.lsBuilding.items[i] as { row: number; col: number }).row);
  // For red the first item stands in row 13 and the last in row 1. A second reply must leave it
  // so: if the turning were applied to what is already turned, the order would flip back.
  expect(places()).toEqual([13, 1]);
  view.requestMap();
  tellMap(warMap(CAMP.RED));
  expect(places()).toEqual([13, 1]);
  expect(view.lbRedScore.text).toContain(`${view.myScore}`);
});

test('whoever waits behind the mask for the begin is let in as it comes', () => {
  // With -1 the war is still to begin, so a tick leaves the mask up and asks nothing. Once it
  // begins, the next tick sends two requests. The ticks are called by hand, so nothing hangs on
  // real time.
  beginWar(-1);
  const view = new PanelBattlefield(warId);
  director.changeScene(view, true);
  screen.game.settle();
  view.onTimer();
  expect([view.gpMask.visible, screen.asked]).toEqual([true, []]);
  beginWar(0);
  view.onTimer();
  expect(screen.asked.length).toBe(2);
});

test('a map that comes after he has left registers nothing', () => {
  beginWar();
  const view = new PanelBattlefield(warId);
  director.changeScene(view, true);
  screen.game.settle();
  // The open questions are kept with their answer callbacks, to be answered after the view has
  // closed.
  const late = screen.asked.splice(0);
  view.close();
  screen.game.settle();
  // Set only now, the spy hears nothing of what opening or closing registers, just what the late
  // answers would.
  const register = vi.spyOn(network, 'setPostHandler');
  for (const [, , answer] of late) answer({ code: 0, ...warMap(CAMP.BLUE) });
  expect(register).not.toHaveBeenCalled();
});

test('a tap asks who is there, and offers what makes sense', () => {
  const view = open();
  const acts = (row: number, col: number, defenders: object[] = []) => {
    // Rows and columns count from 1, items from 0, with seven tiles to a row: row 10, column 3 is
    // item 7 * 9 + 3 - 1 = 65.
    view.lsBg.tapItem(7 * (row - 1) + col - 1);
    for (const [, , answer] of screen.asked.splice(0)) answer?.({ code: 0, tile: { defenders } });
    screen.game.frames(2);
    const hover = director.scene.findLastView(HoverBattlefieldAction);
    // The order is check, fight, camp. A defender on the tile takes the check away and leaves the
    // fight, as rows 3,3 and 3,4 below show.
    return [hover?.bnCheck, hover?.bnFight, hover?.bnCamp].map((button) => button?.showing);
  };
  expect(acts(10, 3)).toEqual([true, false, true]);
  expect(acts(3, 3)).toEqual([true, true, false]);
  expect(acts(3, 4, [{ uid: '1' }])).toEqual([false, true, false]);
  expect(acts(13, 4)).toEqual([true, false, false]);
});

test('the end of this war is told on its map, that of another one is not', () => {
  // The spy has to be there before the map opens, as it catches the handler that the map
  // registers.
  const handlers = vi.spyOn(network, 'setPostHandler');
  open();
  const told = handlers.mock.calls.findLast(([field]) => field === 'warBFEnd')?.[1];
  const ends = () => [...director.scene.findViews(PanelBattlefieldFinish)].length;
  // The other war comes first, because a panel once opened would spoil its count of 0. This war's
  // id is given as a string, so the comparison must not depend on the type.
  for (const [actId, seen] of [
    [warId + 1, 0],
    [`${warId}`, 1],
  ] as const) {
    told?.({ actId, winCamp: 0, reason: 2 });
    screen.game.settle();
    expect(ends()).toBe(seen);
  }
  expect(getAct()?.dsFinish.value).toBe(1);
});

test('a finger reaches the tile under its building', () => {
  const view = open();
  screen.game.frames(20); // the map comes to rest on him
  // The tap goes through the screen and not through `tapItem`, so it has to get past the building
  // on top. Item 7 * 8 + 1 = 57 is row 9, column 2.
  screen.tap(view.lsBg.rendererAt(7 * 8 + 1) as Box);
  const asked = screen.asked.map(([, payload]) => (payload as { args?: unknown }).args);
  expect(asked).toContainEqual({ act: 'warQueryTile', row: 9, col: 2 });
});

test('the war that runs comes first, else the next one; wounded heroes are healthy when the time has come', () => {
  beginWar();
  const act = getAct() as BattlefieldAct;
  expect(act.id).toBe(warId);
  act.requestMap();
  const { map, ...rest } = warMap(CAMP.BLUE);
  // One hero listed at 40 keeps the flag at 0; the empty list of the next reply sets it to 1, and
  // a begin put off again takes it back to 0.
  tellMap({ ...rest, map, mine: { camp: CAMP.BLUE, heroDict: { 1: 40 } } });
  expect(act.upFullHp.value).toBe(0);
  act.requestMap();
  tellMap({ ...rest, map, mine: { camp: CAMP.BLUE, heroDict: {} } });
  expect([act.upFullHp.value, act.grade]).toEqual([1, 1]);
  expect(kuser.open[`activity-${warId}`]?.value).toBe(1);
  beginWar(-1);
  screen.game.settle();
  expect(act.upFullHp.value).toBe(0);
});

test('a map with thirty fights, left alone, is never laid out anew while its clocks go on', () => {
  beginWar();
  const reply = warMap(CAMP.BLUE);
  const tiles = Object.values(reply.map.mapDict).flatMap((row) => Object.values(row));
  // Items 25 to 54 are the thirty tiles, each fought over by both camps. They are changed inside
  // the reply, so this must happen before it is handed to `open`.
  for (const tile of tiles.slice(25, 55)) tile.attackBelongs = [CAMP.BLUE, CAMP.RED];
  const view = open(CAMP.BLUE, reply);
  screen.game.frames(60); // the map comes to rest on him
  const [seconds, layOut] = [new Set<string>(), vi.spyOn(Box.prototype, 'layOut')];
  for (let i = 0; i < 150; i++) {
    screen.game.frames();
    seconds.add(view.lbRecoverTime.text);
  }
  // More than two different texts prove that the clock went on; without this the test would also
  // pass on a map that stands still.
  expect(seconds.size).toBeGreaterThan(2);
  expect(layOut).not.toHaveBeenCalled();
});

test('fifty visits leave nothing behind, and each ends with the channel', () => {
  const visit = () => {
    const view = open();
    // Requests of the opening are thrown away, so that what remains after the close was asked by
    // the close.
    screen.asked = [];
    view.close();
    screen.game.settle();
    const left = screen.asked.splice(0).filter(([name]) => name === route.switchChannel);
    expect(left.map(([, payload]) => payload)).toEqual([{ channel: 'warBf1', switch: 0, inZone: true }]);
  };
  watchLive(true);
  // The first visit may create things that are kept for good. Counting after it makes them part of
  // the baseline, and only growth from visit to visit fails the test.
  visit();
  const before = countLive();
  for (let i = 0; i < 50; i++) visit();
  expect(countLive()).toEqual(before);
});
