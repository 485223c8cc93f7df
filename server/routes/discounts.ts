/** Whoever pays while ten pulls are cheaper gets more of them. */
import { extraTimes } from '#festivals/discounts/records';
import { exact } from '#framework/helpers/numbers';
import { runningOf } from '#server/activities';
import { eachSale } from '#server/selling';
import { DISCOUNT, type DiscountRecord } from '#summon/pools';

eachSale(DISCOUNT, ({ row: pay, document, now }) => {
  for (const { row, activity } of runningOf(document, DISCOUNT, now)) {
    const record: DiscountRecord = activity.record ?? {};
    const { recharge = 0 } = record;
    const paid = exact(recharge + pay.pay);
    // Only the steps crossed by this payment count: if the old sum was worth 1 and the new one is
    // worth 3, then 2 are added. A payment that crosses none adds 0.
    const more = extraTimes(row.id, paid) - extraTimes(row.id, recharge);
    activity.record = { ...record, recharge: paid, extraTimes: (record.extraTimes ?? 0) + more };
  }
});
