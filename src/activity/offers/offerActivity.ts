/** What the activities and panels of offers share: where a row stands, what waits, and for how long. */
import { sum } from '#framework/helpers/lists';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { Activity } from '../model/activity.ts';
import { type Offer, type OfferRecord, type OfferState, offersOf } from './offers.ts';

/** What the server keeps of it. */
export const recordOf = (activity: Activity): DataSource<OfferRecord> => activity.source<OfferRecord>('record', {});

export const rowsOf = ({ cdata }: Activity): Offer[] => offersOf(cdata.data ?? cdata.id);

/** Rows that a sum of purchases reaches: `claim` holds a reward until it is claimed. */
export const stateAtSum = ({ id, charge = 0 }: Offer, { count = 0, claim = {} }: OfferRecord): OfferState =>
  count <= 0 || count < charge ? 'going' : (claim[id] ?? 0) > 0 ? 'claim' : 'done';

/** How many rewards wait. */
export const waitingIn = (claim: OfferRecord['claim'] = {}): number => sum(claim);

/** A red dot while it is open and a reward waits. */
export function waitingDot(activity: Activity, open = activity.open): AnySource {
  const sources = { open, record: recordOf(activity) };
  return lasting(
    new Compose<number, typeof sources>(sources, ({ open, record }) => Number(!!open && waitingIn(record.claim) > 0)),
  ) as AnySource;
}

/** For a countdown that goes on when the offer is over. */
export const timeLeft = (rest: number): string =>
  rest > 0 ? str('lbActEndCountdown', duration2hhmmss2(rest)) : str('lbActivityEnd');
