/** Two drums between chests: on which one the light stops, what comes with it, and what points are exchanged for. */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import type { ActivityRecord } from '#activity/records';
import {
  ROULETTE_COIN,
  ROULETTE_FREE_ITEM,
  ROULETTE_SCORE,
  ROULETTE_TYPE,
  type RouletteRecord,
} from '#festivals/roulette/records';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneSecond } from '#framework/time/serverTime';
import { answerActivity, runningOf } from '#server/activities';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf, whenOver } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { privilegesOf } from '#server/privileges';
import { sendRest } from '#server/purchases';
import { countBeat } from '#server/questGoods';
import { recover, recovers, spendPoints } from '#server/recovery';
import { eachSale } from '#server/selling';
import { whenSeen } from '#server/today';
import { midnightBefore } from '#server/wallClock';
import { addInCost } from '#ui/costs/costLists';
import type { ItemCount } from '#ui/rows/items';

const FAMILY = 'luckyRoulette';
const COINS_FOR_A_YUAN = 5;
/**
 * The item that counts free beats of the great drum; it recovers like other points, while the
 * small drum keeps its free beats in the activity's record.
 */
const GREAT = ROULETTE_FREE_ITEM[ROULETTE_TYPE.SENIOR];

/**
 * One record holds `idx` and `ts` of the free beats and, beside them, a mark under the number of
 * points for each gift taken.
 */
const recordOf = ({ record = {} }: ActivityRecord) => record as RouletteRecord;

/**
 * Running is not enough: an activity in another state, such as one that only shows its results,
 * does not count.
 */
const isActive = (document: PlayerDocument, family: string, now: number): boolean =>
  runningOf(document, family, now).some(({ activity }) => stateAt(activity, now).state === StateEnum.ACTIVE);
const mayBeatGreat = (document: PlayerDocument, now: number): boolean =>
  !!privilegesOf(document, now)<boolean>('turntable');

// The interval is in seconds, by default a day. At most one free beat is kept, and none while the
// activity is not active or the privilege is lacking.
recovers(GREAT, {
  interval: () => getConst('LUCKY_ROULETTE_FREE_TIME_2', OneDay / OneSecond),
  most: (document, now) => Number(isActive(document, FAMILY, now) && mayBeatGreat(document, now)),
});
// Brings the free beat up to date when the player is seen, so it is there before he asks for a
// turn.
whenSeen(FAMILY, (document, now) => recover(document, GREAT, now));

/** The record after a free beat of the small drum, if there is one now. The first one of a day waits for nobody. */
function freeBeat(record: RouletteRecord, now: number): RouletteRecord | undefined {
  const waits = getConst<number[]>('LUCKY_ROULETTE_FREE_TIME_1_NEW', []);
  const { ts = 0, idx = 0 } = record;
  // There are as many free beats a day as entries in the list. `idx` counts those used, `ts` is
  // the moment from which the next may be taken.
  if (ts > now || idx >= waits.length) return undefined;
  const tomorrow = midnightBefore(now) + OneDay;
  // The entry after the present one says how long to wait. With waits of [0, 28800], a beat at
  // 9:00 allows the next at 17:00, and after that one there is none until tomorrow.
  const next = idx + 1 < waits.length ? now + waits[idx + 1] * OneSecond : tomorrow;
  // No wait reaches past midnight: eight hours from 20:00 would end at 4:00, but `ts` becomes
  // 0:00. The old record is not touched, so the caller decides whether the beat counts.
  return { ...record, idx: idx + 1, ts: Math.min(next, tomorrow) };
}

