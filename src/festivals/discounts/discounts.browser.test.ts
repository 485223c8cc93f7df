/*
 * Checks the recruit coupons against a fake server record: how many extra pulls a paid sum brings,
 * what the panels show, and when dot and coupon go out. Before each test the activity is opened
 * for ten seconds, with two free pulls, one extra pull and 128 paid. The tests then change the
 * record or run frames to let time pass.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { recruitDiscountActivityId as id } from '#content/tables/ids';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { FakeScreen } from '#player/fakeScreen';
import { PanelRecruitDiscount, PanelRecruitDiscountAdd, type WidgetRecruitDiscount } from './panelRecruitDiscount.ts';
import { extraTimes } from './records.ts';
import type { RecruitDiscount } from './recruitDiscount.ts';
import { WidgetRecruitDiscountAdd } from './widgetRecruitDiscountAdd.ts';

let screen: FakeScreen;
/**
 * Fifty frames make a second here; the rounding keeps the count whole for fractions.
 */
const seconds = (count: number) => screen.game.frames(Math.round(count * 50));
const activity = () => kuser.activityMan.getActivity(id) as RecruitDiscount;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ level: 20 }, managers);
  // The end is given in seconds while the server's time is in finer units, hence the division.
  const e = Math.floor(getServerTime() / OneSecond) + 10;
  const record = { discount: 0.8, freeTimes: 2, extraTimes: 1, recharge: 128 };
  kuser.remote.receive({ [`activity.${id}`]: { b: 1, e, record } });
});
afterEach(() => screen.close());

test('a sum brings all rows that it reaches', () => {
  // A step counts from its exact sum on: 97 brings nothing and 98 the first pull. Beyond the
  // highest step it stays at 6.
  expect([0, 97, 98, 400, 648, 9999].map((yuan) => extraTimes(id, yuan))).toEqual([0, 0, 1, 3, 6, 6]);
  // An activity without rows brings nothing, however much was paid.
  expect(extraTimes(1, 9999)).toBe(0);
});

test('a coupon for each pool, and how to get more', () => {
  dispatchEvent('recruitDiscount');
  seconds(1);
  const [panel] = director.scene.findViews(PanelRecruitDiscount);
  const rows = panel.gpContent.children as WidgetRecruitDiscount[];
  // 0.8 reads as 8折; 2 of the 3 free pulls are left, and 128 paid has brought one extra pull,
  // which is still there. The two pools share one record, so both rows read the same.
  expect(rows.map(({ lbDiscount, lbTimes, lbAddTimes }) => [lbDiscount.text, lbTimes.text, lbAddTimes.text])).toEqual(
    Array(2).fill(['8折', '2/3', '1/1']),
  );
  expect(panel.height).toBe(831);
  screen.tap(panel.lbAddTimes);
  seconds(1);
  const [decree] = director.scene.findViews(PanelRecruitDiscountAdd);
  expect(decree.gpContent.width).toBeGreaterThan(400); // it was one letter wide
});

test('with the last pull the dot goes out; with the last second the coupon goes', () => {
  const coupon = new WidgetRecruitDiscountAdd();
  coupon.setData(activity());
  director.scene.baseView.addChild(coupon);
  seconds(1);
  // The coupon adds both kinds of pull: 2 and 1 make 3.
  expect([coupon.visible, coupon.lbTimes.text, activity().up.value]).toEqual([true, '3', 1]);
  kuser.remote.receive({ [`activity.${id}.record.freeTimes`]: 0, [`activity.${id}.record.extraTimes`]: 0 });
  // Used up is not over: the coupon stays as long as the activity is open, only its dot goes.
  expect([coupon.visible, coupon.lbTimes.text, activity().up.value]).toEqual([true, '0', 0]);
  // Together with the second above this makes 12, past the end that was set at 10.
  seconds(11);
  expect([coupon.visible, activity().open.value]).toEqual([false, 0]);
});

test('without one that is open there is nothing to tell', () => {
  // Has to be closed before the panel is made, which picks the open activities when it is created.
  activity().timeOpen.value = 0;
  const panel = screen.push(new PanelRecruitDiscount());
  seconds(1);
  // Without a row there is no activity to tell of, so the tap opens nothing and the panel stays on
  // top.
  screen.tap(panel.lbAddTimes);
  expect([panel.height, director.getTopView()]).toEqual([500, panel]);
});
