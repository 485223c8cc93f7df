/*
 * Plays the fund pages through on a fake screen, from what the server says to what the player
 * sees. A test pushes state in with kuser.remote.receive, mounts a page in a view, taps its
 * buttons and reads the outcome from labels, buttons and requests. Requests queue up in
 * screen.asked; screen.answer replies to the oldest and returns it, so an empty queue afterwards
 * shows that nothing was sent twice. Flights advance by frames that are run by hand, which lets a
 * test stop halfway through one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { countLive, watchLive } from '#engine/live';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelAlert } from '#ui/messages/alert';
import { View } from '#ui/view';
import { Card } from '../cards/card.ts';
import { Recharge } from '../recharge/recharge.ts';
import { GrowFundNew, StageFundManager } from './balancePlans.ts';
import { FakeStages } from './fakeStages.ts';
import { FundRebateManager } from './fundRebate.ts';
import { gradesOf } from './grades.ts';
import { GrowFund } from './growFund.ts';
import type { IrFundRebate, IrFundRebateGroup } from './irFundRebate.ts';
import { PanelBuyFundNotice } from './panelBuyFundNotice.ts';
import { WidgetStageFund } from './planPages.ts';
import type { IrStageFund } from './planRows.ts';
import { WidgetStageFund_2 } from './rebateTree.ts';
import type { IrStageFund_2 } from './rebateTreeRows.ts';
import type { Milestone } from './records.ts';
import { WidgetLvFund_2new, WidgetStageFund_2new } from './widgetFundRebate.ts';
import { WidgetGrowFund } from './widgetGrowFund.ts';

const managers = {
  'inventory.Inventory': Inventory,
  'recharge.Recharge': Recharge,
  'campaign.Card': Card,
  'world.StageManager': FakeStages,
  'campaign.FundRebateManager': FundRebateManager,
  'campaign.StageFundManager': StageFundManager,
  'campaign.GrowFundNew': GrowFundNew,
  'campaign.GrowFund': GrowFund,
};
const REWARD = [[itemIds.ITEM_GOLD, 5]] as const;
/** Frames of the flight and of the counting after it. */
const FLOWN = 200;

let screen: FakeScreen;
// The growth plan test sets no level of its own, so its milestones are measured against this 30.
beforeEach(async () => {
  screen = await FakeScreen.open({ level: 30 }, managers);
});
afterEach(() => screen.close());

/**
 * Gives back the page in its own type, so that a test can reach its parts, and the view, which a
 * test closes to make the page go.
 */
function show<T extends View['children'][number]>(page: T): { page: T; view: View } {
  const view = new View({});
  view.addChild(Object.assign(page, { width: 800, height: 1132 }));
  screen.push(view);
  return { page, view };
}

const [first, second, third] = gradesOf(1);
const claimed = (rows: readonly { id: number }[]) => Object.fromEntries(rows.map(({ id }) => [id, 1]));
/** He has passed the first grade at least, and claimed these. */
const climb = (rows: readonly Milestone[], gradeDict = {}) =>
  kuser.remote.receive({
    'stage.stageId': 1 + Math.max(...[...first.rows, ...rows].map(({ cnt }) => cnt)),
    fundRebate: { 1: { gradeDict, subDict: claimed(rows) } },
  });
/**
 * Flattens the groups, so index 0 is the first milestone of the first grade and first.rows.length
 * - 1 is the last one of that grade.
 */
const rowsOf = ({ ls }: WidgetStageFund_2new) =>
  (ls.rows as IrFundRebateGroup[]).flatMap((group) => group.ls.rows as IrFundRebate[]);
const rewards = () => [...director.scene.findViews(PanelAlertReward)];

test('a claimed milestone is asked for once; when its reward is seen, the counter runs up and the grade is for sale', () => {
  // All but the last are claimed, yet climb puts the stage one past the highest count of the
  // grade, so just the last milestone waits.
  climb(first.rows.slice(0, -1));
  const { page } = show(new WidgetStageFund_2new());
  const row = rowsOf(page)[first.rows.length - 1];
  const before = page.lbNum.text;
  screen.tap(row.bnClaim);
  // This tap comes while the first request is still open, and must not add another.
  screen.tap(row.bnClaim);
  // The new state comes in before the answer, but the counter has to keep its old text until the
  // reward is closed.
  climb(first.rows);
  expect(screen.answer({ reward: REWARD })).toEqual([route.fundRebateClaimSub, { type: 1, id: first.rows.at(-1)?.id }]);
  expect([screen.asked, rewards().length, row.bnClaim.visible]).toEqual([[], 1, false]);
  expect([page.lbNum.text, page.bnBuy.visible]).toEqual([before, false]);
  // Closing the reward sets off the flight; after it the label has counted up to 1500 of the 1500
  // that the grade holds.
  rewards()[0].close();
  screen.game.frames(FLOWN);
  expect([page.lbNum.text, page.bnBuy.visible]).toEqual(['1500/1500', true]);
});

