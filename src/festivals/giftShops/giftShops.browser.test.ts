/*
 * Plays several festival offers on a fake screen: records are pushed in as if from the server,
 * pages are opened and tapped, and then rows, red dots and outgoing requests are compared. Before
 * each test a new screen is opened on which the activities run with empty records, so a test first
 * sends the record it needs. Some offers are opened through their activity and looked up in the
 * scene, others are built by hand and put into an empty view. In both cases the game is settled
 * before anything is read.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { bundlesOf } from '#activity/bundles';
import { ActivityMan } from '#activity/model/activityMan';
import { choiceIds, giftShopIds, orderIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import '../coupons/coupons.ts';
import { PanelCoupons, type WidgetCoupons } from '../coupons/panelCoupons.ts';
import { PanelSelectHeroGift } from '../selectHero/panelSelectHeroGift.ts';
import '../selectHero/selectHeroGift.ts';
import { PanelSelectHeroGiftConfirm, type WidgetSelectHeroGift } from '../selectHero/widgetSelectHeroGift.ts';
import '../series/seriesManager.ts';
import { Series, type WidgetSeries } from '../series/seriesRecharge.ts';
import { type IrTotalConsume, PanelTotalConsume } from '../spent/panelTotalConsume.ts';
import '../spent/totalConsume.ts';
import { MagicStore, type WidgetMagicStore } from './magicStore.ts';
import './magicStoreManager.ts';
import { PanelTimeSale, type WidgetTimeSale } from './timeSale.ts';

const { series, coupons, gourd, gong, granary } = giftShopIds;
const [order] = orderIds;

let screen: FakeScreen;
beforeEach(async () => {
  const now = getServerTime() / OneSecond;
  // Begin and end are in seconds, so the server time is divided first. Each call makes a fresh
  // record object, so no two activities share one.
  const running = () => ({ b: Math.round(now - 10), e: Math.round(now + OneDay / OneSecond), record: {} });
  const ids = [series, coupons, gourd, gong, granary, choiceIds.orders, ...orderIds];
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const activity = Object.fromEntries(ids.map((id) => [id, running()]));
  screen = await FakeScreen.open({ vip: 3, level: 29, activity }, managers);
});
afterEach(() => screen.close());

/**
 * The cast to never lets one helper feed constructors that expect different activity types.
 */
const activityOf = (id: number) => kuser.activityMan.getActivity(id) as never;
/**
 * Without such a dot this is NaN, which equals neither 0 nor 1, so a missing dot cannot pass for
 * one that is off.
 */
const dot = (id: number) => Number(kuser.redot[`activity-${id}`]?.value);
/**
 * The record is replaced as a whole: entries left out of the next call are gone, and later steps
 * count on that. Settling lets the bound lists follow before they are read.
 */
const receive = (id: number, record: object) => {
  kuser.remote.receive({ [`activity.${id}.record`]: record });
  screen.game.settle();
};
const openPanel = <V extends View>(id: number, Panel: new (...args: never[]) => V): V => {
  kuser.activityMan.getActivity(id)?.openPanel();
  screen.game.settle();
  return director.scene.findViews(Panel)[0] as V;
};
const openPage = <P extends Series | MagicStore | PanelSelectHeroGift>(page: P): P => {
  screen.push(new View({})).addChild(page);
  screen.game.settle();
  return page;
};

test('the gourd shows what is for this level today; what is sold out stands below, and the next day has other goods', () => {
  // The index 0 gives the first thing a count of 0 and all others 1, so just row 1 is sold out.
  const shops = Object.fromEntries(bundlesOf(gourd, 1).map(({ id }, i) => [id, { count: i && 1 }]));
  receive(gourd, { day: 1, shops });
  const page = openPage(new MagicStore(activityOf(gourd)));
  // Read anew at each use, because a new record sorts the list again.
  const rows = () => page.lsClaim.rows as WidgetMagicStore[];
  // 4 is from level 30 on, 5 up to 29
  expect(rows().map(({ data, btnChange }) => [data.rid, btnChange.skin])).toEqual([
    ...[2, 3, 5].map((rid) => [rid, 'BtnGreen']),
    [1, 'BtnGray'],
    [6, 'BtnGreen'],
  ]);
  // Row 3 is the sold out one and takes no touch. The two taps on the first row make one request,
  // since the second comes while the first is still unanswered.
  screen.tap(rows()[3].btnChange);
  screen.tap(rows()[0].btnChange);
  screen.tap(rows()[0].btnChange);
  expect([screen.answer(), screen.asked]).toEqual([
    [route.claimActivity, { actId: gourd, args: { shopId: 2, count: 1 } }],
    [],
  ]);
  receive(gourd, { day: 2, shops: { 7: { count: 1 } } });
  expect(rows()[0].data.rid).toBe(7);
});

test('the gong sells each thing once, and some only to honoured guests', () => {
  kuser.remote.receive({ vip: 1 });
  receive(gong, { shops: { 2: { count: 1 }, 3: { count: 1 }, 4: { count: 1 } } });
  const { lsItem } = openPanel(gong, PanelTimeSale);
  // A locked thing keeps its button, but disabled, so both flags are needed to tell whether it can
  // be bought. With vip 1, row 2 is on sale, row 1 has no count and shows as bought, and row 3 is
  // locked and shows neither.
  const seen = (lsItem.rows as WidgetTimeSale[]).map(({ data, btnBuy, imBuy }) => [
    ...[data.rid, btnBuy.visible && btnBuy.enabled, imBuy.visible],
  ]);
  expect(seen).toEqual([
    [2, true, false],
    [1, false, true],
    [3, false, false],
  ]);
});

