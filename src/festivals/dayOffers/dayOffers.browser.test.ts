/*
 * Plays the four day offers against a fake screen and server: a record is put into the player's
 * remote data, the activity is fetched from the real manager, and its panel is pushed and tapped.
 * The tests then compare what the panel shows, whether the activity's mark is lit, and which
 * request went out. Each test begins with run, which opens the shared screen, and keep may change
 * the record only after that. The screen is closed after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { isOpenDailyRg } from '#activity/offers/dailyReminder';
import type { OfferRecord } from '#activity/offers/offers';
import { dayOfferIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import '#items/cells/rewardCells';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { type DailyRechargeManager, PanelDailyRecharge } from './dailyRecharge.ts';
import { type DailyTotalRecharge, type IrDailyTotalRecharge, PanelDailyTotalRecharge } from './dailyTotalRecharge.ts';
import { type OneRechargeManage, PanelOneRecharge, type WidgetOneRechargeItem } from './oneRecharge.ts';
import type { PanelNewServer7days } from './panelNewServer7days.ts';

const { granary, road, archery, recruits } = dayOfferIds;

let screen: FakeScreen;
afterEach(() => screen.close());

/**
 * Opens a fresh screen with one activity running and gives that activity back. The default level
 * of 25 lies above the level 10 at which the offers begin to come up by themselves.
 */
async function run<A>(id: number, record: OfferRecord = {}, level = 25): Promise<A> {
  const remote = { level, activity: { [id]: { b: 1, e: -1, record } } };
  screen = await FakeScreen.open(remote, { 'campaign.ActivityMan': ActivityMan });
  return kuser.activityMan.getActivity(id) as A;
}
/**
 * Replaces the whole record, as news from the server would, so a field that is left out is gone.
 * Requests asked so far are dropped, so that later checks see new ones alone.
 */
function keep(id: number, record: OfferRecord): void {
  kuser.remote.receive({ [`activity.${id}.record`]: record });
  screen.game.settle();
  screen.asked = [];
}

test("the day's barn is filled, claimed once, and filled anew the next day", async () => {
  const activity = await run<DailyRechargeManager>(granary, { day: 1, count: 29.99 });
  const says = () => [activity.proDs.value, activity.dsOpen.value, activity.up.value];
  // Nothing waits yet, as proDs is 0, so the 1 in up comes from the day's reminder. Once the panel
  // has been opened that is gone, and up is 0 below.
  expect(says()).toEqual([0, 1, 1]); // today's reminder
  const panel = screen.push(new PanelDailyRecharge(activity));
  const shows = () => [panel.lbProgress.text, panel.btnRecharge.enabled, panel.imDot.visible];
  expect([says(), shows()]).toEqual([
    [0, 1, 0],
    ['29.99/30', true, false],
  ]);
  // The price of 30 is just reached and the claim entry is 1, so the gift waits, with its dot and
  // an enabled button.
  keep(granary, { day: 1, count: 30, claim: { 1: 1 } });
  expect([says(), shows()]).toEqual([
    [1, 1, 1],
    ['30/30', true, true],
  ]);
  // Two taps in a row must send one request: the answer takes it, and nothing is left in asked.
  screen.tap(panel.btnRecharge);
  screen.tap(panel.btnRecharge);
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: granary, args: 1 }], []]);
  // A claim of 0 means it has been taken. Paying beyond the price doesn't bring it back, and
  // dsOpen closes the offer.
  keep(granary, { day: 1, count: 36, claim: { 1: 0 } });
  expect([says(), shows()]).toEqual([
    [0, 0, 0],
    ['36/30', false, false],
  ]);
  // Day 2 has no claim and nothing paid, so the offer opens again.
  keep(granary, { day: 2, count: 0, claim: {} });
  expect([says(), shows()]).toEqual([
    [0, 1, 0],
    ['0/30', true, false],
  ]);
});

test('it comes up by itself once in a login, to whom it can, and not when it is switched off for the day', async () => {
  const activity = await run<DailyRechargeManager>(granary);
  // Just below the level that is needed; 10 is the first that passes.
  kuser.remote.receive({ level: 9 });
  expect(activity.invokeDisplay()).toBe(false);
  kuser.remote.receive({ level: 10 });
  expect(activity.invokeDisplay()).toBe(true);
  // Lets the pushed panel be created, which is what sets the flag that refuses the next call.
  screen.game.settle();
  expect(activity.invokeDisplay()).toBe(false);
  // Clears the mark of this login, so that the last refusal can't come from it.
  isOpenDailyRg.value = false;
  // Coming up by itself had set the tick, so this tap takes it away and stores today's date. The
  // push has set the login flag again, hence the second reset.
  screen.tap((screen.push(new PanelDailyRecharge(activity)) as PanelDailyRecharge).gpTips);
  isOpenDailyRg.value = false;
  expect(activity.invokeDisplay()).toBe(false);
});

