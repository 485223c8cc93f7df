/*
 * Opens the reward panel for a player of level 100, taps its buttons and checks the requests that
 * go out. The taps follow each other without a wait, so the second tap on a button comes while the
 * first claim is still on its way.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { FakeScreen } from '#player/fakeScreen';
import { PanelUnlockReward } from './panelUnlockReward.ts';
import { UnlockManager } from './unlockManager.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({ level: 100 }, { 'guide.UnlockManager': UnlockManager });
});
afterEach(() => screen.close());

test('no reward is asked for twice, alone or with all others', () => {
  const panel = screen.push(new PanelUnlockReward());
  const ids = panel.list.items.map((item) => (item as { cdata: { id: number } }).cdata.id);
  screen.tap(panel.bnGet);
  screen.tap(panel.bnGet);
  screen.tap(panel.list.rows[1]);
  screen.tap(panel.bnGet);
  // The first two features are already asked for, so this request names the others that can be
  // claimed, from the third on. The second tap finds nothing left to ask for, which makes three
  // requests in all.
  screen.tap(panel.bnGet1);
  screen.tap(panel.bnGet1);
  const [first, second, all] = screen.asked.map(([, payload]) => (payload as { id: number | number[] }).id);
  expect([first, second, screen.asked.length]).toEqual([ids[0], ids[1], 3]);
  expect(ids.slice(0, 3).map((id) => (all as number[]).includes(id))).toEqual([false, false, true]);
});
