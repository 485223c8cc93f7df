/** Packages that are sold for money so often, and what client and server know of them. */
import { type Offer, offersOf } from '#activity/offers/offers';
import type { ActivityRow } from '#activity/records';

declare module '#activity/offers/offers' {
  interface Offer {
    /** of the player, from the first to the last; a last one of 0 is none */
    levels?: readonly [lowest: number, highest?: number];
    /** a feature that has to be open */
    open?: string;
  }
}

export const packagesOf = ({ id, data = id }: Pick<ActivityRow, 'id' | 'data'>): Offer[] => offersOf(data);

export const isForLevel = ({ levels }: Offer, level: number): boolean =>
  !levels || (level >= levels[0] && level <= (levels[1] || Number.POSITIVE_INFINITY));

export const isFree = ({ chargeId }: Offer): boolean => !chargeId?.length;
