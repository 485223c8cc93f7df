/*
 * Opens the fair's panel on a fake screen and checks its pages through taps, pushed records and
 * the requests that come out. Before each test a fresh screen is seeded with running activities
 * and a bag; `open` then goes through the hub activity to the wanted tab and hands back its page.
 * `receive` plays a change from the server, and `answer` yields the request that was waiting, so
 * an empty `asked` after it proves that nothing more was sent.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import type { Offer } from '#activity/offers/offers';
import type { ActivityQuest } from '#activity/records';
import { fairIds, fairTasksId, wineId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import '../quests/holidayDailyTask.ts';
import '../signIns/holidaySign.ts';
import '../sums/accumulativeGift2.ts';
import { NewYearAct } from './newYearAct.ts';
import { PanelNewYear } from './panelNewYear.ts';
import type { IrNewYearRecharge, WgtNewYearRechargeList } from './wgtNewYearRechargeList.ts';
import type { IrNewYearShopping, WgtNewYearShopping } from './wgtNewYearShopping.ts';
import type { IrNewYearDay, WgtNewYearSign } from './wgtNewYearSign.ts';
import type { IrNewYearTask, WgtNewYearTaskList } from './wgtNewYearTaskList.ts';

const { hub, sign, gifts, tasks, haggle, recharge } = fairIds;
const TODAY = 3;
const running = (record: object = {}) => ({ b: 1, e: -1, record });

let screen: FakeScreen;

// The records put the player on day 3 with the first paper claimed and the first gift bought: a 0
// in the claims of `gifts` means it is no longer on sale, a 1 that it still is. Nine of the wine
// are in slot 1, enough for a step of haggling; one test empties that very slot.
beforeEach(async () => {
  const activity = {
    [hub]: running(),
    [sign]: running({ day: TODAY, claim: { 1: 1 } }),
    [gifts]: running({ day: TODAY, claim: { 1: 0, 2: 1, 3: 1 } }),
    [tasks]: running({ day: TODAY }),
    [fairTasksId(TODAY)]: running(),
    [haggle]: running(),
    [recharge]: running({ count: 97.999, claim: { 1: 0, 2: 1, 3: 1 } }),
  };
  const inventory = { 1: { cid: wineId, cnt: 9 }, 2: { cid: itemIds.ITEM_DIAMOND, cnt: 9999 } };
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity, inventory }, managers);
});
afterEach(() => screen.close());

/**
 * The caller names the page type and nothing checks it, so the tab number and the type must fit
 * together. The view stack has its content only once the game has settled.
 */
function open<Page>(tab: number): Page {
  kuser.activityMan.getActivity(hub)?.openPanel(tab);
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelNewYear);
  return panel.viewStack.contentOf(panel.viewStack.selectedIndex) as Page;
}

test('papers of all days that have come can be taken down; of tomorrow’s one only hears', () => {
  const page = open<WgtNewYearSign>(0);
  // Four papers hang in the upper list, so day 5 is row 0 of the lower one.
  const paper = (day: number) => (day > 4 ? page.ls1.rows[day - 5] : page.ls0.rows[day - 1]) as IrNewYearDay;
  const state = () => [page.bnClaim.visible, page.imClaimed.visible, page.bnBuy.visible, page.imBuyed.visible];
  // Pairs of dot and choice: day 1 is claimed, day 2 waits, day 3 waits and is chosen at the
  // start, day 4 has not come.
  expect([1, 2, 3, 4].map((day) => [paper(day).imDot.visible, paper(day).imCur.visible])).toEqual([
    ...[
      [false, false],
      [true, false],
      [true, true],
      [false, false],
    ],
  ]);
  // A day to come brings one message and leaves day 3 on show, with both its gift and its offer
  // open.
  screen.tap(paper(5));
  expect([screen.toasts().length, state()]).toEqual([1, [true, false, true, false]]);
  screen.tap(paper(1));
  expect(state()).toEqual([false, true, false, true]);
  screen.tap(paper(2));
  // Two taps before the record changes must still make a single request.
  screen.tap(page.bnClaim);
  screen.tap(page.bnClaim);
  kuser.remote.receive({ [`activity.${sign}.record`]: { day: TODAY, claim: { 1: 1, 2: 1 } } });
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: sign, args: 2 }], []]);
  expect([state(), paper(2).imDot.visible]).toEqual([[false, true, true, false], false]);
});

