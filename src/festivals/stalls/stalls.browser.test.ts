/*
 * Drives the four stalls within their hub panel on a fake screen, from a tap to the request and
 * from a changed record to what the rows show. Each test gets its page from open, which also sets
 * the shared screen, and then changes values through kuser.remote. Bound rows are checked right
 * after apply, while a list made anew is checked after the game has settled. The bare imports are
 * needed beside the type imports, which are erased and load nothing.
 */
import { afterEach, expect, test } from 'vitest';
import { bundlesOf } from '#activity/bundles';
import { ActivityMan } from '#activity/model/activityMan';
import type { HolidayAct } from '#activity/model/groups';
import { midAutumnIds, moonGiftIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import '#items/cells/costCells';
import '#items/cells/rewardCells';
import { PanelHoliday2 } from '../hubs/hubs.ts';
import '../hubs/managers.ts';
import type { TabHolidayDiscountShop, WidgetHolidayDiscountShop } from './holidayDiscountShop.ts';
import './holidayDiscountShop.ts';
import type { TabHoliday2MagicStore, WidgetHoliday2MagicStore } from './holidayMagicStore.ts';
import './holidayMagicStore.ts';
import type { TabHoliday2MoneyGift, WidgetHoliday2MoneyGift } from './holidayMoneyGift.ts';
import './holidayMoneyGift.ts';
import type { TabHolidayTaskShop, WidgetHolidayTaskShop } from './holidayTaskShop.ts';
import './holidayTaskShop.ts';

/**
 * Set by open and closed after each test, even if an expectation fails, so a test has one screen
 * at a time.
 */
let screen: FakeScreen;
afterEach(() => screen.close());

/** All of a day's goods, of which so many are left. */
const stock = (activity: number, day: number, left = 1) => ({
  day,
  shops: Object.fromEntries(bundlesOf(activity, day).map(({ id }) => [id, { count: left }])),
});

/**
 * The record is a function because it is called after the fake screen has opened and before the
 * panel is made, so a test can change table rows there in time for the first list. What returns is
 * the content of the tab the hub has selected; the cast to Page is not checked at run time.
 */
async function open<Page>(hub: number, id: number, record: () => object, more = {}): Promise<Page> {
  const times = { b: 1, e: 9e9 };
  screen = await FakeScreen.open({ level: 30, ...more }, { 'campaign.ActivityMan': ActivityMan });
  kuser.remote.apply({ activity: { [hub]: times, [id]: { ...times, record: record() } } });
  screen.game.frames(5);
  const panel = screen.push(new PanelHoliday2(kuser.activityMan.getActivity(hub) as HolidayAct));
  return panel.viewStack.contentOf(panel.viewStack.selectedIndex) as Page;
}

test('a stall: who is honoured may buy, once for two quick taps; at midnight other goods lie there', async () => {
  const { hub, discounts } = midAutumnIds;
  const page = await open<TabHolidayDiscountShop>(hub, discounts, () => stock(discounts, 1), { vip: 2 });
  // A function, since the list may hold other rows after the change of day.
  const rows = () => page.lsItem.rows as WidgetHolidayDiscountShop[];
  const third = rows()[2];
  expect([third.bnBuy.enabled, third.imVipBg.source]).toEqual([false, 'ribbon_grey_png']);
  kuser.remote.apply({ vip: 3 });
  expect([third.bnBuy.enabled, third.imVipBg.source]).toEqual([true, 'ribbon_red_png']);
  // Two taps before any reply must leave one request: answer takes it, and asked is then empty.
  for (let i = 0; i < 2; i++) screen.tap(third.bnBuy);
  kuser.remote.apply({ [`activity.${discounts}.record.shops.3.count`]: 0 });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: discounts, args: { shopId: 3, count: 1 } }]);
  expect([screen.asked, third.imSellOut.visible, third.bnBuy.visible]).toEqual([[], true, false]);

  // Replaces the whole record with that of day 2, so the page has to fill its list with the goods
  // 5 to 8.
  kuser.remote.receive({ [`activity.${discounts}.record`]: stock(discounts, 2) });
  screen.game.settle();
  expect(rows().map(({ data }) => data.id)).toEqual([5, 6, 7, 8]);
});

