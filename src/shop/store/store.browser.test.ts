/*
 * Plays the shop from the player's side: each test opens a panel on a fake screen, taps its
 * buttons and looks at what the panel shows and what the server was asked. Patches through
 * kuser.remote.apply stand for the server's changes to the document, while screen.answer replies
 * to a request and hands it back for comparison. In the purchase tests the patch comes before the
 * answer, so the panel has to take its numbers from the document and not from the reply. An empty
 * screen.asked after one answer proves that a second tap sent nothing. Tests share kuser, the
 * tables and the build, which is why a fresh screen is opened before each of them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Component } from '#engine/display/component';
import { useBuild } from '#framework/build';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import type { View } from '#ui/view';
import { PanelMaterialShopItemInfo } from './buying/panelMaterialShopItemInfo.ts';
import { PanelMaterialShopItemInfo2 } from './buying/panelMaterialShopItemInfo2.ts';
import { PanelShopBuyQuick3 } from './buying/panelShopBuyQuick3.ts';
import { PanelShopRefresh } from './buying/panelShopRefresh.ts';
import { PanelStoreItemInfo } from './buying/panelStoreItemInfo.ts';
import type { IrStoreItem, IrStoreItemList } from './irStoreItem.ts';
import { PanelStore } from './panelStore.ts';
import { ARMYSHOP, NEWACERSHOP, STARCOINSHOP } from './shops.ts';
import { StoreManager } from './storeManager.ts';
import { TypeTab } from './storeTabs.ts';
import type { WidgetStoreLvVipItem } from './widgetStoreLvVipItem.ts';

const { ITEM_DIAMOND, ITEM_HORN } = itemIds;
/** The first one is free, all others cost diamonds. */
const dealt = [1, 4, 5, 6, 7, 8, 9, 10, 11].map((id) => ({ group: 1, id, count: 3 }));
/**
 * A patch at this path replaces the whole list, so every test hands over all entries in order:
 * purchases are addressed by place.
 */
const GOODS = `shop.${NEWACERSHOP}.goods`;

/**
 * A copy made on loading, before any test calls useBuild, so that afterEach has the first values
 * to put back.
 */
const shipped = { ...config };

let screen: FakeScreen;
beforeEach(async () => {
  // The next deal lies 1e7 ms ahead, nearly three hours, so the timer for new goods does not come
  // due during a test. The realm is more than eleven days old, and 1000 diamonds are the sum that
  // the price tests count on.
  const document = {
    ...{ level: 25, vip: 0, openTime: Date.now() - 1e9, inventory: { 1: { cid: ITEM_DIAMOND, cnt: 1000 } } },
    shop: { [NEWACERSHOP]: { goods: dealt, nextTime: Date.now() + 1e7 } },
  };
  // The constructor of StoreManager reads kuser.inventory, so the inventory has to exist by then
  // and is listed first.
  const managers = { 'inventory.Inventory': Inventory, 'store.StoreManager': StoreManager };
  screen = await FakeScreen.open(document, managers);
});
afterEach(() => {
  screen.close();
  useBuild(shipped);
  setQuery({});
});

/**
 * Goes through the event, and so through the checks in StoreManager.open; use it only where the
 * player is let in and the panel stays. Settling comes before the search, so that the panel has
 * its rows when the test reads them.
 */
function openStore(...args: unknown[]): PanelStore {
  dispatchEvent(def.OPEN_STORE, ...args);
  screen.game.settle();
  return last(PanelStore);
}
/**
 * The cast hides the case that no such view is there, so call it only when one must be open;
 * isOpen is for asking.
 */
const last = <V extends View>(kind: abstract new (...args: never[]) => V) => director.scene.findLastView(kind) as V;
const isOpen = (kind: abstract new (...args: never[]) => View) => director.scene.findViews(kind).length > 0;
const shelves = ({ lsItem }: PanelStore) => lsItem.rows as IrStoreItemList[];
/**
 * With the shelves laid end to end, a cell's index is the entry's place in the document, as long
 * as no goods are hidden.
 */
