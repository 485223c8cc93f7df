/** The second week: the stores of its days, and the gallery with a gift for each. */
import { dayRewardsOf } from '#activity/dayRewards';
import { code } from '#framework/code';
import { answerActivity, sellBundles } from '#server/activities';
import { grant } from '#server/bag';
import { nothing } from '#server/checks';
import { eachFestivalDay } from '#server/festivals';
import { pairs } from '#server/packages';

/**
 * Both fields are optional because there is no record before the first use.
 */
interface Gallery {
  day?: number;
  claim?: Record<string, number>;
}

sellBundles('halfMonthDay');

eachFestivalDay('carnival_half2');

answerActivity('carnival_half2', nothing, ({ activity, row, document }) => {
  const { day = 1, claim = {} }: Gallery = activity.record ?? {};
  // The day comes from the record and not from the request, so a player cannot name another day's
  // gift.
  const gift = dayRewardsOf(row.id).find((gift) => gift.day === day);
  if (!gift || claim[day]) return { code: code.CANT_CLAIM };
  // Keeps earlier claims: `{ 1: 1 }` on day 2 becomes `{ 1: 1, 2: 1 }`, and day 2 is refused from
  // then on.
  activity.record = { day, claim: { ...claim, [day]: 1 } };
  const reward = pairs(gift.fixedReward);
  grant(document, reward);
  return { reward };
});
