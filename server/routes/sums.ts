/** Offers that each purchase moves, whatever was bought. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { answerActivity, sellActivity } from '#server/activities';
import { grant } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { listOf, text, whole } from '#server/checks';
import { answerClaims, countMoney, countSales, followDays, onItsDay, waitingRewards } from '#server/purchases';
import type { ItemCount } from '#ui/rows/items';

// For the sum

const sums = [
  ...['accumulativeGift', 'accumulativeGift2', 'totalRecharge2'],
  ...['charge', 'DoubelSevenCharge', 'hfcharge', 'chargeSingle'],
];
// Each family gets the same three parts: payments add to its sum, reached chests can be claimed
// one by one, and what still waits is handed to `followDays`.
for (const family of sums) {
  countSales(family, countMoney());
  answerClaims(family);
  followDays(family, { waiting: waitingRewards });
}

// `onItsDay` goes to the counting and to the claiming alike, so both look only at offers of the
// current day.
countSales('dailyAccumulativeGift', countMoney(onItsDay));
answerClaims('dailyAccumulativeGift', onItsDay);
followDays('dailyAccumulativeGift', { waiting: waitingRewards, isDaily: true });

/** All chests that wait, or none. */
answerActivity(
  'totalRecharge2',
  listOf(text),
  ({ row, activity, document, payload: { args: asked } }) => {
    // In `claim` a missing id has not been reached, 1 waits and 0 has been taken, so a plain truth
    // test finds those that wait.
    const { claim = {} }: OfferRecord = activity.record ?? {};
    const chests = offersOf(row.id).filter(({ id }) => claim[id] && asked.includes(`${id}`));
    // The filter yields each offer at most once, so anything unknown, closed or named twice makes
    // the lengths differ: ['1', '1'] finds one chest for two asked and is refused.
    if (!chests.length || chests.length !== asked.length) return { code: code.CANT_CLAIM };
    // `claim` belongs to the activity's record, so the chests are marked there, before the reward
    // is granted.
    for (const { id } of chests) claim[id] = 0;
    const reward = chests.flatMap(({ rewards = [] }) => rewards);
    grant(document, reward);
    return { reward };
  },
  'all chests',
);

// For the same amount again

countSales('continuouslyRecharge', ({ row, record: { claim, recharge }, pay: { pay: price } }) => {
  // Counted by price and not by purchase id, so different purchases of the same price add up.
  const times = (recharge[price] ?? 0) + 1;
  recharge[price] = times;
  for (const { id, charge, chargeTimes = 1 } of offersOf(row.id)) {
    // The second payment of 30 opens offers for 30 that ask for one or two times. `??=` keeps a 0,
    // so an offer already taken doesn't open again.
    if (charge === price && chargeTimes <= times) claim[id] ??= 1;
  }
});
answerClaims('continuouslyRecharge');
followDays('continuouslyRecharge', { waiting: waitingRewards });

// For each day on which something is paid

countSales('dailyOneRecharge', ({ row, record }) => {
  const { claim, claimed = {}, day } = record;
  for (const { id, times = 1 } of offersOf(row.id).filter((offer) => onItsDay(offer, day))) {
    // Progress stops at `times`: with 2 it runs 1, 2, 2, and the offer opens at the second
    // payment.
    claimed[id] = Math.min(times, (claimed[id] ?? 0) + 1);
    if (claimed[id] === times) claim[id] ??= 1;
  }
  // On the first payment `claimed` may be a fresh object that the record doesn't hold yet.
  record.claimed = claimed;
});
answerClaims('dailyOneRecharge');
followDays('dailyOneRecharge', { waiting: waitingRewards });

// With the lifetime card

const CARD = 13;
const cardGift = (activity: number): readonly ItemCount[] =>
  offersOf(activity).find(({ id }) => id === CARD)?.rewards ?? [];

// Noted by purchase id, and as a mark instead of a count: buying the card again changes nothing.
countSales('card_recharge', ({ record, pay }) => {
  if (pay.id === CARD) record.recharge[CARD] = 1;
});
followDays('card_recharge', {
  // Due only to those who have the card and have not fetched its gift.
  waiting: ({ row, record: { recharge, claim } }) => (recharge[CARD] && !claim[CARD] ? cardGift(row.id) : []),
});
/** Who has the card already misses nothing. */
eachMorningOf('card_recharge', ({ document, activity, now }) => {
  const card = Object.values(table.getAll('card') ?? {}).find(({ rid }) => rid.includes(CARD));
  const { recharge }: OfferRecord = activity.record ?? {};
  // A card still running counts as if bought during the offer. Without a `recharge` to write into
  // nothing is noted.
  if (recharge && card && (document.card[card.id]?.endTime ?? 0) > now) recharge[CARD] = 1;
});
// Here 1 in `claim` means taken, unlike the sums above, where 1 waits and 0 is taken.
answerActivity('card_recharge', whole, ({ row, activity, document, payload }) => {
  const { recharge = {}, claim = {} }: OfferRecord = activity.record ?? {};
  if (payload.args !== CARD || !recharge[CARD]) return { code: code.CANT_CLAIM };
  if (claim[CARD]) return { code: code.ALREADY_CLAIMED };
  claim[CARD] = 1;
  const reward = cardGift(row.id);
  grant(document, reward);
  return { reward };
});

// Parcels of the day: paid for first, and fetched then

/** The reply says that there are no more of them. */
const SOLD_OUT = 4204;
/**
 * The id may come as text. A missing one becomes NaN, which equals no id, so no parcel is found.
 */
const parcelOf = (activity: number, subId?: string | number) =>
  offersOf(activity).find(({ id }) => id === Number(subId));

sellActivity('openGift', {
  payIds: ({ row, subId }) => parcelOf(row.id, subId)?.chargeId ?? [],
  refuse({ row, subId, activity }) {
    const { id = 0, day, times = 1 } = parcelOf(row.id, subId) ?? {};
    const { recharge = {}, ...record }: OfferRecord = activity.record ?? {};
    if (record.day !== day) return code.ACTIVITY_END;
    // With `times` 2, the first and second purchase pass and the third gets SOLD_OUT. Parcels
    // fetched meanwhile don't free a place, as `recharge` isn't lowered by that.
    return (recharge[id] ?? 0) < times ? undefined : SOLD_OUT;
  },
  // The day is compared again, because it may have changed between the order and the payment. Then
  // the goods are returned at once; otherwise the parcel is only noted as waiting and nothing is
  // returned.
  deliver({ row, subId, activity }) {
    const { id = 0, day, rewards = [] } = parcelOf(row.id, subId) ?? {};
    const { recharge, claim, ...record }: OfferRecord = activity.record ?? {};
    // the shop has closed while he paid
    if (!recharge || !claim || record.day !== day) return rewards;
    recharge[id] = (recharge[id] ?? 0) + 1;
    // A number of parcels here, not a mark: two bought and one fetched leaves 1.
    claim[id] = (claim[id] ?? 0) + 1;
    return [];
  },
});
answerClaims('openGift', onItsDay);
followDays('openGift', { waiting: waitingRewards, isDaily: true });
