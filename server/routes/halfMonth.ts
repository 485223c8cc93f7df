/** The second week: the stores of its days, and the gallery with a gift for each. */
import { dayRewardsOf } from '#activity/dayRewards';
import { code } from '#framework/code';
import { answerActivity, sellBundles } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { nothing } from '#server/checks';

interface Gallery {
  day?: number;
  claim?: Record<string, number>;
}

sellBundles('halfMonthDay');

eachMorningOf('carnival_half2', ({ activity, day }) => {
  activity.record = { claim: {}, ...activity.record, day };
});

answerActivity('carnival_half2', nothing, ({ activity, row, document }) => {
  const { day = 1, claim = {} }: Gallery = activity.record ?? {};
  const gift = dayRewardsOf(row.id).find((gift) => gift.day === day);
  if (!gift || claim[day]) return { code: code.CANT_CLAIM };
  activity.record = { day, claim: { ...claim, [day]: 1 } };
  const reward = gift.fixedReward.map(([id, count]): ItemPair => [id, count]);
  grant(document, reward);
  return { reward };
});
