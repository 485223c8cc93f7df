/*
 * Drives the dice page on a fake screen: the tests tap its buttons, hand in the server's answers
 * and run frames until the animations are through. `open` makes a fresh screen before each test,
 * with the walk at square 20 and one free throw, and the tests share it through `screen` and
 * `page`.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { drawIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { FakeScreen } from '#player/fakeScreen';
import type { FlyDice } from './flyDice.ts';
import './flyDice.ts';
import { PanelFlyDice } from './panelFlyDice.ts';
import { PanelDiceTask } from './quests.ts';

const [id] = drawIds.dice;
let screen: FakeScreen;
let page: PanelFlyDice;

/**
 * The screen has to be open first: the activity that the page is built on comes from the managers
 * started with it.
 */
async function open(record: object): Promise<void> {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity: { [id]: { b: 1, e: -1, record } } } as never, managers);
  Object.assign(kuser, { embattle: {} }); // nobody stands on the board
  page = new PanelFlyDice(kuser.activityMan.getActivity(id) as FlyDice);
  screen.push(new PanelCampainEmpty(page));
}
beforeEach(() => open({ pos: 20, freeTimes: 1 }));
afterEach(() => screen.close());

const shown = () => director.scene.findViews(PanelAlertReward).length;
const reward = [[itemIds.ITEM_DIAMOND, 50]];
const SECONDS = 60;

// From square 20 a 6 would lead to 26; the walk is cut to 22, the end of the lap.
test('one throw at a time; the next lap lies there when the walk has ended, not before', () => {
  expect(page.lbLap.text).toBe('1');
  screen.tap(page.btnGo);
  screen.tap(page.btnGo);
  // The new record comes before the answer, as lap 2 on square 0, yet the label has to keep lap 1
  // until the walk ends.
  kuser.remote.receive({ [`activity.${id}.record`]: { pos: 0, lap: 2, freeTimes: 0 } });
  screen.answer({ step: 6, reward });
  // Nothing is left unanswered, so the second tap sent no request; it only brought the one toast.
  expect([screen.asked, screen.toasts().length, shown(), page.lbLap.text]).toEqual([[], 1, 0, '1']);
  for (let i = 0; i < 20 && !shown(); i++) screen.game.frames(SECONDS);
  // More frames after the first reward panel, so that a second one would be counted too.
  screen.game.frames(2 * SECONDS);
  expect([shown(), page.imDice.source, page.lbLap.text]).toEqual([1, 'dice_6_png', '2']);
});

test('who has no die comes to the quests, and hears no other message', () => {
  screen.tap(page.btnGo);
  screen.answer({ code: 4012 });
  screen.game.settle();
  expect([director.scene.findViews(PanelDiceTask).length, screen.toasts()]).toEqual([1, []]);
  director.scene.topView?.close();
  screen.game.frames(SECONDS);
  // A request goes out again, which shows that the refused throw did not leave the page busy.
  screen.tap(page.btnGo);
  expect(screen.asked).toHaveLength(1);
});

test('throws leave nothing behind', () => {
  expect(leftBehind(screen, page.btnGo, { step: 1, reward })).toEqual({});
});
