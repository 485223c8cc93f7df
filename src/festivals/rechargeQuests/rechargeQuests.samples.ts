/*
 * Builds a list of up to three quests from the first activity in the reward table whose id lies
 * above carnivalId. The rows get the states 1, 2 and 3 in turn, so each look of the widget can be
 * seen.
 */
import { carnivalId } from '#content/tables/ids';
import { List } from '#engine/lists/list';
import { table } from '#framework/table';
import { WidgetTotalRoulette } from './widgetTotalRoulette.ts';

/** Any quests will do. */
export const rechargeQuests = () => {
  const [[actId, quests]] = Object.entries(table.getAll('activityReward') ?? {}).filter(
    ([id]) => Number(id) > carnivalId,
  );
  const rows = Object.keys(quests).slice(0, 3);
  const data = rows.map((rid, i) => ({ actId: Number(actId), rid: Number(rid), count: i, state: i + 1 }));
  return Object.assign(new List(), { itemRenderer: WidgetTotalRoulette, data });
};
