/*
 * Drives the purchase panels on a fake screen: records are delivered as if by the server, buttons
 * are tapped, and the tests compare the requests sent with what the panels and reminders show. A
 * new screen is opened before each test, with an activity for each id in purchaseIds, and closed
 * after it, so records do not carry over. Within a test the order counts, since a later record is
 * received by the panel that is already open. Requests gather in screen.asked until they are
 * answered.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import type { OfferRecord } from '#activity/offers/offers';
import { purchaseIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import {
  ContinuouslyRechargeActivity,
  type IrContinuouslyRecharge,
  PanelContinuouslyRecharge,
} from './continuouslyRecharge.ts';
import { type IrDailyOneRecharge, PanelDailyOneRecharge } from './dailyOneRecharge.ts';
import { type IrDailyGift, PanelDailyGift } from './openGift.ts';
import { PanelTimeCard } from './timeCard.ts';

const { parcels, lampTree, lamps, caravan } = purchaseIds;

let screen: FakeScreen;
beforeEach(async () => {
  // The map builds a new entry for each id, so no two activities share a record.
  const activity = Object.fromEntries(
    Object.values(purchaseIds).map((id) => [id, { b: 1, e: -1, state: 1, record: { day: 1, count: 0, claim: {} } }]),
  );
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity }, managers);
});
afterEach(() => screen.close());

const activityOf = <A>(id: number) => kuser.activityMan.getActivity(id) as A;
/**
 * Day 1 stands before the spread, so a record with a day of its own, such as { day: 4 }, overrides
 * it. The game is settled here so that callers can read the panels at once.
 */
const receive = (id: number, record: OfferRecord) => {
  kuser.remote.receive({ [`activity.${id}.record`]: { day: 1, ...record } });
  screen.game.settle();
};
/**
 * Without a reminder under that key this is NaN, so an expected 0 also proves that the reminder
 * exists.
 */
const dot = (id: number) => Number(kuser.redot[`activity-${id}`]?.value);

test('the next caravan takes the place of the one that is unloaded', () => {
  receive(caravan, { recharge: { 6: 2 }, claim: { 1: 1, 2: 1 } });
  const panel = screen.push(new PanelContinuouslyRecharge(activityOf(caravan)));
  const [row, next] = panel.ls.rows as IrContinuouslyRecharge[];
  expect([panel.ls.rows.length, dot(caravan), row.lbProgress.text]).toEqual([3, 2, '进度 2/1']);
  screen.tap(row.bnClaim);
  // The second tap comes before the first is answered. That asked is empty after one answer shows
  // that only one request went out.
  screen.tap(row.bnClaim);
  receive(caravan, { recharge: { 6: 2 }, claim: { 1: 0, 2: 1 } });
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: caravan, args: 1 }], []]);
  // Step 1 is now claimed, so the same row shows step 2 of the same purchase: still 2 bought, but
  // 2 needed where it was 1.
  expect([row.lbProgress.text, row.bnClaim.visible]).toEqual(['进度 2/2', true]);
  receive(caravan, { recharge: { 6: 2, 30: 1 }, claim: { 1: 0, 2: 1, 4: 1 } }); // bought while it is open
  expect([next.lbProgress.text, next.bnClaim.visible]).toEqual(['进度 1/1', true]);
});

test('what the caravan asks for may have words of other colours', () => {
  changeRow('rechargeReward', [caravan, 1], { desc: '单笔充值{2480|6元}' });
  const panel = screen.push(new PanelContinuouslyRecharge(new ContinuouslyRechargeActivity(caravan)));
  const [row] = panel.ls.rows as IrContinuouslyRecharge[];
  // The marked part becomes a run of its own, and neither the braces nor the number before the bar
  // may show up in the words.
  expect(row.lbDesc.runs?.map(({ text }) => text)).toEqual(['单笔充值', '6元']);
});

test('on the short screen of a tablet the caravan stands in the middle, as large as other panels', () => {
  screen.game.resize(410, 590);
  const { gp } = screen.push(new PanelContinuouslyRecharge(activityOf(caravan)));
  screen.game.settle();
  const { x, width } = director.getTransformedBounds(gp);
  // A panel shrunk further to fit the small screen would be narrower than its own width times the
  // scale, and fail here.
  expect(width).toBeCloseTo(gp.width * director.UIScale);
  expect(x + width / 2).toBeCloseTo(director.width / 2);
});

