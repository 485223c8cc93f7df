/** Gifts that are offered for some hours (content/tables/timedGifts.ts). */
import { type GiftKey, type GiftRecord, isRunning, isWaiting, rowOf } from '#festivals/timedGifts/records';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant } from '#server/bag';
import { whole } from '#server/checks';
import { isFeatureOpen } from '#server/opening';
import { pairs } from '#server/packages';
import { sellNamed } from '#server/selling';
import { whenSeen } from '#server/today';
import { getAward } from '#ui/common/rewards';

/**
 * The order matters to the claim below, which takes the first of these tables that has a row for
 * the id.
 */
const KEYS: readonly GiftKey[] = ['limitTimeReward', 'eventTimeLimitGift'];

const giftOf = (document: PlayerDocument, key: GiftKey, id: number): GiftRecord | undefined => {
  // A document that never had such gifts has no map at all, and the own-key check keeps inherited
  // names from passing for gifts.
  const gifts = document[key] ?? {};
  return Object.hasOwn(gifts, id) ? gifts[id] : undefined;
};

/** What was paid for stays until it is claimed. */
function offer(document: PlayerDocument, key: GiftKey, id: number, now: number): void {
  // An id without a row changes nothing. A gift that was claimed does not count as waiting, so a
  // new one takes its place, without the old marks.
  const row = rowOf(key, id);
  const before = giftOf(document, key, id);
  if (!row || (before && isWaiting(before))) return;
  // `ts` is the moment the offer ends, not the one it began: a row with 2 hours gives now plus 2
  // hours.
  document[key] = { ...document[key], [id]: { ts: now + row.hours * OneHour } };
}

/** That of the last level which had one; who has come further has missed those before it. */
whenSeen('timedGifts', (document, now) => {
  const reached = Object.values(table.getAll('limitTimeReward') ?? {}).filter(({ from = 0 }) => from <= document.level);
  // A row without `from` counts as level 0. `filter` has made a new array, so sorting it leaves
  // the table's own order alone.
  const last = reached.sort((a, b) => (a.from ?? 0) - (b.from ?? 0)).at(-1);
  // Whatever stands under the id, even claimed or run out, keeps the gift from coming again.
  // `offer` alone would not do: it replaces a claimed one.
  if (last && !giftOf(document, 'limitTimeReward', last.id)) offer(document, 'limitTimeReward', last.id, now);
});

for (const key of KEYS) {
  sellNamed(key, {
    payIds: ({ subId }) => rowOf(key, Number(subId))?.rid ?? [],
    refuse({ subId, document, now }) {
      const gift = giftOf(document, key, Number(subId));
      // Asked before the time, so a gift that was bought answers so even when its hours are over.
      if (gift?.isComplete) return code.INVEST_HASBUY;
      return gift && isRunning(gift, now) ? undefined : code.ACTIVITY_END;
    },
    /** The player claims what is in it. */
    deliver({ subId, document }) {
      // Payment just sets the mark that the claim looks for; the empty list means that nothing is
      // handed over yet.
      const gift = giftOf(document, key, Number(subId));
      if (gift) gift.isComplete = 1;
      return [];
    },
  });
}

export default {
  [route.createEventTimeLimit]: answer({ id: whole }, ({ payload: { id }, document, world }) => {
    // An unknown id fails, but a player for whom the feature is still closed gets a plain success
    // and no gift.
    if (!rowOf('eventTimeLimitGift', id)) return { code: code.FAIL };
    // nobody sells anything to who has hardly begun
    if (isFeatureOpen('timeGift', document)) offer(document, 'eventTimeLimitGift', id, world.now());
    return {};
  }),

  [route.claimLimitTimeReward]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const key = KEYS.find((key) => rowOf(key, id));
    const gift = key && giftOf(document, key, id);
    if (!key || !gift || !isWaiting(gift)) return { code: code.CANT_CLAIM };
    // The mark is set before the reward is granted, so a second claim is refused. The reward is
    // worked out from the level at the claim, not at the purchase.
    gift.isClaim = 1;
    const reward = pairs(getAward(rowOf(key, id)?.reward ?? 0, document.level));
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
