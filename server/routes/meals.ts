/** Two meals a day, and one more helping for an advert. */
import { type MealRecord, rewardOf } from '#festivals/meals/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { answerActivity, runningActivity } from '#server/activities';
import { answerAdvert } from '#server/adverts';
import { grant, type ItemPair } from '#server/bag';
import { nothing } from '#server/checks';
import { eachMorning, todayOf } from '#server/today';

/**
 * Each pair is built anew, so neither the bag nor the reply shares the arrays that rewardOf
 * returned.
 */
const helping = (meal: number): ItemPair[] => rewardOf(table.get('activity', meal)).map(([id, count]) => [id, count]);

answerActivity('ActFoodWing', nothing, ({ activity, row, document }) => {
  // With no record yet, haveClaim is undefined, which counts as not eaten.
  const { haveClaim }: MealRecord = activity.record ?? {};
  if (haveClaim) return { code: code.CANT_CLAIM };
  activity.record = { haveClaim: true };
  const reward = helping(row.id);
  grant(document, reward);
  return { reward };
});

eachMorning('meals', (document) => {
  // Only the advert's helping is reset here. A document without foodWings is left alone, as the
  // check below reads that as unclaimed.
  if (document.adv?.foodWings) document.adv.foodWings = { haveClaim: false };
});

answerAdvert('foodWings', ({ args: { actId }, document, player, world }) => {
  const now = world.now();
  todayOf(player, document, now);
  const meals = runningActivity(document, Number(actId), now)?.row;
  // The actId comes from the client, so only a row of clientType FoodWings yields a meal.
  // Otherwise the empty array leaves meal undefined and the answer is FAIL.
  const [meal] = meals?.clientType === 'FoodWings' ? [meals.customCfg?.[0]] : [];
  if (!meal) return { code: code.FAIL };
  if (document.adv?.foodWings?.haveClaim) return { code: code.TIMES_USED_UP };
  document.adv = { ...document.adv, foodWings: { haveClaim: true } };
  const reward = helping(meal);
  grant(document, reward);
  return { reward };
});