const cells = (panel: PanelStore) => shelves(panel).flatMap(({ ls }) => ls.rows as IrStoreItem[]);
const row = (id: number) => table.getFromGroup(NEWACERSHOP, 1, id);

// The count starts at 1 and bnAdd makes it 2, so the stock of 3 falls to 1 in the patch. The
// second tap on bnBuy must not become a second request.
test('nine goods lie on three shelves, and what is bought is told by the document alone', () => {
  const panel = openStore();
  expect(shelves(panel).map(({ data }) => data.length)).toEqual([4, 4, 1]);
  screen.tap(cells(panel)[1]);
  const count = last(PanelMaterialShopItemInfo2);
  screen.tap(count.bnAdd);
  screen.tap(count.bnBuy);
  screen.tap(count.bnBuy);
  const [, ...others] = dealt;
  kuser.remote.apply({ [GOODS]: [dealt[0], { ...others[0], count: 1 }, ...others.slice(1)] });
  expect(screen.answer()).toEqual([route.shopBuy, { sid: NEWACERSHOP, index: 1, count: 2 }]);
  expect([screen.asked, isOpen(PanelMaterialShopItemInfo2), cells(panel)[1].data.times]).toEqual([[], false, 1]);
});

// Turned round, the goods begin with id 11, whose tile shows the advert in place of a cost. Two
// taps on it may lead to one request only.
test('what costs an advert is asked for once, when it has been watched', () => {
  const [first, ...others] = [...dealt].reverse();
  kuser.remote.apply({ [GOODS]: [first, ...others] });
  useBuild({ debug: true });
  setQuery({ adv: '1' });
  const panel = openStore();
  const [offered] = cells(panel);
  expect([offered.imAdv.showing, offered.lbCost.showing]).toEqual([true, false]);
  screen.tap(offered);
  screen.tap(offered);
  kuser.remote.apply({ [GOODS]: [{ ...first, count: 0 }, ...others] });
  expect(screen.answer()).toEqual([route.watchAdv, { type: 'shop', args: { sid: NEWACERSHOP, index: 0, count: 1 } }]);
  expect([screen.asked, cells(panel)[0].imSoldOut.visible]).toEqual([[], true]);
});

// Reversing puts id 10 where id 4 was, and id 9 where id 5 was. Each panel still holds the old
// entry, so a purchase by place would give the wrong goods: all three must close without asking.
test('new goods come while somebody buys: nothing else is bought in their place', () => {
  const panel = openStore();
  screen.tap(cells(panel)[1]);
  const entry = dealt[2];
  const pieces = [new PanelStoreItemInfo(NEWACERSHOP, entry, 2), new PanelMaterialShopItemInfo(NEWACERSHOP, entry, 2)];
  kuser.remote.apply({ [GOODS]: [...dealt].reverse() });
  screen.tap(last(PanelMaterialShopItemInfo2).bnBuy);
  for (const piece of pieces) screen.tap(screen.push(piece).bnBuy);
  screen.game.settle();
  expect([screen.asked, isOpen(PanelMaterialShopItemInfo2), isOpen(PanelStoreItemInfo)]).toEqual([[], false, false]);
});

/** 90 diamonds for one, of which the player holds 1000. */
test.each([
  ['3', '3', '270', []],
  ['0', '1', '90', []],
  ['-3', '1', '90', []],
  ['1e9', '5', '450', ['4016']],
  ['1.5', '1.5', '0', ['30010']],
  ['many', 'many', '0', ['30010']],
  ['', '', '0', ['30010']],
])('whoever types "%s" buys "%s"', (typed, shown, total, messages) => {
  // The limit is 5, so 1e9 is cut to 5 for 450, while 0 and -3 are raised to 1. What is no whole
  // number stays in the field with a total of 0, and the callback is not called.
  const bought: number[] = [];
  const buy = (count: number) => bought.push(count);
  const panel = screen.push(new PanelMaterialShopItemInfo2(ITEM_HORN, ITEM_DIAMOND, 90, buy, 5));
  panel.lbBuyCnt.text = typed;
  panel.lbBuyCnt.emit('change');
  expect([panel.lbBuyCnt.text, panel.lbCost.text, screen.toasts()]).toEqual([shown, total, messages]);
  screen.tap(panel.bnBuy);
  expect(bought).toEqual(messages.includes('30010') ? [] : [Number(shown)]);
});

