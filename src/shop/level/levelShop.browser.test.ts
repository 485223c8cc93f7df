/*
 * Runs the level shop against a fake screen that records requests and toasts, and checks what a
 * player sees and what is asked of the server. Each test opens a screen with a level, goods and
 * diamonds, mounts the page through show(), taps its parts and compares the results. Changes from
 * the server are played in through kuser.remote.apply, without opening the page again. The open
 * screen is held in one shared variable, so open() must come before show(), and a test that opens
 * a second screen closes the first itself.
 */
import { afterEach, expect, test } from 'vitest';
import { useBuild } from '#framework/build';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { type Kex, setKex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { FlowList } from '#ui/animation/flowList';
import { View } from '#ui/view';
import type { GoodsEntry } from '../store/shops.ts';
import { LevelShop } from './levelShop.ts';
import { LevelShopManager } from './levelShopManager.ts';
import { LEVELSHOP, type LevelGoodsRow } from './tiers.ts';
import type { WidgetLevelShopGoods } from './widgetLevelShopGoods.ts';

const ADVERT = 4;
/**
 * The dotted path lets apply() replace the goods alone and leave the rest of the shop untouched.
 */
const PATH = `shop.${LEVELSHOP}.goods`;

let screen: FakeScreen;
afterEach(() => {
  // One test turns on the SDK and sets a fake kex; both are undone here so that they do not leak
  // into the next.
  useBuild({ useSdk: false });
  setKex(undefined);
  screen.close();
});

/** Tiers begin at 10, 20 and 30. */
async function open(level: number, goods: GoodsEntry[], diamonds = 1000): Promise<void> {
  const inventory = { 1: { cid: itemIds.ITEM_DIAMOND, cnt: diamonds } };
  const managers = { 'levelShop.LevelShopManager': LevelShopManager };
  screen = await FakeScreen.open({ level, inventory, shop: { [LEVELSHOP]: { goods } } }, managers);
}

/**
 * `rest` is in seconds from now, so -1 makes a good whose time has run out. A count of 0 makes one
 * that is already bought.
 */
const good = (group: number, id: number, rest: number, count = 1): GoodsEntry => ({
  ...{ group, id, count, time: getServerTime() + rest * OneSecond },
});

function show() {
  const view = new View({});
  const page = view.addChild(Object.assign(new LevelShop(), { width: 800, height: 962 }));
  screen.push(view);
  const flow = page.gpWidget.children.find((child) => child instanceof FlowList) as FlowList;
  // In order: the selected tier, whether goods are shown, and whether the error is shown together
  // with the button that leads to levelling.
  const state = () => [flow.selectedIndex, page.gpShop.visible, page.gpError.visible && page.bnGolevel.visible];
  return { page, flow, state, rows: () => page.lsClaim.rows as WidgetLevelShopGoods[] };
}

test('the page opens on the last tier that is reached, and shows the next one', async () => {
  // Level 25 has reached the tiers of 10 and 20, so the page opens at index 1, and the tier of 30
  // makes a third entry. Of tier 2, the good with a count of 0 shows as purchased.
  await open(25, [good(1, 1, -1), good(1, 2, 60), good(2, 1, 60), good(2, 2, 90, 0)]);
  const { page, flow, state, rows } = show();
  expect([state(), flow.dataProvider.length]).toEqual([[1, true, false], 3]);
  expect(rows().map(({ bnBuy, imPurchased }) => [bnBuy.visible, imPurchased.visible])).toEqual([
    [true, false],
    [false, true],
  ]);
  screen.tap(page.bnRight);
  expect(state()).toEqual([2, false, true]);
  // From the last tier, right leads round to the first. Its one good still in time has... been
  // replaced by none in stock, as the text tells.
  screen.tap(page.bnRight);
  expect([state(), page.lbError.text]).toEqual([[0, false, false], '这里的货已经收走了']);
  // At level 30 the third tier is reached and a fourth entry appears. The fresh good brings the
  // first tier's shelf back while the selection stays where it was.
  kuser.remote.apply({ level: 30, [PATH]: [good(1, 1, 60)] });
  expect([state(), flow.dataProvider.length]).toEqual([[0, true, false], 4]);
});

test('a good is bought once, for the price on its card', async () => {
  await open(10, [good(1, 2, 60), good(1, 1, 60)]);
  // One diamond more than the 1000 the player holds, so the first tap must fail on the price
  // alone. The discount of 0.29 selects the label 2_9.
  changeRow('levelShop', [1, 1], { cost: [itemIds.ITEM_DIAMOND, 1001], discount: 0.29 });
  const { rows } = show();
  screen.tap(rows()[1].bnBuy);
  // Too few diamonds bring a toast and no request.
  expect([screen.toasts()[0], screen.asked, rows()[1].imDiscount.source]).toEqual([
    ...['1350 元宝', [], 'label_discount_2_9_png'],
  ]);
  // The next open() overwrites the variable, and afterEach would then close only the second
  // screen.
  screen.close();

  await open(10, [good(1, 2, 60), good(1, 1, 60)], 1001);
  const again = show();
  screen.tap(again.rows()[1].bnBuy);
  screen.tap(again.rows()[1].bnBuy);
  // Two taps lead to a single request. Index 1 is the good's place in the list sent by the server,
  // counted from 0.
  expect([screen.answer(), screen.asked]).toEqual([[route.shopBuy, { sid: LEVELSHOP, index: 1, count: 1 }], []]);
});

test('an advert pays for the good that was tapped, wherever it lies by then', async () => {
  await open(10, [good(1, 1, 60), good(1, ADVERT, 60)]);
  // Without the SDK the advert good is left out, so one of the two goods has a row.
  expect(show().rows().length).toBe(1);
  useBuild({ useSdk: true });
  const played: ((result: { code: number }) => void)[] = [];
  // The third argument is the callback for a finished advert. It is kept, not called, so that the
  // test can change the goods while the advert is running.
  const invoke_inst = (...call: unknown[]) => played.push(call[2] as (typeof played)[number]);
  setKex({ is_available: () => true, invoke_inst } as Partial<Kex> as Kex);
  const { rows } = show();
  expect(rows().map(({ btnAdv, bnBuy }) => [btnAdv.visible, bnBuy.visible])).toEqual([
    [false, true],
    [true, false],
  ]);
  screen.tap(rows()[1].btnAdv);
  // Two goods are put in front during the advert, moving the tapped one from index 1 to 2. The
  // request must name the new place, or another good would be paid for.
  kuser.remote.apply({ [PATH]: [good(2, 1, 60), good(2, 2, 60), good(1, ADVERT, 60)] });
  for (const watched of played) watched({ code: 0 });
  const args = { sid: LEVELSHOP, index: 2, count: 1 };
  expect([screen.answer(), screen.asked]).toEqual([[route.watchAdv, { type: 'shop', args }], []]);
});

test('dot and flag', async () => {
  const row: Partial<LevelGoodsRow> = { cost: [itemIds.ITEM_DIAMOND, 100] };
  for (const id of [1, 2, 3]) changeRow('levelShop', [1, id], row);
  // Only the first good counts for the dot: the second is bought, the third has run out, and the
  // last belongs to group 99. The 100 diamonds just cover its price.
  await open(10, [good(1, 1, 60), good(1, 2, 60, 0), good(1, 3, -1), good(99, 1, 60)], 100);
  const values = () => [kuser.redot.levelShop?.value, kuser.open.levelShop?.value];
  expect(values()).toEqual([1, 1]);
  // With 99 diamonds the price of 100 is out of reach and the dot goes out, though the good is
  // still there.
  kuser.remote.apply({ level: 120, 'inventory.1.cnt': 99 });
  expect(values()).toEqual([0, 3]);
});
