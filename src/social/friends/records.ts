/** What the game server keeps of hearts, and what friends ask of it beyond their friendship (`#player/friendship`). */
import type { WireRecord } from '#battle/record/wire';
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/protocol' {
  interface Stats {
    /** hearts of today */
    giveHeartCount?: number;
    receiveHeartCount?: number;
  }
  interface Requests {
    'game.handler.friendRecommend': { ask: object; reply: { data?: string[] } };
    /** without ids for every friend */
    'game.handler.friendGiveHeart': { ask: { ids: string[] | null }; reply: object };
    'game.handler.friendClaimHeart': { ask: { ids: string[] | null }; reply: { reward?: ItemCount[] } };
    'game.handler.friendChallenge': { ask: { uid: string }; reply: { data?: WireRecord } };
  }
}
