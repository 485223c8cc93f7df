/** A slip is worth something by itself, or together with a purchase. */
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { isFree } from '#festivals/packages/records';
import { code } from '#framework/code';
import { answerActivity } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { listOf, whole } from '#server/checks';
import { COUPONS } from '#server/coupons';
import { pairs } from '#server/packages';
import { countSales, followDays, waitingRewards } from '#server/purchases';

// A sale turns held coupons into claims. Where an offer lists the paid id in chargeId and a coupon
// for it is held, one moves from coupons to claim: { 7: 2 } becomes { 7: 1 }, with 1 more in
// claim. Without a coupon the purchase changes nothing.
countSales(COUPONS, ({ row, record, pay }) => {
  const { claim, coupons = {} } = record;
  for (const { id, chargeId = [] } of offersOf(row.id)) {
    if (!coupons[id] || !chargeId.includes(pay.id)) continue;
    coupons[id]--;
    claim[id] = (claim[id] ?? 0) + 1;
  }
});

/**
 * Multiplies the rewards by the coupons still held: 3 coupons for 5 pieces make 15, none make 0.
 */
const worthOf = ({ id, rewards }: Offer, { coupons = {} }: OfferRecord): ItemPair[] =>
  pairs(rewards).map(([thing, count]) => [thing, count * (coupons[id] ?? 0)]);

followDays(COUPONS, {
  waiting: (kept) => [
    ...waitingRewards(kept),
    ...offersOf(kept.row.id)
      .filter(isFree)
      .flatMap((offer) => worthOf(offer, kept.record)),
  ],
});

// The list has to hold exactly one id; an empty or longer one finds no offer.
answerActivity(COUPONS, listOf(whole), ({ row, activity, document, payload: { args } }) => {
  const { coupons = {}, claim = {} }: OfferRecord = activity.record ?? {};
  const offer = offersOf(row.id).find(({ id }) => args.length === 1 && id === args[0]);
  // A free offer is taken straight from the coupons, any other from the claims that a sale has
  // filled.
  const held = offer && isFree(offer) ? coupons : claim;
  if (!offer || !held[offer.id]) return { code: code.CANT_CLAIM };
  held[offer.id]--;
  const reward = pairs(offer.rewards);
  grant(document, reward);
  return { reward };
});