// Two taps ask for 20 more. At 100 each, 1000 diamonds stop the count at 10; at 1001 it stays at 1
// and the cost turns red; at no cost only the limit of 12 holds it back.
test('as many are bought as can be paid for; of what is free, as many as there are', () => {
  const countOf = (price: number, limit?: number) => {
    const panel = screen.push(new PanelMaterialShopItemInfo2(ITEM_HORN, ITEM_DIAMOND, price, () => {}, limit));
    for (let i = 0; i < 2; i++) screen.tap(panel.bn_plus10);
    return [panel.lbBuyCnt.text, panel.lbCost.text, panel.lbCost.textColor];
  };
  expect(countOf(100)).toEqual(['10', '1000', 0xffffff]);
  expect(countOf(1001)).toEqual(['1', '1001', 0xff3030]);
  expect(countOf(0, 12)).toEqual(['12', '0', 0xffffff]);
});

// Of 30 wanted 12 are held, so 18 are missing, and at 20 diamonds each they cost 360.
test('what is missing for something else is bought for its own price', () => {
  changeRow('item', ITEM_HORN, { cost: [[ITEM_DIAMOND, 20]] });
  kuser.remote.apply({ 'inventory.2': { cid: ITEM_HORN, cnt: 12 } });
  const panel = screen.push(new PanelShopBuyQuick3(ITEM_HORN, 30));
  expect(panel.lbRate.text).toBe('1/18');
  screen.tap(panel.bnQuick);
  expect([panel.lbRate.text, panel.lbCost.text]).toEqual(['18/18', '360']);
  screen.tap(panel.bnBuy);
  // A reply with a code is a refusal: the panel stays open, and its button must work again for the
  // second try.
  expect(screen.answer({ code: 1 })).toEqual([route.itemBuy, { cid: ITEM_HORN, count: 18 }]);
  expect(isOpen(PanelShopBuyQuick3)).toBe(true);
  screen.tap(panel.bnBuy);
  screen.answer();
  expect(isOpen(PanelShopBuyQuick3)).toBe(false);
});

test('new goods are asked for once, with or without a question', () => {
  const panel = openStore();
  // The two counters do different work: totalRefreshTimes picks the price, here 50, and
  // refreshTimes is taken from the daily 3, which leaves 1.
  kuser.remote.apply({ [`counter.today.shop.${NEWACERSHOP}`]: { totalRefreshTimes: 2, refreshTimes: 2 } });
  expect([panel.bnRefresh.text, panel.lbCostRefresh.text]).toEqual(['刷新 1/3', '50']);
  screen.tap(panel.bnRefresh);
  const question = last(PanelShopRefresh);
  screen.tap(question.bnOk);
  screen.tap(question.bnOk);
  expect(screen.answer()).toEqual([route.refreshShop, { sid: NEWACERSHOP }]);
  expect([screen.asked, isOpen(PanelShopRefresh)]).toEqual([[], false]);

  // With none left the button neither asks the server nor opens the question.
  kuser.remote.apply({ [`counter.today.shop.${NEWACERSHOP}.refreshTimes`]: 3 });
  screen.tap(panel.bnRefresh);
  expect([panel.bnRefresh.text, screen.asked, isOpen(PanelShopRefresh)]).toEqual(['刷新 0/3', [], false]);
});

test('a shop that is closed keeps the last one selected; the guild shop wants a guild', () => {
  kuser.open.legion = new DataSource<unknown>(false);
  kuser.open.battlefield = new DataSource<unknown>(false);
  kuser.open.abyssDungeon = new DataSource<unknown>(false);
  const panel = openStore(STARCOINSHOP);
  // Closed shops for battlefield and abyss get no tab, but the guild's keeps its place as the
  // third, so more is empty.
  const [, , guild, ...more] = panel.tbShop.rows as Component[];
  expect([panel.tbShop.selectedIndex, panel.lsType.rows.length, more]).toEqual([1, 0, []]);
  screen.tap(guild);
  expect([panel.tbShop.selectedIndex, screen.toasts()]).toEqual([1, []]);
  // The feature is open now, but the player has no guild: the tab is still refused, this time with
  // a message.
  kuser.open.legion.value = true;
  screen.tap(guild);
  expect([panel.tbShop.selectedIndex, screen.toasts()]).toEqual([1, ['24010']]);
  screen.tap(panel.tbShop.rows[0]);
  expect([panel.tbShop.selectedIndex, cells(panel).length]).toEqual([0, dealt.length]);
});

