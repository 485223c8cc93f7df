/** Slips that are won in the arenas, for as long as somebody takes them. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import '#festivals/coupons/records';
import type { PlayerDocument } from '#framework/protocol';
import { runningOf } from './activities.ts';
import type { World } from './world.ts';

export const COUPONS = 'coupon';

/**
 * Does nothing while no such activity is running; with several running, each gives one slip.
 */
export function winCoupon(world: World, document: PlayerDocument): void {
  for (const { row, activity } of runningOf(document, COUPONS, world.now())) {
    const slips = offersOf(row.id);
    // Each slip is equally likely: with 4 slips, a chance of 0.6 gives 2.4 and so index 2. The
    // list must not be empty.
    const { id } = slips[Math.floor(world.chance() * slips.length)];
    const record: OfferRecord = activity.record ?? {};
    activity.record = { ...record, coupons: { ...record.coupons, [id]: (record.coupons?.[id] ?? 0) + 1 } };
  }
}
