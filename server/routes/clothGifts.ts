/** Gifts by day and tier, and boxes for what is paid meanwhile. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import { isBought, standingOn, tierOf } from '#festivals/clothGifts/tiers';
import { code } from '#framework/code';
import { exact } from '#framework/helpers/numbers';
import { answerActivity, sellActivity } from '#server/activities';
import { grant } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import { pairs } from '#server/packages';
import { countSales, followDays } from '#server/purchases';

/** An order says "id_7" for one of them, "day_2_1" for a whole tier. */
function ordered(activity: number, order: string | number | undefined) {
  // A missing order becomes the text "undefined", which is neither kind, so it gives no gifts and
  // no payIds. "day_2_1" becomes tierOf(activity, 2, 1).
  const [kind, ...numbers] = String(order).split('_');
  const [first, second] = numbers.map(Number);
  if (kind === 'day') {
    const gifts = tierOf(activity, first, second);
    // The whole tier is paid for through the seckillChargeId of its last gift; an empty tier has
    // no payIds.
    return { gifts, payIds: gifts.at(-1)?.seckillChargeId ?? [] };
  }
  const gifts = offersOf(activity).filter(({ id }) => kind === 'id' && id === first);
  return { gifts, payIds: gifts[0]?.chargeId ?? [] };
}

/** The client opens it as soon as there is a `claim`. */
eachMorningOf('rechargeGift', ({ activity, day }) => {
  // What was bought is carried over and the day replaced; the record is built anew from these two
  // fields.
  const { claim = {} }: OfferRecord = activity.record ?? {};
  activity.record = { claim, day } satisfies OfferRecord;
});

sellActivity('rechargeGift', {
  payIds: ({ row, subId }) => ordered(row.id, subId).payIds,
  refuse({ row, subId, activity, document }) {
    const { gifts } = ordered(row.id, subId);
    // Until a record has been written, it is day 1 and nothing is bought.
    const { day: today = 1, claim = {} }: OfferRecord = activity.record ?? {};
    if (gifts.some(({ day }) => day !== today)) return code.ACTIVITY_END;
    // One gift already bought is enough to refuse the tier.
    if (gifts.some((gift) => isBought(gift, claim))) return code.INVEST_HASBUY;
    const { grade: open } = standingOn(row.id, today, claim);
    if (gifts.some(({ grade }) => grade !== open)) return code.FAIL;
    return gifts.some(({ vip = 0 }) => document.vip < vip) ? code.VIP_NOET_ENOUGH : undefined;
  },
  deliver({ row, subId, activity }) {
    const { gifts } = ordered(row.id, subId);
    const record: OfferRecord = activity.record ?? {};
    const bought = Object.fromEntries(gifts.map(({ id }) => [id, 1]));
    // Buying a tier marks its gifts one by one, as buying them singly would, so refuse then turns
    // down both kinds of order.
    activity.record = { ...record, claim: { ...record.claim, ...bought } };
    return gifts.flatMap(({ rewards }) => pairs(rewards));
  },
});

countSales('rechargeGiftSum', ({ record, pay }) => {
  record.chargeNum = exact((record.chargeNum ?? 0) + pay.pay);
});

/**
 * A box waits from the moment the sum reaches its charge: at chargeNum 30 one of 30 is here, one
 * of 31 is not. Claimed ones drop out.
 */
const waitingBoxes = (activity: number, { chargeNum = 0, claims = {} }: OfferRecord) =>
  offersOf(activity).filter(({ id, charge = 0 }) => charge <= chargeNum && !claims[id]);

followDays('rechargeGiftSum', {
  waiting: ({ row, record }) => waitingBoxes(row.id, record).flatMap(({ rewards }) => pairs(rewards)),
});

answerActivity(
  'rechargeGiftSum',
  fields({ act: oneOf('claim'), id: whole }),
  ({ payload, row, activity, document }) => {
    const record: OfferRecord = activity.record ?? {};
    // Looking among the waiting boxes alone turns down an unknown id, an unpaid box and a second
    // claim alike.
    const box = waitingBoxes(row.id, record).find(({ id }) => id === payload.args.id);
    if (!box) return { code: code.CANT_CLAIM };
    activity.record = { ...record, claims: { ...record.claims, [box.id]: 1 } };
    const reward = pairs(box.rewards);
    grant(document, reward);
    return { reward };
  },
);
