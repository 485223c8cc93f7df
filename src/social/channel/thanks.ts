/** The game server thanks the player, once, for what he does in his publisher's edition. */
import type { ItemCount } from '#ui/rows/items';

interface Thanks {
  ask: object;
  reply: { reward?: readonly ItemCount[] };
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.claimIdReward': Thanks;
    'game.handler.claimFollowReward': Thanks;
    'game.handler.claimDesktopReward': Thanks;
    'game.handler.dailyShare': Thanks;
  }
}

declare module '#framework/tables' {
  interface Tables {
    /** what each share of a day brings, the first one first */
    shareReward: { id: number; fixReward: readonly ItemCount[] };
  }
}
