/*
 * Plays the identity, share and questionnaire panels on a fake screen and checks which requests
 * reach the game server. The publisher's side is a partial `Kex` put in by `setKex`, whose
 * callbacks decide what a panel hears. Each test gets a new screen with the SDK switched on, and
 * the switch and the `Kex` are taken back afterwards because they are shared by the whole module
 * graph.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '#framework/config';
import { changeRow } from '#framework/fakeTables';
import { type Kex, setKex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelBindIdCardReward } from './identity.ts';
import { PanelQuestionnaire } from './panelQuestionnaire.ts';
import { PanelShare } from './panelShare.ts';
import { VERSION } from './questions.ts';
import type { WidgetQuestionnaire } from './widgetQuestionnaire.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open();
  config.useSdk = true;
});
afterEach(() => {
  config.useSdk = false;
  setKex(undefined);
  screen.close();
});

test('only a proven identity is thanked for', () => {
  // Returning true means the input was sent, which keeps the button locked until `done` is called.
  // The second tap is therefore swallowed; -1 unlocks without a claim, and 0 claims.
  const sendIDCard = vi.fn((_number: string, _name: string, _done: (code: number) => void) => true);
  setKex({ userAge: -1, sendIDCard } as unknown as Kex);
  const panel = screen.push(new PanelBindIdCardReward());
  expect([panel.btnClaim.visible, panel.btnSummit.visible]).toEqual([false, true]);
  for (let i = 0; i < 2; i++) screen.tap(panel.btnSummit);
  expect(sendIDCard).toHaveBeenCalledOnce();
  sendIDCard.mock.lastCall?.[2](-1);
  expect(screen.asked).toEqual([]);
  screen.tap(panel.btnSummit);
  sendIDCard.mock.lastCall?.[2](0);
  expect(screen.answer({ code: 0 })).toEqual([route.claimIdReward, {}]);
});

test.each([
  ['the first one', undefined, 1],
  ['one in the pause', { count: 1, lastTime: 59 * OneMinute }, 0],
  ['one after it', { count: 1, lastTime: OneHour + OneMinute }, 1],
])('a share counts, but not within an hour: %s', (_, before, asked) => {
  const share = (_operation: string, _kind: number, _query: null, done: (code: number) => void) => done(0);
  setKex({ invoke_inst: share } as unknown as Kex);
  // In the table `lastTime` is how long ago the last share was; here it becomes a point in time.
  // 59 minutes ago is still inside the hour, 61 minutes ago is past it.
  if (before) kuser.remote.receive({ dailyShare: { ...before, lastTime: getServerTime() - before.lastTime } });
  screen.tap(screen.push(new PanelShare()).btnShare);
  expect(screen.asked).toHaveLength(asked);
});

test('questions take as many answers as they may, and one that is missing holds the others back', () => {
  changeRow('questionnaire', [VERSION, 4], { must: 1 });
  const panel = screen.push(new PanelQuestionnaire());
  const [one, several, , text] = panel.gpContent.children as WidgetQuestionnaire[];
  const choose = (question: WidgetQuestionnaire, ...numbers: number[]) => {
    for (const number of numbers) screen.tap(question.gpSelect.children[number] as never);
  };
  // The first question takes one answer, so the tap on 2 replaces 0.
  choose(one, 0, 2);
  panel.scContent.scrollV = several.y;
  screen.game.settle();
  choose(several, 0, 1, 2, 3); // the fourth one has no room any more
  expect([one.getAnswer(), several.getAnswer()]).toEqual([[2], [0, 1, 2]]);
  // Taking 0 back makes room for 3, which leaves 1, 2 and 3.
  choose(several, 0, 3);
  screen.tap(panel.btnSummit);
  // Question 4 was made compulsory above and is still empty, so nothing may be sent yet.
  expect(screen.asked).toEqual([]);
  text.edInput.text = '船';
  screen.tap(panel.btnSummit);
  const ask = { 1: [2], 2: [1, 2, 3], 3: [], 4: '船', 5: '' };
  expect(screen.answer({ code: 0 })).toEqual([route.studyNeeds, { ask, version: VERSION }]);
});
