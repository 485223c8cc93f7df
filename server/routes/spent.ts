/** Something back for the diamonds that are spent, wherever. */
import { ActivityState } from '#activity/records';
import { type SpentRecord, thresholdsOf } from '#festivals/spent/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { answerActivity } from '#server/activities';
import { eachSpending, grant } from '#server/bag';
import { whenOver } from '#server/calendar';
import { whole } from '#server/checks';
import { pairs } from '#server/packages';
import { sendRest } from '#server/purchases';

const FAMILY = 'consume';

// Counts diamonds only: a payment of 30 diamonds and 5 of another item adds 30 to each open
// activity of this family.
eachSpending(FAMILY, ({ activity: activities = {} }, items) => {
  const spent = items.reduce((sum, [id, count]) => (id === itemIds.ITEM_DIAMOND ? sum + count : sum), 0);
  if (!spent) return;
  for (const [id, activity] of Object.entries(activities)) {
    if (activity.state !== ActivityState.OPEN || table.get('activity', id, null)?.clientType !== FAMILY) continue;
    const record: SpentRecord = activity.record ?? {};
    // The spread carries the claims over; without it, spending would make thresholds claimable
    // again.
    activity.record = { ...record, count: (record.count ?? 0) + spent };
  }
});

/**
 * Reaching the amount exactly is enough. With count 100 and thresholds at 50, 100 and 200, of
 * which the first is claimed, only the second waits.
 */
const waiting = (activity: number, { count = 0, claim = {} }: SpentRecord) =>
  thresholdsOf(activity).filter(({ id, consume }) => consume <= count && !claim[id]);

whenOver(FAMILY, ({ player, row, activity, now }) =>
  sendRest(
    player,
    waiting(row.id, activity.record ?? {}).flatMap(({ rewards }) => pairs(rewards)),
    now,
  ),
);

answerActivity(FAMILY, whole, ({ row, activity, document, payload }) => {
  const record: SpentRecord = activity.record ?? {};
  // An id that is unknown, not reached or already claimed finds nothing here, so all three end in
  // the same refusal.
  const threshold = waiting(row.id, record).find(({ id }) => id === payload.args);
  if (!threshold) return { code: code.CANT_CLAIM };
  // The mark is what keeps this threshold out of the next claim and out of what is sent at the
  // end.
  activity.record = { ...record, claim: { ...record.claim, [threshold.id]: 1 } };
  const reward = pairs(threshold.rewards);
  grant(document, reward);
  return { reward };
});