test('a lamp that was lit waits for days, one that was missed stays dark', () => {
  receive(lamps, { day: 4, claimed: { 1: 1, 2: 1 }, claim: { 1: 0, 2: 1 } });
  const page = new PanelDailyOneRecharge(activityOf(lamps));
  // Read before the page is pushed: the reminder follows the record and needs no open page.
  expect(dot(lamps)).toBe(1);
  screen.push(new PanelCampainEmpty(page));
  // The rows are taken by index from the first, so the list is brought to its top and settled
  // before they are read.
  page.sc.scrollV = 0;
  screen.game.settle();
  const rows = page.ls.rows as IrDailyOneRecharge[];
  // On day 4: lamp 1 was lit and its gift fetched, lamp 2 was lit and its gift waits, lamp 3 has
  // no entry and its day is over, lamp 4 is today's, and lamp 5 is still to come.
  expect(rows.slice(0, 5).map(({ currentState }) => currentState)).toEqual([
    ...['done', 'claim', 'missed', 'going', 'locked'],
  ]);
  screen.tap(rows[1].bnClaim);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: lamps, args: 2 }]);
  receive(lamps, { day: 4, claimed: { 1: 1, 2: 1 }, claim: { 1: 0, 2: 0 } });
  expect([rows[1].currentState, dot(lamps)]).toEqual(['done', 0]); // today’s reminder is out, too
});

test('a parcel is paid for, fetched and sold out; at midnight others lie there', () => {
  const panel = screen.push(new PanelDailyGift(activityOf(parcels)));
  // The panel syncs as soon as it is created. That request is taken out of the queue here and
  // checked below, so that the next answer belongs to the payment.
  const syncs = screen.asked.splice(0).map(([asked]) => asked);
  // Looked up at each use, because the list is filled anew when the day changes.
  const row = () => panel.ls.rows[1] as IrDailyGift;
  screen.tap(row().bnBuy);
  const [asked, payload] = screen.answer();
  expect([syncs, asked, payload]).toMatchObject([
    ...[[route.sync], route.pay],
    { id: payFor(12), chargeType: `${parcels}`, subId: 2 },
  ]);
  // The only purchase is used up, but claim 1 goes first, so the button stays and now fetches the
  // gift.
  receive(parcels, { recharge: { 2: 1 }, claim: { 2: 1 } });
  expect([row().lbPrice.text, dot(parcels)]).toEqual(['领取', 1]);
  screen.tap(row().bnBuy);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: parcels, args: 2 }]);
  receive(parcels, { recharge: { 2: 1 }, claim: { 2: 0 } });
  expect([row().imClaimed.visible, row().bnBuy.visible, dot(parcels)]).toEqual([true, false, 0]);
  // The old purchase of pack 2 is still in the record; the second row now holds pack 5, which has
  // no entry and can be bought.
  receive(parcels, { day: 2, recharge: { 2: 1 }, claim: {} });
  expect([row().data.id, row().bnBuy.visible]).toEqual([5, true]);
  // Spreading makes a copy, so the pack in the list is not altered by the test.
  row().data = { ...row().data, chargeId: payFor(12) as never }; // as in tables that name a single one
  expect(row().lbPrice.text).toBe('12元');
});

test('the gift of the lifetime card is there once, and the offer goes with it', () => {
  const panel = screen.push(new PanelTimeCard(activityOf(lampTree)));
  // Gives the button's words, or false when it is hidden, then the reminder, then whether the
  // offer is open.
  const state = (record: OfferRecord) => {
    receive(lampTree, record);
    return [panel.btnBuy.visible && panel.btnBuy.text, dot(lampTree), kuser.open[`activity-${lampTree}`]?.value];
  };
  // The elements are evaluated from left to right on the same panel, so the card goes through
  // unpaid, paid and claimed in that order.
  expect([state({}), state({ recharge: { 13: 1 } }), state({ recharge: { 13: 1 }, claim: { 13: 1 } })]).toEqual([
    ['98元', 0, 1],
    ['领取', 1, 1],
    [false, 0, 0],
  ]);
});
