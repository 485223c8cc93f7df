/*
 * Sets up shop panels and tiles with fixed goods, one exported function for each picture. The
 * goods go into the player's document through deal before a panel that shows them is built,
 * because the panels read them from there. Samples for a single purchase take an entry from the
 * list that deal returns, together with its place. Calling one sample therefore replaces the goods
 * that another has dealt.
 */
import { Group } from '#engine/display/group';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { PanelMaterialShopItemInfo } from './buying/panelMaterialShopItemInfo.ts';
import { PanelMaterialShopItemInfo2 } from './buying/panelMaterialShopItemInfo2.ts';
import { PanelShopBuyQuick3 } from './buying/panelShopBuyQuick3.ts';
import { PanelShopRefresh } from './buying/panelShopRefresh.ts';
import { PanelStoreItemInfo } from './buying/panelStoreItemInfo.ts';
import { goodsIn } from './goods.ts';
import { PanelStore } from './panelStore.ts';
import { type DealtShop, type GoodsEntry, LUCKY1SHOP, NEWACERSHOP, STARCOINSHOP } from './shops.ts';
import { TypeTab } from './storeTabs.ts';
import { WidgetStoreItemList } from './widgetStoreItemList.ts';

const { ITEM_DIAMOND, ITEM_HERO_EXP, ITEM_MOPPINGUP } = itemIds;
/**
 * A place in the list of deal, not an id: the list must have at least twelve entries.
 */
const LAST = 11;

/** The free one, and those that are dearer from shelf to shelf. */
function deal(): readonly GoodsEntry[] {
  // Goods 1 stay whatever the start is, and then come those from that id on: with 6, ids 2 to 5
  // are left out. A row without stock can be bought once.
  const entries = (shop: DealtShop, group: number, from = 1) =>
    Object.values(table.getGroup(shop, group) ?? {})
      .filter(({ id }) => id === 1 || id >= from)
      .map(({ id, stock = 1 }) => ({ group, id, count: stock }));
  const goods = entries(NEWACERSHOP, 3, 6);
  kuser.remote.apply({
    [`shop.${NEWACERSHOP}.goods`]: goods,
    [`shop.${LUCKY1SHOP}.goods`]: entries(LUCKY1SHOP, 1),
  });
  return goods;
}

const market = (...args: ConstructorParameters<typeof PanelStore>) => {
  deal();
  return new PanelStore(...args);
};

export const store = () => market();
export const starShop = () => market(STARCOINSHOP);
export const levelGifts = () => market(NEWACERSHOP, TypeTab.level);

/** A price that swings, then other goods. */
export const newGoods = () => {
  const panel = market();
  // Taken after market has dealt, and in the order of the document. The second entry loses one
  // purchase, which is the change that makes its price swing.
  const [free, first, ...others] = goodsIn(NEWACERSHOP);
  const bought = [free, { ...first, count: first.count - 1 }, ...others];
  const show = (goods: GoodsEntry[]) => kuser.remote.apply({ [`shop.${NEWACERSHOP}.goods`]: goods });
  // The timers start once the panel is created. The sold piece shows at 2500 and the reversed
  // goods at 3200, so the first change has 700 to play out.
  panel.byCreate(() => {
    panel.setTimeout(show, null, 2500, bought);
    panel.setTimeout(show, null, 3200, [...bought].reverse());
  });
  return panel;
};

export const buyCount = () => new PanelMaterialShopItemInfo2(ITEM_HERO_EXP, ITEM_DIAMOND, 60, () => {}, 5, 20_000);
/**
 * Entry and place must belong together, since a purchase is asked for by place.
 */
export const shopPurchase = () => new PanelMaterialShopItemInfo(NEWACERSHOP, deal()[LAST], LAST);
export const quickBuy = () => new PanelShopBuyQuick3(ITEM_MOPPINGUP, 18);
export const onePiece = () => new PanelStoreItemInfo(NEWACERSHOP, deal()[LAST], LAST);
export const shopRefresh = () => new PanelShopRefresh(kuser.storeManager.shopConfigObj[NEWACERSHOP]);

/** On sale, sold out, and waiting for a quest. */
export const shopTiles = () => {
  deal();
  const column = Object.assign(new Group(), { flow: 'column', gap: 8 });
  // Even places get a count of 0 and are sold out; odd ones get 1 and are on sale.
  const goods = goodsIn(LUCKY1SHOP).map((entry, i) => ({ ...entry, count: i % 2 }));
  for (const [i, entry] of goods.entries()) {
    // The third tile gets -1 for its place, which makes it the one that waits for a quest.
    const data = { shopName: LUCKY1SHOP, goods: entry, index: i === 2 ? -1 : i };
    column.addChild(Object.assign(new WidgetStoreItemList(), { data }));
  }
  return column;
};

/** Pictures of words come a little later than the rest. */
for (const sample of [store, newGoods, starShop, levelGifts, shopTiles]) Object.assign(sample, { seenAfter: 3000 });
