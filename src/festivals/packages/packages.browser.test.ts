/*
 * Tests of both package pages on a fake screen, with table rows of their own in place of the real
 * ones. Each test fills the table through `sell`, opens a page and reads its cells; the second one
 * also taps them, looks at the requests and plays the server's answers into the client's state.
 * The screen is shared in `screen`, opened anew before each test at level 30 with both activities
 * running, and closed after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import type { Offer } from '#activity/offers/offers';
import { packageIds } from '#content/tables/ids';
import { payFor } from '#content/tables/packagePrices';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import type { WidgetDailySpecailPackage } from './packageCells.ts';
import { TabDailySpecailPackage, TabWeekSpecailPackage } from './packageTabs.ts';
import { PanelSpecailPackage } from './panelSpecailPackage.ts';
import type { SpecialPackages } from './specialPackages.ts';
import './specialPackages.ts';

const { day, week } = packageIds;
const running = { b: 1, e: -1, record: {} };
let screen: FakeScreen;

/** In place of all that there is. */
function sell(activity: number, rows: Omit<Offer, 'id'>[]): void {
  const before = table.getGroup('rechargeReward', activity) ?? {};
  // The old rows go first, since the new ones may be fewer and would leave some of them behind.
  for (const id of Object.keys(before)) changeRow('rechargeReward', [activity, id], null);
  // Ids count from 1 in the order given, so the expectations can name packages by their place. One
  // purchase is allowed unless the row says otherwise, as `row` is spread last.
  for (const [i, row] of rows.entries())
    changeRow('rechargeReward', [activity, i + 1], { id: i + 1, times: 1, ...row });
}

const things = (count: number) => Array.from({ length: count }, () => [itemIds.ITEM_GOLD, 1] as const);
const chargeId = [payFor(6)];

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ level: 30, activity: { [day]: running, [week]: running } }, managers);
});
afterEach(() => screen.close());

function open(Tab: typeof TabDailySpecailPackage | typeof TabWeekSpecailPackage, id: number) {
  const page = new Tab(kuser.activityMan.getActivity(id) as SpecialPackages);
  screen.push(new View({})).addChild(page);
  screen.game.settle();
  // A function and no array: each claim lays the grid anew with new cells, so the children have to
  // be read again after it.
  return () => page.gpItem.children as WidgetDailySpecailPackage[];
}

test('who is of the right level sees a package; three stand in a row, which is as high as the highest', () => {
  // At level 30 the first is in, as an upper end of 0 is none, and so is the second, as both ends
  // count. The third ends at 25 and the fifth begins at 31. The seventh waits for a feature that
  // is closed below. That leaves 1, 2, 4 and 6.
  sell(week, [
    { levels: [20, 0], chargeId, rewards: things(5) },
    { levels: [30, 30], chargeId, rewards: things(3) },
    { levels: [10, 25], chargeId, rewards: things(3) },
    { chargeId, rewards: things(3) },
    { levels: [31, 40], chargeId, rewards: things(3) },
    { chargeId, rewards: things(7) },
    { open: 'runic', rewards: things(1) },
  ]);
  kuser.open.runic = new DataSource<unknown>(false);
  const cells = open(TabWeekSpecailPackage, week);
  // Package 6 is the fourth one shown and so begins the second row. It stands at 442, because
  // package 1 has five rewards and takes the long skin.
  expect(cells().map(({ data, x, y }) => [data.cdata.id, x, y])).toEqual([
    [1, 0, 0],
    [2, 248, 0],
    [4, 496, 0],
    [6, 0, 442],
  ]);
  // The last cell has seven rewards. Numbers 4 and 5 make the third pair at 2 * 125 = 250, and
  // number 6 is alone in the middle at 375.
  const stack = cells()[3].gpReward.children.map((thing) => [
    thing.y,
    'horizontalCenter' in thing && thing.horizontalCenter,
  ]);
  expect(stack.slice(4)).toEqual([
    [250, -65],
    [250, 65],
    [375, 0],
  ]);
  expect(kuser.redot[`activity-${week}`]?.value).toBe(1); // the free one calls, though it is still locked
});

test('a free package is asked for once and calls no more; one that is bought shows it at once', () => {
  sell(day, [
    { times: 2, rewards: things(1) },
    { chargeId, rewards: things(2) },
  ]);
  const cells = open(TabDailySpecailPackage, day);
  expect([cells()[0].imgDot.visible, kuser.redot.dailySpecailPackage?.value]).toEqual([true, 1]);
  screen.tap(cells()[0].gpClick);
  // The second tap comes before any answer. The cell still has two left and asks again, yet one
  // request is all that may go out.
  screen.tap(cells()[0].gpClick);
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: day, args: 1 }], []]);
  kuser.remote.receive({ [`activity.${day}.record`]: { claim: { 1: 1 } } });
  // One of two is claimed: the cell keeps its dot, as one is left, while the dot of the hub goes
  // out with the first claim.
  expect([cells()[0].imgDot.visible, kuser.redot.dailySpecailPackage?.value]).toEqual([true, 0]);

  screen.tap(cells()[1].gpClick);
  const [popUp] = director.scene.findViews(PanelSpecailPackage);
  screen.tap(popUp.btnBuy);
  expect(screen.asked.map(([route, order]) => [route, order])).toEqual([
    [route.pay, expect.objectContaining({ id: chargeId[0], chargeType: `${day}_2` })],
  ]);
  // Now both are used up, 2 of 2 and 1 of 1, so the cells show it and the next tap must open no
  // pop-up.
  kuser.remote.receive({ [`activity.${day}.record`]: { claim: { 1: 2, 2: 1 } } });
  screen.game.settle();
  expect(cells().map(({ gpClaim }) => gpClaim.visible)).toEqual([true, true]);
  screen.tap(cells()[1].gpClick);
  expect(director.scene.findViews(PanelSpecailPackage)).toEqual([]);
});
