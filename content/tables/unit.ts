/** Who fights. */
import { cast } from './cast.ts';
import { heroSkillId } from './ids.ts';
import { table } from './table.ts';

export default table(
  'unit',
  cast.map((hero) => ({ ...hero, skills: [1, 2].map((place) => heroSkillId(hero.id, place)) })),
);
