/** Packages of which the whole realm has only a few. */
import type { Offer, OfferRecord } from '#activity/offers/offers';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

declare module '#activity/offers/offers' {
  interface Offer {
    title?: string;
    /** how often it is sold in the whole realm */
    totalTimes?: number;
    /** so many are gone before anybody looks */
    early?: number;
    /** what part of the price is left, or, where money pays, the former price */
    discount?: number;
    /** the VIP level for the first purchase, the second one …; the last one holds for all that follow */
    vipNeeds?: readonly number[];
    /** the activity */
    data?: number;
  }
}

/** When the realm has bought so many, everybody gets something. */
export interface RealmMilestone {
  /** the package */
  id: number;
  times: number;
  icon: string;
  rewards: readonly ItemCount[];
}

/** What the player's own purchases bring. */
export interface OwnMilestone {
  id: number;
  charge: number;
  icon: string;
  rewards: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity and package */
    zonePackage: Record<string, RealmMilestone>;
    /** by activity */
    zonePackageAccReward: OwnMilestone;
  }
}

export interface RealmRecord extends Pick<OfferRecord, 'count' | 'claim'> {
  /** by package and milestone: claimed */
  reward?: Record<string, Record<string, number>>;
  /** by milestone of his own: claimed */
  rclaim?: Record<string, number>;
}

/** How many of each package the realm has bought. */
export type Sold = Readonly<Record<string, number>>;

export const CHANNEL = 'zoneLimitPackage';

export const realmMilestones = (activity: number, offer: number): RealmMilestone[] =>
  Object.values(table.getFromGroup('zonePackage', activity, offer, null) ?? {});

export const ownMilestones = (activity: number): OwnMilestone[] =>
  Object.values(table.getGroup('zonePackageAccReward', activity) ?? {});

export const vipNeedOf = ({ vipNeeds = [] }: Offer, bought: number): number =>
  vipNeeds[Math.min(bought, vipNeeds.length - 1)] ?? 0;