test('what comes by itself stands above, then what waits, what is under way, and what is done', () => {
  const quests = Object.values(table.getGroup('activityReward', fairTasksId(TODAY)) ?? {});
  // By place in the table: the fourth task is far past its goal and can be claimed, and the -1 of
  // the third marks it as claimed, which is why it ends up last.
  const progress = [0, 1, -1, 999, 2];
  kuser.remote.receive({ questActivity: Object.fromEntries(quests.map(({ id }, i) => [id, [progress[i]]])) });
  const page = open<WgtNewYearTaskList>(1);
  const rows = page.ls.rows as IrNewYearTask[];
  // The list holds the table's own row objects, so `indexOf` finds them by identity.
  expect((page.ls.data as ActivityQuest[]).map((quest) => quests.indexOf(quest))).toEqual([0, 3, 1, 4, 2]);
  expect(rows.map(({ currentState }) => currentState).slice(0, 3)).toEqual(['going', 'claim', 'going']);
  expect(rows.slice(0, 3).map(({ bnGoto, bnClaim }) => [bnGoto.visible, bnClaim.visible])).toEqual([
    ...[
      [false, false],
      [false, true],
      [true, false],
    ],
  ]);
});

test('a price falls with each step, is what the server asks for, and six taps are one request', () => {
  // With one step the first haggling is also the last, and with two sales the second purchase
  // empties the stall.
  changeRow('bargainActivity', [haggle, 1], { originPrice: [itemIds.ITEM_DIAMOND, 100], discount: [0.55], times: 2 });
  const [good] = open<WgtNewYearShopping>(2).ls.rows as IrNewYearShopping[];
  const seen = () => [good.lbPrice.text, good.bnBargain.visible, good.lbMaxDiscount.visible, good.imBuyed.visible];
  const record = (haggled: object) => kuser.remote.receive({ [`activity.${haggle}.record.bh`]: { 1: haggled } });
  expect(seen()).toEqual(['100', true, false, false]);
  for (let i = 0; i < 6; i++) screen.tap(good.bnBargain);
  // 100 × 0.55 comes out a hair above 55 in floating point, and rounding that up would give 56;
  // the expected 55 guards the cleaning done before `Math.ceil`.
  record({ c: 1, bc: 0 });
  expect([screen.answer(), screen.asked]).toEqual([
    [route.claimActivity, { actId: haggle, args: { cmd: 'dis', id: 1 } }],
    [],
  ]);
  // Lets the price finish counting down from 100, as the label passes through other numbers on the
  // way.
  screen.game.frames(100);
  expect([seen(), good.imDiscount.source]).toEqual([['55', false, true, false], 'zhe05.5_png']);
  // Two purchases of two: the good is sold out and its label returns to the full price.
  record({ c: 1, bc: 2 });
  expect(seen()).toEqual(['100', false, false, true]);
});

test('who lacks the wine hears of it, and nothing is sent', () => {
  kuser.remote.receive({ 'inventory.1': { cid: wineId, cnt: 0 } });
  const [good] = open<WgtNewYearShopping>(2).ls.rows as IrNewYearShopping[];
  screen.tap(good.bnBargain);
  expect([screen.asked, screen.toasts().length]).toEqual([[], 1]);
});

test('sums: what waits is first, and cents that only a machine sees are no reason to wait', () => {
  const page = open<WgtNewYearRechargeList>(3);
  const rows = page.ls.rows as IrNewYearRecharge[];
  // Offers 2 and 3 wait, 4 to 6 have no claim entry yet, and 1 has been claimed.
  expect((page.ls.data as Offer[]).map(({ id }) => id)).toEqual([2, 3, 4, 5, 6, 1]);
  // 97.999 is rounded to 98, which both the label and the state must use.
  expect([rows[1].lbProcess.text, rows[1].currentState, rows[2].currentState]).toEqual(['(98/98)', 'claim', 'going']);
  screen.tap(rows[1].bnClaim);
  // The request carries the offer's id, 3, though it stands in the second row.
  expect(screen.answer()).toEqual([route.claimActivity, { actId: recharge, args: 3 }]);
});

test('whatever else belongs to the fair has no tab, and the chosen one says what it is about', () => {
  // The group of the day's tasks has no page, so three members give two tabs. The 2 below counts
  // members, not tabs: it means `sign`, which is the second tab, at index 1.
  changeRow('activity', hub, { relateActs: [fairTasksId(TODAY), haggle, sign] });
  const panel = screen.push(new PanelNewYear(new NewYearAct(hub), 2));
  expect([panel.tabbar.rows.length, panel.tabbar.selectedIndex, panel.lbDesc.text]).toEqual([
    ...[2, 1, table.get('str', 'lbFairSign').TEXT],
  ]);
});
