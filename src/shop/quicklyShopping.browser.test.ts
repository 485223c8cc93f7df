/*
 * Checks a purchase made without opening the store, on a fake screen with a small store of three
 * goods and tables to match. Gold is set just below and then at the price, and the request, the
 * toast and the callback are checked after the answer.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { ToastReward } from '#items/rewards/toastReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { quicklyShopping } from './quicklyShopping.ts';

const TICKET = 8;

let screen: FakeScreen;
afterEach(() => screen.close());
beforeEach(async () => {
  const goods = [
    { group: 1, id: 1 },
    { group: 2, id: 1 },
    { group: 2, id: 2 },
  ];
  screen = await FakeScreen.open({ shop: { daily: { goods } } }, { 'inventory.Inventory': Inventory });
  const row = (item: number) => ({ cost: [1, 30], fixReward: [[item, 1]] });
  // The ticket stands in both groups, so a search without a group stops at index 0, and one in
  // group 2 at index 2.
  replaceTable('daily', { 1: { 1: row(TICKET) }, 2: { 1: row(7), 2: row(TICKET) } });
});

const holdGold = (cnt: number) => kuser.remote.apply({ 'inventory.1': { cid: 1, cnt } });

test('an item is bought from what its store offers now', () => {
  const done = vi.fn();
  const buy = (groupId?: number) =>
    quicklyShopping({ storeName: 'daily', groupId, num: groupId && 2, costId: TICKET }, done);
  holdGold(59);
  expect(buy(2)).toBe(false);
  // Two at 30 each cost 60, so 59 was one short.
  holdGold(60);
  expect(buy(2)).toBe(true);
  // One ticket for 30 could be paid, but the first request still waits for its answer.
  expect(buy()).toBe(false);
  expect(quicklyShopping({ storeName: 'none', costId: TICKET })).toBe(false);

  const reply = { code: 0, reward: [[TICKET, 2]] };
  const [[asked, payload, answer], ...more] = screen.asked;
  expect([asked, payload, more]).toEqual([route.shopBuy, { sid: 'daily', index: 2, count: 2 }, []]);
  answer(reply);
  screen.game.frames(2);
  expect(director.scene.findViews(ToastReward).map(({ cid, cnt }) => [cid, cnt])).toEqual([[TICKET, 2]]);
  // The reward is taken off the reply once it has been noted.
  expect(reply).toEqual({ code: 0 });
  expect(done).toHaveBeenCalledOnce();
});
