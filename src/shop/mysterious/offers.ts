/** Offers that turn up on the way: something for nothing, or a sale that ends soon. */
import type { ItemCount } from '#ui/rows/items';

export enum OfferKind {
  /** for who is strong enough */
  gift = 1,
  sale,
}

export interface OfferRow {
  id: number;
  type: OfferKind;
  fixReward: readonly ItemCount[];
  /** of a sale: what is paid */
  cost?: readonly ItemCount[];
  /** of a sale: the price before, and now */
  showCost?: readonly [before: number, now: number];
  /** of the full price */
  discount?: number;
}

export interface Offer {
  /** row of "mysterious" */
  id: number;
  /** of the player, which a gift asks for */
  power?: number;
  /** it takes an advert, and nothing else */
  adv?: boolean;
  /** of a sale */
  endTime?: number;
}

type Taken = { ask: { time: string }; reply: { reward?: ItemCount[] } };

declare module '#framework/tables' {
  interface Tables {
    mysterious: OfferRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by the time at which they turned up */
    mysterious?: Record<string, Offer>;
  }
  interface Requests {
    /** Whatever has run out is gone afterwards. */
    'game.handler.updateMysterious': { ask: object; reply: object };
    'game.handler.claimMysterious': Taken;
    'game.handler.deletMysterious': { ask: { time: string }; reply: object };
  }
}
