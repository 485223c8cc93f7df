/** Rows of both ladders, and what the server keeps of them. */
import type { ItemCount } from '#ui/rows/items';

declare module '#ui/pictures/playerImages' {
  interface LadderRow {
    /** the free packet; the first thing stands in the light */
    freeReward?: readonly ItemCount[];
    /** privileges, with markup */
    desc?: string;
  }
  interface VipRow extends LadderRow {
    /** what has to be recharged for this level, in all */
    rexp: number;
    /** pictures of the packet, and the words of its tab */
    freeName?: string;
    freePic?: string;
    freeIcon?: string;
    freeTitle?: string;
    /** what can be bought once; the first thing stands in the light */
    superGift: readonly ItemCount[];
    superIcon: string;
    /** in diamonds, before and now */
    superPrice: readonly [before: number, now: number];
  }
  interface NvipRow extends LadderRow {
    /** stages that have to be passed */
    rexp: number;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** levels whose packets were taken */
    vipFreePackets?: Record<string, number>;
    nvipFreePackets?: Record<string, number>;
    /** by level: 1 while it can be bought, 0 when it was */
    vipPackage?: { superGift: Record<string, number> };
  }
  interface Requests {
    'game.handler.vipBuySuperGift': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.vipClaimFreeGift': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.nvipClaimFreeGift': { ask: { id: number }; reply: { reward?: ItemCount[] } };
  }
}
