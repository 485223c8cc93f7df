/** What the server is asked here. Things are named by their sids, once for each unit. */
import type { ItemCount } from '#ui/rows/items';

type Given = { reward?: ItemCount[] };

/** 1 heroes and eggs, 2 equipment, 3 runes */
type Kind = 1 | 2 | 3;

declare module '#framework/protocol' {
  interface Requests {
    /** Five of a quality become one of the next. */
    'game.handler.make': { ask: { type: 1 | 2; selectIds: string[]; isEgg?: boolean }; reply: Given };
    /** `num` times five; the server takes those who have grown least */
    'game.handler.multiMake': { ask: { type: 1 | 2; quality: number; num: number; isEgg?: boolean }; reply: Given };
    /** A hero takes his next form. `costSids`: how many units of each record are given up for it */
    'game.handler.heroStarChange': { ask: { sid: string; costSids: Record<string, number> }; reply: Given };
    'game.handler.oneKeyItemReset': { ask: { sids: string[] }; reply: Given };
    'game.handler.apart': { ask: { type: Kind; selectIds: string[] }; reply: Given };
  }
}
