/*
 * Plays the first payments through the manager, the panel and the hero's entrance on a fake
 * screen. Records are pushed in as the server would send them, and the dots, the buttons and the
 * requests are compared after each step. `open` goes through the event that the manager listens
 * to, so the manager has to be loaded with the screen. The later tests look at what follows when
 * the panel closes, and at the way out of the hero's panel.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { route } from '#net/route';
import { logOut } from '#player/fakeLogin';
import { FakeScreen } from '#player/fakeScreen';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { firstRechargeManager } from './firstRechargeManager.ts';
import type { PanelFirstRecharge } from './panelFirstRecharge.ts';
import { PanelFirstRechargeHero } from './panelFirstRechargeHero.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({ level: 25 }, { 'firstRecharge.firstRechargeManager': firstRechargeManager });
});
afterEach(() => screen.close());

function open(): PanelFirstRecharge {
  dispatchEvent(def.openFirstRecharge);
  screen.game.settle();
  // Whatever was asked while opening is dropped, so that the next answer belongs to the test's own
  // taps.
  screen.asked = [];
  return director.scene.topView as PanelFirstRecharge;
}

test('from the first purchase to the last gift', () => {
  const { upMain, upTab1, upTab2, dsShowFirst } = kuser.firstRecharge;
  const dots = () => [upMain.value, upTab1.value, upTab2.value, dsShowFirst.value];
  expect(dots()).toEqual([true, 0, 0, true]);
  const panel = open();
  // Nothing waits yet: the main dot was lit just because the panel had never been opened, and
  // opening it puts the dot out.
  expect(dots()).toEqual([false, 0, 0, true]);
  const acts = () => [panel.gpRecharge.visible, panel.btnGo.visible, panel.btnClaim.visible, panel.btnClaim.enabled];
  expect([panel.blCost.text, ...acts().slice(0, 3)]).toEqual(['6元', true, false, false]);
  screen.tap(panel.gpRecharge);
  expect(screen.answer()).toMatchObject([route.pay, { id: 1 }]);

  // Day 1 is marked as taken and day 2 has come, so day 2 waits and lights the first tab.
  kuser.remote.receive({ 'activity.1.record': { day: 2, count: 6, claim: { 1: 1 } } });
  // 5.99 falls short of the sum, so the second tab still leads to the recharge.
  kuser.remote.receive({ 'activity.2.record': { day: 2, count: 5.99 } });
  screen.game.settle();
  expect([dots(), acts()]).toEqual([
    [true, 1, 0, true],
    [false, false, true, true],
  ]);
  screen.tap(panel.btnClaim);
  // The second tap must not send a second request, hence the empty list below.
  screen.tap(panel.btnClaim);
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: 1, args: { day: 2 } }], []]);

  screen.tap(panel.lsTab.rows[1]);
  expect(acts().slice(0, 3)).toEqual([false, true, false]);
  // The marks mean the opposite here: 1 waits and 0 is taken. Day 1 is gone and day 3 has not
  // come, which leaves day 2.
  kuser.remote.receive({ 'activity.2.record': { day: 2, count: 98, claim: { 1: 0, 2: 1, 3: 1 } } });
  screen.game.settle();
  screen.tap(panel.btnClaim);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: 2, args: 2 }]);

  // Everything is taken in both notations, 1 for the first activity and 0 for the second, so all
  // the dots go out and the claim button stays, disabled.
  kuser.remote.receive({ 'activity.1.record': { day: 3, count: 98, claim: { 1: 1, 2: 1, 3: 1 } } });
  kuser.remote.receive({ 'activity.2.record': { day: 3, count: 98, claim: { 1: 0, 2: 0, 3: 0 } } });
  screen.game.settle();
  expect([dots(), acts()]).toEqual([
    [false, 0, 0, false],
    [false, false, true, false],
  ]);
});

test('two more offers follow it, the second one only with the first, and none over the login screen', () => {
  const opened: number[] = [];
  const running: Record<number, object> = {
    10000: { open: new DataSource(0), openPanel: () => opened.push(10000) },
    10004: { open: new DataSource(1), invokeDisplay: () => opened.push(10004) },
  };
  vi.spyOn(kuser.activityMan, 'getActivity').mockImplementation((id) => running[id] as never);
  const close = () => {
    open().close();
    screen.game.settle();
    return opened;
  };
  expect(close()).toEqual([]);
  // The first closing found this offer shut and did not count as the showing of the session, so
  // the next one can still bring both.
  Object.assign(running[10000], { open: new DataSource(1) });
  expect(close()).toEqual([10000, 10004]);
  expect(close()).toHaveLength(2);
  // Resets the mark of the session, so that just the missing login can hold the offers back.
  kuser.firstRecharge.isShowAct = false;
  open();
  logOut();
  director.scene.closeAllPanel();
  screen.game.settle();
  expect(opened).toHaveLength(2);
});

test('a hero whose light does not come keeps nobody', () => {
  const panel = screen.push(new PanelFirstRechargeHero(heroNamed('zhouyu')));
  screen.tap(panel);
  expect(panel.destroyed).toBe(false);
  // Sixty frames stand for a second. The time limit opens the panel without its light; the six
  // seconds more cover the fades and the time for reading.
  for (let i = 0; i < LOAD_TIMEOUT_SEC + 6; i++) screen.game.frames(60);
  screen.tap(panel);
  screen.game.settle();
  expect(panel.destroyed).toBe(true);
});
