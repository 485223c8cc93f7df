/** @namespace levelShop */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { GoodsEntry } from '../store/shops.ts';
import { highestTier, isOver, LEVELSHOP, rowOf } from './tiers.ts';

declare module '#framework/kuser' {
  interface User {
    levelShopManager: LevelShopManager;
  }
}

/** Whether the level shop is there, and how many of its goods the player could pay now. Time alone changes neither. */
export class LevelShopManager {
  constructor() {
    const { remote, inventory, redot, open } = kuser;
    const goods = remote.source(`shop.${LEVELSHOP}.goods`, []);
    const { cntSrc } = inventory.getItemClass(def.ITEM_DIAMOND);
    // The count function never reads cntSrc itself; it is listed so that a change in the diamonds
    // brings a new count, while canPay looks up the amount.
    const payable = { goods, cntSrc };
    redot.levelShop = new Compose<number, typeof payable>(
      payable,
      ({ goods }) => goods.filter((entry) => !isOver(entry) && canPay(entry)).length,
    ).forever();
    // Below the highest tier the value is 1 whatever the goods are, since more tiers are to come.
    // From there on it counts the goods still running, including those already bought.
    const known = { goods, level: remote.source('level', 1) };
    open[def.OpenKey.LevelShop] = new Compose<number, typeof known>(known, ({ goods, level }) =>
      level < highestTier() ? 1 : goods.filter((entry) => !isOver(entry)).length,
    ).forever();
  }
}

/**
 * False for a good whose row is unknown or whose count is used up; having exactly the price is
 * enough.
 */
function canPay(entry: GoodsEntry): boolean {
  const row = rowOf(entry);
  return !!row && entry.count > 0 && kuser.inventory.countItem(row.cost[0]) >= row.cost[1];
}
