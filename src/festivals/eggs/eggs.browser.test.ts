/*
 * Plays both egg panels on a fake screen. Records are pushed in as if the server had sent them,
 * touch areas are tapped, and the one waiting request is answered by hand, after which frames are
 * run until the shell is open. Each test starts from the moon eggs with six hammers and the middle
 * egg broken; the golden tests push their own panel on top of that. The two kinds mark their eggs
 * in opposite ways: a truthy entry is a broken moon egg, but a whole golden one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { ActivityMan } from '#activity/model/activityMan';
import { drawIds, moonEggIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelSmashEgg } from './panelSmashEgg.ts';
import { PanelSmashEgg2 } from './panelSmashEgg2.ts';
import { PanelSmashEgg2From, type TabSmashEgg2Quest } from './panelSmashEgg2From.ts';
import type { SmashEggActivity } from './smashEgg.ts';
import './smashEgg.ts';
import './smashEgg2.ts';

const { eggs, quests, packages } = moonEggIds;
/**
 * So many frames are enough for a shell to open and for the callback of the blow to run.
 */
const BLOW = 100;
const running = (record: object = {}) => ({ b: 1, e: -1, record });

let screen: FakeScreen;
let panel: PanelSmashEgg2;

/**
 * Opens the moon eggs by way of their activity, so the panel has to be looked up on the scene, and
 * only after the screen has settled. The list of requests is emptied last, so that a test sees
 * only what its own taps have asked.
 */
async function open(record: object): Promise<void> {
  const activity = { [eggs]: running(record), [quests]: running(), [packages]: running() };
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity }, managers);
  kuser.activityMan.getActivity(eggs)?.openPanel();
  screen.game.settle();
  [panel] = director.scene.findViews(PanelSmashEgg2);
  screen.asked.length = 0; // the channel, and what others have won
}
beforeEach(() => open({ hcnt: 6, egg: [0, 1, 0] }));
afterEach(() => screen.close());

const reward = [[itemIds.ITEM_DIAMOND, 15]];
/**
 * Replaces the whole record, so each call names both the hammers and the eggs.
 */
const change = (record: object) => kuser.remote.receive({ [`activity.${eggs}.record`]: record });
const whole = () => [panel.wgEgg0, panel.wgEgg1, panel.wgEgg2].map(({ imEggFull }) => imEggFull.visible);
const shown = () => director.scene.findViews(PanelAlertReward).length;

test('one blow at a time, whatever is tapped; the gift comes when the shell is open', () => {
  expect(whole()).toEqual([true, false, true]);
  // The middle egg is broken already and its tap is dropped. The first tap on egg 0 begins the
  // draw; the second one, egg 2 and the button for all come while it runs.
  for (const place of [panel.gpTouch1, panel.gpTouch0, panel.gpTouch0, panel.gpTouch2, panel.btnAll]) screen.tap(place);
  // The record changes before the reply comes, yet egg 0 must look whole until its blow is played.
  change({ hcnt: 5, egg: [1, 1, 0] });
  expect([screen.answer({ reward }), screen.asked]).toEqual([[route.claimActivity, { actId: eggs, args: 0 }], []]);
  // The reply is there but the shell is still opening, so the draw has not ended and this tap asks
  // nothing.
  screen.tap(panel.gpTouch2);
  expect([screen.asked, shown()]).toEqual([[], 0]);
  screen.game.frames(BLOW);
  expect([whole(), shown()]).toEqual([[false, false, true], 1]);
});

test('with the last one three new ones lie there', () => {
  change({ hcnt: 5, egg: [1, 1, 0] });
  screen.tap(panel.gpTouch2);
  // Egg 2 was the last whole one, so the record is already back to three zeros when the blow ends.
  // That is how the panel knows to lay all of them anew.
  change({ hcnt: 4, egg: [0, 0, 0] });
  screen.answer({ reward });
  screen.game.frames(BLOW);
  expect(whole()).toEqual([true, true, true]);
});

test('all hammers at once are one request, and a refusal leaves everything as it was', () => {
  for (let i = 0; i < 6; i++) screen.tap(panel.btnAll);
  // Six taps give one request, with -1 in place of an egg. The refusal must also free the draw, or
  // the next tap on the button would do nothing.
  expect([screen.answer({ code: 4205 }), screen.asked]).toEqual([[route.claimActivity, { actId: eggs, args: -1 }], []]);
  expect(whole()).toEqual([true, false, true]);
  screen.tap(panel.btnAll);
  change({ hcnt: 0, egg: [1, 0, 0] });
  screen.answer({ reward });
  // No frames are run here: breaking all has no blow to play, and the eggs are redrawn from the
  // record at once. With 0 hammers the button is gone.
  expect([whole(), panel.btnAll.visible, shown()]).toEqual([[false, true, true], false, 1]);
});

test('without a hammer one is shown where they come from', () => {
  change({ hcnt: 0, egg: [0, 0, 0] });
  screen.tap(panel.gpTouch0);
  screen.game.settle();
  const [sources] = director.scene.findViews(PanelSmashEgg2From);
  // The quests are the first way that is added, so their page lies at 0.
  const page = sources.viewStack.contentOf(0) as TabSmashEgg2Quest;
  expect([screen.asked, screen.toasts().length, page.lsQuest.rows.length > 0]).toEqual([[], 1, true]);
});

// The record is not changed in this test, so the outcome hangs on the reply alone. Egg 2 was
// broken from the start and egg 1 is struck: without the great gift only egg 0 stays whole.
test.each([
  [true, [true, true, true]],
  [false, [true, false, false]],
])('a golden egg: with the great gift (%s) all are laid anew', (win, expected) => {
  const id = drawIds.eggs;
  kuser.remote.receive({ [`activity.${id}`]: { b: 1, e: -1, record: { egg: [1, 1, 0], hammerGet: 9 } } });
  const golden = screen.push(new PanelSmashEgg(kuser.activityMan.getActivity(id) as SmashEggActivity));
  for (const place of [golden.gpTouch2, golden.gpTouch1, golden.gpTouch0, golden.gpTouch1]) screen.tap(place);
  // Nine hammers had today use up the daily limit, and the rest is held at 0.
  expect(golden.lbDailyHammer.text).toBe('0');
  expect([screen.answer({ reward, win }), screen.asked]).toEqual([[route.claimActivity, { actId: id, args: 1 }], []]);
  screen.game.frames(BLOW);
  const seen = [golden.wgEgg0, golden.wgEgg1, golden.wgEgg2].map(({ imEggFull }) => imEggFull.visible);
  expect([seen, shown()]).toEqual([expected, 1]);
});

test('blows leave nothing behind', () => {
  const id = drawIds.eggs;
  kuser.remote.receive({ [`activity.${id}`]: { b: 1, e: -1, record: { egg: [1, 1, 1] } } });
  const golden = screen.push(new PanelSmashEgg(kuser.activityMan.getActivity(id) as SmashEggActivity));
  // All three are whole and the gift is won, so this blow takes the longest way, through the
  // refresh of every egg.
  expect(leftBehind(screen, golden.gpTouch1, { reward, win: true })).toEqual({});
});
