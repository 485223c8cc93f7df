/*
 * Puts the real button on a fake screen and moves the things it depends on: the age of the
 * account, the signal that the offer still runs, and the query. `show` sets the age first and then
 * builds the button, because the countdown is first worked out while the button is created. What
 * was noted in the login's temporary data outlives a button, so a second one in the same test
 * knows that the cards were seen.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { BtnFirstRecharge } from './btnFirstRecharge.ts';
import { firstRechargeManager } from './firstRechargeManager.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({}, { 'firstRecharge.firstRechargeManager': firstRechargeManager });
  kuser.firstRecharge.dsShowFirst.value = true;
});
afterEach(() => {
  // The second test sets a query, which would otherwise reach into the tests after it.
  setQuery({});
  screen.close();
});

function show(minutes: number): BtnFirstRecharge {
  kuser.createTime = getServerTime() - minutes * OneMinute;
  const view = new View({});
  const button = view.addChild(new BtnFirstRecharge());
  screen.push(view);
  return button;
}

test('it hurries a newcomer for half an hour, and shows its cards once', () => {
  // That is 29 minutes and 59 seconds, so one second of the hurry is left.
  const first = show(30 - 1 / 60);
  expect([first.gpContent.visible, first.gpButton.visible, first.gpCard1.visible]).toEqual([true, false, true]);
  expect(first.lbCdTime.text).toMatch(/^00:0[01]:\d\d$/);
  // Sixty frames use up that second, and the next tick swaps the two groups.
  screen.game.frames(60);
  expect([first.gpContent.visible, first.gpButton.visible]).toEqual([false, true]);
  const opened: unknown[] = [];
  addEventListener(def.openFirstRecharge, () => opened.push(1));
  screen.tap(first.gpButton);
  expect([opened, first.gpCard1.visible]).toEqual([[1], false]);
  first.removeFromParent();
  expect(show(31).gpCard1.visible).toBe(false);
});

test('nobody sees it where payment is hidden, or when the offer is over', () => {
  const button = show(31);
  expect(button.visible).toBe(true);
  kuser.firstRecharge.dsShowFirst.value = false;
  expect(button.visible).toBe(false);
  setQuery({ vii: '1' });
  // The signal went to false before, so this is a change: the bound function runs again, now with
  // the query in place.
  kuser.firstRecharge.dsShowFirst.value = true;
  expect(button.visible).toBe(false);
});