answerActivity(
  FAMILY,
  fields({ action: oneOf('turn'), arg: oneOf(ROULETTE_TYPE.NORMAL, ROULETTE_TYPE.SENIOR) }),
  ({ activity, document, world, payload }) => {
    const [{ arg: type }, now] = [payload.args, world.now()];
    const isGreat = type === ROULETTE_TYPE.SENIOR;
    if (isGreat && !mayBeatGreat(document, now)) return { code: code.VIP_NOET_ENOUGH_ROULETTE };
    const cells = Object.values(table.getGroup('roulette', type) ?? {});
    // Drawn before anything is paid, so a drum without cells fails without costing a beat or
    // coins.
    const cell = drawOne(world.chance, cells, ({ weight }) => weight);
    if (!cell) return { code: code.FAIL };
    const free = isGreat ? undefined : freeBeat(recordOf(activity), now);
    // `spendPoints` returns something when there are too few, hence the negation. For the great
    // drum the free beat is used up right here, for the small one only when its new record is
    // stored below.
    const isFree = isGreat ? !spendPoints(document, GREAT, 1, now) : !!free;
    const cost = getConst<ItemCount[]>(`LUCKY_ROULETTE_COST_${type}`, []);
    // Coins are asked for only when no beat is free; any refusal becomes the one code for too few.
    if (!isFree && spend(document, pairs(cost))) return { code: code.LACKS_DIAMONDS };
    if (free) activity.record = free;
    const reward: ItemPair[] = pairs([cell.reward]);
    const doubled = isActive(document, 'luckyDouble', now) ? 2 : 1;
    // Only the points are doubled. On a doubled day 12 points become 24, while 3 coins stay 3.
    for (const [thing, count] of getConst<ItemCount[]>(`TURN_SCORE_${type}`, []))
      addInCost(reward, [[thing, thing === ROULETTE_SCORE ? doubled * count : count]]);
    grant(document, reward);
    countBeat(document);
    // The position in the order of the table, which tells where the light has to stop.
    return { reward, index: cells.indexOf(cell) };
  },
  'turn',
);

const exchanges = (): Record<string, readonly ItemCount[]> => getConst('TURN_SCORE_REWARD', {});

answerActivity(FAMILY, fields({ action: oneOf('claim'), arg: whole }), ({ activity, document, payload }) => {
  const { arg: points } = payload.args;
  const record = recordOf(activity);
  // Only a number that is itself a key of the list will do, so 51 fails when there are gifts for
  // 50 and 120.
  const reward = Object.hasOwn(exchanges(), points) ? pairs(exchanges()[points]) : undefined;
  if (!reward) return { code: code.FAIL };
  if (record[points]) return { code: code.ALREADY_CLAIMED };
  // The points are compared but not spent, so the same points count towards each higher gift as
  // well.
  if (countOf(document, ROULETTE_SCORE) < points) return { code: code.CANT_CLAIM };
  // The copy keeps `idx`, `ts` and the earlier marks, so taking a gift does not disturb the free
  // beats.
  activity.record = { ...record, [points]: 1 };
  grant(document, reward);
  return { reward };
});

eachMorningOf(FAMILY, ({ activity, document, passed }) => {
  // Only the free beats start anew. The marks of gifts already taken are carried over by the
  // spread, or each could be fetched again every day.
  activity.record = { ...activity.record, idx: 0, ts: 0 };
  if (!passed) document.questShop = {};
});

/** Points end with it; what they have reached comes by letter. */
whenOver(FAMILY, ({ player, document, activity, now }) => {
  const record = recordOf(activity);
  const points = countOf(document, ROULETTE_SCORE);
  // Gifts that his points have reached and that he has not taken. With 120 points and 50 taken,
  // the one for 120 goes out by letter.
  const waiting = Object.entries(exchanges()).filter(([asked]) => Number(asked) <= points && !record[asked]);
  sendRest(
    player,
    waiting.flatMap(([, things]) => things),
    now,
  );
  // Comes last, because the points had to be counted for the letters first. With none left there
  // is nothing to spend.
  if (points) spend(document, [[ROULETTE_SCORE, points]]);
});

eachSale(FAMILY, ({ document, now, row: { pay } }) => {
  // Five coins for each unit paid, rounded down: 6 brings 30, and 0.99 brings 4. A sale while the
  // activity is not active brings none.
  if (isActive(document, FAMILY, now)) grant(document, [[ROULETTE_COIN, Math.floor(pay * COINS_FOR_A_YUAN)]]);
});
