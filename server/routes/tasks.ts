/** Daily tasks with their chests, and achievements. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import type { AchieveRow } from '#progress/achieve/achieve';
import { answer, type Routes } from '#server/answer';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { isDayOf } from '#server/calendar';
import { whole } from '#server/checks';
import { countDeeds } from '#server/deeds';
import { claimGoal, countGoals, startOf } from '#server/quests';
import { taskGifts } from '#server/taskGifts';
import { eachMorning } from '#server/today';
import type { ItemCount } from '#ui/rows/items';

const { ITEM_ROUTINE_TOKEN } = itemIds;
/** Other rows of that table belong to tasks of their own. */
const chests = () => getConst('ROUTINE_REWARD_AQUESTS', [1, 2, 3, 4]);
const rowsOf = <Row>(rows: Readonly<Record<string, Row>> | undefined): Row[] => Object.values(rows ?? {});

/** The points open chests. */
function fillChests(document: PlayerDocument): void {
  // Progress is taken from the tokens held, not added up, so this must run after a reward has been
  // granted.
  const points = countOf(document, ITEM_ROUTINE_TOKEN);
  for (const id of chests()) {
    const { count } = table.get('aquest', id);
    const [progress] = document.aquest?.[id] ?? [0];
    // With 70 points a chest for 100 stands at 70, and with 130 at 100. One that is full already,
    // or below zero, is left as it is.
    if (progress >= 0 && progress < count) document.aquest = { ...document.aquest, [id]: [Math.min(points, count)] };
  }
}

/**
 * Keeps the first row of each `sid` in the order of the table, so each series starts with one
 * step.
 */
const firstOf = (rows: readonly AchieveRow[]): AchieveRow[] =>
  rows.filter(({ sid }, i) => rows.findIndex((row) => row.sid === sid) === i);

eachMorning('tasks', (document, now) => {
  // Yesterday's points are removed by spending all of them; otherwise they would fill the emptied
  // chests at the first claim.
  spend(document, [[ITEM_ROUTINE_TOKEN, countOf(document, ITEM_ROUTINE_TOKEN)]]);
  // A task without `during` is there each day, the others only on days that fit it.
  const today = rowsOf(table.getAll('questRoutine')).filter(({ during }) => !during || isDayOf(during, document, now));
  document.questRoutine = Object.fromEntries(today.map(({ id }) => [id, [0]]));
  // Only the chests go back to 0; the spread keeps the other tasks stored in the same field.
  document.aquest = {
    ...document.aquest,
    ...Object.fromEntries(chests().map((id) => [id, [0]])),
  };
  // Set up once and kept from then on: unlike the daily tasks, achievements don't start again in
  // the morning.
  document.questAchieve1 ??= Object.fromEntries(
    firstOf(rowsOf(table.getAll('questAchieve1'))).map((row) => [row.id, startOf(row, document)]),
  );
});

countDeeds('tasks', (document, deed, times) => {
  for (const name of ['questRoutine', 'questAchieve1'] as const) {
    // The same name serves as field of the document and as table, so the two must stay alike.
    countGoals(document[name] ?? {}, (id) => table.get(name, id, null), document, deed, times);
  }
});

/**
 * Copies the pairs, so the reply and the bag don't work on the table's own rows. Without items the
 * reward is an empty list.
 */
const give = (document: PlayerDocument, items: readonly ItemCount[] = []): { reward: ItemPair[] } => {
  const reward = items.map(([id, count]): ItemPair => [id, count]);
  grant(document, reward);
  return { reward };
};

export default {
  [route.claimQuestRoutine]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const row = table.get('questRoutine', id, null);
    if (!claimGoal(document.questRoutine ?? {}, id, row)) return { code: code.CANT_CLAIM };
    const given = give(document, [...(row?.fixedReward ?? []), ...taskGifts(document)]);
    // The reward may hold tokens, so the chests are filled only after `give`.
    fillChests(document);
    return given;
  }),

  [route.claimAquest]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const row = table.get('aquest', id, null);
    if (!claimGoal(document.aquest ?? {}, id, row)) return { code: code.CANT_CLAIM };
    return give(document, row?.fixedReward);
  }),

  /** The next step of the series begins where the player is. */
  [route.claimQuestAchieve]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const row = table.get('questAchieve1', id, null);
    const records = document.questAchieve1 ?? {};
    if (!row || !claimGoal(records, id, row)) return { code: code.CANT_CLAIM };
    const next = table.get('questAchieve1', id + 1, null);
    // A step follows only if the row with the next id has the same `sid`: after 7 comes 8, unless
    // 8 begins another series. `startOf` sets where it begins.
    if (next?.sid === row.sid) records[next.id] = startOf(next, document);
    return give(document, row.fixedReward);
  }),
} satisfies Routes;
