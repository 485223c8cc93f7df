/** Offices: their deeds are counted, and lead from one to the next. */
import { code } from '#framework/code';
import { def } from '#framework/def';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { whole } from '#server/checks';
import { countDeeds, type Deed } from '#server/deeds';
import { isOpen } from '#server/opening';
import { claimGoal, countGoals, type Goal, startOf } from '#server/quests';
import { eachMorning } from '#server/today';
import { type Player, stateOf } from '#server/world';
import { getFuncOpenByKey } from '#ui/rows/findRow';

/**
 * Merges the fields of a goal into the row type, so that rows of `questTitle` can be handed to the
 * shared counting functions.
 */
declare module '#progress/title/title' {
  interface TitleQuestRow extends Goal {}
}

const titleOf = (id: number) => table.get('title', id, null);
const goalOf = (id: string | number) => table.get('questTitle', id, null);

/** The deeds of an office begin with it, and those of the first one with the chapel. */
function begin(document: PlayerDocument): void {
  // While the chapel is closed nothing is entered, so deeds done before are not counted one by
  // one. Without a rule for it, it counts as open, unlike in the tower.
  const rule = getFuncOpenByKey(def.OpenKey.Interior);
  if (rule && !isOpen(rule, document)) return;
  const { questTitle } = document;
  for (const id of titleOf(document.title)?.quest ?? []) {
    const goal = goalOf(id);
    // A goal that has an entry is left alone. That is why this may run before each count without
    // setting progress back.
    if (goal && !Object.hasOwn(questTitle, id)) questTitle[id] = startOf(goal, document);
  }
}

function count(document: PlayerDocument, deed: Deed, times: number): void {
  const { questTitle } = document;
  // The goals must be entered first, or the deed that is being reported would find nothing to
  // count towards.
  begin(document);
  countGoals(questTitle, goalOf, document, deed, times);
  for (const id of Object.keys(questTitle)) claimGoal(questTitle, Number(id), goalOf(id)); // nobody has to claim them
}

countDeeds('title', count);
// Zero times adds no progress, but it enters goals that are missing and closes those that are
// reached, even for a player who does nothing.
eachMorning('title', (document) => count(document, 'asked', 0));

/** Offices for which an advert has been watched. */
const watched = stateOf('titleAdverts', (_player: Player) => new Set<number>());

/** Once for each office: its money comes again. */
answerAdvert('officialTitle', ({ args: { titleLv }, player, document }) => {
  // The last pair of the office's reward is the money; an office without a reward gives
  // `undefined` and is refused below.
  const money = titleOf(document.title)?.fixedReward?.at(-1);
  // The office must be the present one, so an advert for an earlier office pays nothing. The set
  // of offices is kept beside the document, by player.
  if (titleLv !== document.title || !money || watched(player).has(titleLv)) return { code: code.FAIL };
  watched(player).add(titleLv);
  const reward: ItemPair[] = [[...money]];
  grant(document, reward);
  return { reward };
});

export default {
  [route.upgradeTitle]: answer({}, ({ document }) => {
    const { title, questTitle } = document;
    const quests = titleOf(title)?.quest ?? [];
    // A finished goal stands at -1. One that was never entered gives `undefined` and blocks the
    // rise just like an unfinished one, and so does the lack of a next office.
    if (!titleOf(title + 1) || quests.some((id) => questTitle[id]?.[0] !== -1)) return { code: code.FAIL };
    document.title = title + 1;
    // `quests` was read before the title changed, so these are the old office's goals. `begin`
    // reads the new title and must therefore come after the assignment.
    for (const id of quests) delete questTitle[id];
    begin(document);
    return {};
  }),

  /** Each once, up to the present office. */
  [route.claimTitleReward]: answer({ titleLv: whole }, ({ payload: { titleLv }, document }) => {
    const gifts = titleOf(titleLv)?.fixedReward;
    // Rewards of earlier offices may still be fetched after rising; an office above the present
    // one may not.
    if (!gifts || titleLv > document.title || document.titleData[titleLv]?.isClaim) return { code: code.CANT_CLAIM };
    document.titleData[titleLv] = { isClaim: true };
    // Fresh pairs are made, so neither the grant nor the answer holds the arrays of the table.
    const reward = gifts.map(([id, count]): ItemPair => [id, count]);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
