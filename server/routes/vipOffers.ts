/** A cabinet of boxes: whoever has recharged enough takes one of them. */
import type { OfferRecord } from '#activity/offers/offers';
import { packagesOf } from '#festivals/packages/records';
import { code } from '#framework/code';
import { answerActivity } from '#server/activities';
import { grant } from '#server/bag';
import { whole } from '#server/checks';
import { pairs } from '#server/packages';
import { countMoney, countSales, followDays } from '#server/purchases';

const FAMILY = 'vipRecharge';

/** Each box is open as soon as the sum is reached; 0 marks the one that was taken. */
const isTaken = ({ claim = {} }: OfferRecord): boolean => Object.values(claim).some((state) => !state);

countSales(FAMILY, countMoney());

/** Who has not chosen gets the first one. */
followDays(FAMILY, {
  waiting({ row, record }) {
    const [first] = packagesOf(row).filter(({ id }) => record.claim[id]);
    return first && !isTaken(record) ? pairs(first.rewards) : [];
  },
});

answerActivity(FAMILY, whole, ({ activity, row, document, payload: { args } }) => {
  const record: OfferRecord = activity.record ?? {};
  const box = packagesOf(row).find(({ id }) => id === args);
  if (!box || !record.claim?.[box.id] || isTaken(record)) return { code: code.CANT_CLAIM };
  activity.record = { ...record, claim: { ...record.claim, [box.id]: 0 } };
  const reward = pairs(box.rewards);
  grant(document, reward);
  return { reward };
});
