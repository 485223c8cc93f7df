/** The quest that brings the hero counts the others whose rewards have been claimed. */
import { table } from '#framework/table';
import { countDeeds } from '#server/deeds';

/**
 * Stands in the first place of a quest's progress once its reward has been taken.
 */
const CLAIMED = -1;

countDeeds('heroQuest', (document, deed) => {
  const { questActivity } = document;
  if (deed !== 'asked' || !questActivity) return;
  for (const id of Object.keys(document.activity)) {
    if (table.get('activity', id, null)?.clientType !== 'heroQuest') continue;
    const rows = Object.values(table.getGroup('activityReward', id) ?? {});
    // The quest with a `prev` is the one that counts; it is left out of its own count.
    const last = rows.find(({ prev }) => prev);
    const claimed = rows.filter((row) => row !== last && questActivity[row.id]?.[0] === CLAIMED).length;
    // A claimed or absent quest fails the `>= 0` test and stays untouched. The rest is written
    // just when the count differs.
    if (last && questActivity[last.id]?.[0] >= 0 && questActivity[last.id][0] !== claimed)
      questActivity[last.id] = [claimed];
  }
});
