/** @namespace util */
import { code } from '#framework/code';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { postReward2 } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/util/checkCost';
import type { ItemCount } from '#ui/util/items';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.shopBuy': {
      ask: { sid: string; index: number; count: number };
      reply: { reward?: ItemCount[] };
    };
  }

  interface PlayerDocument {
    /** by the name of the store */
    shop?: Record<string, { goods: Goods[] }>;
  }
}

interface Order {
  /** names the table of the store's goods too */
  storeName: string;
  /** any group when it is missing */
  groupId?: number;
  num?: number;
  /** the item to buy */
  costId: number;
}

/** What the store offers this player now. */
interface Goods {
  group: number;
  id: number;
}

interface GoodsRow {
  cost: ItemCount;
  fixReward?: readonly ItemCount[];
}

const BOUGHT_SOUND = 200215;

/** Buys an item from a store without opening it. True when the request is on its way. */
export function quicklyShopping({ storeName, groupId, num = 1, costId }: Order, done: () => unknown = noop): boolean {
  const goods = kuser.remote.fetch(`shop.${storeName}.goods`, []);
  const rowOf = ({ group, id }: Goods): GoodsRow => table.getFromGroup<GoodsRow>(storeName, group, id);
  const index = goods.findIndex(
    (entry) => (groupId === undefined || entry.group === groupId) && rowOf(entry).fixReward?.[0]?.[0] === costId,
  );
  if (index < 0) return false;
  const [item, price] = rowOf(goods[index]).cost;
  if (!checkItemCost(item, num * price)) return false;

  return requestOnce(route.shopBuy, { sid: storeName, index, count: num }, (reply) => {
    if (reply.code !== code.OK) return;
    sound.play(BOUGHT_SOUND);
    postReward2(reply.reward);
    delete reply.reward; // else the general pop-up shows it again
    done();
  });
}
