/** The discount shop: each good once, some only behind the one before it. */
import { type Bought, bargainsOf, isBehind } from '#festivals/bargains/records';
import { code } from '#framework/code';
import { answerActivity, SOLD_OUT } from '#server/activities';
import { grant, spend } from '#server/bag';
import { whole } from '#server/checks';

answerActivity('exchange_discount', whole, ({ activity, row, document, payload: { args: id } }) => {
  const { claim = {} }: { claim?: Bought } = activity.record ?? {};
  // The good is sought among those of this activity's row, so an id from another row finds
  // nothing.
  const good = bargainsOf(row.id).find((good) => good.id === id);
  if (!good) return { code: code.FAIL };
  if (claim[id]) return { code: SOLD_OUT };
  if (document.vip < (good.vip ?? 0)) return { code: code.VIP_NOET_ENOUGH };
  if (isBehind(good, claim)) return { code: code.CANT_CLAIM };
  // When the price cannot be paid, spend returns the reply to send, and the good is neither marked
  // nor given.
  const short = spend(document, good.cost);
  if (short) return short;
  // Copies keep the record's other fields and the earlier claims; a later good may need them in
  // isBehind.
  activity.record = { ...activity.record, claim: { ...claim, [id]: 1 } };
  grant(document, good.rewards);
  return { reward: good.rewards };
});
