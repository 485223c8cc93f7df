/** Diamonds are offered, and more of them come back. What is recharged brings further turns. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import '#festivals/prayer/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { answerActivity } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { nothing } from '#server/checks';
import { countSales } from '#server/purchases';

// The sum is what the charge of each turn is measured against below.
countSales('moneyPray', ({ record, pay }) => {
  record.count = exact(record.count + pay.pay);
});

answerActivity('moneyPray', nothing, ({ row, activity, document, world }) => {
  const record: OfferRecord = activity.record ?? {};
  // The claims made so far give the index of the next turn, but are stored from 1: after two
  // claims, row 2 is read and claim 3 written. Past the last row consume is 0, and the claim is
  // refused.
  const turn = Object.keys(record.claim ?? {}).length;
  const { charge = 0, consume = 0, maxRewardCount = 0 } = offersOf(row.data ?? row.id)[turn] ?? {};
  if (!consume || charge > (record.count ?? 0)) return { code: code.CANT_CLAIM };
  const short = spend(document, [[itemIds.ITEM_DIAMOND, consume]]);
  if (short) return short;
  activity.record = { ...record, claim: { ...record.claim, [turn + 1]: 1 } };
  // At least one more than was offered, at most maxRewardCount: 100 offered with a maximum of 200
  // brings 101 to 200.
  const drawn = consume + 1 + Math.floor(world.chance() * (maxRewardCount - consume));
  const reward: ItemPair[] = [[itemIds.ITEM_DIAMOND, drawn]];
  grant(document, reward);
  return { reward };
});