test('a ladder shows the rows of its day, and their states by what the server says', async () => {
  // One row for each state: 0 is done, 1 waits, and row 3 has no entry. Row 6 belongs to day 2.
  const activity = await run<DailyTotalRecharge>(road, { day: 1, count: 12.345, claim: { 1: 0, 2: 1, 6: 1 } });
  const page = new PanelDailyTotalRecharge(activity);
  screen.push(new PanelCampainEmpty(page));
  const rows = () => page.lsClaim.rows as IrDailyTotalRecharge[];
  expect(
    rows()
      .slice(0, 3)
      .map(({ currentState }) => currentState),
  ).toEqual(['done', 'claim', 'going']);
  expect([rows()[1].lbProgress.text, activity.up.value]).toEqual(['12.35/30', 1]);
  screen.tap(rows()[1].btnClaim);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: road, args: 2 }]);
  // Both claims of day 1 are used. The one of row 6 must not light the mark until its day comes.
  keep(road, { day: 1, count: 30, claim: { 1: 0, 2: 0, 6: 1 } });
  expect(activity.up.value).toBe(0);
  keep(road, { day: 2, count: 0, claim: { 6: 1 } });
  expect([activity.up.value, rows()[0].currentState]).toEqual([1, 'claim']);
  // Without a record the page falls back to day 1 with no claims, so its first row is 'going'
  // again.
  kuser.remote.receive({ [`activity.${road}`]: null }); // it ends before his eyes
  screen.game.settle();
  expect([activity.up.value, rows()[0].currentState]).toEqual([0, 'going']);
});

// The first price counts 3 times a day. Two purchases with one gift waiting leave 3 - (2 - 1) = 2.
// Five purchases are cut to 3, which leaves 0.
test.each([
  ['waits', { recharge: { 1: 2 }, claim: { 1: 1 } }, ['enable', '2']],
  ['is used up', { recharge: { 1: 5 }, claim: { 1: 0 } }, ['empty', '0']],
  ['is open', {}, ['normal', '3']],
])('a gift for each purchase: one that %s', async (_, record, shown) => {
  const activity = await run<OneRechargeManage>(archery, { day: 1, ...record });
  const page = new PanelOneRecharge(activity);
  screen.push(new PanelCampainEmpty(page));
  // Shows the first price alone, so the row that is checked doesn't depend on how sortList orders
  // them.
  page.lsClaim.data = activity.getList().slice(0, 1);
  screen.game.settle();
  const [row] = page.lsClaim.rows as WidgetOneRechargeItem[];
  expect([row.currentState, row.lbProgress.text]).toEqual(shown);
  // This offer isn't one of those that sell packages, so it doesn't come up by itself.
  expect([activity.up.value, activity.invokeDisplay()]).toEqual([Number(shown[0] === 'enable'), false]);
});

test('packages of seven days: as far as the day, bought and then claimed', async () => {
  const activity = await run<OneRechargeManage>(recruits, { day: 3, recharge: { 1: 1, 2: 1 }, claim: { 1: 1 } });
  // Day 2 is bought but unclaimed, which lights the mark; day 3 is still to be bought, which lets
  // the panel come up.
  expect([activity.up.value, activity.invokeDisplay()]).toEqual([1, true]);
  screen.game.settle();
  expect(activity.invokeDisplay()).toBe(false);
  const panel = director.scene.topView as PanelNewServer7days;
  screen.asked = [];
  const shows = () => [panel.bnBuy.visible, panel.bnClaim.visible, panel.bnClaim.enabled];
  // It opens at the newest day, the third, which isn't bought yet.
  expect([shows(), panel.bnBuy.text]).toEqual([[true, false, false], '45元']);
  // Day 4 hasn't come, so the tap brings a message and the page stays.
  screen.tap(panel.bnRight);
  expect(screen.toasts()).toEqual(['21435']);
  screen.tap(panel.bnBuy);
  expect(screen.answer()).toMatchObject([route.pay, { chargeType: `${recruits}`, subId: 3 }]);
  screen.tap(panel.bnLeft);
  screen.game.settle();
  expect(shows()).toEqual([false, true, true]);
  screen.tap(panel.bnClaim);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: recruits, args: { day: 2 } }]);
  keep(recruits, { day: 3, recharge: { 1: 1, 2: 1 }, claim: { 1: 1, 2: 1 } });
  // After the claim the button stays visible but disabled, and with all purchases claimed the mark
  // goes out.
  expect([shows(), activity.up.value]).toEqual([[false, true, false], 0]);
});
