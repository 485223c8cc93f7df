/*
 * Plays the treasury through a fake screen: data is fed in as if the server had sent it, buttons
 * are tapped, and the request that results is answered by hand. What the panels then show, what
 * was asked and which toasts came up are compared with fixed values. Every test starts on a new
 * screen at level 30 and VIP 4, so the tests share no progress.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { LevyManager } from './levyManager.ts';
import { PanelLevy } from './panelLevy.ts';
import { PanelLevyBuyCount } from './panelLevyBuyCount.ts';
import { taxes } from './taxes.ts';
import { WidgetLevyToast } from './widgetLevyToast.ts';

let screen: FakeScreen;
beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'levy.LevyManager': LevyManager };
  screen = await FakeScreen.open({ level: 30, xp: 0, vip: 4 }, managers);
});
afterEach(() => screen.close());

/**
 * Goes through the remote data, not straight into the inventory, so that whatever watches the item
 * count hears of it.
 */
const hold = (cid: number, cnt: number) => kuser.remote.receive({ [`inventory.${cid}`]: { cid, cnt } });
const linesOf = (panel: PanelLevy) => panel.children.filter((child) => child instanceof WidgetLevyToast);
/**
 * A hidden multiplier counts as an empty text, whatever its label holds.
 */
const texts = (panel: PanelLevy) =>
  linesOf(panel).map(({ lbTx, blCrit }) => [lbTx.text, blCrit.showing ? blCrit.text : '']);

test('the dot on the building waits for five collections, and the level says how many a day brings', () => {
  // Four is one short of the threshold in LevyManager and five just meets it.
  const dots = [4, 5].map((count) => {
    hold(taxes.attempt, count);
    return kuser.redot.levy?.value;
  });
  const most = [34, 35].map((level) => {
    kuser.remote.receive({ level });
    return kuser.levy.max;
  });
  expect([dots, most]).toEqual([
    [0, 1],
    [20, 25],
  ]);
});

test('all taxes at once are asked for once, and each reward has its line', () => {
  hold(taxes.attempt, 5);
  const panel = screen.push(new PanelLevy());
  screen.tap(panel.gpCheck);
  screen.tap(panel.bnClaim);
  // The second tap comes before the answer and must not ask again, which the empty `asked` below
  // proves.
  screen.tap(panel.bnClaim);
  const gold = [def.ITEM_GOLD, 1200] as const;
  expect(screen.answer({ reward: [gold, [def.ITEM_USER_EXP, 30]], rrat: [2] })).toEqual([route.levy, { count: 5 }]);
  expect(screen.asked).toEqual([]);
  expect(texts(panel)).toEqual([
    ['金币 +1200', '2倍'],
    ['主公经验 +30', '2倍'],
  ]);
  // This answer has no `rrat`, so the multiplier is hidden, and the two lines from before have
  // made way for one.
  screen.tap(panel.bnClaim);
  screen.answer({ reward: [gold] });
  expect(texts(panel)).toEqual([['金币 +1200', '']]);
});

test('who leaves before the answer is told of the reward as of any other', () => {
  hold(taxes.attempt, 5);
  const panel = screen.push(new PanelLevy());
  screen.tap(panel.bnClaim);
  panel.close();
  screen.game.settle();
  const reply = { code: 0, reward: [[def.ITEM_GOLD, 1200]] };
  // The callback is called directly, so that the test keeps the reply and can see that its reward
  // was not taken out.
  screen.asked[0][2](reply);
  expect(reply.reward).toEqual([[def.ITEM_GOLD, 1200]]);
});

test('who may not collect all at once is told so, and collects one', () => {
  kuser.remote.receive({ vip: 0 });
  hold(taxes.attempt, 5);
  const panel = screen.push(new PanelLevy());
  screen.tap(panel.gpCheck);
  expect([screen.toasts(), panel.swAll.currentState]).toEqual([[`${code.VIP_NOET_ENOUGH_LEVY}`], 'up']);
  // Five are waiting, but the refused switch stays up, so the request is for one.
  screen.tap(panel.bnClaim);
  expect(screen.answer()).toEqual([route.levy, { count: 1 }]);
});

test('the bar runs to its end for each new level', () => {
  const panel = screen.push(new PanelLevy());
  const { width } = panel.imUserExp;
  // The visible part of the bar, from 0 to 1 with one decimal; without a clip it counts as 0.
  const shareOf = ({ clipRect }: typeof panel.imUserExp) => Number(((clipRect?.width ?? 0) / width).toFixed(1));
  kuser.remote.receive({ level: 32, xp: Number(table.get('xp', 32).exp) / 2 });
  const seen = Array.from({ length: 5 }, () => {
    screen.game.frames(35);
    return [shareOf(panel.imUserExp), shareOf(panel.imUserExpWhite)];
  });
  // From level 30 to the middle of 32 the bar runs 2.5 levels. The samples stand at 0.4, 1.0, 1.6,
  // 2.2 and 2.5 of them, and whole levels drop out of the share. The white bar stays full until
  // the last level, where it marks the end at 0.5.
  expect(seen).toEqual([
    [0.4, 1],
    [0, 1],
    [0.6, 1],
    [0.2, 0.5],
    [0.5, 0.5],
  ]);
});

test('with nothing left to collect more is sold, at a price that rises until the last one', () => {
  // Must come before the shop opens, because the shop reads the list of prices once, on creation.
  changeRow('const', 'LEVY_BUY_COST', { value: [20, 30] });
  const panel = screen.push(new PanelLevy());
  screen.tap(panel.bnClaim);
  const [shop] = [...director.scene.findViews(PanelLevyBuyCount)];
  // Index 7 lies beyond the two prices, so the last one, 30, holds.
  const prices = [0, 1, 7].map((levy) => {
    kuser.remote.receive({ 'counter.today.levy': levy });
    screen.tap(shop.bnBuy);
    expect(screen.answer({ reward: [[def.ITEM_GOLD, 900]] })).toEqual([route.levyBuyCount, {}]);
    return shop.lbCost.text;
  });
  expect(prices).toEqual(['20', '30', '30']);
  expect(screen.toasts()).toContain(`${def.LEVY_COIN_GET} {0}`.replace('{0}', '900'));
});

test.each([
  [7006, 4, '29100'],
  [29103, 4, '29104'],
  [29103, 15, '29103'],
])('a refusal with %i at VIP level %i is explained by %s alone', (refusal, vip, message) => {
  // The top level becomes 15, so that VIP 4 can still rise and VIP 15 cannot.
  kuser.vip = { vipList: new DataSource([{ vip: 0 }, { vip: 15 }]) } as never;
  kuser.remote.receive({ vip });
  const shop = screen.push(new PanelLevyBuyCount());
  screen.tap(shop.bnBuy);
  const reply = { code: refusal };
  screen.asked[0][2](reply);
  // The code must be 0 afterwards, or the general message would follow the special one.
  expect([screen.toasts(), reply.code]).toEqual([[message], 0]);
});
