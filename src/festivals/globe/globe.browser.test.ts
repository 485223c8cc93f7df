/*
 * Plays the globe's wheel on a fake screen, from the tap through the answer to the pop-up, and
 * checks where the light rests and what was asked. Each test starts with ten pearls, one free
 * turn, a score of 20 and the chest at 10 already open. Time passes in frames, so the length of
 * the animation can be checked without waiting.
 */
import { afterEach, beforeEach, expect, onTestFinished, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { drawIds, globePearlId } from '#content/tables/ids';
import { pushView } from '#framework/actions/actionView';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelShopBuyQuick3 } from '#shop/store/buying/panelShopBuyQuick3';
import type { View } from '#ui/view';
import { PanelGemTurntableBox } from './chests.ts';
import { PanelGemTurntable } from './panelGemTurntable.ts';
import type { Roulette2Manage } from './roulette2.ts';
import './roulette2.ts';

const id = drawIds.globe;
let screen: FakeScreen;
let page: PanelGemTurntable;

beforeEach(async () => {
  const activity = { [id]: { b: 1, e: -1, record: { freeTimes: 1, score: 20, box: { 10: 1 } } } };
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const inventory = { 1: { cid: globePearlId, cnt: 10 } };
  screen = await FakeScreen.open({ activity, inventory } as never, managers);
  page = new PanelGemTurntable(kuser.activityMan.getActivity(id) as Roulette2Manage);
  screen.push(new PanelCampainEmpty(page));
  screen.asked.length = 0; // what the day has brought
});
afterEach(() => screen.close());

const shown = () => director.scene.findViews(PanelAlertReward).length;
const reward = [[itemIds.ITEM_DIAMOND, 50]];
/**
 * Frames in a second.
 */
const SECONDS = 60;
const light = () => [page.imSelect.x, page.imSelect.y];
const placeOf = (cell: 'gem0' | 'gem8' | 'gem13') => [page[cell].x, page[cell].y];

// Of several cells the first decides, so 13 wins over the two that follow it. For cell 0, where
// the light already rests, the way is two full rounds of 14 cells and not zero steps.
test.each<[string, number[], () => number[], boolean]>([
  ['a cell', [8], () => placeOf('gem8'), false],
  ['the first of ten', [13, 2, 2], () => placeOf('gem13'), false],
  ['the cell where it rests', [0], () => placeOf('gem0'), false],
  ['at once', [8], () => placeOf('gem8'), true],
])('the light comes to rest on %s, and then the pop-up comes', (_name, index, place, isSkipped) => {
  if (isSkipped) screen.tap(page.bnSkip);
  screen.tap(page.bn10time);
  // This tap comes while the turn for ten is under way and must be ignored: the one request that
  // went out has 10 as its argument.
  screen.tap(page.bn1time);
  expect(screen.answer({ index, reward })).toEqual([
    route.claimActivity,
    { actId: id, args: { action: 'turn', arg: 10 } },
  ]);
  expect([screen.asked, shown()]).toEqual([[], 0]);
  // The run takes 3 seconds, the rest half a second and the last pause another half, 4 in all.
  // With the skip ticked just the last pause remains, so one second is enough.
  screen.game.frames((isSkipped ? 1 : 5) * SECONDS);
  expect([light(), shown()]).toEqual([place(), 1]);
  // The tick is kept in local data, so the second tap takes it back for the cases that follow.
  if (isSkipped) screen.tap(page.bnSkip);
});

test('without a cell the reward is shown, and the next turn can begin', () => {
  screen.tap(page.bn1time);
  screen.answer({ index: [], reward });
  screen.game.settle();
  expect(shown()).toBe(1);
  // The pop-up is closed and a second passes before the next tap, which then has to send a new
  // request.
  director.scene.topView?.close();
  screen.game.frames(SECONDS);
  screen.tap(page.bn1time);
  expect(screen.asked).toHaveLength(1);
});

test('whoever lacks pearls for ten turns is told how many', () => {
  // Gives the pop-ups a way onto the scene for this test; the second call takes it away again when
  // the test ends.
  pushView.fill((view) => director.scene.push(view as View));
  onTestFinished(() => pushView.fill());
  // Ten turns cost 10 pearls and 2 are held, so the shop asks for 8. The free turn does not help,
  // as it counts for single turns alone.
  kuser.remote.apply({ 'inventory.1': { cid: globePearlId, cnt: 2 } });
  screen.tap(page.bn10time);
  screen.game.settle();
  expect(director.scene.findViews(PanelShopBuyQuick3)[0].lbRate.text).toBe('1/8');
  expect(screen.asked).toEqual([]);
});

test('a chest that waits is claimed, others tell what is in them', () => {
  expect(
    page.lsScoreReward.rows.slice(0, 3).map((row) => (row as unknown as { currentState: string }).currentState),
  ).toEqual(['claimed', 'claimable', 'normal']);
  // The open chest and the far one each push a box, while the waiting one sends a claim with its
  // score, 20, as the argument.
  for (const i of [0, 1, 2]) page.lsScoreReward.tapItem(i);
  screen.game.settle();
  expect(director.scene.findViews(PanelGemTurntableBox)).toHaveLength(2);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: id, args: { action: 'claim', arg: 20 } }]);
});

test('turns leave nothing behind', () => {
  expect(leftBehind(screen, page.bn1time, { index: [8], reward })).toEqual({});
});
