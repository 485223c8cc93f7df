/*
 * Checks on a fake screen what the invite code panel sends and when it closes. The list of banned
 * words outlives a test, so it is emptied after each one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { setBadWords } from '#ui/texts/badWords';
import { PanelInviteCode } from './panelInviteCode.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open();
});
afterEach(() => {
  setBadWords('');
  screen.close();
});

test('a code with a banned word stays here, any other is sent once, and closes the panel whatever the answer', () => {
  setBadWords('酒');
  const panel = screen.push(new PanelInviteCode());
  panel.ti.text = '酒';
  screen.tap(panel.bnConfirm);
  expect([screen.asked, screen.toasts()]).toEqual([[], [`${code.CONTAIN_BAD_WORD}`]]);
  panel.ti.text = 'abc';
  // The second tap comes before the answer and must not send the code again.
  for (let i = 0; i < 2; i++) screen.tap(panel.bnConfirm);
  // Even a failure closes the panel.
  expect(screen.answer({ code: code.FAIL })).toEqual([route.bindInviteCode, { code: 'abc' }]);
  screen.game.settle();
  expect([screen.asked, panel.onStage]).toEqual([[], false]);
});
