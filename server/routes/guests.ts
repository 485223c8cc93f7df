/** Guests of the observatory: pulls out of their pools, gifts for many of them, the inn, and who was lucky. */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import type { ActivityRow } from '#activity/records';
import type { GuestRecord } from '#festivals/observatory/records';
import { goodsOf, isWaiting, milestonesOf } from '#festivals/observatory/rows';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { answerActivity, SOLD_OUT } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf, whenOver } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { pick } from '#server/fight/chance';
import { sendRest } from '#server/purchases';
import { callAndBoast, priceOf } from '#server/summoning';
import { todayOf } from '#server/today';
import { midnightBefore } from '#server/wallClock';
import { peopleWin, tellWin, winsOf } from '#server/winners';
import { payment, RECRUIT_ACTIVITYID_TYPE, type RecruitRow } from '#summon/pools';

const FAMILY = 'recruit';
const TEN = 10;

/**
 * The activity row names its pool in its own settings; price, rates and log name all follow from
 * that row.
 */
const poolOf = ({ customCfg }: ActivityRow): RecruitRow => table.get('recruit', Number(customCfg?.recruitId));
const recordOf = ({ record }: { record?: object }): GuestRecord => record ?? {};

// Whose coming is told

const qualityOf = (id: number): number => table.get('item', id).quality;
/**
 * The highest star that has a rate: shares for stars 3 and 5 give 5. Without rates it is
 * -Infinity, which no item's quality equals, so nothing counts as best.
 */
const bestStar = ({ showRate = [] }: RecruitRow): number => Math.max(...showRate.map(([star]) => star));
/**
 * Has to give the same name as the registration below, for instance "recruit14" for pool 14, or
 * the realm's winners and the players' would land in different logs.
 */
const logOf = ({ id }: RecruitRow): string => `${FAMILY}${id}`;

/** The people of the realm come, too. */
for (const id of RECRUIT_ACTIVITYID_TYPE) {
  // Draws one of the shown things of best quality, the same measure by which a player's pull is
  // told.
  peopleWin(`${FAMILY}${id}`, (chance) => {
    const pool = table.get('recruit', id);
    const best = (pool.showRewardArr ?? []).filter((thing) => qualityOf(thing) === bestStar(pool));
    return { cid: pick(best, chance) };
  });
}

// Each day

eachMorningOf(FAMILY, ({ activity, document, row }) => {
  const shops = Object.fromEntries(goodsOf(row.id).map(({ id, times }) => [id, { count: times }]));
  // The old record is spread last, so pulls, claimed gifts and remaining stock outlive the night;
  // the fresh values only fill what is absent on the first morning.
  activity.record = { count: 0, claim: {}, shops, ...activity.record };
  // Set to 1 and not added to, so free pulls that were not used do not pile up.
  document.recruit = { ...document.recruit, [poolOf(row).id]: { freeCount: 1 } };
});

/** The next one comes at midnight. */
function takeFreePull(document: PlayerDocument, { id, type }: RecruitRow, now: number): boolean {
  const pool = document.recruit?.[id];
  // False leaves everything untouched, and the caller has to take payment instead.
  if (!pool?.freeCount) return false;
  pool.freeCount--;
  document.timer[`recruit_recovery_${type}`] = midnightBefore(now) + OneDay;
  return true;
}

// Once the activity is over, gifts that were earned but not claimed are gathered into one list and
// sent together.
whenOver(FAMILY, ({ player, row, activity, now }) => {
  const missed = milestonesOf(row.id).filter((gift) => isWaiting(gift, recordOf(activity)));
  const things = missed.flatMap(({ rewards }) => rewards);
  sendRest(player, things, now);
});

// What players ask for

const pulls = fields({
  type: oneOf('recruit'),
  count: oneOf(1, TEN),
  isUseItem: oneOf(payment.orders, payment.auto, payment.replaced),
});

answerActivity(
  FAMILY,
  pulls,
  ({ activity, row, document, player, world, payload }) => {
    const { count, isUseItem } = payload.args;
    const pool = poolOf(row);
    const now = world.now();
    todayOf(player, document, now); // a new day has a free one
    // Asked before anything is taken, so that a late pull uses up neither the free one nor orders.
    if (stateAt(activity, now).state !== StateEnum.ACTIVE) return { code: code.EVENT_OVER };
    // Ten pulls never touch the free one, as the left side already decides. A single pull tries it
    // first and pays only if there is none.
    if (count > 1 || !takeFreePull(document, pool, now)) {
      const short = spend(document, priceOf(document, pool, count, isUseItem));
      if (short) return short;
    }
    did(document, 'recruit', count);
    const called = callAndBoast(world, document, pool.id, count);
    const record = recordOf(activity);
    activity.record = { ...record, count: (record.count ?? 0) + count };
    // Ten pulls may bring several of the best, and each is logged by itself.
    for (const [cid] of called.recruitReward) {
      if (qualityOf(cid) === bestStar(pool)) tellWin(world, document, logOf(pool), { cid });
    }
    return called;
  },
  'pull',
);

answerActivity(
  FAMILY,
  fields({ type: oneOf('claimReward'), id: whole }),
  ({ activity, row, document, payload }) => {
    const record = recordOf(activity);
    const gift = milestonesOf(row.id).find(({ id }) => id === payload.args.id);
    if (!gift || !isWaiting(gift, record)) {
      // A gift taken before gets its own answer; an unknown id and a gift not yet earned share the
      // other one.
      return { code: gift && record.claim?.[gift.id] ? code.ALREADY_CLAIMED : code.CANT_CLAIM };
    }
    // Marked before the grant, so the same gift is no longer waiting when it is asked for again.
    activity.record = { ...record, claim: { ...record.claim, [gift.id]: 1 } };
    grant(document, gift.rewards);
    return { reward: gift.rewards };
  },
  'gift',
);

answerActivity(
  FAMILY,
  fields({ type: oneOf('claimShop'), shopId: whole, count: whole }),
  ({ activity, row, document, payload }) => {
    const { shopId, count } = payload.args;
    const record = recordOf(activity);
    const good = goodsOf(row.id).find(({ id }) => id === shopId);
    // A good missing from the record counts as having none left.
    const left = record.shops?.[shopId]?.count ?? 0;
    // A count below one must stop here, because price and reward are multiplied by it and -1 would
    // turn both around.
    if (!good || count < 1) return { code: code.FAIL };
    if (count > left) return { code: SOLD_OUT };
    if (document.level < (good.level ?? 0)) return { code: code.LEVEL_OPEN };
    // Scales one pair by the count: [id, 5] bought three times becomes [id, 15].
    const times = ([id, each]: readonly [number, number]): ItemPair => [id, each * count];
    const short = spend(document, [times(good.price[0])]);
    if (short) return short;
    // Reached only after payment, so a purchase that falls short leaves the stock as it was.
    activity.record = { ...record, shops: { ...record.shops, [shopId]: { count: left - count } } };
    const reward = [times(good.reward[0])];
    grant(document, reward);
    return { reward };
  },
  'inn',
);

// The log belongs to the player's realm and to this pool.
answerActivity(
  FAMILY,
  fields({ type: oneOf('getHistoryRecruit') }),
  ({ row, document, world }) => ({ historyRecruit: winsOf(world, document.zoneId, logOf(poolOf(row))) }),
  'log',
);
