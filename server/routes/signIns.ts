/** Signing for a week, and the packages that are sold for its days. */
import { dayRewardsOf } from '#activity/dayRewards';
import { type PackageRecord, packagesOf, type SignRecord } from '#festivals/signIns/records';
import { code } from '#framework/code';
import { answerActivity, sellActivity } from '#server/activities';
import { grant } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { nothing } from '#server/checks';
import type { PayRow } from '#ui/costs/prices';

for (const clientType of ['oneYearSign', 'oneYearSign2']) {
  eachMorningOf(clientType, ({ activity, day }) => {
    activity.record = { claim: {}, ...activity.record, day };
  });

  answerActivity(clientType, nothing, ({ activity, row, document }) => {
    const { day = 1, claim = {} }: SignRecord = activity.record ?? {};
    const gift = dayRewardsOf(row.id).find((gift) => gift.day === day);
    if (!gift || claim[day]) return { code: code.CANT_CLAIM };
    activity.record = { day, claim: { ...claim, [day]: 1 } };
    grant(document, gift.fixedReward);
    return { reward: gift.fixedReward };
  });
}

/** Each is sold from its own day on; what was bought stays known. */
eachMorningOf('dayPackage', ({ activity, row, day: today }) => {
  const { claim = {} }: PackageRecord = activity.record ?? {};
  const left = packagesOf(row.id).flatMap(({ id: day, end = day }) => {
    const isOnSale = day <= today && today <= end;
    return isOnSale || claim[day] === 0 ? [[day, claim[day] ?? 1]] : [];
  });
  activity.record = { day: today, claim: Object.fromEntries(left) };
});

/** What is paid says which day it is: some orders name only today. Where several days cost the same, the order names it. */
function paidWith(activity: number, pay: PayRow, named: unknown) {
  const fitting = packagesOf(activity).filter(({ rids }) => rids?.includes(pay.id));
  return fitting.find(({ id }) => id === Number(named)) ?? fitting[0];
}

sellActivity('dayPackage', {
  payIds: ({ row }) => packagesOf(row.id).flatMap(({ rids = [] }) => rids),
  refuse({ row, activity, pay, subId }) {
    const { claim = {} }: PackageRecord = activity.record ?? {};
    return claim[paidWith(row.id, pay, subId)?.id ?? 0] ? undefined : code.INVEST_HASBUY;
  },
  deliver({ row, activity, pay, subId }) {
    const bought = paidWith(row.id, pay, subId);
    if (!bought) return [];
    const { day, claim = {} }: PackageRecord = activity.record ?? {};
    activity.record = { day, claim: { ...claim, [bought.id]: (claim[bought.id] ?? 1) - 1 } };
    return bought.reward;
  },
});
