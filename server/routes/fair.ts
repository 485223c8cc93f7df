/** The fair of the new year: papers of all days that have come, and prices that fall for wine. */
import { dayRewardsOf } from '#activity/dayRewards';
import { costOfStep, priceAfter, type StallRecord } from '#festivals/fair/records';
import type { SignRecord } from '#festivals/signIns/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { answerActivity, SOLD_OUT } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { fields, oneOf, whole } from '#server/checks';
import { eachFestivalDay } from '#server/festivals';
import { pairs } from '#server/packages';

/** A group of tasks has others on each day. */
eachFestivalDay('group');

/** Only here a day can be made up for: whoever signs elsewhere names none. */
answerActivity(
  'oneYearSign',
  whole,
  ({ activity, row, document, payload: { args: asked } }) => {
    const { day = 1, claim = {} }: SignRecord = activity.record ?? {};
    const gift = dayRewardsOf(row.id).find((gift) => gift.day === asked);
    if (!row.relateActs || !gift || asked > day || claim[asked]) return { code: code.CANT_CLAIM };
    activity.record = { day, claim: { ...claim, [asked]: 1 } };
    const reward = pairs(gift.fixedReward);
    grant(document, reward);
    return { reward };
  },
  'any day',
);

answerActivity('bargain', fields({ cmd: oneOf('dis', 'buy'), id: whole }), ({ activity, row, document, payload }) => {
  const { cmd, id } = payload.args;
  const { bh = {} }: StallRecord = activity.record ?? {};
  const good = table.getFromGroup('bargainActivity', row.id, id, null);
  if (!good) return { code: code.FAIL };
  const { c = 0, bc = 0 } = bh[id] ?? {};
  if (bc >= good.times) return { code: SOLD_OUT };
  const isSold = cmd === 'buy';
  const cost = isSold ? priceAfter(good, c) : costOfStep(good, c);
  if (!cost) return { code: code.CANT_CLAIM };
  const short = spend(document, pairs([cost]));
  if (short) return short;
  activity.record = { ...activity.record, bh: { ...bh, [id]: isSold ? { c, bc: bc + 1 } : { c: c + 1, bc } } };
  if (!isSold) return {};
  const reward: ItemPair[] = pairs(good.rewards);
  grant(document, reward);
  return { reward };
});
