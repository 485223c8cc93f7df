import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** Who can be wished for on a day. */
export interface WishRow {
  id: number;
  /** one of the seven stars may be among the wishes */
  num7?: number;
  pool7?: readonly number[];
  /** so many of the six stars at most */
  num6: number;
  pool6: readonly number[];
}

declare module '#framework/tables' {
  interface Tables {
    /** activity; day */
    recruitWish: WishRow;
    /** who comes more often: activity; day */
    upPool: { id: number; pool: readonly number[] };
    /** what hero souls buy, by item */
    recruitExchange: { id: number; cost: readonly ItemCount[] };
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** heroes, with 1 once they have come; `rt`: how often they were changed today */
    wishRecruit?: { list?: Record<string, number>; rt?: number };
  }
  interface Requests {
    'game.handler.resetWishRecruit': { ask: { ids: number[] }; reply: object };
  }
}

export const WISHES = 3;
export const BEST = 7;

/** Whom he wishes for, as far as the tables know them, and whether they have come. */
export const wished = (): [hero: number, hasCome: boolean][] =>
  Object.entries(kuser.remote.fetch('wishRecruit.list', {})).flatMap(([id, come]): [number, boolean][] =>
    table.get('item', id, null) ? [[Number(id), !!come]] : [],
  );
