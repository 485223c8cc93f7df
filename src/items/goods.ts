/** Goods that shops keep for the player, wherever he buys them. */
import type { ItemCount } from '#ui/rows/items';

/** A row of the shop's table, and how often it can still be bought. */
export interface GoodsEntry {
  group: number;
  id: number;
  count: number;
}

export interface ShopRecord {
  goods?: GoodsEntry[];
  /** when new ones come by themselves */
  nextTime?: number;
}

/** What was dealt to the player is bought by its place, and what his stars have opened by its row. */
type DealtPurchase = { sid: string; index: number; count?: number };
type StarPurchase = { sid: string; group: number; id: number };

declare module '#framework/protocol' {
  interface PlayerDocument {
    shop?: Record<string, ShopRecord>;
  }
  interface Requests {
    'game.handler.shopBuy': { ask: DealtPurchase | StarPurchase; reply: { reward?: ItemCount[] } };
  }
}
