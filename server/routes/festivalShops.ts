/** What festivals sell: goods of the day for diamonds and things, some of them for deeds, and hampers for money. */
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { sellActivity, sellBundles } from '#server/activities';
import { eachMorningOf } from '#server/calendar';
import { countDeeds, type Deed } from '#server/deeds';

sellBundles('holidayDiscountShop');
sellBundles('oneYearMagicStore');

// Sealed goods

const SEALED = 'holidayTaskShop';

/** What each score counts, and how often the player has done it on this day. */
const scored: Partial<Record<Deed, number>> = { recruit: 1, fight: 2, idleLoot: 3, levy: 4, tower: 6, enhance: 8 };

const isAtWork = ({ activity }: PlayerDocument): boolean =>
  Object.keys(activity).some((id) => table.get('activity', id, null)?.clientType === SEALED);

countDeeds('sysScore', (document, deed, times) => {
  const type = scored[deed];
  if (!type || !isAtWork(document)) return;
  const { sysScore = {} } = document.counter;
  document.counter.sysScore = { ...sysScore, [type]: (sysScore[type] ?? 0) + times };
});

eachMorningOf(
  SEALED,
  ({ document }) => {
    document.counter.sysScore = {};
  },
  'scores',
);
sellBundles(SEALED, ({ document, bundle: { sType = 0, score = 0 } }) =>
  (document.counter.sysScore?.[sType] ?? 0) < score ? code.CANT_CLAIM : undefined,
);

// Hampers, each of them once

const hamper = (activity: number, id: unknown): Offer | undefined =>
  offersOf(activity).find((offer) => offer.id === Number(id));

sellActivity('holidayMoneyGift', {
  payIds: ({ row, subId }) => hamper(row.id, subId)?.chargeId ?? [],
  refuse({ activity, subId }) {
    const { recharge = {} }: OfferRecord = activity.record ?? {};
    return recharge[Number(subId)] ? code.INVEST_HASBUY : undefined;
  },
  deliver({ row, activity, subId }) {
    const { recharge = {}, ...rest }: OfferRecord = activity.record ?? {};
    activity.record = { ...rest, recharge: { ...recharge, [Number(subId)]: (recharge[Number(subId)] ?? 0) + 1 } };
    return hamper(row.id, subId)?.rewards ?? [];
  },
});
