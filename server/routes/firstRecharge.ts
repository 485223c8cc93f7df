/** What the first payments bring. Their days count from the first purchase on. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import { code } from '#framework/code';
import { answerActivity } from '#server/activities';
import { grant } from '#server/bag';
import { fields, whole } from '#server/checks';
import { answerClaims, countMoney, countSales, followDays } from '#server/purchases';

const [ANY, SUM] = ['firstRecharge', 'firstRechargeSum'];

for (const family of [ANY, SUM]) {
  // Any payment raises the count above 0, and that is what starts the days; until then they stand
  // still.
  countSales(family, countMoney());
  // it never ends, so nothing is left over
  followDays(family, { waiting: () => [], hasBegun: ({ count }) => count > 0 });
}

// An offer's id is also its day, so on day 2 the offers 1 and 2 are open and 3 is not.
answerClaims(SUM, ({ id }, day) => id <= day);

answerActivity(ANY, fields({ day: whole }), ({ row, activity, document, payload }) => {
  const { count = 0, day = 1, claim = {} }: OfferRecord = activity.record ?? {};
  const offer = offersOf(row.id).find(({ id }) => id === payload.args.day);
  // Without a payment even day 1 is refused, although the day defaults to 1.
  if (!count || !offer || offer.id > day) return { code: code.CANT_CLAIM };
  if (claim[offer.id]) return { code: code.ALREADY_CLAIMED };
  // In this family 1 means that the gift has been taken.
  claim[offer.id] = 1;
  const { rewards: reward = [] } = offer;
  grant(document, reward);
  return { reward };
});