test('slips that are held come first, and each asks for what it still needs', () => {
  expect(dot(coupons)).toBe(1); // not seen today
  receive(coupons, { coupons: { 3: 1, 6: 2 } });
  const { lsCoupon } = openPanel(coupons, PanelCoupons);
  const seen = () =>
    (lsCoupon.rows as WidgetCoupons[]).slice(0, 3).map(({ data, btnClaim, btnRecharge, lbGoto }) => {
      // The first visible part gives the word, so the order of the questions matters if several
      // are visible.
      const act = btnClaim.visible ? 'claim' : btnRecharge.visible ? 'recharge' : lbGoto.visible ? 'win' : 'none';
      return `${data.cdata.id} ${act}`;
    });
  // The panel stays open over all three records, and the rows keep the order 3, 6, 1 even when the
  // record no longer holds any slips.
  const states = [{ coupons: { 3: 1, 6: 2 } }, { coupons: {}, claim: { 3: 1 } }, {}].map((record) => {
    receive(coupons, record);
    return [...seen(), dot(coupons)];
  });
  expect(states).toEqual([
    ['3 recharge', '6 claim', '1 none', 1],
    ['3 claim', '6 none', '1 none', 1],
    ['3 win', '6 none', '1 none', 0],
  ]);
});

test('days that are reached fill the bar, claimed or not; without the first one nothing can be claimed', () => {
  const page = openPage(new Series(activityOf(series)));
  const { gpProgress, imProgress, gp } = page.wgtProgress;
  // A bar without a clip gives -1, so it is not mistaken for an empty bar of width 0.
  const filled = () => Math.round(imProgress.clipRect?.width ?? -1);
  expect([page.lbDay.text, filled(), gpProgress.width]).toEqual(['累计0天', 0, 665]);
  // A count of 6 is enough for a day and 5 is not, which leaves the fifth day unreached below.
  const post = (isClaim: number, count = 6) => ({ count, isClaim });
  receive(series, { 1: post(1), 2: post(0), 3: post(0), 4: post(0), 5: post(0, 5) });
  // half-way between the third day and the fifth
  expect([page.lbDay.text, filled(), dot(series)]).toEqual(['累计4天', 42 + 2.5 * 140, 1]);
  const rows = () => page.lsClaim.rows as WidgetSeries[];
  expect(rows().map(({ data }) => data.rid)).toEqual([2, 3, 4, 5]);
  expect(rows().map(({ btnClaim }) => btnClaim.visible)).toEqual([true, true, true, false]);
  // Day 2 has its full count again, but the record has no first day now, and so the first row
  // offers nothing.
  receive(series, { 2: post(0) });
  expect(rows()[0].btnClaim.visible).toBe(false);
  expect(gp.width).toBeGreaterThan(600);
});

test('what is spent counts to the coin; the dot looks at the first gift until one is taken', () => {
  // 499 and 500 lie on both sides of the first step: the dot is off at one and on at the other,
  // with nothing in claim yet.
  const seen = [
    { count: 499 },
    { count: 500 },
    { count: 1500, claim: { 1: 1 } },
    { count: 1500, claim: { 1: 1, 2: 0 } },
  ].map((record) => {
    receive(granary, record);
    return dot(granary);
  });
  expect(seen).toEqual([0, 1, 1, 0]);
  const rows = openPanel(granary, PanelTotalConsume).ls.rows as IrTotalConsume[];
  expect(
    rows
      .slice(0, 3)
      .map(({ bnClaim, imClaimed, imNot }) => [bnClaim, imClaimed, imNot].findIndex((part) => part.visible)),
  ).toEqual([1, 0, 2]);
});

test('who has recharged enough chooses a hero, and takes him after a second look', () => {
  // 240 - 210.1 comes out slightly above 29.9 in floating point, so the text below also proves
  // that the rest is rounded.
  receive(order, { count: 210.1 });
  // The page belongs to the choice activity, while the record and the claim go by the id of the
  // single order.
  const page = openPage(new PanelSelectHeroGift(activityOf(choiceIds.orders)));
  const [row] = page.ls.rows as WidgetSelectHeroGift[];
  expect([row.lbRecharge.text, row.bn.text]).toEqual(['充值29.9元可得', '去充值']);
  receive(order, { count: 240, claim: { 1: 1 } });
  expect([row.bn.text, dot(order)]).toEqual(['领取', 1]);
  screen.tap(row.ls.rows[2]);
  expect(row.ls.rows.map(({ currentState }) => currentState)).toEqual(['normal', 'normal', 'selected', 'normal']);
  screen.tap(row.bn);
  screen.game.settle();
  const [confirm] = director.scene.findViews(PanelSelectHeroGiftConfirm);
  // The second tap must not send a second claim: after one answer nothing is left in asked. The
  // argument 2 is the place of the chosen hero, counted from 0.
  screen.tap(confirm.bnClaim);
  screen.tap(confirm.bnClaim);
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: order, args: 2 }], []]);
  expect(confirm.destroyed).toBe(true);
  receive(order, { count: 240, claim: { 1: 0 }, claimed: 1 });
  expect([row.bn.visible, row.lbRecharge.visible, dot(order)]).toEqual([false, false, 0]);
});
