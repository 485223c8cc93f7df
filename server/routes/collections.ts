/** Whoever collects heroes and equipment is rewarded: once for each hero, and for famous line-ups. */

import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { getOrginCid } from '#hero/origin';
import type { CombRow } from '#hero/rows';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { either, listOf, oneOf, optional, whole } from '#server/checks';
import { CHEST, waitingIn } from '#summon/lineUps/rows';
import { getAward } from '#ui/common/rewards';

const HEROES = 1;

/** In whatever form. */
function hasMet({ nh }: PlayerDocument, hero: number): boolean {
  // The record nh.had is asked and not the bag, so a hero who has since left still counts.
  const had = Object.keys(nh?.had ?? {}).map(Number);
  return had.some((id) => id === hero || getOrginCid(id) === hero);
}

/**
 * Marks the member as claimed and returns the reward without granting it, so the caller must check
 * waitingIn first and grant afterwards.
 */
function claimFor(document: PlayerDocument, row: CombRow, member: number): ItemPair[] {
  document.comb ??= {};
  document.comb[row.ID] = { ...document.comb[row.ID], [member]: 1 };
  // The entries of award follow the order of HEROES, with the chest's entry last: the second hero
  // takes award[1].
  const [id] = member === CHEST ? (row.award.at(-1) ?? []) : row.award[row.HEROES.indexOf(member)];
  return (getAward(id, document.level) ?? []).map(([item, count]) => [item, count]);
}

export default {
  [route.claimNewItemReward]: answer({ cid: either(whole, listOf(whole)) }, ({ payload: { cid }, document }) => {
    // The request may hold one id or a list; the Set keeps an id sent twice from paying twice,
    // because claimed is written only after this pass.
    const rewards = [...new Set([cid].flat())].flatMap((id) => {
      const reward = table.getFromGroup('handBook', HEROES, id, null)?.reward;
      return reward && !document.nh?.claimed?.[id] && hasMet(document, id) ? { id, reward } : [];
    });
    // Ids that earn nothing are dropped quietly; the request fails when none is left.
    if (!rewards.length) return { code: code.FAIL };
    document.nh ??= {};
    document.nh.claimed ??= {};
    for (const { id } of rewards) document.nh.claimed[id] = 1;
    const reward = rewards.flatMap(({ reward }) => reward.map(([item, count]): ItemPair => [item, count]));
    grant(document, reward);
    return { reward };
  }),

  [route.claimCombReward]: answer({ combId: whole, heroCid: optional(whole) }, ({ payload, document }) => {
    // Without heroCid the request is for the chest.
    const { combId, heroCid = CHEST } = payload;
    const row = table.get('comb', combId, null);
    if (!row || !waitingIn(row, document).includes(heroCid)) return { code: code.FAIL };
    const reward = claimFor(document, row, heroCid);
    grant(document, reward);
    return { reward };
  }),

  [route.claimCombRewardAll]: answer({ combType: oneOf(0, 1) }, ({ payload: { combType }, document }) => {
    // A combType of 0 picks the rows without a star, 1 those with one.
    const rows = Object.values(table.getAll('comb') ?? {}).filter(({ star }) => !!star === !!combType);
    // For a row, waitingIn gives its list before claimFor marks any of its members.
    const reward = rows.flatMap((row) => waitingIn(row, document).flatMap((member) => claimFor(document, row, member)));
    if (!reward.length) return { code: code.FAIL };
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
