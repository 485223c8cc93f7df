/**
 * What all offers for money share: their rows, by activity, and what the server keeps of them. An offer declares what its
 * rows have besides.
 */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface Offer {
  id: number;
  /** the activity */
  data?: number;
  /** the sum of purchases that reaches it, in the unit of `pay` in the table "pay" */
  charge?: number;
  rewards?: readonly ItemCount[];
  /** rows of "pay" that buy it; without them it is free */
  chargeId?: readonly number[];
  /** whose day it is, from 1; without it, it is there on each */
  day?: number;
  /** how often it is sold or claimed */
  times?: number;
  /** what it costs where things pay: one of them, or several (`costsOf`) */
  cost?: ItemCount | readonly ItemCount[];
  desc?: string;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    rechargeReward: Offer;
  }
}

export interface OfferRecord {
  /** of the offer, from 1 */
  day?: number;
  /** what has been paid, cents included */
  count?: number;
  /** by row: each offer has its convention, see `claims` */
  claim?: Record<string, number>;
  /** purchases, by what the offer counts */
  recharge?: Record<string, number>;
}

const isOne = (cost: ItemCount | readonly ItemCount[]): cost is ItemCount => typeof cost[0] === 'number';

export const costsOf = ({ cost = [] }: Offer): readonly ItemCount[] => (isOne(cost) ? [cost] : cost);

export const offersOf = (activity: number): Offer[] => Object.values(table.getGroup('rechargeReward', activity) ?? {});

export const offersOn = (activity: number, day: number): Offer[] =>
  offersOf(activity).filter((offer) => offer.day === day);

/** The states of a row's skin. */
export type OfferState = 'going' | 'claim' | 'done';

const RANKS: OfferState[] = ['claim', 'going', 'done'];

/** The order of a list in which what waits is first, and what is done last. */
export const byState =
  (stateOf: (offer: Offer) => OfferState) =>
  (a: Offer, b: Offer): number =>
    RANKS.indexOf(stateOf(a)) - RANKS.indexOf(stateOf(b)) || a.id - b.id;

/** How the entry of a row in `claim` is read. */
export const claims = {
  /** none: not reached; a number: so many rewards wait; 0 or less: all are claimed */
  waiting: (claim: number | undefined): OfferState => (claim === undefined ? 'going' : claim > 0 ? 'claim' : 'done'),
  /** none: not claimed */
  marked: (claim: number | undefined, isReached: boolean): OfferState =>
    claim ? 'done' : isReached ? 'claim' : 'going',
  /** how often it was bought */
  bought: (claim = 0, times = 1): OfferState => (claim < times ? 'going' : 'done'),
};
