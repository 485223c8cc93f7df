/*
 * The feedback panel is worked by taps on a fake screen, while the test plays the server and
 * answers the oldest open request each time. Before each test the panel gets one conversation with
 * three replies, and both requests of its opening are answered, so that a test starts with none
 * waiting. Toasts are compared with short texts put into `i18n`.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { director } from '#framework/director';
import { i18n } from '#framework/i18n';
import { route } from '#net/route';
import { FakeScreen } from '../fakeScreen.ts';
import { PanelSuggest } from './panelSuggest.ts';
import { SuggestMessage } from './suggestMessage.ts';
import { SuggestReply } from './suggestReply.ts';
import type { WidgetReply, WidgetSuggest } from './suggestRows.ts';

/**
 * A copy, since the setup writes into the shared `i18n` object and the old texts must be put back
 * afterwards.
 */
const texts = { ...i18n };
let screen: FakeScreen;
let panel: PanelSuggest;

/**
 * The hour is a single digit set behind a 1: `said('me', 2)` is written at 12:00 and reads "me 2".
 */
const said = (userId: string, hour: number) => ({
  userId,
  content: `${userId} ${hour}`,
  date: `2021-12-21T1${hour}:00:00Z`,
});

beforeEach(async () => {
  screen = await FakeScreen.open();
  const told = { lbSugguestInput: 'no text', lbSugguestType: 'no type', lbSugguestCharLimit: 'too long' };
  Object.assign(i18n, told, { toastSuggustSuccess: 'sent' });
  panel = screen.push(new PanelSuggest());
  const list = [said('me', 1), said('service', 2), said('service', 3)];
  // `answer` returns the route it has answered, so these two lines also fix the order: first the
  // list, then the mark that it was read.
  expect(screen.answer({ list: [{ _id: '1', ...said('me', 0), isRead: 0, list }] })[0]).toBe(route.messageList);
  expect(screen.answer()[0]).toBe(route.messageRead);
});

afterEach(() => {
  screen.close();
  SuggestMessage.reset();
  Object.assign(i18n, texts);
});

test('a message has words, not too many, and one type', () => {
  const send = (text: string) => {
    panel.etContent.text = text;
    screen.tap(panel.bnSend);
    return screen.toasts();
  };
  // With both text and type missing, only the text is complained about.
  expect([send(''), send('hello')]).toEqual([['no text'], ['no type']]);
  screen.tap(panel.choiceTable1);
  screen.tap(panel.choiceTable3);
  const boxes = [panel.choiceTable1, panel.choiceTable2, panel.choiceTable3, panel.choiceTable4];
  // Choosing the third type has released the first.
  expect(boxes.map(({ selected }) => selected)).toEqual([false, false, true, false]);
  expect(send('x'.repeat(1001))).toEqual(['too long']);
  // Exactly 1000 characters pass, and the single open request shows that the refused attempts sent
  // nothing.
  expect([send('x'.repeat(1000)), screen.asked.length]).toEqual([[], 1]);
  screen.answer({ code: 5, msg: 'we sleep' });
  // After a refusal by the server its own words are shown, and the text stays in the field.
  expect([screen.toasts(), panel.etContent.text.length]).toEqual([['we sleep'], 1000]);
  // A second tap on the chosen type releases it, so sending fails for want of a type again.
  screen.tap(panel.choiceTable3);
  expect(send('hello')).toEqual(['no type']);
});

test('a conversation opens and closes, and its last answer can be answered', () => {
  const row = panel.lsSuggest.rendererAt(0) as WidgetSuggest;
  const replies = () => row.lsReply.rows.map(({ data }) => (data as { content: string }).content);
  // While closed, the row lists just the newest reply and shows the count of all three.
  expect([replies(), row.lbCount.text, row.gpCount.visible]).toEqual([['service 3'], '3', true]);
  screen.tap(row.gpChatUp);
  expect([replies(), row.gpCount.visible]).toEqual([['me 1', 'service 2', 'service 3'], false]);
  // Read only after the row has opened, when each of the three replies has a renderer.
  const buttons = row.lsReply.rows.map((reply) => (reply as WidgetReply).btnAnswer);
  expect(buttons.map(({ visible }) => visible)).toEqual([false, false, true]);

  screen.tap(buttons[2]);
  screen.game.settle();
  const answer = director.scene.topView as SuggestReply;
  expect(answer).toBeInstanceOf(SuggestReply);
  expect(answer.lsSuggest.items).toHaveLength(4);
  answer.etContent.text = 'thanks';
  screen.tap(answer.bnSend);
  expect(screen.answer()).toEqual([route.messageReply, { content: 'thanks', mid: '1', userId: '', userName: '' }]);
  // The reply carried no new list, so the row shows the sent text from what the client itself
  // added.
  expect([answer.destroyed, replies().at(-1)]).toEqual([true, 'thanks']);
});
