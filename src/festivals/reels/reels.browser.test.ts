/*
 * Plays the reels on a fake screen: taps go to the real panels, requests are answered by hand, and
 * the tests compare what was asked with what is shown. Every test starts from a panel opened
 * through its activity. Opening it asks for the log, so all tests but the one that counts up ten
 * prizes answer with a `history` before they go on. Waiting is counted in frames, so the lengths
 * of the animations are part of what is tested.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { leftBehind } from '#activity/draws/leftBehind';
import { ActivityMan } from '#activity/model/activityMan';
import { reelsId, stakeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import type { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelMaterialShopItemInfo2 } from '#shop/store/buying/panelMaterialShopItemInfo2';
import { getItemIcon } from '#ui/rows/items';
import './lineReward.ts';
import { linesOf } from './lines.ts';
import { PanelLineReward } from './panelLineReward.ts';
import { PanelLineRewardDoubleReward } from './panelLineRewardDoubleReward.ts';
import { type IrLineRewardShopItem, PanelLineRewardShop } from './panelLineRewardShop.ts';
import type { ReelSymbol } from './reelSymbol.ts';

let screen: FakeScreen;
let panel: PanelLineReward;

beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  // Nine of the stake are enough for the single pulls below but not for ten at once, on which the
  // test of buying rests.
  const remote = { inventory: { 1: { cid: stakeIds.cup, cnt: 9 } }, activity: { [reelsId]: { b: 1, e: -1 } } };
  screen = await FakeScreen.open(remote, managers);
  kuser.activityMan.getActivity(reelsId)?.openPanel();
  // The panel is looked up only after the screen has settled, and anew for each test, since each
  // has its own screen.
  screen.game.settle();
  [panel] = director.scene.findViews(PanelLineReward);
});
afterEach(() => screen.close());

/**
 * An entry of the log as the server sends it. Only line and time differ between entries; name,
 * item and count are the same.
 */
const win = (id: number, time: number) => ({ time, nickName: 'Zilong', idx: id, cid: 2, cnt: 200 });
const prizes = () => [...director.scene.findViews(PanelLineRewardDoubleReward)];
/** Behind the middle of each door. */
const shown = () => [panel.gp1, panel.gp2, panel.gp3].map(({ children }) => (children[3] as ReelSymbol).imIcon.source);
/** Frames until the reels stand, and until the light has flashed. */
const SPIN = 125;
const FLASH = 75;

test('the reels stop on the line that was drawn; who meets there shines before the prize comes', () => {
  screen.answer({ history: [] });
  screen.tap(panel.bn1);
  screen.tap(panel.bn1);
  screen.tap(panel.bn10);
  const [line] = linesOf(reelsId);
  expect(screen.answer({ id: [line.id], reward: [[2, 500]] })).toEqual([
    route.claimActivity,
    { actId: reelsId, args: { type: 'drop', times: 1, isAutoBuy: false } },
  ]);
  // Three taps were made and one answer given. Nothing more may be waiting, so the second tap and
  // the one for ten were ignored while the first pull was under way.
  expect(screen.asked).toEqual([]);
  screen.game.frames(SPIN);
  expect(shown()).toEqual([line.heroIds1, line.heroIds2 ?? 0, line.heroIds3 ?? 0].map((id) => getItemIcon(id)));
  // The reels stand and the lights are on, but the prize has to wait until they have flashed.
  expect([panel.ims1.visible, panel.ims3.visible, prizes().length]).toEqual([true, true, 0]);
  screen.game.frames(FLASH);
  // One entry in the array also proves that the prize came once. For 500 of item 2 on this line
  // the label reads 50.
  expect(prizes().map(({ lbNum }) => lbNum.text)).toEqual(['50']);
});

// Ten pulls are shortened to three here. The panel is pushed directly, without a request.
test('ten prizes are counted up, and a tap shows all of them at once', () => {
  const prizes = [1, 2, 3].map((count) => [2, count] as const);
  const prize = screen.push(new PanelLineRewardDoubleReward(reelsId, [1, 9, 2], prizes));
  // A row counts as seen once its content is fully opaque, so rows still fading in are left out.
  const seen = () => prize.lsReward.rows.filter((row) => (row as WidgetItemExReward2).gpContent.alpha === 1).length;
  screen.game.frames(FLASH);
  const before = seen();
  // The first tap only hurries: all three rows are there and the panel stays.
  screen.tap(prize.rect);
  expect([before < 3, seen(), prize.onStage]).toEqual([true, 3, true]);
  // The frames after the tap let whatever was still running finish; it must neither hide a row nor
  // keep the total from showing.
  screen.game.frames(FLASH);
  expect([seen(), prize.lbTotal.alpha]).toEqual([3, 1]);
  // With everything shown, the next tap closes.
  screen.tap(prize.rect);
  expect(prize.onStage).toBe(false);
});

