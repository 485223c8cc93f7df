/** Gifts of a theme, for money or for things: wherever they lie, those of the day are sold, each so many times. */
import { giftsOf, isOfDay, type ThemeRecord } from '#festivals/themeGifts/records';
import { code } from '#framework/code';
import { answerActivity, SOLD_OUT, sellActivity } from '#server/activities';
import { grant, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { whole } from '#server/checks';

/** It was taken away at midnight. */
const OVER = 21851;

/** Of those on offer. */
const giftOf = (activity: number, { claim = {} }: ThemeRecord, id: unknown) =>
  Object.hasOwn(claim, Number(id)) ? giftsOf(activity).find((gift) => gift.id === Number(id)) : undefined;

/**
 * Counts in `claim` say how many are left, not how many were taken. A new record is built and the
 * old one stays untouched: `{ 3: 2 }` becomes `{ 3: 1 }`. An id without a count would end at -1,
 * so look at what is left before calling this.
 */
const sold = ({ claim = {}, ...rest }: ThemeRecord, id: number): ThemeRecord => ({
  ...rest,
  claim: { ...claim, [id]: (claim[id] ?? 0) - 1 },
});

for (const clientType of ['themeGiftCoceral', 'themeGiftShop', 'themeGiftGrow', 'themeGiftOpenServer']) {
  eachMorningOf(clientType, ({ row, activity, day }) => {
    const { claim = {} }: ThemeRecord = activity.record ?? {};
    const offered = giftsOf(row.id).filter((gift) => isOfDay(gift, day));
    // A count that is already there wins over the one in the row, so running this again does not
    // fill up what was sold: of 3 with one gone, 2 remain. Gifts that are not of this day drop out
    // of `claim`, and `giftOf` no longer finds them.
    activity.record = { day, claim: Object.fromEntries(offered.map(({ id, count = 1 }) => [id, claim[id] ?? count])) };
  });

  answerActivity(clientType, whole, ({ row, activity, document, payload: { args: id } }) => {
    const record: ThemeRecord = activity.record ?? {};
    const gift = giftOf(row.id, record, id);
    if (!gift) return { code: OVER };
    // What has pay ids goes through `sellActivity` below and cannot be had here for its `cost`.
    if (gift.rids) return { code: code.FAIL };
    if ((record.claim?.[id] ?? 0) < 1) return { code: SOLD_OUT };
    // Paying comes after the other refusals, so a refused request costs nothing.
    const short = spend(document, gift.cost);
    if (short) return short;
    activity.record = sold(record, id);
    grant(document, gift.reward);
    return { reward: gift.reward };
  });

  sellActivity(clientType, {
    payIds: ({ row, subId }) => giftsOf(row.id).find(({ id }) => id === Number(subId))?.rids ?? [],
    refuse: ({ activity, subId }) => {
      const { claim = {} }: ThemeRecord = activity.record ?? {};
      return (claim[Number(subId)] ?? 0) > 0 ? undefined : SOLD_OUT;
    },
    deliver({ row, activity, subId }) {
      activity.record = sold(activity.record ?? {}, Number(subId));
      return giftsOf(row.id).find(({ id }) => id === Number(subId))?.reward ?? [];
    },
  });
}
