/**
 * Packages of an activity that are sold for money, each so often: `record.claim` counts them.
 *
 *     sellPackages('heroPackage');
 *     sellPackages('chooseGift', ({ row, words }) => …);      what is in it, where the order says so
 */
import type { Offer, OfferRecord } from '#activity/offers/offers';
import type { ActivityRecord } from '#activity/records';
import { isForLevel, packagesOf } from '#festivals/packages/records';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import type { ItemCount } from '#ui/rows/items';
import { sellActivity } from './activities.ts';
import type { ItemPair } from './bag.ts';
import { isFeatureOpen } from './opening.ts';

/** The words of an order behind the activity: the first one is the row's id. */
type Contents = (row: Offer, words: readonly string[]) => readonly ItemCount[] | undefined;

export const pairs = (items: readonly ItemCount[] = []): ItemPair[] => items.map(([id, count]) => [id, count]);

/** Why the player may not have one more of it. */
export function refusePackage(offer: Offer, { record }: ActivityRecord, document: PlayerDocument): number | undefined {
  const { claim = {} }: OfferRecord = record ?? {};
  const { id, times = 1, open } = offer;
  if ((claim[id] ?? 0) >= times) return code.INVEST_HASBUY;
  return isForLevel(offer, document.level) && isFeatureOpen(open, document) ? undefined : code.LEVEL_OPEN;
}

export function countPackage({ id }: Offer, activity: ActivityRecord): void {
  const { claim = {}, ...record }: OfferRecord = activity.record ?? {};
  activity.record = { ...record, claim: { ...claim, [id]: (claim[id] ?? 0) + 1 } };
}

export function sellPackages(clientType: string, contents: Contents = ({ rewards }) => rewards): void {
  const find = (row: Parameters<typeof packagesOf>[0], [id]: readonly string[]) =>
    packagesOf(row).find((offer) => String(offer.id) === id);

  sellActivity(clientType, {
    payIds({ row, words }) {
      const offer = find(row, words);
      return (offer && contents(offer, words) && offer.chargeId) ?? [];
    },
    refuse({ row, words, activity, document }) {
      const offer = find(row, words);
      return offer ? refusePackage(offer, activity, document) : code.FAIL;
    },
    deliver({ row, words, activity }) {
      const offer = find(row, words);
      if (!offer) return [];
      countPackage(offer, activity);
      return pairs(contents(offer, words));
    },
  });
}
