/** @namespace util */
import { code } from '#framework/code';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import type { ItemCount } from '#ui/rows/items';
import { noteReward, playBought } from './store/buying/bought.ts';
import { goodsIn } from './store/goods.ts';
import type { GoodsEntry } from './store/shops.ts';

interface Order {
  /** names the table of the store's goods too */
  storeName: string;
  /** any group when it is missing */
  groupId?: number;
  num?: number;
  /** the item to buy */
  costId: number;
}

interface GoodsRow {
  cost: ItemCount;
  fixReward?: readonly ItemCount[];
}

/** Buys an item from a store without opening it. True when the request is on its way. */
export function quicklyShopping({ storeName, groupId, num = 1, costId }: Order, done: () => unknown = noop): boolean {
  const goods = goodsIn(storeName);
  const rowOf = ({ group, id }: GoodsEntry): GoodsRow => table.getFromGroup<GoodsRow>(storeName, group, id);
  const index = goods.findIndex(
    (entry) => (groupId === undefined || entry.group === groupId) && rowOf(entry).fixReward?.[0]?.[0] === costId,
  );
  if (index < 0) return false;
  const [item, price] = rowOf(goods[index]).cost;
  if (!checkItemCost(item, num * price)) return false;

  return requestOnce(route.shopBuy, { sid: storeName, index, count: num }, (reply) => {
    if (reply.code !== code.OK) return;
    playBought();
    noteReward(reply);
    done();
  });
}
