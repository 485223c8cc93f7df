/** The quests that lead through the game, one after another. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { whole } from '#server/checks';
import { countDeeds } from '#server/deeds';
import { claimGoal, countGoals, type Goal, startOf } from '#server/quests';
import type { ItemCount } from '#ui/rows/items';

/**
 * Gives the rows of the table the fields of a goal, so that they can be passed to the shared
 * functions for counting, claiming and starting.
 */
declare module '#ui/heads/widgetTitleBtn' {
  interface QuestTargetRow extends Goal {
    fixedReward: readonly ItemCount[];
  }
}

countDeeds('questTarget', (document, deed, times) => {
  // A player without records counts into an empty object that is dropped. An id without a row
  // yields null.
  countGoals(document.questTarget ?? {}, (id) => table.get('questTarget', id, null), document, deed, times);
});

export default {
  /** The next one begins. */
  [route.claimQuestTarget]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const quest = table.get('questTarget', id, null);
    const records = document.questTarget ?? {};
    // claimGoal comes last, so it is not called for an id without a row.
    if (!quest || !claimGoal(records, id, quest)) return { code: code.CANT_CLAIM };
    const next = Object.values(table.getAll('questTarget') ?? {}).find(({ prev }) => prev === id);
    // The start is taken from the document, so what was done earlier can count at once. The last
    // quest has no successor, and nothing is opened.
    if (next) records[next.id] = startOf(next, document);
    const reward = quest.fixedReward.map(([cid, count]): ItemPair => [cid, count]);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
