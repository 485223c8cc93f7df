/*
 * Runs toasts, message boxes and the waiting widget in a fake game, driven by frames and taps.
 * Callbacks and events write into `heard`, log output goes into `lines`, and both start empty for
 * each test. The ports of `session` are filled by the test that needs them and emptied afterwards.
 * Cleaning up also checks for leaks: whatever is still alive once the game is closed fails the
 * test.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import type { Button } from '#engine/display/button';
import { describeLive, watchLive } from '#engine/live';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { addEventListener, clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { i18n } from '#framework/i18n';
import { appendToConsole, consoleCreated } from '#framework/log';
import { FakeBase, FakeGame, useSkins } from '../fakeGame.ts';
import { ScaleMode } from '../layers.ts';
import { View } from '../view.ts';
import { alert, alertRaw, PanelAlert } from './alert.ts';
import type { Message } from './message.ts';
import { showMessage } from './showMessage.ts';
import { toast, toastRaw, WidgetToast } from './toast.ts';
import { session } from './waitWidget.ts';

let game: FakeGame;
let heard: unknown[];
let lines: string[];

beforeAll(useSkins);
afterAll(clearTheme);

beforeEach(async () => {
  heard = [];
  lines = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((line) => lines.push(line));
  game = await FakeGame.open();
  watchLive(true);
});

afterEach(() => {
  // Has to come before the game closes and the listeners go: it empties the list of toasts and
  // marks lasting boxes as answered, which would otherwise ask for another showing when destroyed.
  dispatchEvent(evtd.LOGOUT);
  game.close();
  clearEventListener();
  consoleCreated.fill();
  appendToConsole.fill();
  session.hasLoggedIn.fill();
  session.isAwaited.fill();
  session.reconnect.fill();
  // Taken before watching stops, but compared last, so that a failure leaves no watching switched
  // on for the next test.
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

/**
 * Fifty frames make a second of game time.
 */
const seconds = (count: number) => game.frames(count * 50);
const hear = (text: string) => () => heard.push(text);
const toasts = () =>
  director.scene.findViews(WidgetToast).map(({ lbText, verticalCenter }) => [lbText.text, verticalCenter]);

/**
 * Opens a box with id 1 unless told otherwise, and lets it settle. The cast holds because a scene
 * exists while the tests call it.
 */
function ask(message: Partial<Message>): PanelAlert {
  const panel = alertRaw(hear('yes'), hear('no'), { id: 1, TEXT: '', ...message }) as PanelAlert;
  game.settle();
  return panel;
}

test('a new toast pushes the earlier ones up; each fades away', () => {
  changeRow('str', 'poor', { TEXT: '{0} is missing' });
  toastRaw('first');
  // Long enough to wrap, so the plates differ in height and a fixed step between toasts would let
  // them overlap.
  toast('poor', 'all that is gold and does not glitter, and more of it than fits into one line');
  toastRaw('third');
  game.frames();
  expect(toasts().map(([text]) => text)).toEqual(['first', expect.stringMatching(/^all .* is missing$/), 'third']);
  const [first, second, third] = director.scene.findViews(WidgetToast);
  const plateOf = ({ gpPlate }: WidgetToast) => director.getTransformedBounds(gpPlate);
  expect(third.verticalCenter).toBe(-200);
  for (const [above, below] of [
    [first, second],
    [second, third],
  ])
    expect(plateOf(above).bottom).toBeLessThan(plateOf(below).top);
  // A view that fills the screen hides what lies below it, but toasts are permanent and must stay
  // visible. After one second they are still opaque, as fading starts at 1.1.
  director.scene.push(new View({ scaleMode: ScaleMode.FULL_SCREEN }));
  seconds(1);
  expect(director.scene.findViews(WidgetToast).map(({ alpha, visible }) => [alpha, visible])).toContainEqual([1, true]);
  dispatchEvent(evtd.LOGOUT);
  toastRaw('next player');
  game.frames();
  // The logout has emptied the list, so the next player's toast no longer pushes the old ones up.
  expect(third.verticalCenter).toBe(-200);
  seconds(1);
  // The old toasts are gone after 1.6 seconds; the new one has stood for only about one.
  expect(toasts()).toEqual([['next player', -200]]);
});

test.each<[string, Partial<Message>, string[]]>([
  ['one button', {}, [i18n.LABEL_OK]],
  ['two buttons, the second with the usual word', { LBNO: '' }, [i18n.LABEL_CANCEL, i18n.LABEL_OK]],
  ['words of its own', { LBNO: 'keep', LBYES: 'sell' }, ['keep', 'sell']],
])('a box with %s', (_what, message, captions) => {
  const { bnOk, bnCancel, bnClose, lbTime } = ask(message);
  // A button that was taken out of the skin is still a property of the panel, hence the look at
  // `onStage`.
  expect([bnCancel, bnOk].filter(({ onStage }) => onStage).map(({ text }) => text)).toEqual(captions);
  expect([bnClose.visible, lbTime.visible]).toEqual([false, false]);
});

