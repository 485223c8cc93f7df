/*
 * Drives the mark page and its milestone panel on a fake screen, from taps to pop-ups. Before each
 * test the same record and bag are laid down and the page is pushed; a test then taps, answers the
 * waiting request by hand and lets frames pass. What the server keeps changes through
 * kuser.remote.receive, apart from the answer to a draw, so a test can send the one without the
 * other. Time passes in frames, so the roll and the flight have to be played through before a
 * reward shows.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { drawIds } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelSixMark } from './panelSixMark.ts';
import { PanelSixMarkCharge } from './panels.ts';
import type { SixMark } from './sixMark.ts';
import './sixMark.ts';

const [id] = drawIds.marks;
const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HJMJ } = itemIds;

let screen: FakeScreen;
let page: PanelSixMark;

beforeEach(async () => {
  // One scroll draw is made and mark 2 is claimed, so the first test finds 15 bubbles, and the
  // number of a mark that has none is at hand. The count of 30 is what the milestones are measured
  // against.
  const activity = { [id]: { b: 1, e: -1, data: id, record: { secretCount: 1, rewardClaim: { 2: 1 }, count: 30 } } };
  const inventory = { 1: { cid: ITEM_DIAMOND, cnt: 500 }, 2: { cid: ITEM_HJMJ, cnt: 1 } };
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity, inventory } as never, managers);
  page = new PanelSixMark(kuser.activityMan.getActivity(id) as SixMark);
  screen.push(new PanelCampainEmpty(page));
});
afterEach(() => screen.close());

const left = () => page.rollContainer.children.length;
const shown = () => director.scene.findViews(PanelAlertReward).length;
const reward = [[ITEM_HERO_RECRUIT, 1]];
/**
 * Frames that the tests count as one second.
 */
const SECONDS = 60;

test('one draw at a time; its bubble comes to the front, and then the globe holds one less', () => {
  // No diamond draw is made yet, so the first price, 20, stands. The scroll label reads held over
  // price: 1 of 1.
  expect([left(), page.lbGoldCost.text, page.lbItemCost.text]).toEqual([15, '20', '1/1']);
  // Both buttons share one Draw, so the first tap keeps the other two out, and a single request is
  // expected below.
  for (const button of [page.bnGold, page.bnBook, page.bnGold]) screen.tap(button);
  screen.game.settle();
  // The record names mark 1 as claimed before the answer comes. The bubble must still be there to
  // roll, because a new record renews the costs and not the board.
  kuser.remote.receive({ [`activity.${id}.record`]: { secretDiamondCount: 1, rewardClaim: { 1: 1, 2: 1 } } });
  expect([screen.answer({ index: 1, reward }), screen.asked]).toEqual([
    [route.claimActivity, { actId: id, args: { type: 'secretReward', costType: 'secretDiamond' } }],
    [],
  ]);
  // The draw is still under way after one second, as the rest, the flight and the light alone take
  // three. The scroll button must therefore ask nothing.
  screen.game.frames(SECONDS);
  screen.tap(page.bnBook);
  expect([shown(), screen.asked]).toEqual([0, []]);
  // How long the roll takes hangs on chance, since each bubble has to bounce once more after its
  // time. So this looks once a second, up to 20 times.
  for (let i = 0; i < 20 && !shown(); i++) screen.game.frames(SECONDS);
  // Marks 1 and 2 are gone, which leaves 14; the front is empty again, and one diamond draw made
  // moves the price on to 25.
  expect([shown(), left(), page.gpEnd.children.length, page.lbGoldCost.text]).toEqual([1, 14, 0, '25']);
});

test('while the bubbles roll, nothing is laid out anew', () => {
  screen.tap(page.bnGold);
  screen.answer({ index: 1, reward });
  const begun = page.rollContainer.children.map(({ x }) => x);
  // Moving bubbles must not set off a layout of the whole stage in every frame. The comparison of
  // x below proves that they did move meanwhile.
  const layouts = vi.spyOn(screen.game.screen.stage.root, 'layOut');
  screen.game.frames(SECONDS / 2);
  expect([layouts.mock.calls.length, page.rollContainer.children.some(({ x }, i) => x !== begun[i])]).toEqual([
    0,
    true,
  ]);
});

test('what is on no place of the globe is shown all the same', () => {
  screen.tap(page.bnGold);
  // Mark 2 is claimed from the start and has no bubble. The page then skips the roll, and the
  // reward shows without it.
  screen.answer({ index: 2, reward });
  screen.game.settle();
  expect([shown(), left()]).toEqual([1, 15]);
});

test('a page that closes in the middle shows what was won, once', () => {
  screen.tap(page.bnGold);
  screen.answer({ index: 1, reward });
  screen.game.frames(SECONDS);
  page.close();
  // Long enough for a timer or tween that outlived the page to bring a second pop-up.
  screen.game.frames(20 * SECONDS);
  expect(shown()).toBe(1);
});

test('after the last draws both ways say so, and nothing is asked', () => {
  // Both counts lie past the end of their price lists, so there is no price to check and a tap
  // ends in a message.
  kuser.remote.receive({ [`activity.${id}.record`]: { secretDiamondCount: 10, secretCount: 6 } });
  screen.tap(page.bnGold);
  screen.tap(page.bnBook);
  expect([screen.toasts(), screen.asked, page.bnGet.visible]).toEqual([
    [code.DONT_HAVE_GOLDCOUNT, code.DONT_HAVE_BOOKCOUNT].map((number) => expect.stringContaining(`${number}`)),
    [],
    false,
  ]);
});

test('a milestone waits from the very sum on; what is claimed comes last', () => {
  const panel = screen.push(new PanelSixMarkCharge(id, 'recharge'));
  const states = () =>
    (panel.lsItem.rows as { data: { rid: number; state: number } }[]).map(({ data }) => [data.rid, data.state]);
  // Pairs of milestone and state: 1 can be claimed, 2 is not reached yet. With 30 recharged the
  // first two are open.
  expect(states()).toEqual([
    [1, 1],
    [2, 1],
    [3, 2],
    [4, 2],
  ]);
  kuser.remote.receive({ [`activity.${id}.record.rechargeClaim`]: { 1: 1 } });
  screen.game.settle();
  // State 3, claimed, sorts behind the others, so milestone 1 moves from the first row to the
  // last.
  expect(states()[3]).toEqual([1, 3]);
});

test('three lines of others’ luck are kept, and nothing else', () => {
  const activity = kuser.activityMan.getActivity(id) as SixMark;
  // Four arrive and the oldest is dropped. The event after them bears another key and must not
  // push out a fourth name.
  for (const name of ['a', 'b', 'c', 'd']) dispatchEvent('onBroadCastEvt', ['chaojidajiang2', name]);
  dispatchEvent('onBroadCastEvt', ['BroadVip', 'e']);
  expect(activity.lines.map(([, name]) => name)).toEqual(['b', 'c', 'd']);
});

test('draws leave nothing behind', () => {
  // Mark 1 has a bubble, so the draw goes through roll, flight and light rather than the short
  // way.
  expect(leftBehind(screen, page.bnGold, { index: 1, reward })).toEqual({});
});
