/** Whoever has recharged enough chooses a hero, or gets all that are shown. */
import type { ActivityRow } from '#activity/records';
import type { HeroRecord } from '#festivals/fetterHero/records';
import { code } from '#framework/code';
import { exact } from '#framework/helpers/numbers';
import { answerActivity } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { whole } from '#server/checks';
import { countSales, followDays } from '#server/purchases';

/** What is asked for in place of a choice. */
const ALL = 1;

/**
 * Without a configured sum the threshold is infinite, so no payment reaches it.
 */
const sumOf = ({ customCfg }: ActivityRow): number => customCfg?.recharge ?? Number.POSITIVE_INFINITY;

/**
 * With `all` set, a choice of 1 gives every hero and another choice none. Otherwise the choice is
 * an index from 0: of `[11, 12]`, 1 gives `[[12, 1]]`. A choice outside the list gives an empty
 * reward, which the handler refuses.
 */
function chosenOf({ customCfg }: ActivityRow, choice: number): ItemPair[] {
  const { hids = [], all } = customCfg ?? {};
  const chosen = all ? hids.filter(() => choice === ALL) : hids.filter((_, i) => i === choice);
  return chosen.map((id) => [id, 1]);
}

for (const family of ['fetterHero', 'selectHeroGift']) {
  countSales(family, ({ row, record, pay }) => {
    record.count = exact(record.count + pay.pay);
    // `??=` sets the mark when there is none yet. After the claim it is 0, not absent, so further
    // payments do not light it again.
    if (record.count >= sumOf(row)) record.claim[ALL] ??= 1;
  });

  // who has not chosen gets the first one
  followDays(family, {
    waiting: ({ row, record }) => (record.claim[ALL] ? chosenOf(row, row.customCfg?.all ? ALL : 0) : []),
  });

  answerActivity(family, whole, ({ row, activity, document, payload }) => {
    const record: HeroRecord = activity.record ?? {};
    const reward = chosenOf(row, payload.args);
    if (record.claimed) return { code: code.ALREADY_CLAIMED };
    if (!reward.length || (record.count ?? 0) < sumOf(row)) return { code: code.CANT_CLAIM };
    // The 0 also tells `waiting` above that nothing is left to hand out, while `claimed` blocks a
    // second request.
    activity.record = { ...record, claim: { [ALL]: 0 }, claimed: 1 };
    grant(document, reward);
    return { reward };
  });
}
