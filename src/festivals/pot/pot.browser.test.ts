/*
 * Runs the draw page on a fake screen: posts are handed to it directly, requests are answered by
 * hand, and time passes in frames that a test asks for. Screen and page are made anew before each
 * test, so neither carries state over to the next one. The statements follow the order of events,
 * and an expectation placed before a call to frames checks what holds at once, without waiting for
 * the animation.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { potId, stakeIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import './luckyRotaryDrawAct.ts';
import type { PanelLuckyRotaryDraw } from './panelLuckyRotaryDraw.ts';
import type { PotPost } from './records.ts';

let screen: FakeScreen;
let page: PanelLuckyRotaryDraw;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const remote = { inventory: { 1: { cid: stakeIds.coin, cnt: 9 } }, activity: { [potId]: { b: 1, e: -1 } } };
  screen = await FakeScreen.open(remote, managers);
  kuser.activityMan.getActivity(potId)?.openPanel();
  screen.game.settle();
  // The activity opens its page as the first child of an empty frame, so it is looked up there
  // once the scene has settled.
  page = [...director.scene.findViews(PanelCampainEmpty)][0].children[0] as PanelLuckyRotaryDraw;
  screen.asked = []; // its channel, and the first post
});
afterEach(() => screen.close());

const post = (num: number, round = 1, logs: PotPost['logs'] = []): PotPost => ({ num, round, logs });
const coins = () => page.gpCoin.children.length;
const popUps = () => [...director.scene.findViews(PanelAlertReward)];
/** Frames in which coins have fallen, and the light has turned. */
const FALL = 60;
const TURN = 225;

test('coins pile up as far as there is room, and the uppermost ones go first', () => {
  // After the fall 92 coins are left of 95: the surplus ones go, while the label keeps the true
  // number.
  page.onPost(post(90));
  screen.game.frames(FALL);
  page.onPost(post(95));
  expect(coins()).toBe(95);
  screen.game.frames(FALL);
  expect([coins(), page.lbNum.text]).toEqual([92, '×95']);
  for (const num of [50, 0]) {
    page.onPost(post(num));
    expect(coins()).toBe(num);
  }
});

test('a lucky place shows its share, rounded up', () => {
  // With 101 coins a share is seldom whole: a ratio of 0.05, say, takes 5.05 and would show 6.
  page.onPost(post(101));
  const shares = [page.wgt2, page.wgt5, page.wgt9].map(({ lbNum }) => lbNum.text);
  expect(shares).toEqual(['6', '21', '101']);
});

test('while the light turns, others change nothing; then the last post counts', () => {
  page.onPost(post(60));
  screen.tap(page.bnDraw);
  // This tap comes while the first request is pending and must send nothing, which the empty list
  // of requests below proves.
  screen.tap(page.bnDraw);
  expect(screen.answer({ reward: [[2, 25]], drawId: 10, round: 1 })).toEqual([
    route.claimActivity,
    { actId: potId, args: 'draw' },
  ]);
  expect(screen.asked).toEqual([]);
  page.onPost(post(66));
  page.onPost(post(72));
  expect([page.lbNum.text, popUps().length]).toEqual(['×60', 0]);
  screen.game.frames(TURN);
  // 1476 is four full turns and 36 degrees. The label still holds 60, as the pop-up is not closed
  // yet.
  expect([page.imChooseLight.angle, page.lbNum.text, popUps().length]).toEqual([1476, '×60', 1]);
  popUps()[0].close();
  screen.game.settle();
  screen.game.frames(2);
  expect(page.lbNum.text).toBe('×72');
  screen.tap(page.bnDraw);
  screen.answer({ reward: [[2, 25]], drawId: 1, round: 1 });
  screen.game.frames(TURN);
  // Three full turns and 72 degrees: place 1 lies one step of 36 degrees after place 10.
  expect(page.imChooseLight.angle).toBe(1152);
});

test('after a lost answer the pot moves on, and the next one can begin', () => {
  page.onPost(post(60));
  screen.tap(page.bnDraw);
  page.onPost(post(66));
  screen.answer({ code: 104 });
  // An error code starts no turn, so the post that was held back shows at once.
  expect(page.lbNum.text).toBe('×66');
  screen.tap(page.bnDraw);
  expect(screen.asked.length).toBe(1);
});

test('somebody else has ended the round: the light turns over what lies there now', () => {
  page.onPost(post(60));
  screen.tap(page.bnDraw);
  // Round 2 arrives before the answer, which names round 2 as well, so 66 shows before the light
  // has turned.
  page.onPost(post(66, 2));
  screen.answer({ reward: [[1101, 66]], drawId: 9, round: 2 });
  expect(page.lbNum.text).toBe('×66');
  screen.game.frames(TURN);
  expect(popUps().length).toBe(1);
});

test('winners go round when there are more than find room', () => {
  const winner = ['rotaryDrawLuckyLog', 'Zilong', [[2, 5]], 1] as const;
  page.onPost(post(60, 1, [winner, winner, winner]));
  expect(page.gpLucky.children.length).toBe(3);
  page.onPost(post(60, 1, [winner, winner, winner, winner, ['rotaryDrawLuckyLog', 'Zilong', [[-1, 5]], 1]]));
  screen.game.frames(60);
  // Five entries give eight children, three more than the log has, and the list has scrolled by
  // then.
  expect([page.gpLucky.children.length, page.sc.scrollV > 0]).toEqual([8, true]);
});

test('draws leave nothing behind', () => {
  page.onPost(post(60));
  expect(leftBehind(screen, page.bnDraw, { reward: [[2, 25]], drawId: 9, round: 1 })).toEqual({});
});
