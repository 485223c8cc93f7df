/**
 * The shops. A shop's name is also that of its goods table and of its place in the player's document.
 *
 * @namespace store
 */
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';

export type { GoodsEntry, ShopRecord } from '#items/goods';

export const NEWACERSHOP = 'newacerShop';
export const ARMYSHOP = 'armyShop';
export const BATTLEFIELDSHOP = 'battlefieldShop';
export const ABYSSDUNGEONSHOP = 'abyssDungeonShop';
export const LUCKY1SHOP = 'lucky1Shop';

/** One shop, to which several modes lead. */
export const STARCOINSHOP = 'starCoinShop';
export const HONORSHOP = STARCOINSHOP;
export const GGAZJSHOP = STARCOINSHOP;
export const PALACESHOP = STARCOINSHOP;
export const REVOLTSHOP = STARCOINSHOP;
export const WORLDSHOP = STARCOINSHOP;
export const RBSHOP = STARCOINSHOP;

/** The server deals these to each player: he buys by their place. */
export const dealtShops = [NEWACERSHOP, ABYSSDUNGEONSHOP, LUCKY1SHOP] as const;
/** Everybody finds the same in these, and buys as many as he likes by the row's id. */
export const multiBuyShops = [STARCOINSHOP, ARMYSHOP, BATTLEFIELDSHOP] as const;

export type DealtShop = (typeof dealtShops)[number];
export type MultiBuyShop = (typeof multiBuyShops)[number];

export const SHOP_ROUTE = {
  [STARCOINSHOP]: route.purchaseStarCoin,
  [ARMYSHOP]: route.purchaseCorps,
  [BATTLEFIELDSHOP]: route.purchaseWarScore,
} as const satisfies Record<MultiBuyShop, string>;

export const isDealt = (shop: string): shop is DealtShop => (dealtShops as readonly string[]).includes(shop);
export const isMultiBuy = (shop: string): shop is MultiBuyShop => (multiBuyShops as readonly string[]).includes(shop);

/** Hour and minute, where the realm stands. */
export type TimeOfDay = readonly [hour: number, minute: number];

export interface ShopRow {
  id: number;
  shop: string;
  /** 1: a shop of the market */
  type: number;
  order: number;
  /** row of "functionOpen": closed until that feature is open */
  lock?: number;
  icon?: string;
  /** of the panel's skin */
  skinState?: string;
  /** currencies, the shop's own first */
  shopItem: readonly number[];
  /** what new goods cost, by how often they came today */
  refreshCost?: readonly [item: number, costs: readonly number[]];
  /** when new goods come by themselves */
  refreshTime?: readonly TimeOfDay[];
  /** days after which the same goods are on sale again */
  loopDay?: number;
}

interface GoodsRow {
  id: number;
  /** for one purchase */
  cost: ItemCount;
  /** what one purchase gives, as its first pair */
  fixReward: readonly ItemCount[];
}

export interface DealtRow extends GoodsRow {
  group: number;
  /** purchases, each time it is dealt */
  stock?: number;
  /** of the full price */
  showDiscount?: number;
  /** free for who watches an advert */
  adv?: boolean;
  /** row of "questShop": on sale once that is done */
  taskID?: number;
  hot?: boolean;
}

export interface LoopRow extends GoodsRow {
  /** of the shop's cycle */
  days: readonly number[];
  stock?: number;
}

export interface ArmyRow extends GoodsRow {
  showDiscount?: number;
  /** of the guild */
  level: number;
}

export interface LevelGiftRow extends GoodsRow {
  level: number;
  showDiscount?: number;
}

declare module '#framework/tables' {
  interface Tables {
    shopConfig: ShopRow;
    /** by group */
    newacerShop: DealtRow;
    abyssDungeonShop: DealtRow;
    lucky1Shop: DealtRow;
    starCoinShop: LoopRow;
    battlefieldShop: LoopRow;
    armyShop: ArmyRow;
    levelShop2: LevelGiftRow;
    questShop: { id: number; desc: string; showProgress?: boolean; count: number };
  }
}

export interface RefreshCounts {
  /** all of today */
  totalRefreshTimes?: number;
  /** out of what is allowed each day */
  refreshTimes?: number;
}

type Bought = { reward?: ItemCount[] };

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** purchases at the battlefield, by row */
    shopWar?: Record<string, number>;
    /** gifts for levels that were bought */
    levelShop2Ids?: Record<string, number>;
    questShop?: Record<string, number[]>;
  }
  interface Counters {
    /** refreshes that are held beyond those of each day */
    shop?: Record<string, { storeRefreshTimes?: number }>;
  }
  interface TodayRecords {
    shop?: Record<string, RefreshCounts>;
  }
  interface Requests {
    'game.handler.refreshShop': { ask: { sid: string }; reply: object };
    'game.handler.purchaseStarCoin': { ask: { id: number; count: number }; reply: Bought };
    'game.handler.purchaseCorps': { ask: { id: number; count: number }; reply: Bought };
    'game.handler.purchaseWarScore': { ask: { id: number; count: number }; reply: Bought };
    'game.handler.purchaseLevel': { ask: { id: number }; reply: Bought };
    /** For the thing's own price, or for that of a table. */
    'game.handler.itemBuy': { ask: { cid: number; count: number; table?: 'recruitExchange' }; reply: Bought };
  }
}
