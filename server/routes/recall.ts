/** Whatever costs nothing and was not done by the end of a day can be bought back, for some days. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { optional, text } from '#server/checks';
import { missable, missed } from '#server/missed';
import { isOpen } from '#server/opening';
import { eachEvening } from '#server/today';
import { getFuncOpenByKey } from '#ui/rows/findRow';

/**
 * After this many evenings an entry stops growing; it is not removed.
 */
const DAYS = 3;

// An evening adds at most one day to each entry. The former entry goes into `missed`, so that
// counts can add up over the days.
eachEvening('recall', (document, now) => {
  for (const [id, { opens, left }] of Object.entries(missable)) {
    const rule = getFuncOpenByKey(opens);
    const before = document.recall?.[id];
    // A thing without a rule, or not yet open to this player, counts as 0. It is then skipped, and
    // an entry from earlier days stays as it was.
    const count = rule && isOpen(rule, document) ? left(document, now) : 0;
    if (count < 1 || (before?.day ?? 0) >= DAYS) continue;
    document.recall = { ...document.recall, [id]: missed(document.level, id, 1, count, before) };
  }
});

export default {
  [route.claimRecallReward]: answer({ key: optional(text) }, ({ payload: { key }, document }) => {
    const all = Object.entries(document.recall ?? {});
    const wanted = all.filter(([id]) => key === undefined || id === key).map(([, entry]) => entry);
    if (!wanted.length) return { code: code.CANT_CLAIM };
    const price = wanted.reduce((sum, { cost }) => sum + (cost[itemIds.ITEM_DIAMOND] ?? 0), 0);
    // With no diamonds to pay, an empty list is spent. A refusal returns here, before an entry is
    // removed or a reward given, so a claim for several goes through whole or not at all.
    const short = spend(document, price ? [[itemIds.ITEM_DIAMOND, price]] : []);
    if (short) return short;
    const reward = wanted.flatMap((entry) =>
      Object.entries(entry.reward).map(([item, count]): ItemPair => [Number(item), count]),
    );
    // What is left is found by identity: the entries in `wanted` are the same objects as those in
    // `all`.
    document.recall = Object.fromEntries(all.filter(([, entry]) => !wanted.includes(entry)));
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
