/** @namespace levelShop */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { goodsOnSale, highestTier, isOver, LEVELSHOP, rowOf } from './tiers.ts';

declare module '#framework/kuser' {
  interface User {
    levelShopManager: LevelShopManager;
  }
}

/** Whether the level shop is there, and how many of its goods the player could pay now. Time alone changes neither. */
export class LevelShopManager {
  constructor() {
    const { remote, inventory, redot, open } = kuser;
    const goods = remote.source(`shop.${LEVELSHOP}.goods`);
    const diamonds = inventory.getItemClass(def.ITEM_DIAMOND).cntSrc;
    redot.levelShop = new Compose<number>({ goods, diamonds }, () => this.countGoods()).forever();
    const level = remote.source('level', 1);
    open[def.OpenKey.LevelShop] = new Compose<number>({ goods, level }, () =>
      remote.fetch('level', 1) < highestTier() ? 1 : goodsOnSale().filter((entry) => !isOver(entry)).length,
    ).forever();
  }

  private countGoods(): number {
    return goodsOnSale().filter((entry) => {
      const row = rowOf(entry);
      return entry.count > 0 && !isOver(entry) && row && kuser.inventory.countItem(row.cost[0]) >= row.cost[1];
    }).length;
  }
}