test('the reward is shown although the page has gone, and icons in flight leave nothing behind', () => {
  watchLive(true);
  // Claims the first milestone and closes the view either before the answer comes or 25 frames
  // into the flight.
  const claim = (leaves: boolean) => {
    climb([]);
    const { page, view } = show(new WidgetStageFund_2new());
    screen.tap(rowsOf(page)[0].bnClaim);
    if (leaves) view.close();
    screen.answer({ reward: REWARD });
    expect(rewards()).toHaveLength(1);
    rewards()[0].close();
    screen.game.frames(25); // they are on their way
    if (!leaves) view.close();
    screen.game.settle();
  };
  // One round goes first, so that whatever is created once and then kept is already part of the
  // count that the later rounds are compared with.
  claim(false);
  const before = countLive();
  for (const leaves of [true, false, true, false]) claim(leaves);
  expect(countLive()).toEqual(before);
});

test('a bought grade is claimed; more than it holds is red, and in the end there is nothing to do', () => {
  // The milestones of both grades are in store: 1500 + 3000 = 4500 against the 1500 of grade 1.
  // The 1 in gradeDict means bought but not paid out, hence the claim button.
  climb([...first.rows, ...second.rows], { 1: 1 });
  const { page } = show(new WidgetStageFund_2new());
  expect([page.lbNum.text, page.lbNum.textColor, page.bnClaim.visible]).toEqual(['4500/1500', 0xf41d1d, true]);
  screen.tap(page.bnClaim);
  // With 2 the grade is paid out: 4500 - 1500 leaves 3000, just what grade 2 holds, so that one is
  // offered next.
  climb([...first.rows, ...second.rows], { 1: 2 });
  expect(screen.answer()).toEqual([route.fundRebateClaimGrade, { type: 1, grade: 1 }]);
  expect([page.lbNum.text, page.bnBuy.visible, page.bnClaim.visible]).toEqual(['3000/3000', true, false]);
  page.removeFromParent();
  // With all three grades paid out there is no next one to measure against, so the label must not
  // show a fraction.
  climb([...first.rows, ...second.rows, ...third.rows], { 1: 2, 2: 2, 3: 2 });
  const done = show(new WidgetStageFund_2new()).page;
  expect([done.bnBuy.visible, done.bnClaim.visible, done.imDiamond.visible]).toEqual([false, false, false]);
  expect(done.lbNum.text).not.toContain('/');
});

test('who lacks the VIP level or the card of a grade is told so, and pays nothing', () => {
  const asked: unknown[] = [];
  addEventListener(def.OPEN_BUY_CARD, (card: unknown) => asked.push(card));
  // Two grades are paid out, so the third is the one for sale, and its VIP level stops the player
  // with an alert.
  climb([...first.rows, ...second.rows, ...third.rows], { 1: 2, 2: 2 });
  screen.tap(show(new WidgetStageFund_2new()).page.bnBuy);
  expect(director.scene.findLastView(PanelAlert)?.lbContent.text).toBe('401');
  director.scene.findLastView(PanelAlert)?.doClose();
  // Index 2 is the third grade of the other fund. The event must carry the card of that grade, and
  // no request may go out.
  const levels = gradesOf(2);
  const subDict = claimed(levels.flatMap(({ rows }) => rows));
  kuser.remote.receive({ level: 99, fundRebate: { 2: { gradeDict: { 1: 2, 2: 2 }, subDict } } });
  const { page } = show(new WidgetLvFund_2new());
  expect(page.lbVipLimit.visible).toBe(true);
  screen.tap(page.bnBuy);
  expect([asked, screen.asked]).toEqual([[levels[2].card], []]);
});

