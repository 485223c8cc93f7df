/*
 * Plays the sign-in panels on a fake screen, with records put in as if the server had sent them.
 * Each test opens an activity through its manager, taps, and compares what is shown with the
 * requests that were asked. Taking an answer removes a request from those still open, so an empty
 * rest proves that nothing more was sent. The activities are made anew before each test, and the
 * clock is put back after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { fairIds, lanternShopId, lanternSignId, weekSignId } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { localTimeZone, OneDay, OneSecond, setServerTime } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import type { HolidaySignManager } from './holidaySign.ts';
import './holidaySign.ts';
import type { IrSevenDaySignReward, PanelSevenDaySign } from './panelSevenDaySign.ts';
import { type IrSevenDaySignReward2, PanelSevenDaySign2 } from './panelSevenDaySign2.ts';

let screen: FakeScreen;
const running = (record: object) => ({ b: 1, e: -1, record });

// In the sign-ins an entry in `claim` means the day is taken; in the shop it is the number still
// on sale, so there day 1 is sold out and day 3 has one left.
beforeEach(async () => {
  const activity = {
    [weekSignId]: running({ day: 3, claim: { 1: 1, 2: 1 } }),
    [lanternSignId]: running({ day: 3, claim: { 1: 1 } }),
    [fairIds.sign]: running({ day: 1, claim: {} }),
    [lanternShopId]: running({ day: 3, claim: { 1: 0, 3: 1 } }),
  };
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity }, managers);
});
afterEach(() => {
  screen.close();
  // One test moves the server's clock, which would otherwise stay moved for those that follow.
  setServerTime(Date.now(), localTimeZone);
});

const open = (id: number) => {
  (kuser.activityMan.getActivity(id) as HolidaySignManager).openPanel();
  screen.game.settle();
};
const dot = (id: number) => kuser.redot[`activity-${id}`]?.value;

test('today is signed once; at midnight the next day begins before the player’s eyes', () => {
  open(weekSignId);
  const [view] = director.scene.findViews(PanelCampainEmpty);
  const page = view.children[0] as PanelSevenDaySign;
  // Gives the days marked as claimed, then those marked as today, counted from 1 by the place of
  // the row.
  const days = () => {
    const rows = page.ls.rows as IrSevenDaySignReward[];
    const where = (is: (row: IrSevenDaySignReward) => boolean) => rows.flatMap((row, i) => (is(row) ? i + 1 : []));
    return [where(({ imClaimed }) => imClaimed.visible), where(({ imToday }) => imToday.visible)];
  };
  expect([days(), dot(weekSignId), page.bnClaim.enabled]).toEqual([[[1, 2], [3]], 1, true]);
  expect(page.ls.rows.map((row) => (row as IrSevenDaySignReward).currentState).indexOf('seven')).toBe(6);
  screen.tap(page.bnClaim);
  // The second tap comes before any answer, and must not lead to a second request.
  screen.tap(page.bnClaim);
  kuser.remote.receive({ [`activity.${weekSignId}.record`]: { day: 3, claim: { 1: 1, 2: 1, 3: 1 } } });
  // The order counts: the answer takes out the one claim, and only then is the list seen to be
  // empty.
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: weekSignId }], []]);
  expect([days(), dot(weekSignId), page.bnClaim.enabled]).toEqual([[[1, 2, 3], [3]], 0, false]);
  // Changes the day alone. As `claim` has no entry for 4, the button is enabled again.
  kuser.remote.receive({ [`activity.${weekSignId}.record.day`]: 4 });
  expect([days()[1], page.bnClaim.enabled]).toEqual([[4], true]);
});

test('where a thing waits at the end of the week, there is no guest', () => {
  open(fairIds.sign);
  const [view] = director.scene.findViews(PanelCampainEmpty);
  const { gpHero, ls } = view.children[0] as PanelSevenDaySign;
  // All seven rows are there, but the last reward is no hero, so the box for the figure stays
  // empty.
  expect([gpHero.children.length, ls.rows.length]).toEqual([0, 7]);
});

test('a tap as the day changes signs for no other day than was seen', () => {
  // Three seconds into a day, which is within the minute in which sign asks for the server's state
  // before it claims.
  setServerTime(OneDay + 3 * OneSecond, 0);
  open(weekSignId);
  const [view] = director.scene.findViews(PanelCampainEmpty);
  const { bnClaim } = view.children[0] as PanelSevenDaySign;
  // Forgets what opening the page has asked, so that only the tap is measured.
  screen.asked = [];
  screen.tap(bnClaim);
  // Day 4 arrives while the sync is still unanswered. The tap was made on day 3, so its claim is
  // dropped once the answer comes.
  kuser.remote.receive({ [`activity.${weekSignId}.record.day`]: 4 });
  expect([screen.answer()[0], screen.asked]).toEqual([route.sync, []]);
  screen.tap(bnClaim);
  // Answers the second tap's own sync; this time the day is still the one seen, and the claim
  // follows.
  screen.answer();
  expect(screen.answer()).toEqual([route.claimActivity, { actId: weekSignId }]);
});

test('only today’s lantern can be lit, and only what is on sale is sold', () => {
  open(lanternSignId);
  const [panel] = director.scene.findViews(PanelSevenDaySign2);
  const lantern = (day: number) => {
    // The first three hang in ls1, the rest in ls2: day 5 is row 1 of the second list.
    const rows = day > 3 ? panel.ls2.rows : panel.ls1.rows;
    return rows[day > 3 ? day - 4 : day - 1] as IrSevenDaySignReward2;
  };
  const offers = (day: number) => {
    screen.tap(lantern(day));
    return [panel.bnClaim.visible, panel.imClaimDot.visible];
  };
  // The entries are evaluated from left to right, each with its tap, so the first is read before
  // any lantern is chosen.
  expect([panel.bnClaim.visible, offers(2), offers(5), offers(3)]).toEqual([
    ...[true, [false, false], [false, false]],
    [true, true],
  ]);
  screen.tap(panel.bnShop);
  // Day 2 is not passed on day 3, because its package runs longer than its day; the last check
  // finds it passed on day 4.
  const marks = [1, 2, 3].map((day) => [lantern(day).imBuyed.visible, lantern(day).imPassed.visible]);
  expect(marks).toEqual([
    [true, false],
    [false, false],
    [false, false],
  ]);
  expect([offers(1)[0], offers(2)[0], offers(3)[0], offers(4)[0]]).toEqual([false, false, true, false]);
  kuser.remote.receive({ [`activity.${lanternShopId}.record`]: { day: 4, claim: { 1: 0, 3: 0, 4: 1 } } });
  screen.game.settle();
  expect([lantern(2).imPassed.visible, lantern(3).imBuyed.visible]).toEqual([true, true]);
});
