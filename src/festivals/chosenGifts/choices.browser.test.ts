/*
 * Plays through several gift activities on a fake screen, from the tap on a button to the order
 * that would reach the server. Each test starts with fresh activities that are already running,
 * pushes records in as the server would, and lets the game settle before it looks at panels, dots
 * and messages. Requests gather in screen.asked, where answer takes them up. Server time and the
 * clock are shared by all tests, so whoever moves them must leave them as they were.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { choiceIds, giftShopIds, orderIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { clock } from '#engine/clock';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import {
  getServerTime,
  getServerZone,
  localTimeZone,
  OneDay,
  OneHour,
  OneSecond,
  setServerTime,
} from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelAlert } from '#ui/messages/alert';
import { View } from '#ui/view';
import './chooseGiftAct.ts';
import { PanelRechargeGift } from '../clothGifts/panelRechargeGift.ts';
import { type IrChooseGiftItem, PanelChooseGiftChoose } from './irChooseGiftItem.ts';
import { PanelChooseGift } from './panelChooseGift.ts';
import '../clothGifts/rechargeGift.ts';
import '../clothGifts/rechargeGiftSum.ts';
import '../fetterHero/fetterHero.ts';
import { PanelFetterHero } from '../fetterHero/panelFetterHero.ts';
import type { MoneyPrayManage } from '../prayer/moneyPray.ts';
import '../prayer/moneyPray.ts';
import type { MoneyPrayNum } from '../prayer/moneyPrayNum.ts';
import { PanelMoneyPray } from '../prayer/panelMoneyPray.ts';
import '../selectHero/selectHeroGift.ts';

const { chosen, cloths, clothSums, bonds } = choiceIds;
const { toad } = giftShopIds;

let screen: FakeScreen;
/**
 * Server time moved by some milliseconds, in whole seconds, as the begin and end of an activity
 * are given.
 */
const second = (ms: number) => Math.round((getServerTime() + ms) / OneSecond);

// Activities began an hour ago and end in six days, which leaves room for the two midnights that
// one test passes.
beforeEach(async () => {
  const running = () => ({ b: second(-OneHour), e: second(6 * OneDay), record: { claim: {} } });
  const ids = [chosen, cloths, clothSums, bonds, toad, ...orderIds];
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const inventory = { 1: { cid: 2, cnt: 150 } };
  const activity = Object.fromEntries(ids.map((id) => [id, running()]));
  screen = await FakeScreen.open({ vip: 1, inventory, activity }, managers);
});
// The midnight test sets server time ahead, so it is put back here for the tests that follow.
afterEach(() => {
  vi.restoreAllMocks();
  screen.close();
  setServerTime(Date.now(), localTimeZone);
});

const receive = (id: number, record: object) => {
  kuser.remote.receive({ [`activity.${id}.record`]: record });
  screen.game.settle();
};
/**
 * Goes through the activity's own openPanel, so its refusals count too. When no panel comes up the
 * result is undefined in spite of the cast, and one test relies on that.
 */
const openPanel = <V extends View>(id: number, Panel: new (...args: never[]) => V): V => {
  kuser.activityMan.getActivity(id)?.openPanel();
  screen.game.settle();
  return director.scene.findViews(Panel)[0] as V;
};
/**
 * Without an entry this is NaN, not 0, so expecting 0 also proves that the dot exists.
 */
const dot = (id: number) => Number(kuser.redot[`activity-${id}`]?.value);
const orders = () => screen.asked.map(([, order]) => order);

test('what was chosen is bought in its order, and is still there when the panel opens again', () => {
  expect(dot(chosen)).toBe(1);
  const panel = openPanel(chosen, PanelChooseGift);
  expect(dot(chosen)).toBe(0);
  const second = panel.ls.rows[1] as IrChooseGiftItem;
  // Nothing is chosen yet, so the purchase is refused with the message for too few.
  screen.tap(second.bnBuy);
  expect(screen.toasts()).toEqual(['32100']);

  screen.tap(second.wgtLeft);
  screen.game.settle();
  const [dialog] = director.scene.findViews(PanelChooseGiftChoose);
  const touch = (list: 'ls1' | 'lsn', place: number) => {
    screen.tap(dialog[list].rows[place]);
    screen.game.settle();
  };
  touch('ls1', 1);
  // One great thing is allowed, so the second touch is refused and the first choice stays.
  touch('ls1', 2);
  expect(screen.toasts()).toEqual(['32150 1']);
  for (const place of [3, 0, 4]) touch('lsn', place);
  expect(dialog.wgt.selectIdxsRight).toEqual([3, 0, 4]);
  dialog.close();
  screen.game.settle();
  screen.tap(second.bnBuy);
  // The order reads activity, package 2, great thing 1, then 3, 0 and 4 in the order of the
  // touches, not sorted.
  expect(orders()).toEqual([expect.objectContaining({ id: payFor(30), chargeType: `${chosen}_2_1_3_0_4` })]);
  panel.close();
  screen.game.settle();

  // Spoilt choices on the device: place 7 is not in the pool, 1 stands there twice, and more is
  // listed than is kept, which leaves [] and [1, 2, 3]. The text for package 4 breaks off and
  // counts as no choice.
  kuser.localData.set(`chooseGift_${chosen}_3`, '{"left":[7],"right":[1,1,2,3,4]}');
  kuser.localData.set(`chooseGift_${chosen}_4`, '{"left":');
  const again = openPanel(chosen, PanelChooseGift).ls.rows as IrChooseGiftItem[];
  expect(again.slice(1).map(({ selectIdxsLeft, selectIdxsRight }) => [selectIdxsLeft, selectIdxsRight])).toEqual([
    [[1], [3, 0, 4]],
    [[], [1, 2, 3]],
    [[], []],
  ]);
});

