/** Using things of the bag. */
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/protocol' {
  interface Requests {
    /** `args`: which of the things in a box */
    'game.handler.useItem': {
      ask: { sid: string; count: number; args?: number };
      reply: { reward?: ItemCount[] };
    };
  }
}

export const USE_SOUND = 200198;
