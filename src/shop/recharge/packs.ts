/** Packs of diamonds, and what comes on top of them. The server delivers what is promised here. */
import type { PlayerDocument } from '#framework/protocol';

/** The type of their rows in "pay". */
export const PACK = 1;

/** What the bonus of the first purchase of all multiplies a pack by. */
const FIRST_FOUR = 4;

declare module '#ui/costs/prices' {
  interface PayRow {
    /** what is sold: 1 for a pack of diamonds */
    type: number;
    order?: number;
    icon?: string;
    /** more diamonds: for the very first purchase, for the first one of this pack, and for all others */
    firstFour?: number;
    first?: number;
    extra?: number;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** rows of "pay" that were bought */
    firstPay?: Record<string, number>;
    firstFourPay?: number;
  }
}

interface Pack {
  id: number;
  amount?: number;
  firstFour?: number;
  first?: number;
  extra?: number;
}

interface Bonus {
  extra: number;
  /** 2 when the player gets twice as much */
  rate: number;
  isFirstFour: boolean;
}

export function bonusOf(
  { id, amount = 0, firstFour, first, extra = 0 }: Pack,
  { firstPay, firstFourPay }: Pick<PlayerDocument, 'firstPay' | 'firstFourPay'>,
): Bonus {
  if (!firstFourPay && firstFour) return { extra: firstFour, rate: FIRST_FOUR, isFirstFour: true };
  const bonus = (!firstPay?.[id] && first) || extra;
  return { extra: bonus, rate: amount ? Math.round(bonus / amount) + 1 : 1, isFirstFour: false };
}
