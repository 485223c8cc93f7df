/**
 * What the first payments bring, on three days that count from the first of them. Activity 1 gives something to whoever has
 * paid anything at all; 2 and 3 ask for a sum besides. There need not be a third one.
 *
 * @namespace firstRecharge
 */
import { claims, type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';

export const ACTVITY_ID1 = 1;
export const ACTVITY_ID2 = 2;
export const ACTVITY_ID3 = 3;

const NOTHING: OfferRecord = Object.freeze({});

export const followRecord = (activity: number): DataSource<OfferRecord> =>
  kuser.remote.source<string>(`activity.${activity}.record`, NOTHING) as DataSource<OfferRecord>;

/** How far the player is with one of them, on the offer's day. */
export interface Standing {
  activity: number;
  record: OfferRecord;
  day: number;
}

export const standingIn = (activity: number): Standing => ({
  activity,
  record: followRecord(activity).value ?? NOTHING,
  day: followRecord(ACTVITY_ID1).value?.day ?? 1,
});

/** For that its day need not have come. */
export const isPaid = ({ activity, record: { count = 0 } }: Standing, { charge = 0 }: Offer): boolean =>
  activity === ACTVITY_ID1 ? count > 0 : count >= charge;

/** Paid for, and its day has come. */
export const isReached = (standing: Standing, offer: Offer): boolean =>
  isPaid(standing, offer) && offer.id <= standing.day;

export const isWaiting = (standing: Standing, offer: Offer): boolean => {
  const claim = standing.record.claim?.[offer.id];
  const state = standing.activity === ACTVITY_ID1 ? claims.marked(claim, true) : claims.waiting(claim);
  return isReached(standing, offer) && state === 'claim';
};

export const isClaimed = (standing: Standing, offer: Offer): boolean => {
  const claim = standing.record.claim?.[offer.id];
  return isReached(standing, offer) && (standing.activity === ACTVITY_ID1 ? !!claim : !claim);
};

/** Something can still be had, today or later. */
export function isUnfinished(standing: Standing): boolean {
  const { claim = {} } = standing.record;
  const isLeft = ({ id }: Offer) => (standing.activity === ACTVITY_ID1 ? !claim[id] : !!claim[id]);
  return offersOf(standing.activity).some((offer) => !isPaid(standing, offer) || isLeft(offer));
}

/** The day that the player is led to: the first that waits, else today's. */
export function findDay(standing: Standing): Offer | undefined {
  const rows = offersOf(standing.activity);
  const ahead = rows.findIndex((offer) => !isReached(standing, offer));
  return rows
    .slice(0, ahead < 0 ? rows.length : ahead)
    .find((offer) => isWaiting(standing, offer) || offer.id === standing.day);
}
