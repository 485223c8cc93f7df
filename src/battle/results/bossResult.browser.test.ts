/*
 * Pushes result panels onto a fake screen and runs frames until they accept a tap. It checks the
 * order in which damage and rewards appear, where a tap leads, and that a panel does not get stuck
 * when its animation ends at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { nameClass } from '#engine/registry';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { FakeScreen } from '#player/fakeScreen';
import { Armature } from '#ui/animation/armature';
import { FakeBase } from '#ui/fakeGame';
import { BattleResultState, PanelBattleResult } from './panelBattleResult.ts';
import { PanelRevoltBattleResult2 } from './panelRevoltBattleResult2.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open();
});
afterEach(() => screen.close());

function watchUntil(isSo: () => unknown): void {
  // Gives up after 1000 frames, so a panel that hangs fails the test instead of blocking it.
  for (let frame = 0; frame < 1000 && !isSo(); frame++) screen.game.frames();
  if (!isSo()) throw new Error('it did not happen');
}

test('the damage comes before the rewards, and the way leads back to the boss', () => {
  // Gives the fake base the name of the real scene, so that leaving the panel ends up there.
  nameClass('main.SceneMainTower', FakeBase);
  const opened = vi.fn();
  addEventListener(def.OPEN_REVOLT, opened);
  const panel = screen.push(new PanelRevoltBattleResult2([[1, 50]], 125, '12.5%'));
  // The damage starts 800 to the side and slides to 0; until it arrives the rewards stay invisible
  // and taps do not count.
  expect([panel.lbMyDamage.text, panel.gpDamage.horizontalCenter]).toEqual(['125(12.5%)', -800]);
  watchUntil(() => panel.gpDamage.horizontalCenter === 0);
  expect([panel.gpReward.alpha, panel.tapAble]).toEqual([0, false]);
  watchUntil(() => panel.tapAble);
  expect(panel.gpReward.alpha).toBe(1);
  screen.tap(panel.imBg);
  screen.game.settle();
  expect(director.scene.baseView).toBeInstanceOf(FakeBase);
  expect(opened).toHaveBeenCalledOnce();
});

test('whose device needs so long for a frame that the sign is over with it can go on', () => {
  // Calls the listener while it is still being registered, as if the animation were already over.
  // A panel that waits for a later signal would never become tappable.
  vi.spyOn(Armature.prototype, 'onceAnimComplete').mockImplementation((call) => call.call(undefined as never));
  const panel = screen.push(new PanelBattleResult(BattleResultState.Win, [[1, 50]]));
  watchUntil(() => panel.tapAble);
  expect(panel.gpReward.alpha).toBe(1);
});
