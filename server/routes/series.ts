/** Something for each day on which enough is recharged: the first such day has the first row, however late it comes. */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { offersOf } from '#activity/offers/offers';
import { isReached, type Post } from '#festivals/series/records';
import { code } from '#framework/code';
import { exact } from '#framework/helpers/numbers';
import { OneSecond } from '#framework/time/serverTime';
import { answerActivity, runningOf } from '#server/activities';
import { grant } from '#server/bag';
import { whenOver } from '#server/calendar';
import { whole } from '#server/checks';
import { pairs } from '#server/packages';
import { sendRest } from '#server/purchases';
import { eachSale } from '#server/selling';
import { dayOf } from '#server/wallClock';

const FAMILY = 'seriesCharge';

/**
 * The keys count the recharge days from 1, and the offer whose id is the same number belongs to
 * that day.
 */
type Posts = Record<string, Post>;

eachSale('series', ({ document, now, row: { pay } }) => {
  for (const { row, activity } of runningOf(document, FAMILY, now)) {
    if (stateAt(activity, now).state !== StateEnum.ACTIVE) continue;
    // This is a copy, so that a day beyond the last offer can be dropped below by not storing it.
    const posts: Posts = { ...activity.record };
    const today = dayOf((activity.b ?? 0) * OneSecond, now);
    const last = Object.keys(posts).length;
    // With two posts, the last from an earlier day, this gives 3; a second payment on the same day
    // finds post 3 and adds to it. Without posts it gives 1.
    const place = last && posts[last].on === today ? last : last + 1;
    const { count, isClaim } = posts[place] ?? { count: 0, isClaim: 0 };
    posts[place] = { count: exact(count + pay), isClaim, on: today };
    if (place <= offersOf(row.id).length) activity.record = posts;
  }
});

/**
 * `posts[id]` is read after `isReached`, which therefore has to be false where there is no post.
 */
const waiting = (activity: number, posts: Posts) =>
  offersOf(activity).filter(({ id, charge }) => isReached(posts[id], charge) && !posts[id].isClaim);

whenOver(FAMILY, ({ player, row, activity, now }) =>
  sendRest(
    player,
    waiting(row.id, { ...activity.record }).flatMap(({ rewards }) => pairs(rewards)),
    now,
  ),
);

answerActivity(FAMILY, whole, ({ row, activity, document, payload }) => {
  const posts: Posts = { ...activity.record };
  // The search goes through what waits, so unknown, unreached and claimed offers are refused
  // alike.
  const offer = waiting(row.id, posts).find(({ id }) => id === payload.args);
  if (!offer) return { code: code.CANT_CLAIM };
  // The mark takes the offer out of `waiting`, so neither a second claim nor the sending at the
  // end pays it again.
  activity.record = { ...posts, [offer.id]: { ...posts[offer.id], isClaim: 1 } };
  const reward = pairs(offer.rewards);
  grant(document, reward);
  return { reward };
});
