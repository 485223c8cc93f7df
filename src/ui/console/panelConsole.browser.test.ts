/*
 * Drives the console through a fake game, with real taps on its buttons and lines that come from
 * the log. The console, its tap counter and the debug flag outlive a single test. So debug is
 * switched off before each one, and afterwards the console is reset and the flag gets back the
 * value it had on loading.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearTheme } from '#engine/skins/theme';
import type { Label } from '#engine/text/label';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { log, warn } from '#framework/log';
import { LOG_ERROR } from '#framework/log/logLevels';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { appendLog, createdConsole, getConsole, resetConsole } from './panelConsole.ts';
import { traceWidget } from './traceWidget.ts';

const { debug } = config;
let game: FakeGame;

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  config.debug = false;
});

afterEach(() => {
  resetConsole();
  game.close();
  clearTheme();
  config.debug = debug;
  vi.restoreAllMocks();
});

const lines = () => getConsole().gp_log.children.map((line) => (line as Label).text);

test('three slow taps in the corner open the console, above everything, with what waited for it', () => {
  let now = 0;
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  appendLog('early');
  log('before'); // the log writes there only when it is open
  // The taps fall at 0, 1500 and 3000, two pauses of 1500. The check ahead of each tap shows that
  // the first two open nothing.
  for (; now < 4500; now += 1500) {
    expect([createdConsole(), config.debug]).toEqual([false, false]);
    game.tap(50, 50);
  }
  expect([createdConsole(), config.debug]).toEqual([true, true]);
  warn('later');
  expect(lines()).toEqual(['early', '[WARN]later']);
  expect(director.$root.children.at(-1)).toBe(getConsole());
});

test('it shows the last hundred lines and counts all', () => {
  const panel = getConsole();
  for (let i = 0; i < 102; i++) appendLog(`${i}`, i % 2 ? LOG_ERROR : undefined);
  expect([lines().length, lines()[0], panel.lb_warn.text, panel.lb_error.text]).toEqual([
    100,
    '2',
    '警告:0',
    '错误:51',
  ]);
  expect(panel.gp_console.visible).toBe(false);
  game.frames();
  const { x, y } = panel.btn_clear.getGlobalPosition();
  game.tap(x + 40, y + 30);
  expect([lines(), panel.lb_error.text]).toEqual([[], '错误:0']);
});

test('a traced widget tells its path', () => {
  const panel = getConsole();
  // Being a child of the view is not enough: a path is made of field names, so the view needs a
  // field that holds the panel. The panel already has the button as its field bnTest.
  Object.assign(director.scene.baseView, { gpTest: panel });
  director.scene.baseView.addChild(panel);
  game.frames();
  const { x, y } = panel.bnTest.getGlobalPosition();
  traceWidget();
  game.frames();
  game.tap(x + 40, y + 30);
  expect(lines()).toEqual(['捕捉到控件:ui.Button', '界面 = FakeBase', '目标控件 = gpTest/bnTest']);
});
