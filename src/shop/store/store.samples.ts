import { Group } from '#engine/display/group';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { PanelMaterialShopItemInfo } from './buying/panelMaterialShopItemInfo.ts';
import { PanelMaterialShopItemInfo2 } from './buying/panelMaterialShopItemInfo2.ts';
import { PanelShopBuyQuick3 } from './buying/panelShopBuyQuick3.ts';
import { PanelShopRefresh } from './buying/panelShopRefresh.ts';
import { PanelStoreItemInfo } from './buying/panelStoreItemInfo.ts';
import { goodsIn } from './goods.ts';
import { PanelStore } from './panelStore.ts';
import { LUCKY1SHOP, NEWACERSHOP, STARCOINSHOP } from './shops.ts';
import { TypeTab } from './storeTabs.ts';
import { WidgetStoreItemList } from './widgetStoreItemList.ts';

const { ITEM_DIAMOND, ITEM_HERO_EXP, ITEM_MOPPINGUP } = itemIds;
const LAST = 11;

export const store = () => new PanelStore();
export const starShop = () => new PanelStore(STARCOINSHOP);
export const levelGifts = () => new PanelStore(NEWACERSHOP, TypeTab.level);

export const buyCount = () => new PanelMaterialShopItemInfo2(ITEM_HERO_EXP, ITEM_DIAMOND, 60, () => {}, 5, 20_000);
export const shopPurchase = () => new PanelMaterialShopItemInfo(NEWACERSHOP, goodsIn(NEWACERSHOP)[LAST], LAST);
export const quickBuy = () => new PanelShopBuyQuick3(ITEM_MOPPINGUP, 18);
export const onePiece = () => new PanelStoreItemInfo(NEWACERSHOP, goodsIn(NEWACERSHOP)[LAST], LAST);
export const shopRefresh = () => new PanelShopRefresh(kuser.storeManager.shopConfigObj[NEWACERSHOP]);

/** On sale, sold out, and waiting for a quest. */
export const shopTiles = () => {
  const column = Object.assign(new Group(), { flow: 'column', gap: 8 });
  const goods = goodsIn(LUCKY1SHOP).map((entry, i) => ({ ...entry, count: i % 2 }));
  for (const [i, entry] of goods.entries()) {
    const data = { shopName: LUCKY1SHOP, goods: entry, index: i === 2 ? -1 : i };
    column.addChild(Object.assign(new WidgetStoreItemList(), { data }));
  }
  return column;
};

/** Pictures of words come a little later than the rest. */
for (const sample of [store, starShop, levelGifts, shopTiles]) Object.assign(sample, { seenAfter: 3000 });
