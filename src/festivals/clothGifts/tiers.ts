/** Gifts of a day lie in tiers: one after the other is bought, or a whole one at once. */
import { type Offer, offersOf } from '#activity/offers/offers';

declare module '#activity/offers/offers' {
  interface Offer {
    /** its tier within the day */
    grade?: number;
    /** rows of "pay" that buy the whole tier: those of its last gift hold */
    seckillChargeId?: readonly number[];
    /** the VIP level that it takes */
    vip?: number;
  }

  /** What purchases add up to meanwhile. */
  interface OfferRecord {
    chargeNum?: number;
    /** by milestone */
    claims?: Record<string, number>;
  }
}

export type Claimed = Readonly<Record<string, number | undefined>>;

export const isBought = ({ id }: Offer, claim: Claimed): boolean => claim[id] !== undefined && claim[id] !== null;

export const tierOf = (activity: number, day: number, grade: number): Offer[] =>
  offersOf(activity).filter((gift) => gift.day === day && gift.grade === grade);

export interface Standing {
  /** 0 when there is nothing on that day */
  grade: number;
  isClear: boolean;
}

/** The lowest tier of which something is left; when all is bought, the last one. */
export function standingOn(activity: number, day: number, claim: Claimed): Standing {
  const gifts = offersOf(activity)
    .filter((gift) => gift.day === day)
    .sort((a, b) => (a.grade ?? 0) - (b.grade ?? 0));
  const open = gifts.find((gift) => !isBought(gift, claim));
  return { grade: (open ?? gifts.at(-1))?.grade ?? 0, isClear: !open };
}
