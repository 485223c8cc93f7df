/** The travelling merchant's offer, as the player's document tells of it, and what his goods cost now. */

import type { WireRecord } from '#battle/record/wire';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { ItemCount } from '#ui/rows/items';

export interface HideShopRow {
  group: number;
  id: number;
  /** of the player, when the offer was made */
  stage: readonly [from: number, to: number];
  fixReward: readonly ItemCount[];
  cost: ItemCount;
  /** of what it costs elsewhere */
  discount: number;
  VIP: number;
  stock: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by group */
    hideShop: HideShopRow;
    /** the merchant's guards */
    hideNpc: { Army: number };
    /** by what has happened between the two of them */
    hideNpcSay: { tx: string; vip: readonly [from: number, to: number] };
  }
}

export interface HideShop {
  /** until when he stays; 0 when he is not there */
  lifeTs: number;
  /** the player's stage when he came */
  st?: number;
  /** which guard he has brought */
  bidx?: number;
  /** bought so far, by group and id */
  buyHis?: Record<string, Record<string, number>>;
  refresh?: number;
  /** 1 as long as he grants nothing */
  discount?: number;
  bsucc?: number;
  cuts?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    hideShop: HideShop;
  }
  interface Requests {
    'game.handler.cutPrice': { ask: object; reply: object };
    'game.handler.refreshHideShop': { ask: object; reply: object };
    'game.handler.fightSeller': { ask: object; reply: { data: WireRecord } };
    'game.handler.buyHideShop': { ask: { group: number; id: number }; reply: { reward?: ItemCount[] } };
  }
}

/** On the device: the offer that he has come forward with, and the one whose prices have fallen. */
export const SHOWN = 'secretMerchantAnim';
export const LOWERED = 'secretMerchantDiscountAnim';

/** The group of his goods. */
export const GOODS = 1;

export const offer = (): HideShop => kuser.remote.data.hideShop ?? { lifeTs: 0 };

/** Binary rests would make it one too much. */
export const priceOf = ({ cost }: HideShopRow, { discount = 1 }: HideShop): number =>
  Math.ceil(exact(cost[1] * discount));

export const listPriceOf = ({ cost, discount }: HideShopRow): number => Math.trunc(exact(cost[1] / discount));

export const boughtOf = ({ group, id }: HideShopRow, { buyHis }: HideShop): number => buyHis?.[group]?.[id] ?? 0;

export const isOffered = ({ stage: [from, to] }: HideShopRow, { st = 0 }: HideShop): boolean => from <= st && st <= to;

/** How often he may still be asked for other goods. */
export function refreshesOf({ refresh = 0 }: HideShop): { left: number; limit: number } {
  const limit = getConst('STAGE_MISTORY_VIP_REFRESH_TIME', 2);
  return { left: limit - refresh, limit };
}
