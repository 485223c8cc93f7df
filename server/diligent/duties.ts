/** What waits to be claimed: tasks and their chests, quests that lead on, achievements, letters, gifts of new features. */
import { table } from '#framework/table';
import { route } from '#net/route';
import { hasGift, lettersOf } from '#server/letters';
import { waitingIn } from '#summon/lineUps/rows';
import type { Diligent } from './diligent.ts';

/** Group of "handBook". */
const HEROES = 1;

/**
 * Each id leads to a list of which reached reads the first number alone, as the progress. A
 * negative progress counts as not reached, and so does an id without a count in its table, whose
 * goal is then infinite. An absent record gives no ids.
 */
type Records = Record<string, number[]> | undefined;

/** Whose goals are reached. */
const reached = (records: Records, countOf: (id: string) => number | undefined): number[] =>
  Object.entries(records ?? {}).flatMap(([id, [progress]]) =>
    progress >= 0 && progress >= (countOf(id) ?? Number.POSITIVE_INFINITY) ? Number(id) : [],
  );

export async function claimDuties(me: Diligent): Promise<void> {
  const { document } = me;
  await me.doing('tasks', async () => {
    // From level 4 on the answer of isOpen no longer matters. The return leaves the whole step, so
    // the aquest claims below are skipped with the routine ones.
    if (!me.isOpen('dailytask') && document.level < 4) return;
    for (const id of reached(document.questRoutine, (id) => table.get('questRoutine', id, null)?.count)) {
      const row = table.get('questRoutine', id);
      // The goal may be reached before the row's own level is; such a task is left for a later
      // visit. A row without a level is open from the start.
      if (document.level >= (row.level ?? 0)) await me.ask(route.claimQuestRoutine, { id });
    }
    for (const id of reached(document.aquest, (id) => table.get('aquest', id, null)?.count))
      await me.ask(route.claimAquest, { id });
  });
  await me.doing('quests', async () => {
    // A function, not a list, because a claim can put a new target in the record. The loop looks
    // again after each round and ends when nothing reached is found.
    const next = () => reached(document.questTarget, (id) => table.get('questTarget', id, null)?.count);
    for (let ids = next(); ids.length; ids = next()) for (const id of ids) await me.ask(route.claimQuestTarget, { id });
  });
  await me.doing('achievements', async () => {
    const steps = () => reached(document.questAchieve1, (id) => table.get('questAchieve1', id, null)?.count);
    for (let ids = steps(); ids.length; ids = steps())
      for (const id of ids) await me.ask(route.claimQuestAchieve, { id });
  });
  await me.doing('gifts of new features', async () => {
    for (const row of Object.values(table.getAll('functionOpen') ?? {})) {
      // The record of claims is kept by row.key, whereas the request names the row by its id.
      if (row.fixedReward && !document.openKeysClaims[row.key] && me.isOpen(row.key))
        await me.ask(route.claimUnlockReward, { id: row.id });
    }
  });
  await me.doing('honours of the stages', async () => {
    // Ids run from 1 up to nvip itself: at nvip 3 with packet 2 taken, 1 and 3 are asked for. At 0
    // nothing is.
    for (let id = 1; id <= document.nvip; id++)
      if (!document.nvipFreePackets?.[id]) await me.ask(route.nvipClaimFreeGift, { id });
  });
  await me.doing('handbook', async () => {
    const heroes = Object.keys(document.nh?.had ?? {}).filter(
      (id) => !document.nh?.claimed?.[id] && table.getFromGroup('handBook', HEROES, id, null)?.reward,
    );
    for (const cid of heroes) await me.ask(route.claimNewItemReward, { cid: Number(cid) });
  });
  await me.doing('line-ups', async () => {
    const rows = Object.values(table.getAll('comb') ?? {});
    // Rows without a star are type 0, those with one type 1. One request claims a whole type, so
    // it is enough to know that some row of it has something waiting.
    for (const combType of [0, 1]) {
      const waiting = rows.filter((row) => Number(!!row.star) === combType && waitingIn(row, document).length);
      if (waiting.length) await me.ask(route.claimCombRewardAll, { combType });
    }
  });
  await me.doing('letters', async () => {
    const letters = [...lettersOf(me.player).values()].filter(hasGift).map(({ sid }) => sid);
    if (letters.length) await me.ask(route.claimMail, { sids: letters });
  });
  await me.doing('office', async () => {
    // The upgrade goes first: document.title is read afterwards, so a title gained just now is
    // within the loop's range.
    await me.ask(route.upgradeTitle);
    for (let titleLv = 1; titleLv <= document.title; titleLv++) {
      if (document.level >= 22 && !document.titleData[titleLv]?.isClaim)
        await me.ask(route.claimTitleReward, { titleLv });
    }
  });
}