test('the hare sells what he has to players of a level; who lacks cakes buys nothing', async () => {
  const { hub, store } = midAutumnIds;
  const setUp = () => {
    const [first] = bundlesOf(store, 1);
    // The day's rows are written back complete, keyed by id, with minLv 31 on the first alone; the
    // player starts at level 30.
    changeRow('activityShop', [store, 1], {
      ...Object.fromEntries(bundlesOf(store, 1).map((row) => [row.id, row])),
      [first.id]: { ...first, minLv: 31 },
    });
    const record = stock(store, 1);
    record.shops[2].count = 0;
    return record;
  };
  const page = await open<TabHoliday2MagicStore>(hub, store, setUp, { vip: 9 });
  const ids = () => (page.lsItem.rows as WidgetHoliday2MagicStore[]).map(({ data }) => data.id);
  // Good 1 is above the player's level, and good 2 has a count of 0 and therefore comes last.
  expect(ids()).toEqual([3, 4, 2]);
  kuser.remote.apply({ level: 31 });
  screen.game.settle();
  expect(ids()).toEqual([1, 3, 4, 2]);
  // Rank 9 lets the button show, but the player was given no cakes: the tap must bring one toast
  // and no claim request.
  screen.tap((page.lsItem.rows as WidgetHoliday2MagicStore[])[0].btnClaim);
  expect([screen.asked.filter(([name]) => name === route.claimActivity), screen.toasts().length]).toEqual([[], 1]);
});

test('a seal breaks when enough is done', async () => {
  const { hub, taskShop } = midAutumnIds;
  const page = await open<TabHolidayTaskShop>(hub, taskShop, () => stock(taskShop, 1));
  const [row] = page.lsItem.rows as WidgetHolidayTaskShop[];
  const { sType, score = 0, desc } = row.data;
  // In order: sealed, for sale, sold out. One of the three is true at each step below.
  const shown = () => [row.imInactive.visible, row.bnBuy.visible, row.imSellOut.visible];
  expect([shown(), row.lbDesc.text]).toEqual([[true, false, false], `${desc}(0/${score})`]);
  // Exactly the needed score, as the seal breaks at equality.
  kuser.remote.apply({ [`counter.sysScore.${sType}`]: score });
  expect(shown()).toEqual([false, true, false]);
  kuser.remote.apply({ [`activity.${taskShop}.record.shops.1.count`]: 0 });
  expect(shown()).toEqual([false, false, true]);
});

test('hampers that were bought lie below, and the others are paid for by their names', async () => {
  const { hub, packs } = moonGiftIds;
  const page = await open<TabHoliday2MoneyGift>(hub, packs, () => ({ recharge: { 1: 1 } }));
  const rows = page.lsItem.rows as WidgetHoliday2MoneyGift[];
  // Offer 1 is bought from the start, so it has to be the last row and carry the mark.
  expect(rows.map(({ data, imBuyed }) => [data.id, imBuyed.visible]).slice(-1)).toEqual([[1, true]]);
  screen.tap(rows[0].bnBuy);
  const order = { id: payFor(30), subId: 2, chargeType: `${packs}`, entry: `OneRecharge_${packs}_2` };
  expect(screen.answer()).toEqual([route.pay, expect.objectContaining(order)]);
  // The purchase is now in the record: the first row must still be offer 2, since the list is not
  // sorted again, but with the mark in place of the button.
  kuser.remote.apply({ [`activity.${packs}.record.recharge`]: { 1: 1, 2: 1 } });
  expect([rows[0].data.id, rows[0].imBuyed.visible, rows[0].bnBuy.visible]).toEqual([2, true, false]);
});