test.each<[string, (panel: PanelAlert) => Button, unknown[]]>([
  ['a yes', ({ bnOk }) => bnOk, [['event', 1, 2], 'yes']],
  ['a no', ({ bnCancel }) => bnCancel, ['no']],
  ['neither', ({ bnClose }) => bnClose, []],
])('%s is given once, however fast the finger is', (_what, choose, answer) => {
  addEventListener('sold', (...args) => heard.push(['event', ...args]));
  const panel = ask({ LBNO: '', LBCLOSE: 1, FUNC: 'sold', ARGS: [1, 2] });
  const button = choose(panel);
  // Worked out once, before the first tap, so the later taps hit the same spot while the box is
  // closing.
  const { x, y } = button.toGlobal({ x: button.width / 2, y: button.height / 2 });
  for (let taps = 0; taps < 3; taps++) {
    game.tap(x, y);
    game.frames(2);
  }
  game.settle();
  expect([heard, panel.destroyed]).toEqual([answer, true]);
});

test('a box closes by itself when its time is over, and when the same question comes again', () => {
  const panel = alertRaw(hear('yes'), hear('no'), { id: 1, TEXT: '', closeTime: 3 }) as PanelAlert;
  game.frames();
  // Each text is read before its second passes, so the four reads fall at 0, 1, 2 and 3 seconds.
  const times = [0, 1, 2, 3].map(() => {
    const { text } = panel.lbTime;
    seconds(1);
    return text;
  });
  expect([times, panel.destroyed]).toEqual([['3', '2', '1', '0'], true]);
  // Both have id 1 and so the same `excludeKey`: the second drives out the first, and neither
  // callback is heard.
  const [first, second] = [ask({}), ask({})];
  expect([first.destroyed, second.destroyed, heard]).toEqual([true, false, []]);
});

test('a message shows as its row says', () => {
  changeRow('msg', 1, { TYPE: 1, TEXT: 'line {0}' });
  changeRow('msg', 2, { TYPE: 2, TEXT: 'toast {0}' });
  changeRow('msg', 3, { id: 3, TYPE: 3, TEXT: 'box {0}', TITLE: 'title' });
  changeRow('msg', 4, null);
  for (const id of [1, 2, 3, 4]) showMessage(id, 'a', 'b');
  game.frames();
  const box = director.scene.findLastView(PanelAlert);
  expect([toasts(), box?.lbTitle.text, box?.lbContent.text]).toEqual([[['toast a', -200]], 'title', 'box a']);
  // The row set to null is reported with its id and arguments, and nothing is shown for it.
  expect(lines).toEqual(expect.arrayContaining(['[MSG]line a', '[ERROR]未配置提示(4)=>[ab']));
  // `showMessage` copes with a missing row, `alert` does not.
  expect(() => alert(null, null, 4)).toThrow();
});

test('after ten seconds of silence the player may reconnect, each time anew', () => {
  let answered = () => {};
  session.hasLoggedIn.fill(() => true);
  // Keeps the callback instead of calling it, so the test decides when the server answers.
  session.reconnect.fill((done) => {
    answered = done;
  });
  const isWaiting = () => director.top.children.length > 0;
  const offer = () => director.scene.findLastView(PanelAlert);
  director.showLoad(true);
  // 500 frames are exactly the ten seconds of patience, and the offer needs more than that.
  game.frames(500);
  expect([isWaiting(), offer()]).toEqual([true, null]);
  seconds(1);
  expect([isWaiting(), offer()?.lbTitle.text]).toEqual([false, i18n.NET_TIMEOUT_TITLE]);
  offer()?.onOk();
  expect(isWaiting()).toBe(true);
  // Accepting puts the widget back on the stage, which resets its clock: five seconds are too few,
  // eleven in all are enough.
  seconds(5);
  expect(offer()).toBeNull();
  seconds(6);
  expect(offer()).not.toBeNull();
  answered();
  dispatchEvent(evtd.RECONN_SUCCESS);
  game.settle();
  expect([isWaiting(), offer()]).toEqual([false, null]);

  director.showLoad(true);
  seconds(11);
  expect(offer()).not.toBeNull();
  session.isAwaited.fill(() => false); // the answer was only late
  // The open offer asks `isAwaited` once a second and closes itself when nobody waits any more.
  seconds(2);
  expect(offer()).toBeNull();
});

test('before the game has begun nothing is shown, only told', () => {
  const { scene } = director;
  director.scene = undefined as never;
  lines = [];
  toastRaw('early');
  showMessage(1);
  expect(alertRaw(null, null, { TEXT: '' })).toBeUndefined();
  // Put back before the check, because cleaning up needs the scene even if the check fails.
  director.scene = scene;
  expect(lines).toEqual(['[WARN]kui.toast: early', '[WARN]kui.showMessage: no scene', '[WARN]kui.alert: no scene']);
});

test('who has lost his session is told so until he has answered, whatever scene follows', () => {
  const kicked = { id: 20, TYPE: 3, TEXT: '' } as Message;
  const boxes = () => [...director.scene.findViews(PanelAlert)];
  const change = () => {
    director.changeScene(new FakeBase(), true);
    game.settle();
  };
  alertRaw(hear('leave'), null, kicked);
  // 999 is not among the lasting ids, so this box goes with its scene and never reports.
  alertRaw(hear('other'), null, { ...kicked, id: 999 });
  game.settle();
  change();
  change();
  // Two changes of scene leave one box, not two: each showing replaces the one that was destroyed.
  expect(boxes()).toHaveLength(1);
  // The box answered here is a later copy, yet it still carries the first caller's `yes`.
  boxes()[0].onOk();
  game.settle();
  change();
  expect(boxes()).toHaveLength(0);
  expect(heard).toEqual(['leave']);
});