// One claim hides both buttons of the first tier; with all three claims the list moves on to the
// tier at 30元.
test('the next tier lies there as soon as one is done; each midnight brings other gifts', () => {
  const panel = openPanel(cloths, PanelRechargeGift);
  const seen = () => [panel.lsItem.rows.length, panel.btnBuy.visible, panel.bnSeckill.visible, panel.btnBuy.text];
  expect(seen()).toEqual([3, true, true, '6元']);
  screen.tap(panel.bnSeckill);
  const order = { id: payFor(30), subId: 'day_1_1', chargeType: `${cloths}` };
  expect(screen.answer()[1]).toMatchObject(order);
  receive(cloths, { claim: { 1: 1 } });
  expect(seen().slice(1, 3)).toEqual([false, false]);
  receive(cloths, { claim: { 1: 1, 2: 1, 3: 1 } });
  expect(seen()).toEqual([3, true, true, '30元']);
  // two midnights, without a new login
  for (const day of [2, 3]) {
    setServerTime(getServerTime() + OneDay, getServerZone());
    // Server time alone does not run the timers. One frame at this speed carries the clock far
    // ahead, and the speed returns to 1 before the game settles.
    clock.speed = OneDay / 20;
    screen.game.frames(1);
    clock.speed = 1;
    screen.game.settle();
    // Older requests are dropped, so that the answer below belongs to the order of the new day.
    screen.asked = [];
    screen.tap(panel.bnSeckill);
    expect(screen.answer()[1]).toMatchObject({ subId: `day_${day}_1` });
  }
});

// A count of 399.996 must be treated as 400: the claim button replaces the one for recharging. The
// request leaves after the alert is confirmed, and carries 2 because the second hero was picked.
test('who is a cent short by a rounding is not kept from his hero; the slot is sent, once', () => {
  expect(dot(bonds)).toBe(1);
  const panel = openPanel(bonds, PanelFetterHero);
  expect([dot(bonds), panel.bnRecharge.visible]).toEqual([0, true]);
  receive(bonds, { count: 399.996 });
  expect([dot(bonds), panel.bnClaim.visible, panel.bnRecharge.visible]).toEqual([0, true, false]);
  screen.tap(panel.bn2);
  expect(panel.imName.source).toBe('JBYXLB-MZRT03_png');
  screen.tap(panel.bnClaim);
  screen.game.settle();
  screen.tap(director.scene.findViews(PanelAlert)[0].bnOk);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: bonds, args: 2 }]);
  expect(panel.destroyed).toBe(true);
});

test('who has his hero is offered no second one', () => {
  receive(bonds, { count: 400, claimed: 1 });
  expect([openPanel(bonds, PanelFetterHero), screen.toasts().length]).toEqual([undefined, 1]);
});

// A claim already made leaves no dot, while an empty claim with the same count gives 2. The prize
// of 123 must stand as 00123 on the five rollers before it is told.
test('the counter stands still at what was drawn, and tells of it once, also when the page closes in the middle', () => {
  Object.assign(kuser.recharge, { rexp: new DataSource(0) });
  receive(toad, { count: 60, claim: { 1: 1 } });
  const activity = kuser.activityMan.getActivity(toad) as MoneyPrayManage;
  expect([activity.getPrayCount(), activity.getCost(), activity.getMax(), dot(toad)]).toEqual([1, 200, 400, 0]);
  receive(toad, { count: 60, claim: {} });
  expect(dot(toad)).toBe(2);
  const host = screen.push(new View({}));
  const page = host.addChild(new PanelMoneyPray(activity));
  screen.game.settle();
  // Taps twice on purpose: after one answer nothing may be left in asked, so the second tap has
  // sent nothing.
  const pray = () => {
    screen.tap(page.bnPray);
    screen.tap(page.bnPray);
    expect(screen.answer({ reward: [[2, 123]] })).toEqual([route.claimActivity, { actId: toad }]);
    expect(screen.asked).toEqual([]);
  };
  const told = () => director.scene.findViews(PanelAlertReward).length;
  pray();
  expect(told()).toBe(0);
  screen.game.frames(250);
  // Each roller has three groups, and the one at y 0 is the one in view.
  const shown = (roller: MoneyPrayNum) => [roller.gp0, roller.gp1, roller.gp2].find(({ y }) => y === 0)?.children[0];
  const digits = (page.gpAni.children as MoneyPrayNum[]).map((roller) => (shown(roller) as Label).text);
  expect(digits.join('')).toBe('00123');
  expect([told(), page.bnPray.enabled]).toEqual([1, true]);
  director.scene.findViews(PanelAlertReward)[0].close();
  screen.game.settle();
  pray();
  // The page goes while the rollers still turn, and the prize must be told all the same, once.
  host.close();
  screen.game.settle();
  expect(told()).toBe(1);
});

test('who comes back to the counter before its answer is there can go on', () => {
  Object.assign(kuser.recharge, { rexp: new DataSource(0) });
  receive(toad, { count: 60, claim: {} });
  const activity = kuser.activityMan.getActivity(toad) as MoneyPrayManage;
  // The first page closes with its request still open. The second is tapped as well, yet one
  // request stands in the end and its button stays enabled.
  const [left, page] = [0, 1].map(() => {
    const host = screen.push(new View({}));
    const counter = host.addChild(new PanelMoneyPray(activity));
    screen.game.settle();
    screen.tap(counter.bnPray);
    if (!counter.bnPray.enabled) host.close();
    screen.game.settle();
    return counter;
  });
  expect([left.destroyed, page.bnPray.enabled, screen.asked.length]).toEqual([true, true, 1]);
});