test('who is led to a shop that is closed to him sees the first one', () => {
  // Pushed directly, past the check in StoreManager.open, so that the panel itself has to fall
  // back to the first shop.
  const panel = screen.push(new PanelStore(ARMYSHOP));
  expect([panel.tbShop.selectedIndex, cells(panel).length, screen.toasts()]).toEqual([0, dealt.length, ['24010']]);
});

test('who comes for the gifts of a theme that is over hears so, and the market closes', () => {
  // Not through openStore, which would look for a panel that closes itself; the frames give it
  // time to do so.
  dispatchEvent(def.OPEN_STORE, NEWACERSHOP, TypeTab.theme);
  screen.game.frames(60);
  expect([screen.toasts(), isOpen(PanelStore)]).toEqual([['21850'], false]);
});

test('gifts for levels: old price, what is open, and the dot that goes with the last one', () => {
  // The old price is worked out from the discount: 98 / 0.3 is 326.67, shown as 326.
  changeRow('levelShop2', 1, { cost: [ITEM_DIAMOND, 98], showDiscount: 0.3 });
  const panel = openStore(NEWACERSHOP, 1);
  // Read anew at each call, so that what is expected after a patch is compared with the present
  // rows.
  const gifts = () => panel.lsItem.rows as unknown as WidgetStoreLvVipItem[];
  expect(gifts()[0].lbCostOld.text).toBe('326');
  expect(
    gifts()
      .map(({ btnBuy }) => btnBuy.visible)
      .slice(0, 3),
  ).toEqual([true, true, false]);
  expect(kuser.storeManager.upLvGift.value).toBe(2);
  screen.tap(gifts()[0].btnBuy);
  screen.tap(gifts()[0].btnBuy);
  kuser.remote.apply({ 'levelShop2Ids.1': 1 });
  expect(screen.answer()).toEqual([route.purchaseLevel, { id: 1 }]);
  expect([screen.asked, gifts()[0].imBuyed.visible, kuser.storeManager.upLvGift.value]).toEqual([[], true, 1]);
});

test('the best heroes are not shown in the first days of a realm', () => {
  // Turns the reward of goods 5 into a hero of quality 8; day 6 must hide it and day 7 show it.
  changeRow('item', row(5).fixReward[0][0], { class: ITEM_CLASS.Hero, quality: 8 });
  kuser.openDay = 6;
  const idsOf = (panel: PanelStore) => cells(panel).map(({ data }) => data.id);
  expect(idsOf(openStore())).not.toContain(5);
  kuser.openDay = 7;
  expect(idsOf(openStore())).toContain(5);
});

test('free goods light the dot; what a quest has put on sale does too, once it can be paid', () => {
  const { storeManager, remote, redot } = kuser;
  expect([redot.store?.value, storeManager.shopCanBuy[NEWACERSHOP].value]).toEqual([1, 0]);
  remote.apply({ [GOODS]: [{ ...dealt[0], count: 0 }, ...dealt.slice(1)] });
  expect(redot.store?.value).toBe(0);
  // The quest's goods cost one diamond more than the player holds. The patch after it leaves out
  // the free entry, so that nothing else can light the dot, and makes the goods be looked at again
  // with the changed row.
  changeRow(NEWACERSHOP, [1, 4], { taskID: 1, cost: [ITEM_DIAMOND, 1001] });
  remote.apply({ [GOODS]: dealt.slice(1) });
  expect(redot.store?.value).toBe(0);
  // Only the purse changes here, so the dot must follow the currency as well as the goods.
  remote.apply({ 'inventory.1.cnt': 1001 });
  expect(redot.store?.value).toBe(1);
});
