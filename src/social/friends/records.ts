/** What the game server keeps of friendships. */
import type { WireRecord } from '#battle/record/wire';
import type { ItemCount } from '#ui/util/items';

/** Missing members stand for a heart that can be given, and none that waits. */
export interface HeartState {
  giveHeart?: number;
  receiveHeart?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by the friend's id */
    friendList: Record<string, HeartState>;
  }
  interface Stats {
    /** hearts of today */
    giveHeartCount?: number;
    receiveHeartCount?: number;
  }
  interface Requests {
    'game.handler.friendFetchList': {
      ask: object;
      reply: { data?: Record<string, { real: boolean; online: boolean }> };
    };
    'game.handler.friendApplyList': { ask: object; reply: { data?: string[] } };
    'game.handler.friendApply': { ask: { ids: string[] }; reply: { result?: number[] } };
    'game.handler.friendYes': { ask: { ids: string[] }; reply: { result?: number[] } };
    'game.handler.friendNo': { ask: { ids: string[] }; reply: object };
    'game.handler.friendRemove': { ask: { ids: string[] }; reply: object };
    'game.handler.friendRecommend': { ask: object; reply: { data?: string[] } };
    /** without ids for every friend */
    'game.handler.friendGiveHeart': { ask: { ids: string[] | null }; reply: object };
    'game.handler.friendClaimHeart': { ask: { ids: string[] | null }; reply: { reward?: ItemCount[] } };
    'game.handler.friendChallenge': { ask: { uid: string }; reply: { data?: WireRecord } };
  }
}
