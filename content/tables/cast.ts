/** The heroes with their ids, which are those of their items and of their units: 630001 and so on. */
import { heroes } from '../art/figures/heroes.ts';

/** How rare the heroes of a quality are. */
const RARITIES: Record<number, number> = { 5: 1, 6: 2, 7: 3 };

export const cast = heroes.map(({ id: figure, name, faction, job, quality }, i) => ({
  id: 630_001 + i,
  name,
  icon: `head-${figure}_png`,
  quality,
  rare: RARITIES[quality],
  country: faction,
  job,
}));
