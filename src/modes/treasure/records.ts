/**
 * Fights for treasures: who lives in the caves, what victories open, and what the server is asked.
 *
 * @namespace wintreasure
 */
import type { WireRecord } from '#battle/record/wire';
import type { ItemCount } from '#ui/rows/items';

/** Points for which other rivals are dealt; they come back with time. */
export const REFRESH_ID = 1090;

/** A shrine that opens with victories. */
export interface ShrineRow {
  id: number;
  /** victories that it takes */
  count: number;
  /** what lies in it, the finest thing first */
  fixedReward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    questTreasure: ShrineRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    bt4Treasure?: {
      /** by user id: whether he is beaten */
      enemy?: Record<string, unknown>;
      history?: Record<string, { uid: string; rid: number; ts: number; win: boolean }>;
    };
    /** by shrine: victories that count for it, -1 once it is empty */
    questTreasure?: Record<string, readonly [progress: number]>;
  }
  interface TodayRecords {
    battleForTreasure?: { freeTimes?: number };
    bt4Treasure?: { buyCount?: number };
  }
  interface Adverts {
    wintreasure?: { cnt?: number };
  }
  interface Requests {
    'game.handler.claimQuestTreasure': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.wintreasureRefresh': { ask: object; reply: object };
    'game.handler.wintreasureChanllenge': { ask: { uid: string }; reply: { battle: WireRecord; reward?: ItemCount[] } };
    'game.handler.wintreasureBuyChanllenge': { ask: { count: number }; reply: object };
  }
}