test('a line without a row keeps nobody waiting, and he who leaves sees his prize once', () => {
  screen.answer({ history: [] });
  screen.tap(panel.bn1);
  screen.answer({ id: [99], reward: [[2, 10]] });
  expect(prizes().length).toBe(1);
  prizes()[0].close();
  screen.game.settle();
  screen.tap(panel.bn1);
  screen.answer({ id: [9], reward: [[2, 10]] });
  // The panel closes right after the answer, while the reels would still turn. The full time then
  // passes, so a second prize from a late timer would be counted too.
  panel.close();
  screen.game.frames(SPIN + FLASH);
  expect(prizes().length).toBe(1);
});

test('ten cost more than he has, unless he lets it be bought', () => {
  screen.answer({ history: [] });
  screen.tap(panel.bn10);
  // Too few stakes and no leave to buy: no request goes out, and one toast says so.
  expect([screen.asked, screen.toasts().length]).toEqual([[], 1]);
  // Something may have opened on top of the reels. It is closed only if it is not the panel
  // itself, which the next taps need.
  const shop = director.getTopView();
  if (shop !== panel) shop?.close();
  screen.game.settle();
  screen.tap(panel.cbAutoBuy);
  screen.tap(panel.bn10);
  // `answer` gives back route and arguments of the request it answers, and index 1 picks the
  // arguments. The code makes this pull fail, as only the request matters here.
  expect(screen.answer({ code: 4 })[1]).toEqual({
    actId: reelsId,
    args: { type: 'drop', times: 10, isAutoBuy: true },
  });
});

test('the bar tells the newest prize of the log, until somebody is announced', () => {
  expect(panel.gpNotice.visible).toBe(false);
  screen.answer({ history: { a: win(1, 5), b: win(2, 9), c: win(99, 12) } });
  expect(panel.lbNotice.text).toContain('20');
  // The last value is the activity. News of another activity leaves the bar as it was; news of
  // this one replaces the entry from the log.
  const announced = (activity: number) => ['actSlotLootBroadcost', '观沧海', 50, 2, 500, activity];
  dispatchEvent('onBroadCastEvt', announced(reelsId + 1));
  expect(panel.lbNotice.text).toContain('Zilong');
  dispatchEvent('onBroadCastEvt', announced(reelsId));
  expect(panel.lbNotice.text).toContain('观沧海');
});

test('pulls leave nothing behind', () => {
  screen.answer({ history: [] });
  expect(leftBehind(screen, panel.bn1, { id: [1], reward: [[2, 500]] })).toEqual({});
});

// Good 2 has none left, the others are not named and so keep their full number. The 45 points lie
// between two prices: too few for the first good, enough for the third.
test('the butcher sells what he has left, for points', () => {
  screen.answer({ history: [] });
  kuser.remote.receive({
    [`activity.${reelsId}.record`]: { shops: { 2: { count: 0 } } },
    'inventory.2': { cid: def.ITEM_LINE_REWARD_SCORE, cnt: 45 },
  });
  screen.tap(panel.bnShop);
  const [shop] = director.scene.findViews(PanelLineRewardShop);
  const rows = shop.ls.rows as IrLineRewardShopItem[];
  expect(rows.slice(0, 3).map(({ btnBuy, lbSoldOut }) => [btnBuy.visible, lbSoldOut.visible])).toEqual([
    [true, false],
    [false, true],
    [true, false],
  ]);
  expect(rows[1].lbSoldOut.text).not.toBe('');
  // Opens the question of a row and confirms it at once, with the number it starts with, which is
  // one.
  const ask = (row: number) => {
    screen.tap(rows[row].btnBuy);
    const [question] = director.scene.findViews(PanelMaterialShopItemInfo2);
    screen.tap(question.bnBuy);
    return question;
  };
  const dear = ask(0); // eighty
  expect([screen.asked, dear.onStage]).toEqual([[], true]);
  dear.close();
  // `ask` takes the first question it finds, so the closed one gets time to go before the next is
  // opened.
  screen.game.frames(30);
  const question = ask(2);
  const args = { type: 'shop', shopId: 3, count: 1 };
  // Even a refused purchase closes the question, unlike one that fails for want of points.
  expect(screen.answer({ code: 4204 })).toEqual([route.claimActivity, { actId: reelsId, args }]);
  screen.game.frames(30);
  expect(question.onStage).toBe(false);
});
