/** What the hubs of festivals give: for their quests, for coming often, and for purchases. */
import { dayRewardsOf } from '#activity/dayRewards';
import { offersOf } from '#activity/offers/offers';
import { isWaiting, type PuzzleRecord, rewardsOn } from '#festivals/quests/piecing';
import type { AccSignRecord } from '#festivals/signIns/holidayAccSign';
import { code } from '#framework/code';
import { answerActivity } from '#server/activities';
import { grant } from '#server/bag';
import { fields, whole } from '#server/checks';
import { eachFestivalDay } from '#server/festivals';
import { answerClaims, countMoney, countSales, followDays, onItsDay, waitingRewards } from '#server/purchases';

// Quests

eachFestivalDay('oneYearTask', () => ({ claim: {} }));
// The gift is sought among those of the current day, so an id from another day cannot be claimed
// by its old meaning. An unknown id, missing pieces and a gift already taken all give CANT_CLAIM.
answerActivity('oneYearTask', fields({ id: whole }), ({ activity, row, document, payload }) => {
  const { day = 1, claim = {}, ...rest }: PuzzleRecord = activity.record ?? {};
  const reward = rewardsOn(row.id, day).find(({ id }) => id === payload.args.id);
  if (!reward || !isWaiting(reward, { claim }, document.questActivity ?? {})) return { code: code.CANT_CLAIM };
  // The record is rebuilt with the day and all other fields kept, and the claim is marked before
  // the grant, so the next request finds it taken.
  activity.record = { ...rest, day, claim: { ...claim, [reward.id]: 1 } };
  grant(document, reward.reward);
  return { reward: reward.reward };
});

eachFestivalDay('oneYearDailyTask');

// Coming often

eachFestivalDay('oneYearAccSign', ({ accDay = 0, claim = {} }: AccSignRecord) => ({ accDay: accDay + 1, claim }));
answerActivity('oneYearAccSign', whole, ({ activity, row, document, payload: { args: day } }) => {
  const { accDay = 0, claim = {}, ...rest }: AccSignRecord = activity.record ?? {};
  const gift = dayRewardsOf(row.id).find((gift) => gift.day === day);
  // accDay counts the days on which he came, not the days gone by. With accDay 3 the gifts 1 to 3
  // are open, in any order and each once, however far the festival has run.
  if (!gift || day > accDay || claim[day]) return { code: code.CANT_CLAIM };
  activity.record = { ...rest, accDay, claim: { ...claim, [day]: 1 } };
  grant(document, gift.fixedReward);
  return { reward: gift.fixedReward };
});

// Purchases

countSales('oneYearRecharge', countMoney(onItsDay));
answerClaims('oneYearRecharge', onItsDay);
// Daily here means that the count and the claims begin anew with the day; the total below leaves
// it out and adds up over the festival.
followDays('oneYearRecharge', { waiting: waitingRewards, isDaily: true });

countSales('holidayTotalRecharge', countMoney());
answerClaims('holidayTotalRecharge');
followDays('holidayTotalRecharge', { waiting: waitingRewards });

/** Each purchase of one of these packs brings its reward, so many times a day. */
countSales('oneYearOneRecharge', ({ row, record, pay }) => {
  const made = record.recharge[pay.id] ?? 0;
  const offer = offersOf(row.id).find(({ day, chargeId }) => day === record.day && chargeId?.includes(pay.id));
  // With times at 3, purchases find made at 0, 1 and 2 and count, and the fourth returns before
  // anything is written. An offer without times pays once.
  if (!offer || made >= (offer.times ?? 1)) return;
  record.recharge[pay.id] = made + 1;
  // The claim holds how many rewards wait, so unfetched ones pile up: three purchases leave 3 to
  // be collected.
  record.claim[offer.id] = (record.claim[offer.id] ?? 0) + 1;
});
answerClaims('oneYearOneRecharge', onItsDay);
followDays('oneYearOneRecharge', { waiting: waitingRewards, isDaily: true });
