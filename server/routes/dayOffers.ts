/** Offers of a single day. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import { dayOfferIds } from '#content/tables/ids';
import { code } from '#framework/code';
import { answerActivity, sellActivity } from '#server/activities';
import { grant } from '#server/bag';
import { fields, whole } from '#server/checks';
import { answerClaims, countMoney, countSales, followDays, onItsDay, waitingRewards } from '#server/purchases';

// For the day's sum

/** Its rows are the days. */
const isToday = ({ id }: { id: number }, day: number) => id === day;
countSales('dailyRecharge', countMoney(isToday));
answerClaims('dailyRecharge', isToday);
followDays('dailyRecharge', { waiting: waitingRewards, isDaily: true });

countSales('dailyTotalRecharge', countMoney(onItsDay));
answerClaims('dailyTotalRecharge', onItsDay);
followDays('dailyTotalRecharge', { waiting: waitingRewards, isDaily: true });

// For each purchase, or a package a day: both are of one family

const SINGLE = 'oneRecharge';
/**
 * Sales, the change of day, the shop and the claims of packages all branch on this, since the two
 * kinds use one record differently: recharge is keyed by the paid id for ordinary offers, and by
 * the package's day for packages.
 */
const sellsPackages = ({ id }: { id: number }): boolean =>
  id === dayOfferIds.recruits || id === dayOfferIds.laterRecruits;

/**
 * The day may come as text or be left out. Number(undefined) is NaN, which equals no id, so
 * nothing is found.
 */
const packageOf = (activity: number, day: unknown) => offersOf(activity).find(({ id }) => id === Number(day));

// Packages are left out, because deliver marks them under their own key; counting them here too
// would mix paid ids with days.
countSales(SINGLE, ({ row, record: { claim, recharge, day }, pay }) => {
  if (sellsPackages(row)) return;
  for (const { id, chargeId = [], times = 0 } of offersOf(row.id).filter((offer) => onItsDay(offer, day))) {
    if (!chargeId.includes(pay.id)) continue;
    // Adds up the earlier purchases under any of the offer's paid ids. With times at 3, the sums
    // 0, 1 and 2 each bring a claim, and the fourth purchase finds 3 and brings none.
    const before = chargeId.reduce((sum, each) => sum + (recharge[each] ?? 0), 0);
    if (before < times) claim[id] = (claim[id] ?? 0) + 1;
  }
  // Raised only after the loop, or the sums above would include this very purchase and the last
  // permitted claim would be lost.
  recharge[pay.id] = (recharge[pay.id] ?? 0) + 1;
});
answerClaims(SINGLE, onItsDay);
followDays(SINGLE, {
  isDaily: (row) => !sellsPackages(row),
  // For packages, what waits is what was paid for but not yet claimed.
  waiting: ({ row, record }) =>
    sellsPackages(row)
      ? offersOf(row.id).flatMap(({ id, rewards = [] }) => (record.recharge[id] && !record.claim[id] ? rewards : []))
      : waitingRewards({ row, record }),
});

sellActivity(SINGLE, {
  payIds: ({ row, subId }) => (sellsPackages(row) ? (packageOf(row.id, subId)?.chargeId ?? []) : []),
  // On day 1 package 2 is refused, since 2 > 1; one already marked in recharge can't be bought
  // again.
  refuse({ row, subId, activity }) {
    const { id = 0 } = packageOf(row.id, subId) ?? {};
    const { day = 1, recharge = {} }: OfferRecord = activity.record ?? {};
    if (id > day) return code.CANT_CLAIM;
    return recharge[id] ? code.INVEST_HASBUY : undefined;
  },
  // Normally only marks the package as paid and hands back nothing, as the claim brings the
  // rewards later. If there is no record to mark, or the mark is already there, the rewards
  // themselves are returned.
  deliver({ row, subId, activity }) {
    const { id = 0, rewards = [] } = packageOf(row.id, subId) ?? {};
    const { recharge }: OfferRecord = activity.record ?? {};
    // it has ended while he paid, or he has paid for it twice
    if (!recharge || recharge[id]) return rewards;
    recharge[id] = 1;
    return [];
  },
});

// Needs the mark that deliver has left in recharge, then sets its own in claim, so a package is
// paid once and fetched once.
answerActivity(
  SINGLE,
  fields({ day: whole }),
  ({ row, activity, document, payload }) => {
    const { claim = {}, recharge = {} }: OfferRecord = activity.record ?? {};
    const offer = packageOf(row.id, payload.args.day);
    if (!sellsPackages(row) || !offer || !recharge[offer.id]) return { code: code.CANT_CLAIM };
    if (claim[offer.id]) return { code: code.ALREADY_CLAIMED };
    claim[offer.id] = 1;
    const { rewards: reward = [] } = offer;
    grant(document, reward);
    return { reward };
  },
  'packages',
);
