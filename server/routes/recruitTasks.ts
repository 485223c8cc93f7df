/** The orders at the gate: they are there from a player's first day on, and wait until he has done them. */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { countDeeds } from '#server/deeds';
import { countGoals, startOf } from '#server/quests';
import { eachMorning } from '#server/today';

const orders = () => getConst<readonly number[]>('recruitTasks', []);

eachMorning('recruitTasks', (document) => {
  const begun = orders().map((id) => [id, document.aquest?.[id] ?? startOf(table.get('aquest', id), document)]);
  document.aquest = { ...document.aquest, ...Object.fromEntries(begun) };
});

countDeeds('recruitTasks', (document, deed, times) => {
  countGoals(
    document.aquest ?? {},
    (id) => (orders().includes(Number(id)) ? table.get('aquest', id) : null),
    document,
    deed,
    times,
  );
});
