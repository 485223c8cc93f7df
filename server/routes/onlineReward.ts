/** Gifts for the time that somebody is there, counted anew each day. */

import type { ActivityRecord } from '#activity/records';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import { answerActivity, runningOf } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { whenSeen } from '#server/today';

interface Online {
  /** milliseconds */
  onlineTime: number;
  /** until when they are counted; the client does not read it */
  since: number;
  /**
   * Keyed by the row's id; an entry means that this gift has been taken today.
   */
  claim: Record<string, 1>;
}

const ONLINE = 'onlineReward';
/** The client is heard every three minutes: after more he has been away. */
const AWAY = 10 * OneMinute;

eachMorningOf(ONLINE, ({ activity, now }) => {
  // Replaces the whole record, so yesterday's time and claims are gone. It also sets since, which
  // the counting below relies on.
  activity.record = { onlineTime: 0, since: now, claim: {} } satisfies Online;
});

function timeOf({ offline }: PlayerDocument, { onlineTime, since }: Online, now: number): number {
  // A gap of 4 minutes counts in full. After one of 12 minutes with 5 of them offline, 7 are
  // added. If the offline time is longer than the gap, Math.max adds 0.
  const passed = now - since;
  return onlineTime + Math.max(0, passed > AWAY ? passed - (offline?.time ?? 0) : passed);
}

function count(document: PlayerDocument, activity: ActivityRecord, now: number): Online {
  const record = activity.record as Online;
  // Moving since to now keeps the same stretch from being counted twice.
  const counted = { ...record, onlineTime: timeOf(document, record, now), since: now };
  activity.record = counted;
  return counted;
}

whenSeen(ONLINE, (document, now) => {
  for (const { activity } of runningOf(document, ONLINE, now)) {
    // Writes at most once a minute. Shorter stretches are not lost, because since stays where it
    // was until they are counted.
    if (now - (activity.record as Online).since >= OneMinute) count(document, activity, now);
  }
});

answerActivity(
  ONLINE,
  (args): args is undefined => args === undefined,
  ({ activity, row, document, world }) => {
    // Counts up to this moment, so the minute that whenSeen waits for does not hold back a gift
    // already earned.
    const { onlineTime, claim } = count(document, activity, world.now());
    const rows = Object.values(table.getGroup('onlineReward', row.id) ?? {}).sort((a, b) => a.count - b.count);
    // The rows are in rising order of time, so the gifts are taken one after another, the shortest
    // first.
    const next = rows.find(({ id }) => !claim[id]);
    // The row counts in seconds and the record in milliseconds: a count of 300 needs an onlineTime
    // of 300000.
    if (!next || onlineTime < next.count * OneSecond) return { code: code.CANT_CLAIM };
    activity.record = { ...activity.record, claim: { ...claim, [next.id]: 1 } };
    const reward = next.fixedReward.map(([id, count]): ItemPair => [id, count]);
    grant(document, reward);
    return { reward };
  },
);
