/** Famous line-ups, as a hero's comrades are called when he has come over. */
import { words } from '../../art/words.ts';
import { titles } from '../../tables/summon/lineUps.ts';
import type { Names } from '../plan.ts';

export default Object.fromEntries(
  titles.map(([id, name]) => [`comb_${id}_png`, words(name, 'title', 36)]),
) satisfies Names;
