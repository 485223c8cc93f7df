/*
 * Drives the exchange page through a fake screen: each test sets the table rows and today's
 * counts, taps buttons, and checks the labels, toasts and requests. Server state is put in by hand
 * with kuser.remote.apply, before the pending request is answered, because the page reads its
 * counts and records from there and not from the reply. The last test leaves the page out and
 * follows the counts behind the red dots over time.
 */
import { afterEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { Exchange } from './exchange.ts';
import { WidgetExchange } from './widgetExchange.ts';
import { WidgetExchangeToast } from './widgetExchangeToast.ts';

const { ITEM_DIAMOND } = itemIds;

let screen: FakeScreen;
afterEach(() => screen.close());

/** Of gold: two free ones, and five in all. */
async function open(counts: object, limit = 5): Promise<void> {
  // The two leading zeros are the free ones. With 25 diamonds held, one at 10 or two for 20 can be
  // paid, but not the fifth at 40.
  changeRow('exchange', 1, { cost: [0, 0, 10, 20, 40], extra: [1, 1, 2], freeCd: 60 });
  changeRow('benifit', 1, { coinBuy: limit, exchange1keyN: 2 });
  changeRow('xp', 10, { coin: 100 });
  const inventory = { 1: { cid: ITEM_DIAMOND, cnt: 25 } };
  screen = await FakeScreen.open(
    { level: 10, vip: 0, inventory, counter: { today: { exchange: { 1: counts } } } },
    { 'exchange.Exchange': Exchange },
  );
}

function show(): WidgetExchange {
  const view = new View({});
  const page = view.addChild(Object.assign(new WidgetExchange(1), { width: 800, height: 1132 }));
  screen.push(view);
  return page;
}

const record = (profit: number, crit: number, ts: number) => ({ cost: 0, profit, crit, ts });

test('free ones first, then each for its price', async () => {
  await open({ exchangeCount: 1 });
  const page = show();
  const state = () => [page.gpFree.visible, page.gpBuy.visible, page.lbCount.text, page.lbGet.text];
  expect(state()).toEqual([true, false, '今日免费 1/2', '100']);
  screen.tap(page.bnFreeN);
  // One free one is left and a round takes two, so the button refuses without a request.
  expect([screen.toasts(), screen.asked]).toEqual([['免费的次数不够了'], []]);
  screen.tap(page.bnFree1);
  // The second tap comes while the first request is still open and must not send another, so
  // nothing is left to answer afterwards.
  screen.tap(page.bnFree1);
  kuser.remote.apply({ 'counter.today.exchange': { 1: { exchangeCount: 2 } }, exchange: { 1: { record: {} } } });
  expect([screen.answer(), screen.asked]).toEqual([[route.exchange, { id: 1, count: 1 }], []]);
  // Two of five are used, so three are left, at cost[2] = 10 each, and extra[2] doubles the yield
  // of 100.
  expect(state()).toEqual([false, true, '今日还可兑换 3/3', '200']);
  expect([page.bnBuy1.lbTx.text, page.bnBuyN.lbTx.text]).toEqual(['10', '20']);
});

test('what came in rises over the page, one line for each', async () => {
  await open({ exchangeCount: 2 });
  const page = show();
  screen.tap(page.bnBuyN);
  kuser.remote.apply({ exchange: { 1: { record: { 1: record(100, 1, 5), 2: record(400, 2, 9) } } } });
  const reward = [[1, 500]];
  expect(screen.answer({ reward })).toEqual([route.exchange, { id: 1, count: 2 }]);
  const lines = page.children.filter((child) => child instanceof WidgetExchangeToast);
  // The record with the later ts comes first, and its crit of 2 shows the mark.
  expect(lines.map(({ lbTx, blCrit }) => [lbTx.text, blCrit.visible])).toEqual([
    ['获得金币 400', true],
    ['获得金币 100', false],
  ]);
});

test.each([
  ['all are used', 5, 5, '1321'],
  ['the limit has sunk below them', 4, 3, '1321'],
  ['a single one is dearer than what is held', 4, 9, '1350 元宝'],
])('nothing is sent when %s', async (_, exchangeCount, limit, message) => {
  await open({ exchangeCount }, limit);
  const page = show();
  screen.tap(page.bnBuy1);
  expect([screen.toasts()[0], screen.asked]).toEqual([message, []]);
});

test('a free one that is back counts again', async () => {
  await open({ exchangeCount: 2, lastTime: getServerTime() - 59 * OneSecond });
  // Gold has none left for one more second, so these five all come from experience.
  expect(kuser.redot.exchange?.value).toBe(5);
  screen.game.frames(61);
  expect([kuser.redot.exchange1?.value, kuser.redot.exchange?.value]).toEqual([1, 6]);
  // The wait of 60 seconds ended a second ago, so one of the two used counts as free at once,
  // without a timer.
  kuser.remote.apply({ 'counter.today.exchange': { 1: { exchangeCount: 2, lastTime: getServerTime() - 61_000 } } });
  expect(kuser.exchange.upCoin.value).toBe(1);
  kuser.remote.apply({ 'counter.today': {} }); // a new day
  expect(kuser.exchange.upCoin.value).toBe(2);
});