test('the tree of coins: a claimed milestone flies into what is in store, and a bought grade can be claimed at once', () => {
  climb(first.rows.slice(0, -1));
  const { page } = show(new WidgetStageFund_2());
  screen.game.frames(10); // it scrolls to what waits
  // This takes the fifth milestone, which is also the last of its grade: the request is checked
  // against first.rows.at(-1).
  const [, , , , last] = first.rows;
  // The row is looked up by id and not by index, and a row of the tree may have no data, hence the
  // optional access.
  const row = (page.ls.rows as IrStageFund_2[]).find(({ data }) => data?.id === last.id) as IrStageFund_2;
  screen.tap(row.bnClaim);
  screen.tap(row.bnClaim);
  climb(first.rows);
  expect(screen.answer({ reward: REWARD })).toEqual([route.fundRebateClaimSub, { type: 1, id: first.rows.at(-1)?.id }]);
  expect([screen.asked, row.bnClaim.visible, page.bnBuy.visible]).toEqual([[], false, false]);
  rewards()[0].close();
  screen.game.frames(FLOWN);
  expect([page.lbNum.text, page.bnBuy.visible]).toEqual(['1500/1500', true]);
  // The purchase arrives while the page is open, and the two buttons must swap without the page
  // being shown again.
  climb(first.rows, { 1: 1 });
  expect([page.bnBuy.visible, page.bnClaim.visible]).toEqual([false, true]);
});

test('a grade that stores nothing has an empty bar', () => {
  // With gold in place of what the grade would store, both sums are 0. The filled share would be 0
  // / 0, so the width is checked to be 0 and not NaN.
  for (const { id } of first.rows) changeRow('fundRebate', [1, id], { high: [[itemIds.ITEM_GOLD, 1]] });
  climb(first.rows);
  const { page } = show(new WidgetStageFund_2new());
  expect([page.lbNum.text, page.impb.clipRect?.width]).toEqual(['0/0', 0]);
});

test('a plan that was not bought offers itself, until it is bought', () => {
  // The free half of milestone 1 is taken, which leaves it locked until the plan is bought;
  // milestones 2 and 3 still have their free halves waiting.
  kuser.remote.receive({ 'stage.stageId': 30, balancePlan: { 1: { claim: { 1: { low: 1 } } } } });
  const { page } = show(new WidgetStageFund());
  const [locked, free, next] = page.ls.rows as IrStageFund[];
  screen.tap(locked.bnClaim);
  const notice = director.scene.findLastView(PanelBuyFundNotice);
  expect([screen.asked, notice?.destroyed]).toEqual([[], false]);
  // The notice listens to the purchase itself and closes without a tap.
  kuser.remote.receive({ 'balancePlan.1.buy': 1 });
  screen.game.settle();
  expect([notice?.destroyed, page.bnBuy.visible, page.imBuyed.visible]).toEqual([true, false, true]);
  // Milestone 2 is tapped twice and 3 once, but only two requests may result.
  for (const { bnClaim } of [free, free, next]) screen.tap(bnClaim);
  // The array is built from left to right: two answers empty the queue first, so a third request
  // would show up behind them.
  const asked = [screen.answer(), screen.answer(), ...screen.asked];
  expect(asked).toEqual([2, 3].map((id) => [route.claimBalancePlan, { type: 1, id }]));
});

test('a tier is bought once by who may; what waits stands first', () => {
  const { page } = show(new WidgetGrowFund());
  const wanted: unknown[] = [];
  addEventListener(def.OPEN_RECHARGE, () => wanted.push('recharge'));
  screen.tap(page.bnBuy);
  expect([wanted, screen.asked]).toEqual([['recharge'], []]);
  kuser.remote.receive({ vip: 1, inventory: { 1: { cid: itemIds.ITEM_DIAMOND, cnt: 500 } } });
  screen.tap(page.bnBuy);
  screen.tap(page.bnBuy);
  // The keys run from 101 to 107, and only 101 has state 3, claimed. It therefore goes to the end
  // of the list, while the other six keep their order.
  const states = Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((i) => [100 + i, { state: i === 1 ? 3 : 0 }]));
  kuser.remote.receive({ growthPlan: { 1: states } });
  // The answer is taken before the queue is read, so the empty list shows that the second tap sent
  // nothing.
  expect([screen.answer(), screen.asked]).toEqual([[route.buyGrowthPlan, { type: 1 }], []]);
  expect([page.bnBuy.visible, page.bnSilver.imDot.visible, page.bnGold.imDot.visible]).toEqual([false, true, false]);
  expect((page.lsCom.data as { id: number }[]).map(({ id }) => id)).toEqual([102, 103, 104, 105, 106, 107, 101]);
});
