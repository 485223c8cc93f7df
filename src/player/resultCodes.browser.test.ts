/*
 * Raises the error event in a fake game and looks at what the player gets: toasts, boxes, and the
 * events that `raised` collects. Some "msg" rows are replaced before each test, so that each kind
 * of message has a known row; other codes use the rows that the game brings. Theme, query, login
 * agent and listeners are shared by the tests and are put back after each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearTheme } from '#engine/skins/theme';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { addEventListener, clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { type Kex, setKex } from '#framework/kex';
import { appendToConsole, consoleCreated } from '#framework/log';
import { setQuery } from '#framework/query';
import { table } from '#framework/table';
import { getLoginAgent, resetLoginAgent } from '#net/loginAgent';
import { FakeGame, useSkins } from '#ui/fakeGame';
import { PanelAlert } from '#ui/messages/alert';
import '#ui/messages/showMessage';
import { WidgetToast } from '#ui/messages/toast';
import { PanelCensorAlert } from './login/sdkAlert.ts';
import './joinNet.ts';
import './resultCodes.ts';
import { changeRow } from '#framework/fakeTables';

let game: FakeGame;
const raised = vi.fn();

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  changeRow('msg', 11, { TYPE: 2, TEXT: '错了' });
  changeRow('msg', 12, { TYPE: 2, FUNC: 'openVIP' });
  changeRow('msg', 13, { TYPE: 3, FUNC: 'openVIP', ARGS: [5] });
  changeRow('msg', 14, { TEXT: '没有类型' });
  // The name of the event is put before its arguments, so one mock can tell all three apart.
  for (const event of ['openVIP', 'openRecharge', evtd.SHOW_ITEM_FROM]) {
    addEventListener(event, (...args) => raised(event, ...args));
  }
});

afterEach(() => {
  clearEventListener();
  game.close();
  clearTheme();
  resetLoginAgent();
  setQuery({});
  raised.mockReset();
  vi.restoreAllMocks();
});

/**
 * Takes the arguments of the event in order: code, detail, sub-code. The frames let views appear
 * before a test looks for them.
 */
function fail(...args: unknown[]): void {
  dispatchEvent(evtd.ERROR, ...args);
  game.frames(2);
}

const toasts = () => director.scene.findViews(WidgetToast).map(({ lbText }) => lbText.text);
const box = () => director.scene.findLastView(PanelAlert);
/**
 * Without a box this does nothing, so only the expectations after it can show that the box was
 * absent.
 */
const press = (name: 'bnOk' | 'bnCancel') =>
  box()?.[name].emit('pointertap', { stopImmediatePropagation() {} } as never);

// For 4012 the detail is a list that starts with the item's id, and the item's row decides what is
// shown.
test.each([
  ['a toast with its sub-code', [11, undefined, 7], ['错了[7]']],
  ['nothing for a code without a row', [99], []],
  ['nothing for a row without a type', [14], []],
  ['what is missing, and no more when it cannot be got', [4012, [7]], ['友情点不足']],
  ['nothing for an item that nobody knows', [4012, [-1]], []],
])('shows %s', (_what, args, expected) => {
  fail(...args);
  expect(toasts()).toEqual(expected);
  expect(box()).toBeNull();
  expect(raised).not.toHaveBeenCalled();
});

test('a toast is followed by its event a second later, with the detail behind the arguments', () => {
  fail(12, 'why');
  expect(raised).not.toHaveBeenCalled();
  game.frames(50);
  // Row 12 has no ARGS, so an undefined one stands in for them and the detail stays in second
  // place.
  expect(raised.mock.calls).toEqual([['openVIP', undefined, 'why']]);
});

test('a box raises its event once, and only for a yes', () => {
  fail(13, 'why');
  press('bnOk');
  game.settle();
  // A single call also shows that the handler leaves the event to the box and does not raise it as
  // well.
  expect(raised.mock.calls).toEqual([['openVIP', 5, 'why']]);
});

test('who lacks ingots is led to the shop, who lacks something else to its sources', () => {
  fail(4012, [2, 100]);
  press('bnCancel');
  expect(raised.mock.calls).toEqual([['openVIP']]);
  setQuery({ vii: '1' });
  // The first box has to be gone before the next failure, or `box` would still find it. With this
  // query set, a lack of ingots opens none.
  game.settle();
  fail(4012, [2, 100]);
  expect(box()).toBeNull();
  fail(4012, [129]);
  expect(raised.mock.lastCall).toEqual([evtd.SHOW_ITEM_FROM, 129, director.scene.topView]);
});

test('a player under age is told so, whatever the code, and has to leave', () => {
  const logout = vi.spyOn(getLoginAgent(), 'logout').mockImplementation(() => {});
  // Row 11 would give a toast, but the detail is checked for age before the row is read.
  fail(11, { code: 350 });
  expect(toasts()).toEqual([]);
  director.scene.findLastView(PanelCensorAlert)?.close();
  game.settle();
  expect(logout).toHaveBeenCalledOnce();
});

test('the channel hears of its own errors, and may fail at that', () => {
  config.useSdk = true;
  const handle_common_error = vi.fn(() => {
    throw new Error('broken');
  });
  setKex({ handle_common_error } as unknown as Kex);
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => void lines.push(text));
  fail(18, 'detail');
  // The settings go back before the expectations, since a failed one would end the test and leave
  // them to the next.
  config.useSdk = false;
  setKex(undefined);
  consoleCreated.fill();
  appendToConsole.fill();
  expect(handle_common_error).toHaveBeenCalledWith('detail');
  // The line is logged although the channel's handler threw: its failure must not keep the message
  // back.
  expect(lines).toContain('[ERROR]错误(18):账号服务出错');
});

test('nothing is shown before the tables are there', () => {
  table.clear();
  // The same detail opens the age notice when the tables are loaded.
  fail(11, { code: 350 });
  expect(director.scene.findLastView(PanelCensorAlert)).toBeNull();
});

test('who is told of a lost connection while it is on its way back can go on', () => {
  getLoginAgent().alertDisconnect();
  game.settle();
  expect(director.scene.findViews(PanelAlert)).toHaveLength(1);
  // No button is pressed: the return of the connection alone takes the box away.
  dispatchEvent(evtd.RECONN_SUCCESS);
  game.settle();
  expect(director.scene.findViews(PanelAlert)).toHaveLength(0);
});
