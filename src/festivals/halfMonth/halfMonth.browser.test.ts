/*
 * Drives the real panel on a fake screen: taps go in, requests are answered, and changes of the
 * server's record are pushed in between. Both tests open the panel with two days running, so
 * activity 62 is today. They check that a double tap asks once, and that the page redraws from the
 * pushed record while it stays open.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import '#items/cells/rewardCells';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import '#ui/tabs/comTab';
import './halfMonth.ts';
import { PanelHalfMonth } from './panelHalfMonth.ts';
import type { WidgetHalfMonTask } from './widgetHalfMonTask.ts';

/**
 * By shop id, how many are left. Sorted by that count the rows stand as 2, 3, 1, so the first two
 * can be bought and the last cannot.
 */
const shops = { 1: { count: 0 }, 2: { count: 2 }, 3: { count: 1 } };
/**
 * Days before the given number are open and carry a stock; later ones have state 0 and no record
 * at all. With 2, activities 61 and 62 are open.
 */
const running = (days: number) => ({
  60: { b: 1, e: -1, state: 1 },
  ...Object.fromEntries(
    [0, 1, 2, 3, 4, 5, 6].map((i) => [
      61 + i,
      { b: 1, e: 9e9, state: Number(i < days), ...(i < days && { record: { shops } }) },
    ]),
  ),
});

let screen: FakeScreen;
async function open(questActivity: object): Promise<PanelHalfMonth> {
  const remote = { activity: running(2), questActivity };
  screen = await FakeScreen.open(remote, { 'campaign.ActivityMan': ActivityMan });
  return screen.push(new PanelHalfMonth());
}
afterEach(() => screen.close());

test('signed once; a new day opens its own while the player looks', async () => {
  const panel = await open({ 6201: [1] });
  screen.tap(panel.btnClaim);
  // The second tap comes before the answer and must not ask again: after one answer the list of
  // requests is empty.
  screen.tap(panel.btnClaim);
  kuser.remote.apply({ 'questActivity.6201': [-1] });
  expect(screen.answer()).toEqual([route.claimQuestActivity, { actId: 62, qid: 6201 }]);
  expect([screen.asked, panel.btnClaim.text, panel.btnClaim.enabled]).toEqual([[], '已领取', false]);
  screen.tap(panel.lsDay.rows[2]);
  expect(panel.btnClaim.visible).toBe(false);
  // Day and quest arrive in one push while the third day is already chosen, so its button has to
  // appear without another tap.
  kuser.remote.apply({ activity: running(3), 'questActivity.6301': [1] });
  screen.game.settle();
  expect([panel.btnClaim.visible, panel.btnClaim.enabled]).toEqual([true, true]);
});

test('the store sells what is left, and nothing of a day that has not come', async () => {
  const panel = await open({});
  const rows = () => panel.lsTask.rows as WidgetHalfMonTask[];
  screen.tap(panel.lsType.rows[3]);
  expect(rows().map(({ btnBuy }) => btnBuy.enabled)).toEqual([true, true, false]);
  screen.tap(rows()[0].btnBuy);
  screen.tap(rows()[0].btnBuy);
  // Shop 2 sells out, so shop 3 with its one piece moves to the top and is the one row still
  // enabled.
  kuser.remote.apply({ 'activity.62.record.shops.2.count': 0 });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: 62, args: { shopId: 2 } }]);
  screen.game.settle();
  expect([screen.asked, rows().map(({ btnBuy }) => btnBuy.enabled)]).toEqual([[], [true, false, false]]);
  // The fifth day is activity 65, past today's 62: its rows show the lock in place of the button.
  screen.tap(panel.lsDay.rows[4]);
  screen.tap(panel.lsType.rows[3]);
  expect(rows().map(({ btnBuy, imOpen }) => [btnBuy.visible, imOpen.visible])).toEqual([
    [false, true],
    [false, true],
    [false, true],
  ]);
});
