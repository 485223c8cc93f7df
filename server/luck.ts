/**
 * What a game of luck draws. It takes the very rows that its list of odds shows, so that both say the same:
 *
 *     const row = drawOne(world.chance, rows, ({ weight }) => weight);
 *
 * A server that starts with a `seed` draws the same each time.
 */
import type { Chance } from './fight/chance.ts';

/** Each is as likely as its weight says; nothing when there is none that can be drawn. */
export function drawOne<Row>(chance: Chance, rows: readonly Row[], weightOf: (row: Row) => number): Row | undefined {
  const open = rows.filter((row) => weightOf(row) > 0);
  let place = chance() * open.reduce((sum, row) => sum + weightOf(row), 0);
  for (const row of open) {
    place -= weightOf(row);
    if (place < 0) return row;
  }
  return open.at(-1);
}
