/** What a player has left in the dungeons of the day. */
import { sum } from '#framework/helpers/lists';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';

export const kindIds = (): number[] => Object.keys(table.getAll('dailyType') ?? {}).map(Number);

/** Free challenges and those that were bought. */
export function challengesLeft({ dailyDungeon }: PlayerDocument, id: number): number {
  const { count, countPlus } = dailyDungeon[id];
  return Math.max(0, table.get('dailyType', id).count + Math.max(0, countPlus) - count);
}

/** In all that he may enter. */
export function dungeonsLeft(document: PlayerDocument): number {
  const mayEnter = (id: number) =>
    document.dailyDungeonOpen[id] && document.level >= table.get('dailyType', id).level && document.dailyDungeon[id];
  return sum(kindIds().map((id) => (mayEnter(id) ? challengesLeft(document, id) : 0)));
}
